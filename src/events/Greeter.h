#pragma once

#include "engine/Clock.h"

// Somebody greets who comes back: one day the school bus, the next day the balloon. Then both keep to their pauses.
enum class Greeter { Bus, Balloon };

inline float FirstPause(Greeter greeter, float pause)
{
    constexpr float Soon = 20;
    return WallClock::Now().dayOfYear % 2 == int(greeter) ? Soon : pause;
}
