#pragma once

#include "core/GamePlayStorageModel.h"
#include "state/DayCounter.h"

// How many guests the player has called with the mascot, how much strength it has left, and how often an advert can
// still restore it today.
class MascotDataHandler
{
public:
    static inline MascotDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage) { this->storage = &storage; }

    void AddMascotTotalSuccGenerateGuestNum() { storage->mascotTotalSuccGenerateGuestNum++; }

    int GetStrength() const { return storage->curMascotClickRemainTime; }
    void SetStrength(int clicks) { storage->curMascotClickRemainTime = clicks; }

    int GetRemainWatchAdTime() const { return EveryDayStorageKey::mascotRemainWatchAdTime.Get(); }
    bool HasRemainChanceToWatchAdRecover() const { return GetRemainWatchAdTime() > 0; }

private:
    GamePlayStorageModel* storage = nullptr;
};
