/*
 * Loads the four tables of the treasure hunt, parses the compact cells that limit function pieces,
 * and selects rewards by level and kind.
 */
#include "core/TreasureHuntConfigMgr.h"

#include "core/ConfigCells.h"

// The cell "1,2,20" becomes AddOneStep, at most 2 of it, with weight 20.
void TreasureHuntFunctionPieceGenerateRule::ReadJson(const JsonNode& node)
{
    std::vector<double> numbers = NumbersIn(node.Text());
    // With any other count of numbers the rule keeps its defaults: None, limit 0 and weight 0.
    if (numbers.size() != 3)
        return;
    // The range is checked before the cast, since a double too large for int has no defined
    // conversion. A 5 lies past Blank and becomes None, though its limit and weight are still
    // taken over.
    bool isKnown = numbers[0] >= 1 && numbers[0] <= int(TreasureHuntFunctionPieceIdEnum::Blank);
    id = isKnown ? TreasureHuntFunctionPieceIdEnum(int(numbers[0])) : TreasureHuntFunctionPieceIdEnum::None;
    upperLimit = int(numbers[1]);
    weight = int(numbers[2]);
}

void TreasureHuntConfigMgr::Init()
{
    levels = ReadTable<TreasureHuntLevelConfig>("treasure_hunt_level_config");
    functionPieces = ReadTable<TreasureHuntFunctionPieceConfig>("treasure_hunt_function_piece_config");
    clearanceRewards = ReadTable<TreasureHuntClearanceRewardConfig>("treasure_hunt_clearance_reward_config");
    rewardPieces = ReadTable<TreasureHuntRewardPieceConfig>("treasure_hunt_reward_piece_config");
}

const TreasureHuntFunctionPieceConfig* TreasureHuntConfigMgr::GetTreasureHuntFunctionPieceConfigById(
    TreasureHuntFunctionPieceIdEnum id) const
{
    return First(functionPieces, &TreasureHuntFunctionPieceConfig::id, id);
}

std::vector<const TreasureHuntClearanceRewardConfig*>
TreasureHuntConfigMgr::GetTreasureHuntClearanceRewardConfigsByLevelAndType(
    int levelId, TreasureHuntClearanceRewardTypeEnum type) const
{
    using Row = TreasureHuntClearanceRewardConfig;
    return All(clearanceRewards, &Row::levelId, levelId, &Row::rewardType, type);
}

std::vector<const TreasureHuntRewardPieceConfig*>
TreasureHuntConfigMgr::GetTreasureHuntRewardPieceConfigsByLevelAndType(
    int levelId, TreasureHuntRewardPieceTypeEnum type) const
{
    using Row = TreasureHuntRewardPieceConfig;
    return All(rewardPieces, &Row::levelId, levelId, &Row::rewardType, type);
}
