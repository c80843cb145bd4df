#pragma once

#include "engine/Geometry.h"

#include <optional>

// What somebody taps who does as he is told: the story, where the finger points, an invitation to tap anywhere, or else
// beside the window in front. On the canvas; none when nothing asks for a tap.
std::optional<Vec2> FindWhatToTap();

bool TapAsTold();                                       // false when nothing asks for it
