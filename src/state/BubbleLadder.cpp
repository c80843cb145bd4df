#include "state/BubbleLadder.h"

#include "core/PublicityBubbleConfigMgr.h"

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

BubbleConfig BubbleLadder::GetConfig() const
{
    std::vector<BubbleConfig> all = rows();
    return all.at(size_t(level.Get()) - 1);
}

bool BubbleLadder::StartEvent() const
{
    BubbleConfig config = GetConfig();
    if (!CanStartEvent())
        return false;
    bubbles.Add(-config.bubbleNum);
    times.Add();
    if (times.Get() >= config.eventTimes && level.Get() < int(rows().size())) {
        level.Add();
        times.Set(0);
    }
    return true;
}

bool BubbleLadder::NeedsBubbles() const
{
    int need = 0;
    for (const BubbleConfig& row : rows())
        if (row.level >= level.Get())
            need += row.bubbleNum * (row.eventTimes - (row.level == level.Get() ? times.Get() : 0));
    return GetBubbleNum() < need;
}
