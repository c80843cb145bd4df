// Do the prices hold? A simulated player lives with them for some weeks.

#include "StateTest.h"

#include "GameTest.h"
#include "core/BiddingConfigMgr.h"
#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/FunctionCardConfigMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/ParkObjects.h"
#include "core/RandomUtil.h"
#include "core/ShopConfigMgr.h"
#include "core/SnowSculptureConfigMgr.h"
#include "core/TreasureChestConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "devtools/ParkPlayer.h"
#include "park/PayAndShow.h"
#include "state/HeadlessPlayer.h"
#include "state/ParkProfitCalculateHelper.h"
#include "state/Purchase.h"

#include <map>
#include <set>

namespace {

class Economy : public StateTest
{
protected:
    int Exp() { return state->item.GetExpNum().GetIntValue(); }
};

TEST_F(Economy, KeepsPeopleBuying)
{
    for (bool watchesAdverts : {true, false}) {
        SCOPED_TRACE(watchesAdverts);
        WallClock::Set(Noon + 6 * 3600000);
        Start();
        HeadlessPlayer player({.watchesAdverts = watchesAdverts});
        player.LiveUntil(1);
        EXPECT_GE(Exp(), watchesAdverts ? 110 : 60);
        EXPECT_FALSE(state->shop.IsShopUnlocked());     // the shop and all that follows it are left for tomorrow
        EXPECT_LE(player.longestWait, 10);

        for (int day = 1; day < 8; day++) {
            int before = player.purchases;
            player.LiveUntil(day * 24);
            EXPECT_GE(player.purchases - before, 3 * 4) << "day " << day;   // four a visit
        }
        EXPECT_LE(player.longestWait, 20);
        EXPECT_FALSE(player.isStuck);
        EXPECT_LT(player.largestPayout, 100000000);     // more would be refused
    }
}

TEST_F(Economy, LastsTwoWeeksAndEnds)
{
    WallClock::Set(Noon + 6 * 3600000);
    Start();
    HeadlessPlayer player;
    player.LiveUntil(14 * 24);
    EXPECT_FALSE(player.hasEverything);
    player.LiveUntil(21 * 24);
    EXPECT_TRUE(player.hasEverything);
    EXPECT_TRUE(state->mainTask.GetCurConfig());        // there are still tasks to do
    EXPECT_LT(player.largestPayout, 100000000);

    const double ADay = 6000;                           // minutes of income that a day brings in
    BigNumber stillForSale;
    for (const MaterialPitConfig& spot : MaterialConfigMgr::instance->GetAllMaterialPitConfigs())
        if (state->material.GetPit(spot.id).state == MaterialPitStateEnum::Locked)
            stillForSale += spot.unlockNeedCoin.num;
    EXPECT_GT(stillForSale, state->gamePlay.GetEveryMinuteProfit() * ADay * 30);    // coins stay useful
}

// A single gain of more than 100,000,000 coins is refused.
TEST_F(Economy, NoPayoutOfTheFinishedParkIsRefused)
{
    Start();
    state->gamePlay.UnlockAllParkObj();
    for (const SnowSculptureConfig& sculpture : SnowSculptureConfigMgr::instance->GetAllSnowSculptureConfigs()) {
        state->item.GainItem(sculpture.id, 99);
        state->item.UseItem({sculpture.id, 99});
    }
    auto of = [this](parkObjIdEnum device, PropertyIdEnum property) {
        return double(state->property.TryGetPropertyValue(device, property, 1.f));
    };
    double minutes = 60 * of(parkObjIdEnum::PiggyBank, PropertyIdEnum::OfflineProfitUpperLimit)
        * of(parkObjIdEnum::PiggyBank, PropertyIdEnum::OfflineProfitMultiple)
        * of(parkObjIdEnum::PiggyBank, PropertyIdEnum::OfflineProfitAdMultiple);
    auto pays = [&](double reward) { minutes = std::max(minutes, reward); };
    for (const BiddingConfig& offer : BiddingConfigMgr::instance->GetAllBiddingConfigs())
        pays(2 * offer.rewards[0].num.GetDoubleValue());
    for (const ShopCoinConfig& pack : ShopConfigMgr::instance->GetShopCoinConfigs())
        pays(pack.num);
    for (const FunctionCardConfig& card : FunctionCardConfigMgr::instance->GetAllFunctionCardConfigs())
        pays(card.effectiveTime);
    for (const TreasureChestConfig& chest : ReadTable<TreasureChestConfig>("treasure_chest_config"))
        pays(chest.awards[0].num.GetDoubleValue());
    double income = state->gamePlay.GetEveryMinuteProfit().GetDoubleValue();
    GamePlayStorageModel& park = state->gamePlay.file.record;
    park.isVipPrivilege = park.isUnlockOrderSystem = true;
    park.curMaxOrderQuality = OrderQualityEnum::Difficulty;
    for (MaterialStorageModel& material : park.materials)
        material.isUnlock = true;
    for (MaterialPitStorageModel& spot : park.materialPits)
        spot.state = MaterialPitStateEnum::Idle;
    for (int day = 0; day < 500; day++) {               // an advert pays the same again, as a second gain
        state->order.UpdateAllOrder();
        for (const Order& order : state->order.GetCurOrders())
            pays(order.rewardCoinValue.num.GetDoubleValue() / income);
    }
    EXPECT_LE(minutes * income, 100000000) << minutes << " minutes";
}

// Experience comes only from purchases, so a player who never buys one thing must still be able to open all the rest.
TEST_F(Economy, WhoNeverBuysOneThingCanOpenEveryOtherArea)
{
    for (parkObjIdEnum refused : AllOf<parkObjIdEnum>()) {
        Start();
        HeadlessPlayer newcomer;                        // a lesson leads him to the first slope
        for (bool isBuying = true; isBuying;) {
            state->item.GainItem(ItemId::Coin, 9e7);
            isBuying = false;
            for (const Purchase& offer : Purchase::All())
                isBuying |= offer.object != refused && offer.buy().result;
        }
        for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
            EXPECT_TRUE(zone.id == refused || state->zone.IsZoneUnlock(zone.id)) << NameOf(zone.id) << " without " << NameOf(refused);
    }
}

// Players differ, but each of them soon buys what is cheapest. A rare order of purchases may cost somebody a little.
TEST_F(Economy, NoPurchaseLowersTheIncome)
{
    std::map<std::string, int> losers;
    for (int run = 0; run < 20; run++) {
        std::filesystem::remove_all(folder + "/Storage");
        Start();
        HeadlessPlayer player;
        double income = 0, paid = 0;
        for (std::vector<Purchase> offers; !(offers = Purchase::All()).empty();) {
            std::ranges::sort(offers, {}, &Purchase::price);
            offers.resize(std::min<size_t>(offers.size(), 3));
            const Purchase& next = RandomUtil::RandomInList(offers);
            state->item.GainItem(ItemId::Coin, next.price);
            ASSERT_TRUE(next.buy().result);
            double before = std::exchange(income, state->gamePlay.GetEveryMinuteProfit().GetDoubleValue());
            EXPECT_GE(income, before * .95) << NameOf(next.object) << " " << next.level << " at " << Exp() << " experience";
            // Guests are drawn to what is new, so it must not charge much less than the rest
            double paidBefore = std::exchange(paid, ParkProfitCalculateHelper::GetPaidPerMinute());
            if (income < before * .9999 || paid < paidBefore * .98)
                losers[std::string(NameOf(next.object)) + " " + std::to_string(next.level)]++;
        }
    }
    for (const auto& [purchase, players] : losers)
        EXPECT_LE(players, 4) << "of 20 players earn less after buying " << purchase << ": begin its curve higher";
}

// The simulated player gets as far as somebody who plays in the real park.
TEST_F(Economy, TheRealParkKeepsStep)
{
    Start();
    HeadlessPlayer player;
    std::vector<int> reckoned;
    for (int visit = 0; visit < 3; visit++) {
        player.Play(15);
        reckoned.push_back(Exp());
    }
    state.reset();
    std::filesystem::remove_all(folder + "/Storage");

    App app(Offscreen());
    Game game(app, {.assets = GameAssets, .data = folder, .language = LanguageEnum::en});
    auto runUntil = [&app](auto isOver) {
        for (; !isOver(); app.clock.Frame())
            WallClock::Set(Noon + int64_t(app.clock.Now() * 1000));
    };
    runUntil([] { return GameUI::instance != nullptr; });
    ParkPlayer hands(ParkPlayer::Kind::Patient, true);
    for (size_t i = 0; i < reckoned.size(); i++) {
        runUntil([&] { return app.clock.Now() >= 60 * 15 * double(i + 1); });
        EXPECT_NEAR(ItemDataHandler::instance->GetExpNum().GetDoubleValue() / reckoned[i], 1, .12)
            << "after " << 15 * (i + 1) << " minutes";
    }
}

// The plan of tools/prices: by experience, the coins a minute of a park that has bought everything up to there
std::map<std::string, double> ReadPlan()
{
    std::ifstream file("tests/PlannedIncome.json");
    std::string text{std::istreambuf_iterator<char>(file), {}};
    return FromJson<std::map<std::string, double>>(text).value();
}

// The place of a purchase in that plan
int PlaceOf(const Purchase& next)
{
    if (IsZoneId(next.object))
        return 2 * ZoneConfigMgr::instance->GetZoneConfigById(next.object)->expectExp + 1;  // after what brought that experience
    return 2 * (IsDevice(next.object)
            ? DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(next.object, next.level)->expectExp
            : BuildingConfigMgr::instance->GetBuildingUpgradeConfig(next.property, next.level)->expectExp);
}

// Remembers which properties the game asks for.
class Curious final : public GamePropertyMgr
{
public:
    Curious() : usual(std::exchange(instance, this)) {}
    ~Curious() override { instance = usual; }

