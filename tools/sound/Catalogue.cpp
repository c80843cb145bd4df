/*
 * Lists the music and the effects under their names, in two constant tables that the rest of the
 * program reads through Tracks and Effects. An effect's row holds a function that makes the sound,
 * so building the table makes none yet. Where an effect has several performances, Version turns
 * one generator into a separate function for each of them.
 */
#include "Catalogue.h"
#include "Effects.h"
#include "Music.h"

namespace {

constexpr Track tracks[] = {
    {"Origin", Origin},
    {"Afternoon", Afternoon},
    {"Plot", Plot},
    {"HotSellBgm", HotSellBgm},
    {"Christmas1Bgm", Christmas1Bgm},
    {"Christmas2Bgm", Christmas2Bgm},
    {"Christmas3Bgm", Christmas3Bgm},
    {"WinterOlympics", WinterOlympics},
    {"TreasureHunter", TreasureHunter},
};

// One of several performances; the game picks them by the numbers behind their names.
template <Sound (*make)(int), int version>
Sound Version()
{
    // Names count from 1 but generators from 0, so "ClickMascot-3" calls ClickMascot(2). Having
    // the version as a template argument leaves a function without parameters, which fits the same
    // field as CommonClick.
    return make(version - 1);
}

// The first performance has a bare name and the others end in their version; nothing checks that
// this agrees with the template argument. GetResWhenFly1 is an effect of its own, not a version of
// GetResWhenFly.
constexpr Effect effects[] = {
    {"CommonClick", CommonClick, -26},
    {"Close", Close, -26},
    {"ClickMascot", Version<ClickMascot, 1>, -23},
    {"ClickMascot-2", Version<ClickMascot, 2>, -23},
    {"ClickMascot-3", Version<ClickMascot, 3>, -23},
    {"ClickMascot-4", Version<ClickMascot, 4>, -23},
    {"GetResWhenFly", Version<GetResWhenFly, 1>, -24},
    {"GetResWhenFly-2", Version<GetResWhenFly, 2>, -24},
    {"GetResWhenFly-3", Version<GetResWhenFly, 3>, -24},
    {"GetResWhenFly1", Version<GetResWhenFly1, 1>, -23},
    {"GetResWhenFly1-2", Version<GetResWhenFly1, 2>, -23},
    {"GetResWhenFly1-3", Version<GetResWhenFly1, 3>, -23},
    {"GetResWhenFly1-4", Version<GetResWhenFly1, 4>, -23},
    {"UpgradeDevice", UpgradeDevice, -19},
    {"UpgradeBuildingProperty", UpgradeBuildingProperty, -19.5},
    {"NoEnoughResWhenUpgrade", NoEnoughResWhenUpgrade, -21},
    {"GetPraiseValue", GetPraiseValue, -22},
    {"UnlockZoneHammer", UnlockZoneHammer, -20},
    {"UnlockZoneFireWorks", UnlockZoneFireWorks, -16},
    {"EvaluationUpgrade", EvaluationUpgrade, -17},

    {"HotSellBigGuns", HotSellBigGuns, -18},
    {"BusSound", BusSound, -20},
    {"StudentSound", StudentSound, -19.5},
    {"Publicity", Publicity, -21},
    {"TreasureHuntClickIce", Version<TreasureHuntClickIce, 1>, -24},
    {"TreasureHuntClickIce-2", Version<TreasureHuntClickIce, 2>, -24},
    {"TreasureHuntClickIce-3", Version<TreasureHuntClickIce, 3>, -24},
    {"TreasureHuntClickIce-4", Version<TreasureHuntClickIce, 4>, -24},
    {"TreasureHuntBomb", TreasureHuntBomb, -19},
    {"TreasureHuntGetStar", TreasureHuntGetStar, -19},
    {"TreasureHuntGetItem", TreasureHuntGetItem, -20},
    {"ShakeTree", ShakeTree, -24},
    {"ThemeCurtain", ThemeCurtain, -23},
};

} // namespace

// The span refers to the table without copying it and stays valid, as the table lives as long as
// the program. Its length follows the table.
std::span<const Track> Tracks()
{
    return tracks;
}

std::span<const Effect> Effects()
{
    return effects;
}
