#pragma once

#include "core/BigNumber.h"
#include "core/Kinds.h"

// What a tap on a guest's bubble brings.
class GuestBubbleEventDataHandler
{
public:
    static inline GuestBubbleEventDataHandler* instance = nullptr;

    void OnBubbleComplete(GuestBubbleEnum bubble);
    BigNumber GetCoin() const;
};
