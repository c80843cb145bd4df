/*
 * Acts twice a second on the running game. Each step first counts waiting time, then follows a
 * lesson if there is one, and otherwise takes something or buys. busyUntil holds back the actions
 * but not the counting, and Note turns the counted time into an entry of the list and starts it
 * afresh. Coins and gathering spots come in through events, so they are noted whoever caused them.
 */
#include "devtools/ParkPlayer.h"

#include "core/EventMgr.h"
#include "core/MainTaskConfigMgr.h"
#include "core/MaterialConfigMgr.h"
#include "devtools/Newcomer.h"
#include "engine/App.h"
#include "engine/Touchable.h"
#include "guests/BadBehaviourObj.h"
#include "guests/GuestBadBehaviourMgr.h"
#include "guests/GuestBubbleMgr.h"
#include "park/DeviceMailBox.h"
#include "park/DeviceMascot.h"
#include "park/DeviceStoreCoinPropertyHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/MainTaskDataHandler.h"
#include "state/Purchase.h"
#include "ui/GameUI.h"
#include "ui/MainPageOccupyMgr.h"

#include <algorithm>

namespace {

const float Step = .5f;

double Coins()
{
    return ItemDataHandler::instance->GetOwnCoin().GetDoubleValue();
}

// Also false when there is no task at all, or when it is no longer in progress.
bool IsTaskAPurchase()
{
    const MainTaskConfig* task = MainTaskDataHandler::instance->GetCurConfig();
    return task && task->IsPurchase() && MainTaskDataHandler::instance->GetState() == TaskStateEnum::InProgress;
}

double Income()
{
    return GamePlayDataHandler::instance->GetEveryMinuteProfit().GetDoubleValue();
}

}

ParkPlayer::ParkPlayer(Kind kind, bool watchesAdverts)
    : kind(kind)
    , extras({.watchesAdverts = watchesAdverts, .isAlone = false})
    , purse(Coins())
{
    // Only rises count as earned: from 100 to 160 adds 60, and a fall to 40 adds nothing but
    // becomes the new mark for the next rise.
    EventMgr::coinChange.Add(*this, [this] {
        earned += std::max(Coins() - purse, 0.);
        purse = Coins();
    });
    // Spots that cost nothing are left out, since they would cut a wait in two.
    EventMgr::unlockMaterialPitEvent.Add(*this, [this](int spot) {
        if (BigNumber price = MaterialConfigMgr::instance->GetUnlockMaterialPitNeedCoin(spot); price > 0)
            Note("gathering spot " + std::to_string(spot), price, Income());
    });
    Clock::instance->Every(*this, Step, [this] { Act(); });
}

void ParkPlayer::Act()
{
    if (!GameUI::instance)
        return;
    double now = Clock::instance->Now();
    std::vector<Purchase> offers = Purchase::All();
    // True for an empty list as well, so time with nothing on offer counts as poor.
    if (std::ranges::none_of(offers, [](const Purchase& offer) { return offer.price.GetDoubleValue() <= Coins(); }))
        poor += Step;
    if (IsTaskAPurchase() && !Purchase::WantedByTask())
        blocked += Step;
    if (now < busyUntil)
        return;
    // Lessons come before the check of the main page, because windows and stories that occupy it
    // are what the taps have to clear away.
    if (TapAsTold()) {
        busyUntil = now + (kind == Kind::Patient ? 3 : 1); // reads the words first
        return;
    }
    if (MainPageOccupyMgr::instance->IsMainPageOccupy())
        return;
    // Hands over the minutes by which the clock is ahead: at 180 s with 2 played, that is 1.
    if (kind != Kind::Spectator)
        extras.TakeOffers(now / 60 - extras.played);
    constexpr double Long = 20;                         // nobody picks up coins for ever when there is something to buy
    // If this purchase fails, the step goes on to the coins, and tries to buy again only when
    // there is nothing to take.
    if (now - lastPurchase > Long && Buy())
        return;
    if (TakeSomething())
        busyUntil = now + 1.5;
    else
        Buy();
}

// Takes at most one thing a call, the first that is there in this order, and tells whether it did.
// The order decides what waits when much lies about.
bool ParkPlayer::TakeSomething()
{
    for (auto* store : App::instance->scene.GetRoot().GetAllBelow<DeviceStoreCoinPropertyHandler>())
        if (store->GetNode().IsActive()) {
            store->OnClick();
            return true;
        }
    if (kind == Kind::Spectator)
        return false;
    if (MainTaskDataHandler::instance->CompleteTask().result)
        return true;
    if (BadBehaviourObj* marker = GuestBadBehaviourMgr::instance->GetFirstBehaviourObj()) {
        marker->OnClick();
        return true;
    }
    if (TapArea* bubble = GuestBubbleMgr::GetActiveBubbleGuest()) {
        bubble->click.Raise();
        return true;
    }
    if (DeviceMailBox::instance->CanClick()) {
        DeviceMailBox::instance->OnClick();
        return true;
    }
    // The mascot may have several clicks left; the pause of 10 s keeps it from using up every
    // turn.
    if (double now = Clock::instance->Now();
        now >= nextMascotTap && DeviceMascot::instance->GetRemainClickCount() > 0) {
        DeviceMascot::instance->OnClick();
        nextMascotTap = now + 10;
        return true;
    }
    return false;
}

bool ParkPlayer::Buy()
{
    if (kind == Kind::Spectator)
        return false;
    // Read before buying, since the purchase itself may change the income.
    double now = Clock::instance->Now(), before = Income();
    std::optional<Purchase> next = Purchase::Next(kind == Kind::Patient);
    if (!next || !next->buy().result)
        return false;
    busyUntil = now + (kind == Kind::Patient ? 6 : 3); // time for the windows that follow
    std::string what = NameOf(next->object);
    if (next->property != PropertyIdEnum::None)
        what += " " + NameOf(next->property);
    Note(what + " " + std::to_string(next->level), next->price, before);
    return true;
}

// Closes the current wait. The income after the purchase is read here, so this must be called once
// the purchase has gone through.
void ParkPlayer::Note(const std::string& what, BigNumber price, double incomeBefore)
{
    double now = Clock::instance->Now();
    purchases.push_back({now / 60, now - lastPurchase, poor, blocked, what, price.GetDoubleValue(), incomeBefore, Income(),
        ItemDataHandler::instance->GetExpNum().GetIntValue(), MainTaskDataHandler::instance->GetCurTaskId()});
    // Reset only after the entry is written, which still needs the old values.
    lastPurchase = now;
    poor = blocked = 0;
}
