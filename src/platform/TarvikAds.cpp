#include "platform/TarvikAds.h"

#include "platform/TarvikSdkMgr.h"
#include "state/AnalysisMgr.h"

bool TarvikAdUnit::TryLoad(TarvikPlaySdk::CommonDelegate told)
{
    if (unionIdList.size() >= most)
        return false;
    auto answer = [self = Ref(this), told = std::move(told)](bool success, const auto& data) {
        auto id = data.find("unionId");
        success = success && id != data.end();
        if (self && success)
            self->unionIdList.push_back(id->second);
        if (told)
            told(success, data);
    };
    TarvikSdkMgr::instance->GetBridge().Call(load, {adId}, answer);
    return true;
}

std::string TarvikAdUnit::TakeOldest()
{
    std::string id = GetOldest();
    if (!unionIdList.empty())
        unionIdList.pop_front();
    return id;
}

void TarvikRewardAdMgr::TryLoadRewardAd()
{
    unit.TryLoad([this](bool success, const auto& data) {
        if (!success)
            ReportAdLoadErrMsg(data.at("code"));
    });
}

void TarvikRewardAdMgr::ShowRewardAd(AdBtnPosEnum position, Call success, Call fail)
{
    std::string id = unit.TakeOldest();
    TryLoadRewardAd();                                  // who is in a hurry finds the next one ready
    if (id.empty())
        return fail();
    TarvikSdkMgr::instance->GetBridge().Call(SdkCall::ShowRewardedAd, {id}, [=](bool isShown, const auto& data) {
        bool isWatched = isShown && data.contains("unionId");
        if (isWatched) {
            success();
        } else {
            fail();
            AnalysisMgr::LogEvent("PlayAdError", {{"code", data.at("code")}});
        }
        AnalysisMgr::LogTarvikAdWatch(position, isWatched);
    });
}

// A day without a network would tell it thousands of times.
void TarvikRewardAdMgr::ReportAdLoadErrMsg(const std::string& code)
{
    constexpr int Most = 100;
    if (++failures <= Most)
        AnalysisMgr::LogEvent("LoadAdError", {{"code", code}});
}

bool TarvikInsAdMgr::TryShowAd(std::function<void()> shown)
{
    std::string id = unit.TakeOldest();
    if (id.empty())
        return false;
    auto answer = [shown = std::move(shown)](bool success, const auto&) {
        if (success)
            shown();
    };
    TarvikSdkMgr::instance->GetBridge().Call(SdkCall::ShowInterstitialAd, {id}, answer);
    return true;
}

void TarvikBannerAdMgr::TryShowBanner()
{
    constexpr const char* Place = "portrait:bottom:0";
    if (unit.GetNum() == 0)
        return;
    auto answer = [this](bool success, const auto&) {
        if (!success)
            unit.TakeOldest();                          // for another one
    };
    TarvikSdkMgr::instance->GetBridge().Call(SdkCall::ShowBannerAd, {unit.GetOldest(), Place}, answer);
}

void TarvikBannerAdMgr::HideBanner()
{
    TarvikSdkMgr::instance->GetBridge().Call(SdkCall::HideBannerAd, {unit.GetOldest()});
}
