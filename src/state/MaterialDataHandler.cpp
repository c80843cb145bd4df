/*
 * Runs the gathering of materials, from opening zones, materials and pits to the harvest. Init
 * gives each table row a record in the save, and the other methods find the records by id. A pit
 * goes from Locked to Idle when bought, to Working when a material is chosen, to Complete when its
 * time is up or it is forced, and back to Idle with the harvest. Materials open by themselves when
 * experience changes, while zones and pits wait for a call. The Try methods check first, and a
 * failed check leaves the records as they are.
 */
#include "state/MaterialDataHandler.h"

#include "core/EventMgr.h"
#include "core/GamePlayStorageModel.h"
#include "core/MaterialConfigMgr.h"
#include "state/AnalysisMgr.h"
#include "state/Calendar.h"
#include "state/HeldEvents.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/ShopDataHandler.h"

#include <algorithm>

namespace {

using Result = DataHandlerCallResult;
using enum MaterialPitStateEnum;

const MaterialConfigMgr& Tables() { return *MaterialConfigMgr::instance; }
// Experience, coins and the gathered materials are all counted there; the material records here
// are only asked whether a material is open.
ItemDataHandler& Purse() { return *ItemDataHandler::instance; }

}

void MaterialDataHandler::Init(GamePlayStorageModel& saved)
{
    storage = &saved;
    // Only missing records are added, so a row that is new in the table gets one at the next
    // start, while existing records keep their state. Code below that takes its ids from the
    // tables relies on this and doesn't test for null.
    for (const MaterialConfig& row : Tables().GetAllMaterialConfigs())
        if (!First(storage->materials, &MaterialStorageModel::id, row.itemId))
            storage->materials.push_back({row.itemId});
    for (const MaterialPitConfig& row : Tables().GetAllMaterialPitConfigs())
        if (!FindPit(row.id))
            storage->materialPits.push_back({row.id});
    for (const MaterialZoneConfig& row : Tables().GetAllMaterialZoneConfigs())
        if (!First(storage->materialZones, &MaterialZoneStorageModel::id, row.id))
            storage->materialZones.push_back({row.id});
    End();                                              // removes the listener of an earlier Init
    EventMgr::expChange.Add(*this, [this] { UnlockByExp(); });
    // The listener hears only later changes; this opens what the saved experience already allows.
    UnlockByExp();
    // Completes the pits whose time ran out while the game was closed.
    ChangeOverTimePit();
}

bool MaterialDataHandler::IsUnlockMaterialSystem() const { return storage->isUnlockMaterialSystem; }

// ---- what there is

bool MaterialDataHandler::IsMaterialZoneUnlock(MaterialZoneIdEnum zoneId) const
{
    const MaterialZoneStorageModel* zone = First(storage->materialZones, &MaterialZoneStorageModel::id, zoneId);
    return zone && zone->isUnlock;
}

bool MaterialDataHandler::IsMaterialUnlock(int id) const
{
    const MaterialStorageModel* material = First(storage->materials, &MaterialStorageModel::id, id);
    return material && material->isUnlock;
}

int MaterialDataHandler::GetUnlockedMaterialNum() const
{
    return int(std::ranges::count(storage->materials, true, &MaterialStorageModel::isUnlock));
}

int MaterialDataHandler::GetNextUnlockedMaterialId(MaterialZoneIdEnum zoneId) const
{
    // Goes by the order of the rows. A closed zone gives -1 as well, which keeps UnlockByExp from
    // opening its materials early.
    if (IsMaterialZoneUnlock(zoneId))
        for (const MaterialConfig* row : Tables().GetMaterialConfigsByZone(zoneId))
            if (!IsMaterialUnlock(row->itemId))
                return row->itemId;
    return -1;
}

std::vector<BigNumItemData> MaterialDataHandler::GetAllOwnMaterial() const
{
    std::vector<BigNumItemData> owned;
    for (const MaterialConfig& row : Tables().GetAllMaterialConfigs())
        if (BigNumber num = Purse().GetItemNum(row.itemId); num > 0)
            owned.push_back({row.itemId, num});
    return owned;
}

