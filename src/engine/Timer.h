#pragma once

#include "engine/Owner.h"

#include <functional>
#include <memory>

// Timers are made by the clock (Clock::CountDown, Clock::Every). Keep one to pause, resume or stop it; it ends with
// its owner in any case, and a stopped one never runs again.
class Timer : public Bond
{
public:
    void Pause() { running = false; }
    void Resume() { running = IsTied(); }
    void Stop();
    bool IsRunning() const { return running; }

protected:
    ~Timer() = default;

private:
    friend class Clock;
    virtual void ReduceTime(float seconds) = 0;
    void OwnerEnds() override { Stop(); }

    bool running = true;
};

// Counts down once.
class CountDownTimer final : public Timer
{
public:
    float GetCurRestTime() const { return rest; }

private:
    friend class Clock;
    void ReduceTime(float seconds) override;

    float rest = 0, gathered = 0;
    std::function<void()> complete, perSec;             // perSec: a little more than a second apart
};

// Calls again and again, whenever more than its interval has passed; the excess is dropped.
class IntervalTimer final : public Timer
{
public:
    void SetIntervalDuration(float seconds) { interval = seconds; }

private:
    friend class Clock;
    void ReduceTime(float seconds) override;

    float interval = 0, gathered = 0;
    std::function<void()> call;
};
