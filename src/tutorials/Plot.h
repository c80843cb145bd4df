#pragma once

#include "engine/Routine.h"

class Node;

// How it all began, told once before the first guest comes: a winter night, an old photo that the player rubs clean, and
// a morning. It lies over everything on the canvas, and goes on by itself where nobody touches it.
Routine PlayPlot(Node& canvas);
