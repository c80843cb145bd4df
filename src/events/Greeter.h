#pragma once

#include "engine/Clock.h"

// Somebody greets who comes back, each day another one. Then all keep to their pauses, and bubbles are gathered again.
enum class Greeter { Bus, Balloon, Parade, Deer };

constexpr float GreetingPause = 20;

inline bool GreetsToday(Greeter greeter) { return WallClock::Now().dayOfYear % 4 == int(greeter); }
