#pragma once

// How many adverts may still be watched today.
class AdDataHandler
{
public:
    static inline AdDataHandler* instance = nullptr;

    static bool CanWatchRewardAdToday();
    static bool CanWatchInterstitialAdToday();

    void WatchRewardAd();                               // counts one that was watched
    void WatchInterstitialAd();
};
