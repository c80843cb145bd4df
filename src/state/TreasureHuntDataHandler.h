#pragma once

#include "core/FeatureStorageModels.h"
#include "core/TreasureHuntConfigMgr.h"
#include "state/DataHandlerCallResult.h"

#include <optional>
#include <vector>

struct GamePlayStorageModel;

// Hunts for what lies under the ice: the ways to start one, what its boards hold, and what it pays. Three starts are
// free; they come back one after the other, five a day. HuntRun has the rules of the hunt itself.
class TreasureHuntDataHandler
{
public:
    static inline TreasureHuntDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    bool isTreasureHuntRunning = false;                 // the board of a hunt covers the park

    bool IsUnlockTreasureHunt() const;
    DataHandlerCallResult TryUnlockTreasureHunt();

    // Both first give back the free starts that are due.
    struct FreeStarts { int remaining; int64_t secToRecover; };         // 0 when none is on its way back
    FreeStarts GetFreeStarts();
    void CheckAndRecoverFreeStartTimes();

    // These pay for a hunt and count it.
    DataHandlerCallResult TryUseFreeStartOneTime();
    DataHandlerCallResult TryUseTreasureHuntCard();
    DataHandlerCallResult TryUseTreasureHuntStartAdOneTimeToday();      // after the advert
    void CountStart();                                  // counts a hunt that was paid for in another way

    // The hunt that was begun last, from its payment until it has paid out or is lost. It goes on after a restart.
    const std::optional<HuntStorageModel>& GetOpenHunt() const;
    void KeepOpenHunt(std::optional<HuntStorageModel> hunt);

    std::vector<TreasureHuntPieceDto> GeneratePieceList(int levelId) const;             // all pieces of a board
    std::vector<TreasureHuntClearanceRewardDto> GenerateClearanceRewardList() const;    // one for each level

    static BigNumber GetCoins(int seconds);             // what this many seconds of the park's income are worth in a hunt
    // Gives all that a hunt has found. Sculptures join the collection; returns the coins for surplus ones.
    BigNumber RewardTreasure(const std::vector<BigNumItemData>& rewards);

private:
    void AddRewardPieces(std::vector<TreasureHuntPieceDto>& pieces, int levelId, TreasureHuntRewardPieceTypeEnum type,
                         int num) const;
    GamePlayStorageModel* storage = nullptr;
};
