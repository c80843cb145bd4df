#pragma once

#include "core/GamePlayStorageModel.h"
#include "state/DataHandlerCallResult.h"

// The resident advert multiplies what guests pay for some minutes. Each one watched raises the multiple, up to the
// fifth, and adds time; when the time is over it starts again from nothing.
class ResidentAdDataHandler
{
public:
    static inline ResidentAdDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    DataHandlerCallResult ProcessWatchAdSucc();
    bool IsCurResidentFree() const { return storage->totalResidentNum == 0; }

    float GetProfitTimes() const;                       // 1 when none runs
    int GetCurProfitLevel() const { return storage->adProfitLevel; }
    int64_t GetRemainSec();                             // ends it when its time is over
    int64_t GetTotalSec() const { return storage->adProfitEndTime - storage->adProfitStartTime; }

private:
    void CheckIsProfitEnd();
    GamePlayStorageModel* storage = nullptr;
};
