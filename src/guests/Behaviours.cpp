#include "guests/Behaviours.h"

#include <algorithm>

using enum GuestBehaviorEnum;
using Id = parkObjIdEnum;
using Moment = GuestEmojiMoment;

const std::vector<GuestBehaviour> GuestBehaviours = {
    {.kind = TicketOffice, .visit = VisitTicketOffice},
    {.kind = LeasingOffice, .visit = RentSkis},
    {.kind = DressingEnter, .visit = DressEnter},
    {.kind = DressingLeave, .visit = DressLeave},
    {.kind = SkiLow, .visit = RideBelt},
    {.kind = Fall, .visit = LieInTheSnow},
    {.kind = Quarrel, .visit = ShoutAtEverybody},
    {.kind = GiveTipsForUnlockAndUpgrade, .visit = TellWish},
    {.kind = LeavePark, .visit = WalkToExit},
    {.kind = FinalLeaveAndComplete, .visit = GoHome},

    // Drawn for the itineraries
    {.kind = DoSkiingLow, .visit = SkiLowSlope, .unlockedBy = Id::SkiLowZone,
     .moods = {Moment::SkiLowLineStart, Moment::SkiLowStart}},
    {.kind = SkiHigh, .visit = SkiHighSlope, .unlockedBy = Id::SkiHighZone,
     .moods = {Moment::SkiHighLineStart, Moment::SkiHighStart, Moment::SkiHighFinish}},
    {.kind = Play, .visit = PlayMachine, .unlockedBy = Id::PlayZone,
     .moods = {Moment::GoingPlayMachine, Moment::PlayingMachine}},
    {.kind = Food, .visit = VisitFoodZone, .unlockedBy = Id::FoodZone,
     .moods = {Moment::EatFinish, Moment::GoingEating}},
    {.kind = Shopping, .visit = GoShopping, .unlockedBy = Id::ShoppingZone,
     .moods = {Moment::GoingShopping, Moment::ShoppingFinish}},
    {.kind = VendingMachine, .visit = UseVendingMachine, .unlockedBy = Id::InitZone},
    {.kind = SnowSculpture, .visit = SeeSnowSculptures, .unlockedBy = Id::SnowSculptureZone,
     .moods = {Moment::SeeSnowSculpture}},
    {.kind = EasyPlay, .visit = RideInPlayground, .unlockedBy = Id::PlaySnowZone},
    {.kind = SnowRing, .visit = SlideInSnowRing, .unlockedBy = Id::SkiRing},
};

const GuestBehaviour* FindBehaviour(GuestBehaviorEnum kind)
{
    auto found = std::ranges::find(GuestBehaviours, kind, &GuestBehaviour::kind);
    return found == GuestBehaviours.end() ? nullptr : &*found;
}
