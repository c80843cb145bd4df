// What guests pay, and how everything that is open, used or reached adds to it.

#include "StateTest.h"

#include "core/EventMgr.h"
#include "core/GuestConfigMgr.h"
#include "core/ZoneConfigMgr.h"

namespace {

using enum parkObjIdEnum;
using Property = PropertyIdEnum;

// Settle and the guest handler take a guest as a plain number, so the cast is done once here.
const int Student = int(GuestIdEnum::CollegeBoy), Clerk = int(GuestIdEnum::WhiteCollar),
          Pupil = int(GuestIdEnum::LittleBoy);

// Tests that use this class directly call Start themselves, after any Table they want to replace.
// Without a Table they run on the game's own tables and should compare values rather than expect
// fixed numbers.
class Income : public StateTest
{
protected:
    // Gives -1 for a property the object doesn't have, so a check for more than 0 also proves that
    // the property was found.
    BigNumber Price(parkObjIdEnum object, PropertyIdEnum property)
    {
        return state->property.TryGetPropertyValue(object, property, BigNumber(-1));
    }
};

// A small park with round numbers
class SmallPark : public Income
{
protected:
    SmallPark()
    {
        // The first area is open from the beginning and holds all devices but 34110. That one lies
        // in the second area and comes with it, so opening a single area changes the ticket price
        // twice.
        Table("zone_config", R"([
            {"id": 10000, "unlockCondition": ["-1"], "ticketPriceIncrease": "10", "containBuilding": [20030],
             "containDevices": [34000, 34001, 34003, 34020, 34021, 34080, 34100]},
            {"id": 10001, "unlockCondition": ["1001,0"], "ticketPriceIncrease": "5", "containDevices": [34110]},
            {"id": 10002, "unlockCondition": ["1001,0"], "ticketPriceIncrease": "85"}])");
        std::string devices;
        // Five digits of device id, a bar, then the properties from the seventh character on. The
        // entry for 34080 carries quotes and a comma inside, so it becomes two strings in the
        // list: "36010,4" and "36003,10".
        for (const char* device : {"34000|36000,3", "34001|36004,10", "34003|36013,5", "34020|36010,6", "34021|36010,6",
                 "34080|36010,4\",\"36003,10", "34100|36010,100", "34110|36001,20"}) {
            std::string text = device, id = text.substr(0, 5);
            // The row id is the device id with 01 behind it, so 34000 gets the row 3400001 at
            // level 1. The comma goes before each row but the first, as JSON allows none at the
            // end.
            devices += (devices.empty() ? "" : ",") + std::string(R"({"id": )") + id + R"(01, "deviceId": )" + id
                + R"(, "level": 1, "unlockCondition": ["-1"], "baseProperty": [")" + text.substr(6) + R"("]})";
        }
        Table("device_config", "[" + devices + "]");
        Table("building_config",
            R"([{"buildingId": 20030, "unlockCondition": ["-1"], "canUpgradeProperty": [27032, 27033]}])");
        Table("building_upgrade_config",
            R"([{"type": 27032, "level": 1, "value1": "50"}, {"type": 27033, "level": 1, "value1": "120"}])");
        // The attribute is a share on top of the normal payment at the guest's favourite place:
        // 0.5 makes a slope of 50 pay 75, and 0.25 makes shelves of 120 pay 150. The experience is
        // what one level needs, not a running total.
        Table("guest_level_config",
            R"([{"guestId": 60000, "guestLevel": 1, "attributeValue": 0.5, "upToNextLevelNeedExp": 100},
            {"guestId": 60000, "guestLevel": 2, "attributeValue": 1, "upToNextLevelNeedExp": 120},
            {"guestId": 60000, "guestLevel": 3, "attributeValue": 2, "upToNextLevelNeedExp": 150},
            {"guestId": 60003, "guestLevel": 1, "attributeValue": 0.25}])");
        // Tables have to be in place before this, and the praise below can be set only after it,
        // since it belongs to the state that is started here.
        Start();
        state->gamePlay.file.record.praiseValue = 90;   // guests pay 120 percent
    }
};

