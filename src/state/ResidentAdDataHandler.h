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

    // Reaches the level that was offered, even if the boost has ended during the advert.
    DataHandlerCallResult ProcessWatchAdSucc(int offered = 1);
    bool IsCurResidentFree() const;
    static bool IsUsedUpToday();                        // then only an advert card can start it

    float GetProfitTimes() const;                       // 1 when no boost is running
    int GetCurProfitLevel() const;
    int64_t GetRemainSec();                             // ends the boost when its time is over
    int64_t GetTotalSec() const;

private:
    void CheckIsProfitEnd();
    GamePlayStorageModel* storage = nullptr;
};
