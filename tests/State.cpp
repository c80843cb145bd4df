// The economy: what things cost, ask and bring, and what guests pay.

#include "StateTest.h"

#include "core/DeviceConfigMgr.h"
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GuestConfigMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "state/AnalysisMgr.h"
#include "state/DayCounter.h"
#include "state/Gate.h"
#include "state/HeldEvents.h"
#include "state/RecoverDataHelper.h"

#include <cmath>

namespace {

using enum parkObjIdEnum;
using Property = PropertyIdEnum;

const int Student = int(GuestIdEnum::CollegeBoy), Clerk = int(GuestIdEnum::WhiteCollar),
          Pupil = int(GuestIdEnum::LittleBoy);

// Tables are replaced with Table before Start reads them. A second Start stands for a restart,
// after which pointers and references into the former state have to be taken again.
class State : public StateTest
{
protected:
    BigNumber Coins() { return state->item.GetOwnCoin(); }
    // A missing property gives -1, which no real price is, so a check for more than 0 also proves
    // that the property was found.
    BigNumber Price(parkObjIdEnum object, PropertyIdEnum property)
    {
        return state->property.TryGetPropertyValue(object, property, BigNumber(-1));
    }
};

// A park of few things with round numbers.
class SmallPark : public State
{
protected:
    SmallPark()
    {
        Table("zone_config", R"([
            {"id": 10000, "unlockCondition": ["-1"], "ticketPriceIncrease": "10", "containBuilding": [20030],
             "containDevices": [34000, 34001, 34003, 34020, 34021, 34080, 34100]},
            {"id": 10001, "unlockCondition": ["1001,0"], "ticketPriceIncrease": "5", "containDevices": [34110]},
            {"id": 10002, "unlockCondition": ["1001,0"], "ticketPriceIncrease": "85"}])");
        // Each text is a device's id of five letters, a bar, and its properties from the seventh
        // letter on. "34000|36000,3" becomes the row 3400001 with the property "36000,3". The
        // entry for 34080 brings its own quotation marks and so becomes a list of two properties.
        std::string devices;
        for (const char* device : {"34000|36000,3", "34001|36004,10", "34003|36013,5", "34020|36010,6", "34021|36010,6",
                 "34080|36010,4\",\"36003,10", "34100|36010,100", "34110|36001,20"}) {
            std::string text = device, id = text.substr(0, 5);
            devices += (devices.empty() ? "" : ",") + std::string(R"({"id": )") + id + R"(01, "deviceId": )" + id
                + R"(, "level": 1, "unlockCondition": ["-1"], "baseProperty": [")" + text.substr(6) + R"("]})";
        }
        Table("device_config", "[" + devices + "]");
        Table("building_config",
            R"([{"buildingId": 20030, "unlockCondition": ["-1"], "canUpgradeProperty": [27032, 27033]}])");
        Table("building_upgrade_config",
            R"([{"type": 27032, "level": 1, "value1": "50"}, {"type": 27033, "level": 1, "value1": "120"}])");
        Table("guest_level_config",
            R"([{"guestId": 60000, "guestLevel": 1, "attributeValue": 0.5, "upToNextLevelNeedExp": 100},
            {"guestId": 60000, "guestLevel": 2, "attributeValue": 1, "upToNextLevelNeedExp": 120},
            {"guestId": 60000, "guestLevel": 3, "attributeValue": 2, "upToNextLevelNeedExp": 150},
            {"guestId": 60003, "guestLevel": 1, "attributeValue": 0.25}])");
        Start();
        // Start creates the record, so it can only be changed afterwards. The praise counts when a
        // guest pays, where a ticket of 10 becomes 12, but not in the ticket price itself.
        state->gamePlay.file.record.praiseValue = 90;   // 120 percent
    }
};

TEST_F(SmallPark, PropertiesOfTheWholeParkFollowWhatIsOpen)
{
    std::vector<std::string> changed;
    // Added after Start, so only what the opened zone changes is noted. The value is read while
    // the event is being told, which shows whether the property was already up to date by then.
    EventMgr::propertyChangeEvent.Add(state->main, [&](parkObjIdEnum object, PropertyIdEnum property) {
        changed.push_back(NameOf(object) + "." + NameOf(property) + "=" + Price(object, property).GetShowString());
    });
    EXPECT_EQ(state->property.GetTicketPrice(), 10);
    EXPECT_TRUE(state->zone.TryUnlockZone(SkiLowZone));
    // The zone adds 5 itself, and its device 34110 raises that by 20 percent, to 6. The event
    // below tells the plain 5.
    EXPECT_EQ(state->property.GetTicketPriceIncrease(*ZoneConfigMgr::instance->GetZoneConfigById(SkiLowZone)), 6);
    EXPECT_EQ(state->property.GetTicketPrice(), 18);    // (10 + 5) and 20 percent
    EXPECT_EQ(changed.size(), 4);                       // the new device and the new zone, each after the ticket price
    EXPECT_EQ(changed[2], "None.PublicTicketPrice=18");
    EXPECT_EQ(changed[3], "SkiLowZone.ZoneProvideTicketPrice=5");

    // No device in the table provides this property, so the default comes back. The rental after
    // it is found in the table, and its default of 1 is not used.
    EXPECT_EQ(state->property.TryGetPropertyValue(Mascot, Property::MascotMaxClickCount, 10), 10);
    EXPECT_EQ(state->property.TryGetPropertyValue(None, Property::PublicLeasePrice, 1), 5);
}

