/*
 * Checks on a short timer whether a guest is near the middle of the door, and moves both halves
 * one look at a time.
 */
#include "guests/SnowDoor.h"

#include "engine/Clock.h"
#include "guests/GuestGenMgr.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "walkers/Guest.h"

#include <algorithm>

SnowDoor::SnowDoor()
    : left(*FindParkObject("snow_door_left")), right(*FindParkObject("snow_door_right"))
{
    Clock::instance->Every(*this, .07f, [this] { Swing(); });
}

// From look 1, shut, to look 4, wide open, and back
void SnowDoor::Swing()
{
    constexpr float Near = .8f;
    Vec2 middle = (left.GetNode().position + right.GetNode().position) / 2;
    bool comes = std::ranges::any_of(GuestGenMgr::instance->GetAllGuestInScene(), [middle](const Guest* guest) {
        return Distance(guest->GetPosition(), middle) < Near;
    });
    // A guest nearby refills the second; otherwise each tick takes .07 off, so it runs out after
    // 15 ticks.
    open = comes ? 1 : std::max(0.f, open - .07f);
    // From shut to wide open takes three ticks.
    int look = std::clamp(left.GetLook() + (open > 0 ? 1 : -1), 1, 4);
    if (look == left.GetLook())
        return;
    left.SetLook(look);
    right.SetLook(look);
}
