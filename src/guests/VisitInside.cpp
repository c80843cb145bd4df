/*
 * Coroutines that take one guest through eating, shopping, a vending machine or a game machine.
 * Stalls, the bar table and vending machines go through Buy, which takes the payment after the
 * serving; chairs, shelves, tills and game machines are claimed with TryServe, whose reply gives
 * the duration and is completed afterwards. Other guests go on while this one walks, so a place
 * drawn as free may be gone on arrival, and a claim made after a walk has to be tested. A guest
 * who gets no chair, till or game machine reports it through GivesUp.
 */
#include "core/GameConfig.h"
#include "core/RandomUtil.h"
#include "guests/Behaviours.h"
#include "guests/Visit.h"
#include "park/FoodZoneMgr.h"
#include "park/ParkScene.h"
#include "park/PayAndShow.h"
#include "park/PlayZoneMgr.h"
#include "park/ShoppingZoneMgr.h"
#include "park/VendingMachineMgr.h"
#include "park/Waiter.h"
#include "state/DeviceDataHandler.h"
#include "walkers/WalkGraph.h"

// What there is to do away from the snow: eating, shopping, playing.

namespace {

// At a counter that serves everybody at once
Routine Buy(Guest& guest, parkObjIdEnum shop, float seconds)
{
    guest.FaceByDirection(Direction::Up);
    co_await guest.BeServed(seconds, "put1");
    // Paid once the serving is over, and shown at the shop's place, not at the guest's.
    PayAndShow(shop, guest, PlaceOf(shop));
}

// At one or more of the stalls that are open in a zone
Routine BuyAtStalls(Guest& guest, std::string zone, GuestEmojiMoment mood)
{
    std::vector<DeviceNode> stalls = DeviceNodesOf(zone, "stallNodes");
    // Locked stalls go before the draw, so the guest doesn't walk to one. If none is left the
    // routine ends quietly, without GivesUp, and the caller carries on with its next step.
    std::erase_if(stalls, [](DeviceNode stall) { return !DeviceDataHandler::instance->IsDeviceUnlock(stall.device); });
    if (stalls.empty())
        co_return;
    // The bounds are 1 and the number of open stalls: with four of them the guest visits one to
    // four.
    for (auto [stall, node] : RandomUtil::RandomMoreInList(stalls, 1, int(stalls.size()))) {
        guest.guestMomentEvent.Raise(mood);
        co_await guest.WalkNear(node);
        WelcomeAt(FindParkObject(stall));
        co_await Buy(guest, stall, GameConfig::commonDeviceUseDuration);
    }
}

// The guest's animation at a game machine
const char* GameAt(parkObjIdEnum machine)
{
    // Machines without a case of their own share "arcade", so a new one works without a change
    // here.
    switch (machine) {
    case parkObjIdEnum::PlayZoneGameMachine2: return "racing_machine";
    case parkObjIdEnum::PlayZoneGameMachine3: return "doll_machine";
    case parkObjIdEnum::PlayZoneGameMachine4: return "shooting_machine";
    default: return "arcade";
    }
}

}

// Three courses in a row: stalls, bar table, chair. The first two are skipped without a word when
// there is nothing to be had; the lack of a chair alone counts as giving up.
Routine VisitFoodZone(Visit& visit)
{
    Guest& guest = visit.guest;
    FoodZoneMgr& zone = *FoodZoneMgr::instance;
    co_await BuyAtStalls(guest, "FoodZone", GuestEmojiMoment::GoingEating);

    // Zero is a valid point and a negative number means no room, hence the comparison with 0.
    if (int seat = zone.GetBarTableInteractPoint(); seat >= 0) {
        co_await guest.WalkNear(seat, .15f);
        co_await Buy(guest, parkObjIdEnum::BarTable, 1.4f);
    }

    // Draws anew after each chair lost to somebody else, with no limit on the tries. The loop ends
    // with a meal or when the draw yields a negative number.
    for (int chair; (chair = zone.chairs.DrawFree()) >= 0;) {
        co_await guest.Walk(zone.chairs[chair].node);
        ServeReply meal = zone.chairs.TryServe(chair, guest);
        if (!meal)
            continue;                                   // somebody was faster
        // A point above the table and a little to the right: for a table at (2, 1) it is (2.05,
        // 1.6).
        Vec2 table = PlaceOf(zone.chairs[chair].device), behind = table + Vec2{.05f, .6f};
        // Chair 3 leaves a remainder of 1 and takes the detour, both coming and going; chair 2
        // leaves 0 and is reached directly.
        bool isFar = chair % 2 == 1;                    // the right chair is reached round the table
        if (isFar)
            co_await guest.Walk(behind);
        co_await guest.Walk(meal.position);
        guest.FaceToPos(table);
        co_await guest.BeServed(meal.duration, "sit_eat");
        guest.guestMomentEvent.Raise(GuestEmojiMoment::EatFinish);
        // Completed while the guest is still at the table, before the way back round it.
        meal.complete();
        if (isFar)
            co_await guest.Walk(behind);
        co_return;
    }
    visit.GivesUp("no chair is free");
}

