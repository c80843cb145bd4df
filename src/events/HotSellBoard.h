#pragma once

#include "core/BigNumber.h"
#include "engine/Prop.h"

// At the top of the main page during a hot sell: the coins that come together, and the time that runs out.
Prop ShowHotSellBoard(BigNumber profit, float seconds);
