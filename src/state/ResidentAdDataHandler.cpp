/*
 * Keeps the level, start and end of the advert boost in the game play record. There is no timer
 * here: the boost ends when CheckIsProfitEnd notices that the time is over, which happens in Init,
 * GetRemainSec and ProcessWatchAdSucc. Init must come first, since the other methods use the
 * record without checking for null.
 */
#include "state/ResidentAdDataHandler.h"

#include "core/EventMgr.h"
#include "core/GamePlayStorageModel.h"
#include "core/ResidentAdConfigMgr.h"
#include "state/AnalysisMgr.h"
#include "state/Calendar.h"
#include "state/DayCounter.h"
#include "state/MainDataHandler.h"

#include <algorithm>

void ResidentAdDataHandler::Init(GamePlayStorageModel& saved)
{
    storage = &saved;
    CheckIsProfitEnd();
}

bool ResidentAdDataHandler::IsCurResidentFree() const { return storage->totalResidentNum == 0; }
int ResidentAdDataHandler::GetCurProfitLevel() const { return storage->adProfitLevel; }
int64_t ResidentAdDataHandler::GetTotalSec() const { return storage->adProfitEndTime - storage->adProfitStartTime; }

bool ResidentAdDataHandler::IsUsedUpToday()
{
    return EveryDayStorageKey::residentAdWatchButtonClickedTimeToday.IsUsedUp();
}

void ResidentAdDataHandler::CheckIsProfitEnd()
{
    int64_t now = Calendar::instance->Now();
    // Both ends move by the same amount, so the length stays. With a start of 1000, an end of 1600
    // and the clock at 900, the boost becomes 900 to 1500.
    if (int64_t back = storage->adProfitStartTime - now; back > 0) {        // from a clock that was ahead
        storage->adProfitStartTime -= back;
        storage->adProfitEndTime -= back;
    }
    // Level 0 means that no boost runs; returning then keeps the end event from being raised again
    // on each check.
    if (now < storage->adProfitEndTime || storage->adProfitLevel == 0)
        return;
    storage->adProfitLevel = 0;
    EventMgr::residentAdProfitEnd.Raise();
}

DataHandlerCallResult ResidentAdDataHandler::ProcessWatchAdSucc(int offered)
{
    // A boost that has run out must be cleared first, or its old level would be raised further.
    CheckIsProfitEnd();
    const ResidentAdConfigMgr& levels = *ResidentAdConfigMgr::instance;
    if (storage->adProfitLevel >= levels.GetMaxLevel())
        return DataHandlerCallResult::GetFail("showToast_MaxLevel");

    // Both are read before the level and the count change below.
    bool isFree = IsCurResidentFree(), isFirst = storage->adProfitLevel == 0;
    // From level 0 an offer of 3 gives level 3; from level 3 the same offer gives 4.
    storage->adProfitLevel = std::max(storage->adProfitLevel + 1, offered);
    if (isFirst)
        storage->adProfitStartTime = storage->adProfitEndTime = Calendar::instance->Now();
    // Time is added to the old end, so what remains of a running boost is kept.
    storage->adProfitEndTime +=
        isFree ? levels.GetUserFirstResidentDurationSec() : levels.GetDurationByLevel(storage->adProfitLevel);
    storage->totalResidentNum++;
    AnalysisMgr::LogEvent("Ad_MainPageResidentAdReachedStage" + std::to_string(storage->adProfitLevel));
    MainDataHandler::SaveLocalData();
    if (isFirst)
        EventMgr::residentAdProfitStart.Raise();
    EventMgr::residentAdPlaySuccess.Raise();
    return DataHandlerCallResult::GetSucc("showToast_IncreaseRevenueSuccess");
}

float ResidentAdDataHandler::GetProfitTimes() const
{
    // A level without a config row leaves the payments unchanged.
    const ResidentAdConfig* row = ResidentAdConfigMgr::instance->GetConfigByLevel(storage->adProfitLevel);
    return row ? row->profit : 1;
}

int64_t ResidentAdDataHandler::GetRemainSec()
{
    CheckIsProfitEnd();
    return storage->adProfitLevel == 0 ? 0 : storage->adProfitEndTime - Calendar::instance->Now();
}
