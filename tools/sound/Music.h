#pragma once

#include "Score.h"

// The tracks, each a score. All stand in F major or next to it and grow from one cell: a step and a fourth in the
// same direction, up (C D G, the lift) or down (A G D, the run).

// The tune that everybody hums. It returns in every track, turned a little where the chords want it.
inline constexpr const char* parkTune =
    "A5 - - G5 - D5 - - | - - . . . C5 - E5 | F5 - - D5 - A4 - - | D5 - - - - . . . |"
    "A5 - - G5 - D5 - - | - - . C5 - E5 - G5 | A5 - - F5 - D5 - - | G5 - - - - . . .";

// ParkMusic.cpp
void Origin(Song&);
void Afternoon(Song&);
void Plot(Song&);
void HotSellBgm(Song&);

// ChristmasMusic.cpp
void Christmas1Bgm(Song&);
void Christmas2Bgm(Song&);
void Christmas3Bgm(Song&);

// GamesMusic.cpp
void WinterOlympics(Song&);
void TreasureHunter(Song&);
