#pragma once

#include "core/GuestBehaviorEnum.h"
#include "engine/Routine.h"
#include "engine/Signal.h"
#include "walkers/GuestKinds.h"

#include <vector>

class Guest;
class Visit;

// What guests do in the resort. A behaviour is a routine of the visit that leads the guest until it is done:
//
//     Routine BuyDrink(Visit& visit)
//     {
//         co_await visit.guest.Walk(machine.node);
//         co_await visit.guest.BeServed(1, "put1");
//         PayAndShow(machine.id, visit.guest, machine.place);
//     }
//
// Behaviours that something in the park opens (see ParkObjects.h) can be drawn for itineraries from then on.
struct GuestBehaviour
{
    GuestBehaviorEnum kind;
    Routine (*visit)(Visit&);
    std::vector<GuestEmojiMoment> moods = {};           // moments that may show on the guest's face (see Mood.cpp)
    const Signal<Guest&> *begins = nullptr, *ends = nullptr;    // if set, raised before and after it
};

extern const std::vector<GuestBehaviour> GuestBehaviours;
const GuestBehaviour* FindBehaviour(GuestBehaviorEnum kind);

Routine VisitTicketOffice(Visit& visit);
Routine RentSkis(Visit& visit);
Routine DressEnter(Visit& visit);
Routine DressLeave(Visit& visit);
Routine RideBelt(Visit& visit);
Routine SkiLowSlope(Visit& visit);
Routine SkiHighSlope(Visit& visit);
Routine VisitFoodZone(Visit& visit);
Routine GoShopping(Visit& visit);
Routine UseVendingMachine(Visit& visit);
Routine PlayMachine(Visit& visit);
Routine RideInPlayground(Visit& visit);
Routine SlideInSnowRing(Visit& visit);
Routine SeeSnowSculptures(Visit& visit);
Routine LieInTheSnow(Visit& visit);
Routine ShoutAtEverybody(Visit& visit);
Routine TellWish(Visit& visit);
Routine WalkToExit(Visit& visit);
Routine GoHome(Visit& visit);