TEST_F(State, WhatADeviceBringsWithALaterLevelCountsAndIsTold)
{
    Table("zone_config", R"([{"id": 10000, "unlockCondition": ["-1"], "ticketPriceIncrease": "10", "containDevices": [34001]}])");
    // The second level brings a property that the first does not have at all. It adds 50 percent
    // to the ticket of 10, and the listener has to hear of the change exactly once, with 15
    // already in place.
    Table("device_config", R"([
        {"id": 1, "deviceId": 34001, "level": 1, "unlockCondition": ["-1"], "baseProperty": ["36004,10"]},
        {"id": 2, "deviceId": 34001, "level": 2, "unlockCondition": ["-1"], "baseProperty": ["36004,20", "36001,50"]}])");
    Start();
    std::vector<int> prices = {state->property.GetTicketPrice()};
    EventMgr::propertyChangeEvent.Add(state->main, [&](parkObjIdEnum, PropertyIdEnum property) {
        if (property == Property::PublicTicketPrice)
            prices.push_back(state->property.GetTicketPrice());
    });
    EXPECT_TRUE(state->device.TryUpgrade(MailBox, true));
    EXPECT_EQ(prices, std::vector({10, 15}));
}

TEST_F(SmallPark, IncomeAMinute)
{
    // Ticket 10, rental 5, slope 50, half of the shops' 4, shelves 100, one of two tables at 70 percent; 3 guests at
    // 70 percent
    EXPECT_NEAR(
        state->gamePlay.GetEveryMinuteProfit().GetDoubleValue(), (10 + 5 + 50 + 2 + 100 + 6 * .7) * 3 * .7, 1e-4);
    // The sum in brackets is 171.2, so a minute brings 359.52 coins and the bubble gives a fifth
    // of that, 71.904. The praise of 120 percent has no part in either.
    EXPECT_NEAR(state->guestBubble.GetCoin().GetDoubleValue(), (10 + 5 + 50 + 2 + 100 + 6 * .7) * 3 * .7 * .2, 1e-4);
    state->gamePlay.file.record.devices[0].isUnlock = false;
    EXPECT_EQ(state->gamePlay.GetEveryMinuteProfit(), 0);               // nobody comes without the mascot
}

TEST_F(SmallPark, GuestsPay)
{
    // Shown is what Settle returns, paid is what reaches the player's coins at once, and stored is
    // what the place keeps until it is collected. In each row either paid or stored is 0.
    struct
    {
        const char* what;
        parkObjIdEnum place;
        int guest;
        bool isVip, isManager;
        int adLevel;
        double shown, paid, stored;
    } cases[] = {
        {"a ticket", BuildingTicket, Student, false, false, 0, 12, 12, 0},
        {"VIP doubles it", BuildingTicket, Student, true, false, 0, 24, 24, 0},
        {"the manager again", BuildingTicket, Student, true, true, 0, 48, 48, 0},
        {"the advert, too", BuildingTicket, Student, true, false, 1, 48, 48, 0},
        {"a pupil pays three more", BuildingTicket, Pupil, false, false, 0, 42, 42, 0},
        {"the rental", BuildingLease, Student, false, false, 0, 6, 6, 0},
        {"the shelves", ShopShelves, Student, false, false, 0, 120, 120, 0},
        {"their specialist", ShopShelves, Clerk, false, false, 0, 150, 150, 0},
        {"a stall keeps it without the park's rate", WestFoodShop, Student, false, false, 1, 9.6, 0, 4},
        {"a slope shows what it keeps", BuildingSkiLowBelt, Clerk, false, false, 1, 50, 0, 50},
        {"with its specialist", BuildingSkiLowBelt, Student, false, false, 0, 75, 0, 75},
        {"and a pupil", BuildingSkiLowBelt, Pupil, true, false, 0, 400, 0, 400},
    };
    for (auto& [what, place, guest, isVip, isManager, adLevel, shown, paid, stored] : cases) {
        GamePlayStorageModel& park = state->gamePlay.file.record;
        park.isVipPrivilege = isVip;
        park.isResortManager = isManager;
        park.adProfitLevel = adLevel;
        // Without this, what earlier rows stored at the same place would be counted again. The
        // flags are set anew for the same reason, since all rows share one park.
        park.storeCoinStorages.clear();
        BigNumber before = Coins();
        EXPECT_NEAR(state->gamePlay.Settle(place, guest).GetDoubleValue(), shown, 1e-3) << what;
        EXPECT_NEAR((Coins() - before).GetDoubleValue(), paid, 1e-3) << what;
        EXPECT_NEAR(state->gamePlay.GetStoreCoinNumById(place).GetDoubleValue(), stored, 1e-3) << what;
    }
}

