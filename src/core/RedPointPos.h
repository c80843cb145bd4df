#pragma once

#include "engine/Enum.h"

// The places for red points. Those behind a main-page button have the numbers after the button's own.
NAMED_ENUM(RedPointPos,
    None, MainPageBuilding, MainPageMoreButton = 10,
    MaterialZoneMainPageButton = 100,
    MaterialZoneGlacierForestNoWorking, MaterialZonePolarIceFishingNoWorking, MaterialZoneSnowMountainMineNoWorking,
    MaterialZoneGlacierForestUnlock, MaterialZonePolarIceFishingUnlock, MaterialZoneSnowMountainMineUnlock,
    OrderComplete = 200, HaveFreeTreasureHuntTimes = 300,
    IllustratedBookMainPageButton = 400, IllustratedBookSnowSculpture, IllustratedBookCanOpenSnowSculptureChest,
    ThemeTaskComplete = 500, ShopMainPageButton = 600, ShopFreeDiamond)
