#include "engine/Clock.h"

#include "engine/Tween.h"

#include <algorithm>
#include <ctime>

struct DelayedCall::Entry final : Bond
{
    Entry(Owner& owner, double time, uint64_t number, std::function<void()> call)
        : time(time), number(number), call(std::move(call)) { Tie(owner); }
    void Stop() { Untie(); call = nullptr; }
    void OwnerEnds() override { call = nullptr; }

    double time;
    uint64_t number;
    std::function<void()> call;
};

void DelayedCall::Stop()
{
    if (auto waiting = entry.lock())
        waiting->Stop();
    entry.reset();
}

namespace {

// The heap's order: the earliest call is in front.
const auto Later = [](auto& a, auto& b) { return a->time > b->time; };

constexpr double Tolerance = 1e-4;                      // sums of frame times fall short of whole seconds

}

Clock::Clock()
{
    instance = this;
}

Clock::~Clock()
{
    instance = nullptr;
}

void Clock::Frame(double realSeconds)
{
    realSeconds = std::min(realSeconds, LongestFrame);
    float delta = float(realSeconds * scale);
    now += realSeconds * scale;
    frameCount++;

    bool stands = delta <= 0;                           // game time stands still: not even what takes no time happens
    arrivals.Raise(delta);
    RunPosted();
    if (!stands)
        RunTimers(timers, delta);
    RunTimers(realTimers, float(realSeconds));
    if (!stands) {
        RunTweens(delta);
        motionClips.Raise(delta);
        skeletons.Raise(delta);
        RunDelayed();
    }
    ticks.Raise(delta);
    removal.Raise(delta);
    layout.Raise(delta);
}

void Clock::Post(std::function<void()> action)
{
    std::lock_guard lock(postMutex);
    posted.push_back(std::move(action));
}

// Also runs actions that are posted meanwhile.
void Clock::RunPosted()
{
    for (;;) {
        std::vector<std::function<void()>> batch;
        {
            std::lock_guard lock(postMutex);
            batch.swap(posted);
        }
        if (batch.empty())
            return;
        for (auto& action : batch)
            Guarded("a posted action", action);
    }
}

std::shared_ptr<CountDownTimer> Clock::CountDown(Owner& owner, float seconds, std::function<void()> complete,
                                                 std::function<void()> perSec, bool realTime)
{
    auto timer = std::make_shared<CountDownTimer>();
    timer->rest = seconds;
    timer->complete = std::move(complete);
    timer->perSec = std::move(perSec);
    timer->Tie(owner);
    (realTime ? realTimers : timers).push_back(timer);
    return timer;
}

std::shared_ptr<IntervalTimer> Clock::Every(Owner& owner, float seconds, std::function<void()> call)
{
    auto timer = std::make_shared<IntervalTimer>();
    timer->interval = seconds;
    timer->call = std::move(call);
    timer->Tie(owner);
    timers.push_back(timer);
    return timer;
}

// From the last to the first, so that a timer started meanwhile waits for the next frame. Nothing leaves the list
// during the walk: whatever the callbacks stop, no timer is skipped or ticked twice.
void Clock::RunTimers(Timers& list, float seconds)
{
    for (size_t i = list.size(); i-- > 0;) {
        std::shared_ptr<Timer> timer = list[i];
        if (timer->running)
            timer->ReduceTime(seconds);
    }
    std::erase_if(list, [](auto& timer) { return !timer->IsTied(); });
}

void Clock::Add(std::shared_ptr<Tween> tween)
{
    tweens.push_back(std::move(tween));
}

void Clock::RunTweens(float seconds)
{
    for (size_t i = 0, count = tweens.size(); i < count; i++) {
        std::shared_ptr<Tween> tween = tweens[i];
        tween->Advance(seconds);
    }
    std::erase_if(tweens, [](auto& tween) { return !tween->IsRunning(); });
}

void Clock::StopTweens(const Owner& owner)
{
    for (size_t i = 0; i < tweens.size(); i++)
        if (tweens[i]->BelongsTo(owner))
            tweens[i]->Stop();
}

DelayedCall Clock::After(Owner& owner, float seconds, std::function<void()> call)
{
    if (scale == 0)
        LogWarning("game is pause! should not invoke delay do by TimeMgr");
    // A delay of 0 means the next frame, even for calls made before this frame has come to its delayed calls.
    double time = now + std::max(double(seconds), 2 * Tolerance);
    auto entry = std::make_shared<DelayedCall::Entry>(owner, time, delayedCount++, std::move(call));
    delayed.push_back(entry);
    std::push_heap(delayed.begin(), delayed.end(), Later);
    DelayedCall handle;
    handle.entry = entry;
    return handle;
}

// Calls due in the same frame run in the order in which they were asked for; those asked for meanwhile wait.
void Clock::RunDelayed()
{
    std::vector<std::shared_ptr<DelayedCall::Entry>> due;
    while (!delayed.empty() && delayed.front()->time <= now + Tolerance) {
        std::pop_heap(delayed.begin(), delayed.end(), Later);
        due.push_back(std::move(delayed.back()));
        delayed.pop_back();
    }
    std::ranges::sort(due, {}, [](auto& entry) { return entry->number; });
    for (auto& entry : due) {
        if (!entry->call)
            continue;
        auto call = std::move(entry->call);
        entry->Stop();
        Guarded("a delayed call", call);
    }
}

Wait<> Seconds(float seconds)
{
    Wait<> wait;
    Clock::instance->After(wait.Keeper(), seconds, wait.End());
    return wait;
}

namespace WallClock {

namespace {
int64_t fixedTime = -1;
}

int64_t UtcMilliseconds()
{
    timespec now{};
    clock_gettime(CLOCK_REALTIME, &now);                // the standard library's clock ends in 2038 on 32-bit systems
    return fixedTime >= 0 ? fixedTime : int64_t(now.tv_sec) * 1000 + now.tv_nsec / 1000000;
}

Local Now()
{
    time_t seconds = time_t(UtcSeconds());
    tm local{};
    tzset();                                            // follows a machine that travels to another time zone
    localtime_r(&seconds, &local);
    return {local.tm_year + 1900, local.tm_yday + 1, local.tm_hour};
}

void Set(int64_t utcMilliseconds)
{
    fixedTime = utcMilliseconds;
}

void Reset()
{
    fixedTime = -1;
}

}
