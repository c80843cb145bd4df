#pragma once

#include "core/BigNumber.h"

// The joker pays some minutes of income for an advert, and twice as much to whoever sent him away the last time.
class JokerDataHandler
{
public:
    static inline JokerDataHandler* instance = nullptr;

    bool CanStartEvent() const;                         // today
    BigNumber GetRewardCoinNum() const;
    void Reward(BigNumber coins);                       // as he has offered: a new day may have begun meanwhile
    void Refuse();
};
