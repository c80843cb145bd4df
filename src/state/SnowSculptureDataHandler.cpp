/*
 * Keeps the collection of sculptures in the saved game and works out which of them stand on the
 * pedestals. Init comes first and gives each sculpture of the config an entry, so that a sculpture
 * not yet won is a locked entry and not a missing one. TryUseSnowSculpture turns won items into an
 * unlocked sculpture, then into levels, then into coins. What is on show isn't stored: each query
 * derives it anew from the profits, the stars and the pedestals that are unlocked.
 */
#include "state/SnowSculptureDataHandler.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GamePlayStorageModel.h"
#include "core/RedPointPos.h"
#include "core/SnowSculptureConfigMgr.h"
#include "state/DeviceDataHandler.h"
#include "state/HeldEvents.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/TreasureChestDataHandler.h"

#include <algorithm>

namespace {

// The ids of the pedestals are taken to follow one another from SnowSculptureBase1 on, so this is
// also the length of their range of ids.
const size_t Pedestals = 5;

// Sculptures that only a later version knows don't count in this one.
bool IsOwned(const SnowSculptureStorageModel& sculpture)
{
    return sculpture.isUnlocked && SnowSculptureConfigMgr::instance->GetSnowSculptureConfigById(sculpture.id);
}

float Profit(const SnowSculptureStorageModel& sculpture)
{
    auto row = SnowSculptureConfigMgr::instance->GetSnowSculptureLevelConfigByIdAndLevel(sculpture.id, sculpture.level);
    return row ? row->profit : 0;
}

int Stars(int id)
{
    const SnowSculptureConfig* config = SnowSculptureConfigMgr::instance->GetSnowSculptureConfigById(id);
    return config ? config->star : 0;
}

}

void SnowSculptureDataHandler::Init(GamePlayStorageModel& saved)
{
    storage = &saved;
    for (const SnowSculptureConfig& sculpture : SnowSculptureConfigMgr::instance->GetAllSnowSculptureConfigs())
        if (!Find(sculpture.id))
            storage->snowSculptures.push_back({sculpture.id});
    // A level outside this range may have no row in the config, and Profit would then be 0.
    for (SnowSculptureStorageModel& sculpture : storage->snowSculptures)
        sculpture.level = std::clamp(sculpture.level, 1, GameConfig::snowSculptureMaxLevel);
}

SnowSculptureStorageModel* SnowSculptureDataHandler::Find(int id) const
{
    return First(storage->snowSculptures, &SnowSculptureStorageModel::id, id);
}

const SnowSculptureStorageModel* SnowSculptureDataHandler::GetSnowSculptureStorageModelById(int id) const
{
    return Find(id);
}

int SnowSculptureDataHandler::GetSnowSculptureTotalNum() const
{
    return int(SnowSculptureConfigMgr::instance->GetAllSnowSculptureConfigs().size());
}

int SnowSculptureDataHandler::GetSnowSculptureCurNum() const
{
    return int(std::ranges::count_if(storage->snowSculptures, IsOwned));
}

bool SnowSculptureDataHandler::IsSnowSculptureMaxLevel(int id) const
{
    const SnowSculptureStorageModel* sculpture = Find(id);
    return sculpture && sculpture->level >= GameConfig::snowSculptureMaxLevel;
}

void SnowSculptureDataHandler::RemoveSnowSculptureNewLabel(int id)
{
    SnowSculptureStorageModel* sculpture = Find(id);
    if (!sculpture || !sculpture->isNew)
        return;
    sculpture->isNew = false;
    MainDataHandler::SaveLocalData();
}

void SnowSculptureDataHandler::DefaultSnowSculpture()
{
    for (SnowSculptureStorageModel& sculpture : storage->snowSculptures)
        sculpture = {sculpture.id};
}

