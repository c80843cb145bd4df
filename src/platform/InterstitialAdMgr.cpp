/*
 * Two countdowns start together at a reset: one sets isAllowed, the other puts Show() into the
 * queue of the main page. A reset stops both first, and starts them again when the gate is open
 * and today's adverts aren't used up. Show() checks its conditions anew, because they can change
 * while it waits in the queue. An advert that was shown resets both, which begins the next round.
 */
#include "platform/InterstitialAdMgr.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/RemoteConfig.h"
#include "core/TimeMgr.h"
#include "platform/TarvikAds.h"
#include "state/AdDataHandler.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/HotSell.h"
#include "state/ShopDataHandler.h"
#include "state/UserDataHandler.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/TopBar.h"

void InterstitialAdMgr::Woken()
{
    gate.Watch(GameConfig::interstitialAdUnlockExp, [this](Gate::Opening) { ResetTimingInterstitialAdCd(false); });
    for (Signal<>* anew : {&EveryDayStorageDataHandler::newDay, &RemoteConfig::changed})
        anew->Add(*this, [this] { ResetTimingInterstitialAdCd(false); });
    EventMgr::themeAdTaskEvent.Add(*this, [this] { ResetTimingInterstitialAdCd(true); });      // also when a card was used
    EventMgr::watchInterstitialAdTotalNumberTodayArrive.Add(*this, [this] { StopCdTiming(); });
}

void InterstitialAdMgr::StopCdTiming()
{
    for (Countdown* timer : {&allowed, &due})
        if (*timer)
            (*timer)->Stop();
    isAllowed = false;
}

void InterstitialAdMgr::ResetTimingInterstitialAdCd(bool isWatchedRewardAdLastOne)
{
    StopCdTiming();
    if (!gate.IsOpen() || !AdDataHandler::CanWatchInterstitialAdToday())
        return;
    double pause = RemoteConfig::Get(isWatchedRewardAdLastOne ? "InterstitialCDAfterReward" : "InterstitialCD");
    allowed = TimeMgr::instance->DelayDoByTimer(*this, float(pause), [this] { isAllowed = true; });
    // This time must be longer than the pause above. If it ends first, isAllowed is still false,
    // and the attempt queues nothing.
    due = TimeMgr::instance->DelayDoByTimer(
        *this, float(RemoteConfig::Get("InterstitialFinalCD")), [this] { TryWatchInterstitialAdAfterCD(); });
}

void InterstitialAdMgr::TryWatchInterstitialAdAfterCD()
{
    if (isAllowed && RemoteConfig::IsOn("Interstitial"))
        MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::NoOccupy, [this] { Show(); });
}

void InterstitialAdMgr::Show()
{
    if (!isAllowed || isInHotSell || ShopDataHandler::instance->IsVipPrivilege())
        return;
    if (TopBar::instance->IsExpecting()) {              // the player first sees his reward land
        // Goes through the queue again instead of calling Show(), as the main page may be occupied
        // a second later.
        Clock::instance->After(*this, 1, [this] { TryWatchInterstitialAdAfterCD(); });
        return;
    }
    bool isThere = TarvikInsAdMgr::instance->TryShowAd([] {
        UserDataHandler::instance->OnUserSeeOnceInterstitialAd();
        AdDataHandler::instance->WatchInterstitialAd();
    });
    // Without an advert, isAllowed stays true, so a later attempt can still succeed.
    if (isThere)
        ResetTimingInterstitialAdCd(false);
}
