#include "state/EveryDayStorageDataHandler.h"

#include "core/DateUtil.h"
#include "engine/Clock.h"

#include <utility>

namespace {

const int ResetHour = 7;

}

void EveryDayStorageDataHandler::Init()
{
    EveryDayStorageModel& day = file.record;
    if (std::exchange(file.isNew, false))
        StampNow();
    else if (DateUtil::CheckIsTimePassTargetOclock(day.lastSaveDayOfYear, day.lastHour, ResetHour, day.lastSaveYear))
        day.storageMap.clear();
}

float EveryDayStorageDataHandler::GetData(const std::string& key, float defaultValue)
{
    return file.record.storageMap.try_emplace(key, defaultValue).first->second;
}

void EveryDayStorageDataHandler::SayData(const std::string& key, float value)
{
    file.record.storageMap[key] = value;
    StampNow();
}

void EveryDayStorageDataHandler::StampNow()
{
    WallClock::Local now = WallClock::Now();
    file.record.lastSaveDayOfYear = now.dayOfYear;
    file.record.lastSaveYear = now.year;
    file.record.lastHour = now.hour;
}
