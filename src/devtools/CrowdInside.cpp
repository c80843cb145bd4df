/*
 * Plays what a guest of the crowd does indoors, one activity for each call of DoInside, whose
 * caller waits until it is over. Whoever needs a place to itself claims it by a Spot in the
 * crowd's shared set `taken`. The place is free again when that Spot goes out of scope, and a
 * guest who finds none goes without.
 */
#include "devtools/Crowd.h"
#include "devtools/CrowdVisit.h"
#include "engine/Random.h"
#include "park/ParkObject.h"

namespace {

const Names Views = {"hall0", "hall1", "hall2", "hall3", "hall4", "order", "vending2", "store.end", "arcade0"};
const Names Machines = {"arcade1", "arcade2", "arcade3", "arcade4"}, Tills = {"cash1", "cash2"};

Routine Eat(Guest& guest, Crowd& crowd)
{
    co_await WalkNear(guest, "stall" + std::to_string(Random::Range(1, 5)), .3f);
    guest.FaceByDirection(Direction::Up);
    co_await guest.BeServed(Between(1, 3), "put1");

    // Chairs are numbered 1000 to 1011 in the set that also holds ids of walk nodes, so the two
    // must not overlap.
    std::vector<int> chairs;
    for (int i = 0; i < 12; i++)
        chairs.push_back(1000 + i);
    Spot chair(crowd.taken, chairs);
    if (!chair)
        co_return;
    // Two chairs to a table: 1007 gives table 3 and side 1, hence thing 34023, node table4 and the
    // far chair.
    int table = (chair.place - 1000) / 2, side = chair.place % 2;
    Vec2 middle = crowd.GetThing(34020 + table).GetNode().GetWorldPosition();
    co_await guest.Walk(Id("table" + std::to_string(table + 1)));
    Vec2 behind = middle + Vec2{.05f, .6f};             // the way round to the far chair
    if (side == 1)
        co_await guest.Walk(behind);
    co_await guest.Walk(middle + ParkMap::Get().Place<std::vector<MapPoint>>("FoodZone", "chairs")[side]);
    guest.FaceToPos(middle);
    co_await guest.BeServed(Between(8, 14), "sit_eat");
    if (side == 1)
        co_await guest.Walk(behind);
}

Routine PlayMachine(Guest& guest, Crowd& crowd)
{
    Spot machine(crowd.taken, Machines);
    if (!machine)
        co_return;
    co_await guest.Walk(machine.place);
    // Counts on consecutive ids for arcade1 to arcade4: two past arcade1 gives thing 34093 and
    // doll_machine.
    int number = machine.place - Id("arcade1");
    Vec2 step = crowd.GetThing(34091 + number).GetNode().GetWorldPosition() - guest.GetPosition();
    co_await guest.Walk(guest.GetPosition() + step * (.35f / step.Length()));
    guest.FaceByDirection(Direction::Up);
    const char* const Games[] = {"arcade", "racing_machine", "doll_machine", "shooting_machine"};
    co_await guest.BeServed(Between(8, 14), Games[number]);
}

Routine Shop(Guest& guest, Crowd& crowd)
{
    co_await guest.Walk(Id("store.in"));
    for (int i = Random::Range(1, 4); i > 0; i--) {
        Names shelves;
        for (char shelf = '1'; shelf <= '8'; shelf++)
            for (char side : {'a', 'b'})
                shelves.push_back(std::string("shelf") + shelf + side);
        // The Spot ends with this if, so a shelf is free again before the next one is chosen.
        if (Spot shelf(crowd.taken, shelves); shelf) {
            co_await guest.Walk(shelf.place);
            guest.FaceByDirection(Direction::Up);
            co_await guest.BeServed(Between(2, 4), "put1");
        }
    }
    if (Spot till(crowd.taken, Tills); till) {
        co_await guest.Walk(till.place);
        guest.FaceByDirection(Direction::Up);
        co_await guest.BeServed(2, "put1");
    }
    co_await guest.Walk(Id("store.out"));
}

}

Routine DoInside(Guest& guest, Crowd& crowd)
{
    // The upper end is left out, so this gives 0 to 5 and a meal is twice as likely as a visit to
    // the shop.
    switch (Random::Range(0, 6)) {
    case 0:
    case 1: co_await Eat(guest, crowd); break;
    case 2: co_await Shop(guest, crowd); break;
    case 3: co_await PlayMachine(guest, crowd); break;
    case 4: co_await SeeSight(guest, crowd, false); break;
    default: co_await LookAround(guest, Views);
    }
}
