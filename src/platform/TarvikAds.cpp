#include "platform/TarvikRewardAdMgr.h"

#include "core/BuildSettings.h"
#include "platform/TarvikSdkMgr.h"
#include "state/AnalysisMgr.h"

void TarvikRewardAdMgr::TryLoadRewardAd()
{
    constexpr size_t Enough = 3;
    if (rewardUnionIdList.size() >= Enough)
        return;
    TarvikSdkMgr::instance->GetBridge().Call(
        SdkCall::GetRewardedAd, {BuildSettings::RewardAdId}, [this](bool success, const auto& data) {
            auto id = data.find("unionId");
            if (success && id != data.end())
                rewardUnionIdList.push_back(id->second);
            else
                ReportAdLoadErrMsg(data.at("code"));
        });
}

void TarvikRewardAdMgr::ShowRewardAd(AdBtnPosEnum position, Call success, Call fail)
{
    if (rewardUnionIdList.empty())
        return fail();
    std::string id = rewardUnionIdList.front();
    rewardUnionIdList.pop_front();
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
