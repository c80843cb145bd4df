#pragma once

#include "walkers/Headcount.h"

#include <array>
#include <string>

// A run down a slope: a guest follows the motion clip `aniName` from its start.
struct SkiAniData
{
    std::string aniName;
    bool isSkiFallDown = false;
    bool isSkiLowJumpAni = false;
    std::shared_ptr<void> hold;                         // counts the guest as on the run while it is kept
};

// The runs of the beginners' slope. Each guest gets one of the emptiest; a jump only if the guest will not fall.
class SkiLowPathMgr
{
public:
    SkiAniData GetSkiAni(bool willFallDown) const;

private:
    static constexpr int Runs = 10, Jumps = 3;

    std::array<Headcount, Runs + Jumps> skiers;
};

SkiAniData GetRandomSkiHighAni();
