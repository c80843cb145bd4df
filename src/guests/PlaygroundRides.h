#pragma once

#include "core/ParkIds.h"
#include "engine/Routine.h"

class Guest;

// A guest who stands beside a rocking horse, the slide or the swing takes a turn on it, and stands on the snow again
// afterwards. The slide ignores `seconds`.
Routine TakeRide(Guest& guest, parkObjIdEnum ride, float seconds);
