#pragma once

#include "engine/Geometry.h"

#include <string>

class ParkObject;
struct ZoneConfig;

// The park answers taps on what has no use of its own.

const ParkObject* FindSeenAt(Vec2 world);               // what can be tapped or knocked at, by its drawing
void KnockAt(const ParkObject& object);                 // it gives way and springs back; in a closed area it says what opens that

// What is still closed says what opens it. With enough experience, areas name the Upgrade button, and others say nothing.
void SayWhatOpens(const ZoneConfig& zone);
void SayWhatOpens(const std::string& name, int exp);
