#pragma once

#include "engine/Enum.h"

// Where a red point may shine: the points of a main-page button follow its own number.
NAMED_ENUM(RedPointPos,
    None, MainPageBuilding, MainPageMoreButton = 10,
    MaterialZoneMainPageButton = 100,
    MaterialZoneGlacierForestNoWorking, MaterialZonePolarIceFishingNoWorking, MaterialZoneSnowMountainMineNoWorking,
    MaterialZoneGlacierForestUnlock, MaterialZonePolarIceFishingUnlock, MaterialZoneSnowMountainMineUnlock,
    OrderComplete = 200, HaveFreeTreasureHuntTimes = 300,
    IllustratedBookMainPageButton = 400, IllustratedBookSnowSculpture, IllustratedBookCanOpenSnowSculptureChest,
    ThemeTaskComplete = 500, ShopMainPageButton = 600, ShopFreeDiamond)
