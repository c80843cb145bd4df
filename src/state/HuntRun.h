#pragma once

#include "state/TreasureHuntDataHandler.h"

#include <string>
#include <vector>

// One hunt, as rules that know no screen. Each level is a board of tiles that are seen, covered with ice and shifted;
// then the player has so many digs. A bomb buries the hunter, who may be dug out once; whoever is buried again loses
// everything. It pays once: after the last level, or when the player has enough.
//
// A kept run is saved at each step: it begins with the open hunt, or as a new one, and ends it when it is over.
//
//     HuntRun run(HuntRun::Kept);
//     for (HuntRun::Shift shift : run.DrawShifts()) run.Move(shift);
//     run.Dig(run.At(0, 2));
//     if (run.IsLevelOver() && !run.FinishLevel()) run.Pay();
class HuntRun
{
public:
    enum Life { OnlyNow, Kept };
    explicit HuntRun(Life life = OnlyNow);

    // ---- the board. A tile keeps its number when it is shifted.

    int GetLevel() const { return hunt.level; }         // from 1
    int GetLevelNum() const;
    int GetSize() const { return GetConfig().checkerBoardSize; }
    const std::vector<HuntTile>& GetTiles() const { return hunt.tiles; }
    int At(int row, int col) const { return hunt.board[size_t(row * GetSize() + col)]; }

    struct Shift { bool isRow; int line, way; };        // by one cell, 1 to the right or down; who leaves comes in again
    std::vector<Shift> DrawShifts() const;              // rows first
    void Move(const Shift& shift);

    // ---- digging

    int GetSteps() const { return hunt.steps; }
    int GetNeedStep() const { return hunt.needStep; }
    bool IsLevelOver() const { return !IsBuried() && hunt.steps >= hunt.needStep; }

    // Answers the tiles that it has opened: none when that isn't possible, two when pliers found a bomb.
    std::vector<int> Dig(int tile);

    bool IsBuried() const { return hunt.state == HuntState::Buried; }
    bool IsOver() const { return hunt.state == HuntState::Over; }
    bool CanRevive() const { return IsBuried() && !hunt.wasRevived; }
    bool IsGift() const { return hunt.isGift; }         // the rescue, too
    bool Revive();

    // ---- what it brings

    const TreasureHuntClearanceRewardDto& GetClearanceReward() const { return hunt.clearanceRewards.at(size_t(hunt.level) - 1); }
    static AwardType TypeOf(TreasureHuntClearanceRewardTypeEnum type);
    static AwardType TypeOf(TreasureHuntRewardPieceTypeEnum type);
    const std::vector<AwardViewData>& GetAwards() const { return hunt.awards; }
    int CountOf(AwardType type) const;
    static BigNumber GetCoins(const AwardViewData& award);      // those that were paid for it, or would be now
    const std::vector<TreasureHuntClearanceRewardDto>& GetClearanceRewards() const { return hunt.clearanceRewards; }

    bool FinishLevel();                                 // gives its reward and lays out the next one; false after the last
    bool IsWon() const { return hunt.isWon; }           // the last one, too
    bool Pay();                                         // gives what was found, and ends the run. Only once
    BigNumber GetSpill() const { return spill; }        // coins for sculptures too many, paid already
    void GiveUp();                                      // everything is lost

private:
    const TreasureHuntLevelConfig& GetConfig() const;
    bool FitsTables() const;
    void LayOut();
    void Gain(AwardType type, int num, int itemId);
    void Keep() const;
    void LogEnd(const std::string& result) const;

    HuntStorageModel hunt;
    BigNumber spill;
    const Life life;
};
