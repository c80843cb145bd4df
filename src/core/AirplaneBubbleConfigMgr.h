#pragma once

#include "core/ConfigTable.h"

#include <array>

// Bubbles over guests that call the airplane once enough are collected.

struct AirplaneBubbleConfig
{
    int level = 0;
    std::array<int, 2> occurInterval;                   // seconds to the next bubble: from, to (excluded)
    int bubbleNum = 0;                                  // to collect for one event
    int eventTimes = 0;                                 // at this level

    void Members(auto& record)
    {
        record("level", level);
        record("occurInterval", occurInterval);
        record("bubbleNum", bubbleNum);
        record("eventTimes", eventTimes);
    }
};

class AirplaneBubbleConfigMgr : public Singleton<AirplaneBubbleConfigMgr>
{
public:
    void Init() { rows = ReadTable<AirplaneBubbleConfig>("airplane_bubble_config"); }

    const std::vector<AirplaneBubbleConfig>& GetAllAirplaneBubbleConfigs() const { return rows; }
    const AirplaneBubbleConfig* GetAirplaneBubbleConfigByLevel(int level) const
    {
        return First(rows, &AirplaneBubbleConfig::level, level);
    }
    int GetTotalAirplaneTimes() const
    {
        int times = 0;
        for (const AirplaneBubbleConfig& row : rows)
            times += row.eventTimes;
        return times;
    }

private:
    std::vector<AirplaneBubbleConfig> rows;
};
