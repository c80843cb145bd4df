/*
 * Works out which purchase a guest should wish for, and when. A loop waits a random time, picks
 * the cheapest candidate from the three data handlers and leaves it in `waiting`, where the code
 * that makes the next guest collects it. The loop then sleeps until a wish is tapped or a guest of
 * type Tips is removed, so no second wish is drawn in the meantime.
 */
#include "guests/GuestGiveTipsUnlockMgr.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GuestConfigMgr.h"
#include "engine/Random.h"
#include "guests/Visit.h"
#include "state/BuildingDataHandler.h"
#include "state/DeviceDataHandler.h"
#include "state/GuestDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "state/ZoneDataHandler.h"

#include <algorithm>
#include <utility>

namespace {

// The countdown pauses during tutorials.
Wait<> Minutes(float seconds)
{
    // Timer and listeners hang on the wait's keeper, so a dropped wait takes them along.
    Wait<> over;
    auto timer = Clock::instance->CountDown(over.Keeper(), seconds, over.End());
    EventMgr::tutorialStart.Add(over.Keeper(), [timer] { timer->Pause(); });
    EventMgr::tutorialEnd.Add(over.Keeper(), [timer] { timer->Resume(); });
    return over;
}

bool IsOfSomebodyKnown(const GameGuestGiveTipsUnlockData& wish)
{
    // A wish without a text entry counts as nobody's and is filtered out.
    const GuestTipsConfig* words = wish.GetGuestTipConfig();
    return words && GuestDataHandler::instance->IsUnlock(words->guestId);
}

bool HasWish(const Guest& guest)
{
    return guest.GetNode().Get<Visit>()->data.guestType == GuestType::Tips;
}

}

Routine GuestGiveTipsUnlockMgr::BringWishes()
{
    for (;;) {
        co_await Minutes(Random::Range(GameConfig::gameTipsRandomTime1, GameConfig::gameTipsRandomTime2));
        if (!TutorialDataHandler::instance->CheckHasSkiLowBeltLineUpTutorialPass())
            continue;
        waiting = GetCanUpgradeDataForGuestTips();
        // With nothing to wish for, no guest will come to end the wait, so the next countdown
        // starts at once.
        if (waiting)
            co_await First(Raised(EventMgr::guestUnlockTipsClick), Raised(EventMgr::guestRemove, HasWish));
    }
}

GuestGiveTipsUnlockMgr::Wish GuestGiveTipsUnlockMgr::TryGetWaitToTipsUnlockDataForGen()
{
    // The exchange empties `waiting`; a plain move would leave the optional set, and a second
    // guest would tell the same wish.
    return std::exchange(waiting, {});
}

// At the same price a device goes before a building, and a building before a zone.
GuestGiveTipsUnlockMgr::Wish GuestGiveTipsUnlockMgr::GetCanUpgradeDataForGuestTips()
{
    std::vector<GameGuestGiveTipsUnlockData> wishes = DeviceDataHandler::instance->GetCurAllCanUpgradeDevice();
    for (const auto& more : {BuildingDataHandler::instance->GetCurAllCanUpgradeBuilding(),
                             ZoneDataHandler::instance->GetCurAllCanUpgradeData()})
        wishes.insert(wishes.end(), more.begin(), more.end());
    std::erase_if(wishes, [](auto& wish) { return !IsOfSomebodyKnown(wish); });
    // The first of equal prices wins, so the order of appending above decides ties: a device and a
    // zone at 500 give the device, but a building at 300 beats both.
    auto cheapest = std::ranges::min_element(wishes, {}, &GameGuestGiveTipsUnlockData::price);
    return cheapest == wishes.end() ? Wish() : *cheapest;
}
