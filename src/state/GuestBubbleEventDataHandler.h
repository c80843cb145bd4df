#pragma once

#include "core/BigNumber.h"
#include "engine/Enum.h"

NAMED_ENUM(GuestBubbleEnum, None, Sos, Happy, Word, PraiseValue, Coin, AirPlane, Publicity)

// What a tap on a guest's bubble brings.
class GuestBubbleEventDataHandler
{
public:
    static inline GuestBubbleEventDataHandler* instance = nullptr;

    void OnBubbleComplete(GuestBubbleEnum bubble);
    BigNumber GetCoin() const;
};
