/*
 * Says how much praise each kind of bad behaviour costs and how often, from a table fixed in the
 * code, so there is no Init to call.
 */
#pragma once

#include "core/ConfigTable.h"
#include "core/GuestBehaviorEnum.h"

// What a misbehaving guest costs: some praise at each interval.
struct GuestBadBehaviourConfig
{
    GuestBehaviorEnum behavior;
    float intervalDuration;
    float subtractPraiseValue;
};

class GuestBadBehaviourConfigMgr : public Singleton<GuestBadBehaviourConfigMgr>
{
public:
    // Null for any behaviour without a row, such as Play.
    const GuestBadBehaviourConfig* GetGuestBadBehaviourConfig(GuestBehaviorEnum behavior) const
    {
        return First(rows, &GuestBadBehaviourConfig::behavior, behavior);
    }

private:
    // At 3 praise for every 5 units of time, 30 units cost 18.
    const std::vector<GuestBadBehaviourConfig> rows = {
        {GuestBehaviorEnum::Fall, 5, 3}, {GuestBehaviorEnum::ThrowRubbish, 5, 3}, {GuestBehaviorEnum::Quarrel, 5, 3}};
};
