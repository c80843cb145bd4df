/*
 * Lists the chairs of the food court from the map's data and picks a walk node for a guest at the
 * bar, limited by the bar's level.
 */
#include "park/FoodZoneMgr.h"

#include "engine/Random.h"
#include "state/DeviceDataHandler.h"
#include "walkers/WalkGraph.h"

#include <algorithm>

using enum parkObjIdEnum;

namespace {

std::vector<ServicePlace> GetChairs()
{
    std::vector<ServicePlace> chairs;
    // The chair offsets are the same for each table, and the chairs of a table share its walk
    // node.
    for (auto [table, node] : DeviceNodesOf("FoodZone", "tableNodes"))
        for (Vec2 chair : ParkMap::Get().Place<std::vector<MapPoint>>("FoodZone", "chairs"))
            chairs.push_back({table, node, PlaceOf(table) + chair});
    return chairs;
}

}

FoodZoneMgr::FoodZoneMgr()
    : chairs(GetChairs(), 10, PropertyIdEnum::CommonUseDuration)
    , barNodes(NodesOf("FoodZone", "barNodes"))
{
    instance = this;
}

// Two more seats at every odd level
int FoodZoneMgr::GetBarTableInteractPoint() const
{
    if (!DeviceDataHandler::instance->IsDeviceUnlock(BarTable))
        return -1;
    // Levels 1 and 2 give 2 seats, 3 and 4 give 4; the number of nodes caps the rest.
    int seats = (DeviceDataHandler::instance->GetDeviceLevel(BarTable) + 1) / 2 * 2;
    return barNodes[size_t(Random::Range(0, std::min(seats, int(barNodes.size()))))];
}
