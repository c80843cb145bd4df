#pragma once

#include "core/PlayerStorageModels.h"
#include "core/StoragePaths.h"
#include "engine/Signal.h"
#include "state/SaveFile.h"

#include <string>

// Numbers that hold for a day, as the Calendar tells it, also while the park is open. Features use them through a
// DayCounter. The record's date is that on which the day began.
class EveryDayStorageDataHandler
{
public:
    static inline EveryDayStorageDataHandler* instance = nullptr;

    SaveFile<EveryDayStorageModel> file{StoragePaths::EveryDay};

    bool Renew();                                       // true when a new day has begun: the numbers are gone
    static inline Signal<> newDay;                      // it began in the open park

    float GetData(const std::string& key, float defaultValue = 0);      // a missing key holds the default from then on
    void SetData(const std::string& key, float value);                  // sets it; saving is up to the caller
};
