/*
 * Keeps the property levels, phase and stars of each building in the save, and carries out unlocks
 * and upgrades on them. Init has to come first: it takes hold of the saved record, adds what the
 * configuration has and the save lacks, and works out phases and stars afresh from the levels. The
 * two Try methods make their checks before they change anything, and a failure carries the text to
 * show. The other methods read the same record, mostly by way of the next upgrade of each
 * property.
 */
#include "state/BuildingDataHandler.h"

#include "core/BuildingConfigMgr.h"
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GamePlayStorageModel.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Log.h"
#include "state/AnalysisMgr.h"
#include "state/HeldEvents.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/UnlockConditionHelper.h"

#include <algorithm>

namespace {

// Null when the building has no such property. Otherwise it points into the saved list, so a
// change through it changes the save, and adding to the list may leave it dangling.
PairIdLevel* PairOf(BuildingStorageModel& building, PropertyIdEnum propertyId)
{
    return First(building.propertyLevelList, &PairIdLevel::id, int(propertyId));
}

// Only the first item of the price is looked at; a row without a price counts as free.
BigNumber CoinPrice(const BuildingUpgradeConfig& row)
{
    return row.spend.empty() ? BigNumber::ZERO : row.spend[0].num;
}

}

// Works out phase and stars from the levels alone. Every level above the first is worth one star,
// and each full phase uses up its stars. Levels 3, 2 and 1 give 2 + 1 + 0 = 3 stars; if the first
// phase needs 2, the building is in phase 2 with 1 star left.
void BuildingDataHandler::CountStars(BuildingStorageModel& building)
{
    building.phase = 1;
    building.starNum = 0;
    for (const PairIdLevel& pair : building.propertyLevelList)
        building.starNum += pair.level - 1;
    // Looks up the phase that the building has at the moment of the call, so the loop must ask
    // again after each step. A phase without configuration gives 0, which ends the loop.
    auto needed = [&] {
        const BuildingPhaseConfig* phase = BuildingConfigMgr::instance->GetBuildingPhaseConfig(building.id, building.phase);
        return phase ? phase->needStar : 0;
    };
    for (int stars = needed(); stars > 0 && building.starNum >= stars; stars = needed()) {
        building.starNum -= stars;
        building.phase++;
    }
}

void BuildingDataHandler::Init(GamePlayStorageModel& saved)
{
    // Only the address is kept, so the record has to outlive its use here.
    storage = &saved;
    for (const BuildingConfig& config : BuildingConfigMgr::instance->GetBuildingConfigs()) {
        BuildingStorageModel* building = Find(config.buildingId);
        if (!building) {
            building = &storage->buildings.emplace_back();
            building->id = config.buildingId;
            // This applies to new entries only. A building that is already in the save keeps its
            // state, even in a development build.
            building->isUnlocked = config.IsDefaultUnlock() || GameConfig::IsDev();
        }
        // Done for old entries too, so that a property added to the configuration later starts at
        // level 1 in existing saves.
        for (PropertyIdEnum property : config.canUpgradeProperty)
            if (!PairOf(*building, property))
                building->propertyLevelList.push_back({int(property), 1});
    }
    for (BuildingStorageModel& building : storage->buildings) {         // another version may have other levels and phases
        // The upper bound is raised to at least 1, because clamp must not get an upper bound below
        // the lower one. A saved level 12 with a maximum of 10 becomes 10.
        for (PairIdLevel& pair : building.propertyLevelList)
            pair.level = std::clamp(
                pair.level, 1, std::max(BuildingConfigMgr::instance->GetPropertyMaxLevel(PropertyIdEnum(pair.id)), 1));
        // Only after the clamping, since the stars are counted from the levels.
        CountStars(building);
    }
}

BuildingStorageModel* BuildingDataHandler::Find(parkObjIdEnum buildingId) const
{
    return First(storage->buildings, &BuildingStorageModel::id, buildingId);
}

bool BuildingDataHandler::IsBuildingUnlock(parkObjIdEnum buildingId) const
{
    const BuildingStorageModel* building = Find(buildingId);
    return building && building->isUnlocked;
}

