/*
 * Lays the cable car along a loop from the map and keeps it in step with the saved state.
 * `Woken()` builds the lift once; after that, events about buildings and the cable car lead to
 * `Refresh()`, which reads speed, open seats, look and rider places afresh. When the level has
 * changed, it also moves guests already on board, and `HideInCar()` makes them vanish in cars of a
 * high level.
 */
#include "park/SkiHighZoneMgr.h"

#include "core/EventMgr.h"
#include "engine/Moves.h"
#include "park/SavedLooks.h"
#include "state/BuildingDataHandler.h"
#include "state/DeviceDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "walkers/Guest.h"
#include "walkers/WalkGraph.h"

#include <algorithm>
#include <array>

using enum parkObjIdEnum;
using Property = PropertyIdEnum;

void SkiHighZoneMgr::Woken()
{
    const ParkMap& map = ParkMap::Get();
    auto place = [&map](const char* name) { return map.Place<MapPoint>("SkiHighZone", name); };
    queueEnterPoint = place("queueEnterPoint");
    enterPoint1 = place("enterPoint1");
    enterPoint2 = place("enterPoint2");
    ToSkiLowStartNode = NodeOf("SkiHighZone", "ToSkiLowStartNode");
    ToSkiLowEndNode = NodeOf("SkiHighZone", "ToSkiLowEndNode");

    auto rise = map.Place<std::vector<MapPoint>>("SkiHighZone", "risePathPoint");
    auto fall = map.Place<std::vector<MapPoint>>("SkiHighZone", "fallPathPoint");
    std::vector<Vec2> loop(rise.begin(), rise.end());
    // The first point of the fall is skipped, so the last of the rise serves as the top. With 4
    // points up and 5 down the loop has 8; the top is point 3, and the bottom is point 5, third
    // from the end.
    loop.insert(loop.end(), fall.begin() + 1, fall.end());
    int beforeQueue = int(loop.size()) - 3;
    // Two blank places let guests board in pairs; `Refresh()` puts the positions in.
    SeatLift::Kind kind{.device = DeviceCableCar, .drawing = "seat", .layer = Layer::GameSceneTop0, .isFlat = false,
                        .bottom = beforeQueue, .top = int(rise.size()) - 1, .places = {{}, {}}, .paysWhereItStood = true};
    cableCar = MakeOwned<SeatLift>(GetNode().AddChild("CableCar"), Path::Straight(loop), 10,
                                   map.Place<MapQueue>("SkiHighZone", "queue"), kind);

    Refresh();
    EventMgr::propertyChangeEvent.Add(*this, [this](parkObjIdEnum object, PropertyIdEnum) {
        if (object == BuildingSkiHigh)
            Refresh();
    });
    EventMgr::buildingUnlock.Add(*this, [this](parkObjIdEnum) { Refresh(); });
    deviceShown.Add(*this, [this](parkObjIdEnum device) {
        if (device == DeviceCableCar)
            Refresh();
    });
}

void SkiHighZoneMgr::Refresh()
{
    GamePropertyMgr& properties = *GamePropertyMgr::instance;
    bool isOpen = BuildingDataHandler::instance->IsBuildingUnlock(BuildingSkiHigh);
    int count = isOpen ? properties.TryGetPropertyValue(BuildingSkiHigh, Property::CableNum, 0) : 0;
    cableCar->SetSpeed(properties.TryGetPropertyValue(BuildingSkiHigh, Property::CableCarSpeed, 1.f));
    constexpr std::array Order{0, 5, 2, 7, 4, 9, 1, 6, 3, 8};           // spread over the loop, however many there are
    // A seat is open if its rank in `Order` is below `count`: 3 opens seats 0, 5 and 2, and 10 or
    // more opens all ten.
    cableCar->SetOpenSeats([&](int seat) { return std::ranges::find(Order, seat) - Order.begin() < count; });
    cableCar->SetLook(std::max(1, SavedLooks::GetLook(DeviceCableCar, 0)));

    auto places = ParkMap::Get().Place<std::map<std::string, std::vector<MapPoint>>>("SkiHighZone", "riders");
    int before = std::exchange(level, DeviceDataHandler::instance->GetDeviceLevel(DeviceCableCar));
    // Level 2 uses the places of `bench`, level 3 those of `deepSeat`. They must be set before
    // `SeatRiders()`, which reads them.
    bool isDeep = level >= 3;
    for (size_t i = 0; i < cableCar->kind.places.size(); i++)
        cableCar->kind.places[i] = places.at(isDeep ? "deepSeat" : "bench")[i];
    if (level != before)
        SeatRiders();
}

// Moves riders to their places in the new cars, which have changed under them.
void SkiHighZoneMgr::SeatRiders()
{
    for (auto& seat : GetNode().Find("CableCar")->GetChildren()) {
        std::vector<Guest*> riders = seat->GetAllBelow<Guest>();
        // Riders take places by their order below the seat, so there must not be more of them than
        // places.
        for (size_t i = 0; i < riders.size(); i++) {
            MoveLocalTo(riders[i]->GetNode(), cableCar->kind.places[i], .3f);
            HideInCar(*riders[i]);
        }
    }
}

void SkiHighZoneMgr::HideInCar(Guest& rider) const
{
    if (level < 5)
        return;
    FadeTo(rider.GetNode(), 0, .3f);
    rider.GetNode().takesTaps = false;                  // the guest's bubble is hidden, too
    rider.ResumeSortOrderLayer();                       // the guest gets out behind the car
}
