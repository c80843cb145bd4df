// Events that come to the park for a while: each offer is paid once, and the next one comes in its time.

#include "GameTest.h"
#include "StateTest.h"

#include "core/EventMgr.h"
#include "core/MaterialConfigMgr.h"
#include "effects/EffectMgr.h"
#include "events/Airplane.h"
#include "events/Joker.h"
#include "events/JokerMgr.h"
#include "events/SchoolBus.h"
#include "events/SchoolGuestMgr.h"
#include "guests/BadBehaviourObj.h"
#include "guests/GuestBadBehaviourMgr.h"
#include "guests/GuestBubbleMgr.h"
#include "guests/GuestGenMgr.h"
#include "guests/Visit.h"
#include "kit/Beside.h"
#include "materials/OrderSystemZone.h"
#include "park/InputTargetCamera.h"
#include "state/BubbleLadder.h"
#include "ui/DynamicBubbleVessel.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/OfferBubble.h"

#include <set>

namespace {

// These tests call the state handlers directly and move WallClock by hand, with no windows and no
// running game; the Events further down run the game itself.
class EventRules : public StateTest {};

TEST_F(EventRules, TheJokerPaysDoubleAfterARefusal)
{
    Start();
    JokerDataHandler& joker = state->joker;
    double minute = state->gamePlay.GetEveryMinuteProfit().GetDoubleValue();
    ASSERT_GT(minute, 0);
    // Tells how many minutes of profit were paid: the gain in coins, divided by one minute's
    // profit and rounded.
    auto take = [&] {
        double before = Coins();
        joker.Reward(joker.GetRewardCoinNum());
        return std::lround((Coins() - before) / minute);
    };
    EXPECT_EQ(take(), 20);
    joker.Refuse();
    // A second refusal does not double again: the next payment is 40 minutes and not 80, and being
    // paid brings the offer back to 20.
    joker.Refuse();
    EXPECT_EQ(take(), 40);
    EXPECT_EQ(take(), 20);
    joker.Refuse();
    take();
    EXPECT_TRUE(joker.CanStartEvent()) << "refusals do not count";
    // This is the fifth payment, and after it the event can't start; the three refusals in between
    // were not counted.
    take();
    EXPECT_FALSE(joker.CanStartEvent());
}

TEST_F(EventRules, BubblesComeAsLongAsTheirEventsCan)
{
    // Two events at 4 bubbles and one at 6. Five collected bubbles pay for the first event and
    // leave 1; eight more make 9, one short of the 4 + 6 still to come, and the tenth covers the
    // rest.
    Table("publicity_bubble_config", R"([
        {"level": 1, "occurInterval": [60, 90], "bubbleNum": 4, "appearGuestRange": [10, 20], "eventTimes": 2},
        {"level": 2, "occurInterval": [70, 110], "bubbleNum": 6, "appearGuestRange": [20, 35], "eventTimes": 1}])");
    Start();
    const BubbleLadder& ladder = PublicityBubbles;
    auto collect = [&](int bubbles) {
        for (int i = 0; i < bubbles; i++)
            ladder.AddBubble();
    };
    collect(3);
    EXPECT_FALSE(ladder.StartEvent());
    collect(2);
    EXPECT_TRUE(ladder.StartEvent());
    EXPECT_EQ(ladder.GetBubbleNum(), 1) << "the surplus stays";
    collect(8);
    EXPECT_TRUE(ladder.NeedsBubbles());
    collect(1);
    EXPECT_FALSE(ladder.NeedsBubbles()) << "4 and 6 pay for the rest of the day";
    EXPECT_TRUE(ladder.StartEvent());
    EXPECT_EQ(ladder.GetConfig().level, 2);
    EXPECT_TRUE(ladder.StartEvent());
    EXPECT_FALSE(ladder.NeedsBubbles());
}

