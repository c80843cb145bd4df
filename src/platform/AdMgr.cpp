#include "platform/AdMgr.h"

#include "core/EventMgr.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "platform/InterstitialAdMgr.h"
#include "platform/TarvikAds.h"
#include "state/AdDataHandler.h"
#include "state/AnalysisMgr.h"
#include "state/ShopDataHandler.h"
#include "state/UserDataHandler.h"

void AdMgr::WatchRewardAd(AdBtnPosEnum position, Call success, Call fail)
{
    AnalysisMgr::LogEvent("WatchAd_" + NameOf(position));
    if (ShopDataHandler::instance->IsVipPrivilege()) {
        Log("vip不用看广告");
        success();
        AdDataHandler::instance->WatchRewardAd();
        Tell("WatchVipAdSucc_", position, true);
        return;
    }
    auto watched = [this, position, success = std::move(success)] {
        success();
        UserDataHandler::instance->OnUserSeeOnceAd();
        AdDataHandler::instance->WatchRewardAd();
        if (InterstitialAdMgr::instance)
            InterstitialAdMgr::instance->ResetTimingInterstitialAdCd(true);
        Tell("WatchAdSucc_", position, true);
    };
    TarvikRewardAdMgr::instance->ShowRewardAd(position, watched, [this, position, fail = std::move(fail)] {
        fail();
        Tell("WatchAdFail_", position, false);
    });
}

void AdMgr::Tell(const char* event, AdBtnPosEnum position, bool isSuccess)
{
    constexpr double Pause = 5;
    double now = Clock::instance->Now();
    auto last = told.find(position);
    if (last != told.end() && now >= last->second && now < last->second + Pause)
        return;
    told[position] = now;
    AnalysisMgr::LogEvent(event + NameOf(position));
    if (isSuccess)
        EventMgr::watchAdSuccessEvent.Raise(position);
}
