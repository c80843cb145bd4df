#pragma once

#include "engine/Geometry.h"
#include "engine/Routine.h"

// Points a finger at what helps a new player whose task is out of reach: at the upgrades if something else can be bought,
// otherwise at coins that lie there for the taking, or at Mitten, who calls more guests. The view goes to him if the
// player left it where it was.
void PointAtWhatHelps(Vec2 lastView);

class GameUI;
Routine GoToMascot(GameUI& ui);                         // moves the view to Mitten, with a finger on his belly
