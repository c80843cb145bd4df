/*
 * Runs the park's evaluation level: compares the player's totals with the conditions of the next
 * level, raises the level and hands out its rewards. GetEvaluationSystemDto gathers the current
 * state, and both the upgrade check and the report text are built on it. New guests are unlocked
 * at once but also wait in a saved list until Meet removes them. Init needs GuestDataHandler to be
 * ready, since it unlocks guests through it.
 */
#include "state/EvaluationSystemDataHandler.h"

#include "core/EventMgr.h"
#include "core/GamePlayStorageModel.h"
#include "engine/Log.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/GuestDataHandler.h"
#include "state/HeldEvents.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/UserDataHandler.h"

#include <algorithm>

void EvaluationSystemDataHandler::Init(GamePlayStorageModel& saved)
{
    storage = &saved;
    storage->evaluationSystemLevel = std::max(storage->evaluationSystemLevel, 1);
    storage->isUnlockEvaluationSystem = true;
    // Unlocks the guests of all levels reached so far, so at level 3 the rewards of levels 1 to 3
    // are gone through. This lets an old save receive guests that the config gained for those
    // levels. Coins are not paid again, and these guests are not added to guestsToMeet.
    for (const EvaluationSystemConfig& level : EvaluationSystemConfigMgr::instance->GetAllEvaluationSystemConfigs())
        for (const EvaluationSystemReward& reward : level.reward)
            if (level.level <= storage->evaluationSystemLevel && reward.kind == EvaluationRewardEnum::NewGuest)
                GuestDataHandler::instance->TryUnlockGuest(reward.value);
}

int EvaluationSystemDataHandler::GetEvaluationSystemLevel() const { return storage->evaluationSystemLevel; }

// Takes the number of rows as the highest level, so levels must be numbered from 1 without gaps.
bool EvaluationSystemDataHandler::IsMaxLevel() const
{
    return storage->evaluationSystemLevel
        >= int(EvaluationSystemConfigMgr::instance->GetAllEvaluationSystemConfigs().size());
}

// These are running totals that an upgrade does not use up, so progress beyond one level's need
// counts towards the next. An unknown kind gives -1, which misses any need of 0 or more.
int EvaluationSystemDataHandler::GetNowEvaluationConditionValue(EvaluationConditionEnum condition) const
{
    switch (condition) {
    case EvaluationConditionEnum::Exp: return ItemDataHandler::instance->GetExpNum().GetIntValue();
    case EvaluationConditionEnum::HotSell: return storage->hotSellTotalSuccTimes;
    case EvaluationConditionEnum::SchoolBus: return storage->schoolGuestSuccTime;
    case EvaluationConditionEnum::TreasureHunt: return storage->treasureHuntTotalStartTimes;
    case EvaluationConditionEnum::Airplane: return storage->AirplaneTotalSuccStartTimes;
    case EvaluationConditionEnum::Mascot: return storage->mascotTotalSuccGenerateGuestNum;
    case EvaluationConditionEnum::Order: return storage->orderFinishedTimes;
    case EvaluationConditionEnum::Ad: return UserDataHandler::instance->GetUserSeeTime();
    default: LogError("类型输入错误"); return -1;
    }
}

EvaluationSystemDto EvaluationSystemDataHandler::GetEvaluationSystemDto() const
{
    const EvaluationSystemConfigMgr& levels = *EvaluationSystemConfigMgr::instance;
    EvaluationSystemDto dto;
    dto.level = storage->evaluationSystemLevel;
    dto.isMaxLevel = IsMaxLevel();
    if (auto row = levels.GetEvaluationSystemConfigByLevel(dto.level))
        dto.curLevelName = row->name;
    dto.curMaxGuestNumInPark = GamePropertyMgr::instance->GetParkMaxGuestNum();
    dto.curProfitPerMinute = GamePlayDataHandler::instance->GetEveryMinuteProfit();
    // At the top there is no next row, so the name, conditions and rewards of the next level keep
    // their defaults.
    if (dto.isMaxLevel)
        return dto;

    if (auto row = levels.GetEvaluationSystemConfigByLevel(dto.level + 1))
        dto.nextLevelName = row->name;
    for (auto& condition : levels.GetEvaluationConditionDictionaryByLevel(dto.level + 1)) {
        int now = GetNowEvaluationConditionValue(condition.kind);
        dto.nextLevelCondition.push_back({condition.kind, condition.value, now, now >= condition.value});
    }
    dto.nextLevelReward = levels.GetEvaluationRewardDictionaryByLevel(dto.level + 1);
    return dto;
}

