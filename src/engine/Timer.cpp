#include "engine/Timer.h"

void Timer::Stop()
{
    running = false;
    Untie();
}

void CountDownTimer::ReduceTime(float seconds)
{
    rest -= seconds;
    bool over = rest <= 0;
    if (over)
        Complete();

    // A last per-second call may follow the completion, unless that stopped the timer or ended its owner.
    gathered += seconds;
    if (gathered > 1 && IsTied()) {
        gathered = 0;
        if (perSec)
            Guarded("a countdown's second", perSec);
        if (!over)
            perSecEvent.Raise();
    }
    if (over)
        Stop();
}

void CountDownTimer::Complete()
{
    if (auto call = std::exchange(complete, nullptr))
        Guarded("a countdown's end", call);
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
