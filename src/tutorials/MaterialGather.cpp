/*
 * Takes the player through one round in the forest: open the zone, dig, speed the work up, collect
 * the logs. One coroutine runs straight down, and the steps wait for a tap, a window or the clock
 * before the next begins. What a quick player or an earlier run has already done is read from
 * MaterialDataHandler and left out. Word.Passed still marks the steps 0 to 7 in order, left out or
 * not.
 */
#include "core/MaterialConfigMgr.h"
#include "materials/MaterialGatherMgr.h"
#include "park/CameraFocusMgr.h"
#include "park/ParkObject.h"
#include "state/AnalysisMgr.h"
#include "state/MaterialDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"
#include "ui/RightBottomButtonMgr.h"
#include "ui/WindowMgr.h"

// The forest opens, and the first logs are gathered.
Routine MaterialGather(Guide& guide)
{
    const Lines Word{"tutorialMaterialGather", "TutorialMaterialGather"};
    const char* const Window = "GatherMaterialWindow";
    LockedView still;
    co_await Seconds(.1f);
    Word.Passed(0);
    co_await RightBottomButtonMgr::instance->ShowBtnGroupForTutorial();
    co_await guide.Show(&RightBottomButtonMgr::instance->GetBtnByType(RightBottomButtonType::Material)->GetNode(), Word(1), 200);
    Word.Passed(1);

    GatherMaterialArchitecture* forest =
        MaterialGatherMgr::instance->GetGatherMaterialArchitectureByType(MaterialZoneIdEnum::GlacierForest);
    if (!forest)
        throw Guide::Missing();
    Node& building = forest->building.GetNode();
    const MaterialDataHandler& materials = *MaterialDataHandler::instance;
    const MaterialZoneIdEnum zone = forest->regionType;
    co_await CameraFocusMgr::instance->FocusByPos(building.GetWorldPosition(), FocusLevelEnum::Normal);
    co_await Seconds(.3f);
    if (!materials.IsMaterialZoneUnlock(zone)) {        // otherwise the player was quicker
        constexpr float Patience = 10;
        AnalysisMgr::LogEvent("DebugTag_21");
        AnalysisMgr::LogEvent("DebugTag_22");
        // The wait can end by a tap or by running out of patience, and the time tells which: a tap
        // after 4 seconds gives 4 < 10 and logs nothing, a wait of the full 10 seconds logs one
        // more event. The lesson goes on either way.
        double since = Clock::instance->Now();
        co_await guide.Show(&building, Word(2), -350, building.GetWorldPosition() + Vec2{0, .6f}, Patience);
        if (Clock::instance->Now() - since >= Patience)
            AnalysisMgr::LogEvent("DebugTag_20");
    }
    Word.Passed(2);
    forest->OnClick();                                  // digs the building out
    forest->OnClick();                                  // goes in as soon as the building stands there
    co_await guide.Expect(Window);

    co_await guide.Show(FindPart(Window, "pits"), Word(3), -350);
    Word.Passed(3);
    // Logs that are ready lead straight to gainBtn. Work still going on leaves out only the start,
    // and freeQuickBtn is pressed as usual. Asked before the first press, since the presses change
    // the answer.
    bool isReady = materials.CanMaterialZoneReward(zone);                // perhaps since a lesson that was broken off
    if (!isReady && !materials.IsWorking(zone))
        co_await guide.Press(FindButton(Window, "materials"), Word(4), 250);
    Word.Passed(4);
    if (!isReady)
        co_await guide.Press(FindButton(Window, "freeQuickBtn"), Word(5), 200);
    Word.Passed(5);
    co_await NextFrame();                               // until the buttons have changed
    co_await guide.Press(FindButton(Window, "gainBtn"), Word(6), 200);
    TutorialDataHandler::instance->RecordTutorialPass("materialGather");                // the free speed-up is given only once
    Word.Passed(6);
    co_await Seconds(1);                                // until everything has flown to its place
    co_await guide.Explain(Word(7));
    Word.Passed(7);
}
