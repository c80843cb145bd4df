#pragma once

#include "core/BigNumber.h"

// What guests pay, worked out from the table rows of what stands in the park. All code that needs an income asks here.
namespace ParkProfitCalculateHelper
{
    // The coins a minute that the park's prices and arrivals promise. Players see this number, and nearly every reward
    // is measured by it. Praise, adverts, privileges and the playground come on top of it.
    BigNumber GetEveryMinuteProfit();

    // What is really earned, worked out from the way visits are drawn, with the current praise, adverts and VIP.
    double GetPaidPerVisit();                           // on average
    double GetPaidPerMinute();                          // as far as gates and rental keep up

    // The factor by which praise and the resident advert multiply the payments of guests.
    float GetCurProfitRate();
}
