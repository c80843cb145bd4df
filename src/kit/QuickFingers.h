#pragma once

#include "engine/Routine.h"

class Node;

// Players tap quickly: on and on in one place, twice where once is enough, with both thumbs. What has come under a finger
// meanwhile is not what they mean: they would buy, answer or close it before they see it. So a finger that was tapping
// must rest for a moment before it taps what is new there.
//
// Windows see to it by themselves, when they open and when they close. Whoever changes something else where players tap
// calls IgnoreQuickTaps at that moment. The other functions are for special cases.

// All times of this rule, in seconds
namespace TapTime
{
    inline constexpr float Double = .4f;                // taps that follow one another within it are quick ones
    inline constexpr float Insists = 1.2f;              // who still taps on through words, or after a show, means what is there

    struct Rest { float seconds, longest; };            // of a finger, and when its taps count although it never rested
    inline constexpr Rest Usual{Double, 3}, AfterShow{Double, Insists}, BeforeLoss{1, 10};

    // Until taps count at all
    inline constexpr float AskedFor = .3f, Unasked = .5f;               // in a window that a tap has opened, or none
    inline constexpr float NextWords = .25f, FirstLook = .6f;           // where a tap anywhere goes on
    inline constexpr float Leave = .5f;                 // beside a list over the park, among quick ones
}

// ---- called when something changes

void IgnoreQuickTaps(TapTime::Rest rest = TapTime::Usual);
void IgnoreSecondTap();         // a tap anywhere went one step on: the other thumb, maybe down already, goes no further
void IgnoreSameFinger();        // this finger has done all there was to do: the other thumb goes on with its own
void IgnoreAllTaps(Node& window, float seconds);

// ---- asked by what a tap anywhere, or beside it, ends

Routine QuickTapsOver(float seconds);                   // after so many seconds, and a little later for who taps on
bool MeansToLeave(double cameAt);                       // whether this tap closes what came at that time

void WatchFingers(Node& layer);                         // from now on, for all of the above; the interface does it
