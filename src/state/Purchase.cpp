#include "state/Purchase.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/MainTaskConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "state/BuildingDataHandler.h"
#include "state/DeviceDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/MainTaskDataHandler.h"
#include "state/UnlockConditionHelper.h"
#include "state/VisitIncome.h"
#include "state/ZoneDataHandler.h"

#include <algorithm>

namespace {

// What comes next, bought or not, and the experience that it asks for.
struct NextStep
{
    Purchase purchase;
    bool isAllowed;
};

const double AppealOfAZone = 2;

std::vector<NextStep> NextSteps()
{
    ZoneDataHandler& zones = *ZoneDataHandler::instance;
    BuildingDataHandler& buildings = *BuildingDataHandler::instance;
    DeviceDataHandler& devices = *DeviceDataHandler::instance;
    std::vector<NextStep> steps;

    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs()) {
        if (zones.IsZoneUnlock(zone.id))
            continue;
        bool isAllowed = UnlockConditionHelper::CheckIfConditionMeet(zone.unlockCondition).result;
        steps.push_back(
            {{zone.id, {}, 1, zone.unlockCost[0].num, [&, id = zone.id] { return zones.TryUnlockZone(id); }},
                isAllowed});
    }
    for (const BuildingConfig& building : BuildingConfigMgr::instance->GetBuildingConfigs()) {
        parkObjIdEnum id = building.buildingId;
        for (PropertyIdEnum property : building.canUpgradeProperty) {
            const BuildingUpgradeConfig* next = buildings.GetPropertyNextUpgradeConfig(id, property);
            if (!next)
                continue;
            bool isAllowed = buildings.IsBuildingUnlock(id) && ItemDataHandler::instance->IsExpEnough(next->needExp);
            steps.push_back({{id, property, next->level, next->spend[0].num,
                                 [&, id, property] { return buildings.TryUpgrade(id, property); }},
                isAllowed});
        }
    }
    for (auto& [id, levels] : DeviceConfigMgr::instance->GetAllDeviceMapAfterHandler()) {
        size_t owned = devices.IsDeviceUnlock(id) ? size_t(devices.GetDeviceLevel(id)) : 0;
        if (owned >= levels.size())
            continue;
        ParkObjStateEnum state = devices.GetDeviceState(id, int(owned) + 1);
        bool isAllowed = state == ParkObjStateEnum::CanBuy || state == ParkObjStateEnum::InsufficientCoin;
        steps.push_back(
            {{id, {}, int(owned) + 1, levels[owned]->GetUnlockCoin(), [&, id = id] { return devices.TryUpgrade(id); }},
                isAllowed});
    }
    return steps;
}

}

bool Purchase::IsWantedByTask() const
{
    const MainTaskConfig* task = MainTaskDataHandler::instance->GetCurConfig();
    return task && task->IsPurchase() && parkObjIdEnum(int(task->value1)) == object
        && (task->type != MainTaskTypeEnum::BuildingUpgrade || PropertyIdEnum(int(task->value2)) == property);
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
    std::vector<Purchase> offers = All();
    double coins = ItemDataHandler::instance->GetOwnCoin().GetDoubleValue();
    if (auto wanted = std::ranges::find_if(offers, &Purchase::IsWantedByTask); followsTasks && wanted != offers.end()) {
        double missing = wanted->price.GetDoubleValue() - coins;
        if (missing <= 0)
            return *wanted;
        if (missing <= VisitIncome::OfAMinute())
            return std::nullopt;
    }
    auto felt = [](const Purchase& offer) {
        return offer.price.GetDoubleValue() / (IsZoneId(offer.object) ? AppealOfAZone : 1);
    };
    std::erase_if(offers, [&](const Purchase& offer) { return offer.price.GetDoubleValue() > coins; });
    auto cheapest = std::ranges::min_element(offers, {}, felt);
    return cheapest == offers.end() ? std::nullopt : std::optional(*cheapest);
}

bool Purchase::IsTaskInReach()
{
    const MainTaskDataHandler& tasks = *MainTaskDataHandler::instance;
    const MainTaskConfig* task = tasks.GetCurConfig();
    return task
        && (!task->IsPurchase() || tasks.GetState() != TaskStateEnum::InProgress
            || std::ranges::any_of(All(), [](const Purchase& offer) {
                   return offer.IsWantedByTask() && ItemDataHandler::instance->IsCoinEnough(offer.price);
               }));
}

bool Purchase::IsNothingLeft()
{
    return NextSteps().empty();
}
