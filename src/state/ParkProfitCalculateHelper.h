#pragma once

#include "core/BigNumber.h"

namespace ParkProfitCalculateHelper
{
    // What the park's prices and arrivals promise, in coins a minute: the yardstick of nearly every reward. Praise,
    // adverts and privileges are not in it.
    BigNumber GetEveryMinuteProfit();

    // By what praise and the resident advert multiply the payments of guests.
    float GetCurProfitRate();
}
