#pragma once

#include "engine/Geometry.h"
#include "engine/Routine.h"

class Node;

// A star flies across the canvas and is there when the routine ends. A new star of the resort first shows itself in the
// middle, then takes a higher way.
Routine FlyPraiseStar(Node& canvas, Vec2 from, Vec2 to, bool isNewStar);
