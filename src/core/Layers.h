#pragma once

#include "engine/Enum.h"
#include "engine/Node.h"

// What is drawn over what, from back to front.
NAMED_ENUM(Layer, GameSceneBottom, Game, GameSceneTop0, GameSceneTop, GameSceneTop1, UI, UIEffect, Top)

inline Sorting On(Layer layer, int order = 0) { return {int(layer), order}; }

// In the park, things lower on the screen are drawn in front of those further up.
inline int OrderAt(float y) { return int(y * -1000); }
