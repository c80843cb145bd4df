/*
 * Keeps the free visit and the number of visits in the saved game, and lets the day's counters
 * decide whether another bus may come.
 */
#include "state/SchoolGuestDataHandler.h"

#include "core/EventMgr.h"
#include "core/GamePlayStorageModel.h"
#include "state/AdDataHandler.h"
#include "state/DayCounter.h"
#include "state/MainDataHandler.h"

bool SchoolGuestDataHandler::IsFreeSchoolGuestUsed() const { return storage->isUsedFreeSchoolGuestTime; }

bool SchoolGuestDataHandler::CanComeToday() const
{
    return AdDataHandler::CanWatchRewardAdToday() && !EveryDayStorageKey::schoolGuestAdTimes.IsUsedUp();
}

void SchoolGuestDataHandler::UseFreeSchoolGuest()
{
    storage->isUsedFreeSchoolGuestTime = true;
    MainDataHandler::SaveLocalData();
}

// Only raises the event; this method brings in nobody itself.
void SchoolGuestDataHandler::StartSchoolBusEvent()
{
    storage->schoolGuestSuccTime++;
    EventMgr::schoolBusReleasePeople.Raise();
}
