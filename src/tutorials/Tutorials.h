#pragma once

#include "engine/Routine.h"
#include "engine/Signal.h"

#include <vector>

class Guide;

// A tutorial is a routine that leads the player through something from beginning to end. What it changes in the park is
// put back by guards in its local variables.
struct Tutorial
{
    const char* key;                                    // saved once the tutorial is passed
    Routine (*play)(Guide& guide);
    Signal<>* event = nullptr;                          // after which it may be due; none: played right after the start
    bool (*isDue)() = nullptr;                          // none: due only at the event itself
    Signal<>* over = nullptr;                           // raised when the tutorial ends, even if it failed
};

extern const std::vector<Tutorial> Tutorials;

// A newcomer's first minutes: a guest comes, and the slope is closed; it opens; it gets its belt; the mascot waves.
Routine Newer1(Guide& guide);
Routine Newer2(Guide& guide);
Routine Newer3(Guide& guide);
Routine Newer4(Guide& guide);

// What comes later, each when it is due
Routine QuickUpgrade(Guide& guide);
Routine BadBehaviour(Guide& guide);
Routine Praise(Guide& guide);
Routine Evaluation(Guide& guide);
Routine MaterialGather(Guide& guide);
Routine Orders(Guide& guide);
Routine TreasureHunt(Guide& guide);
Routine SnowSculpture(Guide& guide);
Routine Christmas(Guide& guide);
Routine FirstSchoolBus(Guide& guide);
Routine HotSell(Guide& guide);
Routine LuckyDeer(Guide& guide);

// Mitten's thanks at the end of a long way
Routine LastTask(Guide& guide);
Routine AllBuilt(Guide& guide);
Routine ParkComplete(Guide& guide);
