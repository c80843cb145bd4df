/*
 * Defines per-day counters as constants that hold only a key, a starting value, a limit and a
 * saving policy. The count itself lives in the every-day store, so Get reads it there and Set
 * writes it back. The other calls are built on these two, which is why a const object can still
 * count. The list in the namespace ties each feature to its key, and changing a key cuts the
 * counter off from what is already saved.
 */
#pragma once

#include "core/GameConfig.h"

#include <string>

// A whole number that counts for one day, under its key in the every-day file. A mark is 0 or 1. A counter with a limit
// knows how much a day allows.
//
//     if (!EveryDayStorageKey::jokerTodaySuccessTimes.IsUsedUp()) ...
//     EveryDayStorageKey::jokerTodaySuccessTimes.Add();
class DayCounter
{
public:
    // AtOnce makes Set save the local data after each change. WithTheNextSave only changes the
    // store, so the new value reaches the file when other code saves, and is lost if the game ends
    // before that.
    enum Saving { AtOnce, WithTheNextSave };

    // For counters without a limit. The type of the second argument selects the constructor: a
    // Saving lands here, a plain int is a limit and takes the other one. An int does not convert
    // to Saving, so {key, AtOnce, 1} means a first value of 1, never a limit.
    constexpr DayCounter(const char* key, Saving saving = AtOnce, int first = 0) : key(key), first(first), saving(saving) {}
    // For counters with a limit, which start the day at 0.
    constexpr DayCounter(const char* key, int most, Saving saving = AtOnce) : key(key), most(most), saving(saving) {}

    int Get() const;
    // Goes below zero when the count has passed the limit: with a limit of 3 and a count of 5 it
    // gives -2, and IsUsedUp still holds. Without a limit, most is 0, so an untouched counter
    // already looks used up. Ask these two only of counters that were given a limit.
    int GetLeft() const { return most - Get(); }
    bool IsUsedUp() const { return GetLeft() <= 0; }
    void Set(int value) const;
    // Reads, then writes, and does not stop at the limit. Callers check IsUsedUp first.
    void Add(int more = 1) const { Set(Get() + more); }
    bool IsMarked() const { return Get() != 0; }
    void Mark() const { Set(1); }
    // Compares the characters, not the pointers, so a name that was read from a file matches.
    bool IsSavedAs(const std::string& name) const { return name == key; }

private:
    // Not copied, so it must outlive the counter. The string literals below do.
    const char* key;
    int first = 0, most = 0;                            // the value at the start of a day, and the limit
    Saving saving;
};

// The counters of all features. Their keys are those of the saved file, odd spellings included.
namespace EveryDayStorageKey
{
    using enum DayCounter::Saving;

    // Adverts
    constexpr DayCounter everyDaySeeRewardAdMaxTime{"everyDaySeeRewardAdMaxTime", GameConfig::everyDaySeeRewardAdMaxTime,
                                                    WithTheNextSave};
    // The second argument is a Saving, so this one has no limit of its own here.
    constexpr DayCounter everyDaySeeInterstitialAdMaxTime{"everyDaySeeInterstitialAdMaxTime", WithTheNextSave};
    constexpr DayCounter residentAdWatchButtonClickedTimeToday{"ResidentAdWatchButtonClickedTimeToday",
                                                               GameConfig::residentAdButtonMaxClickTimesEveryDay};
    constexpr DayCounter addPraiseBubbleTodayTimes{"AddPraiseBubbleTodayTimes", GameConfig::addPraiseBubbleMaxTimes};
    constexpr DayCounter addCoinByAdTimesToday{"addCoinByAdTimesToday", GameConfig::addCoinByAdTimesEveryday};
    // Starts the day at the configured number instead of 0, and has no limit. The value itself is
    // what Get returns, so GetLeft and IsUsedUp say nothing useful about it.
    constexpr DayCounter mascotRemainWatchAdTime{"MascotRemainWatchAdTime", AtOnce, GameConfig::mascotEveryDayWatchAdTime};

