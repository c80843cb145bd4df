/*
 * Fills four tables in Init and answers look-ups by scanning them from the front. The pointers it
 * returns lead into the manager's own vectors, so they stay valid only until Init runs again.
 * Before Init the tables are empty and the pointer look-ups find nothing.
 */
#include "core/BuildingConfigMgr.h"

#include "engine/Log.h"

double BuildingConfig::GetBasePropertyValue(PropertyIdEnum propertyId) const
{
    // A property that the building lacks reads as 0, the same as one stored with 0.
    const double* value = ValueOf(baseProperty, propertyId);
    return value ? *value : 0;
}

void BuildingConfigMgr::Init()
{
    upgrades = ReadTable<BuildingUpgradeConfig>("building_upgrade_config");
    buildings = ReadTable<BuildingConfig>("building_config");
    descriptions = ReadTable<BuildingUpgradeDescConfig>("building_upgrade_desc_config");
    phases = ReadTable<BuildingPhaseConfig>("building_phase_config");
}

const BuildingConfig* BuildingConfigMgr::GetBuildingConfig(parkObjIdEnum id) const
{
    const BuildingConfig* found = First(buildings, &BuildingConfig::buildingId, id);
    if (!found)
        Log("获取建筑配置失败, id: " + NameOf(id));
    return found;
}

const BuildingUpgradeConfig* BuildingConfigMgr::GetBuildingUpgradeConfig(PropertyIdEnum id, int level) const
{
    const BuildingUpgradeConfig* found =
        First(upgrades, &BuildingUpgradeConfig::type, id, &BuildingUpgradeConfig::level, level);
    if (!found)
        LogError("GetBuildingUpgradeConfig error, id: " + NameOf(id) + ", level: " + std::to_string(level));
    return found;
}

int BuildingConfigMgr::GetPropertyMaxLevel(PropertyIdEnum propertyId) const
{
    // Counting gives the highest level only while a property's levels run 1, 2, 3 without gaps or
    // repeats; rows for 1, 2 and 4 would give 3.
    return int(std::ranges::count(upgrades, propertyId, &BuildingUpgradeConfig::type));
}

const BuildingUpgradeDescConfig* BuildingConfigMgr::GetBuildingUpgradeDescConfig(PropertyIdEnum propertyId) const
{
    return First(descriptions, &BuildingUpgradeDescConfig::id, propertyId);
}

const BuildingPhaseConfig* BuildingConfigMgr::GetBuildingPhaseConfig(parkObjIdEnum buildingId, int phase) const
{
    if (auto found = First(phases, &BuildingPhaseConfig::buildingId, buildingId, &BuildingPhaseConfig::phase, phase))
        return found;
    LogError("GetBuildingPhaseConfig error, deviceId: " + NameOf(buildingId) + ", phase: " + std::to_string(phase));
    // With rows for phases 1 to 3, a request for phase 5 logs the error and yields the building's
    // last row in table order. A building without rows gets the last row of the whole table, and
    // nullptr is left for an empty table.
    auto own = All(phases, &BuildingPhaseConfig::buildingId, buildingId);
    return !own.empty() ? own.back() : phases.empty() ? nullptr : &phases.back();
}
