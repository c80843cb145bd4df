#include "devtools/CrowdVisit.h"

#include "devtools/Crowd.h"
#include "engine/Moves.h"
#include "engine/MotionClip.h"
#include "engine/Random.h"
#include "guests/WalkGraph.h"
#include "park/LoopMover.h"
#include "park/ParkObject.h"

#include <algorithm>

namespace {

using Names = std::vector<std::string>;

int Id(const std::string& node) { return WalkGraph::Get()[node].nodeId; }
Vec2 At(const std::string& node) { return WalkGraph::Get()[node].position; }
const std::string& OneOf(const Names& names) { return names[Random::Range(0, int(names.size()))]; }
float Between(float least, float most) { return Random::Range(least, most); }

// Along the walks, and to a place of one's own near the end.
Wait<> WalkNear(Guest& guest, const std::string& node, float spread = .4f)
{
    PathData path = WalkGraph::Get().FindPath(guest.GetPosition(), Id(node));
    path.pointList.back() += {Between(-spread, spread), Between(-spread, spread) / 2};
    return guest.Walk(path);
}

// A place that nobody else takes while this exists; none when all are taken.
class Spot
{
public:
    Spot(std::set<int>& taken, std::vector<int> places) : taken(taken)
    {
        std::erase_if(places, [&](int place) { return taken.contains(place); });
        if (!places.empty())
            taken.insert(place = places[Random::Range(0, int(places.size()))]);
    }
    Spot(std::set<int>& taken, const Names& nodes) : Spot(taken, Ids(nodes)) {}
    Spot(const Spot&) = delete;
    ~Spot() { taken.erase(place); }

    explicit operator bool() const { return place >= 0; }
    int place = -1;

private:
    static std::vector<int> Ids(const Names& nodes)
    {
        std::vector<int> result;
        for (const std::string& node : nodes)
            result.push_back(Id(node));
        return result;
    }

