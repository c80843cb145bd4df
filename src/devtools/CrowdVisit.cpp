/*
 * Leads a guest of the crowd through a visit: the ticket gate, the rental desk, dressing,
 * activities on the snow and indoors, then the way out. VisitResort runs these parts one after the
 * other and can start at a later one. The activities come from DoInside and DoOnSnow, which in
 * turn use LookAround and SeeSight from here. Dress sets the walk state between indoors and snow,
 * and later steps read it.
 */
#include "devtools/CrowdVisit.h"

#include "devtools/Crowd.h"
#include "engine/Moves.h"
#include "engine/Random.h"
#include "park/ParkObject.h"

namespace {

const Names Admiring = {"stand1", "visit1", "visit2"};

// Places to stand and admire something, a straight walk from a node.
constexpr Vec2 Campfire{-2.75f, 1.15f}, Snowmen{-5.1f, 1.5f}, Horses{-4.6f, 10.6f}, PiggyBank{3, -22.1f},
    Snowflake{6.3f, -16.05f};
// A row is one standing place: the node to leave the walks at, where to stand and what to face.
// Several rows share a thing, so that more than one guest can admire it at a time.
const struct Sight { bool onSnow; const char* node; Vec2 place, thing; } Sights[] = {
    {true, "snow2", {-2.1f, .55f}, Campfire}, {true, "snow2", {-3.4f, .5f}, Campfire},
    {true, "snow2", {-1.75f, 1.45f}, Campfire}, {true, "snow2", {-2, 2.1f}, Campfire},
    {true, "snow1", {-5.6f, .9f}, Snowmen}, {true, "snow1", {-4.7f, .6f}, Snowmen},
    {true, "snowplay1", {-5.6f, 8.6f}, Horses}, {true, "snowplay1", {-3.6f, 8.9f}, Horses},
    {false, "hall2", {2.2f, -21.5f}, PiggyBank}, {false, "hall2", {3.7f, -21.3f}, PiggyBank},
    {false, "street2", {5.4f, -16.7f}, Snowflake}, {false, "street2", {6.9f, -17}, Snowflake},
    {false, "street1", {4.9f, -15.9f}, Snowflake}, {false, "arcade0", {-11.5f, -17.9f}, {-10.7f, -16.95f}},
    {false, "arcade0", {-12.7f, -17.5f}, {-12.1f, -16.25f}}};

}

Routine LookAround(Guest& guest, Names nodes)
{
    std::string one = OneOf(nodes), other = OneOf(nodes);       // rather the nearer one
    auto distance = [&guest](const std::string& node) { return Distance(guest.GetPosition(), At(node)); };
    co_await WalkNear(guest, distance(one) < distance(other) ? one : other, .7f);
    bool outside = guest.GetWalkAnimState() == WalkAnimState::WalkOutsideUseFoot;
    co_await guest.Stand(Between(2, 5), outside ? "stand_board1" : "stand2");
}

Routine SeeSight(Guest& guest, Crowd& crowd, bool onSnow)
{
    constexpr int First = 2000;                         // among the places that can be taken
    std::vector<int> places;
    // Keeps the row's index in the number even though rows are left out: 2009 leads back to
    // Sights[9], the second place at PiggyBank.
    for (int i = 0; i < int(std::size(Sights)); i++)
        if (Sights[i].onSnow == onSnow)
            places.push_back(First + i);
    Spot spot(crowd.taken, places);
    if (!spot)
        co_return;
    const Sight& sight = Sights[spot.place - First];
    co_await guest.Walk(Id(sight.node));
    co_await guest.Walk(sight.place);
    guest.FaceToPos(sight.thing);
    for (int pose = Random::Range(2, 5); pose > 0; pose--)
        co_await guest.PlayOnce(OneOf(Admiring));
    // The place lies off the walks, so the guest returns to the node it came from.
    co_await guest.Walk(Id(sight.node));
}

