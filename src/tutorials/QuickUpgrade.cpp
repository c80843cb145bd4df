#include "core/BuildingConfigMgr.h"
#include "kit/Lift.h"
#include "park/CameraFocusMgr.h"
#include "state/AnalysisMgr.h"
#include "state/BuildingDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"
#include "ui/BottomButtonBar.h"
#include "ui/ConvenientUpgradeDialog.h"
#include "ui/QuickUpdateCanvas.h"
#include "walkers/Guest.h"

#include <algorithm>

namespace {

// More places on the belt, unless they need more experience than the player has
const BuildingUpgradeConfig* GetShownUpgrade()
{
    const BuildingUpgradeConfig* next = BuildingDataHandler::instance->GetPropertyNextUpgradeConfig(
        parkObjIdEnum::BuildingSkiLowBelt, PropertyIdEnum::BeltGuestNum);
    return next && ItemDataHandler::instance->IsExpEnough(next->needExp) ? next : nullptr;
}

BuildingQuickUpgradeData GetBelt()
{
    return BuildingDataHandler::instance->GetBuildingQuickUpgradeData(
        *BuildingConfigMgr::instance->GetBuildingConfig(parkObjIdEnum::BuildingSkiLowBelt));
}

BigNumber GetMissingCoins()
{
    const BuildingUpgradeConfig* shown = GetShownUpgrade();
    BigNumber price = shown ? shown->GetUnlockCoinItemData()->num : GetBelt().needCoin;
    return price - ItemDataHandler::instance->GetOwnCoin();
}

}

// The queue in front of the belt is long, and there is a button that finds what can be upgraded.
Routine QuickUpgrade(Guide& guide)
{
    const Lines Word{"tutorialQuickUpgrade", "TutorialQuickUpgrade"};
    LockedView still;
    StoppedBelts belts;
    FullQueue crowd(FirstBelt().queue);
    co_await guide.Explain(Word(1));
    Word.Passed(1);
    Vec2 front = FirstBelt().queue.GetFirstPointPos();
    co_await CameraFocusMgr::instance->FocusByPos(front, FocusLevelEnum::DoNotChange);
    co_await Seconds(1);

    BigNumber present = std::max(BigNumber(200), GetMissingCoins());
    bool isGiven = TutorialDataHandler::instance->GivePresent("skiLowBeltLineUp", {ItemId::Coin, present});
    BottomButtonBar::instance->ShowQuickUpgradeBtn();
    if (isGiven || GetMissingCoins() <= BigNumber(0)) { // otherwise the present was spent after a broken-off lesson
        std::vector<Lift> shown;
        for (const Queued& place : FirstBelt().queue.GetAllObj())
            if (Guest* guest = place->GetGuest())
                shown.emplace_back(guest->GetNode(), UIOrder::Explained);
        co_await guide.Explain(Word(2), Guide::HeightOf(front) - 325);
    }
    co_await guide.Press(&BottomButtonBar::instance->GetQuickUpgradeBtnForTutorial(), Word(3), 200);
    Word.Passed(2);
    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialQuickBuildClick);
    co_await Seconds(.4f);
    if (GetBelt().state != ParkObjStateEnum::CanBuy)
        co_return;                                      // the belt has all that it can have by now: the player chooses

    ConvenientUpgradeDialog* dialog = ConvenientUpgradeDialog::instance;
    co_await guide.Press(dialog ? dialog->GetItem(parkObjIdEnum::BuildingSkiLowBelt) : nullptr, Word(4), 350);
    Word.Passed(3);
    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialNumberClick);
    co_await CameraFocusMgr::instance->CameraFocusComplete();
    co_await Seconds(.2f);                              // until the belt's properties have sprung up

    QuickUpdateCanvas* ring = QuickUpdateCanvas::instance;
    Ref<Touchable> places = ring ? ring->GetItem(PropertyIdEnum::BeltGuestNum) : nullptr;
    if (places && GetShownUpgrade()) {                  // otherwise the player chooses
        co_await guide.Press(places, "", 0, Guide::Clear);
        Word.Passed(4);
    }
}
