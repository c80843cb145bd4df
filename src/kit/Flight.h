#pragma once

#include "engine/Moves.h"

// From where a node stands to a point of its parent, in a bow: `bend` is how far the middle of the way lies off the
// straight line. It gathers speed and is fastest where it arrives.
TweenPtr Fly(Node& node, Vec2 to, float seconds, Vec2 bend = {}, TweenOptions options = {});

// To the left or right of a way by a share of its length.
Vec2 Aside(Vec2 way, float share);
