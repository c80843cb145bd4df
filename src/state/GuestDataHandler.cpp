/*
 * Joins the saved progress of each kind of guest with the config tables, and answers from both
 * what a kind has reached and what it pays. Init must come first, since it sets the storage that
 * nearly everything else reads and adds a record for each configured kind. Changes go through
 * TryUnlockGuest and TryGainExp, while the other methods only read. Lists and counts leave out
 * pupils and saved ids without a config, although their records stay in the storage.
 */
#include "state/GuestDataHandler.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GamePlayStorageModel.h"
#include "core/GuestConfigMgr.h"
#include "core/ParkObjects.h"
#include "engine/Log.h"
#include "state/HeldEvents.h"
#include "state/MainDataHandler.h"

#include <algorithm>
#include <utility>

namespace {

using enum parkObjIdEnum;
using enum GuestIdEnum;

bool IsPupil(int guestId)
{
    return guestId == int(LittleBoy) || guestId == int(LittleGirl);
}

// May be null when the table has no such row, so callers test the result before they read it.
const GuestLevelConfig* LevelRow(int guestId, int level)
{
    return GuestConfigMgr::instance->GetGuestLevelConfigByIdAndLevel(guestId, level);
}

// Neither a pupil nor a kind that only a later version knows
bool IsNormal(int guestId)
{
    const GuestConfig* config = First(GuestConfigMgr::instance->GetGuestConfigs(), &GuestConfig::id, guestId);
    return config && config->guestClass == GuestClassEnum::Normal;
}

}

void GuestDataHandler::Init(GamePlayStorageModel& saved)
{
    // Only the address is kept, so the record must outlive the use of this handler.
    storage = &saved;
    // A kind without a record starts locked, at level 1 and without experience. Records that exist
    // keep their progress, so kinds added to the table later fit into an old save.
    for (const GuestConfig& guest : GuestConfigMgr::instance->GetGuestConfigs())
        if (!Find(guest.id))
            storage->guestStorage.push_back({guest.id, false, 1, 0});
    // Levels serve as keys into the level table, so a saved value outside 1 to guestMaxLevel is
    // pulled back to the nearer end.
    for (GuestStorageModel& guest : storage->guestStorage)
        guest.level = std::clamp(guest.level, 1, GameConfig::guestMaxLevel);
}

GuestStorageModel* GuestDataHandler::Find(int guestId) const
{
    // The result points into the vector and is null for an unknown id. Adding a record may move
    // the others, so don't keep the pointer across Init.
    return First(storage->guestStorage, &GuestStorageModel::id, guestId);
}

bool GuestDataHandler::TryUnlockGuest(int guestId)
{
    GuestStorageModel* guest = Find(guestId);
    if (!guest) {
        LogError("Get guest storage error, id: " + std::to_string(guestId));
        return false;
    }
    // exchange returns the old value, so the event goes out only at the first unlock. Unlocking
    // again changes nothing and still returns true.
    if (!std::exchange(guest->isUnlock, true)) {
        Log("成功解锁顾客" + std::to_string(guestId));
        HeldEvents::Tell(EventMgr::guestUnlock, guestId);
    }
    return true;
}

bool GuestDataHandler::IsUnlock(int guestId) const
{
    const GuestStorageModel* guest = Find(guestId);
    return guest && guest->isUnlock;
}

std::vector<int> GuestDataHandler::GetUnlockedGuestList() const
{
    std::vector<int> ids;
    for (const GuestStorageModel& guest : storage->guestStorage)
        if (guest.isUnlock && IsNormal(guest.id))
            ids.push_back(guest.id);
    return ids;
}

int GuestDataHandler::GetGuestCurUnlockNum() const
{
    return int(
        std::ranges::count_if(storage->guestStorage, [](auto& guest) { return guest.isUnlock && IsNormal(guest.id); }));
}

int GuestDataHandler::GetGuestTotalNum() const
{
    return int(std::ranges::count(
        GuestConfigMgr::instance->GetGuestConfigs(), GuestClassEnum::Normal, &GuestConfig::guestClass));
}

bool GuestDataHandler::IsGuestMaxLevel(int guestId) const
{
    const GuestStorageModel* guest = Find(guestId);
    return guest && guest->level >= GameConfig::guestMaxLevel;
}

