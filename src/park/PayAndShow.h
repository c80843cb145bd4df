#pragma once

#include "core/BigNumber.h"
#include "core/ParkIds.h"
#include "engine/Geometry.h"
#include "engine/Signal.h"

class Guest;

// A guest pays for one use of a building or device, and the player sees it: coins fly, and what is paid at once stands
// above them. Places that keep their coins until they are collected show only the coins.
BigNumber PayAndShow(parkObjIdEnum object, const Guest& guest, Vec2 position);

// Raised after each payment, with the place and the amount.
inline Signal<parkObjIdEnum, BigNumber> interactCompleteEvent;
