#pragma once

#include "engine/Component.h"
#include "engine/Timer.h"
#include "state/Gate.h"

// Full-screen adverts that come by themselves, where the remote configuration switches them on. Once the player has some
// experience, one is allowed a while after the last advert, and due a while later. The configuration sets these times, too.
class InterstitialAdMgr final : public Component
{
public:
    static inline InterstitialAdMgr* instance = nullptr;

    InterstitialAdMgr() { instance = this; }
    ~InterstitialAdMgr() override { instance = nullptr; }
    void Woken() override;

    void ResetTimingInterstitialAdCd(bool isWatchedRewardAdLastOne);    // waits longer after a rewarded advert
    void TryWatchInterstitialAdAfterCD();               // shows one, if allowed, as soon as the main page is free

    int GetCdTime() const { return Left(allowed); }     // seconds; 0 when it does not run
    int GetFinalCdTime() const { return Left(due); }

private:
    using Countdown = std::shared_ptr<CountDownTimer>;
    static int Left(const Countdown& timer) { return timer && timer->IsRunning() ? int(timer->GetCurRestTime()) : 0; }

    void StopCdTiming();
    void Show();

    Gate gate;
    Countdown allowed, due;
    bool isAllowed = false;
};