TEST_F(SmallPark, StoresTakeOnePaymentTooMuchAndAreCollectedAtTheRateOfTheMoment)
{
    // Each payment stores 4. At 8 the stall is below its 10 and takes the third payment whole,
    // which makes 12; the fourth and fifth find it full and add nothing.
    for (int i = 0; i < 5; i++)
        state->gamePlay.Settle(WestFoodShop, Student);
    EXPECT_EQ(state->gamePlay.GetStoreCoinNumById(WestFoodShop), 12);   // of 10
    EXPECT_TRUE(state->gamePlay.IsStoreCoinFull(WestFoodShop));
    EXPECT_EQ(state->gamePlay.Settle(WestFoodShop, Student), 0) << "these coins are lost, so none are shown";
    EXPECT_FLOAT_EQ(state->gamePlay.GetStoreCoinFillRate(WestFoodShop), 1.2f);
    // Set after the payments were stored, and still it doubles them: 12 * 1.2 * 2 = 28.8. The
    // store holds plain coins, and the rates are applied when they are collected.
    state->gamePlay.file.record.adProfitLevel = 1;
    EXPECT_NEAR(state->gamePlay.CollectStoreCoin(WestFoodShop).GetDoubleValue(), 12 * 1.2 * 2, 1e-4);
    EXPECT_NEAR(Coins().GetDoubleValue(), 12 * 1.2 * 2, 1e-4);
    EXPECT_EQ(state->gamePlay.GetStoreCoinNumById(WestFoodShop), 0);

    // The item handler refuses a gain this large, so collecting has to return 0 and must not empty
    // the store for coins the player never got.
    state->gamePlay.file.record.storeCoinStorages[0].storeNum = 1e9;    // more than can be gained at once: it stays
    EXPECT_EQ(state->gamePlay.CollectStoreCoin(WestFoodShop), 0);
    EXPECT_GT(state->gamePlay.GetStoreCoinNumById(WestFoodShop), 0);
}

TEST_F(SmallPark, GuestsRiseInLevel)
{
    // With 30 already there, 200 more make 230. The first level takes 100 and the second 120,
    // which leaves 10 at level 3. This call only calculates: the next one still starts from 30,
    // and its 70 reach the needed 100 exactly, which is enough to rise and leaves 0.
    state->gamePlay.file.record.guestStorage[0].guestExp = 30;
    GuestProgress next = state->guest.GetGuestLevelAndExpAfterGetExp(Student, 200);
    EXPECT_EQ(next.level, 3);
    EXPECT_EQ(next.exp, 10);
    EXPECT_TRUE(state->guest.TryGainExp(Student, 70));
    EXPECT_EQ(state->guest.GetGuestLevelAndExp(Student).exp, 0);
    // The plain 1 and the 1 that the table gives at level 2.
    EXPECT_EQ(state->guest.GetGuestCurProfit(Student, DeviceBelt1), 2);
    EXPECT_FALSE(state->guest.TryGainExp(int(GuestIdEnum::Writer), 10));    // not here yet
}

TEST_F(SmallPark, AnAbsenceIsPaidOnce)
{
    // The first two minutes are not paid, and no more than 120 are: 9 gives 7, 120 gives 118 and
    // 300 gives 120. A clock that was set back gives 0. The window comes from 10 minutes on; the
    // advert is not offered at 10 but is at 30.
    struct { int minutes; bool isWindow, isAdvert; float paidMinutes;
    } cases[] = {
        {-60, false, false, 0},
        {9, false, false, 7},
        {10, true, false, 8},
        {30, true, true, 28},
        {90, true, true, 88},
        {120, true, true, 118},
        {300, true, true, 120},
    };
    OfflineProfitDataHandler& offline = state->offlineProfit;
    float income = state->gamePlay.GetEveryMinuteProfit().GetFloatValue();
    for (auto& [minutes, isWindow, isAdvert, paidMinutes] : cases) {
        offline.UpdateData(minutes * 60);
        EXPECT_EQ(offline.IsShowWindow(), isWindow) << minutes;
        EXPECT_EQ(offline.IsShowAdButton(), isAdvert) << minutes;
        EXPECT_FLOAT_EQ(offline.GetMoneyValue(), paidMinutes * income) << minutes;
    }
    // The 300 minutes of the last row are still waiting here. PayShortAbsence has to leave them
    // alone, as the player decides in the window whether to double them.
    offline.PayShortAbsence();
    EXPECT_EQ(Coins(), 0) << "a long one waits for its window";
    // The first call pays double, and the second finds nothing left to pay.
    offline.OfflineAddMoney(true);
    offline.OfflineAddMoney(true);
    EXPECT_NEAR(Coins().GetDoubleValue(), 120 * income * 2, 1);

    BigNumber before = Coins();
    // Nine minutes are too short for a window, so they are paid directly: 7 minutes' income, and
    // only once although it is asked for twice.
    offline.UpdateData(9 * 60);
    offline.PayShortAbsence();
    offline.PayShortAbsence();
    EXPECT_NEAR((Coins() - before).GetDoubleValue(), 7 * income, 1);
}

