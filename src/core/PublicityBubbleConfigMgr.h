#pragma once

#include "core/ConfigTable.h"

#include <array>

// Bubbles over guests that open the turntable once enough are collected.

struct PublicityBubbleConfig
{
    int level = 0;
    std::array<int, 2> occurInterval;                   // seconds to the next bubble: from, to (excluded)
    int bubbleNum = 0;                                  // to collect for one event
    std::array<int, 2> appearGuestRange;                // whom the turntable brings: fewest, most
    int eventTimes = 0;                                 // at this level

    void Members(auto& record)
    {
        record("level", level);
        record("occurInterval", occurInterval);
        record("bubbleNum", bubbleNum);
        record("appearGuestRange", appearGuestRange);
        record("eventTimes", eventTimes);
    }
};

class PublicityBubbleConfigMgr : public Singleton<PublicityBubbleConfigMgr>
{
public:
    void Init() { rows = ReadTable<PublicityBubbleConfig>("publicity_bubble_config"); }

    const std::vector<PublicityBubbleConfig>& GetAllPublicityBubbleConfigs() const { return rows; }
    const PublicityBubbleConfig* GetPublicityBubbleConfigByLevel(int level) const
    {
        return First(rows, &PublicityBubbleConfig::level, level);
    }

private:
    std::vector<PublicityBubbleConfig> rows;
};
