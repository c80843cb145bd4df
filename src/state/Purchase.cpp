#include "state/Purchase.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "state/BuildingDataHandler.h"
#include "state/DeviceDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/UnlockConditionHelper.h"
#include "state/ZoneDataHandler.h"

namespace {

// What comes next, bought or not, and the experience that it asks for.
struct NextStep
{
    Purchase purchase;
    bool isAllowed;
};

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
            {{zone.id, zone.unlockCost[0].num, [&, id = zone.id] { return zones.TryUnlockZone(id); }}, isAllowed});
    }
    for (const BuildingConfig& building : BuildingConfigMgr::instance->GetBuildingConfigs()) {
        parkObjIdEnum id = building.buildingId;
        for (PropertyIdEnum property : building.canUpgradeProperty) {
            const BuildingUpgradeConfig* next = buildings.GetPropertyNextUpgradeConfig(id, property);
            if (!next)
                continue;
            bool isAllowed = buildings.IsBuildingUnlock(id) && ItemDataHandler::instance->IsExpEnough(next->needExp);
            steps.push_back({{id, next->spend[0].num, [&, id, property] { return buildings.TryUpgrade(id, property); }},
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
            {{id, levels[owned]->GetUnlockCoin(), [&, id = id] { return devices.TryUpgrade(id); }}, isAllowed});
    }
    return steps;
}

}

std::vector<Purchase> Purchase::All()
{
    std::vector<Purchase> allowed;
    for (NextStep& step : NextSteps())
        if (step.isAllowed)
            allowed.push_back(std::move(step.purchase));
    return allowed;
}

bool Purchase::IsNothingLeft()
{
    return NextSteps().empty();
}