namespace {

const Names Stairs = {"spawn0", "spawn1", "spawn2"};

Routine Arrive(Guest& guest, Crowd& crowd)
{
    // ChooseLine has counted the guest as coming, and it stays counted while it waits for room, so
    // that later guests see how wanted this gate is.
    int line = ChooseLine(crowd.tickets);
    CrowdLine& gate = *crowd.tickets[line];
    std::string number = std::to_string(line + 1);
    co_await WalkNear(guest, "queue" + number);
    if (gate.IsFull()) {
        auto corners = ParkMap::Get().Place<std::vector<MapPoint>>("Entrance", "waitingPlace");
        Vec2 along = corners[1] - corners[0], down = corners[2] - corners[0];
        // Three corners span the waiting area; a random share of both sides gives a point within
        // it.
        co_await guest.Walk(corners[0] + along * Between(0, 1) + down * Between(0, 1));
        while (gate.IsFull())
            co_await guest.Stand(Between(1, 3), "stand2");
    }
    // Nothing waits between the last look at IsFull and LineUp, so the place that came free cannot
    // go to another guest.
    gate.coming--;
    co_await LineUp(guest, gate);
    co_await guest.BeServed(Between(1, 2), "stand2");
    gate.Leave(guest);
    ParkObject& door = crowd.GetThing(20000, line);
    door.SetOpen(true);
    co_await guest.Walk(At("behind" + number));
    door.SetOpen(false);

    CrowdLine& desk = *crowd.rentals[ChooseLine(crowd.rentals)];
    // Lowered at once, as the guest now either lines up or passes by. Otherwise it would count as
    // coming for good.
    desk.coming--;
    if (!desk.IsFull()) {
        co_await LineUp(guest, desk);
        guest.FaceByDirection(Direction::Up);
        co_await guest.BeServed(Between(1.5f, 3), "put1");
        desk.Leave(guest);
    }
}

// Has to be the last step of a visit, because the guest is removed at its end.
Routine Leave(Guest& guest)
{
    co_await guest.Walk(Id("leave"));
    co_await guest.Walk(Id(OneOf(Stairs)));
    co_await FadeTo(guest.GetNode(), 0, .4f);
    guest.RemoveGuestImmediately();
}

Routine Dress(Guest& guest, bool onSnow)
{
    co_await guest.Walk(Id(onSnow ? "in.dress" : "out.dress"));
    co_await guest.Walk(FromSteps(onSnow ? Between(9.2f, 11.5f) : Between(14.6f, 16.1f), Between(12, 15)));
    guest.FaceByDirection(Direction::Down);
    co_await guest.BeServed(2, onSnow ? "dress1" : "dress2");
    // Changes after the clothes do, so the way to the dressing place is still walked in the old
    // state. LookAround picks its pose by it.
    guest.SetWalkAnimState(onSnow ? WalkAnimState::WalkOutsideUseFoot : WalkAnimState::WalkIndoor);
    co_await guest.Walk(Id(onSnow ? "in.snow1" : "out.leave"));
}

}

Routine VisitResort(Guest& guest, Crowd& crowd, VisitPart from)
{
    if (from == VisitPart::Arriving)
        co_await Arrive(guest, crowd);
    // The comparisons rely on the order of VisitPart: a guest who starts at OnSnow skips arriving
    // and dressing, and one who starts at Leaving goes straight to the last activities indoors.
    if (from <= VisitPart::Inside) {
        if (Random::Range(0, 3) == 0)
            co_await DoInside(guest, crowd);
        co_await Dress(guest, true);
    }
    if (from <= VisitPart::OnSnow) {
        // Needed for a guest who starts on the snow and has not been through Dress.
        guest.SetWalkAnimState(WalkAnimState::WalkOutsideUseFoot);
        // Two to four activities here, and one or two after the way back.
        for (int i = Random::Range(2, 5); i > 0; i--)
            co_await DoOnSnow(guest, crowd);
        co_await Dress(guest, false);
    }
    for (int i = Random::Range(1, 3); i > 0; i--)
        co_await DoInside(guest, crowd);
    co_await Leave(guest);
}
