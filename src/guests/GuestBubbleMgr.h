#pragma once

#include "engine/Geometry.h"
#include "engine/Routine.h"
#include "engine/Signal.h"
#include "state/GuestBubbleEventDataHandler.h"

class TapArea;
class Visit;

// Some guests carry a bubble, which comes out after the first thing that they do beyond the rental desk. A tap on it
// brings some coins, a little praise, or a few words. The fewer guests carry one, the likelier the next one does.
namespace GuestBubbleMgr
{
    GuestBubbleEnum ShouldShowGuestBubbleWhenGenGuest();        // for a guest who comes now
    void AfterPleasure(Visit& visit);                   // the guest's bubble comes out, if there is one
    Routine StartGuestBubble(Visit& visit);             // until it is tapped

    // A bubble that can be tapped, if there is one: those of events come first.
    TapArea* GetActiveBubbleGuest();
    TapArea* GetActiveBubble(GuestBubbleEnum kind);
    void GoTo(TapArea& bubble);                         // moves the view there, and points at it

    // Those of events, airplane and publicity, are carried by the next guests who come.
    void Show(GuestBubbleEnum bubble);
    int GetBubbleNum(GuestBubbleEnum bubble);           // carried, or still to come
    void TellRemoved(GuestBubbleEnum bubble);           // tapped, or its guest has gone
    inline Signal<GuestBubbleEnum, Vec2> collected;     // one of them, with its place in the park
}
