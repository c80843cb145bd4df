#pragma once

#include "core/BigNumber.h"
#include "core/EvaluationSystemConfigMgr.h"
#include "state/DataHandlerCallResult.h"

#include <string>
#include <vector>

struct GamePlayStorageModel;

struct EvaluationConditionDto
{
    EvaluationConditionEnum conditionEnum = {};
    int needValue = 0, nowValue = 0;
    bool isFinished = false;
};

// The rating as windows show it. Names are text keys; those of the next level are empty at the last level.
struct EvaluationSystemDto
{
    int level = 1;
    bool isMaxLevel = false;
    std::string curLevelName, nextLevelName;
    int curMaxGuestNumInPark = 0;
    BigNumber curProfitPerMinute;
    std::vector<EvaluationConditionDto> nextLevelCondition;
    std::vector<EvaluationSystemReward> nextLevelReward;
};

// The resort's rating. Each level has conditions, and brings coins or a new kind of guest.
class EvaluationSystemDataHandler
{
public:
    static inline EvaluationSystemDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);           // unlocks the guests of every rating that was reached

    int GetEvaluationSystemLevel() const;
    bool IsMaxLevel() const;
    EvaluationSystemDto GetEvaluationSystemDto() const;
    int GetNowEvaluationConditionValue(EvaluationConditionEnum condition) const;

    DataHandlerCallResult CanUpgradeEvaluationSystem() const;
    DataHandlerCallResult TryUpgradeLevelOfEvaluationSystem();
    const std::vector<int>& GetGuestsToMeet() const;    // guests who came with a rating and have not introduced themselves yet
    void Meet(int guestId);

    std::string GetEvaluationLevelNameByGuestId(int guestId) const;     // of the level that brings this kind
    std::string GetCurSituationString() const;                          // for the report: "2|Exp,40/110|Mascot,3/60"

private:
    GamePlayStorageModel* storage = nullptr;
};
