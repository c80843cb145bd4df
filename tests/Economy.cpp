// Do the prices hold? A player without hands lives with them for some weeks.

#include "StateTest.h"

#include "state/HeadlessPlayer.h"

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
        HeadlessPlayer player(watchesAdverts);
        player.LiveUntil(1);
        EXPECT_GE(Exp(), watchesAdverts ? 110 : 60);
        EXPECT_LE(Exp(), 170);                          // something must be left for tomorrow
        EXPECT_LE(player.longestWait, 10);

        player.LiveUntil(3 * 24);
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
    EXPECT_LT(player.largestPayout, 100000000);
}

}