TEST_F(SmallPark, PraiseStaysWithinItsLimits)
{
    // Setting the record directly tells nobody, so only the three calls appear. The second is told
    // as well, although 100 stays 100.
    std::vector<std::pair<float, float>> changes;
    EventMgr::praiseChange.Add(state->main, [&](float before, float now) { changes.emplace_back(before, now); });
    state->gamePlay.file.record.praiseValue = 98;
    state->praise.AddPraise(5);
    state->praise.AddPraiseByGuestBubble();
    state->gamePlay.file.record.praiseValue = 4;
    state->praise.ReducePraiseByBadBehaviour(10);
    EXPECT_EQ(changes, (std::vector<std::pair<float, float>>{{98, 100}, {100, 100}, {4, 0}}));

    float full = 0;
    // Seven times 1.5 would be 10.5, but the box stops at 10. The call returns how full the box
    // is, as a share, so the last one gives 1.
    for (int i = 0; i < 7; i++)
        full = state->praise.AddOnceMailBoxPraiseValueStorage();        // 1.5 at one star, 10 at most
    EXPECT_EQ(full, 1);
    EXPECT_EQ(state->praise.ReceiveMailBoxPraiseValueStorage(), 10);
    state->praise.SetMailBoxPraiseValueStorageForTutorial();
    EXPECT_EQ(state->praise.ReceiveMailBoxPraiseValueStorage(), 100);
    EXPECT_EQ(state->praise.GetPraiseValue(), 100);
}

TEST_F(State, RefusesInOrder)
{
    Start();
    // The steps run long after these helpers have returned, so the inner lambdas copy their
    // arguments. A reference to exp, coins or id would be dead by then.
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

    // All steps share one park, and each builds on what the earlier ones gained, bought or were
    // refused. The order of the refusals is part of the test: the food zone asks for experience
    // first, and only with 30 of it for coins. Where no code is given, None is expected, also for
    // a success.
    struct
    {
        std::function<void()> first;
        std::function<DataHandlerCallResult()> deed;
        const char* answer;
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
        // Taken after the step's gain; otherwise the gain could hide what the purchase costs.
        BigNumber before = Coins();
        DataHandlerCallResult result = steps[i].deed();
        EXPECT_EQ(result.msg, steps[i].answer) << i;
        EXPECT_EQ(result.code, steps[i].code) << i;
        EXPECT_EQ(Coins() < before, result.result) << i;                // only what succeeds costs something
    }
    EXPECT_EQ(state->building.GetBuildingStarNum(BuildingTicket), 2);
    EXPECT_EQ(state->device.GetDeviceState(FoodTable1, 1), ParkObjStateEnum::Using);
    EXPECT_EQ(state->device.GetDeviceState(FoodTable1, 3), ParkObjStateEnum::TargetDeviceNotUnlock);
    EXPECT_EQ(state->device.GetDeviceState(DeviceCableCar, 1), ParkObjStateEnum::NotUnlock);
    state->gamePlay.UnlockAllParkObj();
    EXPECT_EQ(state->building.GetBuildingStarNum(BuildingTicket), 5);   // a finished building shows no gaps
}

TEST_F(State, APurchaseIsToldWhenAllOfItIsDone)
{
    Start();
    state->item.GainItem(ItemId::Coin, 1000);
    std::string told;
    // Every event, even the first, has to find the whole purchase done: zone and building open,
    // coins spent, experience gained. A listener told halfway could see the money gone and the
    // zone still closed.
    auto note = [&](const char* event) {
        told += event;
        EXPECT_TRUE(state->zone.IsZoneUnlock(SkiLowZone));
        EXPECT_TRUE(state->building.IsBuildingUnlock(BuildingSkiLowBelt));
        EXPECT_LT(Coins(), 1000);
        EXPECT_GT(state->item.GetExpNum(), 0);
    };
    EventMgr::coinChange.Add(state->main, [&] { note("coin "); });
    EventMgr::expChange.Add(state->main, [&] { note("exp "); });
    EventMgr::buildingUnlock.Add(state->main, [&](auto) { note("building "); });
    EventMgr::designerZoneUnlock.Add(state->main, [&](auto) { note("zone "); });
    EXPECT_TRUE(state->zone.TryUnlockZone(SkiLowZone));
    EXPECT_EQ(told, "exp coin building zone ");
}

TEST_F(State, PricesAddUpAndHugeGainsAreRefused)
{
    Start();
    state->item.GainItem(ItemId::Coin, 15);
    // Either entry alone could be paid from 15, but both together cost 20. The refusal has to come
    // before anything is taken.
    EXPECT_EQ(state->item.SpendItem(Items{{ItemId::Coin, 10}, {ItemId::Coin, 10}}).code, CallResultEnum::ResNotEnough);
    EXPECT_EQ(Coins(), 15);
    EXPECT_TRUE(state->item.GainItem(ItemId::Coin, 100000000));
    // The limit is for a single gain, not for what is owned, which ends at 100000015. NAN needs
    // its own look, because it is neither above nor below any limit when compared.
    EXPECT_FALSE(state->item.GainItem(ItemId::Coin, 100000001));
    EXPECT_FALSE(state->item.GainItem(ItemId::Coin, NAN));
    EXPECT_EQ(Coins(), 100000015);
}