TEST_F(EventRules, TheStallPaysWhatWasSigned)
{
    Start();
    auto ids = [](const std::vector<BiddingDTO>& offers) {
        std::vector<int> result;
        for (auto& offer : offers)
            result.push_back(offer.biddingConfig->id);
        return result;
    };
    std::vector<BiddingDTO> offers = state->bidding.GetThreeConfigs();
    ASSERT_EQ(offers.size(), 3u);
    EXPECT_EQ(offers[0].biddingConfig->id, 16);
    EXPECT_EQ(state->bidding.GetRecommendID(offers), 16);
    std::set<float> durations;
    // The three offers must differ in duration, which also lets the rest time below tell which of
    // them is running.
    for (auto& offer : offers)
        durations.insert(offer.biddingConfig->duration);
    EXPECT_EQ(durations.size(), 3u);
    state->residentAd.ProcessWatchAdSucc();
    EXPECT_EQ(ids(state->bidding.GetThreeConfigs()), ids(offers)) << "until one is signed";

    state->bidding.SignUp(16);
    // A second signature while the first runs must change nothing: offer 16 lasts twelve hours,
    // and one second before they are over the rest time is still 1.
    state->bidding.SignUp(offers[1].biddingConfig->id);
    double reward = state->bidding.GetCurReward().GetDoubleValue(), coins = Coins();
    EXPECT_GT(reward, 1000);
    EXPECT_FALSE(state->bidding.Reward(true));
    state->main.SaveNow();
    WallClock::Set(Noon + 12 * 3600 * 1000 - 1000);
    Start();
    EXPECT_EQ(state->bidding.GetRestTime(), 1);
    WallClock::Set(Noon + 12 * 3600 * 1000);
    EXPECT_TRUE(state->bidding.Reward(true));
    // The first Reward after the end pays the double sum; asked again it refuses, so the coins
    // grow by 2 * reward once.
    EXPECT_FALSE(state->bidding.Reward(true));
    EXPECT_NEAR(Coins(), coins + 2 * reward, 1);
}

TEST_F(EventRules, AClockThatIsSetBackStopsNothing)
{
    Start();
    // The suffix ll keeps the product out of 32-bit arithmetic: 300 days are 25,920,000,000
    // milliseconds. What is started below begins at this far date, and once the clock is back it
    // must show its normal time and not 300 days more.
    WallClock::Set(Noon + 300 * 24 * 3600000ll);
    state->residentAd.ProcessWatchAdSucc();
    state->bidding.GetThreeConfigs();
    state->bidding.SignUp(16);
    state->treasureHunt.TryUseFreeStartOneTime();
    WallClock::Set(Noon);
    EXPECT_EQ(state->residentAd.GetRemainSec(), 120);
    EXPECT_EQ(state->bidding.GetRestTime(), 12 * 3600);
    EXPECT_EQ(state->treasureHunt.GetFreeStarts().secToRecover, 1800);

    // The order matters: at ten minutes the 120 seconds are over, and going back to noon
    // afterwards must not bring them to life again.
    for (int minutes : {10, 0}) {                       // a boost that is over stays over
        WallClock::Set(Noon + minutes * 60000ll);
        EXPECT_EQ(state->residentAd.GetRemainSec(), 0);
    }
}

class Events : public GameTest {};

TEST_F(Events, WhoWaitsForTheRentToTheEndIsPaidThere)
{
    BiddingTaskDataHandler& task = *BiddingTaskDataHandler::instance;
    task.SignUp(task.GetThreeConfigs()[0].biddingConfig->id);
    ASSERT_TRUE(Open<WindowBase>("BiddingWindowWait"));
    Run(2);
    EXPECT_TRUE(WindowMgr::instance->Find("BiddingWindowWait"));
    // A start at 0 lies so far back that the rent is over at once, without hours of running. The
    // open window has to notice this by itself and give way to BiddingWindowGather.
    GamePlayDataHandler::instance->file.record.curBiddingStartTime = 0;
    Run(2);
    EXPECT_FALSE(WindowMgr::instance->Find("BiddingWindowWait"));
    EXPECT_TRUE(WindowMgr::instance->Find("BiddingWindowGather"));
}

