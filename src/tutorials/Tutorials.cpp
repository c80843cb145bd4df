/*
 * Lists the tutorials with what starts them and the conditions under which they are due.
 * TutorialMgr reads the table: it plays the rows without an event in their order after the start,
 * and subscribes to the events of the others. When an event is raised, it asks the row's
 * condition, queues the tutorial for the main page and asks again before it plays.
 */
#include "tutorials/Tutorials.h"

#include "core/EvaluationSystemConfigMgr.h"
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/MaterialConfigMgr.h"
#include "state/DeviceDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/MainTaskDataHandler.h"
#include "state/MaterialDataHandler.h"
#include "state/Purchase.h"
#include "state/TutorialDataHandler.h"

#include <algorithm>

namespace {

bool HasExp(int need) { return ItemDataHandler::instance->IsExpEnough(need); }

bool IsRatingInReach()
{
    // A negative need counts as out of reach, however much experience the player has.
    int need = EvaluationSystemConfigMgr::instance->GetLevel2EvaluationNeedExpForTutorial();
    return need >= 0 && HasExp(need);
}

bool AreSpotsLeft()
{
    // One locked spot is enough. The answer separates "allBuilt" from "parkComplete", which
    // otherwise share their condition, so the two are never due at the same moment.
    return std::ranges::any_of(MaterialConfigMgr::instance->GetAllMaterialPitConfigs(), [](const MaterialPitConfig& spot) {
        return MaterialDataHandler::instance->GetPit(spot.id).state == MaterialPitStateEnum::Locked;
    });
}

}

// The order of the first four rows is the order in which a newcomer plays them. Keys are what is
// saved, so a changed key makes a passed tutorial count as new. A row with an event but without
// isDue, such as "hotSell", skips the rest between lessons and isn't taken up again by
// PlayBrokenOff; PlayIfDue needs a row that has isDue. The conditions are only stored here and run
// later, so the handlers they use needn't exist yet when the table is built.
const std::vector<Tutorial> Tutorials = {
    {.key = "Newer1", .play = Newer1},
    {.key = "Newer2", .play = Newer2},
    {.key = "Newer3", .play = Newer3},
    {.key = "Newer4", .play = Newer4},
    {.key = "badBehaviour", .play = BadBehaviour, .event = &EventMgr::expChange,
     .isDue = [] { return HasExp(GameConfig::badBehaviourHardTutorialNeedExp); },
     .over = &EventMgr::badBehaviourTutorialComplete},
    {.key = "praise", .play = Praise, .event = &EventMgr::expChange,
     .isDue = [] { return HasExp(GameConfig::praiseTutorialNeedExp); }},
    {.key = "skiLowBeltLineUp", .play = QuickUpgrade, .event = &EventMgr::expChange,
     .isDue = [] { return HasExp(GameConfig::quickUpdateTutorialNeedExp); }},
    {.key = "airPlane", .play = LuckyDeer, .event = &EventMgr::expChange,
     .isDue = [] { return HasExp(GameConfig::airPlaneTutorialNeedExp); }, .over = &EventMgr::airPlaneTutorialComplete},
    {.key = "evaluation", .play = Evaluation, .event = &EventMgr::expChange, .isDue = IsRatingInReach},
    {.key = "materialGather", .play = MaterialGather, .event = &EventMgr::unlockMaterialSystemEvent,
     .isDue = [] { return TutorialDataHandler::instance->ShouldShowMaterialGatherTutorial(); }},
    {.key = "Order", .play = Orders, .event = &EventMgr::unlockOrderSystemEvent,
     .isDue = [] { return TutorialDataHandler::instance->ShouldShowOrderTutorial(); }},
    {.key = "treasureHunt", .play = TreasureHunt, .event = &EventMgr::unlockTreasureHunt,
     .isDue = [] { return TutorialDataHandler::instance->ShouldShowTreasureHuntTutorial(); }},
    {.key = "christmas", .play = Christmas, .event = &EventMgr::expChange,
     .isDue = [] { return HasExp(GameConfig::themeUnlockExp); }},
    {.key = "snowSculpture", .play = SnowSculpture, .event = &EventMgr::expChange,
     .isDue = [] { return DeviceDataHandler::instance->IsDeviceUnlock(parkObjIdEnum::SnowSculptureBase1); },
     .over = &EventMgr::snowSculptureTutorialComplete},
    {.key = "schoolBus", .play = FirstSchoolBus, .event = &EventMgr::schoolBusUnlock,
     .isDue = [] { return HasExp(GameConfig::schoolGuestNeedExp); }},
    {.key = "hotSell", .play = HotSell, .event = &EventMgr::hotSellUnlock},
    {.key = "lastTask", .play = LastTask, .event = &EventMgr::mainTaskProgressChange,
     .isDue = [] { return !MainTaskDataHandler::instance->GetCurConfig(); }},
    {.key = "allBuilt", .play = AllBuilt, .event = &EventMgr::expChange,
     .isDue = [] { return AreSpotsLeft() && Purchase::IsNothingLeft(); }},
    {.key = "parkComplete", .play = ParkComplete, .event = &EventMgr::coinChange,
     .isDue = [] { return !AreSpotsLeft() && Purchase::IsNothingLeft(); }},
};
