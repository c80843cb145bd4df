#include "Catalogue.h"
#include "Music.h"

namespace {

constexpr Track tracks[] = {
    {"Origin", Origin}, {"Plot", Plot}, {"HotSellBgm", HotSellBgm}, {"Christmas1Bgm", Christmas1Bgm},
    {"Christmas2Bgm", Christmas2Bgm}, {"Christmas3Bgm", Christmas3Bgm},
    // {"WinterOlympics", WinterOlympics},
    // {"TreasureHunter", TreasureHunter},
};

} // namespace

std::span<const Track> Tracks()
{
    return tracks;
}
