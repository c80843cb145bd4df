#pragma once

#include <functional>

// Pages of our own that stand in for adverts. `complete` runs when one is over.
void ShowMockAd(std::function<void()> complete);                // closes by itself after three seconds
void ShowInterstitialAd(std::function<void()> complete);        // can be closed after three seconds
void ShowBannerAd(std::function<void()> complete);              // a strip at the lower edge; completes at once, but stays
void HideBannerAd();
