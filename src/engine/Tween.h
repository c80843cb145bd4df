#pragma once

#include "engine/Clock.h"
#include "engine/Ease.h"
#include "engine/Geometry.h"

#include <functional>
#include <memory>
#include <optional>
#include <type_traits>

// Tweens carry a value to an end over time. Each kind is a function that starts one and returns it:
//
//     ScaleTo(*badge, 1.3f, .2f, {.ease = Ease::OutBack})->then = [this] { Shrink(); };
//     co_await MoveTo(*coin, purse, .5f);
//
// They run in game time and belong to what they move: if that goes first, a routine that awaits the tween waits in vain.
// Tweens on one value may overlap: the one started last is seen. Their own callbacks may stop, finish or pause them.
//
// Tweens of nodes are in Moves.h.

enum class Repeat { Never, FromStart, BackAndForth };

struct TweenOptions
{
    std::optional<Ease> ease = {};                      // none: the usual one of the function
    float delay = 0;
    Repeat repeat = Repeat::Never;
    float speed = 1;
};
// Callers write TweenOptions in braces after a co_await, where GCC 12 destroys them twice: see Routine.h.
static_assert(std::is_trivially_destructible_v<TweenOptions>, "what needs to be destroyed is a member of the tween");

class Tween final : public Bond
{
public:
    // `set` gets the eased way from 0 to 1; `begin` is called before the first step, after the delay.
    Tween(Owner& owner, float seconds, Ease ease, TweenOptions options, std::function<void(float)> set,
          std::function<void()> begin = nullptr);

    void Pause() { paused = true; }
    void Resume() { paused = false; }
    void SetSpeed(float factor) { options.speed = factor; }
    bool IsRunning() const { return running; }          // also while paused, but not in its last step
    bool IsOver() const { return !IsTied(); }           // complete, stopped or without its owner
    void Stop();                                        // leaves the value where it is and calls nothing
    void Finish();                                      // makes the last step and completes at once

    std::function<void()> step;                         // after each step
    std::function<void()> then;                         // when it is complete, not when it is stopped
    Signal<> completed;

private:
    friend class Clock;
    void Advance(float seconds);
    void Step(float way);
    bool BelongsTo(const Owner& owner) const { return &owner == keeper; }
    void OwnerEnds() override { running = false; }

    const Owner* keeper;
    float duration;
    double elapsed = 0;                                 // not float: endless tweens run for days
    Ease ease;
    TweenOptions options;
    std::function<void(float)> set;
    std::function<void()> begin;
    bool running = true, paused = false;
};

using TweenPtr = std::shared_ptr<Tween>;

Wait<> Arm(TweenPtr tween);                             // calling off the wait stops the tween
inline Wait<> operator co_await(TweenPtr tween) { return Arm(std::move(tween)); }

// Starts a tween on anything: a number that counts, a volume that fades. The ease is linear unless told otherwise.
TweenPtr StartTween(Owner& owner, float seconds, TweenOptions options, std::function<void(float)> set,
                    std::function<void()> begin = nullptr, Ease usualEase = Ease::Linear);

template <class T>
TweenPtr Animate(Owner& owner, T from, std::type_identity_t<T> to, float seconds, std::function<void(T)> set,
                 TweenOptions options = {})
{
    return StartTween(owner, seconds, options, [=](float way) { set(Lerp(from, to, way)); });
}
