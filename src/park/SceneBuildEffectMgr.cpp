/*
 * Collects requests for a tenth of a second after the first one, then answers those whose asker is
 * still alive: `true` for one winner, `false` for the rest.
 */
#include "park/SceneBuildEffectMgr.h"

#include "engine/Clock.h"

#include <algorithm>

Wait<bool> SceneBuildEffectMgr::Ask(SceneBuildType type)
{
    Wait<bool> answer;
    if (waiting.empty())
        Clock::instance->After(*this, .1f, [this] { Choose(); });
    waiting.push_back({type, &answer.Keeper(), answer.End()});
    return answer;
}

void SceneBuildEffectMgr::Choose()
{
    // Emptied before answering, so that an `Ask()` made meanwhile starts a round with its own
    // timer.
    std::vector<SceneBuildEffect> asked = std::exchange(waiting, {});
    std::erase_if(asked, [](auto& effect) { return !effect.asker; });
    auto best = std::ranges::max_element(asked, {}, &SceneBuildEffect::type);   // the first of equals
    for (auto effect = asked.begin(); effect != asked.end(); ++effect)
        if (effect->asker)                              // the previous answer may have ended the asker
            effect->mayPlay(effect == best);
}
