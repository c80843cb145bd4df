#pragma once

#include "engine/Routine.h"

class Node;

// How it all began, told once before the first guest comes: a winter night, an old photo that the player rubs clean, and
// a morning. It covers everything on the canvas, and goes on by itself if nobody touches it.
Routine PlayPlot(Node& canvas);
