/*
 * Counts the adverts watched today and raises an event once a kind has reached its limit. The
 * limit for interstitials is read from the remote configuration at each check.
 */
#include "state/AdDataHandler.h"

#include "core/EventMgr.h"
#include "core/RemoteConfig.h"
#include "engine/Log.h"
#include "state/DayCounter.h"

using namespace EveryDayStorageKey;

bool AdDataHandler::CanWatchRewardAdToday()
{
    return !everyDaySeeRewardAdMaxTime.IsUsedUp();
}

bool AdDataHandler::CanWatchInterstitialAdToday()
{
    return everyDaySeeInterstitialAdMaxTime.Get() < RemoteConfig::Get("InterstitialEveryDayTimes");
}

void AdDataHandler::WatchRewardAd()
{
    everyDaySeeRewardAdMaxTime.Add();
    if (!CanWatchRewardAdToday())
        EventMgr::watchRewardAdTotalNumberTodayArrive.Raise();
    Log("------today see R ad time: " + std::to_string(everyDaySeeRewardAdMaxTime.Get()));
}

void AdDataHandler::WatchInterstitialAd()
{
    everyDaySeeInterstitialAdMaxTime.Add();
    // The count has already gone up here: with a limit of 5, the fifth advert raises the event.
    if (!CanWatchInterstitialAdToday())
        EventMgr::watchInterstitialAdTotalNumberTodayArrive.Raise();
    Log("------today see I ad time: " + std::to_string(everyDaySeeInterstitialAdMaxTime.Get()));
}
