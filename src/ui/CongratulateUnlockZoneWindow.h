#pragma once

#include "core/ParkIds.h"

// What a new area brings: the new ticket price, buildings and devices.
void ShowCongratulateUnlockZone(parkObjIdEnum zone);
