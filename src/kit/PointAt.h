#pragma once

#include "engine/Button.h"

// Where a finger points on a button, measured from its upper left corner: beside the words of a wide one
Vec2 PlaceForFinger(const Node& button);

// A finger that taps on a button, until the player does, the time is over or the button is gone.
void PointAt(Button& button, float seconds = 5);

// The same in the park, at a point above the foot of a thing, until `done`.
void PointAt(Node& thing, Vec2 at, Signal<>& done, float seconds = 5);