int BuildingDataHandler::GetBuildingStarNum(parkObjIdEnum buildingId) const
{
    const BuildingStorageModel* building = Find(buildingId);
    if (!building)
        return 0;
    // A building is finished when none of its properties has a next upgrade. It then shows its
    // phase as full, with the number of stars needed in place of those counted. If the phase has
    // no configuration, the stored number is returned after all.
    bool isFinished = std::ranges::none_of(building->propertyLevelList, [&](const PairIdLevel& pair) {
        return GetPropertyNextUpgradeConfig(buildingId, PropertyIdEnum(pair.id));
    });
    const BuildingPhaseConfig* phase = BuildingConfigMgr::instance->GetBuildingPhaseConfig(buildingId, building->phase);
    return isFinished && phase ? phase->needStar : building->starNum;
}

int BuildingDataHandler::GetBuildPhase(parkObjIdEnum buildingId) const
{
    const BuildingStorageModel* building = Find(buildingId);
    return building ? building->phase : 0;
}

int BuildingDataHandler::GetBuildingPropertyLevel(parkObjIdEnum buildingId, PropertyIdEnum propertyId) const
{
    // A wrong id is only logged. The lookup goes on and gives level 1, as for anything else that
    // isn't found.
    if (!IsBuilding(buildingId))
        LogError("id is not buildingId: " + NameOf(buildingId));
    BuildingStorageModel* building = Find(buildingId);
    const PairIdLevel* pair = building ? PairOf(*building, propertyId) : nullptr;
    return pair ? pair->level : 1;
}

DataHandlerCallResult BuildingDataHandler::TryUnlockBuilding(parkObjIdEnum buildingId)
{
    const BuildingConfig* config = BuildingConfigMgr::instance->GetBuildingConfig(buildingId);
    BuildingStorageModel* building = Find(buildingId);
    if (!config || !building)
        return DataHandlerCallResult::GetFail("showToast_Error");
    // The failed condition is handed on as it is, so the caller gets its own message.
    if (DataHandlerCallResult met = UnlockConditionHelper::CheckIfConditionMeet(config->unlockCondition); !met)
        return met;

    HeldEvents untilDone;
    building->isUnlocked = true;
    // Properties stand at level 1 from the start, without an upgrade that could have paid for it.
    // The experience of that first level is therefore given here; properties without a row for it
    // give none.
    for (const PairIdLevel& pair : building->propertyLevelList)
        if (auto first = BuildingConfigMgr::instance->GetBuildingUpgradeConfig(PropertyIdEnum(pair.id), 1))
            ItemDataHandler::instance->GainItem(ItemId::Exp, first->getExp);
    HeldEvents::Tell(EventMgr::buildingUnlock, buildingId);
    Log("解锁建筑" + NameOf(buildingId) + "成功");
    return DataHandlerCallResult::GetSucc();
}

