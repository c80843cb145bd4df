#pragma once

#include "core/PlayerStorageModels.h"
#include "core/StoragePaths.h"
#include "engine/Signal.h"
#include "state/SaveFile.h"

#include <string>

// Numbers that hold for one day of the Calendar; a new day can also begin while the park is open. Features use them
// through a DayCounter. The record's date is the one on which the day began.
class EveryDayStorageDataHandler
{
public:
    static inline EveryDayStorageDataHandler* instance = nullptr;

    SaveFile<EveryDayStorageModel> file{StoragePaths::EveryDay};

    bool Renew();                                       // true when a new day has begun; then the numbers are reset
    static inline Signal<> newDay;                      // one has begun while the park is open

    float GetData(const std::string& key, float defaultValue = 0);      // stores the default under a missing key
    void SetData(const std::string& key, float value);                  // saving is up to the caller
};