DataHandlerCallResult EvaluationSystemDataHandler::CanUpgradeEvaluationSystem() const
{
    if (IsMaxLevel())
        return DataHandlerCallResult::GetFail("已满级，无法升级");
    EvaluationSystemDto dto = GetEvaluationSystemDto();
    // Without this check an empty list would pass, because the loop below would find nothing
    // unfinished.
    if (dto.nextLevelCondition.empty())
        return DataHandlerCallResult::GetFail("下一级条件获取失败");
    for (const EvaluationConditionDto& condition : dto.nextLevelCondition)
        if (!condition.isFinished)
            return DataHandlerCallResult::GetFail("条件不满足");
    return DataHandlerCallResult::GetSucc();
}

// Nothing is spent. The conditions are checked again here, so callers need not ask
// CanUpgradeEvaluationSystem first.
DataHandlerCallResult EvaluationSystemDataHandler::TryUpgradeLevelOfEvaluationSystem()
{
    if (DataHandlerCallResult can = CanUpgradeEvaluationSystem(); !can)
        return can;
    HeldEvents untilDone;
    // Raised before the rewards are read, so they are those of the level just reached: going from
    // 2 to 3 pays the rewards of row 3.
    storage->evaluationSystemLevel++;
    for (auto& reward :
        EvaluationSystemConfigMgr::instance->GetEvaluationRewardDictionaryByLevel(storage->evaluationSystemLevel)) {
        if (reward.kind == EvaluationRewardEnum::Coin)
            ItemDataHandler::instance->GainItem(ItemId::Coin, reward.value);
        if (reward.kind == EvaluationRewardEnum::NewGuest) {
            GuestDataHandler::instance->TryUnlockGuest(reward.value);
            // Part of the save, so a guest who has not been met yet is still waiting after a
            // restart.
            storage->guestsToMeet.push_back(reward.value);
        }
    }
    HeldEvents::Tell(EventMgr::evaluationUpgrade);
    // Comes after the level, coins and guests have changed, so that one save holds them together.
    // Saving earlier could keep the new level without its rewards, and they would not be paid
    // again.
    MainDataHandler::SaveLocalData();
    return DataHandlerCallResult::GetSucc();
}

// This is the live list, and Meet erases from it. Copy it before calling Meet in a loop.
const std::vector<int>& EvaluationSystemDataHandler::GetGuestsToMeet() const { return storage->guestsToMeet; }

// Removes every entry with this id, and saves only if there was one, so repeated calls cost no
// extra save.
void EvaluationSystemDataHandler::Meet(int guestId)
{
    if (std::erase(storage->guestsToMeet, guestId) > 0)
        MainDataHandler::SaveLocalData();
}

// The first level in config order that brings this guest; empty if none does.
std::string EvaluationSystemDataHandler::GetEvaluationLevelNameByGuestId(int guestId) const
{
    for (const EvaluationSystemConfig& level : EvaluationSystemConfigMgr::instance->GetAllEvaluationSystemConfigs())
        for (const EvaluationSystemReward& reward : level.reward)
            if (reward.kind == EvaluationRewardEnum::NewGuest && reward.value == guestId)
                return level.name;
    return "";
}

// Gives the level, then each condition of the next one as name, current and needed value, such as
// "3|Exp,120/200|Ad,4/5". At the highest level only the number remains.
std::string EvaluationSystemDataHandler::GetCurSituationString() const
{
    std::string text = std::to_string(storage->evaluationSystemLevel);
    for (const EvaluationConditionDto& condition : GetEvaluationSystemDto().nextLevelCondition)
        text += "|" + NameOf(condition.conditionEnum) + "," + std::to_string(condition.nowValue) + "/"
            + std::to_string(condition.needValue);
    return text;
}
