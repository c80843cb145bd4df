#pragma once

#include "engine/Button.h"

// A finger that taps on a button, until the player does, the time is over or the button is gone.
void PointAt(Button& button, float seconds = 5);