TEST_F(SmallPark, PropertiesOfTheWholeParkFollowWhatIsOpen)
{
    std::vector<std::string> changed;
    // The value is read while the event is being told, so the recorded text also proves that the
    // new price already holds when listeners hear of it.
    EventMgr::propertyChangeEvent.Add(state->main, [&](parkObjIdEnum object, PropertyIdEnum property) {
        changed.push_back(NameOf(object) + "." + NameOf(property) + "=" + Price(object, property).GetShowString());
    });
    EXPECT_EQ(state->property.GetTicketPrice(), 10);
    EXPECT_TRUE(state->zone.TryUnlockZone(SkiLowZone));
    // 5 coins and the 20 percent of the device that came along. The ticket rises by 8 in all:
    // these 6, and 2 more because the device also raises the 10 from before.
    EXPECT_EQ(state->property.GetTicketPriceIncrease(*ZoneConfigMgr::instance->GetZoneConfigById(SkiLowZone)), 6);
    EXPECT_EQ(state->property.GetTicketPrice(), 18);    // (10 + 5) and 20 percent
    EXPECT_EQ(changed.size(), 4);                       // the new device and the new zone, each after the ticket price
    EXPECT_EQ(changed[2], "None.PublicTicketPrice=18");
    EXPECT_EQ(changed[3], "SkiLowZone.ZoneProvideTicketPrice=5");

    // The third argument comes back where the object lacks the property. The rental price belongs
    // to the whole park and is asked for with None; there the 5 of the table wins over the default
    // 1.
    EXPECT_EQ(state->property.TryGetPropertyValue(Mascot, Property::MascotMaxClickCount, 10), 10);
    EXPECT_EQ(state->property.TryGetPropertyValue(None, Property::PublicLeasePrice, 1), 5);
}

TEST_F(Income, AnAreaRaisesTheTicketPriceByWhatItPromises)
{
    Table("zone_config", R"([
        {"id": 10000, "unlockCondition": ["-1"], "ticketPriceIncrease": "10", "containDevices": [34001]},
        {"id": 10001, "unlockCondition": ["1001,0"], "ticketPriceIncrease": "4"},
        {"id": 10002, "unlockCondition": ["1001,0"], "ticketPriceIncrease": "20"}])");
    Table("device_config",
        R"([{"id": 1, "deviceId": 34001, "level": 1, "unlockCondition": ["-1"], "baseProperty": ["36001,27"]}])");
    Start();
    // 27 percent on 10, then 14, then 34 coins. Tickets cost whole coins, so an increase must be
    // the difference of two whole prices: 20 * 1.27 = 25.4 on its own would miss what guests
    // really pay more.
    for (parkObjIdEnum id : {SkiLowZone, SkiHighZone}) {        // 12.7, 17.78 and 43.18 coins
        const ZoneConfig& zone = *ZoneConfigMgr::instance->GetZoneConfigById(id);
        BigNumber promised = state->property.GetTicketPriceIncrease(zone);
        int before = state->property.GetTicketPrice();
        EXPECT_TRUE(state->zone.TryUnlockZone(id));
        EXPECT_EQ(promised, state->property.GetTicketPrice() - before);
        // The answer must not depend on whether the area is open already, or the same area would
        // promise something else once it is bought.
        EXPECT_EQ(state->property.GetTicketPriceIncrease(zone), promised);
    }
}

TEST_F(Income, WhatADeviceBringsWithALaterLevelCountsAndIsTold)
{
    Table("zone_config", R"([{"id": 10000, "unlockCondition": ["-1"], "ticketPriceIncrease": "10", "containDevices": [34001]}])");
    Table("device_config", R"([
        {"id": 1, "deviceId": 34001, "level": 1, "unlockCondition": ["-1"], "baseProperty": ["36004,10"]},
        {"id": 2, "deviceId": 34001, "level": 2, "unlockCondition": ["-1"], "baseProperty": ["36004,20", "36001,50"]}])");
    Start();
    std::vector<int> prices = {state->property.GetTicketPrice()};
    // The upgrade also lifts 36004 from 10 to 20. The filter leaves that out, so the list shows
    // that the new ticket price is told exactly once.
    EventMgr::propertyChangeEvent.Add(state->main, [&](parkObjIdEnum, PropertyIdEnum property) {
        if (property == Property::PublicTicketPrice)
            prices.push_back(state->property.GetTicketPrice());
    });
    EXPECT_TRUE(state->device.TryUpgrade(MailBox, true));
    // Level 1 has no 36001 at all; level 2 brings it with 50 percent, and 10 becomes 15. A
    // property that first appears with a later level must be added, not just looked up among the
    // old ones.
    EXPECT_EQ(prices, std::vector({10, 15}));
}

