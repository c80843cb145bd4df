// The player's time, whatever the clock does: absences, days, and things that take hours.

#include "StateTest.h"

#include "state/AnalysisMgr.h"
#include "state/DayCounter.h"
#include "state/Outside.h"

namespace {

class Time : public StateTest {};

// What the player's clock may show at each start of the game, and what that start brings: a paid absence or a new day.
TEST_F(Time, EveryHourAndEveryDateCountsOnceWhateverTheClockSays)
{
    const double Day = 24, Year = 365 * Day;
    struct Step
    {
        double hour;                                    // after noon of the first of January
        double paid = 0;                                // hours of absence, if it is long enough to be paid
        bool isNewDay = false;
        const char* zone = "UTC";
    };
    struct { const char* what; std::vector<Step> steps; } cases[] = {
        {"mornings at seven", {{-6}, {-5, 1, true}, {11, 16}, {18, 7}, {19, 1, true}, {41, 22}, {67, 26, true}}},
        {"from night to night", {{-6}, {17, 23, true}}},
        {"an honest player", {{0}, {.1}, {8, 7.9}, {20, 12, true}, {44, 24, true}, {200, 156, true}, {201, 1}}},
        {"forth and back within a day", {{0}, {20, 20, true}, {1}, {20}, {2}, {20}, {21, 1}}},
        {"forth and back over a day", {{0}, {25, 25, true}, {0}, {25}, {0}, {25}, {0}, {24.9}, {0}, {26, 1}}},
        {"in leaps that grow", {{0}, {25, 25, true}, {0}, {50, 25, true}, {0}, {50}, {0}, {25}}},
        {"years ahead for an evening",
            {{0}, {Year, Year, true}, {Year + 1, 1}, {2}, {12, 10}, {20, 8, true}, {44, 24, true}}},
        {"a year in the past at each start", {{0}, {-Year}, {10, 10}, {-Year}, {20, 10, true}, {-Year}, {34, 14}}},
        {"a clock that stays in the past", {{0}, {-Year}, {8 - Year, 8}, {20 - Year, 12, true}, {44 - Year, 24, true}}},
        {"an hour behind, and right again", {{0}, {-1}, {10, 10}}},
        {"two time zones in turn",
            {{8}, {8, 0, true, "AAA-12"}, {8.1, 0, false, "AAA12"}, {8.2, 0, false, "AAA-12"}, {8.3, 0, false, "AAA12"}}},
        {"east and home again", {{0}, {11, 11, true, "AAA-9"}, {34, 23, true, "AAA-9"}, {45, 11}, {68, 23, true}}},
        {"west over the date line", {{-12, 0, false, "AAA-9"}, {2, 14, false, "AAA8"}, {28, 26, true, "AAA8"}}},
        {"New Year's night", {{-16}, {-11.5, 4.5, true}, {-9, 2.5}, {-4.5, 4.5, true}, {0, 4.5}}},
    };
    for (auto& [what, steps] : cases) {
        std::filesystem::remove_all(folder + "/Storage");
        for (const Step& step : steps) {
            SCOPED_TRACE(std::string(what) + ", hour " + std::to_string(step.hour));
            setenv("TZ", step.zone, 1);
            WallClock::Set(Noon + int64_t(step.hour * 3600000));
            Start();
            const bool isFirst = &step == &steps[0];
            EXPECT_EQ(state->offlineProfit.IsOwed(), step.paid > 0);
            EXPECT_NEAR(double(state->offlineProfit.GetOfflineTimeSec()), step.paid * 3600, 1);
            EXPECT_EQ(EveryDayStorageKey::jokerTodaySuccessTimes.Get() == 0, step.isNewDay || isFirst);
            state->offlineProfit.OfflineAddMoney(false);
            EveryDayStorageKey::jokerTodaySuccessTimes.Set(1);
            state->main.SaveNow();
        }
    }
    setenv("TZ", "UTC", 1);
}

// The park itself earns while the window that pays for an absence waits for an answer.
TEST_F(Time, AnOpenParkIsNoAbsence)
{
    int welcomes = 0;
    Outside::welcomeBack = [&] { welcomes++; };
    int64_t now = Noon;
    auto passMinutes = [&](int minutes) {
        for (int i = 0; i < minutes * 2; i++) {
            WallClock::Set(now += 30000);
            Pass(1);
        }
    };
    auto away = [this] { return state->offlineProfit.GetOfflineTimeSec(); };
    Start();
    state->main.SaveNow();
    WallClock::Set(now += 12 * 60000);
    Start();
    EXPECT_EQ(away(), 720);
    passMinutes(180);
    state->main.SaveNow();
    Start();
    EXPECT_EQ(away(), 720);

    WallClock::Set(now -= 17 * 60000);                  // somebody sets the clock back
    Pass(1);
    WallClock::Set(now += 14 * 60000);
    Pass(1);
    EXPECT_TRUE(state->offlineProfit.IsOwed());
    EXPECT_EQ(away(), 720);

    EXPECT_EQ(welcomes, 0);
    WallClock::Set(now += 7 * 24 * 3600000ll);          // the machine slept, and the first thing that happens is a save
    state->main.SaveNow();
    Pass(1);
    EXPECT_EQ(welcomes, 1);
    EXPECT_EQ(away(), 720 + 7 * 24 * 3600 - 3 * 60);
    state->offlineProfit.OfflineAddMoney(false);
    Pass(1);
    EXPECT_FALSE(state->offlineProfit.IsOwed());

    WallClock::Set(now -= 3 * 3600000);                 // waiting times run on, and putting the clock right skips nothing
    EXPECT_TRUE(state->shop.TryGetEveryDayAdDiamond());
    EXPECT_EQ(state->shop.GetRestTimeOfDiamondAdCd(), 600);
    passMinutes(5);
    EXPECT_EQ(state->shop.GetRestTimeOfDiamondAdCd(), 300);
    WallClock::Set(now + 2 * 3600000);
    EXPECT_EQ(state->shop.GetRestTimeOfDiamondAdCd(), 300);
}

TEST_F(Time, AMorningBeginsADayInTheOpenPark)
{
    const DayCounter& jokes = EveryDayStorageKey::jokerTodaySuccessTimes;
    const int64_t Hour = 3600000, Day = 24 * Hour;
    Start();
    jokes.Set(3);
    auto passUntil = [this](int64_t time) {
        WallClock::Set(time);
        Pass(2);
    };
    passUntil(Noon + 18 * Hour);
    jokes.Add();                                        // a late one doesn't make the earlier ones last longer
    EXPECT_EQ(jokes.Get(), 4);
    passUntil(Noon + 19 * Hour);
    EXPECT_EQ(jokes.Get(), 0);

    passUntil(Noon + 3 * 365 * Day);                    // the clock is wrong for a while, then right again
    jokes.Set(2);
    EXPECT_TRUE(state->shop.TryGetEveryDayAdDiamond());
    passUntil(Noon + Day);
    EXPECT_LE(state->shop.GetRestTimeOfDiamondAdCd(), 600);
    passUntil(Noon + 2 * Day);
    EXPECT_EQ(jokes.Get(), 0);
    EXPECT_EQ(state->shop.GetRestTimeOfDiamondAdCd(), 0);
}

TEST_F(Time, WhatIsToldOnceADayIsKnownAfterARestart)
{
    int told = 0;
    AnalysisMgr::sink = [&](auto&&...) { told++; };
    for (int i = 0; i < 2; i++) {
        Start();
        AnalysisMgr::LogEventOnceADay("GamePlay_OpenHuntWindow");
        state->main.SaveNow();
    }
    EXPECT_EQ(told, 1);
    EXPECT_TRUE(DayCounter("analysisOpenHuntWindow").IsMarked());
}

}