    std::set<int>& taken;
};

// Whoever is on the way to a line counts in it, or everybody would choose the same one.
CrowdLine& Choose(std::vector<Owned<CrowdLine>>& lines)
{
    CrowdLine& line = **std::ranges::min_element(lines, {}, [](auto& each) { return each->coming + int(each->people.size()); });
    line.coming++;
    return line;
}

// Ends at the front; the guest still stands in the line until it leaves it.
Routine LineUp(Guest& guest, CrowdLine& line)
{
    line.people.push_back(&guest);
    for (int place = -1; place != 0;) {
        int now = int(std::ranges::find(line.people, &guest) - line.people.begin());
        if (now == place) {
            co_await Raised(line.moved);
            co_await Seconds(Between(.1f, .4f));        // they do not set off as one
            continue;
        }
        place = now;
        co_await guest.Walk(line.places.At(place));
        guest.FaceToPos(guest.GetPosition() - line.places.step);
    }
}

int IndexOf(std::vector<Owned<CrowdLine>>& lines, CrowdLine& line)
{
    return int(std::ranges::find(lines, &line, [](auto& each) { return each.get(); }) - lines.begin());
}

// ---- arriving and leaving

const Names Stairs = {"spawn0", "spawn1", "spawn2"};

Routine Arrive(Guest& guest, Crowd& crowd)
{
    CrowdLine& gate = Choose(crowd.tickets);
    std::string number = std::to_string(IndexOf(crowd.tickets, gate) + 1);
    co_await WalkNear(guest, "queue" + number);
    while (gate.IsFull())
        co_await guest.Stand(Between(1, 3), "stand2");
    gate.coming--;
    co_await LineUp(guest, gate);
    co_await guest.BeServed(Between(1, 2), "stand2");
    gate.Leave(guest);
    ParkObject& door = crowd.GetThing(20000, number[0] - '1');
    door.SetOpen(true);
    co_await guest.Walk(At("behind" + number));
    door.SetOpen(false);

    CrowdLine& desk = Choose(crowd.rentals);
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

// ---- under the roofs

const Names Machines = {"arcade1", "arcade2", "arcade3", "arcade4"}, Tills = {"cash1", "cash2"};

Routine Eat(Guest& guest, Crowd& crowd)
{
    co_await WalkNear(guest, "stall" + std::to_string(Random::Range(1, 5)), .3f);
    guest.FaceByDirection(Direction::Up);
    co_await guest.BeServed(Between(1, 3), "put1");

    std::vector<int> chairs;
    for (int i = 0; i < 12; i++)
        chairs.push_back(1000 + i);
    Spot chair(crowd.taken, chairs);
    if (!chair)
        co_return;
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

Routine LookAround(Guest& guest, Names nodes)
{
    co_await WalkNear(guest, OneOf(nodes), .6f);
    bool outside = guest.GetWalkAnimState() == WalkAnimState::WalkOutsideUseFoot;
    co_await guest.Stand(Between(2, 5), outside ? "stand_board1" : "stand2");
}

// ---- on the snow

const Names Horses = {"ride1", "ride2", "ride3", "ride4"}, Tubes = {"tube1", "tube2", "tube3"}, Poses = {"stand1", "visit1", "visit2"};

Routine Dress(Guest& guest, bool onSnow)
{
    co_await guest.Walk(Id(onSnow ? "in.door" : "out.snow"));
    co_await WalkNear(guest, onSnow ? "in.dress" : "out.dress", .6f);
    guest.FaceByDirection(Direction::Down);
    co_await guest.BeServed(2, onSnow ? "dress1" : "dress2");
    guest.SetWalkAnimState(onSnow ? WalkAnimState::WalkOutsideUseFoot : WalkAnimState::WalkIndoor);
    co_await guest.Walk(Id(onSnow ? "in.snow1" : "out.leave"));
}

Routine SkiDown(Guest& guest, std::string run)
{
    bool isPlain = run.starts_with("ski_Low") && !run.starts_with("ski_LowJump");
    co_await guest.Walk(MotionClip::Find(run)->path.At(0));
    guest.FaceByDirection(Direction::Down);
    co_await guest.Stand(Between(.3f, 2), isPlain ? "skiing_stop2" : "stand_board1");
    bool falls = isPlain && Random::Range(0, 6) == 0;
    co_await guest.Ski(run, falls);
    if (falls) {
        guest.SwitchState(GuestStateEnum::Fall);
        co_await Seconds(Between(2, 5));
        co_await guest.PlayOnce("get_up");
    } else {
        co_await Seconds(.4f);
    }
}

Wait<> PointReached(LoopMover& seat, int point)
{
    return Raised(seat.reached, [point](int reached) { return reached == point; });
}

// Up the beginners' slope, unless the queue is too long.
Routine RideBelt(Guest& guest, Crowd& crowd, bool& isUp)
{
    CrowdLine& line = Choose(crowd.belts);
    int number = IndexOf(crowd.belts, line);
    co_await guest.Walk(Id(number == 0 ? "belt1.in" : "belt2.in"));
    line.coming--;
    if (line.IsFull())
        co_return;
    co_await LineUp(guest, line);
    CrowdLift::Seat* seat;
    while (!(seat = crowd.belt[number].GetOpenSeat()))
        co_await Seconds(.1f);
    seat->riders++;
    line.Leave(guest);
    guest.FaceByDirection(Direction::Up);
    guest.SetParent(seat->mover->GetNode(), {});
    co_await PointReached(*seat->mover, 1);
    guest.SetParentToOrigin();
    isUp = true;
}

Routine SkiLow(Guest& guest, Crowd& crowd)
{
    bool isUp = false;
    co_await RideBelt(guest, crowd, isUp);
    if (!isUp)
        co_return;
    bool jumps = Random::Range(0, 4) == 0;
    std::string run = jumps ? "ski_LowJump" : "ski_Low";
    run += std::to_string(Random::Range(1, jumps ? 4 : 11));
    co_await SkiDown(guest, run);
}

Routine SkiHigh(Guest& guest, Crowd& crowd)
{
    const ParkMap& map = ParkMap::Get();
    bool isUp = false;
    co_await RideBelt(guest, crowd, isUp);
    if (!isUp)
        co_return;
    co_await guest.Walk(map.Place<MapPoint>("SkiHighZone", "queueEnterPoint"));
    if (crowd.cableCar->IsFull())
        co_return;
    co_await LineUp(guest, *crowd.cableCar);
    CrowdLift::Seat* seat;
    while (!(seat = crowd.cable.GetOpenSeat()))
        co_await Seconds(.1f);
    int place = seat->riders++;
    crowd.cableCar->Leave(guest);
    guest.Sit(seat->mover->GetNode(), map.Place<std::map<std::string, std::vector<MapPoint>>>("SkiHighZone", "riders")["bench"][place]);
    co_await PointReached(*seat->mover, 5);
    guest.SetParentToOrigin();
    co_await guest.Walk(map.Place<MapPoint>("SkiHighZone", "enterPoint1"));
    co_await guest.Walk(map.Place<MapPoint>("SkiHighZone", "enterPoint2"));
    std::string run = "ski_high" + std::to_string(Random::Range(1, 5));
    co_await SkiDown(guest, run);
}

Routine RideHorse(Guest& guest, Crowd& crowd)
{
    co_await guest.Walk(Id("horse.in"));
    if (crowd.horses->IsFull())
        co_return;
    co_await LineUp(guest, *crowd.horses);
    while (!Spot(crowd.taken, Horses))
        co_await guest.Stand(1, "stand1");
    Spot ride(crowd.taken, Horses);
    crowd.horses->Leave(guest);
    co_await guest.Walk(At("horse.go"));
    co_await guest.Walk(ride.place);

    ParkObject& horse = crowd.GetThing(34180 + ride.place - Id("ride1"));
    guest.FaceByDirection(Direction::Down);
    guest.SetParent(horse.GetNode(), {});
    for (Figure* half : horse.GetFigures())
        half->Play("play");
    horse.GetFigures().back()->GetNode().MoveToFront(); // the rider sits between the halves
    guest.PlayAnim("horse");
    co_await Seconds(Between(8, 14));
    for (Figure* half : horse.GetFigures())
        half->Play("stop");
    guest.SetParentToOrigin();
    co_await guest.Walk(At("ride" + std::to_string(1 + ride.place - Id("ride1"))));
    co_await guest.Walk(Id("horse.out"));
}

Routine RideTube(Guest& guest, Crowd& crowd)
{
    co_await guest.Walk(Id("tube.in"));
    if (crowd.tubes->IsFull())
        co_return;
    co_await LineUp(guest, *crowd.tubes);
    while (!Spot(crowd.taken, Tubes))
        co_await guest.Stand(1, "stand1");
    Spot lane(crowd.taken, Tubes);
    crowd.tubes->Leave(guest);
    co_await guest.Walk(At("tube.go"));
    co_await guest.Walk(lane.place);

    int number = lane.place - Id("tube1");
    Node& tube = crowd.GetThing(34150, number).GetNode();
    guest.FaceByDirection(Direction::Right);
    guest.SetParent(tube, {});
    guest.PlayAnim("wheel");
    co_await Seconds(3);
    ClipPlayer* player = tube.Get<ClipPlayer>();
    if (!player)
        player = &tube.Add<ClipPlayer>();
    Vec2 start = tube.GetWorldPosition();
    player->Play("ski_ring" + std::to_string(number + 1));
    while (player->IsPlaying()) {
        tube.sorting = On(Layer::Game, OrderAt(tube.GetWorldPosition().y));
        co_await NextFrame();
    }
    guest.SetParentToOrigin();
    co_await guest.Walk(Id("tube.end"));
    co_await FadeTo(tube, 0, .3f);
    tube.SetWorldPosition(start);
    tube.sorting = On(Layer::Game, OrderAt(start.y));
    co_await FadeTo(tube, 1, .3f);
}

Routine SeeSculptures(Guest& guest, Crowd& crowd)
{
    co_await guest.Walk(Id("art.in"));
    if (crowd.sculptures->IsFull())
        co_return;
    co_await LineUp(guest, *crowd.sculptures);
    co_await guest.BeServed(2, "stand1");
    crowd.sculptures->Leave(guest);
    co_await guest.Walk(At("art.go"));
    for (int i = Random::Range(1, 4); i > 0; i--) {
        Names nodes;
        for (char figure = '1'; figure <= '5'; figure++)
            for (char side : {'a', 'b', 'c'})
                nodes.push_back(std::string("art") + figure + side);
        Spot spot(crowd.taken, nodes);
        if (!spot)
            break;
        co_await guest.Walk(spot.place);
        int figure = (spot.place - Id("art1a")) / 3;
        guest.FaceToPos(crowd.GetThing(34140 + figure).GetNode().GetWorldPosition());
        for (int pose = 0; pose < 4; pose++)
            co_await guest.PlayOnce(OneOf(Poses));
    }
}

const Names InsideViews = {"hall0", "hall1", "hall2", "hall3", "street0", "street1", "street2", "food5", "food6", "arcade0", "vending1"};
const Names SnowViews = {"snow0", "snow1", "snow2", "snow3", "snow4", "snowplay1", "snowplay2", "run1", "run2", "top.end"};

Routine DoInside(Guest& guest, Crowd& crowd)
{
    switch (Random::Range(0, 5)) {
    case 0:
    case 1: co_await Eat(guest, crowd); break;
    case 2: co_await Shop(guest, crowd); break;
    case 3: co_await PlayMachine(guest, crowd); break;
    default: co_await LookAround(guest, InsideViews);
    }
}

Routine DoOnSnow(Guest& guest, Crowd& crowd)
{
    switch (Random::Range(0, 10)) {
    case 0:
    case 1:
    case 2: co_await SkiLow(guest, crowd); break;
    case 3:
    case 4: co_await SkiHigh(guest, crowd); break;
    case 5: co_await RideHorse(guest, crowd); break;
    case 6: co_await RideTube(guest, crowd); break;
    case 7: co_await SeeSculptures(guest, crowd); break;
    default: co_await LookAround(guest, SnowViews);
    }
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