TEST_F(State, CardsAndSculpturesAreUsed)
{
    Start();
    const int CoinCard = 52300, Sculpture = 53101;
    state->item.GainItem(CoinCard, 5);
    EXPECT_EQ(state->gamePlay.file.record.functionCardUseCondition, FunctionCardUseConditionEnum::HaveButNotUsed);
    BigNumber worth = state->item.CalculateCoinCardToCoinNum(CoinCard, 1);
    EXPECT_GT(worth, 0);
    // Three are asked for, but one is used: 5 become 4, and the coins are those of a single card.
    // The number asked for still has to be owned, so 5 of the 4 left are refused below.
    EXPECT_TRUE(state->item.UseItem({CoinCard, 3}).result);             // one at a time
    EXPECT_EQ(state->item.GetItemNum(CoinCard), 4);
    EXPECT_EQ(Coins(), worth);
    EXPECT_FALSE(state->item.UseItem({CoinCard, 5}).result);

    // Far more than the sculpture needs for its highest level. What is left over is turned into
    // coins, which come on top of those from the card.
    state->item.GainItem(Sculpture, 1000);
    UseItemResult used = state->item.UseItem({Sculpture, 1000});
    EXPECT_TRUE(state->snowSculpture.IsSnowSculptureMaxLevel(Sculpture));
    ASSERT_EQ(used.getItemAfterResolve.size(), 1);
    EXPECT_EQ(Coins(), worth + used.getItemAfterResolve[0].num);
    EXPECT_EQ(state->snowSculpture.GetCurShowSnowSculptureNum(), 0);
    // Makes a pedestal the park's only device. The sculpture shows up on it without a call to
    // place it there, and the pedestal then brings more than its plain selling price.
    state->gamePlay.file.record.devices = {{SnowSculptureBase2, true, 1, 0}};
    EXPECT_EQ(state->snowSculpture.GetSnowSculptureOnPedestal(SnowSculptureBase2), Sculpture);
    EXPECT_GT(state->device.GetDeviceSettleCoin(SnowSculptureBase2), Price(SnowSculptureBase2, Property::SellPrice));
}

TEST_F(State, TheRatingAsksAndRewards)
{
    Start();
    EXPECT_EQ(state->guest.GetUnlockedGuestList().size(), 3);
    EXPECT_FALSE(state->evaluation.TryUpgradeLevelOfEvaluationSystem());
    // The rise needs 60 experience and does not use it up: the situation afterwards still has 60,
    // now of 110. The text holds the level and then, for each demand, what is there and what is
    // asked.
    state->item.GainItem(ItemId::Exp, 60);
    EXPECT_TRUE(state->evaluation.TryUpgradeLevelOfEvaluationSystem());
    EXPECT_EQ(state->guest.GetUnlockedGuestList().size(), 4);
    EXPECT_GT(Coins(), 0);
    EXPECT_EQ(state->evaluation.GetCurSituationString(), "2|Exp,60/110|Mascot,0/60");
}

TEST_F(State, PitsGatherAlsoWhileTheGameIsClosed)
{
    const int Logs = 51000, Cones = 51001, FirstPit = 101;
    const auto Forest = MaterialZoneIdEnum::GlacierForest;
    Start();
    // Enough for the system and the zone, but not for the second pit or the cones, which come with
    // 12 more. The pit asks for experience first and for coins second, and it gets exactly its
    // price, so no coins remain.
    state->item.GainItem(ItemId::Exp, 108);
    MaterialDataHandler* materials = &state->material;
    EXPECT_TRUE(materials->IsUnlockMaterialSystem());
    EXPECT_FALSE(materials->IsMaterialUnlock(Logs)) << "its zone waits for a tap";
    EXPECT_FALSE(materials->TryUnlockMaterialZone(MaterialZoneIdEnum::PolarIceFishing));
    EXPECT_TRUE(materials->TryUnlockMaterialZone(Forest));              // with its first pit and material
    EXPECT_TRUE(materials->IsMaterialUnlock(Logs));
    EXPECT_FALSE(materials->IsMaterialUnlock(Cones));
    EXPECT_EQ(materials->TryUnlockMaterialPit(Forest).msg, "showToast_NoEnoughExp_ToUnlockPit");
    state->item.GainItem(ItemId::Exp, 12);
    EXPECT_TRUE(materials->IsMaterialUnlock(Cones));
    EXPECT_EQ(materials->TryUnlockMaterialPit(Forest).msg, "showToast_NoEnoughCoin_ToUnlockPit");
    state->item.GainItem(ItemId::Coin, MaterialConfigMgr::instance->GetUnlockMaterialPitNeedCoin(FirstPit + 1));
    EXPECT_TRUE(materials->TryUnlockMaterialPit(Forest));
    EXPECT_EQ(Coins(), 0);

    // The cones come first and so take the first pit, the logs the second. The 180 seconds read
    // below are therefore those of the cones, and VIP halves them to 90.
    EXPECT_TRUE(materials->TryStartGatherMaterial(Cones));
    EXPECT_TRUE(materials->TryStartGatherMaterial(Logs));
    EXPECT_FALSE(materials->TryStartGatherMaterial(Logs)) << "no pit is left";
    EXPECT_EQ(materials->GetRestSec(FirstPit), 180);
    state->gamePlay.file.record.isVipPrivilege = true;
    EXPECT_EQ(materials->GetRestSec(FirstPit), 90) << "also for what has begun";
    state->main.SaveNow();
    // The clock is moved between saving and starting, so the pits work while no game runs. After
    // 60 seconds the logs are ready, but the cones need 30 more, so the first reward brings only
    // logs.
    WallClock::Set(Noon + 60000);
    Start();
    materials = &state->material;
    EXPECT_TRUE(materials->TryRewardMaterial(Forest));
    EXPECT_FALSE(materials->TryRewardMaterial(Forest));
    EXPECT_EQ(state->item.GetItemNum(Logs), 1);
    EXPECT_EQ(state->item.GetItemNum(Cones), 0);
    // Ends the wait for the cones; the reward still has to be fetched, and can be fetched once.
    EXPECT_TRUE(materials->TryCompleteMaterialForced(Forest));
    EXPECT_TRUE(materials->TryRewardSingleMaterial(FirstPit));
    EXPECT_FALSE(materials->TryRewardSingleMaterial(FirstPit));
    EXPECT_EQ(state->item.GetItemNum(Cones), 1);
}

