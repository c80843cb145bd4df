#pragma once

#include "state/DataHandlerCallResult.h"

struct GamePlayStorageModel;

// The resident advert multiplies what guests pay for some minutes. Each one watched raises the multiple, up to the
// fifth, and adds time; when the time is over it starts again from nothing.
class ResidentAdDataHandler
{
public:
    static inline ResidentAdDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage);

    // The level that was offered is reached also when the boost has ended during its advert.
    DataHandlerCallResult ProcessWatchAdSucc(int offered = 1);
    bool IsCurResidentFree() const;
    static bool IsUsedUpToday();                        // only cards help then

    float GetProfitTimes() const;                       // 1 when none runs
    int GetCurProfitLevel() const;
    int64_t GetRemainSec();                             // ends it when its time is over
    int64_t GetTotalSec() const;

private:
    void CheckIsProfitEnd();
    GamePlayStorageModel* storage = nullptr;
};
