#include "Catalogue.h"
#include "Effects.h"
#include "Music.h"

namespace {

constexpr Track tracks[] = {
    {"Origin", Origin},
    {"Plot", Plot},
    {"HotSellBgm", HotSellBgm},
    {"Christmas1Bgm", Christmas1Bgm},
    {"Christmas2Bgm", Christmas2Bgm},
    {"Christmas3Bgm", Christmas3Bgm},
    {"WinterOlympics", WinterOlympics},
    {"TreasureHunter", TreasureHunter},
};

constexpr Effect effects[] = {
    {"CommonClick", CommonClick, -26},
    {"Close", Close, -26},
    {"ClickMascot", ClickMascot, -23},
    {"GetResWhenFly", GetResWhenFly, -24},
    {"GetResWhenFly1", GetResWhenFly1, -23},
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
    {"TreasureHuntClickIce", TreasureHuntClickIce, -24},
    {"TreasureHuntBomb", TreasureHuntBomb, -19},
    {"TreasureHuntGetStar", TreasureHuntGetStar, -19},
    {"TreasureHuntGetItem", TreasureHuntGetItem, -20},
    {"ShakeTree", ShakeTree, -24},
};

} // namespace

std::span<const Track> Tracks()
{
    return tracks;
}

std::span<const Effect> Effects()
{
    return effects;
}
