#include "core/DateUtil.h"

namespace DateUtil {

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

}
