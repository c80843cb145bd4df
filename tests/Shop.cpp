// The shop: gifts come once, packs sell out for the day, and diamonds are spent only on what is delivered.

#include "GameTest.h"
#include "StateTest.h"

#include "core/EventMgr.h"
#include "core/RedPointPos.h"
#include "engine/ScrollView.h"
#include "state/DayCounter.h"
#include "state/ShopDataHandler.h"
#include "ui/PriceWatch.h"
#include "ui/ProfitDialog.h"
#include "ui/ShopSystemPageBtn.h"

namespace {

// Checks the rules of the shop twice: first on the bare game state, then through the windows of a
// running game. The first half calls the shop handler and compares diamonds, cards and coins, with
// coins counted as minutes of income so that the numbers don't depend on the size of the park. A
// new day there means saving, moving the clock and starting again, after which the tests go
// through state anew. The second half taps real buttons, often too many times, and checks that the
// surplus buys or closes nothing.
class Shop : public StateTest
{
protected:
    Shop() { Start(); }

    int Own(int item) { return state->item.GetItemNum(item).GetIntValue(); }
    // Divides by the current income, which must not be zero: 600 coins at 20 a minute are 30
    // minutes.
    double MinutesOfIncome(double coins) { return coins / state->gamePlay.GetEveryMinuteProfit().GetDoubleValue(); }

    // Runs the action, and returns what it brought in minutes of income.
    double Earn(auto action)
    {
        double before = Coins();
        action();
        // The income is read after the action, so a change that the action made to it already
        // counts.
        return MinutesOfIncome(Coins() - before);
    }