// Shelves, till, way out, stalls. Failing at the till doesn't end the visit: the guest still
// leaves through the shop's exit and may buy at the stalls.
Routine GoShopping(Visit& visit)
{
    Guest& guest = visit.guest;
    ShoppingZoneMgr& zone = *ShoppingZoneMgr::instance;
    guest.guestMomentEvent.Raise(GuestEmojiMoment::GoingShopping);
    co_await guest.Walk(zone.enterPoint);
    // The list is drawn once, from the shelves free at this moment. One that is taken by the time
    // the guest arrives is skipped and not replaced, so the guest may look at fewer than three and
    // still goes to pay.
    for (int place : RandomUtil::RandomMoreInList(zone.shelves.GetFree(), 3, 3)) {
        co_await guest.Walk(zone.shelves[place].node);
        ServeReply look = zone.shelves.TryServe(place, guest);
        if (!look)
            continue;
        guest.FaceByDirection(Direction::Up);
        co_await guest.BeServed(look.duration, "put1");
        look.complete();
    }

    // Picked without asking whether it is free; the guest finds out on arrival.
    int till = Random::Range(0, zone.cashier.GetCount());
    co_await guest.Walk(zone.cashier[till].node);
    ServeReply payment = zone.cashier.TryServe(till, guest);
    // With a payment in hand other is -1 and this is skipped. Otherwise a second till is drawn and
    // claimed at once, with no walk in between in which it could be lost; the walk to it follows
    // below.
    if (int other = payment ? -1 : zone.cashier.DrawFree(); other >= 0)
        payment = zone.cashier.TryServe(other, guest);
    if (payment) {
        co_await guest.Walk(payment.position);
        WelcomeAt(FindParkObject("cashier"));
        guest.FaceByDirection(Direction::Up);
        co_await guest.BeServed(payment.duration, "put1");
        guest.guestMomentEvent.Raise(GuestEmojiMoment::ShoppingFinish);
        payment.complete();
    } else {
        visit.GivesUp("no till is free");
    }
    co_await guest.Walk(zone.leavePoint);
    co_await BuyAtStalls(guest, "ShoppingZone", GuestEmojiMoment::GoingShopping);
}

// Claims no place, so several guests can use the same machine at once.
Routine UseVendingMachine(Visit& visit)
{
    auto [machine, node] = VendingMachineMgr::instance->GetEnableVendingMachine();
    co_await visit.guest.WalkNear(node, .3f);
    co_await Buy(visit.guest, machine, 1);
}

// A guest who has lost two machines to others gives up.
Routine PlayMachine(Visit& visit)
{
    Guest& guest = visit.guest;
    ServicePlaces& machines = PlayZoneMgr::instance->machines;
    for (int tries = 0; tries < 2; tries++) {
        int machine = machines.DrawFree();
        // No free machine ends the tries at once and leads to the same GivesUp as two lost ones.
        if (machine < 0)
            break;
        guest.guestMomentEvent.Raise(GuestEmojiMoment::GoingPlayMachine);
        co_await guest.Walk(machines[machine].node);
        // A failed claim falls through to the next try, which draws a machine afresh.
        if (ServeReply game = machines.TryServe(machine, guest)) {
            co_await guest.Walk(game.position);
            guest.FaceByDirection(Direction::Up);
            co_await guest.BeServed(game.duration, GameAt(machines[machine].device));
            guest.guestMomentEvent.Raise(GuestEmojiMoment::PlayingMachine);
            game.complete();
            co_return;
        }
    }
    visit.GivesUp("the machines are taken");
}
