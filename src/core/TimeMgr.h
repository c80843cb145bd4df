#pragma once

#include "core/Singleton.h"
#include "engine/Clock.h"

#include <functional>
#include <memory>

// The game's names for the clock. Whatever is started here ends with its owner. Times are seconds of game time.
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
};
