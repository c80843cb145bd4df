#pragma once

#include "core/Singleton.h"

#include <deque>
#include <functional>
#include <string>

enum class AdBtnPosEnum : int;

// Rewarded adverts that the platform has loaded ahead, so that nobody waits for one.
class TarvikRewardAdMgr : public Singleton<TarvikRewardAdMgr>
{
public:
    using Call = std::function<void()>;

    void TryLoadRewardAd();                             // one more, unless there are enough

    // Shows the oldest. One of both is called: when it was watched to its end, or when there was none or it broke off.
    void ShowRewardAd(AdBtnPosEnum position, Call success, Call fail);

private:
    void ReportAdLoadErrMsg(const std::string& code);

    std::deque<std::string> rewardUnionIdList;          // of those that are loaded
    int failures = 0;                                   // to load one
};
