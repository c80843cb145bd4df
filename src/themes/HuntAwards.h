#pragma once

#include "kit/Parts.h"
#include "state/HuntRun.h"

// How the finds of a hunt look, on its page and in the windows at its end.

std::string PictureOfAward(int itemId);
TileOptions TileOf(const AwardViewData& award);

// One after the other they pop up: a row of up to four, or more rows.
void AddAwardTiles(Node& column, const std::vector<AwardViewData>& awards, float delay = .3f);
