#pragma once

#include "core/StoragePaths.h"
#include "core/PlayerStorageModels.h"
#include "state/SaveFile.h"

#include <string>

// Numbers that hold for a day. They are cleared at the first start after 07:00, however long the game stays open.
// Features use them through a DayCounter.
class EveryDayStorageDataHandler
{
public:
    static inline EveryDayStorageDataHandler* instance = nullptr;

    SaveFile<EveryDayStorageModel> file{StoragePaths::EveryDay};

    void Init();

    float GetData(const std::string& key, float defaultValue = 0);      // a missing key holds the default from then on
    void SayData(const std::string& key, float value);                  // sets it; saving is up to the caller

private:
    void StampNow();
};
