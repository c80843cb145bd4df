#pragma once

#include "engine/Clock.h"

#include <string>

// Times as text, and the date. Code that measures time asks the Calendar.
namespace DateUtil
{
    inline int GetDayOfYear() { return WallClock::Now().dayOfYear; }

    std::string SecToFormatMinStr(int totalSec);        // 01:05, 100:00
    std::string SecToFormatHourStr(int totalSec);       // 01:02:05
    std::string SecToFormatHourAndMinStr(int totalSec); // 10:00
    std::string MinToWords(int totalMin);               // 45 min, 2 h, 2 h 10 min
}
