#pragma once

// A number that counts for one day, under its key in the every-day file. Whole numbers; a mark is 0 or 1.
//
//     if (EveryDayStorageKey::jokerTodaySuccessTimes.Get() < GameConfig::jokerEveryDayMaxTimes) ...
//     EveryDayStorageKey::jokerTodaySuccessTimes.Add();
class DayCounter
{
public:
    enum Saving { AtOnce, WithTheNextSave };

    constexpr DayCounter(const char* key, Saving saving = AtOnce, int first = 0)
        : key(key)
        , first(first)
        , saving(saving)
    {
    }

    int Get() const;
    void Set(int value) const;
    void Add(int more = 1) const { Set(Get() + more); }
    bool IsMarked() const { return Get() != 0; }
    void Mark() const { Set(1); }

private:
    const char* key;
    int first;                                          // what a new day begins with
    Saving saving;
};

// The counters of all features. Their keys are those of the saved file, whatever their spelling.
namespace EveryDayStorageKey
{
    // Adverts
    constexpr DayCounter everyDaySeeRewardAdMaxTime{"everyDaySeeRewardAdMaxTime", DayCounter::WithTheNextSave},
        everyDaySeeInterstitialAdMaxTime{"everyDaySeeInterstitialAdMaxTime", DayCounter::WithTheNextSave},
        residentAdWatchButtonClickedTimeToday{"ResidentAdWatchButtonClickedTimeToday"},
        addPraiseBubbleTodayTimes{"AddPraiseBubbleTodayTimes"}, addCoinByAdTimesToday{"addCoinByAdTimesToday"};
    extern const DayCounter mascotRemainWatchAdTime;

    // Events in the park. A hot sell saves once, at its start.
    constexpr DayCounter everyDayHotSellTimes{"EveryDayHotSellTimes", DayCounter::WithTheNextSave},
        schoolGuestAdTimes{"SchoolGuestAdTimes"}, jokerIsDoubleProfit{"JokerIsDoubleProfit"},
        jokerTodaySuccessTimes{"JokerTodaySuccessTimes"}, hasGreetedToday{"HasGreetedToday"},
        airplaneEventHappenedCountToday{"AirplaneEventHappenedCountToday"},
        theBubbleNumOfAirplaneToday{"TheBubbleNumOfAirplaneToday"},
        theLevelOfAirplaneToday{"TheLevelOfAirplaneToday", DayCounter::AtOnce, 1},
        theTimesOfAirplaneThisLevel{"TheTimesOfAirplaneThisLevel"},
        theBubbleNumOfPublicityToday{"TheBubbleNumOfPublicityToday"},
        theLevelOfPublicityToday{"TheLevelOfPublicityToday", DayCounter::AtOnce, 1},
        theTimesOfPublicityThisLevel{"TheTimesOfPublicityThisLevel"}, isAirplaneDue{"IsAirplaneDue"},
        isPublicityDue{"IsPublicityDue"}, isAirplaneSeen{"IsAirplaneSeen"};

    // Materials and orders
    constexpr DayCounter orderSystemAdOrderWatchedTimesToday{"OrderSystemAdOrderWatchedTimesToday"},
        isOrderSystemUpdateToday{"IsOrderSystemUpdateToday"},
        orderSystemDeleteOrderTimesToday{"OrderSystemDeleteOrderTimesToday"},
        forcedRewardGlacierForestZoneMaterialTimes{"ForcedRewardGlacierForestZoneMaterialTimes"},
        forcedRewardPolarIceFishingZoneMaterialTimes{"ForcedRewardPolarIceFishingZoneMaterialTimes"},
        forcedRewardSnowMountainMineZoneMaterialTimes{"ForcedRewardSnowMountainMineZoneMaterialTimes"};

    // Treasure hunt and themes
    constexpr DayCounter treasureHuntStartAdTimes{"TreasureHuntStartAdTimes"},
        treasureHuntFreeStartRecoverTimesToday{"TreasureHuntFreeStartRecoverTimesToday"},
        treasureHuntTimesToday{"TreasureHuntTimesToday"},
        isResatThemeDataToday{"IsResatThemeDataToday"},
        todayChristmasTreeDropGiftTimes{"TodayChristmasTreeDropGiftTimes"};

    // Shop
    constexpr DayCounter isGetVipEverydayDiamond{"IsGetVipEverydayDiamond"},
        isGetVipEverydayCoin{"IsGetVipEverydayCoin"}, isGetEveryDayFreeDiamond{"IsGetEveryDayFreeDiamond"},
        everyDayAdDiamondTimes{"EveryDayAdDiamondTimes"}, isResetShopBuyCoinTimesToday{"IsResetShopBuyCoinTimesToday"},
        isResetShopBuyNoAdCardTimesToday{"IsResetShopBuyNoAdCardTimesToday"};
}