// Visitors who were called or paid for come exactly once, if need be after a restart.
TEST_F(Events, WhoWasCalledComesLater)
{
    Give(ItemId::Exp, GameConfig::airPlaneTutorialNeedExp);
    constexpr auto Called = DynamicBubbleType::AirplaneBubble;
    AirplaneBubbles.Fill();
    Restart();
    // The taps add up across restarts: none, then 1, then 29 make the 30 that finish the deer's
    // load. Until then its bubble must be there again at the start of each pass.
    for (int tickles : {0, 1, 29}) {
        ASSERT_TRUE(DynamicBubbleVessel::instance->IsView(Called));
        Ref<Airplane> deer;
        EventMgr::airPlaneShow.Add(*GameUI::instance, [&](Airplane& shown) { deer = &shown; });
        DynamicBubbleVessel::instance->Get(Called).btn.click.Raise();
        Run(2);
        ASSERT_TRUE(deer);
        for (int i = 0; i < tickles; i++)
            deer->OnClick();
        EXPECT_EQ(deer->IsFinished(), tickles == 29) << "it brings the rest of its load";
        Restart();
        if (tickles == 0) {                             // the deer still comes the next day, when bubbles are gathered again
            NextMorning();
            EXPECT_EQ(AirplaneBubbles.GetBubbleNum(), 0);
            // Gathering for a new event must not take away the deer that was called the day
            // before.
            AirplaneBubbles.AddBubble();
        }
    }
    EXPECT_FALSE(DynamicBubbleVessel::instance->IsView(Called));
    EXPECT_TRUE(WindowMgr::instance->Find("AirplaneWindow")) << "for who got all taps in";
    EXPECT_EQ(GamePlayDataHandler::instance->file.record.AirplaneTotalSuccStartTimes, 1) << "it was the same deer";

    GuestGenMgr::instance->GenerateGuestsByFunctionCard(40);
    Run(3);
    Restart();
    int& expected = GamePlayDataHandler::instance->file.record.expectedGuests;
    EXPECT_GT(expected, 30);
    // With ordinary guests stopped, came counts those who were called.
    GuestGenMgr::instance->SetCanAutoGenGuest(false);
    int came = 0;
    EventMgr::guestGen.Add(*GameUI::instance, [&](Guest&) { came++; });
    Run(30);
    EXPECT_GT(came, 30);
    EXPECT_GT(expected, 30) << "who has no ticket yet would come again";
    Run(600);
    EXPECT_EQ(expected, 0);
}

TEST_F(Events, NobodyWhomCardsBringIsTurnedAway)
{
    GuestGenMgr::instance->SetCanAutoGenGuest(false);
    int wentHome = 0;
    EventMgr::guestRemove.Add(*GameUI::instance, [&](Guest&) { wentHome++; });
    for (int cards = 0; cards < 4; cards++)
        GuestGenMgr::instance->GenerateGuestsByFunctionCard(80);
    // A guest who leaves in this time can't have finished a visit and must have been turned away.
    // Those for whom there is no room yet have to stay in expectedGuests instead.
    Run(90);                                            // shorter than a visit
    EXPECT_EQ(wentHome, 0);
    EXPECT_GT(GamePlayDataHandler::instance->file.record.expectedGuests, 0) << "they come when there is room";
}

TEST_F(Events, JokersComeAndGo)
{
    EXPECT_FALSE(JokerMgr::instance->GetJoker());
    Give(ItemId::Exp, GameConfig::jokerNeedExp);
    EventMgr::expChange.Raise();
    // A Ref turns false once its object is gone, which is how the test sees later that this joker
    // left.
    Ref<Joker> first = JokerMgr::instance->GetJoker();
    ASSERT_TRUE(first);
    Run(10);
    first->click.Raise();
    Run(.6);
    auto answers = GetAnswers("JokerWindow");
    ASSERT_EQ(answers.size(), 2u);
    double coins = Coins(), reward = JokerDataHandler::instance->GetRewardCoinNum().GetDoubleValue();
    Tap(*answers[1]);
    Run(4);                                             // the advert
    Tap(*answers[1]);
    Run(10);
    // The margin of half a reward takes in what the park earns meanwhile, yet a second payment for
    // the second tap would exceed it.
    EXPECT_NEAR(Coins(), coins + reward, reward / 2);
    EXPECT_EQ(EveryDayStorageKey::jokerTodaySuccessTimes.Get(), 1);
    EXPECT_FALSE(WindowMgr::instance->Find("JokerWindow"));
    EXPECT_FALSE(JokerMgr::instance->GetJoker());
    Run(90);
    EXPECT_FALSE(first) << "he has left";
    EXPECT_TRUE(JokerMgr::instance->GetJoker()) << "and another one came";
}

