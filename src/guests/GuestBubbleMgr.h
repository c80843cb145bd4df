#pragma once

#include "engine/Geometry.h"
#include "engine/Routine.h"
#include "engine/Signal.h"
#include "state/GuestBubbleEventDataHandler.h"

class TapArea;
class Visit;

// Some guests carry a bubble, from their first pleasure in the resort on. Whoever taps on it gets some coins, a little
// praise, or an answer. The fewer carry one, the likelier the next guest does.
namespace GuestBubbleMgr
{
    GuestBubbleEnum ShouldShowGuestBubbleWhenGenGuest();        // of a guest that comes now
    void AfterPleasure(Visit& visit);                   // its bubble comes out, if it carries one
    Routine StartGuestBubble(Visit& visit);             // until it is tapped

    // A bubble that can be tapped, if there is one: those of events come first.
    TapArea* GetActiveBubbleGuest();
    TapArea* GetActiveBubble(GuestBubbleEnum kind);
    void GoTo(TapArea& bubble);                         // leads the player there, with a finger on it

    // Those of events, airplane and publicity, are carried by the next guests who come.
    void Show(GuestBubbleEnum bubble);
    int GetBubbleNum(GuestBubbleEnum bubble);           // carried, or still to come
    void TellRemoved(GuestBubbleEnum bubble);           // tapped, or its guest has gone
    inline Signal<GuestBubbleEnum, Vec2> collected;     // one of them, with its place in the park
}
