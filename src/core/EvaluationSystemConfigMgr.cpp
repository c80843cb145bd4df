/*
 * Parses rating cells and gives out the conditions or rewards of a level as complete lists. Each
 * cell notes whether it held exactly two numbers, and AllOrNone checks those notes, so callers
 * don't get a partial list.
 */
#include "core/EvaluationSystemConfigMgr.h"

#include "core/ConfigCells.h"
#include "engine/Log.h"

#include <algorithm>

template <class Kind>
void EvaluationCell<Kind>::ReadJson(const JsonNode& node)
{
    std::vector<double> numbers = NumbersIn(node.Text());
    isValid = numbers.size() == 2;
    if (!isValid)
        return;
    kind = Kind(int(numbers[0]));
    value = int(numbers[1]);
}

// The body of ReadJson is in this file, so other files can link only to the kinds instantiated
// here; a new kind needs its own line.
template struct EvaluationCell<EvaluationConditionEnum>;
template struct EvaluationCell<EvaluationRewardEnum>;

namespace {

// The member pointer picks the list, so conditions and rewards share one rule. A level without a
// row is logged and gives an empty list.
template <class Cell>
std::vector<Cell> AllOrNone(const EvaluationSystemConfig* row, std::vector<Cell> EvaluationSystemConfig::*cells)
{
    if (!row)
        LogError("评级系统配置获取为空");
    return row && std::ranges::all_of(row->*cells, &Cell::isValid) ? row->*cells : std::vector<Cell>();
}

}

std::vector<EvaluationSystemCondition> EvaluationSystemConfigMgr::GetEvaluationConditionDictionaryByLevel(
    int level) const
{
    return AllOrNone(GetEvaluationSystemConfigByLevel(level), &EvaluationSystemConfig::condition);
}

std::vector<EvaluationSystemReward> EvaluationSystemConfigMgr::GetEvaluationRewardDictionaryByLevel(int level) const
{
    return AllOrNone(GetEvaluationSystemConfigByLevel(level), &EvaluationSystemConfig::reward);
}

int EvaluationSystemConfigMgr::GetLevel2EvaluationNeedExpForTutorial() const
{
    auto conditions = GetEvaluationConditionDictionaryByLevel(2);
    // The first Exp condition counts. A missing row or an invalid cell has already emptied the
    // list, so those cases end in -1 too.
    auto exp = std::ranges::find(conditions, EvaluationConditionEnum::Exp, &EvaluationSystemCondition::kind);
    return exp == conditions.end() ? -1 : exp->value;
}