TEST_F(SmallPark, IncomeAMinute)
{
    // Ticket 10, rental 5, slope 50, half of the shops' 4, shelves 100, one of two tables at 70 percent; 3 guests at
    // 70 percent
    EXPECT_NEAR(
        state->gamePlay.GetEveryMinuteProfit().GetDoubleValue(), (10 + 5 + 50 + 2 + 100 + 6 * .7) * 3 * .7, 1e-4);
    // The bubble is worth a fifth of a minute's income, here about 71.9 coins.
    EXPECT_NEAR(state->guestBubble.GetCoin().GetDoubleValue(), (10 + 5 + 50 + 2 + 100 + 6 * .7) * 3 * .7 * .2, 1e-4);
    // The record is changed behind the handlers' backs, without an event, so this also shows that
    // the income is worked out anew when asked for.
    state->gamePlay.file.record.devices[0].isUnlock = false;
    EXPECT_EQ(state->gamePlay.GetEveryMinuteProfit(), 0);               // nobody comes without the mascot
}

TEST_F(SmallPark, GuestsPay)
{
    // Tickets, rental and shelves pay at once, at the park's rate. The pupil's three is added to
    // that rate before VIP and the like multiply: 10 * (1.2 + 3) = 42. At the slope the rate is
    // left out, so a pupil with VIP brings 50 * (1 + 3) * 2 = 400.
    struct
    {
        const char* what;
        parkObjIdEnum place;
        int guest;
        bool isVip, isManager;
        int adLevel;
        // What Settle returns for display, what reaches the purse, and what the place keeps until
        // it is collected. For the stall they differ: 4 * 1.2 * 2 = 9.6 is shown with the advert,
        // nothing is paid, and 4 is stored.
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
        // The stall and the slope would otherwise still hold coins of an earlier case, and the
        // stored amount would be a sum.
        park.storeCoinStorages.clear();
        // The purse is not emptied between cases, so the difference counts.
        double before = Coins();
        EXPECT_NEAR(state->gamePlay.Settle(place, guest).GetDoubleValue(), shown, 1e-3) << what;
        EXPECT_NEAR(Coins() - before, paid, 1e-3) << what;
        // Places that pay at once have no store, and asking for it gives 0.
        EXPECT_NEAR(state->gamePlay.GetStoreCoinNumById(place).GetDoubleValue(), stored, 1e-3) << what;
    }
}

TEST_F(SmallPark, StoresTakeOnePaymentTooMuchAndAreCollectedAtTheRateOfTheMoment)
{
    // The stall takes 4 at a time: 4, 8, then 12, as 8 was still below 10. The fourth and fifth
    // payments find it full and are dropped.
    for (int i = 0; i < 5; i++)
        state->gamePlay.Settle(WestFoodShop, Student);
    EXPECT_EQ(state->gamePlay.GetStoreCoinNumById(WestFoodShop), 12);   // although it holds 10
    EXPECT_TRUE(state->gamePlay.IsStoreCoinFull(WestFoodShop));
    EXPECT_EQ(state->gamePlay.Settle(WestFoodShop, Student), 0) << "these coins are lost, so none are shown";
    // 12 of 10, so whoever draws the filling has to expect more than 1.
    EXPECT_FLOAT_EQ(state->gamePlay.GetStoreCoinFillRate(WestFoodShop), 1.2f);
    // The advert starts after the coins were stored, and still doubles them: the store keeps bare
    // amounts, and the rate is applied when they are collected.
    state->gamePlay.file.record.adProfitLevel = 1;
    EXPECT_NEAR(state->gamePlay.CollectStoreCoin(WestFoodShop).GetDoubleValue(), 12 * 1.2 * 2, 1e-4);
    EXPECT_NEAR(Coins(), 12 * 1.2 * 2, 1e-4);
    EXPECT_EQ(state->gamePlay.GetStoreCoinNumById(WestFoodShop), 0);

    // Collecting set the amount to zero but kept the entry, which is why it can be filled again
    // here.
    state->gamePlay.file.record.storeCoinStorages[0].storeNum = 1e9;    // more than can be gained at once: it stays
    // When the purse refuses the coins, the store must not be emptied, or they would be gone from
    // both.
    EXPECT_EQ(state->gamePlay.CollectStoreCoin(WestFoodShop), 0);
    EXPECT_GT(state->gamePlay.GetStoreCoinNumById(WestFoodShop), 0);
}

