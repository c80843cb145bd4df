#pragma once

#include "engine/Clock.h"
#include "state/DayCounter.h"
#include "state/EveryDayStorageDataHandler.h"

// Somebody greets who comes back, each day another one, and once. Then all keep to their pauses, and bubbles are
// gathered again.
enum class Greeter { Bus, Balloon, Parade, Deer };

constexpr float GreetingPause = 20;

inline bool GreetsToday(Greeter greeter)
{
    WallClock::Local now = WallClock::Now();
    int day = now.hour < EveryDayStorageDataHandler::FirstHour ? now.dayOfYear - 1 : now.dayOfYear;
    return day % 4 == int(greeter) && !EveryDayStorageKey::hasGreetedToday.IsMarked();
}
