// Adverts and what they bring: each is counted, paid and given once.

#include "GameTest.h"
#include "StateTest.h"

#include "core/EventMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/RemoteConfig.h"
#include "effects/EffectMgr.h"
#include "park/DeviceMascot.h"
#include "park/InputTargetCamera.h"
#include "platform/InterstitialAdMgr.h"
#include "state/AnalysisMgr.h"
#include "state/BiddingTaskDataHandler.h"
#include "state/DayCounter.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/OfflineProfitDataHandler.h"
#include "state/ResidentAdDataHandler.h"
#include "ui/Offer.h"

namespace {

// Checks how adverts are limited, counted and rewarded, first on the state alone and then in the
// running game, where time passes through Run and taps reach the buttons of open windows. A test
// writes its situation into records, day counters, the remote configuration or the platform
// bridge, sets off an advert, an offer or a window, and compares what was paid, counted and shown.
// Handlers are reached through `instance`, so a used-up day or a VIP mark holds for the later
// steps of the same test. An advert shown by the platform needs a Run before its reward can be
// checked.
class AdvertRules : public StateTest {};

TEST_F(AdvertRules, AdvertsEndWithTheirLimit)
{
    Start();
    int told = 0;
    // Listening starts before the first advert, so the single call expected below covers the whole
    // day: reaching 20 is told, the 19 steps before it are not.
    EventMgr::watchRewardAdTotalNumberTodayArrive.Add(state->main, [&] { told++; });
    for (int i = 0; i < 20; i++) {
        EXPECT_TRUE(AdDataHandler::CanWatchRewardAdToday());
        state->ad.WatchRewardAd();
    }
    EXPECT_FALSE(AdDataHandler::CanWatchRewardAdToday());
    EXPECT_EQ(told, 1);
}

// Each advert raises the factor and adds its minutes to what is left: 2, 11, 19, 26 and 31
// minutes, that is 120, 660, 1140, 1560 and 1860 seconds.
TEST_F(AdvertRules, AdvertsBoostTheIncomeStepByStep)
{
    Start();
    ResidentAdDataHandler& boost = state->residentAd;
    int ended = 0;
    EventMgr::residentAdProfitEnd.Add(listener, [&] { ended++; });
    const struct { float times; int minutes; } Steps[] = {{2, 2}, {2.5f, 9}, {3, 8}, {3.5f, 7}, {4, 5}};
    int64_t left = 0;
    for (auto& step : Steps) {
        EXPECT_TRUE(boost.ProcessWatchAdSucc());
        EXPECT_EQ(boost.GetProfitTimes(), step.times);
        // The sum grows inside the expectation, which evaluates its arguments once; `left` then
        // holds the total for the refused sixth advert and for the clock below.
        EXPECT_EQ(boost.GetRemainSec(), left += step.minutes * 60);
    }
    EXPECT_FALSE(boost.ProcessWatchAdSucc()) << "there is no sixth";
    EXPECT_EQ(boost.GetRemainSec(), left);

    // `left` counts seconds and the clock milliseconds, so this is the very moment when the 1860
    // seconds run out.
    WallClock::Set(Noon + left * 1000);
    EXPECT_LE(boost.GetRemainSec(), 0);
    EXPECT_EQ(boost.GetProfitTimes(), 1);
    // No Pass comes in between: setting the clock and the two reads above must be enough for the
    // end to be told, and told once.
    EXPECT_EQ(ended, 1);
    boost.ProcessWatchAdSucc();
    // After the end the steps begin anew, but this first step lasts 10 minutes instead of the 2 it
    // had above.
    EXPECT_EQ(boost.GetRemainSec(), 600) << "only the very first is short";
}

// A suite of its own, since googletest allows one fixture class per suite and these tests need the
// whole game.
class Adverts : public GameTest {};

TEST_F(Adverts, AdvertsAreCountedEachTimeAndToldOnceInFiveSeconds)
{
    using enum AdBtnPosEnum;
    Give(ItemId::Exp, 50);
    std::string told;
    AnalysisMgr::sink = [&](const std::string& event, const std::string&) {
        // This lets "adWatch" through as well as the names that begin with "Watch", so the order
        // of both kinds can be compared.
        if (event.find("Watch") != event.npos)
            told += event + " ";
    };
    int heard = 0, paid = 0;
    EventMgr::watchAdSuccessEvent.Add(*GameUI::instance, [&](AdBtnPosEnum) { heard++; });
    auto watch = [&](AdBtnPosEnum position) {
        AdMgr::instance->WatchRewardAd(position, [&] { paid++; }, [] {});
    };
    Run(100);
    EXPECT_LE(InterstitialAdMgr::instance->GetCdTime(), 80);
    // The adverts start at 0, 3.2 and 6.4 s. The second falls within five seconds of the first and
    // is paid but not told; the third is told, because the gap runs from the last one told, not
    // from the last one watched.
    for (AdBtnPosEnum position : {AddStar, AddStar, Airplane}) {
        watch(position);
        Run(3.2);
    }
    EXPECT_EQ(paid, 3);
    EXPECT_EQ(heard, 2);
    EXPECT_EQ(UserDataHandler::instance->GetUserSeeTime(), 3);
    EXPECT_GT(InterstitialAdMgr::instance->GetCdTime(), 230) << "who has just seen one is left in peace for longer";

    // An advert that breaks off is logged as failed, but neither paid nor added to the day's
    // count.
    TarvikSdkMgr::instance->GetBridge().advertsBreakOff = true;
    watch(SupplyOrder);
    Run(.1);
    GamePlayDataHandler::instance->file.record.isVipPrivilege = true;
    // The bridge still breaks adverts off and no Run follows, so a VIP is paid at once without the
    // platform. This is heard even though Airplane was told less than five seconds ago, and it
    // counts for the day: three adverts and this one make 4.
    watch(GuestUpgradeDouble);
    EXPECT_EQ(paid, 4);
    EXPECT_EQ(heard, 3);
    EXPECT_EQ(EveryDayStorageKey::everyDaySeeRewardAdMaxTime.Get(), 4);
    EXPECT_EQ(told, "WatchAd_AddStar WatchAdSucc_AddStar adWatch WatchAd_AddStar adWatch WatchAd_Airplane "
                    "WatchAdSucc_Airplane adWatch WatchAd_SupplyOrder WatchAdFail_SupplyOrder adWatch "
                    "WatchAd_GuestUpgradeDouble WatchVipAdSucc_GuestUpgradeDouble ");
}

TEST_F(Adverts, AfterEachAdvertTheNextOneIsReady)
{
    Run(3);
    int paid = 0;
    for (int i = 0; i < 12; i++) {
        AdMgr::instance->WatchRewardAd(AdBtnPosEnum::None, [&] { paid++; }, [] {});
        // In these 3.2 s the advert must pay and its successor must load. If it didn't, the next
        // request would end in the empty failure callback and `paid` would stay below 12.
        Run(3.2);
    }
    EXPECT_EQ(paid, 12);
}

TEST_F(Adverts, AdvertsThatNobodyAskedForComeWhereTheyAreSwitchedOn)
{
    const InterstitialAdMgr& pauses = *InterstitialAdMgr::instance;
    std::string seen;
    // Opens and closes a window, lets coins fly, and notes in `seen` what came: "banner " while
    // the window is open, "still " if the banner outlives it, "advert " if a full-screen advert
    // follows within 2.5 s. Such an advert is closed again, so that the next visit starts without
    // it.
    auto visitWindow = [&] {
        WindowBase* window = Open<WindowBase>("ResidentAdWindow");
        seen = GameUI::instance->GetNode().Find("BannerAd") ? "banner " : "";
        window->CloseWindow();
        EffectMgr::instance->PlayFlyCoinToCoinUIEffect(Vec2());
        Run(1.1);
        EXPECT_FALSE(WindowMgr::instance->Find("InterstitialAd")) << "it would hide what was earned";
        Run(1.4);
        seen += GameUI::instance->GetNode().Find("BannerAd") ? "still " : "";
        WindowBase* advert = WindowMgr::instance->Find("InterstitialAd");
        if (!advert)
            return;
        seen += "advert ";
        EXPECT_FALSE(advert->GetNode().GetBelow<Button>()) << "it can't be closed at once";
        Run(2.5);
        Tap(*advert->GetNode().GetBelow<Button>());
        Run(.5);
    };
    Give(ItemId::Exp, 50);
    Run(200);
    visitWindow();
    EXPECT_EQ(seen, "");

    // The first pause lasts 60 s and the later ones 90 s, with two adverts a day.
    RemoteConfig::Set({{"Banner", "1"}, {"Interstitial", "1"}, {"InterstitialCD", "60"}, {"InterstitialFinalCD", "90"},
                       {"InterstitialEveryDayTimes", "2"}});
    EXPECT_EQ(pauses.GetCdTime(), 60) << "from the first countdown on";
    // The first visit comes after 30 s and finds a banner alone. With its own 2.5 s and the next
    // 30 s the countdown of 60 has passed, so the second visit brings the advert.
    Run(30);
    visitWindow();
    EXPECT_EQ(seen, "banner ");
    Run(30);
    visitWindow();
    EXPECT_EQ(seen, "banner advert ");
    TarvikSdkMgr::instance->GetBridge().advertsBreakOff = true;
    // The bridge refuses during this visit, so even the banner is gone. The full-screen advert
    // isn't due yet either, as its pause is 90 s by now.
    Run(61);
    visitWindow();
    EXPECT_EQ(seen, "");
    TarvikSdkMgr::instance->GetBridge().advertsBreakOff = false;
    // No window is visited in this time; the advert has to come by itself.
    Run(91);
    EXPECT_TRUE(WindowMgr::instance->Find("InterstitialAd")) << "this one is due";
    Run(4);
    Tap(*WindowMgr::instance->Find("InterstitialAd")->GetNode().GetBelow<Button>());
    Run(.1);
    EXPECT_EQ(UserDataHandler::instance->GetSeeInterstitialAdTime(), 2);
    // Longer than the pause of 90 s, so the limit of two a day is what holds the third one back.
    Run(100);
    EXPECT_FALSE(WindowMgr::instance->Find("InterstitialAd")) << "enough for today";
    EXPECT_EQ(pauses.GetFinalCdTime(), 0);
    GamePlayDataHandler::instance->file.record.isVipPrivilege = true;
    // The day's full-screen adverts are used up already; what this visit shows is that a VIP gets
    // no banner.
    visitWindow();
    EXPECT_EQ(seen, "");
}

TEST_F(Adverts, OneMayFollowATasksRewardButNotTheWayToItsPlace)
{
    Give(ItemId::Exp, 50);
    RemoteConfig::Set({{"Interstitial", "1"}, {"InterstitialCD", "60"}});
    Run(61);
    // The order matters: the task in progress brings no advert, so the one that became due after
    // 60 s is still waiting when the finished task is rewarded.
    for (TaskStateEnum state : {TaskStateEnum::InProgress, TaskStateEnum::CompleteButNotReceiveReward}) {
        GamePlayDataHandler::instance->file.record.mainTaskStorage =
            MainTaskStorageModel{.taskId = 1, .totalProgress = 5, .taskState = state};
        ASSERT_TRUE(Open<WindowBase>("MainTaskWindow"));
        // The same button leads to the task's place or takes its reward, depending on the state
        // written above.
        Tap(*GetAnswers("MainTaskWindow").at(0));
        Run(4);
        EXPECT_EQ(WindowMgr::instance->Find("InterstitialAd") != nullptr, state != TaskStateEnum::InProgress);
    }
}

TEST_F(Adverts, BannersNeverCoverTheAnswersOfAWindow)
{
    RemoteConfig::Set({{"Banner", "1"}});
    Run(10);                                            // long enough for a banner to load
    for (Vec2 screen : {Vec2{750, 1334}, {900, 1200}}) {
        // The size is set before the window opens, so that window and banner are both laid out for
        // it.
        app->camera.SetPixels(screen);
        WindowBase* window = Open<WindowBase>("MainTaskWindow");
        EXPECT_EQ(GameUI::instance->GetNode().Find("BannerAd") != nullptr, !GameUI::IsShortScreen());
        window->CloseWindow();
        Run(1);
    }
}

TEST_F(Adverts, WhatIsFreeCostsNoCard)
{
    Give(ItemId::AdCard, 2);
    // The free offer comes first and must leave both cards; the other one then spends one of them,
    // which leaves 1.
    for (bool showsAdvert : {false, true}) {
        int given = 0;
        Button& button = PutButton(GameUI::instance->top, {}, {375, 600}, 200);
        AddOffer(button, {.grant = [&given] { return ++given > 0; }, .showsAdvert = showsAdvert});
        button.click.Raise();
        EXPECT_EQ(given, 1);
        EXPECT_EQ(ItemDataHandler::instance->GetItemNum(ItemId::AdCard), showsAdvert ? 1 : 2);
        // The button has to go before `given` does, because its grant holds a reference to it.
        button.GetNode().Destroy();
    }
}

TEST_F(Adverts, AnOfferIsPaidForOnceAndOnlyWhenItGives)
{
    struct Case { const char* name; int cards; bool isVip, fails, gives; int grants, cardsLeft, counted; int seenToday = 0; };
    // The cases show an order of payment: a VIP pays nothing while the day has adverts left,
    // otherwise a card is spent if there is one, otherwise an advert is shown. `counted` is 1 for
    // an advert and for a VIP's free use, and 0 for a card. Nothing is spent when the grant gives
    // nothing.
    const Case Cases[] = {{"an advert", 0, false, false, true, 1, 0, 1},
                          {"no advert there", 0, false, true, true, 0, 0, 0},
                          {"a card comes first", 2, false, false, true, 1, 1, 0},
                          {"but not for a VIP", 2, true, false, true, 1, 2, 1},
                          {"as long as the day has adverts", 2, true, false, true, 1, 1, 0, GameConfig::everyDaySeeRewardAdMaxTime},
                          {"nothing to give costs no card", 2, false, false, false, 0, 2, 0},
                          {"a VIP sees none", 0, true, false, true, 1, 0, 1}};
    for (const Case& c : Cases) {
        SCOPED_TRACE(c.name);
        int owned = ItemDataHandler::instance->GetItemNum(ItemId::AdCard).GetIntValue();
        // Cards left over from the case before are spent, so that this one begins with exactly
        // `c.cards`.
        if (owned > 0)
            ItemDataHandler::instance->SpendItem(BigNumItemData{ItemId::AdCard, owned});
        if (c.cards > 0)
            Give(ItemId::AdCard, c.cards);
        GamePlayDataHandler::instance->file.record.isVipPrivilege = c.isVip;
        TarvikSdkMgr::instance->GetBridge().advertsBreakOff = c.fails;
        EveryDayStorageKey::everyDaySeeRewardAdMaxTime.Set(c.seenToday);

        int grants = 0, counted = 0, failures = 0;
        Node& parent = GameUI::instance->page.AddChild("offer");
        parent.size = {400, 200};
        Button& button = PutButton(parent, OfferLook(""), {200, 100}, 300);
        // The grant reports whether it gave something: `++grants` runs only if `c.gives` is true,
        // and its result is then never zero.
        AddOffer(button, {.position = AdBtnPosEnum::JokerGainCoin, .text = "Double",
                          .grant = [&] { return c.gives && ++grants; }, .count = [&] { counted++; },
                          .failed = [&] { failures++; }});
        Run(.1);
        button.click.Raise();
        // The second click comes while the advert is under way and must neither pay nor fail a
        // second time. With a card or a VIP the first click has settled the matter, and another
        // would be a new purchase.
        if (!c.cards && !c.isVip)
            button.click.Raise();
        Run(5);
        // The callbacks refer to the counters of this round, so the offer is destroyed before they
        // go out of scope.
        parent.Destroy();
        EXPECT_EQ(grants, c.grants);
        EXPECT_EQ(counted, c.counted);
        // `fails` counts as 0 or 1, so a failure must be reported exactly once, even after two
        // clicks.
        EXPECT_EQ(failures, c.fails);
        EXPECT_EQ(ItemDataHandler::instance->GetItemNum(ItemId::AdCard).GetIntValue(), c.cardsLeft);
    }
}

TEST_F(Adverts, WhatTheDayHadRefusedIsOfferedAgainInTheMorning)
{
    MaterialDataHandler& materials = *MaterialDataHandler::instance;
    Give(ItemId::Exp, 108);
    materials.TryUnlockMaterialZone(MaterialZoneIdEnum::GlacierForest);
    ASSERT_TRUE(materials.TryStartGatherMaterial(51000));
    BiddingTaskDataHandler& stall = *BiddingTaskDataHandler::instance;
    stall.SignUp(stall.GetThreeConfigs()[0].biddingConfig->id);
    GamePlayDataHandler::instance->file.record.curBiddingStartTime = 0;
    OfflineProfitDataHandler::instance->UpdateData(3600);
    Run(12);                                            // the main page shows its new buttons
    for (const char* key : {"ResidentAdWindow", "GoTreasureHuntWindow", "GatherMaterialWindow",
                            "DeviceMascotHandFlushWindow", "BiddingWindowGather", "OfflineProfitWindow"}) {
        // The day is used up anew in each round, because NextMorning at the end of the round
        // before has given it back.
        ResidentAdDataHandler::instance->ProcessWatchAdSucc();          // the first one is free
        // The call itself uses up a free start; the loop ends when none is left and the window
        // would have to ask for an advert.
        while (TreasureHuntDataHandler::instance->TryUseFreeStartOneTime()) {}
        EveryDayStorageKey::everyDaySeeRewardAdMaxTime.Set(GameConfig::everyDaySeeRewardAdMaxTime);
        EveryDayStorageKey::forcedRewardGlacierForestZoneMaterialTimes.Set(GameConfig::materialForcedRewardMaxTimesEveryDay);
        WindowBase* window = Open<WindowBase>(key);
        ASSERT_TRUE(window);
        EXPECT_TRUE(window->GetNode().GetAllBelow<AdButtonFunction>().empty()) << key;
        // The window stays open overnight, so it must put up its advert buttons itself, without
        // being opened again.
        NextMorning();
        EXPECT_FALSE(window->GetNode().GetAllBelow<AdButtonFunction>().empty()) << key;
        window->CloseWindow();
        Run(1);
    }
}

TEST_F(Adverts, AnOfferThatIsOpenSinceLastNightCostsAVipNoCardInTheMorning)
{
    Give(ItemId::AdCard, 2);
    GamePlayDataHandler::instance->file.record.isVipPrivilege = true;
    EveryDayStorageKey::everyDaySeeRewardAdMaxTime.Set(GameConfig::everyDaySeeRewardAdMaxTime);
    Node& parent = GameUI::instance->page.AddChild("offer");
    Button& button = PutButton(parent, OfferLook(""), {}, 300);
    AddOffer(button, {.grant = [] { return true; }});
    button.click.Raise();
    EXPECT_EQ(ItemDataHandler::instance->GetItemNum(ItemId::AdCard), 1);
    // The button is not built again. The price must be worked out at the click: last night the
    // used-up day cost the VIP a card, this morning the same offer is free.
    NextMorning();
    button.click.Raise();
    EXPECT_EQ(ItemDataHandler::instance->GetItemNum(ItemId::AdCard), 1);
}

TEST_F(Adverts, TheFirstBoostNeedsNone)
{
    EveryDayStorageKey::everyDaySeeRewardAdMaxTime.Set(GameConfig::everyDaySeeRewardAdMaxTime);
    ASSERT_TRUE(Open<WindowBase>("ResidentAdWindow"));
    // Neither a card nor an advert is to be had, so the boost can only have come for free.
    Tap(*GetAnswers("ResidentAdWindow").at(0));
    EXPECT_EQ(ResidentAdDataHandler::instance->GetCurProfitLevel(), 1);
}

// Six taps a second: two more are on their way when the first one opens something.
TEST_F(Adverts, TwoThumbsBuyNothingThatHasJustComeUnderThem)
{
    // Opened once just to learn where its button lies; the taps below go to that place on the
    // screen, whatever is there.
    WindowBase* window = Open<WindowBase>("ResidentAdWindow");
    const Vec2 boost = PixelsOf(*GetAnswers("ResidentAdWindow").at(0));
    window->CloseWindow();
    Run(1);
    Tap(*GameUI::instance->page.FindBelow("residentAd")->GetBelow<Button>());
    // These taps come .12 and .24 s after the window was opened and must be ignored. The one after
    // the loop comes at .7 s and counts.
    for (int thumb = 0; thumb < 2; thumb++) {
        Run(.12);
        TapPixels(boost);
    }
    EXPECT_EQ(ResidentAdDataHandler::instance->GetCurProfitLevel(), 0);
    Run(.46);
    TapPixels(boost);
    EXPECT_EQ(ResidentAdDataHandler::instance->GetCurProfitLevel(), 1) << "that tap is meant";
}

TEST_F(Adverts, QuickTapsThroughTheShowOfABoostCostNoCard)
{
    Give(ItemId::AdCard, 2);
    ASSERT_TRUE(Open<WindowBase>("ResidentAdWindow"));
    // The first tap takes the free boost. The other taps go on while the window returns with a
    // step that would cost a card, and both cards must remain.
    TapQuickly(*GetAnswers("ResidentAdWindow").at(0), 8);
    EXPECT_TRUE(WindowMgr::instance->Find("ResidentAdWindow")) << "it has come back, with the next step under the finger";
    EXPECT_EQ(ItemDataHandler::instance->GetItemNum(ItemId::AdCard), 2);
}

TEST_F(Adverts, TheParkIsSeenFromFarWhenItIsBoosted)
{
    InputTargetCamera& view = *InputTargetCamera::instance;
    // Starts at the near end of the zoom, so that the way to MaxT and the return to MinT can both
    // be seen.
    view.SetOrthoSize(0);
    ASSERT_TRUE(Open<WindowBase>("ResidentAdWindow"));
    Tap(*GetAnswers("ResidentAdWindow").at(0));
    Run(1.2);
    EXPECT_FLOAT_EQ(view.GetT(), InputTargetCamera::MaxT);
    Run(3);
    WindowMgr::instance->Find("ResidentAdWindow")->CloseWindow();
    Run(1);
    EXPECT_FLOAT_EQ(view.GetT(), InputTargetCamera::MinT) << "the player's own again";
}

TEST_F(Adverts, ABoostMayEndBeforeTheEyesOfThePlayer)
{
    ResidentAdDataHandler::instance->ProcessWatchAdSucc();
    WindowBase* window = Open<WindowBase>("ResidentAdWindow");
    // An end time far in the past stops the boost while its window is open; the window must then
    // show its title and text once, not a second time over the old ones.
    GamePlayDataHandler::instance->file.record.adProfitEndTime = 1;
    Run(1.5);
    EXPECT_EQ(Count(window->GetNode(), GetText("UI_ResidentAd_Title")), 1);
    EXPECT_EQ(Count(window->GetNode(), GetText("UI_ResidentAd_Desc")), 1);
    Tap(*window->GetNode().FindBelow("closeBtn")->Get<Button>());
    Run(1);
    EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0);
}