int MaterialDataHandler::GetMissingForCurOrders(int materialId) const
{
    BigNumber needed;
    for (const Order& order : storage->curOrders)
        for (const BigNumItemData& need : order.needMaterials)
            if (need.itemId == materialId && order.orderState != OrderStateEnum::Delete)
                needed += need.num;
    // If two orders need 3 and 4 and the player has 5, 2 are missing. With 9 in hand the
    // difference is -2, which becomes 0.
    return std::max((needed - Purse().GetItemNum(materialId)).GetIntValue(), 0);
}

// ---- pits

MaterialPitStorageModel* MaterialDataHandler::FindPit(int pitId) const
{
    // Points to the record in the save itself, so that writing through it changes the pit; null
    // for an unknown id. GetPit hands out a copy instead.
    return First(storage->materialPits, &MaterialPitStorageModel::id, pitId);
}

MaterialPitStorageModel MaterialDataHandler::GetPit(int pitId) const
{
    const MaterialPitStorageModel* pit = FindPit(pitId);
    return pit ? *pit : MaterialPitStorageModel{};
}

std::vector<int> MaterialDataHandler::GetMaterialPitIdInStateByZone(
    MaterialZoneIdEnum zoneId, MaterialPitStateEnum state) const
{
    std::vector<int> pits;
    // The ids come in the order of the rows. The next pit to open and the idle pit to use are both
    // the first of such a list, so the table decides their order.
    for (const MaterialPitConfig* row : Tables().GetMaterialPitConfigsByZone(zoneId))
        if (GetPit(row->id).state == state)
            pits.push_back(row->id);
    return pits;
}

bool MaterialDataHandler::HasPitIn(MaterialZoneIdEnum zoneId, MaterialPitStateEnum state) const
{
    return !GetMaterialPitIdInStateByZone(zoneId, state).empty();
}

int MaterialDataHandler::GetUnlockedMaterialPitNum(MaterialZoneIdEnum zoneId) const
{
    // Six rows with four of them locked give 2. The locked ones are picked from the same rows, so
    // the difference can't fall below zero.
    return int(
        Tables().GetMaterialPitConfigsByZone(zoneId).size() - GetMaterialPitIdInStateByZone(zoneId, Locked).size());
}

int MaterialDataHandler::GetNextUnlockedMaterialPitId(MaterialZoneIdEnum zoneId) const
{
    std::vector<int> locked = GetMaterialPitIdInStateByZone(zoneId, Locked);
    return !IsMaterialZoneUnlock(zoneId) || locked.empty() ? -1 : locked[0];
}

int MaterialDataHandler::GetProductSec(int materialId) const
{
    const MaterialConfig* row = Tables().GetMaterialConfigsById(materialId);
    int times = int(ShopDataHandler::instance->GetVipTimes(ShopVipItemIdEnum::PrivilegeDoubleMaterialSpeed));
    // With 600 seconds and a factor of 2 this gives 300. The factor is cut to a whole number, and
    // max keeps it from being zero in the division.
    return row ? row->productSec / std::max(times, 1) : 0;
}

int64_t MaterialDataHandler::GetRestSec(int pitId) const
{
    MaterialPitStorageModel* pit = FindPit(pitId);
    // The duration is worked out anew at each call, as the pit stores only its start: 300 seconds,
    // begun 100 seconds ago, leave 200. The result goes below zero once the time has passed, and
    // it has a meaning only for a working pit.
    return pit ? GetProductSec(pit->materialItemId) - Calendar::instance->Since(pit->startWorkingTime) : 0;
}

// ---- opening

void MaterialDataHandler::UnlockByExp()
{
    TryUnlockMaterialSystem();
    for (const MaterialZoneConfig& zone : Tables().GetAllMaterialZoneConfigs())
        while (TryUnlockMaterial(zone.id))
            continue;
}

