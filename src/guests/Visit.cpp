/*
 * Leads a guest through its itinerary, awaiting one behaviour at a time and raising that
 * behaviour's events around it. A behaviour changes what follows by setting `phase`, which the
 * loop advances when the behaviour returns.
 */
#include "guests/Visit.h"

#include "engine/Log.h"
#include "guests/Behaviours.h"
#include "guests/GuestBubbleMgr.h"
#include "guests/Mood.h"

#include <algorithm>

Routine Visit::Run()
{
    // Not awaited: the mood runs alongside the itinerary.
    if (data.guestType == GuestType::Emoji)
        ShowMood(*this);
    while (++phase < int(data.guestEventList.size())) {
        curBehaviour = data.guestEventList[size_t(phase)];
        const GuestBehaviour* behaviour = FindBehaviour(curBehaviour);
        if (!behaviour) {
            LogError("GetBehaviourCtrl error, " + NameOf(curBehaviour));
            continue;
        }
        if (behaviour->begins)
            behaviour->begins->Raise(guest);
        co_await behaviour->visit(*this);
        if (behaviour->ends)
            behaviour->ends->Raise(guest);
        if (IsRandomEvent(curBehaviour))
            GuestBubbleMgr::AfterPleasure(*this);
    }
}

void Visit::GivesUp(const char* why) const { Log("A guest gives up " + NameOf(curBehaviour) + ": " + why); }

GuestBehaviorEnum Visit::GetNextBehaviourType() const
{
    size_t next = size_t(phase + 1);
    return next < data.guestEventList.size() ? data.guestEventList[next] : GuestBehaviorEnum::None;
}

void Visit::SwitchTargetBehaviour(GuestBehaviorEnum behaviour)
{
    auto found = std::find(data.guestEventList.rbegin(), data.guestEventList.rend(), behaviour);
    // If the kind is missing, `phase` stays and the itinerary goes on as before. Found at index 3,
    // it gives 4 - 2 = 2, and the loop's increment makes that 3.
    if (found == data.guestEventList.rend())
        LogError("SwitchTargetBehaviour error");
    else
        phase = int(data.guestEventList.rend() - found) - 2;
}
