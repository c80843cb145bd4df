#include "platform/InterstitialAdMgr.h"

#include "core/GameConfig.h"
#include "core/RemoteConfig.h"
#include "core/TimeMgr.h"
#include "state/AdDataHandler.h"
#include "state/EveryDayStorageDataHandler.h"

void InterstitialAdMgr::Woken()
{
    gate.Watch(GameConfig::interstitialAdUnlockExp, [this](Gate::Opening) { ResetTimingInterstitialAdCd(false); });
    EveryDayStorageDataHandler::newDay.Add(*this, [this] { ResetTimingInterstitialAdCd(false); });
}

void InterstitialAdMgr::ResetTimingInterstitialAdCd(bool isWatchedRewardAdLastOne)
{
    for (Countdown* timer : {&allowed, &due})
        if (*timer)
            (*timer)->Stop();
    if (!gate.IsOpen() || !AdDataHandler::CanWatchInterstitialAdToday())
        return;
    double pause = RemoteConfig::Get(isWatchedRewardAdLastOne ? "InterstitialCDAfterReward" : "InterstitialCD");
    allowed = TimeMgr::instance->DelayDoByTimer(*this, float(pause), [] {});
    due = TimeMgr::instance->DelayDoByTimer(*this, float(RemoteConfig::Get("InterstitialFinalCD")), [] {});
}
