#pragma once

#include "core/BuildSettings.h"
#include "core/Singleton.h"
#include "platform/TarvikPlaySdk.h"

#include <deque>

enum class AdBtnPosEnum : int;

// The platform's three kinds of adverts. They are loaded ahead, so that nobody waits for one: TarvikSdkMgr sees to that.

// The loaded adverts of one kind.
class TarvikAdUnit : public Owner
{
public:
    // The name is for the log.
    TarvikAdUnit(std::string name, SdkCall load, std::string adId, size_t most)
        : name(std::move(name)), load(load), adId(std::move(adId)), most(most) {}

    // `told` gets the result.
    bool TryLoad(TarvikPlaySdk::CommonDelegate told = nullptr);         // loads one more; false when there are enough
    bool TryShow(SdkCall show, TarvikPlaySdk::CommonDelegate told);     // shows the oldest; false when there is none

    size_t GetNum() const { return unionIdList.size(); }
    std::string GetOldest() const { return unionIdList.empty() ? "" : unionIdList.front(); }
    std::string TakeOldest();                           // each is shown once

private:
    std::string name;
    SdkCall load;
    std::string adId;
    size_t most;
    std::deque<std::string> unionIdList;                // never empty texts
};

// Adverts that pay the player.
class TarvikRewardAdMgr : public Singleton<TarvikRewardAdMgr>
{
public:
    using Call = std::function<void()>;

    void TryLoadRewardAd();

    // Calls `success` when an advert was watched to its end, `fail` when there was none or it broke off.
    void ShowRewardAd(AdBtnPosEnum position, Call success, Call fail);

private:
    void ReportAdLoadErrMsg(const std::string& code);

    TarvikAdUnit unit{"视频广告", SdkCall::GetRewardedAd, BuildSettings::RewardAdId, 3};
    int failures = 0;                                   // to load an advert
};

// Full-screen adverts between two things.
class TarvikInsAdMgr : public Singleton<TarvikInsAdMgr>
{
public:
    void TryLoadAd() { unit.TryLoad(); }
    bool TryShowAd(std::function<void()> shown);        // false when there is none

private:
    TarvikAdUnit unit{"插屏广告", SdkCall::GetInterstitialAd, BuildSettings::InterstitialAdId, 2};
};

// A banner at the lower edge of the screen. Once hidden, it can be shown again.
class TarvikBannerAdMgr : public Singleton<TarvikBannerAdMgr>
{
public:
    void TryLoadBanner() { unit.TryLoad(); }
    void TryShowBanner();
    void HideBanner();

private:
    TarvikAdUnit unit{"Banner广告", SdkCall::GetBannerAd, BuildSettings::BannerAdId, 1};
};
