#pragma once

#include "state/TreasureHuntDataHandler.h"

#include <string>
#include <vector>

// The rules of one hunt, without its screen. Each level is a board of tiles that are shown, covered with ice and
// shifted; then the player has a number of digs. A bomb buries the hunter, who can be rescued once; being buried again
// loses everything. A hunt pays once: after the last level, or when the player has enough.
//
// A run that is Kept is saved at each step. It goes on with the open hunt or begins a new one, which stays open until
// the run is over.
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

    struct Shift { bool isRow; int line, way; };        // by one cell, wrapping round; way 1: right or down
    std::vector<Shift> DrawShifts() const;              // rows first
    void Move(const Shift& shift);

    // ---- digging

    int GetSteps() const { return hunt.steps; }
    int GetNeedStep() const { return hunt.needStep; }
    bool IsLevelOver() const { return !IsBuried() && hunt.steps >= hunt.needStep; }

    // Returns the tiles that were opened: none when digging isn't possible, two when pliers found a bomb.
    std::vector<int> Dig(int tile);

    bool IsBuried() const { return hunt.state == HuntState::Buried; }
    bool IsOver() const { return hunt.state == HuntState::Over; }
    bool CanRevive() const { return IsBuried() && !hunt.wasRevived; }
    bool IsGift() const { return hunt.isGift; }         // then the rescue is free, too
    bool Revive();

    // ---- what it brings

    const TreasureHuntClearanceRewardDto& GetClearanceReward() const { return hunt.clearanceRewards.at(size_t(hunt.level) - 1); }
    static AwardType TypeOf(TreasureHuntClearanceRewardTypeEnum type);
    static AwardType TypeOf(TreasureHuntRewardPieceTypeEnum type);
    const std::vector<AwardViewData>& GetAwards() const { return hunt.awards; }
    int CountOf(AwardType type) const;
    static BigNumber GetCoins(const AwardViewData& award);      // what was paid for it, or would be paid now
    const std::vector<TreasureHuntClearanceRewardDto>& GetClearanceRewards() const { return hunt.clearanceRewards; }

    bool FinishLevel();                                 // gives the level's reward and lays out the next; false after the last
    bool IsWon() const { return hunt.isWon; }           // all levels are cleared
    bool Pay();                                         // gives what was found, and ends the run. Only once
    BigNumber GetSpill() const { return spill; }        // coins for surplus sculptures, which were paid already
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
