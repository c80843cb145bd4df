#include "effects/EffectMgr.h"
#include "park/CameraFocusMgr.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"

namespace {

// No lessons, but they come in the same way: once, and when the page is free.
Routine Thank(Guide& guide, Lines word)
{
    guide.Veil(Guide::Clear);
    Vec2 mitten = CameraFocusMgr::GetFocusItemDataById(parkObjIdEnum::Mascot)->at;
    co_await CameraFocusMgr::instance->FocusByPos(mitten, FocusLevelEnum::Middle);
    EffectMgr::instance->PlayAllDeviceAndBuildingUpgradeEffect();
    EffectMgr::instance->PlayCelebrationEffect();
    co_await Seconds(2);
    for (int line : {1, 2}) {
        co_await guide.Explain(word(line), -330, .3f);
        word.Passed(line);
    }
}

}

Routine LastTask(Guide& guide) { return Thank(guide, {"tutorialLastTask", "TutorialLastTask"}); }
Routine AllBuilt(Guide& guide) { return Thank(guide, {"tutorialAllBuilt", "TutorialAllBuilt"}); }
Routine ParkComplete(Guide& guide) { return Thank(guide, {"tutorialParkComplete", "TutorialParkComplete"}); }