TEST_F(State, OrdersFillTheirBoardAndArePaidOnce)
{
    const int Logs = 51000;
    Start();
    OrderSystemDataHandler& orders = state->order;
    GamePlayStorageModel& park = state->gamePlay.file.record;
    state->item.GainItem(ItemId::Exp, 420);
    EXPECT_FALSE(orders.IsUnlockOrderSystem()) << "nobody can gather anything";
    for (auto zone : {MaterialZoneIdEnum::GlacierForest, MaterialZoneIdEnum::PolarIceFishing, MaterialZoneIdEnum::SnowMountainMine})
        EXPECT_TRUE(state->material.TryUnlockMaterialZone(zone));
    EXPECT_TRUE(orders.IsUnlockOrderSystem());
    EXPECT_EQ(orders.GetCurOrders().size(), 6);
    EXPECT_EQ(park.curMaxOrderQuality, OrderQualityEnum::Difficulty);

    // The field is a pointer to a member, used as the projection: it counts the orders whose field
    // has this value.
    auto count = [&](auto field, auto value) { return std::ranges::count(park.curOrders, value, field); };
    EXPECT_EQ(count(&Order::orderType, OrderTypeEnum::Ad), 0) << "not in the first hour";
    bool hadAdvert = false;
    std::map<std::pair<int, int>, double> pays;         // by material and number
    for (int day = 0; day < 50; day++) {
        // Takes back the mark of the day, so that RenewDaily really renews the board in each of
        // the fifty rounds.
        EveryDayStorageKey::isOrderSystemUpdateToday.Set(0);
        orders.RenewDaily();
        // Only orders for a single material tell what that material pays. The map gathers these
        // over all the days, so that equal materials in different numbers can be compared.
        for (const Order& order : park.curOrders)
            if (order.needMaterials.size() == 1)
                pays[{order.needMaterials[0].itemId, order.needMaterials[0].num.GetIntValue()}] =
                    order.rewardCoinValue.num.GetDoubleValue();
        hadAdvert = hadAdvert || count(&Order::orderType, OrderTypeEnum::Ad) == 1;
        ASSERT_LE(count(&Order::orderType, OrderTypeEnum::Ad), 1);
        for (auto quality : {OrderQualityEnum::Medium, OrderQualityEnum::Difficulty})
            ASSERT_LE(count(&Order::orderQuality, quality), 3);
    }
    EXPECT_TRUE(hadAdvert);
    int compared = 0;
    // Wherever the same material was asked for in some number and in twice that number, the reward
    // has to double, within one percent. The count afterwards makes sure that the luck of the draw
    // has left enough pairs to compare.
    for (auto& [what, coins] : pays)
        if (auto twice = pays.find({what.first, what.second * 2}); twice != pays.end()) {
            EXPECT_NEAR(twice->second, coins * 2, coins * .01);
            EXPECT_GT(coins, 0);
            compared++;
        }
    EXPECT_GT(compared, 3);

    Order order;
    order.id = 7;
    order.orderType = OrderTypeEnum::Material;
    order.guestId = Student;
    order.rewardCoinValue = {ItemId::Coin, 500};
    // The same material twice, 5 in all. With 4 logs either line could be filled alone, but not
    // both, so the order has to be refused. With 6 it is paid and 1 is left.
    order.needMaterials = {{Logs, 2}, {Logs, 3}};
    park.curOrders[0] = order;
    state->item.GainItem(Logs, 4);
    EXPECT_EQ(orders.GetClosestMaterialIdOfOrderNeed(park.curOrders[0]), Logs);
    // At least 1, not exactly: other orders on the board may ask for logs, too.
    EXPECT_GE(state->material.GetMissingForCurOrders(Logs), 1);
    EXPECT_FALSE(orders.TryRewardMaterialOrder(7, false));
    state->item.GainItem(Logs, 2);
    orders.OnSecUpdate();
    EXPECT_TRUE(orders.HaveCompleteStateOrderInCurOrders());
    BigNumber coins = Coins();
    // The second argument doubles the reward, so 500 become 1000. The order is gone after that, so
    // the same call fails, and the board is filled up to 6 again.
    EXPECT_TRUE(orders.TryRewardMaterialOrder(7, true));
    EXPECT_FALSE(orders.TryRewardMaterialOrder(7, true));
    EXPECT_EQ(Coins(), coins + 1000);
    EXPECT_EQ(state->item.GetItemNum(Logs), 1);
    EXPECT_EQ(state->gamePlay.file.record.orderFinishedTimes, 1);
    EXPECT_EQ(orders.GetCurOrders().size(), 6);
}

