/*
 * Remembers what a guest wished for and the level it had then, and answers later questions from
 * the present state of the handlers. The kind of the id decides which handler is asked: zone,
 * building or device.
 */
#include "state/GameGuestGiveTipsUnlockData.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/GuestConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "state/BuildingDataHandler.h"
#include "state/DeviceDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/ZoneDataHandler.h"

bool GameGuestGiveTipsUnlockData::IsUnlocked() const
{
    if (IsZoneId(tipsParkObjId))
        return ZoneDataHandler::instance->IsZoneUnlock(tipsParkObjId);
    if (IsBuilding(tipsParkObjId))
        return curLevel < BuildingDataHandler::instance->GetBuildingPropertyLevel(tipsParkObjId, buildingPropertyId);
    const DeviceDataHandler& devices = *DeviceDataHandler::instance;
    // A locked device counts as level 0. With curLevel 0 the wish is met from level 1 on, with
    // curLevel 3 from level 4 on.
    return curLevel < (devices.IsDeviceUnlock(tipsParkObjId) ? devices.GetDeviceLevel(tipsParkObjId) : 0);
}

bool GameGuestGiveTipsUnlockData::ShouldShowTips() const
{
    return ItemDataHandler::instance->IsCoinEnough(price);
}

const GuestTipsConfig* GameGuestGiveTipsUnlockData::GetGuestTipConfig() const
{
    // Generic, because zones, devices and buildings have rows of different types; a missing row
    // gives null.
    auto wordsOf = [](auto* row) {
        return row ? GuestConfigMgr::instance->GetGuestTipsConfigById(row->tipsGuestWordConfigId) : nullptr;
    };
    if (IsZoneId(tipsParkObjId))
        return wordsOf(ZoneConfigMgr::instance->GetZoneConfigById(tipsParkObjId));
    if (IsDevice(tipsParkObjId))
        return wordsOf(DeviceDataHandler::instance->GetConfigByDeviceId(tipsParkObjId));
    // The words follow the level at the time of the call, not curLevel.
    int level = BuildingDataHandler::instance->GetBuildingPropertyLevel(tipsParkObjId, buildingPropertyId);
    return wordsOf(BuildingConfigMgr::instance->GetBuildingUpgradeConfig(buildingPropertyId, level));
}