    void NextDay()
    {
        // Saved before the clock moves, because Start builds the state again from what was saved.
        state->main.SaveNow();
        // 24 * 3600000 = 86,400,000 milliseconds, exactly one day, set before Start so that the
        // new state wakes up on the next date.
        WallClock::Set(WallClock::UtcMilliseconds() + 24 * 3600000);
        Start();
    }
};

TEST_F(Shop, PacksSellOutUntilTomorrow)
{
    ShopDataHandler& shop = state->shop;
    EXPECT_EQ(shop.TryPayGold(1).msg, "钻石不足");
    // Given before the wrong levels are tried, so that they are refused for the level and not for
    // an empty purse.
    state->item.GainItem(ItemId::Diamond, 1000);
    for (int level : {0, 4}) {
        EXPECT_EQ(shop.TryPayGold(level).msg, "等级输入有误");
        EXPECT_EQ(shop.TryPayNoAdCard(level).msg, "等级输入有误");
    }
    // Three packs of this level are allowed in a day, and each brings half an hour of income.
    for (int i = 0; i < 3; i++)
        EXPECT_NEAR(Earn([&] { EXPECT_TRUE(shop.TryPayGold(1)); }), 30, .1);
    EXPECT_EQ(shop.TryPayGold(1).msg, "今日该等级金币购买次数已达上限");
    EXPECT_TRUE(shop.TryPayNoAdCard(3));
    EXPECT_FALSE(shop.TryPayNoAdCard(3));
    EXPECT_EQ(Own(ItemId::AdCard), 12);
    // Three packs of coins at 10 and one of cards at 80 leave 890; the refused attempts cost
    // nothing.
    EXPECT_EQ(Own(ItemId::Diamond), 1000 - 3 * 10 - 80);

    NextDay();
    EXPECT_TRUE(state->shop.TryPayGold(1));
    EXPECT_TRUE(state->shop.TryPayNoAdCard(3));
    // Empties the purse. Level 3 has not been bought on this day, so the refusal can only be about
    // the diamonds.
    state->item.SpendItem(BigNumItemData{ItemId::Diamond, Own(ItemId::Diamond)});
    EXPECT_EQ(state->shop.TryPayGold(3).msg, "钻石不足");
}

TEST_F(Shop, DiamondsOfTheDayAreAGiftThenAdverts)
{
    int cleared = 0;
    // Adds 1 for this one position and 0 for others. The refused second attempt must not raise it
    // again.
    EventMgr::RedPointClearEvent.Add(listener, [&](RedPointPos pos) { cleared += pos == RedPointPos::ShopFreeDiamond; });
    EXPECT_TRUE(state->shop.TryGetEveryDayFreeDiamond());
    EXPECT_FALSE(state->shop.TryGetEveryDayFreeDiamond());
    EXPECT_EQ(cleared, 1);
    EXPECT_EQ(Own(ItemId::Diamond), 10);

    EXPECT_TRUE(state->shop.CanWatchDiamondAdNow());
    // Four adverts raise the diamonds from 10 to 30, so each brings 5. The fifth is refused.
    for (int i = 0; i < 4; i++)
        EXPECT_TRUE(state->shop.TryGetEveryDayAdDiamond());
    EXPECT_FALSE(state->shop.TryGetEveryDayAdDiamond());
    EXPECT_EQ(Own(ItemId::Diamond), 30);
    EXPECT_EQ(state->shop.GetRestTimeOfDiamondAdCd(), 600);
    // One second before the wait of 600 seconds is over, and then exactly at its end.
    WallClock::Set(Noon + 599000);
    EXPECT_FALSE(state->shop.CanWatchDiamondAdNow());
    WallClock::Set(Noon + 600000);
    EXPECT_TRUE(state->shop.CanWatchDiamondAdNow());

    NextDay();
    EXPECT_TRUE(state->shop.IsAdDiamondLeftToday());
    EXPECT_TRUE(state->shop.TryGetEveryDayFreeDiamond());
}

TEST_F(Shop, AVipHasEachGiftOnce)
{
    ShopDataHandler& shop = state->shop;
    bool hadGifts = false;
    // Looks at the purse at the moment of the event: the 50 diamonds must be there before
    // listeners hear of the delivery.
    EventMgr::deliverVipPrivilege.Add(listener, [&] { hadGifts = Own(ItemId::Diamond) == 50; });
    shop.CheckAndDeliverVipEveryDayGift();
    EXPECT_EQ(Own(ItemId::Diamond), 0) << "not a VIP yet";
    // The first delivery brings four hours of income, the second nothing.
    for (int minutes : {240, 0})
        EXPECT_NEAR(Earn([&] { shop.DeliverVipPrivilege(); }), minutes, .1);
    EXPECT_TRUE(hadGifts);
    EXPECT_EQ(shop.GetVipProfitTimes(), 2);

    // The daily gift has two halves, diamonds and coins. With the diamonds marked as taken, the
    // gift as a whole still counts as open, and only the hour of income is paid.
    EveryDayStorageKey::isGetVipEverydayDiamond.Mark();
    EXPECT_FALSE(shop.IsVipEveryDayGiftTaken());
    for (int minutes : {60, 0})
        EXPECT_NEAR(Earn([&] { shop.CheckAndDeliverVipEveryDayGift(); }), minutes, .1);
    EXPECT_EQ(Own(ItemId::Diamond), 50) << "that half was taken";

    NextDay();
    EXPECT_TRUE(state->shop.IsVipPrivilege());
    state->shop.CheckAndDeliverVipEveryDayGift();
    EXPECT_TRUE(state->shop.IsVipEveryDayGiftTaken());
    // The next day brings both halves: the 50 diamonds from before and 20 new ones.
    EXPECT_EQ(Own(ItemId::Diamond), 70);
}

TEST_F(Shop, TheFirstPackOfDiamondsCountsDouble)
{
    // Replaces the table by two rows. The state already started with the old one, so Start has to
    // run again to read it.
    Table("shop_diamond_config", R"([{"level": 1, "num": 10, "adTimes": 4}, {"level": 2, "num": 60, "price": 6}])");
    Start();                                            // one more row than the saved list has
    state->shop.DeliverDiamond(2);
    state->shop.DeliverDiamond(2);
    // There is no row for level 3, so this adds nothing: 2 * 60 for the first pack and 60 for the
    // second make 180.
    state->shop.DeliverDiamond(3);
    EXPECT_EQ(Own(ItemId::Diamond), 180);
}

// The tests from here on need windows, buttons and passing time, so they run in the whole game.
class OpenShop : public GameTest {};

TEST_F(OpenShop, AVipLeavesTheShopWithAShow)
{
    EXPECT_FALSE(ShopDataHandler::instance->IsShopUnlocked());
    Give(ItemId::Exp, 200);
    EXPECT_TRUE(ShopDataHandler::instance->IsShopUnlocked());
    ASSERT_TRUE(Open<WindowBase>("ShopWindow"));
    ASSERT_TRUE(Open<WindowBase>("ShopVIPWindow"));
    Button& get = *GetAnswers("ShopVIPWindow").at(0);
    // No time passes between the taps, so the second and third reach a button that has already
    // done its work; the diamonds must still be 50.
    for (int i = 0; i < 3; i++)
        Tap(get);
    Run(1);
    EXPECT_EQ(ItemDataHandler::instance->GetOwnDiamond(), 50);
    EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0) << "the shop closes, too";
    Node& root = app->scene.GetRoot();
    EXPECT_TRUE(root.FindBelow("ShopVIPGainEffect"));
    Run(6);
    EXPECT_FALSE(root.FindBelow("ShopVIPGainEffect"));
}

// The list of what guests pay waits until the shop is closed, and the window from which it was opened.
TEST_F(OpenShop, AHiredManagerIsSeenInWhatGuestsPay)
{
    ASSERT_TRUE(Open<WindowBase>("UpgradeWindow"));
    // Opened on top of the upgrade window, so that there is something for the shop to return to.
    ASSERT_TRUE(Open<WindowBase>("ShopWindow"));
    Tap(*FindButton("ShopWindow", "Common_Hire"));
    Run(5);
    EXPECT_FALSE(ProfitDialog::instance) << "it would lie over what is bought there";
    // One window is still in front after the five seconds. The dialog has to come within a second
    // of its closing.
    WindowMgr::instance->GetFront()->CloseWindow();
    Run(1);
    EXPECT_TRUE(ProfitDialog::instance);
}

