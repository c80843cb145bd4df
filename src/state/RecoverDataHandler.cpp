/*
 * Sets coins, experience, zones, buildings and devices to what the given experience implies, by
 * comparing it with the expectExp of the config rows. The changes go into the record in memory,
 * which is then saved before the game quits.
 */
#include "state/RecoverDataHandler.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Log.h"
#include "state/BuildingDataHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/Outside.h"

#include <algorithm>

void RecoverDataHandler::TryRecoverData(BigNumber coin, int exp)
{
    ItemDataHandler& items = *ItemDataHandler::instance;
    for (const BigNumItemData& item : {BigNumItemData{ItemId::Coin, coin}, BigNumItemData{ItemId::Exp, exp}}) {
        // The handler is given differences, not totals: with 500 held and 300 wanted it spends
        // 200, with 100 held it gains 200.
        BigNumber held = items.GetItemNum(item.itemId); // may be more than can be gained at once
        held > item.num ? items.SpendItem({item.itemId, held - item.num})
                        : items.GainItem({item.itemId, item.num - held});
    }
    // An object without a config row counts as not expected, so it ends up locked.
    auto isExpected = [exp](const auto* row) { return row && row->expectExp <= exp; };
    GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    for (ZoneStorageModel& zone : park.zones) {
        zone.isUnlock = isExpected(ZoneConfigMgr::instance->GetZoneConfigById(zone.zoneId));
        Log("RecoverDeviceData -> 区域" + NameOf(zone.zoneId) + "恢复成功," + (zone.isUnlock ? "已解锁" : " 未解锁"));
    }
    for (BuildingStorageModel& building : park.buildings) {
        building.isUnlocked = isExpected(BuildingConfigMgr::instance->GetBuildingConfig(building.id));
        for (PairIdLevel& pair : building.propertyLevelList) {
            const BuildingConfigMgr& levels = *BuildingConfigMgr::instance;
            auto property = PropertyIdEnum(pair.id);
            int top = levels.GetPropertyMaxLevel(property);
            // Level 1 is the floor, even in a locked building. The climb ends at the first level
            // that is not expected: if levels 2 and 3 expect 10 and 50, an experience of 40 gives
            // level 2.
            pair.level = 1;
            while (pair.level < top && isExpected(levels.GetBuildingUpgradeConfig(property, pair.level + 1)))
                pair.level++;
        }
        BuildingDataHandler::CountStars(building);
    }
    for (DeviceStorageModel& device : park.devices) {
        // The number of expected rows serves as the level, which relies on expectExp not falling
        // from one level to the next. The stored level stays at least 1, so isUnlock alone tells a
        // locked device from one at level 1.
        int level = int(std::ranges::count_if(DeviceConfigMgr::instance->GetDeviceGroupByDeviceId(device.id), isExpected));
        device.isUnlock = level > 0;
        device.level = std::max(level, 1);
        if (device.isUnlock)
            Log("RecoverDeviceData -> 设施" + NameOf(device.id) + "恢复成功, 已解锁 等级" + std::to_string(level));
    }
    Log("恢复数据完成， 重启游戏");
    MainDataHandler::SaveLocalData();
    Outside::quit();
}
