/*
 * Leads the player from a theme task to the spot where it can be done. A table holds rows of a
 * task, a condition and an action, and GoToThemeTask takes the first row that fits the task and
 * whose condition holds. A task may have several rows, so their order is their priority.
 * Conditions and actions look up the managers anew at each call, and nothing is remembered between
 * taps. If no row fits, a toast tells the player why.
 */
#include "core/LocalizationMgr.h"
#include "core/ResidentAdConfigMgr.h"
#include "events/HotSellAirBall.h"
#include "events/HotSellMgr.h"
#include "events/Joker.h"
#include "events/JokerMgr.h"
#include "events/SchoolBus.h"
#include "events/SchoolGuestMgr.h"
#include "guests/GuestBadBehaviourMgr.h"
#include "guests/GuestBubbleMgr.h"
#include "materials/OrderSystemZone.h"
#include "state/AdDataHandler.h"
#include "state/OrderSystemDataHandler.h"
#include "state/ResidentAdDataHandler.h"
#include "themes/ThemeWindows.h"
#include "ui/DynamicBubbleVessel.h"
#include "ui/GameUI.h"
#include "ui/OfferBubble.h"
#include "ui/WindowMgr.h"

#include <algorithm>

using Daily = ThemeEveryDayTaskTypeEnum;
using Challenge = ThemeChallengeTaskTypeEnum;

namespace {

const Order* FindAdvertOrder()
{
    const std::vector<Order>& orders = OrderSystemDataHandler::instance->GetCurOrders();
    auto found = std::ranges::find_if(orders, [](const Order& order) {
        // Deleted orders can still be in the list and are passed over. The result points into the
        // handler's own list, so it is fetched again for each use and not stored; it is null when
        // no advert order is left.
        return order.orderType == OrderTypeEnum::Ad && order.orderState != OrderStateEnum::Delete;
    });
    return found == orders.end() ? nullptr : &*found;
}

bool CanBoostIncome()
{
    // At the highest level there is nothing left to raise, so the level must be strictly below the
    // maximum.
    return !ResidentAdDataHandler::IsUsedUpToday()
        && ResidentAdDataHandler::instance->GetCurProfitLevel() < ResidentAdConfigMgr::instance->GetMaxLevel();
}

constexpr auto Deer = DynamicBubbleType::AirplaneBubble;
// The bubble is looked up at each call, so building the table below doesn't need the vessel to
// exist yet.
BubbleButton& DeerButton() { return DynamicBubbleVessel::instance->Get(Deer); }

// Where each task can be done. The first way that is possible is taken.
const struct { ThemeTask task; bool (*isPossible)(); void (*act)(); } Ways[] = {
    {Daily::Airplane, [] { return DeerButton().IsFull() && DynamicBubbleVessel::instance->IsView(Deer); },
     [] { DeerButton().btn.click.Raise(); }},
    {Daily::Airplane, [] { return GuestBubbleMgr::GetActiveBubble(GuestBubbleEnum::AirPlane) != nullptr; },
     [] { GuestBubbleMgr::GoTo(*GuestBubbleMgr::GetActiveBubble(GuestBubbleEnum::AirPlane)); }},
    {Daily::BadBehaviour, [] { return GuestBadBehaviourMgr::instance->GetFirstBehaviourObj() != nullptr; },
     [] { GuestBadBehaviourMgr::instance->OnExclamationMarkClick(); }},
    {Daily::Order, [] { return true; }, [] { ShowOrderSystem(); }},
    {Daily::TreasureHunt, [] { return true; }, [] { WindowMgr::instance->ShowAsync("GoTreasureHuntWindow"); }},
    {Challenge::TreasureHuntWin, [] { return true; }, [] { WindowMgr::instance->ShowAsync("GoTreasureHuntWindow"); }},
    {Challenge::Ad, [] { return !AdDataHandler::CanWatchRewardAdToday(); },
     [] { WindowMgr::instance->ShowToast(GetText("showToast_NoTotalAdTimesToday")); }},
    {Challenge::Ad, CanBoostIncome, [] { WindowMgr::instance->ShowAsync("ResidentAdWindow"); }},
    {Challenge::Ad, [] { return FindAdvertOrder() != nullptr; }, [] { ShowOrderSystem(FindAdvertOrder()->id); }},
    {Challenge::Ad, [] { return JokerMgr::instance->GetJoker() && JokerMgr::instance->GetJoker()->GetCanClick(); },
     [] { JokerMgr::instance->GetJoker()->click.Raise(); }},
    {Challenge::Ad, [] { return HotSellMgr::instance->GetAirBall() && HotSellMgr::instance->GetAirBall()->GetCanClick(); },
     [] { HotSellMgr::instance->GetAirBall()->click.Raise(); }},
    {Challenge::Ad, [] { return SchoolGuestMgr::instance->GetBus() && SchoolGuestMgr::instance->GetBus()->GetCanClick(); },
     [] { SchoolGuestMgr::instance->OnBubbleOrBusClick(); }},
    {Challenge::Ad, [] { return GameUI::instance->GetStarBubble().IsShown(); },
     [] { GameUI::instance->GetStarBubble().button.click.Raise(); }},
};

}

void GoToThemeTask(const ThemeTask& task)
{
    // Order matters most for the advert task. Its first row fits when no more adverts can be
    // watched today and ends the search with a toast; otherwise the income boost, the advert
    // order, the joker, the balloon, the bus and the star bubble are tried in turn.
    for (auto& way : Ways)
        if (way.task.Is(task) && way.isPossible()) {
            // The action fetches its object again without checking it, so it has to follow its
            // condition directly.
            way.act();
            return;
        }
    // Tasks with a row that is possible at all times, such as orders and treasure hunts, never get
    // here. The last text serves whatever is neither of the first two, such as an advert task with
    // no way open.
    WindowMgr::instance->ShowToast(GetText(task.Is(Daily::Airplane)       ? "showToast_NoAirplaneBubbleAndMan"
                                           : task.Is(Daily::BadBehaviour) ? "showToast_NoNegativeEvent"
                                                                          : "showToast_WatchAdSelf"));
}