TEST_F(SmallPark, GuestsRiseInLevel)
{
    // 30 and 200 make 230. Level 1 takes 100 of them, level 2 takes 120, and 10 are left at level
    // 3.
    state->gamePlay.file.record.guestStorage[0].guestExp = 30;
    GuestProgress next = state->guest.GetGuestLevelAndExpAfterGetExp(Student, 200);
    EXPECT_EQ(next.level, 3);
    EXPECT_EQ(next.exp, 10);
    // The call above only looks ahead: with the 30 from before, 70 fill level 1 exactly, which
    // means level 2 with nothing left over.
    EXPECT_TRUE(state->guest.TryGainExp(Student, 70));
    EXPECT_EQ(state->guest.GetGuestLevelAndExp(Student).exp, 0);
    // One for the normal payment and 1 for the attribute of level 2.
    EXPECT_EQ(state->guest.GetGuestCurProfit(Student, DeviceBelt1), 2);
    EXPECT_FALSE(state->guest.TryGainExp(int(GuestIdEnum::Writer), 10));    // this guest isn't known yet
}

TEST_F(SmallPark, AnAbsenceIsPaidOnce)
{
    // The window begins at 10 minutes and the advert at 30, while money is counted below that,
    // too. After 120 minutes nothing more is added.
    struct { int minutes; bool isWindow, isAdvert; float paidMinutes;
    } cases[] = {
        {9, false, false, 9},
        {10, true, false, 10},
        {30, true, true, 30},
        {90, true, true, 90},
        {120, true, true, 120},
        {300, true, true, 120},
    };
    OfflineProfitDataHandler& offline = state->offlineProfit;
    float income = state->gamePlay.GetEveryMinuteProfit().GetFloatValue();
    for (auto& [minutes, isWindow, isAdvert, paidMinutes] : cases) {
        // Takes seconds. A new call replaces the absence before it, so the cases don't add up.
        offline.UpdateData(minutes * 60);
        EXPECT_EQ(offline.IsShowWindow(), isWindow) << minutes;
        EXPECT_EQ(offline.IsShowAdButton(), isAdvert) << minutes;
        EXPECT_FLOAT_EQ(offline.GetMoneyValue(), paidMinutes * income) << minutes;
    }
    // Pays for the last case, 300 minutes counted as 120, and twice that for the advert. The
    // second call must find nothing left.
    offline.OfflineAddMoney(true);
    offline.OfflineAddMoney(true);
    EXPECT_NEAR(Coins(), 120 * income * 2, 1);
}

TEST_F(SmallPark, PraiseStaysWithinItsLimits)
{
    std::vector<std::pair<float, float>> changes;
    EventMgr::praiseChange.Add(state->main, [&](float before, float now) { changes.emplace_back(before, now); });
    // Set directly, so no event tells of it; the three changes below come from the calls alone.
    state->gamePlay.file.record.praiseValue = 98;
    state->praise.AddPraise(5);
    state->praise.AddPraiseByGuestBubble();
    state->gamePlay.file.record.praiseValue = 4;
    state->praise.ReducePraiseByBadBehaviour(10);
    // The event comes even when nothing changes, as at 100, and it tells the value after the
    // limit: 4 less 10 is told as 0.
    EXPECT_EQ(changes, (std::vector<std::pair<float, float>>{{98, 100}, {100, 100}, {4, 0}}));

    float full = 0;
    // Six times make 9, the seventh would make 10.5 and stops at 10. The result is the filled
    // share, not the amount.
    for (int i = 0; i < 7; i++)
        full = state->praise.AddOnceMailBoxPraiseValueStorage();        // adds 1.5 at one star, holds 10 at most
    EXPECT_EQ(full, 1);
    // Receiving hands out the amount and adds it to the praise. The tutorial may store more than
    // the usual 10, yet with 10 and then 100 received the praise itself ends at 100.
    EXPECT_EQ(state->praise.ReceiveMailBoxPraiseValueStorage(), 10);
    state->praise.SetMailBoxPraiseValueStorageForTutorial();
    EXPECT_EQ(state->praise.ReceiveMailBoxPraiseValueStorage(), 100);
    EXPECT_EQ(state->praise.GetPraiseValue(), 100);
}

