/*
 * Fills the park with a simulated crowd and keeps it full. Woken gathers the queues, lifts and
 * objects first, because guests are handed the Crowd through VisitResort and may start in the
 * middle of a visit. Spread then places the first people, and two endless routines replace those
 * who are gone and send postmen.
 */
#include "devtools/Crowd.h"

#include "devtools/CrowdVisit.h"
#include "engine/Image.h"
#include "engine/Random.h"
#include "engine/Scene.h"
#include "guests/Postman.h"
#include "guests/SkiAniMgr.h"
#include "park/LoopMover.h"
#include "park/ParkObject.h"

#include <algorithm>

namespace {

// Where people are when the scene begins, by the part of the visit that they are in.
struct Start { VisitPart part; float share; Names nodes; };
const Start Starts[] = {
    {VisitPart::Arriving, .16f, {"queue1", "queue2", "queue3", "spawn0", "spawn1", "spawn2", "tips", "out1"}},
    {VisitPart::Inside, .2f, {"hall0", "hall1", "hall2", "hall3", "hall4", "street1", "order", "food0", "food4", "vending2",
                              "store.in", "shelf1a", "shelf6a", "arcade0"}},
    {VisitPart::OnSnow, .4f, {"snow0", "snow1", "snow2", "snow3", "snow4", "run1", "run2", "top.start", "top.end", "snowplay0",
                              "snowplay1", "snowplay2", "art.go", "art2b", "horse.out", "tube.end", "belt1.in", "belt2.in"}},
    {VisitPart::Leaving, .24f, {"food0", "food1", "food3", "food6", "store.in", "store.end", "shelf3a", "shelf7a", "street1",
                                "arcade0", "hall0", "hall1", "hall4", "out0"}}};

}

void Crowd::Woken()
{
    const ParkMap& map = ParkMap::Get();
    SkiAniMgr::RegisterRuns(map.runs);
    for (ParkObject* object : Scene::instance->GetRoot().GetAllBelow<ParkObject>())
        things[{object->GetThing().object, object->GetThing().part}] = object;

    auto lines = [&](const char* zone) {
        std::vector<Owned<CrowdLine>> result;
        for (const MapQueue& queue : map.Place<std::vector<MapQueue>>(zone, "queues"))
            result.push_back(MakeOwned<CrowdLine>(queue));
        return result;
    };
    auto line = [&](const char* zone, const char* name) { return MakeOwned<CrowdLine>(map.Place<MapQueue>(zone, name)); };
    tickets = lines("Entrance");
    rentals = lines("Rental");
    belts = lines("SkiLowZone");
    cableCar = line("SkiHighZone", "queue");
    horses = line("PlaySnowZone", "horseQueue");
    tubes = line("PlaySnowZone", "tubeQueue");
    sculptures = line("SnowSculptureZone", "queue");

    for (int i : {0, 1}) {
        std::string name = "belt" + std::to_string(i + 1);
        AddSeats(belt[i], Path::Straight({At(name + ".foot"), At(name + ".top")}), 6, "belt_mat_1", Layer::Game);
    }
    auto rise = map.Place<std::vector<MapPoint>>("SkiHighZone", "risePathPoint");
    auto fall = map.Place<std::vector<MapPoint>>("SkiHighZone", "fallPathPoint");
    std::vector<Vec2> loop(rise.begin(), rise.end());
    // The first falling point is left out where the two halves join, so that list must have at
    // least one point.
    loop.insert(loop.end(), fall.begin() + 1, fall.end());
    AddSeats(cable, Path::Straight(loop), 10, "seat_2", Layer::GameSceneTop0);
    cable.places = 2;

    Spread();
    KeepFull();
    SendMail();
}

// The park is full from the first moment on.
void Crowd::Spread()
{
    // Each share is rounded down: with 30 wanted, 4, 6, 12 and 7 make 29, and KeepFull adds the
    // missing one.
    for (const Start& start : Starts)
        for (int i = 0; i < int(float(wanted) * start.share); i++) {
            // When there are more people than nodes they go round again: 20 on 8 nodes put three
            // on each of the first four and two on the others.
            Vec2 at = At(start.nodes[i % start.nodes.size()]);
            Guest& guest = AddGuest(at + Vec2{Between(-.7f, .7f), Between(-.35f, .35f)});
            VisitResort(guest, *this, start.part);
        }
}

void Crowd::AddSeats(CrowdLift& lift, const Path& path, int count, const std::string& drawing, Layer layer)
{
    for (int i = 0; i < count; i++) {
        Node& seat = GetNode().AddChild(drawing);
        Node& picture = seat.AddChild("picture");
        picture.Add<Sprite>("park/" + drawing);
        if (layer == Layer::Game)                       // a mat lies flat on the ground, its rider stands among the others
            picture.sorting = On(Layer::GameSceneBottom, 50000);
        // Spaces the seats evenly: on a path 60 long, six mats start at 0, 10, 20 and so on up to
        // 50.
        LoopMover& mover = seat.Add<LoopMover>(path, path.GetLength() * float(i) / float(count));
        mover.layer = layer;
        // Keeps the index, not a reference to the seat, because push_back may move the seats. The
        // index fits only if the lift had no seats before, so call AddSeats once for a lift.
        mover.reached.Add(mover, [&lift, i](int point) {
            if (point == 0)
                lift.seats[i].riders = 0;
        });
        lift.seats.push_back({&mover, 0});
    }
}

Guest& Crowd::AddGuest(Vec2 at)
{
    // Steps of 4 modulo 11 give 0, 4, 8, 1, 5, 9 and so on, using each of the 11 kinds once before
    // repeating. Kinds 0 to 8 become ids 60000 to 60008, while 9 and 10 become 60100 and 60101.
    int kind = born++ * 4 % 11;                         // neighbours differ
    Guest& guest = Guest::Create(GetNode(), kind < 9 ? 60000 + kind : 60100 + kind - 9, at);
    guest.GetNode().alpha = 0;
    FadeTo(guest.GetNode(), 1, .4f);
    guest.SetMoveSpeed(Between(.9f, 1.1f));       // so that those who set out together drift apart
    people.emplace_back(&guest);
    return guest;
}

Routine Crowd::KeepFull()
{
    const Names born = ParkMap::Get().Place<Names>("Entrance", "bornNodeList");
    for (;;) {
        co_await Seconds(Between(.2f, 1));
        // Guests who are gone must be dropped before the count, or they would go on holding their
        // places.
        std::erase_if(people, [](auto& guest) { return !guest; });
        // At most one newcomer a turn, so ten free places take 2 to 10 seconds to fill.
        if (int(people.size()) < wanted)
            VisitResort(AddGuest(At(OneOf(born))), *this, VisitPart::Arriving);
    }
}

Routine Crowd::SendMail()
{
    for (;;) {
        // Created before the wait, so the first postman does not take 30 seconds to appear.
        Postman::Create(GetNode(), ParkMap::Get().Place<MapPoint>("Orders", "couriers"));
        co_await Seconds(30);
    }
}