TEST_F(State, AnOrderTornOffIsReplacedAfterTwentyMinutes)
{
    Start();
    OrderSystemDataHandler& orders = state->order;
    GamePlayStorageModel& park = state->gamePlay.file.record;
    park.isUnlockMaterialSystem = true;
    state->item.GainItem(ItemId::Exp, 420);
    for (auto zone : {MaterialZoneIdEnum::GlacierForest, MaterialZoneIdEnum::PolarIceFishing})
        EXPECT_TRUE(state->material.TryUnlockMaterialZone(zone));
    state->item.GainItem(ItemId::Exp, 1);
    size_t places = park.curOrders.size();
    ASSERT_GE(places, 3);

    int torn = park.curOrders[1].id;
    // For an order that waits for no replacement the rest is -1.
    EXPECT_EQ(orders.GetRestTimeWaitForGenerateNewOrderById(torn), -1);
    EXPECT_TRUE(orders.TryDeleteOrder(torn));
    EXPECT_FALSE(orders.TryDeleteOrder(torn)) << "it is gone already";
    // Plenty of every material, so the refusal below can only come from the order having been torn
    // off.
    for (int material = 51000; material < 51015; material++)
        state->item.GainItem(material, 20);
    EXPECT_FALSE(orders.TryRewardMaterialOrder(torn, false));
    EXPECT_EQ(park.curOrders.size(), places) << "it keeps its place";
    WallClock::Set(Noon + 19 * 60 * 1000);
    orders.OnSecUpdate();
    EXPECT_EQ(orders.GetRestTimeWaitForGenerateNewOrderById(torn), 60);
    // The clock is now an hour before the tearing. Counted from that moment alone, the wait would
    // be 1200 + 3600 = 4800 seconds, but it may not grow beyond the 60 that were left.
    WallClock::Set(Noon - 3600 * 1000);
    orders.OnSecUpdate();
    EXPECT_EQ(orders.GetRestTimeWaitForGenerateNewOrderById(torn), 60) << "never longer";
    state->main.SaveLocalData();
    Pass(1);
    Start();                                            // some time later
    WallClock::Set(Noon + 3600 * 1000);
    state->order.OnSecUpdate();
    // The park reference above belongs to the state before the restart, so the new record gets a
    // name of its own.
    GamePlayStorageModel& later = state->gamePlay.file.record;
    EXPECT_FALSE(state->order.GetOrderById(torn));
    EXPECT_EQ(later.curOrders.size(), places);

    // Starts at 1, because the order torn off before the restart counts towards today's number.
    // The update after each round puts a new order in the place of the one torn off.
    for (int i = 1; i < GameConfig::orderSystemDeleteOrderTimesEveryday; i++) {
        EXPECT_TRUE(state->order.TryDeleteOrder(later.curOrders[0].id)) << i;
        state->order.UpdateAllOrder();
    }
    EXPECT_FALSE(state->order.TryDeleteOrder(later.curOrders[0].id)) << "enough for today";
}

TEST_F(State, MainTasksLeadFromOneToTheNext)
{
    Table("main_task_config", R"([
        {"id": 1, "type": 3, "value1": 3, "rewards": [{"itemId": 50000, "num": {"value": 100}}]},
        {"id": 2, "type": 5, "value1": 10001, "rewards": [{"itemId": 50001, "num": {"value": 5}}]},
        {"id": 3, "type": 2, "value1": 34000, "value2": 2, "rewards": []},
        {"id": 4, "type": 4, "value1": 10, "rewards": []}])");
    Start();
    MainTaskDataHandler* tasks = &state->mainTask;
    EXPECT_FALSE(tasks->CompleteTask());
    EventMgr::receivePraise.Raise(5);                   // is not asked for
    EventMgr::clickMascotToGenGuest.Raise();
    EventMgr::clickMascotToGenGuest.Raise();
    EXPECT_EQ(tasks->GetCurProgress(), 2);
    // Saving and starting build a new state, so the pointer to the tasks has to be taken again
    // each time.
    auto restart = [&] {
        state->main.SaveNow();
        Start();
        tasks = &state->mainTask;
    };
    restart();
    EXPECT_EQ(tasks->GetCurProgress(), 2);
    // Two more clicks make four, but progress stops at the 3 that are asked for, and a finished
    // task with its reward still to be fetched has to survive the restart.
    EventMgr::clickMascotToGenGuest.Raise();
    EventMgr::clickMascotToGenGuest.Raise();
    restart();                                          // the reward waits
    EXPECT_EQ(tasks->GetCurProgress(), 3);

    state->item.GainItem(ItemId::Coin, 1000);
    ASSERT_TRUE(state->zone.TryUnlockZone(SkiLowZone));                 // before its task: done as soon as it begins
    BigNumber coins = Coins();
    EXPECT_TRUE(tasks->CompleteTask());
    EXPECT_EQ(Coins(), coins + 100);
    // The zone has been open since before this task began, so it can be completed at once. The
    // third asks for a mascot of level 2, which is at 1, so the next call fails.
    EXPECT_TRUE(tasks->CompleteTask());
    EXPECT_FALSE(tasks->CompleteTask());
    EXPECT_EQ(tasks->GetCurProgress(), 1);
    state->item.GainItem(ItemId::Coin, 100000);
    state->item.GainItem(ItemId::Exp, 100);
    EXPECT_TRUE(state->device.TryUpgrade(Mascot));
    EXPECT_TRUE(tasks->CompleteTask());
    EventMgr::receivePraise.Raise(12.5f);
    // From here on there is no next task. Completing the last, restarting and asking again must
    // all get by without printing an error.
    testing::internal::CaptureStderr();
    EXPECT_TRUE(tasks->CompleteTask());
    EXPECT_FALSE(tasks->GetCurConfig());
    restart();
    EXPECT_FALSE(tasks->GetCurConfig());
    EXPECT_FALSE(tasks->CompleteTask());
    EXPECT_EQ(testing::internal::GetCapturedStderr().find("error"), std::string::npos) << "the end is none";

    // Another version: a task moved to the front, one is new, and this park's own is gone.
    Table("main_task_config", R"([
        {"id": 3, "type": 2, "value1": 34000, "value2": 2, "rewards": []},
        {"id": 9, "type": 2, "value1": 34000, "value2": 3, "rewards": []},
        {"id": 2, "type": 5, "value1": 10001, "rewards": []}])");
    restart();
    EXPECT_EQ(tasks->GetCurTaskId(), 9);
}

