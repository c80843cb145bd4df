#include "core/DateUtil.h"

#include <algorithm>

namespace DateUtil {

int64_t SecondsSince(int64_t& moment)
{
    moment = std::min(moment, GetTimestamp());
    return GetTimestamp() - moment;
}

static std::string TwoDigits(int number)
{
    return (number < 10 ? "0" : "") + std::to_string(number);
}

std::string SecToFormatMinStr(int totalSec)
{
    return TwoDigits(totalSec / 60) + ":" + TwoDigits(totalSec % 60);
}

std::string SecToFormatHourStr(int totalSec)
{
    return SecToFormatHourAndMinStr(totalSec) + ":" + TwoDigits(totalSec % 60);
}

std::string SecToFormatHourAndMinStr(int totalSec)
{
    return TwoDigits(totalSec / 3600) + ":" + TwoDigits(totalSec / 60 % 60);
}

bool CheckIsTimePassTargetOclock(int lastDay, int lastHour, int oClock, int yearOfLastDay)
{
    WallClock::Local now = WallClock::Now();
    if (yearOfLastDay != now.year)
        return yearOfLastDay < now.year;
    if (lastDay == now.dayOfYear)
        return lastHour < oClock && now.hour >= oClock;
    if (lastDay == now.dayOfYear - 1)
        return lastHour < oClock || now.hour >= oClock;
    return lastDay < now.dayOfYear;
}

}
