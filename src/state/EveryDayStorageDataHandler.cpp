#include "state/EveryDayStorageDataHandler.h"

#include "core/DateUtil.h"
#include "engine/Clock.h"

#include <tuple>
#include <utility>

bool EveryDayStorageDataHandler::Renew()
{
    EveryDayStorageModel& day = file.record;
    WallClock::Local now = WallClock::Now();
    bool isWrong = std::tuple(day.lastSaveYear, day.lastSaveDayOfYear, day.lastHour)
        > std::tuple(now.year, now.dayOfYear, now.hour);
    bool isOver = !file.isNew && DateUtil::CheckIsTimePassTargetOclock(
                                     day.lastSaveDayOfYear, day.lastHour, FirstHour, day.lastSaveYear);
    if (isOver)
        day.storageMap.clear();
    if (isOver || isWrong || std::exchange(file.isNew, false)) {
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
