#pragma once

#include "core/BigNumber.h"
#include "engine/Geometry.h"

// What players see of the coins that the park earns. All of it is only show.

// "+120" rises over a place, and with it by how much an advert raises it, if it does.
void PlayGetCoinTextEffect(Vec2 place, BigNumber coins, float multiple = 1);

// Coins fly one after another from a place in the park to those in the top bar.
void PlayFlyCoinToCoinUIEffect(Vec2 place);
