/*
 * Chooses a run for a skier and builds the name of its clip. The returned `hold` keeps the guest
 * counted on a low run, which steers later choices elsewhere.
 */
#include "walkers/SkiPaths.h"

#include "core/RandomUtil.h"

SkiAniData SkiLowPathMgr::GetSkiAni(bool willFallDown) const
{
    auto count = [this](int run) { return skiers[size_t(run)].Get(); };
    std::vector<int> least;
    for (int i = 0; i < (willFallDown ? Runs : Runs + Jumps); i++) {
        if (!least.empty() && count(i) < count(least[0]))
            least.clear();
        if (least.empty() || count(i) == count(least[0]))
            least.push_back(i);
    }
    int run = RandomUtil::RandomInList(least);
    bool isJump = run >= Runs;
    // Run 0 is "ski_Low1", run 9 "ski_Low10" and run 10 "ski_LowJump1".
    std::string name = isJump ? "ski_LowJump" + std::to_string(run - Runs + 1) : "ski_Low" + std::to_string(run + 1);
    return {std::move(name), willFallDown, isJump, skiers[size_t(run)].Join()};
}

SkiAniData GetRandomSkiHighAni()
{
    SkiAniData run;
    run.aniName = "ski_high" + std::to_string(Random::Range(1, 5));
    return run;
}
