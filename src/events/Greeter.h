#pragma once

#include "state/Calendar.h"
#include "state/DayCounter.h"

// Somebody greets who comes back, each day another one, and once. Then all keep to their pauses, and bubbles are
// gathered again.
enum class Greeter { Bus, Balloon, Parade, Deer };

constexpr float GreetingPause = 20;

inline bool GreetsToday(Greeter greeter)
{
    return Calendar::GetToday() % 4 == int(greeter) && !EveryDayStorageKey::hasGreetedToday.IsMarked();
}
