#pragma once

#include "core/FeatureStorageModels.h"
#include "core/TreasureHuntConfigMgr.h"
#include "state/DataHandlerCallResult.h"

#include <optional>
#include <vector>

struct GamePlayStorageModel;

// Hunts for what lies under the ice: the ways to start one, what its boards hold, and what it pays. Three starts are
// free; they come back one after the other, five a day. A HuntRun plays by the rest of the rules.
class TreasureHuntDataHandler
{
public:
    static inline TreasureHuntDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    bool isTreasureHuntRunning = false;                 // a board lies over the park

    bool IsUnlockTreasureHunt() const;
    DataHandlerCallResult TryUnlockTreasureHunt();

    // Each brings those back that are due.
    struct FreeStarts { int remaining; int64_t secToRecover; };         // 0 when none comes back today
    FreeStarts GetFreeStarts();
    void CheckAndRecoverFreeStartTimes();

    // They pay for a run and count it.
    DataHandlerCallResult TryUseFreeStartOneTime();
    DataHandlerCallResult TryUseTreasureHuntCard();
    DataHandlerCallResult TryUseTreasureHuntStartAdOneTimeToday();      // the advert has been watched
    void CountStart();                                  // one that was paid in another way

    // The hunt that was begun last, from its payment until it has paid or is lost. It goes on after a restart.
    const std::optional<HuntStorageModel>& GetOpenHunt() const;
    void KeepOpenHunt(std::optional<HuntStorageModel> hunt);

    std::vector<TreasureHuntPieceDto> GeneratePieceList(int levelId) const;             // all pieces of a board
    std::vector<TreasureHuntClearanceRewardDto> GenerateClearanceRewardList() const;    // one for each level

    static BigNumber GetCoins(int seconds);             // coins of a hunt count seconds of the park's income
    // Gives all that a run has found. Sculptures join the collection; answers the coins for those too many.
    BigNumber RewardTreasure(const std::vector<BigNumItemData>& rewards);

private:
    void AddRewardPieces(std::vector<TreasureHuntPieceDto>& pieces, int levelId, TreasureHuntRewardPieceTypeEnum type,
                         int num) const;
    GamePlayStorageModel* storage = nullptr;
};
