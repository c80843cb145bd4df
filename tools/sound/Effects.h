#pragma once

#include "Sound.h"

// The effects, before they get their level. Those that may follow each other quickly come in versions, counted from 0.

// ParkEffects.cpp: touched, bought, built, opened.
Sound CommonClick();
Sound Close();
Sound ClickMascot(int version);
Sound GetResWhenFly(int version);
Sound GetResWhenFly1(int version);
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
Sound TreasureHuntClickIce(int version);
Sound TreasureHuntBomb();
Sound TreasureHuntGetStar();
Sound TreasureHuntGetItem();
Sound ShakeTree();
Sound ThemeCurtain();
