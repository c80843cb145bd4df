#pragma once

#include "engine/Clock.h"

#include <string>

// The wall clock and times as text. Day, year and hour are those of the player's own time zone.
namespace DateUtil
{
    inline int64_t GetTimestamp() { return WallClock::UtcSeconds(); }
    // Since a saved moment. One later than now comes from a wrong clock and becomes now: nobody waits for a far day.
    int64_t SecondsSince(int64_t& moment);
    inline int GetDayOfYear() { return WallClock::Now().dayOfYear; }

    std::string SecToFormatMinStr(int totalSec);        // 01:05, 100:00
    std::string SecToFormatHourStr(int totalSec);       // 01:02:05
    std::string SecToFormatHourAndMinStr(int totalSec); // 10:00

    // Has the clock reached this hour since a moment? A new year always counts as passed.
    bool CheckIsTimePassTargetOclock(int lastDay, int lastHour, int oClock, int yearOfLastDay);
}
