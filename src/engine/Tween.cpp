/*
 * Turns passing time into eased steps from 0 to 1 and feeds them to a setter. StartTween hands the
 * tween to the clock, Advance works out how far it is, and Step applies that. Finish makes the
 * last step, then calls `then` and raises `completed`. Callbacks may stop the tween midway, so the
 * code after them looks at the tie to the owner before going on.
 */
#include "engine/Tween.h"

#include <cmath>

Tween::Tween(Owner& owner, float seconds, Ease ease, TweenOptions options, std::function<void(float)> set,
             std::function<void()> begin)
    : keeper(&owner), duration(seconds), ease(ease), options(options), set(std::move(set)), begin(std::move(begin))
{
    Tie(owner);
}

void Tween::Stop()
{
    running = false;
    Untie();
}

void Tween::Finish()
{
    if (!running)
        return;
    // Cleared before the last step, so a callback that calls Finish again returns at once.
    running = false;
    // Going back and forth ends where it began, at 0.
    Step(options.repeat == Repeat::BackAndForth ? 0.f : 1.f);
    if (!IsTied())                                      // the last step stopped it or ended its owner
        return;
    Untie();
    if (then)
        Guarded("a tween's end", then);
    completed.Raise();
}

void Tween::Advance(float seconds)
{
    if (!running || paused)
        return;
    elapsed += seconds * options.speed;
    double time = elapsed - options.delay;
    if (time < 0)
        return;
    double turns = duration > 0 ? time / duration : 1;
    if (options.repeat == Repeat::Never) {
        if (turns >= 1)
            Finish();
        else
            Step(float(turns));
        return;
    }
    // With a duration of 2 and a time of 2.5, turns is 1.25: whole is 1, which is odd, so the way
    // back gives 1 - .25 = .75.
    double whole = std::floor(turns);
    float way = float(turns - whole);
    bool back = options.repeat == Repeat::BackAndForth && std::fmod(whole, 2) == 1;
    Step(back ? 1 - way : way);
}

void Tween::Step(float way)
{
    Guarded("a tween", [&] {
        // Emptied before the call, so it can't run twice.
        if (begin)
            std::exchange(begin, nullptr)();
        set(Eased(ease, way));
        if (step && IsTied())                           // `set` may have stopped the tween
            step();
    });
}

Wait<> Arm(TweenPtr tween)
{
    struct Link final : Bond
    {
        Link(Owner& keeper, TweenPtr tween) : tween(std::move(tween)) { Tie(keeper); }
        void OwnerEnds() override
        {
            tween->Stop();
            delete this;
        }
        TweenPtr tween;
    };
    Wait<> wait;
    if (!tween || !tween->IsRunning()) {
        wait.End()();
        return wait;
    }
    tween->completed.Add(wait.Keeper(), wait.End());
    new Link(wait.Keeper(), std::move(tween));
    return wait;
}

TweenPtr StartTween(Owner& owner, float seconds, TweenOptions options, std::function<void(float)> set,
                    std::function<void()> begin, Ease usualEase)
{
    Ease ease = options.ease.value_or(usualEase);
    auto tween = std::make_shared<Tween>(owner, seconds, ease, options, std::move(set), std::move(begin));
    Clock::instance->Add(tween);
    return tween;
}
