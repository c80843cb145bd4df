#pragma once

#include "engine/Routine.h"

class Node;

// Players tap quickly: again and again in one place, twice where once is enough, with both thumbs. What appears under a
// finger meanwhile is not what they mean to tap: they would buy, answer or close it before they have seen it. So a
// finger that was tapping must rest for a moment before it can tap what is new there.
//
// Windows take care of this when they open and when they close. Code that changes anything else where players tap calls
// IgnoreQuickTaps at that moment. The other functions are for special cases.

// All times of this rule, in seconds
namespace TapTime
{
    inline constexpr float Double = .4f;                // taps that follow one another within this time are quick ones
    inline constexpr float Insists = 1.2f;              // players who tap on this long, through words or after a show, mean it

    struct Rest { float seconds, longest; };            // how long a finger must rest; when its taps count even if it doesn't
    inline constexpr Rest Usual{Double, 3}, AfterShow{Double, Insists}, BeforeLoss{1, 10};

    // How long it takes until any taps count
    inline constexpr float AskedFor = .3f, Unasked = .5f;               // in a window that a tap has opened; in any other
    inline constexpr float NextWords = .25f, FirstLook = .6f;           // where a tap anywhere goes on to the next step
    inline constexpr float Leave = .5f;                 // for quick taps beside a list over the park, which close it
}

// ---- called when something changes

void IgnoreQuickTaps(TapTime::Rest rest = TapTime::Usual);
void IgnoreSecondTap();         // a tap anywhere has gone one step on: the other thumb, perhaps already down, goes no further
void IgnoreSameFinger();        // this finger has done all there was to do here, but taps of the other thumb still count
void IgnoreAllTaps(Node& window, float seconds);

// ---- for what is closed by a tap anywhere, or beside it

Routine QuickTapsOver(float seconds);                   // over after so many seconds, or a little later while quick taps go on
bool MeansToLeave(double cameAt);                       // whether this tap is meant to close what appeared at that time

void WatchFingers(Node& layer);                         // all of the above needs it; the interface calls it once
