#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"
#include "guests/GuestData.h"
#include "walkers/Guest.h"

// One visitor's stay in the resort. It goes through the itinerary entry by entry; each is a behaviour, a function that
// leads the guest until it is done (see Behaviours.h). With the last one the guest leaves, and the visit ends.
//
// All that depends on a visitor (routines, listeners, places taken) belongs to the visit or to its routine.
class Visit final : public Component
{
public:
    Visit(Guest& guest, GuestData data) : guest(guest), data(std::move(data)) {}

    void Start() { Run(); }

    Guest& guest;
    GuestData data;
    int phase = -1;                                     // index of the present entry of the itinerary
    int guestEnterNode = -1;                            // where it came to the ticket queues
    std::shared_ptr<void> heldRun;                      // the run on which it falls: others ski elsewhere until it is up again

    GuestBehaviorEnum GetCurBehaviour() const { return curBehaviour; }
    GuestBehaviorEnum GetNextBehaviourType() const;     // None after the last one

    // Chooses what comes after the present behaviour: the last entry of that kind, or the last of all.
    void SwitchTargetBehaviour(GuestBehaviorEnum behaviour);
    void SwitchLastBehaviourAndLeave() { phase = int(data.guestEventList.size()) - 2; }

    void GivesUp(const char* why) const;                // writes it to the log

private:
    Routine Run();

    GuestBehaviorEnum curBehaviour = GuestBehaviorEnum::None;
};
