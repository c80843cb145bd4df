#pragma once

#include "engine/Text.h"

// Keeps things in place beside a neighbour that can grow: a number gets a digit, a guest a hat, a word is longer in
// another language. They follow the visible part of the neighbour in every frame. Both have the same parent.
//
//     StandBeside(arrow, Side::Left, total.GetNode());
//     EndBefore(label, value.GetNode());

enum class Side { Left, Right, Above, Below };

void StandBeside(Node& thing, Side side, Node& neighbour, float gap = 10);
void EndBefore(Text& text, Node& neighbour, float gap = 14);      // a left-aligned text gets the room up to the neighbour

// The visible area of a node and all below it, in the coordinates of its parent
Box GetSeen(const Node& node);
