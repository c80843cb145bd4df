#pragma once

#include "core/BigNumber.h"
#include "state/Gate.h"

struct GamePlayStorageModel;

// A hot sell pays some minutes of income. How much is fixed when it starts, and paid once, after it: at the next start of
// the game for who has left before.
class HotSellDataHandler : public Owner
{
public:
    static inline HotSellDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    bool IsHotSellUnlock() const;
    bool IsCurFree() const;
    bool CanStartToday() const;

    BigNumber GetTotalProfit() const;                   // of one that would start now
    BigNumber StartHotSell(bool isFree);                // a free one does not count for the day
    BigNumber GetOwedProfit() const;
    bool AcceptHotSellProfit(bool isAd);                // an advert doubles it; false when it was paid

private:
    GamePlayStorageModel* storage = nullptr;
    Gate gate;
};
