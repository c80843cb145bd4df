// What can be bought: when it is refused, what it costs, and how the player comes to it.

#include "GameTest.h"
#include "StateTest.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "park/InputTargetCamera.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "state/BuildingDataHandler.h"
#include "state/DayCounter.h"
#include "ui/BottomButtonBar.h"
#include "ui/ConvenientUpgradeDialog.h"
#include "ui/DeviceDetailWindow.h"
#include "ui/GoTo.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/Offer.h"
#include "ui/QuickUpdateCanvas.h"
#include "ui/TopBar.h"
#include "ui/UpgradeWindow.h"
#include "walkers/ParkMap.h"

#include <cmath>

namespace {

using enum parkObjIdEnum;
using Property = PropertyIdEnum;

// Buys areas, devices and properties, first through the records alone and then by taps in the
// running game. PurchaseRules calls the Try methods and compares their answers, the coins and the
// events. Purchases hands out coins and experience, lets the game run, taps, and looks at which
// windows and rings are open. Many of its waiting times are part of the case: the same tap a
// little earlier or later has another effect.
class PurchaseRules : public StateTest {};

TEST_F(PurchaseRules, RefusesInOrder)
{
    Start();
    // Returns a deed that is done only when its step comes. The amounts are captured by copy,
    // since this call has long ended by then.
    auto gain = [this](int exp, BigNumber coins) {
        return [=, this] {
            state->item.GainItem(ItemId::Exp, exp);
            state->item.GainItem(ItemId::Coin, coins);
        };
    };
    auto zone = [this](parkObjIdEnum id) { return [=, this] { return state->zone.TryUnlockZone(id); }; };
    auto property = [this](PropertyIdEnum id) {
        return [=, this] { return state->building.TryUpgrade(BuildingTicket, id); };
    };
    auto device = [this](parkObjIdEnum id) { return [=, this] { return state->device.TryUpgrade(id); }; };

    // Each step starts from what the ones before have left, so their order matters. FoodZone is
    // tried four times: it is refused for want of experience, then for want of coins, then sold,
    // and then refused because it is owned.
    struct
    {
        // Runs before the coins are counted, so that a gain isn't taken for a part of the price;
        // null where a step needs none.
        std::function<void()> first;
        std::function<DataHandlerCallResult()> deed;
        const char* answer;
        // Many refusals are told apart by their message alone, so a row without a code expects
        // None.
        CallResultEnum code = CallResultEnum::None;
    } steps[] = {
        {nullptr, zone(MaterialGatherZone), "showToast_Error"},
        {nullptr, zone(FoodZone), "ShowToast_NoEnoughExp"},
        {nullptr, device(WestFoodShop), "showToast_InsufficientUnlockConditions", CallResultEnum::ConditionNotMeet},
        {nullptr, property(Property::BeltSpeed), "showToast_FailToGetLevel"},
        {nullptr, property(Property::LineNum), "ShowToast_ResourceNotEnough"},
        {gain(30, 0), zone(FoodZone), "ShowToast_ResourceNotEnough", CallResultEnum::ResNotEnough},
        {gain(0, 90000000), zone(FoodZone), "showToast_Success"},
        {nullptr, zone(FoodZone), "showToast_Error"},
        {nullptr, device(FoodTable1), "showToast_Success"},
        {nullptr, device(FoodTable5), "showToast_MaxLevel", CallResultEnum::MaxLevel},
        {nullptr, property(Property::LineNum), "showToast_Success"},
        {nullptr, property(Property::LineNum), "ShowToast_NoEnoughExp"},
        {gain(1000, 0), property(Property::LineNum), "showToast_Success"},
        {nullptr, property(Property::LineNum), "showToast_MaxLevel"},
    };
    for (size_t i = 0; i < std::size(steps); i++) {
        if (steps[i].first)
            steps[i].first();
        double before = Coins();
        DataHandlerCallResult result = steps[i].deed();
        EXPECT_EQ(result.msg, steps[i].answer) << i;
        EXPECT_EQ(result.code, steps[i].code) << i;
        // Holds in both directions: a success has to cost coins, and a refusal must leave them
        // alone.
        EXPECT_EQ(Coins() < before, result.result) << i;                // only what succeeds costs something
    }
    EXPECT_EQ(state->building.GetBuildingStarNum(BuildingTicket), 2);
    EXPECT_EQ(state->device.GetDeviceState(FoodTable1, 1), ParkObjStateEnum::Using);
    // The same device gives a different answer for each level asked about: the first is in use,
    // while the third waits for another device.
    EXPECT_EQ(state->device.GetDeviceState(FoodTable1, 3), ParkObjStateEnum::TargetDeviceNotUnlock);
    EXPECT_EQ(state->device.GetDeviceState(DeviceCableCar, 1), ParkObjStateEnum::NotUnlock);
    state->gamePlay.UnlockAllParkObj();
    EXPECT_EQ(state->building.GetBuildingStarNum(BuildingTicket), 5);   // a finished building shows no gaps
}

TEST_F(PurchaseRules, APurchaseIsToldWhenAllOfItIsDone)
{
    Start();
    state->item.GainItem(ItemId::Coin, 1000);
    std::string told;
    // Called from within each event, where the area, its building, the payment and the experience
    // must all be in place already. A listener may therefore read anything, whichever event it
    // hears.
    auto note = [&](const char* event) {
        told += event;
        EXPECT_TRUE(state->zone.IsZoneUnlock(SkiLowZone));
        EXPECT_TRUE(state->building.IsBuildingUnlock(BuildingSkiLowBelt));
        EXPECT_LT(Coins(), 1000);
        EXPECT_GT(state->item.GetExpNum(), 0);
    };
    // The listeners are added after the gain, so its own coin event isn't noted.
    EventMgr::coinChange.Add(state->main, [&] { note("coin "); });
    EventMgr::expChange.Add(state->main, [&] { note("exp "); });
    EventMgr::buildingUnlock.Add(state->main, [&](auto) { note("building "); });
    EventMgr::designerZoneUnlock.Add(state->main, [&](auto) { note("zone "); });
    EXPECT_TRUE(state->zone.TryUnlockZone(SkiLowZone));
    // Each event comes once, and in this order.
    EXPECT_EQ(told, "exp coin building zone ");
}

TEST_F(PurchaseRules, APurchaseIsWholeAlsoWhenThePublisherCannotBeTold)
{
    Start();
    state->item.GainItem(ItemId::Coin, 1000);
    // Takes any arguments and throws at every report. The exception must neither reach the caller
    // nor cut off the steps of the purchase, such as the gain of experience.
    AnalysisMgr::sink = [](auto&&...) { throw std::runtime_error("the platform has gone"); };
    EXPECT_TRUE(state->device.TryUpgrade(Mascot));
    EXPECT_GT(state->item.GetExpNum(), 0);
}

TEST_F(PurchaseRules, PricesAddUpAndHugeGainsAreRefused)
{
    Start();
    state->item.GainItem(ItemId::Coin, 15);
    // Either price alone could be paid from 15 coins, but together they are 20. Prices of the same
    // item are added up before anything is taken, so all 15 remain.
    EXPECT_TRUE(state->item.SpendItem(Items{{ItemId::Coin, 10}, {ItemId::Coin, 10}}).IsResNotEnough());
    EXPECT_EQ(Coins(), 15);
    // The limit holds for a single gain and not for the balance: 100000000 is still accepted, one
    // more isn't, and the player ends up with 100000015.
    EXPECT_TRUE(state->item.GainItem(ItemId::Coin, 100000000));
    EXPECT_FALSE(state->item.GainItem(ItemId::Coin, 100000001));
    // Every comparison with NAN is false, so a check for too large a number alone would let it in,
    // and the balance would be NAN from then on.
    EXPECT_FALSE(state->item.GainItem(ItemId::Coin, NAN));
    EXPECT_EQ(Coins(), 100000015);
}

class Purchases : public GameTest
{
protected:
    // Shows a device whose price is two minutes of income out of reach.
    void ShowAlmostPaid(const DeviceConfig& next)
    {
        // Spends everything first, so that the new balance depends only on the price and the
        // income.
        ItemDataHandler::instance->SpendItem(BigNumItemData::GetCoin(Coins()));
        Give(ItemId::Coin, next.GetUnlockCoin().GetDoubleValue()
                               - 2 * GamePlayDataHandler::instance->GetEveryMinuteProfit().GetDoubleValue());
        // Sets the fraction to .6, so that 940.25 becomes 940.6. With a whole number of coins,
        // rounding the balance and rounding the difference would give the same result.
        Give(ItemId::Coin, std::floor(Coins()) + .6 - Coins());
        ShowDeviceDetail(next);
        Run(.1);
    }
};

TEST_F(Purchases, AnAreaIsBoughtByTaps)
{
    Tap(BottomButtonBar::instance->GetUpgradeBtnForTutorial());
    Run(.3);
    // The cast gives null if the window is missing or is another one, and the next line ends the
    // test then.
    auto window = dynamic_cast<UpgradeWindow*>(WindowMgr::instance->Find("UpgradeWindow"));
    ASSERT_TRUE(window);
    Tap(window->GetTagBtn(UpgradeWindow::Areas));
    Button* unlock = window->GetUnlockBtnOfZone(parkObjIdEnum::SkiLowZone);
    ASSERT_TRUE(unlock);
    // Empties the purse while the window is open. The event is raised by hand so that whoever
    // listens knows of it before the tap.
    ItemDataHandler::instance->SpendItem(BigNumItemData{ItemId::Coin, Coins()});
    EventMgr::coinChange.Raise();
    Tap(*unlock);
    EXPECT_FALSE(ZoneDataHandler::instance->IsZoneUnlock(parkObjIdEnum::SkiLowZone)) << "it costs more than nothing";

    Give(ItemId::Coin, 100);
    double coins = Coins();
    Run(.1);
    Tap(*unlock);
    EXPECT_TRUE(ZoneDataHandler::instance->IsZoneUnlock(parkObjIdEnum::SkiLowZone));
    // The game goes on during the taps and the balance may move, so the price of 30 is checked
    // only roughly.
    EXPECT_NEAR(Coins(), coins - 30, 15);
    EXPECT_FALSE(WindowMgr::instance->Find("UpgradeWindow"));

    // Gives the park up to 20 seconds to show the new area and stops as soon as the page is there.
    for (int i = 0; i < 20 && !WindowMgr::instance->Find("CongratulateUnlockZoneWindow"); i++)
        Run(1);
    WindowBase* page = WindowMgr::instance->Find("CongratulateUnlockZoneWindow");
    ASSERT_TRUE(page) << "the park shows it first";
    page->CloseWindow();
    Run(4);
    // Once the page is closed, nothing may hold the main page any longer.
    EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
}

TEST_F(Purchases, WhoBuysAnAreaSeesItOpenWhateverHeTapsMeanwhile)
{
    Give(ItemId::Coin, 1e6);
    Give(ItemId::Exp, 200);
    Run(30);                                            // new buttons are presented
    auto* window = Open<UpgradeWindow>("UpgradeWindow");
    Tap(*window->GetUnlockBtnOfZone(parkObjIdEnum::SkiLowZone));
    // Taps two other buttons again and again while the area is being opened. Neither may put its
    // window in front of the congratulation or beside it.
    for (int i = 0; i < 20; i++) {
        Tap(*TopBar::instance->GetNode().FindBelow("add")->Get<Button>());
        Tap(BottomButtonBar::instance->GetUpgradeBtnForTutorial());
    }
    Run(5);
    ASSERT_TRUE(WindowMgr::instance->GetFront());
    EXPECT_EQ(WindowMgr::instance->GetFront()->GetKey(), "CongratulateUnlockZoneWindow");
    EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 1);
}

