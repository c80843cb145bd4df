/*
 * Turns non-negative seconds and minutes into padded clock text or localized words, cutting
 * leftovers instead of rounding.
 */
#include "core/DateUtil.h"

#include "core/LocalizationMgr.h"

namespace DateUtil {

static std::string TwoDigits(int number)
{
    // Pads but doesn't shorten, so 100 stays "100".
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
    // 3725 seconds are 62 whole minutes, and 62 % 60 leaves 2, giving "01:02".
    return TwoDigits(totalSec / 3600) + ":" + TwoDigits(totalSec / 60 % 60);
}

std::string MinToWords(int totalMin)
{
    std::string hours = std::to_string(totalMin / 60), rest = std::to_string(totalMin % 60);
    // Full hours drop the minutes: 120 uses Unit_Hour, 130 uses Unit_HourAndMin with 2 and 10.
    return totalMin < 60 ? GetText("Unit_MinNoAdd", {rest})
        : totalMin % 60  ? GetText("Unit_HourAndMin", {hours, rest})
                         : GetText("Unit_Hour", {hours});
}

}
