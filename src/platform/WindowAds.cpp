/*
 * Keeps a banner in step with the window in front, and lets a full-screen advert follow some
 * windows when they close. Opening and closing both lead to the same check, which asks what is in
 * front now and not which window the event was about. A change in the remote configuration or in
 * VIP rights therefore shows at the next window event.
 */
#include "platform/WindowAds.h"

#include "core/EventMgr.h"
#include "core/RemoteConfig.h"
#include "platform/InterstitialAdMgr.h"
#include "platform/TarvikAds.h"
#include "state/ShopDataHandler.h"
#include "ui/GameUI.h"
#include "ui/WindowBase.h"

#include <set>

namespace {

const std::set<std::string> WithBanner{
    "AddStarByAdWindow", "BiddingWindow", "BiddingWindowWait", "DeviceMascotHandFlushWindow", "EvaluationSystemWindow",
    "GoTreasureHuntWindow", "HotSellPage", "IllustratedBookWindow", "KnapsackWindow", "MainSettingWindow",
    "MainTaskWindow", "OfflineProfitWindow", "PublicityWindow", "ResidentAdWindow", "SchoolGuestAdWindow"};

const std::set<std::string> WithAdvertAfterwards{
    "AddStarByAdWindow", "DeviceMascotHandFlushWindow", "GatherMaterialWindow", "HotSellPage", "JokerWindow",
    "OrderSystemWindow", "ResidentAdWindow", "SchoolGuestAdWindow", "TreasureHuntWindow", "UnlockNewGuestWindow"};

}

void WindowAds::Woken()
{
    EventMgr::windowOpen.Add(*this, [this](WindowBase&) { ShowOrHideBanner(); });
    EventMgr::windowClose.Add(*this, [this](WindowBase& window) {
        ShowOrHideBanner();
        if (WithAdvertAfterwards.contains(window.GetKey()))
            InterstitialAdMgr::instance->TryWatchInterstitialAdAfterCD();
    });
}

void WindowAds::ShowOrHideBanner()
{
    const WindowBase* front = WindowMgr::instance->GetFront();
    bool isWanted = front && WithBanner.contains(front->GetKey()) && RemoteConfig::IsOn("Banner")
        && !ShopDataHandler::instance->IsVipPrivilege() && !GameUI::IsShortScreen();     // a banner would cover the buttons
    // The advert manager is called only when the answer changes. Going from one listed window
    // straight to another leaves the banner as it is.
    if (isWanted == hasBanner)
        return;
    hasBanner = isWanted;
    isWanted ? TarvikBannerAdMgr::instance->TryShowBanner() : TarvikBannerAdMgr::instance->HideBanner();
}
