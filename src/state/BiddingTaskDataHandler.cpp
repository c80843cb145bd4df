/*
 * Draws up to three shops, keeps the contract with the one that is signed, and pays when its time
 * is up. The contract is in the save, but the offers and the income behind them are only in
 * memory, so a restart draws anew. GetThreeConfigs has to run before SignUp, which works out the
 * reward from the income stored there.
 */
#include "state/BiddingTaskDataHandler.h"

#include "core/EventMgr.h"
#include "core/GamePlayStorageModel.h"
#include "core/RandomUtil.h"
#include "state/AnalysisMgr.h"
#include "state/Calendar.h"
#include "state/GamePlayDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"

#include <algorithm>
#include <cmath>

BigNumber BiddingTaskDataHandler::GetCurReward() const { return storage->curReward ? storage->curReward->num : BigNumber::ZERO; }

std::vector<const BiddingConfig*> BiddingTaskDataHandler::DrawThree() const
{
    std::vector<const BiddingConfig*> left, drawn;
    for (const BiddingConfig& row : BiddingConfigMgr::instance->GetAllBiddingConfigs())
        left.push_back(&row);
    while (drawn.size() < 3 && !left.empty()) {
        bool isVeryFirst = drawn.empty() && storage->biddingFinishTimes == 0;
        const BiddingConfig* next = isVeryFirst ? BiddingConfigMgr::instance->GetTheFirst12HourBidding()
                                                : RandomUtil::ComputedWeightInListOnlyOne(left);
        drawn.push_back(next);
        // This takes out the drawn row and all others with its name or its duration, so the offers
        // differ in both. The rows may run out before there are three.
        std::erase_if(left, [next](const BiddingConfig* row) {
            return row->name == next->name || std::abs(row->duration - next->duration) < .0001f;
        });
    }
    return drawn;
}

std::vector<BiddingDTO> BiddingTaskDataHandler::GetThreeConfigs()
{
    formula = GamePlayDataHandler::instance->GetEveryMinuteProfit();
    if (offered.empty())
        offered = DrawThree();
    std::vector<BiddingDTO> offers;
    for (const BiddingConfig* row : offered)
        offers.push_back({row, formula * row->rewards[0].num});
    return offers;
}

int BiddingTaskDataHandler::GetRecommendID(const std::vector<BiddingDTO>& offers) const
{
    // The list must not be empty, here or below.
    if (storage->biddingFinishTimes == 0)
        return offers[0].biddingConfig->id;
    // Compares the pay per hour: 600 for 2 hours beats 1000 for 4. On a tie the earlier offer
    // wins.
    return std::ranges::max_element(offers, {}, [](const BiddingDTO& offer) {
        return offer.reward.GetDoubleValue() / double(offer.biddingConfig->duration);
    })->biddingConfig->id;
}

const BiddingConfig* BiddingTaskDataHandler::GetCurConfig() const
{
    return BiddingConfigMgr::instance->GetBiddingConfigById(storage->curBiddingId);
}

int64_t BiddingTaskDataHandler::GetRestTime() const
{
    const BiddingConfig* signedUp = GetCurConfig();
    // The duration is in hours and the result in seconds, so 1.5 becomes 5400.
    int64_t duration = signedUp ? std::llround(signedUp->duration * 3600) : 0;
    return std::max<int64_t>(duration - Calendar::instance->Since(storage->curBiddingStartTime), 0);
}

void BiddingTaskDataHandler::SignUp(int id)
{
    const BiddingConfig* row = BiddingConfigMgr::instance->GetBiddingConfigById(id);
    if (!row || GetCurConfig())
        return;
    offered.clear();
    storage->curBiddingId = id;
    storage->curBiddingStartTime = Calendar::instance->Now();
    // From here on the sum is fixed, whatever the park earns later.
    storage->curReward = {row->rewards[0].itemId, formula * row->rewards[0].num};
    MainDataHandler::SaveLocalData();
    AnalysisMgr::LogEventOnceADay("GamePlay_ChooseBiddingMan");
    EventMgr::signBidding.Raise();
}

bool BiddingTaskDataHandler::Reward(bool isWatchedAd)
{
    // Both tests are needed: without a contract the duration counts as 0, so the time alone would
    // not tell that nothing is due.
    if (!GetCurConfig() || GetRestTime() > 0)
        return false;
    // Has to come before the reset below, since GetCurReward reads the stored reward.
    ItemDataHandler::instance->GainItem(ItemId::Coin, GetCurReward() * (isWatchedAd ? 2 : 1));
    storage->curBiddingId = -1;
    storage->curBiddingStartTime = 0;
    storage->curReward.reset();
    storage->biddingFinishTimes++;
    MainDataHandler::SaveLocalData();
    EventMgr::getBiddingReward.Raise();
    return true;
}
