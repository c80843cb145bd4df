/*
 * Ties kinds of behaviour to the routines that perform them, the moods that may go with them and
 * the signals around them. The table never changes: FindBehaviour looks a kind up in it, and
 * GuestBehaviourMgr goes through it to see what can be drawn.
 */
#include "guests/Behaviours.h"

#include "core/EventMgr.h"

#include <algorithm>

using enum GuestBehaviorEnum;
using Moment = GuestEmojiMoment;

// SkiLow is the belt ride and DoSkiingLow the run down, so TryAddConnectEventToList puts a SkiLow
// before each DoSkiingLow or SkiHigh. The place in the table doesn't decide what can be drawn:
// GuestBehaviourMgr asks FindWhatOpens about each entry.
const std::vector<GuestBehaviour> GuestBehaviours = {
    {.kind = TicketOffice, .visit = VisitTicketOffice,
     .begins = &EventMgr::guestEnterTicketZone, .ends = &EventMgr::guestExitTicketZone},
    {.kind = LeasingOffice, .visit = RentSkis,
     .begins = &EventMgr::guestEnterLeaseZone, .ends = &EventMgr::guestLeaveLeaseZone},
    {.kind = DressingEnter, .visit = DressEnter,
     .begins = &EventMgr::guestEnterDressEnterZone, .ends = &EventMgr::guestLeaveDressEnterZone},
    {.kind = DressingLeave, .visit = DressLeave,
     .begins = &EventMgr::guestEnterDressLeaveZone, .ends = &EventMgr::guestLeaveDressLeaveZone},
    {.kind = SkiLow, .visit = RideBelt},
    {.kind = Fall, .visit = LieInTheSnow},
    {.kind = Quarrel, .visit = ShoutAtEverybody},
    {.kind = GiveTipsForUnlockAndUpgrade, .visit = TellWish},
    {.kind = LeavePark, .visit = WalkToExit},
    {.kind = FinalLeaveAndComplete, .visit = GoHome},

    // Drawn for the itineraries
    {.kind = DoSkiingLow, .visit = SkiLowSlope, .moods = {Moment::SkiLowLineStart, Moment::SkiLowStart}},
    {.kind = SkiHigh, .visit = SkiHighSlope, .moods = {Moment::SkiHighLineStart, Moment::SkiHighStart}},
    {.kind = Play, .visit = PlayMachine, .moods = {Moment::GoingPlayMachine, Moment::PlayingMachine},
     .begins = &EventMgr::guestEnterPlayZone, .ends = &EventMgr::guestExitPlayZone},
    {.kind = Food, .visit = VisitFoodZone, .moods = {Moment::EatFinish, Moment::GoingEating}},
    {.kind = Shopping, .visit = GoShopping, .moods = {Moment::GoingShopping, Moment::ShoppingFinish}},
    {.kind = VendingMachine, .visit = UseVendingMachine},
    {.kind = SnowSculpture, .visit = SeeSnowSculptures},
    {.kind = EasyPlay, .visit = RideInPlayground},
    {.kind = SnowRing, .visit = SlideInSnowRing},
};

const GuestBehaviour* FindBehaviour(GuestBehaviorEnum kind)
{
    // Not every kind has an entry: ThrowRubbish has none and gives null. A pointer that is found
    // stays valid, since the vector is constant.
    auto found = std::ranges::find(GuestBehaviours, kind, &GuestBehaviour::kind);
    return found == GuestBehaviours.end() ? nullptr : &*found;
}