TEST_F(Purchases, AClosedAreaSaysWhatOpensIt)
{
    const MapLot& lot = *std::ranges::find(ParkMap::Get().locked, "FoodZone", &MapLot::zone);
    auto tap = [&] {
        // Half a unit above the lot's own point. The camera goes there first and gets a second to
        // settle, so that the place is in view when it is tapped.
        Vec2 sign{lot.x, lot.y + .5f};
        InputTargetCamera::instance->SetPos(sign);
        Run(1);
        TapAt(sign);
        Run(.2);
    };
    // A part of a text is enough, anywhere in the scene.
    auto says = [&](const std::string& text) {
        return std::ranges::any_of(app->scene.GetRoot().GetAllBelow<Text>(),
                                   [&](const Text* shown) { return shown->Get().find(text) != std::string::npos; });
    };
    auto tapObject = [&](parkObjIdEnum id) {
        Vec2 foot = FindParkObject(id)->GetNode().GetWorldPosition();
        InputTargetCamera::instance->SetPos(foot);
        Run(1);
        // An object's position is its foot, so the tap goes one unit higher and a little to the
        // side.
        TapAt(foot + Vec2{.2f, 1});
        Run(.2);
    };
    // The machines come first: a message left over from an earlier tap would be found here and
    // spoil the check.
    for (parkObjIdEnum machine : {VendingMachine1, VendingMachine2}) {
        tapObject(machine);
        EXPECT_FALSE(says("opens at")) << "the machine stands in front of the snow";
    }
    tapObject(BuildingSnowSculpture);
    EXPECT_TRUE(says("opens at")) << "a closed area's building belongs to it";
    tap();
    EXPECT_TRUE(says("opens at 26 experience"));
    // Exactly the amount named in the message, so the same sign now has to ask for a tap on
    // Upgrade instead.
    Give(ItemId::Exp, 26);
    Run(8);
    tap();
    EXPECT_TRUE(says("tap Upgrade to open it"));
}

