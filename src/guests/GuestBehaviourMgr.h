#pragma once

#include "guests/GuestData.h"

// What a new guest will do in the resort: two to four things that are open, at least one of them a run on skis, framed
// by ticket, rental and the way home, with the changing rooms and belt rides between them.
namespace GuestBehaviourMgr
{
    Itinerary GetEnableRandomBehaviorList();            // what can be drawn now
    void InitGuestBehaviourData(GuestData& guestData);
    void InitBadBehaviourGuestBehaviourData(GuestData& guestData, GuestBehaviorEnum badBehaviour);

    // The steps of it
    Itinerary GetBehaviourListByNum(Itinerary enabled, int num);
    Itinerary AddFixedEventInToList(Itinerary list);
    Itinerary TryAddConnectEventToList(Itinerary list);

    // Repairs under way, when a queue is full. The phase is the present entry, and stays it when others go.
    void FixSkiHighBehaviourToSkiLowCauseQueueIsFull(Itinerary& list);
    void FixSkiLowWhenSkiLowBeltQueueFull(Itinerary& list, int& phase);
    void RemoveFallBadBehaviourIfQueueFull(Itinerary& list, int phase);
}
