#pragma once

#include "core/BigNumber.h"

// The joker pays some minutes of income for an advert, and twice as much if the player sent him away the last time.
class JokerDataHandler
{
public:
    static inline JokerDataHandler* instance = nullptr;

    bool CanStartEvent() const;                         // whether he may still come today
    BigNumber GetRewardCoinNum() const;
    void Reward(BigNumber coins);                       // the amount that he offered: a new day may have begun since
    void Refuse();
};
