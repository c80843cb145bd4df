#pragma once

#include "core/BiddingConfigMgr.h"

struct GamePlayStorageModel;

// A shop that offers to rent, and what it would pay.
struct BiddingDTO
{
    const BiddingConfig* biddingConfig;
    BigNumber reward;
};

// The empty stall: one of three shops rents it for some hours of real time, and pays at the end. The sum follows the
// park's income until the contract is signed.
class BiddingTaskDataHandler
{
public:
    static inline BiddingTaskDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage) { this->storage = &storage; }

    std::vector<BiddingDTO> GetThreeConfigs();          // the same ones until one is signed
    int GetRecommendID(const std::vector<BiddingDTO>& offers) const;    // the best rate; for a new player the first offer

    const BiddingConfig* GetCurConfig() const;          // the signed one, or none
    int64_t GetRestTime() const;                        // in seconds; 0 when the rent is due
    BigNumber GetCurReward() const;
    void SignUp(int id);
    bool Reward(bool isWatchedAd);                      // an advert doubles it; false when nothing is due

private:
    std::vector<const BiddingConfig*> DrawThree() const;

    GamePlayStorageModel* storage = nullptr;
    std::vector<const BiddingConfig*> offered;
    BigNumber formula;                                  // the income from which the present offers were worked out
};
