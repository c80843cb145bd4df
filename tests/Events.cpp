// What happens in the park for a while: each offer is paid once, and the next one comes in its time.

#include "StateTest.h"

#include "core/EventMgr.h"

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

}