    bool WereAsked(parkObjIdEnum object, PropertyIdEnum property) const
    {
        PropertyIdEnum fed = PublicPropertyOf(property);
        return fed == PropertyIdEnum::None ? asked.contains({object, property})
                                           : std::ranges::count(asked, fed, [](auto& pair) { return pair.second; }) > 0;
    }

private:
    std::optional<double> Find(parkObjIdEnum object, PropertyIdEnum property) const override
    {
        asked.insert({object, property});
        return GamePropertyMgr::Find(object, property);
    }

    GamePropertyMgr* usual;
    mutable std::set<std::pair<parkObjIdEnum, PropertyIdEnum>> asked;
};

// The income that prices are planned with, the one that rewards are calculated from, and what guests really pay are the
// same. If a device was forgotten in one of these places, the test names it.
TEST_F(GameTest, ThePlanTheReckoningAndTheGuestsAgree)
{
    std::map<std::string, double> plan = ReadPlan();
    std::set<parkObjIdEnum> paid;
    interactCompleteEvent.Add(*game, [&](parkObjIdEnum object, BigNumber) { paid.insert(object); });
    ParkPlayer player(ParkPlayer::Kind::Spectator);
    Curious properties;
    auto guestsPayWhatIsReckoned = [&] {
        Run(400);
        player.earned = 0;
        Run(900);
        EXPECT_NEAR(player.earned / 15 / ParkProfitCalculateHelper::GetPaidPerMinute(), 1, .1);
    };

    for (std::vector<Purchase> offers; !(offers = Purchase::All()).empty();) {
        const Purchase& next = *std::ranges::min_element(offers, {}, PlaceOf);
        Give(ItemId::Coin, next.price.GetDoubleValue());
        ASSERT_TRUE(next.buy().result);
        double planned = plan[std::to_string(ItemDataHandler::instance->GetExpNum().GetIntValue())];
        ASSERT_NEAR(ParkProfitCalculateHelper::GetEveryMinuteProfit().GetDoubleValue(), planned, 1 + planned * 1e-4)
            << NameOf(next.object) << " " << next.level << ": run tools/prices, and look for it in ParkProfitCalculateHelper.cpp";
        if (next.object == parkObjIdEnum::SkiLowZone)
            guestsPayWhatIsReckoned();
    }
    for (int sculpture : {53102, 53105, 53106})
        Give(sculpture, 1), ItemDataHandler::instance->UseItem({sculpture, 1});
    guestsPayWhatIsReckoned();
    for (const ParkObjectKind& kind : GetParkObjectKinds())
        EXPECT_TRUE(kind.use == Use::Nobody || kind.use == Use::OnShow || paid.contains(kind.id))
            << "no guest ever pays at " << NameOf(kind.id) << ": is there a walk node for it in assets/park/map.json?";

    // Every property that an upgrade changes must be used by the park or its events: no window was open to ask for it.
    OfflineProfitDataHandler::instance->OfflineAddMoney(true);
    MaterialDataHandler::instance->TryUnlockMaterialZone(MaterialZoneIdEnum::GlacierForest);        // brings orders
    AirplaneGiveMoneyEventDataHandler::instance->SetCurProfitFormula();
    TreasureHuntDataHandler::GetCoins(1);
    for (auto& [device, levels] : DeviceConfigMgr::instance->GetAllDeviceMapAfterHandler())
        for (const PropertyValue& property : levels.back()->baseProperty)
            EXPECT_TRUE(properties.WereAsked(device, property.id)) << NameOf(device) << " " << NameOf(property.id);
    for (const BuildingConfig& building : BuildingConfigMgr::instance->GetBuildingConfigs())
        for (PropertyIdEnum property : building.canUpgradeProperty)
            EXPECT_TRUE(properties.WereAsked(building.buildingId, property)) << NameOf(property);
}

}
