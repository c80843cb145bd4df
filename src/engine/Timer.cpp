#include "engine/Timer.h"

void Timer::Stop()
{
    running = registered = false;
    Untie();
}

void CountDownTimer::ReduceTime(float seconds)
{
    rest -= seconds;
    if (rest <= 0)
        Complete();

    // A last per-second call may follow the completion.
    gathered += seconds;
    if (gathered > 1) {
        gathered = 0;
        if (perSec)
            Guarded("a countdown's second", perSec);
        perSecEvent.Raise();
    }
}

void CountDownTimer::Complete()
{
    if (complete)
        Guarded("a countdown's end", complete);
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
