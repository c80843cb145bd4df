/*
 * Counts the seconds for which every condition in IsWanted holds without a break, and shows the
 * bubble once the wait set for the current star count is over. A tap opens AddStarByAdWindow;
 * while that is found, IsWanted fails, so the next step hides the bubble and the wait starts again
 * from zero.
 */
#include "events/GetPraiseByAdMgr.h"

#include "core/GameConfig.h"
#include "engine/Clock.h"
#include "state/AdDataHandler.h"
#include "state/DayCounter.h"
#include "state/PraiseDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "ui/GameUI.h"
#include "ui/OfferBubble.h"
#include "ui/WindowMgr.h"

void GetPraiseByAdMgr::Woken()
{
    bubble = &GameUI::instance->GetStarBubble();
    bubble->button.click.Add(*this, [] { WindowMgr::instance->ShowAsync("AddStarByAdWindow"); });
    Clock::instance->Every(*this, 1, [this] { Step(); });
}

void GetPraiseByAdMgr::Step()
{
    if (!IsWanted()) {
        waited = 0;
        isOffered = false;
        bubble->HideBubble();
        return;
    }
    waited++;
    // The table is indexed by stars minus one: one star reads entry 0, two stars entry 1. IsWanted
    // has already kept out three and more, so a change to its limit needs a longer table.
    if (isOffered || waited < GameConfig::addPraiseBubbleAriseTime[PraiseDataHandler::instance->GetStar() - 1])
        return;
    isOffered = true;
    bubble->ShowBubble();
}

bool GetPraiseByAdMgr::IsWanted() const
{
    return PraiseDataHandler::instance->GetStar() < 3 && !EveryDayStorageKey::addPraiseBubbleTodayTimes.IsUsedUp()
        && AdDataHandler::CanWatchRewardAdToday() && TutorialDataHandler::instance->CheckHasNewerTutorialPass()
        && !WindowMgr::instance->Find("AddStarByAdWindow");
}
