#pragma once

#include "Sound.h"

// The effects, before they get their level.

// ParkEffects.cpp: touched, bought, built, opened.
Sound CommonClick();
Sound Close();
Sound ClickMascot();
Sound GetResWhenFly();
Sound GetResWhenFly1();
Sound UpgradeDevice();
Sound UpgradeBuildingProperty();
Sound NoEnoughResWhenUpgrade();
Sound GetPraiseValue();
Sound UnlockZoneHammer();
Sound UnlockZoneFireWorks();
Sound EvaluationUpgrade();

// EventEffects.cpp: visitors, the treasure hunt, the feast.
Sound HotSellBigGuns();
Sound BusSound();
Sound StudentSound();
Sound Publicity();
Sound TreasureHuntClickIce();
Sound TreasureHuntBomb();
Sound TreasureHuntGetStar();
Sound TreasureHuntGetItem();
Sound ShakeTree();
