#pragma once

#include "engine/Owner.h"
#include "engine/Routine.h"
#include "engine/Signal.h"
#include "engine/Timer.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <mutex>
#include <vector>

// The clock drives everything. One call of Frame runs, in this order: what arrived (input, assets, network), posted
// actions, timers of game time, timers of real time, tweens, motion clips, skeletons, delayed calls and routines,
// ticks, and then removes what was destroyed and lays out what changed. Drawing comes after it.
//
// Game time can be scaled and stopped; it never advances by more than a quarter of a second at once, so that the park
// does not leap ahead when a sleeping machine wakes. Tests make a clock of their own and drive it by hand.

class Tween;

// A call that is still to come.
class DelayedCall
{
public:
    void Stop();                                        // does nothing if the call is over or the handle is empty

private:
    friend class Clock;
    struct Entry;
    std::weak_ptr<Entry> entry;
};

class Clock
{
public:
    static inline Clock* instance = nullptr;

    Clock();
    ~Clock();

    static constexpr double FrameSeconds = 1.0 / 60;    // where no display sets the pace
    static constexpr double LongestFrame = 0.25;

    void Frame(double realSeconds = FrameSeconds);

    double Now() const { return now; }                  // game time since the start, in seconds
    uint64_t FrameCount() const { return frameCount; }

    double scale = 1;                                   // of game time; 0 stops it

    void Post(std::function<void()> action);            // runs at the start of the next frame; from any thread

    std::shared_ptr<CountDownTimer> CountDown(Owner& owner, float seconds, std::function<void()> complete,
                                              std::function<void()> perSec = nullptr, bool realTime = false);
    std::shared_ptr<IntervalTimer> Every(Owner& owner, float seconds, std::function<void()> call);
    DelayedCall After(Owner& owner, float seconds, std::function<void()> call);
    void Add(std::shared_ptr<Tween> tween);             // StartTween calls it
    void StopTweens(const Owner& owner);

    // Steps of a frame that other modules listen to, with the game time that passes in it.
    Signal<float> arrivals, motionClips, skeletons, ticks, removal, layout;

private:
    using Timers = std::vector<std::shared_ptr<Timer>>;

    void RunPosted();
    void RunTimers(Timers& timers, float seconds);
    void RunTweens(float seconds);
    void RunDelayed();

    double now = 0;
    uint64_t frameCount = 0;

    std::mutex postMutex;
    std::vector<std::function<void()>> posted;
    Timers timers, realTimers;
    std::vector<std::shared_ptr<Tween>> tweens;
    std::vector<std::shared_ptr<DelayedCall::Entry>> delayed;   // a heap, the next one in front
    uint64_t delayedCount = 0;
};

// Waits in game time; 0 waits for the next frame.
Wait<> Seconds(float seconds);
inline Wait<> NextFrame() { return Seconds(0); }

// Waits until a signal is raised; with a test, until it is raised with values that pass the test.
template <class... A>
Wait<> Raised(Signal<A...>& signal, std::type_identity_t<std::function<bool(A...)>> test = nullptr)
{
    Wait<> wait;
    signal.Add(wait.Keeper(), [end = wait.End(), test = std::move(test)](A... values) {
        if (!test || test(values...))
            end();
    });
    return wait;
}

// The same, and returns the value that the signal is raised with.
template <class A>
Wait<A> RaisedWith(Signal<A>& signal)
{
    Wait<A> wait;
    signal.Add(wait.Keeper(), wait.End());
    return wait;
}

// The wall clock, beside game time. Tests set it by hand.
namespace WallClock
{
    int64_t UtcMilliseconds();
    inline int64_t UtcSeconds() { return UtcMilliseconds() / 1000; }

    struct Local { int year, dayOfYear, hour; };        // the first day of a year is 1
    Local Now();

    void Set(int64_t utcMilliseconds);                  // the clock stands still there until the next Set or Reset
    void Reset();
}