TEST_F(Events, AJokersCoinsDoNotFlyOverTheShop)
{
    Give(ItemId::AdCard, 1);
    JokerMgr::instance->CreateJoker();
    ASSERT_TRUE(Open<WindowBase>("JokerWindow"));
    Tap(*GetAnswers("JokerWindow").at(1));
    Run(1);
    WindowBase* shop = Open<WindowBase>("ShopVIPWindow", 5);
    // Coins in flight show as a node named veil below EffectMgr. It has to be missing while the
    // shop is open and appear after it closes, so the flight waits and is not dropped.
    auto fly = [] { return bool(EffectMgr::instance->GetNode().FindBelow("veil")); };
    EXPECT_FALSE(fly());
    shop->CloseWindow();
    Run(1);
    EXPECT_TRUE(fly());
    EXPECT_FALSE(WindowMgr::instance->GetFront());
}

TEST_F(Events, WhatWasOfferedBeforeTheMorningIsPaid)
{
    JokerDataHandler& joker = *JokerDataHandler::instance;
    // A refusal raises the offer from 20 to 40 minutes of profit. If the morning put it back, half
    // would be paid, which is outside the margin of a quarter.
    joker.Refuse();
    double offered = joker.GetRewardCoinNum().GetDoubleValue();
    ASSERT_TRUE(Open<WindowBase>("JokerWindow"));
    double coins = Coins();
    Tap(*GetAnswers("JokerWindow").at(1));
    NextMorning();                                          // during the advert
    Run(8);
    EXPECT_NEAR(Coins(), coins + offered, offered / 4);

    GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    Give(ItemId::Exp, 108);
    MaterialDataHandler::instance->TryUnlockMaterialZone(MaterialZoneIdEnum::GlacierForest);
    Give(ItemId::Exp, 20);
    Run(12);                                            // the main page shows its new buttons
    ASSERT_FALSE(park.curOrders.empty());
    Order order = park.curOrders[0];
    for (const BigNumItemData& need : order.needMaterials)
        Give(need.itemId, need.num.GetDoubleValue());
    ShowGuestUpgrade(order.id);
    Run(1);
    NextMorning();
    ASSERT_EQ(GetAnswers("GuestUpgradeWindow").size(), 2u);
    Tap(*GetAnswers("GuestUpgradeWindow").at(0));
    EXPECT_EQ(park.orderFinishedTimes, 1);
    Run(1);
    // The newest id before the window closes. A greater one in first place afterwards shows that
    // the board was renewed and did not just lose the finished order.
    int last = park.newestOrderId;
    WindowMgr::instance->Find("OrderSystemWindow")->CloseWindow();
    Run(5);
    EXPECT_GT(park.curOrders[0].id, last) << "then the new board comes";
}