TEST_F(State, LevelsOfALaterVersionCountAsTheHighest)
{
    Start();
    GamePlayStorageModel& park = state->gamePlay.file.record;
    // All of these lie beyond the tables. They are saved and loaded first, as a save from
    // elsewhere would be, and then every value that depends on a level has to be found: Price
    // would give -1 for a row that is missing.
    park.buildings[0].propertyLevelList[0].level = 99;
    park.guestStorage[0].level = 99;
    park.devices[0].level = 99;
    park.snowSculptures[0].level = 99;
    park.snowSculptures[0].isUnlocked = true;
    state->main.SaveNow();
    Start();
    EXPECT_GT(Price(BuildingTicket, Property::LineDuration), 0);
    EXPECT_GT(state->guest.GetGuestCurProfit(Student, DeviceBelt1), 1);
    EXPECT_GT(Price(Mascot, Property::PublicGenGuestSpeed), 0);
    state->gamePlay.UnlockAllParkObj();
    EXPECT_GT(state->snowSculpture.GetProfitOnPedestal(SnowSculptureBase1), 0);
}

TEST_F(State, GatesOpenOnce)
{
    Start();
    std::string told;
    Gate early, late;
    // Nothing is needed for this gate, so it answers at once with WasOpen. The other opens when
    // experience goes from 21 to 22, and one more point must not tell it again.
    early.Watch(0, [&](Gate::Opening opening) { told += opening == Gate::WasOpen ? "was " : "now "; });
    late.Watch(22, [&](Gate::Opening opening) { told += opening == Gate::WasOpen ? "was " : "now "; });
    state->item.GainItem(ItemId::Exp, 21);
    EXPECT_FALSE(late.IsOpen());
    state->item.GainItem(ItemId::Exp, 1);
    state->item.GainItem(ItemId::Exp, 1);
    EXPECT_EQ(told, "was now ");
}

TEST_F(State, WhatIsToldOnceADayIsKnownAfterARestart)
{
    int told = 0;
    AnalysisMgr::sink = [&](auto&&...) { told++; };
    // The second round is a restart on the same day. The mark is saved with the park, so the event
    // is sent in the first round only.
    for (int i = 0; i < 2; i++) {
        Start();
        AnalysisMgr::LogEventOnceADay("GamePlay_OpenHuntWindow");
        state->main.SaveNow();
    }
    // The lambda refers to the local variable told, so it is taken out of the static sink before
    // the test ends.
    AnalysisMgr::sink = [](auto&&...) {};
    EXPECT_EQ(told, 1);
    EXPECT_TRUE(DayCounter("analysisOpenHuntWindow").IsMarked());
}

TEST_F(State, AdvertsEndWithTheirLimit)
{
    Start();
    int told = 0;
    EventMgr::watchRewardAdTotalNumberTodayArrive.Add(state->main, [&] { told++; });
    // Every one of the twenty has to be allowed before it is watched. The listener is told once in
    // all, not again for each advert.
    for (int i = 0; i < 20; i++) {
        EXPECT_TRUE(AdDataHandler::CanWatchRewardAdToday());
        state->ad.WatchRewardAd();
    }
    EXPECT_FALSE(AdDataHandler::CanWatchRewardAdToday());
    EXPECT_EQ(told, 1);
}

// Everything whose time has come, and nothing else.
TEST_F(State, AParkIsRebuiltFromItsExperience)
{
    Start();
    RecoverDataHandler::TryRecoverData(500, 220);
    // Still the full 500, so nothing that is rebuilt is charged for.
    EXPECT_EQ(Coins(), 500);
    EXPECT_EQ(state->item.GetExpNum(), 220);
    // Equality works both ways: what is expected by 220 has to be open, and what comes later has
    // to be closed. For devices the same holds for each row of each level, so a level too high
    // fails just like one too low.
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
        EXPECT_EQ(state->zone.IsZoneUnlock(zone.id), zone.expectExp <= 220);
    for (const DeviceConfig& row : DeviceConfigMgr::instance->GetAllDeviceConfigs())
        EXPECT_EQ(state->device.IsDeviceUnlock(row.deviceId) && state->device.GetDeviceLevel(row.deviceId) >= row.level,
                  row.expectExp <= 220) << row.id;
    EXPECT_GT(state->building.GetBuildingPropertyLevel(BuildingTicket, Property::LineNum), 1);
}

}
