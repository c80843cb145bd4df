#pragma once

#include "core/GameConfig.h"

// During a hot sell the whole park runs faster: guests, waits, belts and seats. The flag is set before hotSellStateChange.
inline bool isInHotSell = false;
inline float HotSellSpeed() { return isInHotSell ? GameConfig::hotSellSpeedMultiple : 1; }
