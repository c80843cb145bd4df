#pragma once

#include "walkers/Headcount.h"

#include <array>
#include <string>

// A way down a slope: the name of its motion clip, which a guest skis from its start. Free for others when it is gone.
struct SkiAniData
{
    std::string aniName;
    bool isSkiFallDown = false;
    bool isSkiLowJumpAni = false;
    std::shared_ptr<void> hold;                         // counts who is on it
};

// The runs of the beginners' slope. Each guest gets one that fewest are on; a jump only when it will not fall.
class SkiLowPathMgr
{
public:
    SkiAniData GetSkiAni(bool willFallDown) const;

private:
    static constexpr int Runs = 10, Jumps = 3;

    std::array<Headcount, Runs + Jumps> skiers;
};

SkiAniData GetRandomSkiHighAni();
