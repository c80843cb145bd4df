#pragma once

#include "core/ParkIds.h"

#include <string>

class Button;

// A building with its stars, its values, and a row for everything that can be upgraded about it.
void ShowBuildingDetail(parkObjIdEnum building);

std::string PictureOfBuilding(parkObjIdEnum building);  // in its present look

// The button of a property in the open window, scrolled into view; none when it is not there.
Button* GetUpgradeBtnOfProperty(PropertyIdEnum property);
