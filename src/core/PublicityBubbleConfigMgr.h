/*
 * Loads the table of publicity bubbles and finds the row for a level; Init must run before the
 * lookups.
 */
#pragma once

#include "core/AirplaneBubbleConfigMgr.h"

struct PublicityBubbleConfig : BubbleConfig
{
    std::array<int, 2> appearGuestRange;                // guests that the turntable brings: fewest, most

    void Members(auto& record)
    {
        // This Members hides the one of BubbleConfig, so without this call the inherited fields
        // would not reach the record.
        BubbleConfig::Members(record);
        record("appearGuestRange", appearGuestRange);
    }
};

class PublicityBubbleConfigMgr : public Singleton<PublicityBubbleConfigMgr>
{
public:
    void Init() { rows = ReadTable<PublicityBubbleConfig>("publicity_bubble_config"); }

    const std::vector<PublicityBubbleConfig>& GetAllPublicityBubbleConfigs() const { return rows; }
    const PublicityBubbleConfig* GetPublicityBubbleConfigByLevel(int level) const
    {
        return First(rows, &BubbleConfig::level, level);
    }

private:
    std::vector<PublicityBubbleConfig> rows;
};
