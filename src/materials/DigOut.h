#pragma once

#include "engine/Node.h"
#include "engine/Routine.h"

class ParkObject;

// Builds before the player's eyes what lay under snow: its locked look goes, and it stands there in the first one.
Routine DigOut(ParkObject& building, Ref<Node> lockedLook);
