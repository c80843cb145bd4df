#pragma once

#include "state/TreasureHuntDataHandler.h"

#include <string>
#include <vector>

NAMED_ENUM(AwardType, Coin, SnowSculpture, FunctionCard, Material)

// Something that a hunt has found so far. Coins are seconds of income.
struct AwardViewData
{
    AwardType awardType = {};
    int num = 0;
    int rewardPieceItemId = 0;
};

// One hunt, as rules that know no screen. Each level is a board of tiles that are seen, covered with ice and shifted;
// then the player has so many digs. A bomb buries the hunter, who may be dug out once; whoever is buried again loses
// everything. It pays once: after the last level, or when the player has enough.
//
//     HuntRun run;
//     for (HuntRun::Shift shift : run.DrawShifts()) run.Move(shift);
//     run.Dig(run.At(0, 2));
//     if (run.IsLevelOver() && !run.FinishLevel()) run.Pay();
class HuntRun
{
public:
    HuntRun();

    // ---- the board. A tile keeps its number when it is shifted.

    struct Tile { TreasureHuntPieceDto piece; bool isOpen = false; };

    int GetLevel() const { return level; }              // from 1
    int GetLevelNum() const;
    int GetSize() const { return GetConfig().checkerBoardSize; }
    const std::vector<Tile>& GetTiles() const { return tiles; }
    int At(int row, int col) const { return board[size_t(row * GetSize() + col)]; }

    struct Shift { bool isRow; int line, way; };        // by one cell, 1 to the right or down; who leaves comes in again
    std::vector<Shift> DrawShifts() const;              // rows first
    void Move(const Shift& shift);

    // ---- digging

    int GetSteps() const { return steps; }
    int GetNeedStep() const { return needStep; }
    bool IsLevelOver() const { return !IsBuried() && steps >= needStep; }

    // Answers the tiles that it has opened: none when that isn't possible, two when pliers found a bomb.
    std::vector<int> Dig(int tile);

    bool IsBuried() const { return state == State::Buried; }
    bool IsOver() const { return state == State::Over; }
    bool CanRevive() const { return IsBuried() && !wasRevived; }
    bool Revive();

    // ---- what it brings

    const TreasureHuntClearanceRewardDto& GetClearanceReward() const { return clearanceRewards.at(size_t(level) - 1); }
    static AwardType TypeOf(TreasureHuntClearanceRewardTypeEnum type);
    static AwardType TypeOf(TreasureHuntRewardPieceTypeEnum type);
    const std::vector<AwardViewData>& GetAwards() const { return awards; }
    int CountOf(AwardType type) const;

    bool FinishLevel();                                 // gives its reward and lays out the next one; false after the last
    bool Pay();                                         // gives what was found, and ends the run. Only once
    BigNumber GetSpill() const { return spill; }        // coins for sculptures too many, paid already
    void GiveUp();                                      // everything is lost

private:
    enum class State { Digging, Buried, Over };

    const TreasureHuntLevelConfig& GetConfig() const;
    void LayOut();
    void Gain(AwardType type, int num, int itemId);
    void LogEnd(const std::string& result) const;

    std::vector<TreasureHuntClearanceRewardDto> clearanceRewards;
    std::vector<Tile> tiles;
    std::vector<int> board;                             // the tile on each cell, row by row
    std::vector<AwardViewData> awards;
    BigNumber spill;
    int level = 1, steps = 0, needStep = 0;
    State state = State::Digging;
    bool wasRevived = false, isWon = false;
};