TEST_F(Adverts, WhoWaitsForOneLosesNothing)
{
    TarvikPlaySdk& platform = TarvikSdkMgr::instance->GetBridge();
    const TarvikPlaySdk::Activity standIn = platform.activity;
    std::string key;
    int asked = 0;
    bool isGone = false;
    platform.activity = [&](const std::string& method, const TarvikPlaySdk::Texts& arguments) -> std::string {
        if (isGone)
            throw "the platform has gone";              // a platform may throw anything, not just exceptions
        if (method != "showRewardedAd")
            return standIn(method, arguments);
        // The key of the latest request is kept and nothing is reported back, so the advert stays
        // open until the test answers with this key.
        key = arguments[1];
        asked++;
        return "";
    };
    Run(10);                                            // long enough for adverts to load
    ASSERT_TRUE(Open<WindowBase>("AddCoinByAdWindow"));
    Button *refuse = GetAnswers("AddCoinByAdWindow").at(0), *accept = GetAnswers("AddCoinByAdWindow").at(1);
    Tap(*accept);
    Run(1);
    // Refusing while the advert is pending must not close the window, or its reward would have
    // nowhere to go.
    Tap(*refuse);
    Run(1);
    EXPECT_TRUE(WindowMgr::instance->Find("AddCoinByAdWindow")) << "it holds what the advert pays";
    Run(10);
    Tap(*accept);
    EXPECT_EQ(asked, 2) << "the first was never heard of again";
    double coins = Coins();
    // The answer carries the key of the second request, and the coins must come with this call,
    // before any time passes.
    platform.NativeMessageHandler(R"({"code": 0, "unionId": "1", "payload": ")" + key + "\"}");
    EXPECT_GT(Coins(), coins);
    Run(1);
    EXPECT_FALSE(WindowMgr::instance->Find("AddCoinByAdWindow"));

    isGone = true;
    WindowBase* window = Open<WindowBase>("DeviceMascotHandFlushWindow");
    Tap(*window->GetNode().GetBelow<AdButtonFunction>()->GetNode().Get<Button>());
    Run(.3);
    // The failed advert must end in one message for the player, and the window must still close
    // afterwards.
    EXPECT_EQ(Count(GameUI::instance->GetNode(), LocalizationMgr::GetAdFailText()), 1);
    Run(1);
    Tap(*window->GetNode().FindBelow("closeBtn")->Get<Button>());
    Run(1);
    EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0);
    // The replacement refers to local variables of this test, so it is taken out before they go.
    platform.activity = standIn;
}

