#pragma once

#include "core/AdPositions.h"
#include "core/Singleton.h"

#include <functional>
#include <map>

// Shows rewarded adverts, and keeps count of those that were watched.
class AdMgr : public Singleton<AdMgr>
{
public:
    using Call = std::function<void()>;

    // One of the two is called: at once for a VIP, who sees no adverts, otherwise when the advert is over.
    void WatchRewardAd(AdBtnPosEnum position, Call success, Call fail);

private:
    // Reports the result to our statistics and, if the advert was watched, to the game: at most once in 5 s for each button.
    void Tell(const char* event, AdBtnPosEnum position, bool isSuccess);

    std::map<AdBtnPosEnum, double> told;
};
