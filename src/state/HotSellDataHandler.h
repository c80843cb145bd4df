#pragma once

#include "core/BigNumber.h"
#include "state/Gate.h"

struct GamePlayStorageModel;

// A hot sell pays some minutes of income. The amount is fixed when it starts and paid once, when it is over. If the
// game is closed before that, it is paid at the next start.
class HotSellDataHandler : public Owner
{
public:
    static inline HotSellDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    bool IsHotSellUnlock() const;
    bool IsCurFree() const;
    bool CanStartToday() const;

    BigNumber GetTotalProfit() const;                   // of a hot sell that starts now
    BigNumber StartHotSell(bool isFree);                // a free one doesn't count towards the day's limit
    BigNumber GetOwedProfit() const;
    bool AcceptHotSellProfit(bool isAd);                // an advert doubles it; false when it was paid already

private:
    GamePlayStorageModel* storage = nullptr;
    Gate gate;
};