TEST_F(Purchases, TheNextUpgradeOfABuildingIsOneTapAway)
{
    constexpr parkObjIdEnum Gates = parkObjIdEnum::BuildingTicket;
    PropertyIdEnum property = BuildingConfigMgr::instance->GetBuildingConfig(Gates)->canUpgradeProperty.front();
    // Reads the level from the records at each call, so it can be compared before and after.
    auto level = [property] { return BuildingDataHandler::instance->GetBuildingPropertyLevel(Gates, property); };
    Give(ItemId::Coin, 1e6);
    Give(ItemId::Exp, 300);
    Run(8);
    int before = level();
    BuyProperty(Gates, property);
    Run(4);
    ASSERT_TRUE(QuickUpdateCanvas::instance);
    const Node& price = QuickUpdateCanvas::instance->GetItem(property)->GetNode();
    // The point is 44 units above the middle of the price, in the price's own coordinates, and is
    // then turned into a place in the world.
    TapAt(price.ToWorld(price.GetRectangle().Middle() + Vec2{0, 44}));
    // One level comes from BuyProperty and the second from the tap.
    EXPECT_EQ(level(), before + 2) << "the name above the price belongs to it";
    Run(6);
    // The finger goes down and isn't lifted. With the 6 seconds before, 11 pass without a new tap,
    // and the ring stays; only after the finger has left may the 12 seconds close it.
    app->input.Press(0, {});
    Run(5);
    EXPECT_TRUE(QuickUpdateCanvas::instance) << "somebody is still busy with it";
    app->input.Leave();
    Run(12);
    EXPECT_FALSE(QuickUpdateCanvas::instance) << "who taps nothing plays on";
}