// The cross of the shop lies where its button was.
TEST_F(OpenShop, QuickTapsOpenItOrCloseIt)
{
    Give(ItemId::Exp, 200);
    Run(30);                                            // the button is presented
    // The first tap opens the shop, and the other three fall where its cross appears.
    TapQuickly(*app->scene.GetRoot().FindBelow("shop")->Get<Button>(), 4);
    Run(1);
    WindowBase* shop = WindowMgr::instance->Find("ShopWindow");
    ASSERT_TRUE(shop);
    // Here the first tap closes the shop, and the others fall on the button that opens it.
    TapQuickly(*shop->GetNode().FindBelow("closeBtn")->Get<Button>(), 4);
    Run(1);
    EXPECT_FALSE(WindowMgr::instance->GetFront());
}

TEST_F(OpenShop, QuickTapsOnAGiftPayForNothingElse)
{
    // A single card is enough to notice a tap too many, because it would be gone.
    Give(ItemId::AdCard, 1);
    ASSERT_TRUE(Open<WindowBase>("ShopWindow"));
    // Kept as a point on the screen, since what can be tapped there changes once the gift is
    // taken.
    Vec2 gift = PixelsOf(*FindButton("ShopWindow", "Common_Free"));
    TapQuickly(gift, 9);                                // a tap too many would spend the advert card
    EXPECT_EQ(ItemDataHandler::instance->GetOwnDiamond(), 10);
    EXPECT_EQ(ItemDataHandler::instance->GetItemNum(ItemId::AdCard), 1);
    Run(.3);
    TapPixels(gift);
    EXPECT_EQ(ItemDataHandler::instance->GetItemNum(ItemId::AdCard), 0) << "half a second later it is meant";

    Run(3);
    // The gift brought 10 diamonds and the advert 5, so 85 more make 100, and any purchase leaves
    // fewer.
    Give(ItemId::Diamond, 85);
    ShopSystemPageBtn::instance->SetOrOpenStopWindowPos(AreaType::CurrencyGold);
    Run(1);
    // The three packs of cards have the indices 0 to 2, so 3 is the first pack of coins and 4 the
    // second.
    auto packs = WindowMgr::instance->GetFront()->GetNode().GetAllBelow<PriceWatch>();       // of cards, then of coins
    Tap(*packs.at(3)->GetNode().Get<Button>());
    double left = ItemDataHandler::instance->GetOwnDiamond().GetDoubleValue();
    EXPECT_LT(left, 100);
    // The show of the purchase must have been seen for a moment before a tap may end it.
    Run(.5);
    TapQuickly(*packs.at(4)->GetNode().Get<Button>(), 3);
    EXPECT_EQ(ItemDataHandler::instance->GetOwnDiamond(), left) << "the first one ends the show";
    Run(3);
    TapQuickly(*packs.at(3)->GetNode().Get<Button>(), 9);
    // Nine taps pay for one pack of 10. The first buys it, and the rest meet its show.
    EXPECT_EQ(ItemDataHandler::instance->GetOwnDiamond(), left - 10) << "the others don't buy another pack";
}

TEST_F(OpenShop, ThePlusBesideTheCoinsLeadsToThem)
{
    auto window = Open<WindowBase>("ShopWindow");
    ASSERT_TRUE(window);
    ASSERT_TRUE(Open<WindowBase>("ShopVIPWindow"));
    ShopSystemPageBtn::instance->SetOrOpenStopWindowPos(AreaType::CurrencyGold);
    // The same window must come to the front again, with the VIP window over it gone, rather than
    // a second shop.
    EXPECT_EQ(WindowMgr::instance->GetFront(), window);
    Run(.6);
    // The list has scrolled down to the coins, and is not still at its top.
    EXPECT_GT(window->GetNode().GetBelow<ScrollView>()->GetOffset(), 200);
}

TEST_F(OpenShop, TheOpenShopFollowsANewDay)
{
    ShopDataHandler& shop = *ShopDataHandler::instance;
    Give(ItemId::Diamond, 1000);
    shop.DeliverVipPrivilege();
    // Lets the show of the delivery pass before the shop is opened.
    Run(8);
    shop.CheckAndDeliverVipEveryDayGift();
    ASSERT_TRUE(shop.TryPayNoAdCard(3));
    auto window = Open<WindowBase>("ShopWindow");
    ASSERT_TRUE(window);
    // Counts by the text in the current language, so the keys stay valid in any of them.
    auto count = [&](const char* key) { return Count(window->GetNode(), GetText(key)); };
    // Taken while the VIP gift of the day is already collected, as the number to compare with
    // after the morning.
    auto collect = count("Common_Collect");
    EXPECT_EQ(count("Common_SoldOut"), 1);
    NextMorning();
    EXPECT_EQ(count("Common_SoldOut"), 0);
    // The window stayed open overnight, so its buttons have to change by themselves.
    EXPECT_EQ(count("Common_Collect"), collect + 1) << "the gift of the day";
}

}