DataHandlerCallResult GuestDataHandler::TryGainExp(int guestId, int getExpValue)
{
    if (!IsUnlock(guestId))
        return DataHandlerCallResult::GetFail("顾客未解锁或顾客ID输入有误");
    if (getExpValue < 0)
        return DataHandlerCallResult::GetFail("获得经验值不能为负数");
    if (IsGuestMaxLevel(guestId))
        return DataHandlerCallResult::GetFail("顾客已经满级");
    GuestProgress next = GetGuestLevelAndExpAfterGetExp(guestId, getExpValue);
    GuestStorageModel* guest = Find(guestId);
    guest->level = next.level;
    guest->guestExp = next.exp;
    if (!LevelRow(guestId, next.level))
        return DataHandlerCallResult::GetFail("获取等级配置失败");
    MainDataHandler::SaveLocalData();
    return DataHandlerCallResult::GetSucc();
}

GuestProgress GuestDataHandler::GetGuestLevelAndExpAfterGetExp(int guestId, int getExpValue) const
{
    const GuestStorageModel* guest = Find(guestId);
    if (!guest) {
        LogWarning("获取顾客的等级和经验值：获取顾客存储数据失败");
        return {};
    }
    // Works on a copy, so this serves as a preview as well as for TryGainExp. One gain can pass
    // several levels: with rows that ask for 10 and then 20, level 1 with 5 experience and a gain
    // of 28 has 33, becomes level 2 with 23, then level 3 with 3. At the highest level the loop
    // stops and the rest stays as experience.
    GuestProgress next = {guest->level, guest->guestExp + getExpValue};
    const GuestLevelConfig* row = LevelRow(guestId, next.level);
    while (row && next.level < GameConfig::guestMaxLevel && next.exp >= row->upToNextLevelNeedExp) {
        next.exp -= row->upToNextLevelNeedExp;
        row = LevelRow(guestId, ++next.level);
    }
    // Without a row the defaults remain: -1 for the experience needed and 0 for the attribute.
    if (row) {
        next.upToNextLevelNeedExp = row->upToNextLevelNeedExp;
        next.attributeValue = row->attributeValue;
    }
    return next;
}

GuestInfoDto GuestDataHandler::GetGuestInfoDto(int guestId) const
{
    GuestInfoDto info = {GuestConfigMgr::instance->GetGuestConfigById(guestId)};
    const GuestStorageModel* guest = Find(guestId);
    // A kind without a record shows zeros beside whatever the config lookup gave.
    if (!guest)
        return info;
    info.level = guest->level;
    info.exp = guest->guestExp;
    if (auto row = LevelRow(guestId, guest->level)) {
        info.upToNextLevelNeedExp = row->upToNextLevelNeedExp;
        info.nowProfit = row->profit;
        info.attributeValue = row->attributeValue;
    }
    // At the highest level there is no next row to ask for, so nextLevelProfit stays 0.
    if (auto next = IsGuestMaxLevel(guestId) ? nullptr : LevelRow(guestId, guest->level + 1))
        info.nextLevelProfit = next->profit;
    return info;
}

std::vector<GuestInfoDto> GuestDataHandler::GetAllGuestInfoDtos() const
{
    std::vector<GuestInfoDto> infos;
    for (const GuestStorageModel& guest : storage->guestStorage)
        if (IsNormal(guest.id))
            infos.push_back(GetGuestInfoDto(guest.id));
    return infos;
}

float GuestDataHandler::GuestExtraProfitRate(int guestId) const
{
    return IsPupil(guestId) ? 3 : 0;
}

float GuestDataHandler::GetGuestCurProfit(int guestId, parkObjIdEnum parkObjId) const
{
    // The factor is 1 plus the attribute of the current level, so .5 gives 1.5. It is 0 if the
    // record or the row is missing. Whether the kind is unlocked plays no part.
    auto ownProfit = [this](int id) {
        const GuestStorageModel* guest = Find(id);
        const GuestLevelConfig* row = guest ? LevelRow(id, guest->level) : nullptr;
        return row ? row->attributeValue + 1 : 0;
    };
    // Must stand before the test for pupils, who would otherwise get 1 here too.
    if (parkObjId == parkObjIdEnum::Airplane)
        return ownProfit(int(HighSchoolGirl));          // always hers, whatever the guestId
    if (IsPupil(guestId))
        return 1;
    // A favourite place pays by level, any other known place the plain rate of 1.
    if (const ParkObjectKind* place = FindParkObjectKind(parkObjId))
        return std::ranges::count(place->fans, GuestIdEnum(guestId)) ? ownProfit(guestId) : 1;
    LogWarning("parkObj输入有误,parkObj=" + NameOf(parkObjId) + ",guestId=" + NameOf(GuestIdEnum(guestId)));
    return 1;
}
