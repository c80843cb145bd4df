#pragma once

#include "engine/Geometry.h"

// How far somebody who walks straight from one point to the other can keep to the right without touching what stands in
// the park, in units of the ground; 0 when something is in the way or close to its right.
float RoomBeside(Vec2 from, Vec2 to);
