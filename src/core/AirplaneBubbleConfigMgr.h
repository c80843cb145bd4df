#pragma once

#include "core/ConfigTable.h"

#include <array>

// Bubbles over guests: collecting enough of them starts an event. Each day begins at level 1.
struct BubbleConfig
{
    int level = 0;
    std::array<int, 2> occurInterval;                   // seconds to the next bubble: from, to (excluded)
    int bubbleNum = 0;                                  // bubbles to collect for one event
    int eventTimes = 0;                                 // events at this level

    void Members(auto& record)
    {
        record("level", level);
        record("occurInterval", occurInterval);
        record("bubbleNum", bubbleNum);
        record("eventTimes", eventTimes);
    }
};

struct AirplaneBubbleConfig : BubbleConfig {};

class AirplaneBubbleConfigMgr : public Singleton<AirplaneBubbleConfigMgr>
{
public:
    void Init() { rows = ReadTable<AirplaneBubbleConfig>("airplane_bubble_config"); }

    const std::vector<AirplaneBubbleConfig>& GetAllAirplaneBubbleConfigs() const { return rows; }

private:
    std::vector<AirplaneBubbleConfig> rows;
};
