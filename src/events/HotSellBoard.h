#pragma once

#include "core/BigNumber.h"
#include "engine/Prop.h"

// The board at the top of the main page during a hot sell: the coins that add up, and the time that runs out.
Prop ShowHotSellBoard(BigNumber profit, float seconds);
