#pragma once

#include "core/Singleton.h"
#include "engine/Clock.h"

#include <functional>
#include <memory>

// Other names for calls of the Clock: After, Every and CountDown. Only NextFrameDo adds something: it waits until
// everything that follows from an event has happened. Times are seconds of game time, except in the last two functions,
// which go on while the game is paused.
class TimeMgr : public Singleton<TimeMgr>
{
public:
    using Call = std::function<void()>;

    std::shared_ptr<CountDownTimer> DelayDoByTimer(Owner& owner, float time, Call complete, Call perSec = nullptr)
    {
        return Clock::instance->CountDown(owner, time, std::move(complete), std::move(perSec));
    }
    std::shared_ptr<IntervalTimer> IntervalByTimer(Owner& owner, float interval, Call call)
    {
        return Clock::instance->Every(owner, interval, std::move(call));
    }

    DelayedCall DelayDo(Owner& owner, float time, Call action)
    {
        return Clock::instance->After(owner, time, std::move(action));
    }
    DelayedCall NextFrameDo(Owner& owner, Call action) { return DelayDo(owner, .1f, std::move(action)); }

    std::shared_ptr<CountDownTimer> DelayDoByTimerNoPause(Owner& owner, float time, Call complete, Call perSec = nullptr)
    {
        return Clock::instance->CountDown(owner, time, std::move(complete), std::move(perSec), true);
    }
    void NextFrameDoNoPause(Owner& owner, Call action) { DelayDoByTimerNoPause(owner, .032f, std::move(action)); }
};
