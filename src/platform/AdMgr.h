#pragma once

#include "core/AdPositions.h"
#include "core/Singleton.h"

#include <functional>
#include <map>

// Rewarded adverts, and what counts when one was watched.
class AdMgr : public Singleton<AdMgr>
{
public:
    using Call = std::function<void()>;

    // One of the two is called: at once for a VIP, who sees no adverts, else when the advert is over.
    void WatchRewardAd(AdBtnPosEnum position, Call success, Call fail);

private:
    // What became of it: to our statistics and, of those that were watched, to the game. Each button once in 5 s.
    void Tell(const char* event, AdBtnPosEnum position, bool isSuccess);

    std::map<AdBtnPosEnum, double> told;
};
