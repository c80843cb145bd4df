#pragma once

#include "Instruments.h"
#include "Studio.h"

// What several effects are made of.

// Effects play at any moment of any track, so they use these notes, which suit nearly every chord near F major. Up means
// gained, down means closed or refused.
constexpr double C4 = 60, D4 = 62, G4 = 67, A4 = 69, C5 = 72, D5 = 74, G5 = 79, A5 = 81, C6 = 84, D6 = 86, G6 = 91,
                 A6 = 93, C7 = 96;

// A drop that slides from one pitch, in hertz, to another.
Wave Pop(double from, double to, double ring, double level);
// Snow, paper, breath.
Wave Air(Random& random, const Puff& puff, double level);
// A small gold coin: a clear note and the short clink of its rim.
Wave Coin(Random& random, double pitch, double force);

// The first notes of the park's tune, in their rhythm: A - - G - D - -. Returns when the next one would come.
double AddCall(Sound& sound, Random& random, double at, double eighth, double force);
// The same, answered by a whole chord and its glitter: the great moments of the park.
void AddTriumph(Sound& sound, Random& random, double at);
void AddRoom(Sound& sound, double seconds, double decibels);
// Ends the sound after so many seconds, whatever still rings, with a fade before that.
void End(Sound& sound, double seconds, double fade = .08);
