#pragma once

#include "core/ParkIds.h"
#include "engine/Routine.h"
#include "kit/Lift.h"

#include <vector>

class Delivery;

// Buying what the park then shows: the windows close, the camera goes there and comes back.

void BuyZone(parkObjIdEnum zone);                       // then its congratulation follows
void BuyProperty(parkObjIdEnum building, PropertyIdEnum property);

std::vector<Lift> LiftBuilding(parkObjIdEnum building);             // out of a veil, with all its parts

// The star that a building has just got, and the experience that it brings.
Routine ShowNewStar(Node& page, parkObjIdEnum building, PropertyIdEnum property, Delivery shields);
