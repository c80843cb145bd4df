#pragma once

#include "core/ParkIds.h"

#include <string>

class Node;
class ParkObject;

// The resort as it stands in the scene. Below the park's node are the ground, the scenery and the objects; those of a
// zone that can be closed are in a container named after the zone.
void BuildPark(Node& park);

// Finds a building or device by its id, and other things by their name on the map; `part` tells several of a kind
// apart. Null when there is none.
ParkObject* FindParkObject(parkObjIdEnum id, int part = 0);
ParkObject* FindParkObject(const std::string& drawing, int part = 0);
