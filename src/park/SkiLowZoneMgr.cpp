#include "park/SkiLowZoneMgr.h"

#include "core/EventMgr.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/SavedLooks.h"
#include "state/GamePropertyMgr.h"
#include "walkers/WalkGraph.h"

using enum parkObjIdEnum;
using Property = PropertyIdEnum;

namespace {

struct BeltEnds
{
    std::string foot, top;

    void Members(auto& record)
    {
        record("foot", foot);
        record("top", top);
    }
};

}

void SkiLowZoneMgr::Woken()
{
    const ParkMap& map = ParkMap::Get();
    const WalkGraph& graph = WalkGraph::Get();
    auto queues = map.Place<std::vector<MapQueue>>("SkiLowZone", "queues");
    auto entrances = NodesOf("SkiLowZone", "queueEnterNode");
    auto belts = map.Place<std::vector<BeltEnds>>("SkiLowZone", "belts");
    Node& seats = GetNode().AddChild("Belts");
    for (size_t i = 0; i < belts.size(); i++) {
        Path path = Path::Straight({graph[belts[i].foot].position, graph[belts[i].top].position});
        SeatLift::Kind kind{.device = DeviceBelt1, .drawing = "belt_mat", .layer = Layer::Game, .isFlat = true,
                            .bottom = 0, .top = 1, .places = {{0, 0}}, .paysWhereItStood = false};
        SkiLowZoneBelt& belt = conveyorBelt.emplace_back();
        belt.lift = MakeOwned<SeatLift>(seats, path, map.Place<int>("SkiLowZone", "seatsPerBelt"), queues[i], kind);
        belt.queueEnterNode = entrances[i];
        belt.lift->moved.Add(*this, [this] { UpdateGuestNum(); });
    }
    house = FindParkObject(BuildingSkiLowBelt);

    Refresh();
    EventMgr::propertyChangeEvent.Add(*this, [this](parkObjIdEnum object, PropertyIdEnum) {
        if (object == BuildingSkiLowBelt)
            Refresh();
    });
    EventMgr::designerZoneUnlock.Add(*this, [this](parkObjIdEnum) { Refresh(); });
    deviceShown.Add(*this, [this](parkObjIdEnum device) {
        if (device == DeviceBelt1)
            Refresh();
    });
}

void SkiLowZoneMgr::Refresh()
{
    GamePropertyMgr& properties = *GamePropertyMgr::instance;
    seatCount = properties.TryGetPropertyValue(BuildingSkiLowBelt, Property::BeltGuestNum, 0);
    for (int i = 0; i < int(conveyorBelt.size()); i++) {
        SeatLift& lift = *conveyorBelt[size_t(i)].lift;
        lift.SetSpeed(properties.TryGetPropertyValue(BuildingSkiLowBelt, Property::BeltSpeed, 1.f));
        lift.SetOpenSeats([this, i](int seat) { return IsSeatOpen(i, seat, seatCount); });
        lift.SetLook(SavedLooks::GetLook(DeviceBelt1, 0));
    }
    UpdateGuestNum();
}

void SkiLowZoneMgr::UpdateGuestNum() const
{
    int riders = 0;
    for (const SkiLowZoneBelt& belt : conveyorBelt)
        riders += belt.lift->CountRiders();
    if (house)
        house->SetSign(seatCount > 0 ? std::to_string(riders) + "/" + std::to_string(seatCount) : "");
}

SkiLowZoneBelt* SkiLowZoneMgr::GetLessGuestBelt()
{
    SkiLowZoneBelt &first = conveyorBelt[0], &second = conveyorBelt[1];
    if (first.lift->queue.IsFull() && second.lift->queue.IsFull())
        return nullptr;
    bool hasSeats = IsSeatOpen(1, 0, seatCount);
    return hasSeats && second.GetQueueGuestNum() < first.GetQueueGuestNum() ? &second : &first;
}
