/*
 * Keeps one saved record for each configured zone and turns it from locked to open against a
 * condition and a price. Init() has to run first, because the other methods reach the records
 * through the pointer it sets; DelayInit() also needs the building, device and item handlers.
 * TryUnlockZone() repeats the check that callers can make beforehand, then pays, sets the flag,
 * opens the contents and saves.
 */
#include "state/ZoneDataHandler.h"

#include "core/EventMgr.h"
#include "core/GamePlayStorageModel.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Log.h"
#include "state/BuildingDataHandler.h"
#include "state/DeviceDataHandler.h"
#include "state/HeldEvents.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/UnlockConditionHelper.h"

#include <algorithm>

namespace {

// Skips what is open already, so it may run again at each start for a zone that was bought long
// ago.
void UnlockContents(const ZoneConfig& zone)
{
    for (parkObjIdEnum building : zone.containBuilding)
        if (!BuildingDataHandler::instance->IsBuildingUnlock(building))
            BuildingDataHandler::instance->TryUnlockBuilding(building);
    for (parkObjIdEnum device : zone.containDevices)
        if (!DeviceDataHandler::instance->IsDeviceUnlock(device))
            DeviceDataHandler::instance->TryDefaultUnlockWhenZoneUnlock(device);
}

}

void ZoneDataHandler::Init(GamePlayStorageModel& saved)
{
    storage = &saved;
    // Adds records only for zones that have none, so progress stays as it was saved and Find()
    // later succeeds for every configured zone.
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
        if (!Find(zone.id))
            storage->zones.push_back({zone.id});
}

void ZoneDataHandler::DelayInit()
{
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs()) {
        // A default zone passes the same check and payment as a bought one. If that fails it stays
        // locked, and the next DelayInit() tries again.
        if (zone.IsDefaultUnlock() && !IsZoneUnlock(zone.id))
            TryUnlockZone(zone.id);
        if (IsZoneUnlock(zone.id))
            UnlockContents(zone);                       // what is new there in this version
    }
}

ZoneStorageModel* ZoneDataHandler::Find(parkObjIdEnum zoneId) const
{
    return First(storage->zones, &ZoneStorageModel::zoneId, zoneId);
}

bool ZoneDataHandler::IsZoneUnlock(parkObjIdEnum zoneId) const
{
    const ZoneStorageModel* zone = Find(zoneId);
    if (!zone)
        LogError("get zone storage error, zoneId: " + NameOf(zoneId));
    return zone && zone->isUnlock;
}

DataHandlerCallResult ZoneDataHandler::CheckCanZoneUnlock(parkObjIdEnum zoneId) const
{
    const ZoneConfig* config = ZoneConfigMgr::instance->GetZoneConfigById(zoneId);
    if (!config)
        return DataHandlerCallResult::GetFail("ShowToast_ConfigError");
    // The order decides which reason the player gets: first the condition, then the state, then
    // the price. Only a lack of items carries ResNotEnough.
    if (DataHandlerCallResult met = UnlockConditionHelper::CheckIfConditionMeet(config->unlockCondition); !met)
        return met;
    const ZoneStorageModel* zone = Find(zoneId);
    // An open zone fails here, which keeps TryUnlockZone() from taking the price twice.
    if (!zone || zone->isUnlock)
        return DataHandlerCallResult::GetFail("showToast_Error");
    if (!ItemDataHandler::instance->CheckIsItemsEnough(config->unlockCost))
        return DataHandlerCallResult::GetFail("ShowToast_ResourceNotEnough", CallResultEnum::ResNotEnough);
    return DataHandlerCallResult::GetSucc("ShowToast_CanUnlockZone");
}

DataHandlerCallResult ZoneDataHandler::TryUnlockZone(parkObjIdEnum zoneId)
{
    Log("解锁区域:" + NameOf(zoneId));
    ZoneStorageModel* zone = Find(zoneId);
    if (!zone)
        return DataHandlerCallResult::GetFail("showToast_Error");
    if (DataHandlerCallResult can = CheckCanZoneUnlock(zoneId); !can)
        return can;

    HeldEvents untilDone;
    const ZoneConfig* config = ZoneConfigMgr::instance->GetZoneConfigById(zoneId);
    if (DataHandlerCallResult paid = ItemDataHandler::instance->SpendItem(config->unlockCost); !paid)
        return paid;
    // Set only after the payment went through; a failed payment returns above and leaves the zone
    // locked.
    zone->isUnlock = true;
    UnlockContents(*config);
    HeldEvents::Tell(EventMgr::designerZoneUnlock, zoneId);
    MainDataHandler::SaveLocalData();
    return DataHandlerCallResult::GetSucc();
}

parkObjIdEnum ZoneDataHandler::GetCurCanUnlockZone() const
{
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
        if (CheckCanZoneUnlock(zone.id))
            return zone.id;
    return parkObjIdEnum::None;
}

// Asks only for the coin part of the price and leaves out zones without one. Where the cost has
// further items, a zone listed here can still be refused by TryUnlockZone().
std::vector<GameGuestGiveTipsUnlockData> ZoneDataHandler::GetCurAllCanUpgradeData() const
{
    std::vector<GameGuestGiveTipsUnlockData> wishes;
    for (const ZoneStorageModel& zone : storage->zones) {
        const ZoneConfig* config = ZoneConfigMgr::instance->GetZoneConfigById(zone.zoneId);
        const BigNumItemData* price = config ? config->GetUnlockCoin() : nullptr;
        if (!zone.isUnlock && price && ItemDataHandler::instance->CheckIsItemEnough(*price)
            && UnlockConditionHelper::CheckIfConditionMeet(config->unlockCondition))
            wishes.push_back({zone.zoneId, price->num});
    }
    return wishes;
}

std::string ZoneDataHandler::GetUnlockZoneIdForReport() const
{
    std::string text;
    // Open zones 5 and 7 give "5|7|", with a bar after the last one too; no open zone gives an
    // empty text.
    for (const ZoneStorageModel& zone : storage->zones)
        if (zone.isUnlock)
            text += std::to_string(int(zone.zoneId)) + "|";
    return text;
}
