#include "devtools/CrowdVisit.h"

#include "devtools/Crowd.h"
#include "engine/Moves.h"
#include "engine/Random.h"
#include "park/ParkObject.h"

Routine LookAround(Guest& guest, Names nodes)
{
    co_await WalkNear(guest, OneOf(nodes), .6f);
    bool outside = guest.GetWalkAnimState() == WalkAnimState::WalkOutsideUseFoot;
    co_await guest.Stand(Between(2, 5), outside ? "stand_board1" : "stand2");
}

namespace {

const Names Stairs = {"spawn0", "spawn1", "spawn2"};

Routine Arrive(Guest& guest, Crowd& crowd)
{
    int line = ChooseLine(crowd.tickets);
    CrowdLine& gate = *crowd.tickets[line];
    std::string number = std::to_string(line + 1);
    co_await WalkNear(guest, "queue" + number);
    while (gate.IsFull())
        co_await guest.Stand(Between(1, 3), "stand2");
    gate.coming--;
    co_await LineUp(guest, gate);
    co_await guest.BeServed(Between(1, 2), "stand2");
    gate.Leave(guest);
    ParkObject& door = crowd.GetThing(20000, line);
    door.SetOpen(true);
    co_await guest.Walk(At("behind" + number));
    door.SetOpen(false);

    CrowdLine& desk = *crowd.rentals[ChooseLine(crowd.rentals)];
    desk.coming--;
    if (!desk.IsFull()) {
        co_await LineUp(guest, desk);
        guest.FaceByDirection(Direction::Up);
        co_await guest.BeServed(Between(1.5f, 3), "put1");
        desk.Leave(guest);
    }
}

Routine Leave(Guest& guest)
{
    co_await guest.Walk(Id("leave"));
    co_await guest.Walk(Id(OneOf(Stairs)));
    co_await FadeTo(guest.GetNode(), 0, .4f);
    guest.RemoveGuestImmediately();
}

Routine Dress(Guest& guest, bool onSnow)
{
    co_await guest.Walk(Id(onSnow ? "in.door" : "out.snow"));
    co_await WalkNear(guest, onSnow ? "in.dress" : "out.dress", .6f);
    guest.FaceByDirection(Direction::Down);
    co_await guest.BeServed(2, onSnow ? "dress1" : "dress2");
    guest.SetWalkAnimState(onSnow ? WalkAnimState::WalkOutsideUseFoot : WalkAnimState::WalkIndoor);
    co_await guest.Walk(Id(onSnow ? "in.snow1" : "out.leave"));
}

}

Routine VisitResort(Guest& guest, Crowd& crowd, VisitPart from)
{
    if (from == VisitPart::Arriving)
        co_await Arrive(guest, crowd);
    if (from <= VisitPart::Inside) {
        if (Random::Range(0, 3) == 0)
            co_await DoInside(guest, crowd);
        co_await Dress(guest, true);
    }
    if (from <= VisitPart::OnSnow) {
        guest.SetWalkAnimState(WalkAnimState::WalkOutsideUseFoot);
        for (int i = Random::Range(2, 5); i > 0; i--)
            co_await DoOnSnow(guest, crowd);
        co_await Dress(guest, false);
    }
    for (int i = Random::Range(1, 3); i > 0; i--)
        co_await DoInside(guest, crowd);
    co_await Leave(guest);
}
