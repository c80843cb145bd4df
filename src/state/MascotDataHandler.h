#pragma once

#include "core/GamePlayStorageModel.h"
#include "state/Calendar.h"
#include "state/DayCounter.h"

#include <algorithm>

// The guests that the player has called with the mascot, the strength that this has left it, and how often an advert may
// still give it new strength today.
class MascotDataHandler
{
public:
    static inline MascotDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage) { this->storage = &storage; }

    void AddMascotTotalSuccGenerateGuestNum() { storage->mascotTotalSuccGenerateGuestNum++; }

    // It rests on while the game is closed.
    struct Strength { int clicks; int64_t secToRest; };
    Strength GetStrength() const
    {
        return {storage->curMascotClickRemainTime, std::max<int64_t>(storage->mascotRestedAt - Calendar::instance->Now(), 0)};
    }
    void SetStrength(const Strength& now)
    {
        storage->curMascotClickRemainTime = now.clicks;
        storage->mascotRestedAt = Calendar::instance->Now() + now.secToRest;
    }

    int GetRemainWatchAdTime() const { return EveryDayStorageKey::mascotRemainWatchAdTime.Get(); }
    bool HasRemainChanceToWatchAdRecover() const { return GetRemainWatchAdTime() > 0; }

private:
    GamePlayStorageModel* storage = nullptr;
};
