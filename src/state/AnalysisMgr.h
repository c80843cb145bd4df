#pragma once

#include "core/ParkIds.h"

#include <functional>
#include <string>
#include <utility>
#include <vector>

// Tells the publisher what players do. An event has a name and a few texts; who the player is goes with it.
//
//     AnalysisMgr::LogEvent("GamePlay_CompleteOrder");
struct AnalysisMgr
{
    using Data = std::vector<std::pair<std::string, std::string>>;

    static inline std::function<void(const std::string& event, const std::string& json)> sink = [](auto&&...) {};

    static void LogEvent(const std::string& event, Data data = {});
    static void LogEventOnceADay(const std::string& event, const char* key);   // the key marks it in the every-day file

    static void LogTarvikParkObjUpgrade(parkObjIdEnum id);
};
