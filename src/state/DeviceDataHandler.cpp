/*
 * Keeps the saved record of each device, and moves it from locked to unlocked and then up one
 * level at a time. Next picks the config row that the following purchase buys, and prices, advert
 * offers, tips and TryUpgrade all work from that row. Paid, free and advert-funded purchases all
 * end in TryUpgrade, the one place here that changes a device's level or unlock state after Init.
 * Init must run first, because the other methods read the saved data through the pointer it
 * stores.
 */
#include "state/DeviceDataHandler.h"

#include "core/DeviceConfigMgr.h"
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GamePlayStorageModel.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Log.h"
#include "state/AnalysisMgr.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/HeldEvents.h"
#include "state/ItemDataHandler.h"
#include "state/SnowSculptureDataHandler.h"
#include "state/UnlockConditionHelper.h"
#include "state/ZoneDataHandler.h"

#include <algorithm>

void DeviceDataHandler::Init(GamePlayStorageModel& saved)
{
    storage = &saved;
    // Gives a record to each configured device that the save lacks, so a device that is new to the
    // config also works with an old save. Existing records keep their progress.
    for (auto& [id, levels] : DeviceConfigMgr::instance->GetAllDeviceMapAfterHandler())
        if (!Find(id))
            storage->devices.push_back({id, GameConfig::IsDev(), 1, 0});
    for (DeviceStorageModel& device : storage->devices)
        device.level = std::max(device.level, 1);       // the file may lack it
}

// Const, yet the record can be changed through the result, which TryUpgrade relies on. The pointer
// leads into the saved list, so don't keep it while records are added.
DeviceStorageModel* DeviceDataHandler::Find(parkObjIdEnum deviceId) const
{
    return First(storage->devices, &DeviceStorageModel::id, deviceId);
}

const DeviceConfig* DeviceDataHandler::Next(const DeviceStorageModel& device) const
{
    // A locked device is stored with level 1 as well, so the level alone can't tell what comes
    // next. Locked at 1 buys row 1, unlocked at 1 buys row 2.
    int level = device.isUnlock ? device.level + 1 : 1;
    if (level > DeviceConfigMgr::instance->GetDeviceMaxLevel(device.id))
        return nullptr;
    return DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(device.id, level);
}

bool DeviceDataHandler::IsDeviceUnlock(parkObjIdEnum deviceId) const
{
    const DeviceStorageModel* device = Find(deviceId);
    return device && device->isUnlock;
}

int DeviceDataHandler::GetDeviceLevel(parkObjIdEnum deviceId) const
{
    const DeviceStorageModel* device = Find(deviceId);
    return device ? device->level : 1;
}

// The row is returned for a locked device too, so callers that need a working device must look at
// isUnlock.
DeviceDTO DeviceDataHandler::GetUsingDeviceData(parkObjIdEnum deviceId) const
{
    const DeviceStorageModel* device = Find(deviceId);
    const DeviceConfig* row = DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(deviceId, device ? device->level : 1);
    return {row, row && device && device->isUnlock};
}

bool DeviceDataHandler::IsZoneUnlocked(parkObjIdEnum deviceId) const
{
    const DeviceConfig* first = DeviceConfigMgr::instance->GetFirstLevelConfigById(deviceId);
    // A device whose first row names no zone, or that has no first row, counts as being in an open
    // zone.
    const BigNumber* zone = first ? ConditionValue(first->unlockCondition, ParkUnlockCondition::ZoneUnlock) : nullptr;
    return !zone || ZoneDataHandler::instance->IsZoneUnlock(parkObjIdEnum(zone->GetIntValue()));
}

ParkObjStateEnum DeviceDataHandler::GetDeviceState(parkObjIdEnum deviceId, int level) const
{
    using enum ParkObjStateEnum;
    const DeviceConfig* config = DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(deviceId, level);
    const DeviceStorageModel* device = Find(deviceId);
    if (!config || !device || !IsZoneUnlocked(deviceId))
        return NotUnlock;
    // With level 3 owned, 2 is HasBoughtNotUsing, 3 is Using, 4 goes on to the price checks and 5
    // is TargetDeviceNotUnlock. A locked device owns level 0, which makes level 1 its next one.
    int owned = device->isUnlock ? device->level : 0;
    if (level <= owned)
        return level == owned ? Using : HasBoughtNotUsing;
    if (level > owned + 1)
        return TargetDeviceNotUnlock;
    // Exp is tested before coins, so a player who lacks both is told about exp.
    if (!ItemDataHandler::instance->IsExpEnough(config->GetUnlockExp()))
        return InsufficientExp;
    return ItemDataHandler::instance->IsCoinEnough(config->GetUnlockCoin()) ? CanBuy : InsufficientCoin;
}