TEST_F(Events, ABusBringsAClassAndGoes)
{
    int gone = 0, pupils = 0;
    EventMgr::schoolGuestBusLeave.Add(*GameUI::instance, [&] { gone++; });
    // Taps the wanted answer and then at once the other one, which must not count any more. Answer
    // 0 sends the bus away, 1 lets the class in.
    auto meet = [&](int answer) {
        SchoolGuestMgr::instance->StartSchoolGuestEventNowForTutorial().click.Raise();
        Run(1);
        auto answers = GetAnswers("SchoolGuestAdWindow");
        ASSERT_EQ(answers.size(), 2u);
        Tap(*answers[size_t(answer)]);
        Tap(*answers[1 - size_t(answer)]);
    };
    meet(0);
    Run(6);
    EXPECT_EQ(gone, 1) << "sent away";
    GuestGenMgr::instance->SetCanAutoGenGuest(false);
    EventMgr::guestGen.Add(*GameUI::instance, [&](Guest&) { pupils++; });
    meet(1);
    Run(8);
    EXPECT_EQ(gone, 1) << "the last ones are still getting off";
    Run(12);
    EXPECT_EQ(gone, 2);
    EXPECT_NEAR(pupils, 40, 1) << "somebody may come with a wish meanwhile";
    EXPECT_TRUE(SchoolGuestDataHandler::instance->IsFreeSchoolGuestUsed());
    EXPECT_EQ(GamePlayDataHandler::instance->file.record.schoolGuestSuccTime, 1);

    Run(290);
    EXPECT_FALSE(SchoolGuestMgr::instance->GetBus());
    // Small steps of .1 stop close to the moment the bus appears, so the click below meets it
    // while it is still on the way; the loop gives up after 20 seconds.
    for (int i = 0; i < 200 && !SchoolGuestMgr::instance->GetBus(); i++)
        Run(.1);
    ASSERT_TRUE(SchoolGuestMgr::instance->GetBus()) << "the park is empty enough for the next one";
    SchoolGuestMgr::instance->OnBubbleOrBusClick();
    Run(.6);
    EXPECT_FALSE(WindowMgr::instance->Find("SchoolGuestAdWindow")) << "nobody would hear the answer on the way";
}

// Pupils pay more than other guests, so none of them may get lost.
TEST_F(Events, AClassThatWasLetInComesAlsoAfterARestart)
{
    SchoolGuestMgr::instance->StartSchoolGuestEventNowForTutorial();
    SchoolGuestMgr::instance->Accept();
    Run(12);                                            // all have got off, and stand in front of the gates
    Restart();
    int pupils = 0;
    EventMgr::guestGen.Add(*GameUI::instance, [&](Guest& guest) {
        pupils += guest.GetNode().Get<Visit>()->data.IsSchoolGuest();
    });
    Run(30);
    EXPECT_GT(pupils, 30);
    EXPECT_EQ(GamePlayDataHandler::instance->file.record.schoolGuestSuccTime, 1);
}

TEST_F(Events, WhoeverWaitsCanBeTappedUpToTheTop)
{
    GuestBadBehaviourMgr& quarrels = *GuestBadBehaviourMgr::instance;
    quarrels.GenOneBadBehaviour(GuestBehaviorEnum::Quarrel);
    while (!quarrels.HasRunningBadBehaviour())
        Run(1);
    Node& bus = SchoolGuestMgr::instance->StartSchoolGuestEventNowForTutorial().GetNode();
    Run(1);
    for (const Node* node : {&bus, &quarrels.GetFirstBehaviourObj()->GetNode()}) {
        Box seen = GetSeen(*node);
        // The point lies in the middle and .2 below the top of what is seen. Covers takes it
        // relative to the node: a top at 5 over a node at 3 gives 1.8.
        EXPECT_TRUE(node->Get<TapArea>()->Covers(Vec2{seen.Middle().x, seen.max.y - .2f} - node->position)) << node->name;
    }
}

TEST_F(Events, AParkWithFewStarsIsOfferedMore)
{
    OfferBubble& bubble = GameUI::instance->GetStarBubble();
    PraiseDataHandler& praise = *PraiseDataHandler::instance;
    for (int advert = 0; advert < 4; advert++) {
        SCOPED_TRACE(advert);
        // Each round lowers the praise by 100, and the bubble has to come after 50 but not later
        // than 62 seconds. On the fourth round it must stay away, and as there is nothing to tap
        // the loop ends.
        praise.AddPraise(-100);
        Run(50);
        EXPECT_FALSE(bubble.IsShown());
        Run(12);
        ASSERT_EQ(bubble.IsShown(), advert < 3) << "three a day";
        if (advert == 3)
            break;
        Tap(bubble.button);
        Run(1);
        EXPECT_FALSE(bubble.IsShown());
        Tap(*GetAnswers("AddStarByAdWindow").at(0));
        Run(5);
        EXPECT_EQ(praise.GetPraiseValue(), GameConfig::maxPraise);
    }
}

