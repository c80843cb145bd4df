#pragma once

#include "core/ParkIds.h"

#include <string>

class Node;
class ParkObject;

// The resort as it stands in the scene. Below the park's node are the ground, the scenery and the objects; those of a
// zone that can be closed stand in a container with the name of the zone.
void BuildPark(Node& park);

// A building or device by its id, other things by their name on the map, one of several by its part. None when it is
// not there.
ParkObject* FindParkObject(parkObjIdEnum id, int part = 0);
ParkObject* FindParkObject(const std::string& drawing, int part = 0);