DataHandlerCallResult BuildingDataHandler::TryUpgrade(parkObjIdEnum buildingId, PropertyIdEnum propertyId)
{
    BuildingStorageModel* building = Find(buildingId);
    if (!building)
        return DataHandlerCallResult::GetFail("showToast_Error");
    const BuildingPhaseConfig* phase = BuildingConfigMgr::instance->GetBuildingPhaseConfig(buildingId, building->phase);
    if (!phase)
        return DataHandlerCallResult::GetFail("showToast_FailToGetPhaseConfig");
    PairIdLevel* pair = PairOf(*building, propertyId);
    // A missing property passes this test and is caught by the next one.
    if (pair && pair->level >= BuildingConfigMgr::instance->GetPropertyMaxLevel(propertyId))
        return DataHandlerCallResult::GetFail("showToast_MaxLevel");
    if (!pair)
        return DataHandlerCallResult::GetFail("showToast_FailToGetLevel");
    if (!BuildingConfigMgr::instance->GetBuildingConfig(buildingId))
        return DataHandlerCallResult::GetFail("showToast_FailToGetBuildingConfig");
    // The row of a level holds the price of reaching it: at level 3, the row for level 4 is the
    // one to pay.
    const BuildingUpgradeConfig* next =
        BuildingConfigMgr::instance->GetBuildingUpgradeConfig(propertyId, pair->level + 1);
    if (!next)
        return DataHandlerCallResult::GetFail("showToast_FailToGetUpgradeConfig");
    if (next->spend.empty())
        return DataHandlerCallResult::GetFail("showToast_FailToGetUpgradeConsumption");
    if (!ItemDataHandler::instance->IsExpEnough(next->needExp))
        return DataHandlerCallResult::GetFail("ShowToast_NoEnoughExp");
    if (!ItemDataHandler::instance->CheckIsItemsEnough(next->spend))
        return DataHandlerCallResult::GetFail("ShowToast_ResourceNotEnough");

    // No check follows from here on, and the object lives until the return, so it spans the
    // payment, the new level and the announcement.
    HeldEvents untilDone;
    DataHandlerCallResult paid = ItemDataHandler::instance->SpendItem(next->spend);
    pair->level++;
    // One upgrade is one star. With 4 stars in a phase that needs 5, this one fills it, and the
    // next phase begins at 0. The row in use is still that of the phase before the step.
    // CountStars arrives at the same result from the levels, so the two have to stay in agreement.
    if (++building->starNum >= phase->needStar) {
        building->starNum = 0;
        building->phase++;
    }
    ItemDataHandler::instance->GainItem(ItemId::Exp, next->getExp);
    AnalysisMgr::LogTarvikParkObjUpgrade(buildingId);
    HeldEvents::Tell(EventMgr::buildingUpgrade, buildingId, propertyId);
    return paid;
}

const BuildingUpgradeConfig* BuildingDataHandler::GetPropertyNextUpgradeConfig(
    parkObjIdEnum buildingId, PropertyIdEnum propertyId) const
{
    BuildingStorageModel* building = Find(buildingId);
    const PairIdLevel* pair = building ? PairOf(*building, propertyId) : nullptr;
    // Null means that there is nothing more to buy: the property is unknown or at its highest
    // level. Callers rely on this to recognise a finished building.
    if (!pair || pair->level >= BuildingConfigMgr::instance->GetPropertyMaxLevel(propertyId))
        return nullptr;
    return BuildingConfigMgr::instance->GetBuildingUpgradeConfig(propertyId, pair->level + 1);
}

std::vector<BuildingQuickUpgradeData> BuildingDataHandler::GetQuickUpgradeData() const
{
    using enum ParkObjStateEnum;
    std::vector<BuildingQuickUpgradeData> all, sorted;
    for (const BuildingConfig& config : BuildingConfigMgr::instance->GetBuildingConfigs())
        all.push_back(GetBuildingQuickUpgradeData(config));
    // One pass for each state puts what can be bought first and what is finished last, with the
    // order of the configuration kept within a state. A state missing from this list would drop
    // its buildings from the result.
    for (ParkObjStateEnum state : {CanBuy, InsufficientCoin, InsufficientExp, NotUnlock, MaxLevel})
        std::ranges::copy_if(all, std::back_inserter(sorted), [&](auto& data) { return data.state == state; });
    return sorted;
}

BuildingQuickUpgradeData BuildingDataHandler::GetBuildingQuickUpgradeData(const BuildingConfig& config) const
{
    using enum ParkObjStateEnum;
    if (!IsBuildingUnlock(config.buildingId))
        return {config.buildingId, NotUnlock, 0, 0};

    std::vector<const BuildingUpgradeConfig*> next;
    for (PropertyIdEnum property : config.canUpgradeProperty)
        if (auto row = GetPropertyNextUpgradeConfig(config.buildingId, property))
            next.push_back(row);
    if (next.empty())
        return {config.buildingId, MaxLevel, 0, 0};
    // The loop below depends on this order, as it stops at the first row that needs too much
    // experience. Rows with equal needs stay in configured order.
    std::ranges::stable_sort(next, {}, &BuildingUpgradeConfig::needExp);

    // When something can be bought, the price shown is still that of the property that needs the least experience.
    BuildingQuickUpgradeData first = {config.buildingId, InsufficientExp, CoinPrice(*next[0]), next[0]->needExp};
    const BuildingUpgradeConfig* cheapest = nullptr;
    // With 50 experience and 100 coins, take rows that need 10, 40 and 80 experience and cost 300,
    // 200 and 50. The first two are within reach but too dear, and the third ends the loop. The
    // result is InsufficientCoin with 200 coins and 40 experience.
    for (const BuildingUpgradeConfig* row : next) {
        if (!ItemDataHandler::instance->IsExpEnough(row->needExp))
            break;
        if (ItemDataHandler::instance->IsCoinEnough(CoinPrice(*row)))
            return {config.buildingId, CanBuy, first.needCoin, first.needExp};
        if (!cheapest || CoinPrice(*row) < CoinPrice(*cheapest))
            cheapest = row;
    }
    if (cheapest)
        return {config.buildingId, InsufficientCoin, CoinPrice(*cheapest), cheapest->needExp};
    // Reached when even the least demanding row needs more experience than the player has.
    return first;
}