TEST_F(Events, EnoughBubblesCallACrowd)
{
    Give(ItemId::Exp, GameConfig::badBehaviourHardTutorialNeedExp);
    EventMgr::expChange.Raise();
    Run(90);
    EXPECT_EQ(GuestBubbleMgr::GetBubbleNum(GuestBubbleEnum::Publicity), 1) << "over a guest, or soon";
    const BubbleButton& button = DynamicBubbleVessel::instance->Get(DynamicBubbleType::PublicityBubble);
    for (int i = 0; i < 4; i++)
        GuestBubbleMgr::collected.Raise(GuestBubbleEnum::Publicity, Vec2());
    Run(4);
    Tap(button.btn);
    Run(1);
    int guests = 0;
    // Stopped before the crowd is called, so that the 10 to 21 guests counted are its own.
    GuestGenMgr::instance->SetCanAutoGenGuest(false);
    EventMgr::guestGen.Add(*GameUI::instance, [&](Guest&) { guests++; });
    Button& shout = *GetAnswers("PublicityWindow").at(0);
    Tap(shout);
    EXPECT_FALSE(shout.takes) << "the reels turn once";
    Run(1);
    for (int i = 0; i < 2; i++) {                       // one tap skips the reels, the next one their result
        Tap(shout);
        Run(.5);
    }
    EXPECT_FALSE(WindowMgr::instance->Find("PublicityWindow"));
    Run(30);
    EXPECT_GE(guests, 10);
    EXPECT_LE(guests, 21);
    EXPECT_FALSE(button.body.IsActive());
}

TEST_F(Events, WhatIsShownFromFarLeavesThePlayersZoomAlone)
{
    InputTargetCamera& view = *InputTargetCamera::instance;
    auto call = [&](const BubbleLadder& ladder, DynamicBubbleType button) {
        ladder.Fill();
        DynamicBubbleVessel::instance->SetBubbleOutView(button, false, false);
        DynamicBubbleVessel::instance->Get(button).btn.click.Raise();
        Run(2);
    };
    const std::function<void()> shows[] = {
        [&] {                                           // a crowd that was called,
            call(PublicityBubbles, DynamicBubbleType::PublicityBubble);
            for (int i = 0; i < 3; i++) {
                Tap(*GetAnswers("PublicityWindow").at(0));
                Run(.5);
            }
        },
        [&] {                                           // one that a card brings,
            Give(52700, 1);
            WindowBase* bag = Open<WindowBase>("KnapsackWindow");
            Tap(*bag->GetNode().FindBelow("slot")->Get<Button>());
            Run(1);
            Tap(*GetAnswers("KnapsackIntroduceWindow").at(0));
            bag->CloseWindow();
        },
        [&] {                                           // and the deer, also for who looks twice
            call(AirplaneBubbles, DynamicBubbleType::AirplaneBubble);
            // The second look starts when the view is already far out; that must not be taken for
            // the player's own zoom, or the view would not come back to MinT.
            for (int i = 0; i < 2; i++) {
                DynamicBubbleVessel::instance->Get(DynamicBubbleType::AirplaneButton).btn.click.Raise();
                Run(2);
            }
        }};
    for (auto& show : shows) {
        // A size of 0 brings the view to MinT, the opposite end from the MaxT that a show asks
        // for, so both the way out and the way back can be seen.
        view.SetOrthoSize(0);
        show();
        Run(1);
        EXPECT_FLOAT_EQ(view.GetT(), InputTargetCamera::MaxT);
        Run(40);
        EXPECT_FLOAT_EQ(view.GetT(), InputTargetCamera::MinT);
    }
}

