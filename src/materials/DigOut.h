#pragma once

#include "engine/Node.h"
#include "engine/Routine.h"

class ParkObject;

// Digs a building out of the snow before the player's eyes: its locked look disappears, and its first look takes over.
Routine DigOut(ParkObject& building, Ref<Node> lockedLook);