DataHandlerCallResult SnowSculptureDataHandler::TryUseSnowSculpture(
    const BigNumItemData& item, std::vector<BigNumItemData>& resolved)
{
    int left = item.num.GetIntValue();
    if (left < 1)
        return DataHandlerCallResult::GetFail("所给物品数量不足");
    SnowSculptureStorageModel* sculpture = Find(item.itemId);
    if (!sculpture)
        return DataHandlerCallResult::GetFail("获取雪雕本地存储失败");

    HeldEvents untilDone;
    // The steps below work on a copy, so that a failure on the way leaves the saved sculpture as
    // it was.
    SnowSculptureStorageModel next = *sculpture;
    if (!next.isUnlocked) {
        // Unlocking uses up one sculpture and starts at level 1 without experience: of three, two
        // are left to raise the level.
        next = {next.id, true, true, 1, 0};
        left--;
    }
    while (left > 0 && next.level < GameConfig::snowSculptureMaxLevel) {
        auto row = SnowSculptureConfigMgr::instance->GetSnowSculptureLevelConfigByIdAndLevel(next.id, next.level);
        if (!row)
            return DataHandlerCallResult::GetFail("获取雪雕等级配置失败");
        // Each sculpture counts as one experience. With 5 left, 2 collected and 4 needed, 2 are
        // missing: the level rises, its experience starts at 0, and 3 go on to the next level.
        int missing = row->upToNextLevelNeedExp - next.exp;
        if (left < missing) {
            next.exp += left;
            left = 0;
        } else {
            next.level++;
            next.exp = 0;
            // A save may already hold more experience than the level needs, which makes the
            // missing part negative. The level then rises for nothing, and the number left must
            // not grow.
            left -= std::max(missing, 0);
        }
    }
    if (left > 0) {
        // The coins are gained before the copy is written back. If that fails, neither the coins
        // nor the sculptures have changed anything.
        BigNumItemData coins = BigNumItemData::GetCoin(GetResolveCoinNum(next.id) * left);
        if (!ItemDataHandler::instance->GainItem(coins))
            return DataHandlerCallResult::GetFail("showToast_Error");
        resolved = {coins};
    }
    // Has to be read before the copy is written back, as the sculpture is unlocked after that.
    bool isFirst = !sculpture->isUnlocked;
    *sculpture = next;
    // Asked when the collection already contains the new sculpture, and only for a new one, not
    // for a mere rise in level.
    if (isFirst && TreasureChestDataHandler::instance->CanOpenChest())
        HeldEvents::Tell(EventMgr::RedPointShowEvent, RedPointPos::IllustratedBookCanOpenSnowSculptureChest);
    HeldEvents::Tell(EventMgr::getSnowSculpture, next.id);
    return DataHandlerCallResult::GetSucc();
}

BigNumber SnowSculptureDataHandler::GetResolveCoinNum(int id) const
{
    const SnowSculptureConfig* config = SnowSculptureConfigMgr::instance->GetSnowSculptureConfigById(id);
    return config && !config->getItemsAfterResolve.empty() ? config->getItemsAfterResolve[0].num : BigNumber::ZERO;
}

std::vector<int> SnowSculptureDataHandler::GetShowOutSnowSculptureIdList() const
{
    // Copies are sorted, so the order of the saved list stays as it is.
    std::vector<SnowSculptureStorageModel> shown;
    for (const SnowSculptureStorageModel& sculpture : storage->snowSculptures)
        if (IsOwned(sculpture))
            shown.push_back(sculpture);
    std::ranges::stable_sort(shown, std::greater(), Profit);
    shown.resize(std::min(shown.size(), Pedestals));

    std::vector<int> ids;
    for (const SnowSculptureStorageModel& sculpture : shown)
        ids.push_back(sculpture.id);
    // The sort by profit has chosen the five, and this one only arranges them. It is stable, so
    // among equal stars the higher profit stays in front: profits 9, 7, 5 with stars 1, 3, 3 end
    // up as 7, 5, 9.
    std::ranges::stable_sort(ids, std::greater(), Stars);
    return ids;
}

int SnowSculptureDataHandler::GetSnowSculptureOnPedestal(parkObjIdEnum pedestal) const
{
    int first = int(parkObjIdEnum::SnowSculptureBase1), place = 0;
    if (int(pedestal) < first || int(pedestal) >= first + int(Pedestals)
        || !DeviceDataHandler::instance->IsDeviceUnlock(pedestal))
        return 0;
    // Counts the unlocked pedestals before this one, so that locked ones leave no gap. If only the
    // first and third are unlocked, the third has place 1 and shows the second sculpture of the
    // list.
    for (int id = first; id < int(pedestal); id++)
        place += DeviceDataHandler::instance->IsDeviceUnlock(parkObjIdEnum(id));
    std::vector<int> shown = GetShowOutSnowSculptureIdList();
    return place < int(shown.size()) ? shown[size_t(place)] : 0;
}

float SnowSculptureDataHandler::GetProfitOnPedestal(parkObjIdEnum pedestal) const
{
    // An empty pedestal gives the id 0, which relies on no sculpture having that id.
    const SnowSculptureStorageModel* sculpture = Find(GetSnowSculptureOnPedestal(pedestal));
    return sculpture ? Profit(*sculpture) : 0;
}

int SnowSculptureDataHandler::GetCurShowSnowSculptureNum() const
{
    int shown = 0;
    for (int i = 0; i < int(Pedestals); i++)
        shown += GetSnowSculptureOnPedestal(parkObjIdEnum(int(parkObjIdEnum::SnowSculptureBase1) + i)) != 0;
    return shown;
}