Result MaterialDataHandler::TryUnlockMaterialSystem()
{
    if (IsUnlockMaterialSystem())
        return Result::GetFail("已经解锁过了");
    // The system opens at the experience that this zone needs, but the zone itself stays closed
    // until TryUnlockMaterialZone is called for it.
    if (!Purse().IsExpEnough(Tables().GetUnlockMaterialZoneNeedExp(MaterialZoneIdEnum::GlacierForest)))
        return Result::GetFail("经营值不够");
    storage->isUnlockMaterialSystem = true;
    MainDataHandler::SaveLocalData();
    EventMgr::unlockMaterialSystemEvent.Raise();
    return Result::GetSucc();
}

bool MaterialDataHandler::CanUnlockMaterialZone(MaterialZoneIdEnum zoneId) const
{
    return !IsMaterialZoneUnlock(zoneId) && Purse().IsExpEnough(Tables().GetUnlockMaterialZoneNeedExp(zoneId));
}

// The first pit and the materials of a zone open with it, as far as experience and coins allow.
Result MaterialDataHandler::TryUnlockMaterialZone(MaterialZoneIdEnum zoneId)
{
    if (!CanUnlockMaterialZone(zoneId))
        return Result::GetFail("经营值不够");
    HeldEvents untilDone;
    // Must come before the pit and the materials, since both checks refuse a closed zone.
    First(storage->materialZones, &MaterialZoneStorageModel::id, zoneId)->isUnlock = true;
    HeldEvents::Tell(EventMgr::unlockMaterialZoneEvent, zoneId);
    // The result is not used: without enough coins the zone still opens, and its first pit can be
    // bought later.
    TryUnlockMaterialPit(zoneId);
    // Experience is the same as before, but this zone's materials could not open until now.
    UnlockByExp();
    MainDataHandler::SaveLocalData();
    return Result::GetSucc("材料区域解锁成功");
}

Result MaterialDataHandler::TryUnlockMaterial(MaterialZoneIdEnum zoneId)
{
    int next = GetNextUnlockedMaterialId(zoneId);
    if (next < 0)
        return Result::GetFail(NameOf(zoneId) + "区域所有材料都已解锁", CallResultEnum::MaxLevel);
    if (!Purse().IsExpEnough(Tables().GetUnlockMaterialNeedExp(next)))
        return Result::GetFail(NameOf(zoneId) + "区域下个材料解锁所需经营值不足", CallResultEnum::ResNotEnough);
    First(storage->materials, &MaterialStorageModel::id, next)->isUnlock = true;
    MainDataHandler::SaveLocalData();
    HeldEvents::Tell(EventMgr::unlockMaterialEvent, next);
    return Result::GetSucc("材料解锁成功");
}

Result MaterialDataHandler::CanNextMaterialPitUnlock(MaterialZoneIdEnum zoneId) const
{
    int next = GetNextUnlockedMaterialPitId(zoneId);
    // Tested before next, which is -1 for a closed zone too and would give the wrong reason.
    if (!IsMaterialZoneUnlock(zoneId))
        return Result::GetFail(NameOf(zoneId) + "区域未解锁", CallResultEnum::ConditionNotMeet);
    if (next < 0)
        return Result::GetFail(NameOf(zoneId) + "区域所有坑位都已解锁", CallResultEnum::MaxLevel);
    if (!Purse().IsExpEnough(Tables().GetUnlockMaterialPitNeedExp(next)))
        return Result::GetFail("showToast_NoEnoughExp_ToUnlockPit", CallResultEnum::ResNotEnough);
    if (!Purse().IsCoinEnough(Tables().GetUnlockMaterialPitNeedCoin(next)))
        return Result::GetFail("showToast_NoEnoughCoin_ToUnlockPit", CallResultEnum::ResNotEnough);
    return Result::GetSucc();
}

Result MaterialDataHandler::TryUnlockMaterialPit(MaterialZoneIdEnum zoneId)
{
    if (Result can = CanNextMaterialPitUnlock(zoneId); !can)
        return can;
    HeldEvents untilDone;
    // Has to be read before the state changes; afterwards the same call would give the pit behind
    // it.
    int next = GetNextUnlockedMaterialPitId(zoneId);
    FindPit(next)->state = Idle;
    Purse().SpendItem(BigNumItemData::GetCoin(Tables().GetUnlockMaterialPitNeedCoin(next)));
    MainDataHandler::SaveLocalData();
    HeldEvents::Tell(EventMgr::unlockMaterialPitEvent, next);
    return Result::GetSucc("坑位解锁成功");
}

