#pragma once

#include "core/BigNumber.h"
#include "core/ParkIds.h"
#include "engine/Geometry.h"
#include "engine/Signal.h"

class Guest;

// A guest pays for one use of a building or device, and the player sees it: coins fly, with the amount above them. Most
// places that keep their coins until the player collects them show no amount.
BigNumber PayAndShow(parkObjIdEnum object, const Guest& guest, Vec2 position);

// Raised after each payment, with the place and the amount.
inline Signal<parkObjIdEnum, BigNumber> interactCompleteEvent;
