#pragma once

#include "engine/Geometry.h"

#include <string>

// The park answers taps on what has no use of its own.

void KnockAt(Vec2 world);                               // it gives way and springs back

// What is still closed says what opens it; none when enough experience is there.
void SayWhatOpens(const std::string& name, int exp);
