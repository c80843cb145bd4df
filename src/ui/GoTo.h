#pragma once

#include "core/ParkIds.h"
#include "engine/Routine.h"

#include <string>

class GameUI;

// Something that can be bought: a level of a device, a property of a building, or a zone.

std::string PictureOfPurchase(parkObjIdEnum id, int level = 1);

// Opens the window where it is bought, with a finger on its button if the player can pay.
Routine GoToPurchase(GameUI& ui, parkObjIdEnum id, int level, PropertyIdEnum property = PropertyIdEnum::None);
