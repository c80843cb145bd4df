#pragma once

#include <functional>

// Pages of our own that stand in for adverts. `complete` runs when one is over.
void ShowMockAd(std::function<void()> complete);                // goes after three seconds
void ShowInterstitialAd(std::function<void()> complete);        // can be closed after three seconds
void ShowBannerAd(std::function<void()> complete);              // a strip at the lower edge, over at once; it stays
void HideBannerAd();
