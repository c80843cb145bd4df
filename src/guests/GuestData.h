#pragma once

#include "core/GuestBehaviorEnum.h"
#include "engine/Enum.h"
#include "state/GameGuestGiveTipsUnlockData.h"
#include "state/GuestBubbleEventDataHandler.h"

#include <optional>
#include <vector>

NAMED_ENUM(GuestType, Normal, Tips, BadBehaviour, Bubble, SchoolGuest, Emoji)

using Itinerary = std::vector<GuestBehaviorEnum>;

// Who a guest is, why it comes, and what is special about it.
struct GuestData
{
    int guestId = 0;                                    // its kind
    GuestType guestType = GuestType::Normal;
    GuestBubbleEnum guestBubble = GuestBubbleEnum::None;
    bool hasBadBehaviour = false;
    bool isFlag = false;                                // carries the flag of a publicity tour
    bool isExpected = false;                            // one of those that GuestGenMgr::Expect counts
    std::optional<GameGuestGiveTipsUnlockData> wish = {};       // the guest comes only to tell it
    Itinerary guestEventList = {};

    bool IsSchoolGuest() const { return guestType == GuestType::SchoolGuest; }
};
