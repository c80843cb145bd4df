#pragma once

#include "core/ConfigTable.h"
#include "engine/Enum.h"

NAMED_ENUM(EvaluationConditionEnum, Null, Exp, HotSell, SchoolBus, TreasureHunt, Airplane, Mascot, Order, Ad)
NAMED_ENUM(EvaluationRewardEnum, Null, Coin, NewGuest)

// The ratings of the resort: what each asks for and what it brings.

// "1,60": a kind and a number. "-1" means none.
template <class Kind>
struct EvaluationCell
{
    Kind kind = {};
    int value = 0;
    bool isValid = false;

    void ReadJson(const JsonNode& node);
};

using EvaluationSystemCondition = EvaluationCell<EvaluationConditionEnum>;
using EvaluationSystemReward = EvaluationCell<EvaluationRewardEnum>;

struct EvaluationSystemConfig
{
    int level = 0;
    std::string name;
    std::vector<EvaluationSystemCondition> condition;
    std::vector<EvaluationSystemReward> reward;
    std::string img;

    void Members(auto& record)
    {
        record("level", level);
        record("name", name);
        record("condition", condition);
        record("reward", reward);
        record("img", img);
    }
};

class EvaluationSystemConfigMgr : public Singleton<EvaluationSystemConfigMgr>
{
public:
    void Init() { rows = ReadTable<EvaluationSystemConfig>("evaluation_system_config"); }

    const std::vector<EvaluationSystemConfig>& GetAllEvaluationSystemConfigs() const { return rows; }
    std::string GetBadge(int level) const               // name of its drawing
    {
        const EvaluationSystemConfig* row = GetEvaluationSystemConfigByLevel(level);
        return row ? "rating/" + row->img : "";
    }
    const EvaluationSystemConfig* GetEvaluationSystemConfigByLevel(int level) const
    {
        return First(rows, &EvaluationSystemConfig::level, level);
    }

    // In the order of the table. Empty as soon as one of them is "-1" or damaged.
    std::vector<EvaluationSystemCondition> GetEvaluationConditionDictionaryByLevel(int level) const;
    std::vector<EvaluationSystemReward> GetEvaluationRewardDictionaryByLevel(int level) const;

    int GetLevel2EvaluationNeedExpForTutorial() const;  // -1 without such a condition

private:
    std::vector<EvaluationSystemConfig> rows;
};
