/*
 * Keeps short queues of loaded adverts and spends them from the front. A load asks the platform
 * for an advert, and the answer, arriving later, adds its id to the unit; a show takes an id out
 * and passes it back to the platform. The reward, interstitial and banner managers each wrap one
 * unit and differ in what they do with the outcome: reward reports and reloads, while banner keeps
 * its id so that it can be hidden and shown again.
 */
#include "platform/TarvikAds.h"

#include "engine/Log.h"
#include "platform/TarvikSdkMgr.h"
#include "state/AnalysisMgr.h"

bool TarvikAdUnit::TryLoad(TarvikPlaySdk::CommonDelegate told)
{
    if (unionIdList.size() >= most)
        return false;
    // The answer may come after the unit is gone, hence Ref and the tests of self. Success without
    // a unionId counts as failure, which keeps empty ids out of the list.
    auto answer = [self = Ref(this), told = std::move(told)](bool success, const auto& data) {
        auto id = data.find("unionId");
        success = success && id != data.end() && !id->second.empty();
        if (self && success)
            self->unionIdList.push_back(id->second);
        if (self)
            Log(self->name + (success ? "加载成功，当前数量: " + std::to_string(self->GetNum())
                                      : "加载失败，错误码：" + data.at("code")));
        if (told)
            told(success, data);
    };
    TarvikSdkMgr::instance->GetBridge().Call(load, {adId}, answer);
    return true;
}

bool TarvikAdUnit::TryShow(SdkCall show, TarvikPlaySdk::CommonDelegate told)
{
    // Taken out before the call, so an advert that fails to show is not tried again. The callback
    // is run without a null test and must be set.
    std::string id = TakeOldest();
    Log(name + (id.empty() ? "列表为空" : "开始播放,当前数量: " + std::to_string(GetNum())));
    if (id.empty())
        return false;
    auto answer = [name = name, told = std::move(told)](bool success, const auto& data) {
        Log(name + (success ? "播放完毕" : "播放失败，错误码：" + data.at("code")));
        told(success, data);
    };
    TarvikSdkMgr::instance->GetBridge().Call(show, {id}, answer);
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
    bool isThere = unit.TryShow(SdkCall::ShowRewardedAd, [=](bool isShown, const auto& data) {
        // A shown advert pays only if the answer carries a unionId as well.
        bool isWatched = isShown && data.contains("unionId");
        if (isWatched) {
            success();
        } else {
            fail();
            AnalysisMgr::LogEvent("PlayAdError", {{"code", data.at("code")}});
        }
        AnalysisMgr::LogTarvikAdWatch(position, isWatched);
    });
    TryLoadRewardAd();                                  // so that the next one is ready in time
    // With no advert at hand the answer above never comes, so fail is called here instead.
    if (!isThere)
        fail();
}

// Without a limit, a day without a network would report thousands of failures.
void TarvikRewardAdMgr::ReportAdLoadErrMsg(const std::string& code)
{
    constexpr int Most = 100;
    if (++failures <= Most)
        AnalysisMgr::LogEvent("LoadAdError", {{"code", code}});
}

bool TarvikInsAdMgr::TryShowAd(std::function<void()> shown)
{
    return unit.TryShow(SdkCall::ShowInterstitialAd, [shown = std::move(shown)](bool success, const auto&) {
        if (success)
            shown();
    });
}

void TarvikBannerAdMgr::TryShowBanner()
{
    constexpr const char* Place = "portrait:bottom:0";
    if (unit.GetNum() == 0)
        return;
    auto answer = [this](bool success, const auto& data) {
        Log(success ? "Banner广告显示完毕" : "Banner广告显示失败，错误码：" + data.at("code"));
        if (!success)
            unit.TakeOldest();                          // makes room for another one
    };
    TarvikSdkMgr::instance->GetBridge().Call(SdkCall::ShowBannerAd, {unit.GetOldest(), Place}, answer);
}

void TarvikBannerAdMgr::HideBanner()
{
    TarvikSdkMgr::instance->GetBridge().Call(SdkCall::HideBannerAd, {unit.GetOldest()});
}
