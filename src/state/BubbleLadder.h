#pragma once

#include "core/AirplaneBubbleConfigMgr.h"
#include "state/DayCounter.h"

#include <vector>

// The way to an event: bubbles are collected over guests and spent on it. The runs of a day lead to higher levels,
// which ask for more of them.
class BubbleLadder
{
public:
    using Rows = std::vector<BubbleConfig> (*)();
    BubbleLadder(Rows rows, const DayCounter& level, const DayCounter& bubbles, const DayCounter& times)
        : rows(rows), level(level), bubbles(bubbles), times(times) {}

    void AddBubble() const { bubbles.Add(); }
    void Fill() const { bubbles.Set(GetConfig().bubbleNum); }
    int GetBubbleNum() const { return bubbles.Get(); }
    BubbleConfig GetConfig() const;                     // of today's level
    bool CanStartEvent() const { return GetBubbleNum() >= GetConfig().bubbleNum; }
    bool StartEvent() const;                            // spends them; false when some are missing
    bool NeedsBubbles(int onTheirWay = 0) const;        // more of them, for what is still possible today

private:
    int GetLevel() const;                               // of today, from 1

    Rows rows;
    DayCounter level, bubbles, times;
};

extern const BubbleLadder AirplaneBubbles, PublicityBubbles;
