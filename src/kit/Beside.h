#pragma once

#include "engine/Text.h"

// Things keep their place beside what can grow: a number gets a digit, a guest a hat, a word another language. They go
// by what is seen of their neighbour, in every frame. Both have the same parent.
//
//     StandBeside(arrow, Side::Left, total.GetNode());
//     EndBefore(label, value.GetNode());

enum class Side { Left, Right, Above, Below };

void StandBeside(Node& thing, Side side, Node& neighbour, float gap = 10);
void EndBefore(Text& text, Node& neighbour, float gap = 14);      // a text aligned left gets the room up to there

// What is seen of a node and all below it, in the coordinates of its parent
Box GetSeen(const Node& node);
