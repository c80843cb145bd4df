/*
 * Thanks the player at three milestones with one shared scene: the camera goes to the mascot, the
 * effects play, and two texts follow. The three tutorials differ only in the prefix of their text
 * keys.
 */
#include "core/LocalizationMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Clock.h"
#include "park/CameraFocusMgr.h"
#include "tutorials/Guide.h"
#include "tutorials/Tutorials.h"

namespace {

// These aren't lessons, but they come in the same way: once, and when the main page is free.
Routine Thank(Guide& guide, std::string words)
{
    // The prefix is a parameter by value because the routine still needs it after its waits, when
    // the caller's temporary is gone.
    guide.Veil(Guide::Clear);
    Vec2 mitten = CameraFocusMgr::GetFocusItemDataById(parkObjIdEnum::Mascot)->at;
    co_await CameraFocusMgr::instance->FocusByPos(mitten, FocusLevelEnum::Middle);
    EffectMgr::instance->PlayAllDeviceAndBuildingUpgradeEffect();
    EffectMgr::instance->PlayCelebrationEffect();
    co_await Seconds(2);
    // "tutorialLastTask" gives the keys "tutorialLastTask1" and "tutorialLastTask2".
    for (const char* line : {"1", "2"})
        co_await guide.Explain(GetText(words + line), -330, .3f);
}

}

Routine LastTask(Guide& guide) { return Thank(guide, "tutorialLastTask"); }
Routine AllBuilt(Guide& guide) { return Thank(guide, "tutorialAllBuilt"); }
Routine ParkComplete(Guide& guide) { return Thank(guide, "tutorialParkComplete"); }