// ---- gathering

Result MaterialDataHandler::TryStartGatherMaterial(int itemId)
{
    if (!IsMaterialUnlock(itemId))
        return Result::GetFail("材料未解锁", CallResultEnum::ConditionNotMeet);
    // Only pits in the material's own zone will do. The chosen pit stores the time of its start,
    // and ChangeOverTimePit later measures from it.
    std::vector<int> idle = GetMaterialPitIdInStateByZone(Tables().GetMaterialConfigsById(itemId)->zoneId, Idle);
    if (idle.empty())
        return Result::GetFail("没有空闲坑位");
    AnalysisMgr::LogEvent("GamePlay_GatherMaterial");
    *FindPit(idle[0]) = {idle[0], Working, itemId, Calendar::instance->Now()};
    MainDataHandler::SaveLocalData();
    EventMgr::materialPitStartWorkingEvent.Raise(idle[0]);
    return Result::GetSucc("成功开始采集");
}

void MaterialDataHandler::ChangeOverTimePit()
{
    for (const MaterialPitConfig& row : Tables().GetAllMaterialPitConfigs()) {
        MaterialPitStorageModel* pit = FindPit(row.id);
        // The state is tested first, because the rest time of an idle or locked pit means nothing.
        // Exactly 0 seconds left counts as done.
        if (pit->state != Working || GetRestSec(row.id) > 0)
            continue;
        pit->state = Complete;
        MainDataHandler::SaveLocalData();
        EventMgr::materialPitCompleteEvent.Raise(row.id);
    }
}

Result MaterialDataHandler::TryCompleteMaterialForced(MaterialZoneIdEnum zoneId)
{
    if (!IsMaterialZoneUnlock(zoneId))
        return Result::GetFail("区域未解锁");
    HeldEvents untilDone;
    // The list holds copies of the ids, so changing states inside the loop doesn't disturb it.
    // With no working pit the call still succeeds.
    for (int pitId : GetMaterialPitIdInStateByZone(zoneId, Working)) {
        FindPit(pitId)->state = Complete;
        HeldEvents::Tell(EventMgr::materialPitCompleteEvent, pitId);
    }
    MainDataHandler::SaveLocalData();
    return Result::GetSucc("成功强制完成材料采集");
}

void MaterialDataHandler::Harvest(MaterialPitStorageModel& pit)
{
    Purse().GainItem(pit.materialItemId, 1);
    // Clears the material and the start time as well, so the material has to be paid out first.
    // Saving and the event are left to the callers, which lets TryRewardMaterial do both once for
    // many pits.
    pit = {pit.id, Idle};
}

Result MaterialDataHandler::TryRewardSingleMaterial(int pitId)
{
    MaterialPitStorageModel* pit = FindPit(pitId);
    // A harvested pit is Idle again, so a second tap ends here and can't pay twice.
    if (!pit || pit->state != Complete)
        return Result::GetFail("坑位状态不是待收获状态");
    AnalysisMgr::LogEvent("GamePlay_RewardSingleMaterial");
    Harvest(*pit);
    MainDataHandler::SaveLocalData();
    EventMgr::materialPitRewardEvent.Raise(Tables().GetMaterialPitConfigById(pitId)->zoneId);
    return Result::GetSucc("成功收获材料");
}

Result MaterialDataHandler::TryRewardMaterial(MaterialZoneIdEnum zoneId)
{
    std::vector<int> ready = GetMaterialPitIdInStateByZone(zoneId, Complete);
    if (ready.empty())
        return Result::GetFail("showToast_NoMaterialCanGather");
    AnalysisMgr::LogEvent("GamePlay_RewardMaterials");
    for (int pitId : ready)
        Harvest(*FindPit(pitId));
    MainDataHandler::SaveLocalData();
    EventMgr::materialPitRewardEvent.Raise(zoneId);
    return Result::GetSucc("成功收获材料");
}