TEST_F(Purchases, QuickTapsLeaveTheRingOfUpgradesOpen)
{
    Give(ItemId::Coin, 1e6);
    Give(ItemId::Exp, 300);
    Run(8);
    const Vec2 beside{740, 600};                        // where something stood a moment ago
    Tap(BottomButtonBar::instance->GetQuickUpgradeBtnForTutorial());
    // The tap beside comes .3 seconds after the list was asked for and must not close it. A later
    // test taps the same place after .46 seconds, and there it does.
    Run(.3);
    TapPixels(beside);
    Run(.4);
    ASSERT_TRUE(ConvenientUpgradeDialog::instance) << "its rows have just grown";
    TapQuickly(*ConvenientUpgradeDialog::instance->GetItem(BuildingTicket), 2);
    // The ring has only just been asked for, so this tap must not close it either.
    TapPixels(beside);
    Run(1);
    ASSERT_TRUE(QuickUpdateCanvas::instance) << "it was still on its way";
    // The ring goes away and returns with a purchase, so some of the ten taps may fall where no
    // price is at that moment. None of them may count as a tap beside it.
    TapQuickly(*QuickUpdateCanvas::instance->GetItem(Property::LineDuration), 10);
    EXPECT_TRUE(QuickUpdateCanvas::instance) << "it came back after the first purchase";
}

TEST_F(Purchases, ATapOnAPriceThatIsOnItsWayLeavesTheRingOpen)
{
    Give(ItemId::Coin, 1e6);
    Give(ItemId::Exp, 300);
    Run(8);
    BuyProperty(BuildingSkiLowBelt, Property::BeltGuestNum);
    Run(6);
    const Property last = BuildingConfigMgr::instance->GetBuildingConfig(BuildingSkiLowBelt)->canUpgradeProperty.back();
    // Asks for the item anew each time, because the ring's items go and come back with a purchase;
    // it gives null while there is none.
    auto getPrice = [last] { return QuickUpdateCanvas::instance->GetItem(last); };
    ASSERT_TRUE(getPrice());
    // Noted before the purchase, as there is no item to ask for its place while the ring is away.
    const Vec2 place = PixelsOf(*getPrice());
    Tap(*getPrice());
    // First waits until the price has gone and then until it is there again, each for at most 300
    // steps of .02, which are 6 seconds.
    for (bool isThere : {false, true})                  // the ring goes, and comes back
        for (int i = 0; i < 300 && bool(getPrice()) != isThere; i++)
            Run(.02);
    // The price is back but still moving, so the tap at its final place can miss it. That must not
    // be taken for a tap beside the ring.
    Run(.04);
    TapPixels(place);
    Run(.5);
    EXPECT_TRUE(QuickUpdateCanvas::instance);
}