// The cheapest upgrade that the player can buy now; none in a locked building.
const BuildingUpgradeConfig* BuildingDataHandler::FindCheapest(const BuildingStorageModel& building) const
{
    const BuildingUpgradeConfig* cheapest = nullptr;
    // Every property is compared, as the list isn't sorted by price. On equal prices the earlier
    // property stays.
    for (const PairIdLevel& pair : building.propertyLevelList) {
        const BuildingUpgradeConfig* next = GetPropertyNextUpgradeConfig(building.id, PropertyIdEnum(pair.id));
        if (building.isUnlocked && next && ItemDataHandler::instance->IsExpEnough(next->needExp)
            && ItemDataHandler::instance->IsCoinEnough(CoinPrice(*next))
            && (!cheapest || CoinPrice(*next) < CoinPrice(*cheapest)))
            cheapest = next;
    }
    return cheapest;
}

std::vector<GameGuestGiveTipsUnlockData> BuildingDataHandler::GetCurAllCanUpgradeBuilding() const
{
    std::vector<GameGuestGiveTipsUnlockData> wishes;
    // A building gives at most one wish, and none when it is locked or nothing is affordable. The
    // row found is that of the next level, hence the 1 taken off to get the present one.
    for (const BuildingStorageModel& building : storage->buildings)
        if (const BuildingUpgradeConfig* next = FindCheapest(building))
            wishes.push_back({building.id, CoinPrice(*next), next->level - 1, next->type});
    return wishes;
}

PropertyIdEnum BuildingDataHandler::GetBuildingFirstUpgradeProperty(parkObjIdEnum buildingId) const
{
    const BuildingStorageModel* building = Find(buildingId);
    const BuildingUpgradeConfig* next = building ? FindCheapest(*building) : nullptr;
    // None covers an unknown building, a locked one, and one where nothing can be bought now.
    return next ? next->type : PropertyIdEnum::None;
}

parkObjIdEnum BuildingDataHandler::GetZoneIdBuildingBelong(parkObjIdEnum buildingId) const
{
    // The first zone that lists the building wins; a building in no zone gives None.
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
        if (std::ranges::count(zone.containBuilding, buildingId))
            return zone.id;
    return parkObjIdEnum::None;
}

std::string BuildingDataHandler::GetBuildingLevelForReport() const
{
    std::string text;
    // Each building adds its name, phase and stored stars, such as "2,3" after the name for phase
    // 2 with 3 stars, and a closing bar. The stars are the stored ones, not the full phase that
    // GetBuildingStarNum shows for a finished building.
    for (const BuildingStorageModel& building : storage->buildings)
        text +=
            NameOf(building.id) + "," + std::to_string(building.phase) + "," + std::to_string(building.starNum) + "|";
    return text;
}

std::string BuildingDataHandler::GetBuildingPropertyForReport() const
{
    std::string text;
    // The pairs of all buildings follow each other without a building's name, as in "7,3|8,1|" for
    // property 7 at level 3 and property 8 at level 1. Only the order of the save tells where they
    // belong.
    for (const BuildingStorageModel& building : storage->buildings)
        for (const PairIdLevel& pair : building.propertyLevelList)
            text += std::to_string(pair.id) + "," + std::to_string(pair.level) + "|";
    return text;
}
