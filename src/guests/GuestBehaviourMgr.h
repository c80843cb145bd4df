#pragma once

#include "guests/GuestData.h"

// What a new guest will do in the resort: two to four things that are open, at least one of them a run on skis, framed
// by ticket, rental and the way home, with the changing rooms and belt rides between them.
namespace GuestBehaviourMgr
{
    Itinerary GetEnableRandomBehaviorList();            // what can be drawn now
    void InitGuestBehaviourData(GuestData& guestData);
    void InitBadBehaviourGuestBehaviourData(GuestData& guestData, GuestBehaviorEnum badBehaviour);

    // The steps in which the itinerary is made
    Itinerary GetBehaviourListByNum(Itinerary enabled, int num);
    Itinerary AddFixedEventInToList(Itinerary list);
    Itinerary TryAddConnectEventToList(Itinerary list);

    // Changes during a visit, when a queue is full. `phase` is the index of the present entry, and follows it when
    // others are removed.
    void FixSkiHighBehaviourToSkiLowCauseQueueIsFull(Itinerary& list);
    void FixSkiLowWhenSkiLowBeltQueueFull(Itinerary& list, int& phase);
    void RemoveFallBadBehaviourIfQueueFull(Itinerary& list, int phase);
}
