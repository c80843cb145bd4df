#pragma once

#include "engine/Clock.h"

// Somebody greets who comes back: one day the school bus, the next day the balloon. Then both keep to their pauses.
enum class Greeter { Bus, Balloon };

constexpr float GreetingPause = 20;

inline bool GreetsToday(Greeter greeter) { return WallClock::Now().dayOfYear % 2 == int(greeter); }
