#pragma once

#include "core/ParkIds.h"
#include "ui/Lift.h"

#include <vector>

// Buying what the park then shows: the windows close, the camera goes there and comes back.

void BuyZone(parkObjIdEnum zone);                       // then its congratulation follows
void BuyProperty(parkObjIdEnum building, PropertyIdEnum property);

std::vector<Lift> LiftBuilding(parkObjIdEnum building);             // out of a veil, with all its parts

// The stars of a building, with the one that it has just got, in the middle of a node.
constexpr float StarsSeconds = 1.6f;
void ShowStars(Node& parent, parkObjIdEnum building, PropertyIdEnum property);
