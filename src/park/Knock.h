#pragma once

#include "engine/Geometry.h"

#include <string>

class ParkObject;

// The park answers taps on what has no use of its own.

const ParkObject* FindSeenAt(Vec2 world);               // what can be tapped or knocked at, by its drawing
void KnockAt(const ParkObject& object);                 // it gives way and springs back

// What is still closed says what opens it; none when enough experience is there.
void SayWhatOpens(const std::string& name, int exp);
