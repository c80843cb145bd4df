#pragma once

#include "state/Outside.h"

// Tells the player what happened to his save, and how the game goes on.
void ShowMishap(Mishap mishap);
