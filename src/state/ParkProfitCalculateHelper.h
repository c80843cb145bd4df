#pragma once

#include "core/BigNumber.h"

// What guests pay, reckoned from the rows of what stands in the park. Whoever needs an income asks here.
namespace ParkProfitCalculateHelper
{
    // What the park's prices and arrivals promise, in coins a minute: the yardstick of nearly every reward, which players
    // see. Praise, adverts, privileges and the playground come on top of it.
    BigNumber GetEveryMinuteProfit();

    // What comes into the purse, reckoned from the way visits are drawn, with praise, adverts and VIP of the moment.
    double GetPaidPerVisit();                           // on average
    double GetPaidPerMinute();                          // as far as gates and rental keep up

    // By what praise and the resident advert multiply the payments of guests.
    float GetCurProfitRate();
}
