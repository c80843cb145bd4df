#pragma once

#include "engine/Geometry.h"

#include <string>

class ParkObject;
struct ZoneConfig;

// How the park answers taps on things that have no use of their own

const ParkObject* FindSeenAt(Vec2 world);               // the frontmost thing drawn there that answers taps
void KnockAt(const ParkObject& object);                 // gives way and springs back; in a closed area, also says what opens it

// Tells the player how much experience opens a closed place. With enough of it, an area's message names the Upgrade
// button, and other places say nothing.
void SayWhatOpens(const ZoneConfig& zone);
void SayWhatOpens(const std::string& name, int exp);