DataHandlerCallResult DeviceDataHandler::TryUpgrade(parkObjIdEnum deviceId, bool isNoConsume)
{
    DeviceStorageModel* device = Find(deviceId);
    if (!device)
        return DataHandlerCallResult::GetFail("showToast_Error");
    const DeviceConfig* next = Next(*device);
    if (!next)
        return DataHandlerCallResult::GetFail("showToast_MaxLevel", CallResultEnum::MaxLevel);
    // The conditions guard only the first purchase; later levels need just the payment.
    if (!device->isUnlock && !UnlockConditionHelper::CheckIfConditionMeet(next->unlockCondition))
        return DataHandlerCallResult::GetFail(
            "showToast_InsufficientUnlockConditions", CallResultEnum::ConditionNotMeet);

    HeldEvents untilDone;
    // The last step that can refuse. Nothing has been changed before it, so a failed payment can
    // simply be returned. A free unlock spends an empty list and otherwise takes the same path.
    DataHandlerCallResult paid = ItemDataHandler::instance->SpendItem(isNoConsume ? Items() : next->upgradeSpend);
    if (!paid)
        return paid;
    if (device->isUnlock) {
        device->level++;
        AnalysisMgr::LogTarvikParkObjUpgrade(deviceId);
    } else {
        // The level stays as it is: the stored 1 now means that level 1 is owned.
        device->isUnlock = true;
        HeldEvents::Tell(EventMgr::deviceUnlock, deviceId);
    }
    // The row was chosen before the level went up, so this is the exp of the level just bought.
    // Free unlocks earn it too.
    ItemDataHandler::instance->GainItem(ItemId::Exp, next->getExp);
    HeldEvents::Tell(EventMgr::deviceUpgradeEvent, deviceId);
    return paid;
}

// Unlocks without payment if the next row is marked as a default unlock and its conditions are
// met. Otherwise it fails and changes nothing.
DataHandlerCallResult DeviceDataHandler::TryDefaultUnlockWhenZoneUnlock(parkObjIdEnum deviceId)
{
    const DeviceStorageModel* device = Find(deviceId);
    const DeviceConfig* next = device ? Next(*device) : nullptr;
    if (!next || !next->IsDefaultUnlock() || !UnlockConditionHelper::CheckIfConditionMeet(next->unlockCondition))
        return DataHandlerCallResult::GetFail("showToast_FailToDefaultUnlock");
    DataHandlerCallResult unlocked = TryUpgrade(deviceId, true);
    if (unlocked)
        Log("默认解锁设施 " + NameOf(deviceId) + " 成功");
    return unlocked;
}

// Zero at the highest level and for an unknown device, so zero does not mean that a free level is
// waiting.
BigNumber DeviceDataHandler::GetNextLevelUnlockCoin(parkObjIdEnum deviceId) const
{
    const DeviceStorageModel* device = Find(deviceId);
    const DeviceConfig* next = device ? Next(*device) : nullptr;
    return next ? next->GetUnlockCoin() : BigNumber::ZERO;
}

// Both bounds are exclusive. With an income of 100 a minute and coefficients of 1 and 20, the gap
// must be above 100 and below 2000. Without income both bounds are 0 and no advert is offered.
// lackOfCoin is filled in even when the answer is false.
bool DeviceDataHandler::CanWatchAd(parkObjIdEnum deviceId, BigNumber& lackOfCoin) const
{
    BigNumber minute = GamePlayDataHandler::instance->GetEveryMinuteProfit();
    lackOfCoin = GetNextLevelUnlockCoin(deviceId) - ItemDataHandler::instance->GetOwnCoin();
    return lackOfCoin > minute * GameConfig::addCoinByAdMinCoefficient
        && lackOfCoin < minute * GameConfig::addCoinByAdMaxCoefficient;
}

DataHandlerCallResult DeviceDataHandler::TryUpdateAfterAd(parkObjIdEnum deviceId)
{
    HeldEvents untilDone;
    // Worked out again instead of reusing the gap from CanWatchAd, as the balance may have moved.
    // For a price of 500 and 380 coins owned, 120 are added, and TryUpgrade then takes the price
    // in the usual way.
    BigNumber lack = GetNextLevelUnlockCoin(deviceId) - ItemDataHandler::instance->GetOwnCoin();
    if (lack > 0)                                       // the park may have earned the rest during the advert
        ItemDataHandler::instance->GainItem(ItemId::Coin, lack);
    return TryUpgrade(deviceId);
}

BigNumber DeviceDataHandler::GetDeviceSettleCoin(parkObjIdEnum deviceId) const
{
    return GamePropertyMgr::instance->TryGetPropertyValue(deviceId, PropertyIdEnum::SellPrice, BigNumber::ZERO)
        + SnowSculptureDataHandler::instance->GetProfitOnPedestal(deviceId);
}

std::vector<GameGuestGiveTipsUnlockData> DeviceDataHandler::GetCurAllCanUpgradeDevice() const
{
    std::vector<GameGuestGiveTipsUnlockData> wishes;
    for (const DeviceStorageModel& device : storage->devices) {
        const DeviceConfig* next = Next(device);
        // The step to the highest level is left out: with 10 levels, a device at 9 is no longer
        // listed.
        bool isLast = next && next->level >= DeviceConfigMgr::instance->GetDeviceMaxLevel(device.id);
        if (next && !isLast && ItemDataHandler::instance->IsCoinEnough(next->GetUnlockCoin())
            && UnlockConditionHelper::CheckIfConditionMeet(next->unlockCondition))
            wishes.push_back({device.id, next->GetUnlockCoin(), device.isUnlock ? device.level : 0});
    }
    return wishes;
}

// The first zone that lists the device wins; None if no zone does.
parkObjIdEnum DeviceDataHandler::GetZoneIdDeviceBelong(parkObjIdEnum deviceId) const
{
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
        if (std::ranges::count(zone.containDevices, deviceId))
            return zone.id;
    return parkObjIdEnum::None;
}

// Writes "id,level|" for each record, such as "12,3|15,1|". Locked devices appear with their
// stored level, so they look the same as unlocked ones at level 1.
std::string DeviceDataHandler::GetDeviceLevelDataForReport() const
{
    std::string text;
    for (const DeviceStorageModel& device : storage->devices)
        text += std::to_string(int(device.id)) + "," + std::to_string(device.level) + "|";
    return text;
}