TEST_F(Income, CardsAndSculpturesAreUsed)
{
    Start();
    const int CoinCard = 52300, Sculpture = 53101;
    state->item.GainItem(CoinCard, 5);
    EXPECT_EQ(state->gamePlay.file.record.functionCardUseCondition, FunctionCardUseConditionEnum::HaveButNotUsed);
    // Asked before the card is used, to have something to compare the purse with.
    BigNumber worth = state->item.CalculateCoinCardToCoinNum(CoinCard, 1);
    EXPECT_GT(worth, 0);
    EXPECT_TRUE(state->item.UseItem({CoinCard, 3}).result);             // only one is used at a time
    EXPECT_EQ(state->item.GetItemNum(CoinCard), 4);
    EXPECT_EQ(Coins(), worth);
    // Four are left, so asking for five is refused as a whole.
    EXPECT_FALSE(state->item.UseItem({CoinCard, 5}).result);

    // Far more than the highest level needs. The rest is turned into coins, reported as a single
    // entry.
    state->item.GainItem(Sculpture, 1000);
    UseItemResult used = state->item.UseItem({Sculpture, 1000});
    EXPECT_TRUE(state->snowSculpture.IsSnowSculptureMaxLevel(Sculpture));
    ASSERT_EQ(used.getItemAfterResolve.size(), 1);
    EXPECT_EQ(Coins(), worth + used.getItemAfterResolve[0].num);
    // Owning a sculpture is not showing it: that takes an open pedestal, which the next step puts
    // in as the park's sole device.
    EXPECT_EQ(state->snowSculpture.GetCurShowSnowSculptureNum(), 0);
    state->gamePlay.file.record.devices = {{SnowSculptureBase2, true, 1, 0}};
    EXPECT_EQ(state->snowSculpture.GetSnowSculptureOnPedestal(SnowSculptureBase2), Sculpture);
    EXPECT_GT(state->device.GetDeviceSettleCoin(SnowSculptureBase2), Price(SnowSculptureBase2, Property::SellPrice));
}

TEST_F(Income, LevelsOfALaterVersionCountAsTheHighest)
{
    Start();
    GamePlayStorageModel& park = state->gamePlay.file.record;
    // No table goes up to 99. Looking such a level up as it stands would find no row, so each
    // place that reads a level has to fall back to the highest it knows.
    park.buildings[0].propertyLevelList[0].level = 99;
    park.guestStorage[0].level = 99;
    park.devices[0].level = 99;
    park.snowSculptures[0].level = 99;
    park.snowSculptures[0].isUnlocked = true;
    // The levels go through the save and come back with the second Start, as they would for
    // somebody who returns to an older game.
    state->main.SaveNow();
    Start();
    EXPECT_GT(Price(BuildingTicket, Property::LineDuration), 0);
    // A guest without any bonus gives 1, so more than 1 means that a level was found.
    EXPECT_GT(state->guest.GetGuestCurProfit(Student, DeviceBelt1), 1);
    EXPECT_GT(Price(Mascot, Property::PublicGenGuestSpeed), 0);
    // Opens the pedestals, since a sculpture earns nothing until one of them carries it.
    state->gamePlay.UnlockAllParkObj();
    EXPECT_GT(state->snowSculpture.GetProfitOnPedestal(SnowSculptureBase1), 0);
}

// Otherwise unknown guests would order something, and unknown sculptures stand on pedestals, but neither can be drawn.
TEST_F(Income, KindsOfALaterVersionWaitForIt)
{
    // Ids that no table describes.
    const int Guest = 69999, Sculpture = 53999;
    Start();
    GamePlayStorageModel& park = state->gamePlay.file.record;
    park.guestStorage.push_back({Guest, true, 1, 0});
    park.snowSculptures.push_back({Sculpture, true});
    state->main.SaveNow();
    Start();
    // Unknown kinds are left out where lists are handed to the game, not when loading, so saving
    // again loses nothing.
    EXPECT_EQ(std::ranges::count(state->guest.GetUnlockedGuestList(), Guest), 0);
    EXPECT_TRUE(state->snowSculpture.GetShowOutSnowSculptureIdList().empty());
    EXPECT_EQ(state->snowSculpture.GetSnowSculptureCurNum(), 0);
    EXPECT_TRUE(state->guest.IsUnlock(Guest)) << "the save keeps them";
}

}
