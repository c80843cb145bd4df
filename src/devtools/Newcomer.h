#pragma once

#include "engine/Geometry.h"

#include <optional>

// Where an obedient player taps: on the story, where the finger points, anywhere when invited to, or otherwise beside the
// window in front. In canvas units; none when nothing asks for a tap.
std::optional<Vec2> FindWhatToTap();

bool TapAsTold();                                       // false when nothing asks for a tap
