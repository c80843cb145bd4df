#include "guests/Behaviours.h"

#include "core/EventMgr.h"

#include <algorithm>

using enum GuestBehaviorEnum;
using Id = parkObjIdEnum;

const std::vector<GuestBehaviour> GuestBehaviours = {
    {.kind = Play, .unlockedBy = Id::PlayZone, .enters = &EventMgr::guestEnterPlayZone,
     .leaves = &EventMgr::guestExitPlayZone},
    {.kind = Food, .unlockedBy = Id::FoodZone},
    {.kind = Shopping, .unlockedBy = Id::ShoppingZone},
    {.kind = VendingMachine, .unlockedBy = Id::InitZone},
    {.kind = SnowSculpture, .unlockedBy = Id::SnowSculptureZone},
    {.kind = EasyPlay, .unlockedBy = Id::PlaySnowZone},
    {.kind = SnowRing, .unlockedBy = Id::SkiRing},
};

const GuestBehaviour* FindBehaviour(GuestBehaviorEnum kind)
{
    auto found = std::ranges::find(GuestBehaviours, kind, &GuestBehaviour::kind);
    return found == GuestBehaviours.end() ? nullptr : &*found;
}