TEST_F(Purchases, ACalmTapBesideTheListOfUpgradesOrTheirRingIsEnough)
{
    Give(ItemId::Coin, 1e6);
    Give(ItemId::Exp, 300);
    Run(8);
    const Vec2 beside{740, 600};
    Tap(BottomButtonBar::instance->GetQuickUpgradeBtnForTutorial());
    // Long enough for the list to have settled, so one tap outside closes it.
    Run(.46);
    TapPixels(beside);
    Run(.5);
    EXPECT_FALSE(ConvenientUpgradeDialog::instance);
    BuyProperty(BuildingTicket, Property::LineDuration);
    // Waits up to 6 seconds for the ring's item and then .4 more, so that the tap beside it is a
    // calm one.
    for (int i = 0; i < 300 && !QuickUpdateCanvas::instance->GetItem(Property::LineDuration); i++)
        Run(.02);
    Run(.4);
    TapPixels(beside);
    Run(.5);
    EXPECT_FALSE(QuickUpdateCanvas::instance);
}

TEST_F(Purchases, WhatADeviceStillCostsFollowsTheCoins)
{
    const DeviceConfig& next = *DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(parkObjIdEnum::Mascot, 2);
    // Looks for the whole sentence with its number, so a wrong amount isn't found.
    auto says = [&](double missing) {
        return Count(app->scene.GetRoot(), GetText("UI_DeviceDetail_CoinsShort", {std::to_string(int(missing))})) > 0;
    };
    double price = next.GetUnlockCoin().GetDoubleValue();
    for (bool isVip : {false, true}) {                  // players without adverts pay the same
        GamePlayDataHandler::instance->file.record.isVipPrivilege = isVip;
        ShowAlmostPaid(next);
        // With a price of 1000 and 940.6 coins the player sees 940 and expects 60 to be missing,
        // while cutting the true difference of 59.4 would give 59.
        EXPECT_TRUE(says(price - std::floor(Coins()))) << "as the player would reckon";
        // The window stays open, so its text has to follow the new balance by itself.
        Give(ItemId::Coin, 7);
        EXPECT_TRUE(says(price - std::floor(Coins())));
        WindowMgr::instance->GetFront()->CloseWindow();
        Run(.5);
    }
}

TEST_F(Purchases, AFingerShowsWhatCanBePaidButNoAdvert)
{
    const DeviceConfig& next = *DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(parkObjIdEnum::Mascot, 2);
    for (bool isPaid : {false, true}) {
        // Used here only to set the balance; its window is closed again, so that the one looked at
        // below is opened by GoToPurchase.
        ShowAlmostPaid(next);
        WindowMgr::instance->GetFront()->CloseWindow();
        // The whole price on top of a balance that was just short of it, so the device can surely
        // be paid.
        if (isPaid)
            Give(ItemId::Coin, next.GetUnlockCoin().GetDoubleValue());
        Run(.5);
        GoToPurchase(*GameUI::instance, next.deviceId, next.level);
        Run(1);
        Node& window = WindowMgr::instance->GetFront()->GetNode();
        // The two exclude each other: what can't be paid yet offers an advert and no finger, and
        // what can be paid has the finger and no advert.
        EXPECT_EQ(bool(window.GetBelow<AdButtonFunction>()), !isPaid);
        EXPECT_EQ(bool(window.FindBelow("finger")), isPaid);
        WindowMgr::instance->GetFront()->CloseWindow();
        Run(.5);
    }
}

TEST_F(Purchases, AdvertsBringMissingCoinsAsLongAsTheDayHasSome)
{
    ShowAlmostPaid(*DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(parkObjIdEnum::Mascot, 2));
    // Counts in whichever window is in front, which stays the same one to the end of this test.
    auto countOffers = [] { return WindowMgr::instance->GetFront()->GetNode().GetAllBelow<AdButtonFunction>().size(); };
    EXPECT_EQ(countOffers(), 1u);
    // Leaves one advert for today, and the next line uses it up.
    EveryDayStorageKey::everyDaySeeRewardAdMaxTime.Set(GameConfig::everyDaySeeRewardAdMaxTime - 1);
    AdDataHandler::instance->WatchRewardAd();           // the last one of the day, in the shop that opened over it
    Run(.1);
    EXPECT_EQ(countOffers(), 0u);
    // With the new day the offer returns to the window, which was never closed in between.
    NextMorning();
    EXPECT_EQ(countOffers(), 1u);
}

}
