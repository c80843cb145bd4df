#pragma once

#include "engine/Moves.h"
#include "engine/Text.h"

#include <functional>
#include <string>

// How things of the interface move. Each leaves its node as it found it.

TweenPtr Pop(Node& node, float delay = 0);              // appears from nothing, with a little too much swing
void Settle(Node& node, float delay = 0);               // drops a little into its place
void Shake(Node& node);                                 // no, not yet
void Flash(Node& node);                                 // white for a moment: bought
void Breathe(Node& node);                               // for the one offer of a window
void Bob(Node& node, float phase = 0);                  // up and down for ever; each thing with its own phase
void Pulse(Node& node, bool on, float size = 1.2f);     // larger and back again, as long as it is on
void Swell(Node& node);                                 // once larger and back: something arrived
void Squash(Node& node);                                // flatter and back: touched

// The text counts from one number to the other, written by `write`.
TweenPtr CountUp(Text& text, double from, double to, std::function<std::string(double)> write);

// Windows open with a swing and shrink away quickly.
void GrowOpen(Node& body);
void ShrinkAway(Node& body, std::function<void()> then);
