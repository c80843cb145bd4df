// What happens in the park for a while: each offer is paid once, and the next one comes in its time.

#include "GameTest.h"
#include "StateTest.h"

#include "core/EventMgr.h"
#include "events/Joker.h"
#include "events/JokerMgr.h"

namespace {

class EventRules : public StateTest
{
protected:
    Owner listener;
};

TEST_F(EventRules, AdvertsBoostTheIncomeStepByStep)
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
        EXPECT_EQ(boost.GetRemainSec(), left += step.minutes * 60);
    }
    EXPECT_FALSE(boost.ProcessWatchAdSucc()) << "there is no sixth";
    EXPECT_EQ(boost.GetRemainSec(), left);

    WallClock::Set(Noon + left * 1000);
    EXPECT_LE(boost.GetRemainSec(), 0);
    EXPECT_EQ(boost.GetProfitTimes(), 1);
    EXPECT_EQ(ended, 1);
    boost.ProcessWatchAdSucc();
    EXPECT_EQ(boost.GetRemainSec(), 600) << "only the very first is short";
}

TEST_F(EventRules, TheJokerPaysDoubleAfterARefusal)
{
    Start();
    JokerDataHandler& joker = state->joker;
    double minute = state->gamePlay.GetEveryMinuteProfit().GetDoubleValue();
    ASSERT_GT(minute, 0);
    auto take = [&] {
        double before = state->item.GetOwnCoin().GetDoubleValue();
        joker.Reward();
        return std::lround((state->item.GetOwnCoin().GetDoubleValue() - before) / minute);
    };
    EXPECT_EQ(take(), 20);
    joker.Refuse();
    joker.Refuse();
    EXPECT_EQ(take(), 40);
    EXPECT_EQ(take(), 20);
    joker.Refuse();
    take();
    EXPECT_TRUE(joker.CanStartEvent()) << "refusals do not count";
    take();
    EXPECT_FALSE(joker.CanStartEvent());
}

class Events : public GameTest
{
protected:
    // A window's last row of buttons
    static std::vector<Button*> GetAnswers(const char* window)
    {
        WindowBase* found = WindowMgr::instance->Find(window);
        return found ? found->GetNode().FindBelow("buttons")->GetAllBelow<Button>() : std::vector<Button*>();
    }
};

TEST_F(Events, JokersComeAndGo)
{
    EXPECT_FALSE(JokerMgr::instance->GetJoker());
    Give(ItemId::Exp, GameConfig::jokerNeedExp);
    EventMgr::expChange.Raise();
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
    EXPECT_NEAR(Coins(), coins + reward, reward / 2);
    EXPECT_EQ(EveryDayStorageKey::jokerTodaySuccessTimes.Get(), 1);
    EXPECT_FALSE(WindowMgr::instance->Find("JokerWindow"));
    EXPECT_FALSE(JokerMgr::instance->GetJoker());
    Run(90);
    EXPECT_FALSE(first) << "he has left";
    EXPECT_TRUE(JokerMgr::instance->GetJoker()) << "and another one came";
}

}
