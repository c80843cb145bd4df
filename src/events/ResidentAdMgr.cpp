/*
 * Shows or hides the boost button again whenever a tutorial, boost, day or hot sell signal comes,
 * and once on waking for the state found then.
 */
#include "events/ResidentAdMgr.h"

#include "core/EventMgr.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/HotSell.h"
#include "state/ResidentAdDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "ui/ResidentAdButton.h"

void ResidentAdMgr::Woken()
{
    for (Signal<>* event : {&EventMgr::tutorialTotalEnd, &EventMgr::residentAdProfitEnd, &EveryDayStorageDataHandler::newDay})
        event->Add(*this, [this] { UpdateShow(); });
    EventMgr::hotSellStateChange.Add(*this, [this](bool) { UpdateShow(); });
    UpdateShow();
}

void ResidentAdMgr::UpdateShow()
{
    // While the day's last boost still runs, the count is used up but time is left, so the button
    // stays.
    bool isUsedUp = ResidentAdDataHandler::IsUsedUpToday() && ResidentAdDataHandler::instance->GetRemainSec() <= 0;
    if (!isUsedUp && !isInHotSell && TutorialDataHandler::instance->CheckHasNewerTutorialPass())
        ResidentAdButton::instance->Init();
    else
        ResidentAdButton::instance->Hide();
}