TEST_F(Adverts, AnAdvertIsRewardedWhateverItsWindowShowsByThen)
{
    ResidentAdDataHandler& boost = *ResidentAdDataHandler::instance;
    boost.ProcessWatchAdSucc();                         // the free boost
    ASSERT_TRUE(Open<WindowBase>("ResidentAdWindow"));
    Tap(*GetAnswers("ResidentAdWindow").at(0));
    Run(1);
    GamePlayDataHandler::instance->file.record.adProfitEndTime = 1;     // the window offers something else now
    Run(4);
    EXPECT_EQ(boost.GetCurProfitLevel(), 2) << "which was offered";
    // 540 s are the 9 minutes of the second step. A step chosen anew when the advert ended would
    // have been the first one, with 600 s.
    EXPECT_NEAR(double(boost.GetRemainSec()), 540, 5);
    EXPECT_EQ(EveryDayStorageKey::residentAdWatchButtonClickedTimeToday.Get(), 1);
}

TEST_F(Adverts, OneThatTheMachineSleptThroughIsStillRewarded)
{
    WallClock::Set(WallClock::UtcMilliseconds() + 3600000);
    Run(4);
    ASSERT_TRUE(WindowMgr::instance->Find("OfflineProfitWindow"));
    double coins = Coins();
    Tap(*GetAnswers("OfflineProfitWindow").at(1));
    Run(1);
    // The clock leaps another hour while the advert is running, so its reward arrives after a
    // second absence.
    WallClock::Set(WallClock::UtcMilliseconds() + 3600000);
    Run(5);
    double due = OfflineProfitDataHandler::instance->GetMoneyValue();
    EXPECT_GE(Coins(), coins + 2 * due) << "for both hours";
    EXPECT_FALSE(WindowMgr::instance->Find("OfflineProfitWindow"));
}

}
