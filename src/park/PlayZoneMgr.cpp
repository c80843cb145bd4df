/*
 * Turns the arcade machines listed on the map into ServicePlaces and gives them their own way of
 * taking payment.
 */
#include "park/PlayZoneMgr.h"

#include "park/PayAndShow.h"
#include "state/GamePlayDataHandler.h"
#include "walkers/Guest.h"
#include "walkers/WalkGraph.h"

namespace {

std::vector<ServicePlace> GetMachines()
{
    std::vector<ServicePlace> machines;
    float step = ParkMap::Get().Place<float>("PlayZone", "playerStep");
    for (auto [machine, node] : DeviceNodesOf("PlayZone", "playPosPoint")) {
        // The player stands `step` away from the node, towards the machine: with the node at (0,
        // 0), the machine at (0, 2) and a step of .5, that is (0, .5). Node and machine must not
        // coincide, as the direction is divided by its length.
        Vec2 before = WalkGraph::Get().GetPosition(node), way = PlaceOf(machine) - before;
        machines.push_back({machine, node, before + way * (step / way.Length())});
    }
    return machines;
}

}

PlayZoneMgr::PlayZoneMgr()
    : machines(GetMachines(), 10, PropertyIdEnum::CommonUseDuration)
{
    instance = this;
    // Guests pay twice, for the game and for the machine; only the second payment is shown.
    machines.pay = [this](int machine, Guest& guest) {
        GamePlayDataHandler::instance->Settle(machines[machine].device, guest.guestId);
        PayAndShow(machines[machine].device, guest, guest.GetPosition());
    };
}
