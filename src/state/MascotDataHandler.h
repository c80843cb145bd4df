#pragma once

#include "core/GamePlayStorageModel.h"
#include "state/DayCounter.h"

// The guests that the player has called with the mascot, the strength that this has left it, and how often an advert may
// still give it new strength today.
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
