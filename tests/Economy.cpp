// Do the prices hold? A player without hands lives with them for some weeks.

#include "StateTest.h"

#include "GameTest.h"
#include "core/MaterialConfigMgr.h"
#include "core/RandomUtil.h"
#include "devtools/ParkPlayer.h"
#include "state/HeadlessPlayer.h"
#include "state/Purchase.h"
#include "state/VisitIncome.h"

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
        EXPECT_FALSE(state->shop.IsShopUnlocked()); // it and all after it are left for tomorrow
        EXPECT_LE(player.longestWait, 10);

        for (int day = 1; day < 8; day++) {
            int before = player.purchases;
            player.LiveUntil(day * 24);
            EXPECT_GE(player.purchases - before, 3 * 4) << "day " << day; // four a visit
        }
        EXPECT_LE(player.longestWait, 20);
        EXPECT_FALSE(player.isStuck);
        EXPECT_LT(player.largestPayout, 100000000); // more would be refused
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
    EXPECT_TRUE(state->mainTask.GetCurConfig()); // there is more to do than to buy
    EXPECT_LT(player.largestPayout, 100000000);

    const double ADay = 6000; // minutes of income that come in
    BigNumber stillForSale;
    for (const MaterialPitConfig& spot : MaterialConfigMgr::instance->GetAllMaterialPitConfigs())
        if (state->material.GetPit(spot.id).state == MaterialPitStateEnum::Locked)
            stillForSale += spot.unlockNeedCoin.num;
    EXPECT_GT(stillForSale, state->gamePlay.GetEveryMinuteProfit() * ADay * 30); // coins keep their use
}

// People differ, but nobody leaves what is cheapest for long.
TEST_F(Economy, NoPurchaseLowersTheIncome)
{
    for (int run = 0; run < 5; run++) {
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
            double after = state->gamePlay.GetEveryMinuteProfit().GetDoubleValue();
            EXPECT_GE(after, income * .9999)
                << NameOf(next.object) << " " << next.level << " at " << Exp() << " experience: begin its curve higher";
            income = after;
            double pays = VisitIncome::OfAMinute();     // guests are drawn to what is new, so it must not be much cheaper
            EXPECT_GE(pays, paid * .98) << NameOf(next.object) << " " << next.level << " at " << Exp() << " experience";
            paid = pays;
        }
    }
}

// The player without hands tells the truth about the real park.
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

// What guests really pay, in a young park and in a finished one.
TEST_F(GameTest, GuestsPayWhatIsReckoned)
{
    Give(ItemId::Coin, 1e6);
    ParkPlayer player(ParkPlayer::Kind::Spectator);
    for (int park = 0; park < 2; park++) {
        if (park == 1)
            for (std::vector<Purchase> offers; !(offers = Purchase::All()).empty();) {
                Give(ItemId::Coin, offers[0].price.GetDoubleValue());
                ASSERT_TRUE(offers[0].buy().result);
            }
        else
            ZoneDataHandler::instance->TryUnlockZone(parkObjIdEnum::SkiLowZone);
        Run(400);
        player.earned = 0;
        Run(900);
        EXPECT_NEAR(player.earned / 15 / VisitIncome::OfAMinute(), 1, .1);
    }
}

}
