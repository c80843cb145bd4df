#pragma once

#include "engine/Moves.h"

// Flies a node from where it stands to a point of its parent, in a curve: `bend` is how far the middle of the way lies
// off the straight line. Unless an ease is given, it gathers speed and is fastest when it arrives.
TweenPtr Fly(Node& node, Vec2 to, float seconds, Vec2 bend = {}, TweenOptions options = {});

// A `bend` to the left of a way by a share of its length; to the right if the share is negative.
Vec2 Aside(Vec2 way, float share);
