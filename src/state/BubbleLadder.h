#pragma once

#include "core/AirplaneBubbleConfigMgr.h"
#include "state/DayCounter.h"

#include <vector>

// The way to an event: the player collects bubbles over guests, and the event uses them up. Events lead to the next
// level of the day, which asks for more bubbles.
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
    bool StartEvent() const;                            // uses up the bubbles; false when some are missing
    bool NeedsBubbles(int onTheirWay = 0) const;        // whether today's remaining events need more

private:
    int GetLevel() const;                               // today's, from 1

    Rows rows;
    DayCounter level, bubbles, times;
};

extern const BubbleLadder AirplaneBubbles, PublicityBubbles;
