/*
 * Builds two sets of service places from the map, shelves to look at for free and tills to pay at,
 * and ties both to the one device `ShopShelves`. Its DeviceNum decides how many shelf places are
 * open.
 */
#include "park/ShoppingZoneMgr.h"

#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/PayAndShow.h"
#include "state/DeviceDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "walkers/Guest.h"
#include "walkers/ParkMap.h"
#include "walkers/WalkGraph.h"

#include <algorithm>

using enum parkObjIdEnum;

namespace {

std::vector<ServicePlace> GetShelves()
{
    std::vector<ServicePlace> places;
    for (const auto& shelf : ParkMap::Get().Place<std::vector<std::vector<std::string>>>("ShoppingZone", "browsingNodes"))
        for (int node : WalkGraph::Get().GetIds(shelf))
            places.push_back({ShopShelves, node, WalkGraph::Get().GetPosition(node)});
    return places;
}

std::vector<ServicePlace> GetTills()
{
    std::vector<ServicePlace> places;
    // With this device the tills open when the shelves are unlocked, and take their duration from
    // its property.
    for (int node : NodesOf("ShoppingZone", "cashierNodes"))
        places.push_back({ShopShelves, node, WalkGraph::Get().GetPosition(node)});
    return places;
}

}

ShoppingZoneMgr::ShoppingZoneMgr()
    : shelves(GetShelves(), 3)
    , cashier(GetTills(), 1, PropertyIdEnum::CommonUseDuration)
    , enterPoint(NodeOf("ShoppingZone", "enterPoint"))
    , leavePoint(NodeOf("ShoppingZone", "leavePoint"))
{
    instance = this;
    shelves.isOpen = [](int place) {
        int count = GamePropertyMgr::instance->TryGetPropertyValue(ShopShelves, PropertyIdEnum::DeviceNum, 0);
        // Two places in a row share a shelf: DeviceNum 3 means 4 shelves, so places 0 to 7 are
        // open and 8 is not. The nodes on the map must keep that order.
        return DeviceDataHandler::instance->IsDeviceUnlock(ShopShelves) && place / 2 < CountShelves(count);
    };
    // Must not be left null: `TryServe()` would then charge through `PayAndShow()`.
    shelves.pay = [](int, Guest&) {};                   // looking is free
    cashier.pay = [](int, Guest& guest) {
        PayAndShow(ShopShelves, guest, FindParkObject("cashier")->GetNode().GetWorldPosition());
    };
}

int ShoppingZoneMgr::CountShelves(int deviceNum)
{
    constexpr int Shelves[] = {0, 1, 2, 4, 6, 8};
    return Shelves[std::clamp(deviceNum, 0, 5)];
}
