#pragma once

#include "engine/Geometry.h"
#include "engine/Routine.h"

// A finger for a new player whose task is out of reach: on the upgrades if another one is payable, else on coins that lie
// there for the taking, or on Mitten, who calls more guests. The view goes to him if the player left it where it was.
void PointAtWhatHelps(Vec2 lastView);

class GameUI;
Routine GoToMascot(GameUI& ui);                         // the view, and a finger on his belly
