/*
 * Describes the boards of the treasure hunt and the pools from which their contents and rewards
 * come. A level row gives the size, the counts and the rules for function pieces, while reward
 * rows point back to it by levelId and carry weights. The manager reads the four tables in Init,
 * after which a level's id leads to its rewards of one kind.
 */
#pragma once

#include "core/ConfigTable.h"
#include "engine/Enum.h"

// The rule cells hold numbers of TreasureHuntFunctionPieceIdEnum, so its order must not change:
// AddOneStep is 1 and Blank is 4. ReadJson takes Blank as the last one, and a piece added after it
// is read as None unless that bound moves too.
NAMED_ENUM(TreasureHuntPieceTypeEnum, None, BombPiece, FunctionPiece, RewardPiece)
NAMED_ENUM(TreasureHuntFunctionPieceIdEnum, None, AddOneStep, RemoveOneBomb, Chaos, Blank)
NAMED_ENUM(TreasureHuntClearanceRewardTypeEnum, None, Coin, HighStarSnowSculpture, FunctionCard)
NAMED_ENUM(TreasureHuntRewardPieceTypeEnum, None, Material, SnowSculpture, Coin)

// The board of each level of a hunt, and what may lie on it.

// "1,2,20": a piece, how many of it at most, and its weight
struct TreasureHuntFunctionPieceGenerateRule
{
    // None marks a rule whose cell was malformed or named an unknown piece.
    TreasureHuntFunctionPieceIdEnum id = {};
    int upperLimit = 0;
    int weight = 0;

    int GetWeight() const { return weight; }
    // A rule is a single text cell, not a set of keys, so it has ReadJson in place of Members.
    void ReadJson(const JsonNode& node);
};

struct TreasureHuntLevelConfig
{
    int id = 0;
    int checkerBoardSize = 0;                           // cells on each side
    int stepsToWin = 0;
    int bombPieceNum = 0;
    std::vector<int> rewardPieceRange;                  // one of these numbers is drawn, as for sculptures and materials
    int movePieceTimes = 0;
    std::vector<int> snowSculptureRewardRange;
    std::vector<int> materialRewardRange;
    // Each entry is parsed on its own, and a malformed one becomes a None rule without spoiling
    // the others.
    std::vector<TreasureHuntFunctionPieceGenerateRule> functionPieceRange;
    float rewardMultiple = 0;                           // only shown to the player

    void Members(auto& record)
    {
        record("id", id);
        record("checkerBoardSize", checkerBoardSize);
        record("stepsToWin", stepsToWin);
        record("bombPieceNum", bombPieceNum);
        record("rewardPieceRange", rewardPieceRange);
        record("movePieceTimes", movePieceTimes);
        record("snowSculptureRewardRange", snowSculptureRewardRange);
        record("materialRewardRange", materialRewardRange);
        record("functionPieceRange", functionPieceRange);
        record("rewardMultiple", rewardMultiple);
    }
};

struct TreasureHuntFunctionPieceConfig
{
    TreasureHuntFunctionPieceIdEnum id = {};
    std::string name;
    std::string img;

    void Members(auto& record)
    {
        record("id", id);
        record("name", name);
        record("img", img);
    }
};

// The two reward tables have the same keys and differ only in the enum of rewardType. The
// parameter makes them distinct types, so a clearance reward cannot be passed as one under a cell.
template <class Type>
struct TreasureHuntRewardConfig
{
    int id = 0;
    // Refers to TreasureHuntLevelConfig::id, and several rows may share it; the id above is the
    // row's own.
    int levelId = 0;
    Type rewardType = {};
    int itemId = 0;
    int num = 0;
    int weight = 0;
    std::string img;
    bool canRepeat = false;                             // may be drawn more than once

    int GetWeight() const { return weight; }

    void Members(auto& record)
    {
        record("id", id);
        record("levelId", levelId);
        record("rewardType", rewardType);
        record("itemId", itemId);
        record("num", num);
        record("weight", weight);
        record("img", img);
        record("canRepeat", canRepeat);
    }
};

// The rewards for clearing a level, and those under the cells of the board
using TreasureHuntClearanceRewardConfig = TreasureHuntRewardConfig<TreasureHuntClearanceRewardTypeEnum>;
using TreasureHuntRewardPieceConfig = TreasureHuntRewardConfig<TreasureHuntRewardPieceTypeEnum>;

class TreasureHuntConfigMgr : public Singleton<TreasureHuntConfigMgr>
{
public:
    void Init();

    const std::vector<TreasureHuntLevelConfig>& GetAllTreasureHuntLevelConfigs() const { return levels; }
    const TreasureHuntLevelConfig* GetTreasureHuntLevelConfigById(int id) const
    {
        return First(levels, &TreasureHuntLevelConfig::id, id);
    }

    // Null when the table has no row for the piece, so check the result for a rule that was read
    // as None.
    const TreasureHuntFunctionPieceConfig* GetTreasureHuntFunctionPieceConfigById(
        TreasureHuntFunctionPieceIdEnum id) const;

    // Empty when the level has no reward of this type.
    std::vector<const TreasureHuntClearanceRewardConfig*> GetTreasureHuntClearanceRewardConfigsByLevelAndType(
        int levelId, TreasureHuntClearanceRewardTypeEnum type) const;

    std::vector<const TreasureHuntRewardPieceConfig*> GetTreasureHuntRewardPieceConfigsByLevelAndType(
        int levelId, TreasureHuntRewardPieceTypeEnum type) const;

private:
    std::vector<TreasureHuntLevelConfig> levels;
    std::vector<TreasureHuntFunctionPieceConfig> functionPieces;
    std::vector<TreasureHuntClearanceRewardConfig> clearanceRewards;
    std::vector<TreasureHuntRewardPieceConfig> rewardPieces;
};
