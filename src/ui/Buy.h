#pragma once

#include "core/ParkIds.h"

// Buying what the park then shows: the windows close, and the camera goes there and comes back.

void BuyZone(parkObjIdEnum zone);                       // then its congratulation follows
void BuyProperty(parkObjIdEnum building, PropertyIdEnum property);
