/*
 * Keeps a counter's value as a float in the every-day store, where a missing key reads as the
 * starting value.
 */
#include "state/DayCounter.h"

#include "state/EveryDayStorageDataHandler.h"
#include "state/MainDataHandler.h"

#include <cmath>

int DayCounter::Get() const
{
    // Rounds to the nearest, so a stored 2.9999 reads as 3, not 2.
    return int(std::lround(EveryDayStorageDataHandler::instance->GetData(key, float(first))));
}

void DayCounter::Set(int value) const
{
    EveryDayStorageDataHandler::instance->SetData(key, float(value));
    if (saving == AtOnce)
        MainDataHandler::SaveLocalData();
}
