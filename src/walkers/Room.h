#pragma once

#include "engine/Geometry.h"

// How far somebody who walks straight there can keep to the right before touching what stands in the park, in units of
// the ground; 0 where it passes between two things.
float RoomBeside(Vec2 from, Vec2 to);