    // Events in the park. A hot sell asks for a save at its start anyway.
    constexpr DayCounter everyDayHotSellTimes{"EveryDayHotSellTimes", GameConfig::hotSellEveryDayMaxTimes, WithTheNextSave};
    constexpr DayCounter schoolGuestAdTimes{"SchoolGuestAdTimes", GameConfig::schoolGuestAdTimesEveryDay};
    // As a mark it starts each day at 0, that is, not set.
    constexpr DayCounter jokerIsDoubleProfit{"JokerIsDoubleProfit"};
    constexpr DayCounter jokerTodaySuccessTimes{"JokerTodaySuccessTimes", GameConfig::jokerEveryDayMaxTimes};
    constexpr DayCounter airplaneEventHappenedCountToday{"AirplaneEventHappenedCountToday"};
    constexpr DayCounter theBubbleNumOfAirplaneToday{"TheBubbleNumOfAirplaneToday"};
    // Levels begin at 1, so the first value is given. AtOnce has to be spelled out to reach that
    // third argument.
    constexpr DayCounter theLevelOfAirplaneToday{"TheLevelOfAirplaneToday", AtOnce, 1};
    constexpr DayCounter theTimesOfAirplaneThisLevel{"TheTimesOfAirplaneThisLevel"};
    constexpr DayCounter theBubbleNumOfPublicityToday{"TheBubbleNumOfPublicityToday"};
    constexpr DayCounter theLevelOfPublicityToday{"TheLevelOfPublicityToday", AtOnce, 1};
    constexpr DayCounter theTimesOfPublicityThisLevel{"TheTimesOfPublicityThisLevel"};
    constexpr DayCounter isAirplaneDue{"IsAirplaneDue"};
    constexpr DayCounter isPublicityDue{"IsPublicityDue"};
    constexpr DayCounter isAirplaneSeen{"IsAirplaneSeen"};
    constexpr DayCounter airplaneTickles{"AirplaneTickles"};
    // Kept when a new day begins, for events that were called and are not over yet.
    constexpr DayCounter OfWhoWasCalled[] = {isAirplaneDue, isPublicityDue, isAirplaneSeen, airplaneTickles};

    // Materials and orders
    constexpr DayCounter orderSystemAdOrderWatchedTimesToday{"OrderSystemAdOrderWatchedTimesToday",
                                                             GameConfig::orderSystemAdOrderWatchedTimesEveryday};
    constexpr DayCounter isOrderSystemUpdateToday{"IsOrderSystemUpdateToday"};
    constexpr DayCounter orderSystemDeleteOrderTimesToday{"OrderSystemDeleteOrderTimesToday",
                                                          GameConfig::orderSystemDeleteOrderTimesEveryday};
    // The three zones share one configured limit but count under separate keys, so using up one
    // leaves the other two untouched.
    constexpr DayCounter forcedRewardGlacierForestZoneMaterialTimes{"ForcedRewardGlacierForestZoneMaterialTimes",
                                                                    GameConfig::materialForcedRewardMaxTimesEveryDay};
    constexpr DayCounter forcedRewardPolarIceFishingZoneMaterialTimes{"ForcedRewardPolarIceFishingZoneMaterialTimes",
                                                                      GameConfig::materialForcedRewardMaxTimesEveryDay};
    constexpr DayCounter forcedRewardSnowMountainMineZoneMaterialTimes{"ForcedRewardSnowMountainMineZoneMaterialTimes",
                                                                       GameConfig::materialForcedRewardMaxTimesEveryDay};

    // Treasure hunt and themes
    constexpr DayCounter treasureHuntStartAdTimes{"TreasureHuntStartAdTimes", GameConfig::treasureHuntStartAdTimesEveryday};
    constexpr DayCounter treasureHuntFreeStartRecoverTimesToday{"TreasureHuntFreeStartRecoverTimesToday",
                                                                GameConfig::treasureHuntFreeStartRecoverTimesEveryDay};
    constexpr DayCounter treasureHuntTimesToday{"TreasureHuntTimesToday"};
    constexpr DayCounter isResatThemeDataToday{"IsResatThemeDataToday"};
    constexpr DayCounter todayChristmasTreeDropGiftTimes{"TodayChristmasTreeDropGiftTimes",
                                                         GameConfig::christmasTreeDropGiftMaxTimesEveryday};

    // Shop
    constexpr DayCounter isGetVipEverydayDiamond{"IsGetVipEverydayDiamond"};
    constexpr DayCounter isGetVipEverydayCoin{"IsGetVipEverydayCoin"};
    constexpr DayCounter isGetEveryDayFreeDiamond{"IsGetEveryDayFreeDiamond"};
    constexpr DayCounter everyDayAdDiamondTimes{"EveryDayAdDiamondTimes"};
    constexpr DayCounter isResetShopBuyCoinTimesToday{"IsResetShopBuyCoinTimesToday"};
    constexpr DayCounter isResetShopBuyNoAdCardTimesToday{"IsResetShopBuyNoAdCardTimesToday"};
}
