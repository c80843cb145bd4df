/*
 * Plays what a guest of the crowd does on the snow, one activity for each call of DoOnSnow. Most
 * rides go the same way: join a line, wait at its front for a free seat or place, claim it, leave
 * the line so that the next one moves up, then hang the guest's node below the thing that moves.
 * After the ride the guest goes back to the origin and walks on. Lines, lifts and taken places are
 * shared through Crowd, so a claim has to come before the guest leaves the line.
 */
#include "devtools/Crowd.h"
#include "devtools/CrowdVisit.h"
#include "engine/MotionClip.h"
#include "engine/Random.h"
#include "park/LoopMover.h"
#include "park/ParkObject.h"

namespace {

const Names Views = {"snow0", "snow1", "snow2", "snow3", "snow4", "snowplay1", "snowplay2", "run1", "run2", "top.end"};
const Names Horses = {"ride1", "ride2", "ride3", "ride4"}, Tubes = {"tube1", "tube2", "tube3"};
const Names Poses = {"stand1", "visit1", "visit2"};

// Skis a run from its first point, to which the guest walks first. Plain runs such as ski_Low7
// have their own waiting pose and end in a fall one time in six; ski_LowJump2 and ski_high3 are
// not plain.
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

// Up the beginners' slope.
Routine RideBelt(Guest& guest, Crowd& crowd)
{
    // The second belt serves when the first has no room. DoOnSnow has checked that one of them
    // does before it starts a ride.
    int number = crowd.belts[0]->HasRoom() ? 0 : 1;
    CrowdLine& line = *crowd.belts[number];
    co_await Join(guest, line, number == 0 ? "belt1.in" : "belt2.in");
    CrowdLift::Seat* seat;
    // Only the guest at the front gets here, since Join ends there. It stays in the line while it
    // looks for a seat, which holds the others back.
    while (!(seat = crowd.belt[number].GetOpenSeat()))
        co_await Seconds(.1f);
    // Nothing waits between finding the seat and counting its rider, so no other guest can slip
    // into the same place.
    seat->riders++;
    line.Leave(guest);
    guest.FaceByDirection(Direction::Up);
    guest.SetParent(seat->mover->GetNode(), {});
    co_await PointReached(*seat->mover, 1);
    guest.SetParentToOrigin();
}

Routine SkiLow(Guest& guest, Crowd& crowd)
{
    co_await RideBelt(guest, crowd);
    bool jumps = Random::Range(0, 4) == 0;
    std::string run = jumps ? "ski_LowJump" : "ski_Low";
    // ski_LowJump1 to 3, or ski_Low1 to 10, as the upper end is left out.
    run += std::to_string(Random::Range(1, jumps ? 4 : 11));
    co_await SkiDown(guest, run);
}

Routine SkiHigh(Guest& guest, Crowd& crowd)
{
    const ParkMap& map = ParkMap::Get();
    co_await RideBelt(guest, crowd);
    co_await guest.Walk(map.Place<MapPoint>("SkiHighZone", "queueEnterPoint"));
    // Already up the beginners' slope, the guest gives up if the line is full, and its next
    // activity starts from here.
    if (crowd.cableCar->IsFull())
        co_return;
    co_await LineUp(guest, *crowd.cableCar);
    CrowdLift::Seat* seat;
    while (!(seat = crowd.cable.GetOpenSeat()))
        co_await Seconds(.1f);
    // The first rider gets place 1 and the second place 0. A third would get -1, so the cable car
    // must not have more than two places on a seat.
    int place = 1 - seat->riders++;                     // who rides alone sits in the middle
    crowd.cableCar->Leave(guest);
    auto riders = map.Place<std::map<std::string, std::vector<MapPoint>>>("SkiHighZone", "riders");
    guest.Sit(seat->mover->GetNode(), riders["deepSeat"][place]);
    if (place == 0)                                     // behind the first
        seat->mover->GetNode().GetAllBelow<Guest>().front()->GetNode().MoveToFront();
    co_await PointReached(*seat->mover, 5);
    guest.SetParentToOrigin();
    co_await guest.Walk(map.Place<MapPoint>("SkiHighZone", "enterPoint1"));
    co_await guest.Walk(map.Place<MapPoint>("SkiHighZone", "enterPoint2"));
    std::string run = "ski_high" + std::to_string(Random::Range(1, 5));
    co_await SkiDown(guest, run);
}

Routine RideHorse(Guest& guest, Crowd& crowd)
{
    co_await Join(guest, *crowd.horses, "horse.in");
    // The Spot in the condition is gone as soon as it is tested, so this merely asks whether a
    // horse is free. The named one below takes it, with no wait in between, and keeps it until the
    // guest has reached horse.out.
    while (!Spot(crowd.taken, Horses))
        co_await guest.Stand(1, "stand1");
    Spot ride(crowd.taken, Horses);
    crowd.horses->Leave(guest);
    co_await guest.Walk(At("horse.go"));
    co_await guest.Walk(ride.place);

    // Ids of ride1 to ride4 have to be consecutive: ride3 gives thing 34182.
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
    co_await Join(guest, *crowd.tubes, "tube.in");
    while (!Spot(crowd.taken, Tubes))
        co_await guest.Stand(1, "stand1");
    Spot lane(crowd.taken, Tubes);
    crowd.tubes->Leave(guest);
    co_await guest.Walk(At("tube.go"));
    co_await guest.Walk(lane.place);

    int number = lane.place - Id("tube1");
    // The tubes share one id and differ by part: tube2 is part 1 and plays ski_ring2.
    Node& tube = crowd.GetThing(34150, number).GetNode();
    guest.FaceByDirection(Direction::Right);
    guest.SetParent(tube, {});
    guest.PlayAnim("wheel");
    co_await Seconds(3);
    ClipPlayer* player = tube.Get<ClipPlayer>();
    if (!player)
        player = &tube.Add<ClipPlayer>();
    // The clip carries the tube away, so its start is kept for the way back.
    Vec2 start = tube.GetWorldPosition();
    player->Play("ski_ring" + std::to_string(number + 1));
    while (player->IsPlaying()) {
        // The tube moves down the picture, so its drawing order has to follow its height in each
        // frame.
        tube.sorting = On(Layer::Game, OrderAt(tube.GetWorldPosition().y));
        co_await NextFrame();
    }
    guest.SetParentToOrigin();
    co_await guest.Walk(Id("tube.end"));
    co_await FadeTo(tube, 0, .3f);
    // Moved while it is invisible. The lane stays taken until the routine ends, so the next guest
    // finds the tube back at its start.
    tube.SetWorldPosition(start);
    tube.sorting = On(Layer::Game, OrderAt(start.y));
    co_await FadeTo(tube, 1, .3f);
}

Routine SeeSculptures(Guest& guest, Crowd& crowd)
{
    co_await Join(guest, *crowd.sculptures, "art.in");
    co_await guest.BeServed(2, "stand1");
    crowd.sculptures->Leave(guest);
    co_await guest.Walk(At("art.go"));
    for (int i = Random::Range(1, 4); i > 0; i--) {
        Names nodes;
        for (char figure = '1'; figure <= '5'; figure++)
            for (char side : {'a', 'b', 'c'})
                nodes.push_back(std::string("art") + figure + side);
        // Lives for one round of the loop, so the place is given back before the next is chosen.
        Spot spot(crowd.taken, nodes);
        if (!spot)
            break;
        co_await guest.Walk(spot.place);
        // Three nodes to a figure, with consecutive ids from art1a on: art3b is 7 past it, and 7 /
        // 3 = 2 gives thing 34142.
        int figure = (spot.place - Id("art1a")) / 3;
        guest.FaceToPos(crowd.GetThing(34140 + figure).GetNode().GetWorldPosition());
        for (int pose = 0; pose < 4; pose++)
            co_await guest.PlayOnce(OneOf(Poses));
    }
}

}

// Whoever finds a line too long looks around instead.
Routine DoOnSnow(Guest& guest, Crowd& crowd)
{
    bool canRideUp = crowd.belts[0]->HasRoom() || crowd.belts[1]->HasRoom();
    // Gives 0 to 9. With 8 and 9, or when the chosen line has no room, the switch is left and the
    // guest looks around or sees a sight. This is no coroutine itself: it hands the chosen routine
    // to the caller, who waits for it.
    switch (Random::Range(0, 10)) {
    case 0:
    case 1:
        if (canRideUp)
            return SkiLow(guest, crowd);
        break;
    case 2:
    case 3:
    case 4:
        if (canRideUp)
            return SkiHigh(guest, crowd);
        break;
    case 5:
        if (crowd.horses->HasRoom())
            return RideHorse(guest, crowd);
        break;
    case 6:
        if (crowd.tubes->HasRoom())
            return RideTube(guest, crowd);
        break;
    case 7:
        if (crowd.sculptures->HasRoom())
            return SeeSculptures(guest, crowd);
        break;
    }
    return Random::Range(0, 2) == 0 ? LookAround(guest, Views) : SeeSight(guest, crowd, true);
}
