#pragma once

#include "engine/Geometry.h"

#include <string>

class Node;

// What shines in windows and around them, put as in Place.h.

Node& PutRays(Node& parent, Vec2 at, float scale, const std::string& picture = "rays_gold");          // they turn
Node& PutGarland(Node& parent, Vec2 at, float scale = 1, const std::string& style = "Christmas");     // its lights blink in turn
Node& PutLamps(Node& parent, Vec2 leftMiddle, float width, int count, float seconds);  // they blink in turn, every `seconds`
