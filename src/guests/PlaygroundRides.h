#pragma once

#include "core/ParkIds.h"
#include "engine/Routine.h"

class Guest;

// A guest who stands beside a rocking horse, the slide or the swing takes its turn there, and stands on the snow again.
// The slide takes as long as it takes.
Routine TakeRide(Guest& guest, parkObjIdEnum ride, float seconds);
