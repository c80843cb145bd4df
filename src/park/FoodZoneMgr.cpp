#include "park/FoodZoneMgr.h"

#include "core/RandomUtil.h"
#include "state/DeviceDataHandler.h"
#include "walkers/ParkMap.h"

#include <algorithm>

using enum parkObjIdEnum;

namespace {

std::vector<ServicePlace> GetChairs()
{
    std::vector<ServicePlace> chairs;
    std::vector<int> nodes = NodesOf("FoodZone", "tableNodes");
    for (size_t table = 0; table < nodes.size(); table++)
        for (Vec2 chair : ParkMap::Get().Place<std::vector<MapPoint>>("FoodZone", "chairs")) {
            auto id = parkObjIdEnum(int(FoodTable1) + int(table));
            chairs.push_back({id, nodes[table], PlaceOf(id) + chair});
        }
    return chairs;
}

}

FoodZoneMgr::FoodZoneMgr()
    : chairs(GetChairs(), 10, PropertyIdEnum::CommonUseDuration)
    , handlePosPoint(NodesOf("FoodZone", "handlePosPoint"))
{
    instance = this;
    for (int node : NodesOf("FoodZone", "handlePosNode"))
        foodShops.push_back({parkObjIdEnum(int(WestFoodShop) + int(foodShops.size())), node});
}

std::vector<FoodZoneMgr::FoodZoneShop> FoodZoneMgr::DrawShops() const
{
    std::vector<FoodZoneShop> open;
    std::ranges::copy_if(foodShops, std::back_inserter(open),
                         [](const FoodZoneShop& shop) { return DeviceDataHandler::instance->IsDeviceUnlock(shop.id); });
    return open.empty() ? open : RandomUtil::RandomMoreInList(open, 1, int(open.size()));
}

// Two more seats at every odd level
int FoodZoneMgr::GetBarTableInteractPoint() const
{
    if (!DeviceDataHandler::instance->IsDeviceUnlock(BarTable))
        return -1;
    int seats = (DeviceDataHandler::instance->GetDeviceLevel(BarTable) + 1) / 2 * 2;
    return handlePosPoint[size_t(Random::Range(0, std::min(seats, int(handlePosPoint.size()))))];
}
