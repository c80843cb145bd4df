#include "walkers/SkiPaths.h"

#include "core/RandomUtil.h"

std::vector<std::shared_ptr<void>> SkiLowPathMgr::MakeCounts()
{
    std::vector<std::shared_ptr<void>> counts;
    for (int i = 0; i < Runs + Jumps; i++)
        counts.push_back(std::make_shared<char>());
    return counts;
}

SkiAniData SkiLowPathMgr::GetSkiAni(bool willFallDown) const
{
    std::vector<int> least;
    for (int i = 0; i < (willFallDown ? Runs : Runs + Jumps); i++) {
        if (!least.empty() && counts[size_t(i)].use_count() < counts[size_t(least[0])].use_count())
            least.clear();
        if (least.empty() || counts[size_t(i)].use_count() == counts[size_t(least[0])].use_count())
            least.push_back(i);
    }
    int run = RandomUtil::RandomInList(least);
    bool isJump = run >= Runs;
    std::string name = isJump ? "ski_LowJump" + std::to_string(run - Runs + 1) : "ski_Low" + std::to_string(run + 1);
    return {std::move(name), willFallDown, isJump, counts[size_t(run)]};
}

SkiAniData GetRandomSkiHighAni()
{
    SkiAniData run;
    run.aniName = "ski_high" + std::to_string(Random::Range(1, 5));
    return run;
}