TEST_F(Events, BubblesComeAgainTheNextDay)
{
    // Collects until the day's remaining events are covered, so no new bubble should come over a
    // guest before morning. The next day starts without them, and bubbles must appear again.
    while (PublicityBubbles.NeedsBubbles())
        PublicityBubbles.AddBubble();
    Give(ItemId::Exp, GameConfig::badBehaviourHardTutorialNeedExp);
    EventMgr::expChange.Raise();
    const BubbleButton& button = DynamicBubbleVessel::instance->Get(DynamicBubbleType::PublicityBubble);
    Run(120);
    EXPECT_TRUE(button.body.IsActive());
    EXPECT_EQ(GuestBubbleMgr::GetBubbleNum(GuestBubbleEnum::Publicity), 0) << "there are enough for the day";
    NextMorning();
    Run(120);
    EXPECT_FALSE(button.body.IsActive()) << "they were yesterday's";
    EXPECT_GT(GuestBubbleMgr::GetBubbleNum(GuestBubbleEnum::Publicity), 0);
}

TEST_F(Events, NoBubbleComesThatNothingIsLeftFor)
{
    // The argument 1 makes the loop stop one bubble short of the day's need. After 400 seconds
    // there must still be one bubble waiting and not a second.
    while (PublicityBubbles.NeedsBubbles(1))
        PublicityBubbles.AddBubble();
    Give(ItemId::Exp, GameConfig::badBehaviourHardTutorialNeedExp);
    EventMgr::expChange.Raise();
    Run(400);
    EXPECT_EQ(GuestBubbleMgr::GetBubbleNum(GuestBubbleEnum::Publicity), 1) << "the last one of the day";
}

TEST_F(Events, TheDeerPaysForThirtyTapsAndOnceMore)
{
    Give(ItemId::Exp, GameConfig::airPlaneTutorialNeedExp);
    EventMgr::expChange.Raise();
    AirplaneBubbles.Fill();
    // Filled once and then once more by hand, so there is enough for two events. The double tap
    // further down may use up one portion, and need bubbles must remain.
    int need = AirplaneBubbles.GetBubbleNum();
    for (int i = 0; i < need; i++)
        AirplaneBubbles.AddBubble();
    DynamicBubbleVessel::instance->SetBubbleOutView(DynamicBubbleType::AirplaneBubble, false, false);
    Ref<Airplane> deer;
    EventMgr::airPlaneShow.Add(*GameUI::instance, [&](Airplane& shown) { deer = &shown; });
    const BubbleButton& button = DynamicBubbleVessel::instance->Get(DynamicBubbleType::AirplaneBubble);
    button.btn.click.Raise();
    button.btn.click.Raise();
    ASSERT_TRUE(deer);
    EXPECT_EQ(AirplaneBubbles.GetBubbleNum(), need) << "the second tap calls no second one";
    bool isTaught = false;
    // The tutorial waits in the queue until the deer is done: isTaught is still false after two
    // seconds and true at the end.
    MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::Tutorial, [&] { isTaught = true; });
    Run(2);
    EXPECT_FALSE(isTaught) << "the deer would be gone by then";
    double coins = Coins();
    deer->OnClick();
    // Read after the first tap; that tap and the 29 that follow make thirty, which together bring
    // the total. No Run comes between them, so the park earns nothing beside and a margin of 1 is
    // enough.
    double total = AirplaneGiveMoneyEventDataHandler::instance->GetCoinNumTotal().GetDoubleValue();
    ASSERT_GT(total, 1000);
    for (int i = 0; i < 29; i++)
        deer->OnClick();
    EXPECT_NEAR(Coins(), coins + total, 1);
    Run(1);
    auto answers = GetAnswers("AirplaneWindow");
    ASSERT_EQ(answers.size(), 2u);
    Tap(*answers[1]);
    Run(15);
    EXPECT_NEAR(Coins(), coins + 2 * total, total / 2);
    EXPECT_FALSE(AirplaneGiveMoneyEventDataHandler::instance->TryRewardTheSecondMoney());
    EXPECT_FALSE(deer) << "it has flown away";
    EXPECT_TRUE(isTaught);
}

}
