/*
 * Runs two ladders with the same code, each with its own table and its own counters for level,
 * bubbles and events held at that level. StartEvent takes the bubbles, counts the event and moves
 * up a level once enough events have been held.
 */
#include "state/BubbleLadder.h"

#include "core/PublicityBubbleConfigMgr.h"

#include <algorithm>

using namespace EveryDayStorageKey;

namespace {

template <class T>
std::vector<BubbleConfig> Cut(const std::vector<T>& rows) { return {rows.begin(), rows.end()}; }

}

const BubbleLadder AirplaneBubbles(
    [] { return Cut(AirplaneBubbleConfigMgr::instance->GetAllAirplaneBubbleConfigs()); }, theLevelOfAirplaneToday,
    theBubbleNumOfAirplaneToday, theTimesOfAirplaneThisLevel);
const BubbleLadder PublicityBubbles(
    [] { return Cut(PublicityBubbleConfigMgr::instance->GetAllPublicityBubbleConfigs()); }, theLevelOfPublicityToday,
    theBubbleNumOfPublicityToday, theTimesOfPublicityThisLevel);

int BubbleLadder::GetLevel() const
{
    return std::clamp(level.Get(), 1, int(rows().size()));              // a later version may have more levels
}

BubbleConfig BubbleLadder::GetConfig() const
{
    return rows().at(size_t(GetLevel()) - 1);
}

bool BubbleLadder::StartEvent() const
{
    BubbleConfig config = GetConfig();
    if (!CanStartEvent())
        return false;
    bubbles.Add(-config.bubbleNum);
    times.Add();
    // The last level has no next one, so there the count just goes on.
    if (times.Get() >= config.eventTimes && GetLevel() < int(rows().size())) {
        level.Set(GetLevel() + 1);
        times.Set(0);
    }
    return true;
}

bool BubbleLadder::NeedsBubbles(int onTheirWay) const
{
    int need = 0;
    // Adds up the current level's remaining events and all those above. With 3 bubbles for each of
    // 2 events, one of them held, and then 5 for one event, the need is 3 + 5 = 8.
    for (const BubbleConfig& row : rows())
        if (row.level >= GetLevel())
            need += row.bubbleNum * (row.eventTimes - (row.level == GetLevel() ? times.Get() : 0));
    return GetBubbleNum() + onTheirWay < need;
}
