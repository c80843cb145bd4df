/*
 * Works out what can be bought next and which of it to choose, from the prices in the config
 * managers and the progress in the data handlers. Each NextOf overload yields the one next step of
 * a zone, a building property or a device; NextSteps gathers them and All keeps those that are
 * allowed. WantedByTask goes straight to the object of the current task, and Next weighs that
 * against the coins before it falls back on the other offers. Nothing is cached, and nothing is
 * bought until the buy function of a Purchase is called.
 */
#include "state/Purchase.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/MainTaskConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "state/BuildingDataHandler.h"
#include "state/DeviceDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/MainTaskDataHandler.h"
#include "state/ParkProfitCalculateHelper.h"
#include "state/UnlockConditionHelper.h"
#include "state/ZoneDataHandler.h"

#include <algorithm>

namespace {

const double AppealOfAZone = 2;

// What comes next for an object, whether the experience allows it or not. None when there is nothing more to buy.
struct NextStep
{
    Purchase purchase;
    bool isAllowed;
};

std::optional<NextStep> NextOf(const ZoneConfig& zone)
{
    ZoneDataHandler& zones = *ZoneDataHandler::instance;
    if (zones.IsZoneUnlock(zone.id))
        return std::nullopt;
    // Only the first entry of unlockCost makes the price, so that list must not be empty. The id
    // is copied into the lambda, while the handler is held by reference and has to outlive the
    // Purchase.
    return NextStep{{zone.id, {}, 1, zone.unlockCost[0].num, [&zones, id = zone.id] { return zones.TryUnlockZone(id); }},
                    UnlockConditionHelper::CheckIfConditionMeet(zone.unlockCondition).result};
}

std::optional<NextStep> NextOf(parkObjIdEnum building, PropertyIdEnum property)
{
    BuildingDataHandler& buildings = *BuildingDataHandler::instance;
    const BuildingUpgradeConfig* next = buildings.GetPropertyNextUpgradeConfig(building, property);
    if (!next)
        return std::nullopt;
    // A locked building still yields a step, only not an allowed one, so it is absent from All but
    // counts in IsNothingLeft.
    return NextStep{{building, property, next->level, next->spend[0].num,
                     [&buildings, building, property] { return buildings.TryUpgrade(building, property); }},
                    buildings.IsBuildingUnlock(building) && ItemDataHandler::instance->IsExpEnough(next->needExp)};
}

std::optional<NextStep> NextOf(parkObjIdEnum device)
{
    DeviceDataHandler& devices = *DeviceDataHandler::instance;
    auto& levels = DeviceConfigMgr::instance->GetDeviceGroupByDeviceId(device);
    // A locked device owns 0 levels, whatever GetDeviceLevel says. With 2 of 5 levels owned, level
    // 3 is next and its row is levels[2]; with 5 of 5 there is no step.
    size_t owned = devices.IsDeviceUnlock(device) ? size_t(devices.GetDeviceLevel(device)) : 0;
    if (owned >= levels.size())
        return std::nullopt;
    int level = int(owned) + 1;
    ParkObjStateEnum state = devices.GetDeviceState(device, level);
    // InsufficientCoin is allowed too, because a Purchase is listed whatever it costs; the callers
    // compare the coins.
    return NextStep{{device, {}, level, levels[owned]->GetUnlockCoin(), [&devices, device] { return devices.TryUpgrade(device); }},
                    state == ParkObjStateEnum::CanBuy || state == ParkObjStateEnum::InsufficientCoin};
}

std::vector<NextStep> NextSteps()
{
    std::vector<NextStep> steps;
    auto add = [&steps](std::optional<NextStep> next) {
        if (next)
            steps.push_back(std::move(*next));
    };
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
        add(NextOf(zone));
    for (const BuildingConfig& building : BuildingConfigMgr::instance->GetBuildingConfigs())
        for (PropertyIdEnum property : building.canUpgradeProperty)
            add(NextOf(building.buildingId, property));
    for (auto& [device, levels] : DeviceConfigMgr::instance->GetAllDeviceMapAfterHandler())
        add(NextOf(device));
    return steps;
}

}

std::optional<Purchase> Purchase::WantedByTask()
{
    const MainTaskConfig* task = MainTaskDataHandler::instance->GetCurConfig();
    if (!task || !task->IsPurchase())
        return std::nullopt;
    auto id = parkObjIdEnum(int(task->value1));
    const ZoneConfig* zone = ZoneConfigMgr::instance->GetZoneConfigById(id);
    // The zone lookup comes first, and an id that is neither a zone nor a building is taken for a
    // device. Only a building uses value2.
    std::optional<NextStep> next = zone             ? NextOf(*zone)
                                   : IsBuilding(id) ? NextOf(id, PropertyIdEnum(int(task->value2)))
                                                    : NextOf(id);
    return next && next->isAllowed ? std::optional(next->purchase) : std::nullopt;
}

std::vector<Purchase> Purchase::All()
{
    std::vector<Purchase> allowed;
    for (NextStep& step : NextSteps())
        if (step.isAllowed)
            allowed.push_back(std::move(step.purchase));
    return allowed;
}

std::optional<Purchase> Purchase::Next(bool followsTasks)
{
    double coins = ItemDataHandler::instance->GetOwnCoin().GetDoubleValue();
    if (std::optional<Purchase> wanted = followsTasks ? WantedByTask() : std::nullopt) {
        // With a price of 500 and 420 coins, 80 are missing: an income of 100 a minute means
        // waiting with no purchase, an income of 50 means looking at the other offers.
        double missing = wanted->price.GetDoubleValue() - coins;
        if (missing <= 0)
            return wanted;
        if (missing <= ParkProfitCalculateHelper::GetPaidPerMinute())
            return std::nullopt;
    }
    std::vector<Purchase> offers = All();
    auto felt = [](const Purchase& offer) {
        return offer.price.GetDoubleValue() / (IsZoneId(offer.object) ? AppealOfAZone : 1);
    };
    // This compares the real price, not the felt one. A zone for 150 feels like 75 and beats a
    // device for 80, but with 100 coins it has to be gone before the minimum is taken, or it would
    // be picked.
    std::erase_if(offers, [&](const Purchase& offer) { return offer.price.GetDoubleValue() > coins; });
    auto cheapest = std::ranges::min_element(offers, {}, felt);
    return cheapest == offers.end() ? std::nullopt : std::optional(*cheapest);
}

bool Purchase::IsTaskInReach()
{
    const MainTaskDataHandler& tasks = *MainTaskDataHandler::instance;
    const MainTaskConfig* task = tasks.GetCurConfig();
    // The pointer becomes the answer: false without a task, true for a task that is no purchase or
    // is not in progress.
    if (!task || !task->IsPurchase() || tasks.GetState() != TaskStateEnum::InProgress)
        return task;
    std::optional<Purchase> wanted = WantedByTask();
    return wanted && ItemDataHandler::instance->IsCoinEnough(wanted->price);
}

bool Purchase::IsNothingLeft()
{
    return NextSteps().empty();
}
