#include "engine/Timer.h"

#include "engine/Log.h"

#include <utility>

void Timer::Stop()
{
    running = false;
    Untie();
}

void CountDownTimer::ReduceTime(float seconds)
{
    rest -= seconds;
    bool over = rest <= 0;
    if (over && complete)
        Guarded("a countdown's end", std::exchange(complete, nullptr));

    // A last per-second call may follow the completion, unless that stopped the timer or ended its owner.
    gathered += seconds;
    if (gathered > 1 && IsTied()) {
        gathered = 0;
        if (perSec)
            Guarded("a countdown's second", perSec);
    }
    if (over)
        Stop();
}

void IntervalTimer::ReduceTime(float seconds)
{
    gathered += seconds;
    if (gathered > interval) {
        gathered = 0;
        if (call)
            Guarded("an interval timer", call);
    }
}
