/*
 * Keeps named numbers for the current day in one saved record. Renew settles whether the day has
 * changed; GetData and SetData use the map without looking at the date, so Renew has to come
 * first.
 */
#include "state/EveryDayStorageDataHandler.h"

#include "engine/Clock.h"
#include "state/Calendar.h"
#include "state/DayCounter.h"

#include <algorithm>
#include <utility>

bool EveryDayStorageDataHandler::Renew()
{
    EveryDayStorageModel& day = file.record;
    // A record that is new only gets its date: the calendar is not asked, and the result is false.
    bool isFirst = std::exchange(file.isNew, false), isOver = !isFirst && Calendar::instance->IsNewDay(day);
    if (isOver)
        std::erase_if(day.storageMap, [](const auto& number) {
            // Numbers saved by the counters in OfWhoWasCalled outlive the day.
            return std::ranges::none_of(EveryDayStorageKey::OfWhoWasCalled,
                                        [&](const DayCounter& counter) { return counter.IsSavedAs(number.first); });
        });
    if (isOver || isFirst) {
        WallClock::Local now = WallClock::Now();
        day.lastSaveYear = now.year;
        day.lastSaveDayOfYear = now.dayOfYear;
        day.lastHour = now.hour;
    }
    return isOver;
}

float EveryDayStorageDataHandler::GetData(const std::string& key, float defaultValue)
{
    return file.record.storageMap.try_emplace(key, defaultValue).first->second;
}

void EveryDayStorageDataHandler::SetData(const std::string& key, float value)
{
    file.record.storageMap[key] = value;
}
