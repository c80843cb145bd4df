#pragma once

#include "engine/Moves.h"
#include "engine/Text.h"

#include <functional>
#include <string>

// How things in the interface move. Each movement leaves its node as it found it.

TweenPtr Pop(Node& node, float delay = 0);              // grows from nothing, a little beyond its size and back
void Settle(Node& node, float delay = 0);               // drops a little into its place
void Shake(Node& node);                                 // says "no" or "not yet"
void Flash(Node& node);                                 // white for a moment, when something was bought
void Breathe(Node& node);                               // slowly larger and back, on the one offer of a window
void Bob(Node& node, float phase = 0);                  // up and down for ever; each thing with its own phase
void Pulse(Node& node, bool on, float size = 1.2f);     // larger and back again, as long as it is on
void Swell(Node& node);                                 // once larger and back: something arrived
void Squash(Node& node);                                // flatter and back: touched

// The text counts from one number to the other, written by `write`.
TweenPtr CountUp(Text& text, double from, double to, std::function<std::string(double)> write);

// Windows open with a swing and shrink away quickly.
void GrowOpen(Node& body);
void ShrinkAway(Node& body, std::function<void()> then);
