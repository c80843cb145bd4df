/*
 * Keeps quick taps from hitting what has just appeared under a finger. FingerWatch hears each
 * press and keeps the recent ones; the free functions reach it through its instance, so
 * WatchFingers has to run before them. For a place that needs protection it adds a small node with
 * a TapGuard, which swallows presses there and destroys itself once the finger has rested.
 * QuickTapsOver and MeansToLeave only read the same list of presses and block nothing.
 */
#include "kit/QuickFingers.h"

#include "engine/Camera.h"
#include "engine/Clock.h"
#include "engine/Input.h"
#include "kit/Lift.h"
#include "kit/Place.h"

#include <vector>

namespace {

double Now() { return Clock::instance->Now(); }

// Takes the taps in one place until the finger there has rested. It catches only new presses: a tap that the other
// thumb has already begun still does what it was meant to do.
class TapGuard final : public Component
{
public:
    explicit TapGuard(TapTime::Rest rest) : rest(rest) {}

    void Woken() override
    {
        cover = &GetNode().Add<Touchable>();
        cover->takes = false;
        // The press itself decides whether the cover takes it, and a press outside the square
        // passes. A covered press also starts the rest anew.
        Input::instance->anyPress.Add(*this, [this](Vec2 finger) {
            cover->takes = cover->Covers(GetNode().ToLocal(Camera::instance->CanvasToWorld(finger)));
            if (cover->takes)
                pressedAt = Now();
        });
    }

    // With Usual (.4 and 3 seconds) an untouched guard goes after .4 seconds. Someone who taps
    // every .3 seconds keeps it alive, but only until 3 seconds after it began.
    void Tick(float) override
    {
        cover->takes = false;
        if (Now() >= pressedAt + rest.seconds || Now() >= begun + rest.longest)
            GetNode().Destroy();
    }

private:
    Touchable* cover = nullptr;
    const TapTime::Rest rest;
    // Has to stay above pressedAt, which is initialised from it.
    const double begun = Now();
    double pressedAt = begun;
};

struct Press
{
    Vec2 place;
    double at;

    bool IsQuick() const { return Now() - at < TapTime::Double; }   // another one may follow in the same rhythm
};

class FingerWatch final : public Component
{
public:
    static inline FingerWatch* instance = nullptr;

    FingerWatch()
    {
        instance = this;
        Input::instance->anyPress.Add(*this, [this](Vec2 finger) {
            // Old presses go before the new one is added, so the list is never empty, and two
            // entries mean two presses within TapTime::Double.
            std::erase_if(presses, [](const Press& press) { return !press.IsQuick(); });
            presses.push_back({finger, Now()});
        });
    }
    ~FingerWatch() override { instance = nullptr; }

    void AddGuard(Vec2 place, TapTime::Rest rest)
    {
        Node& guard = GetNode().AddChild("quickTaps");
        guard.size = {100, 100};
        guard.SetWorldPosition(Camera::instance->CanvasToWorld(place));
        guard.sorting = On(Layer::UI, UIOrder::Toasts);
        guard.Add<TapGuard>(rest);
    }

    Routine QuickTapsOver(float seconds)
    {
        // Taken before the wait, so that the limit counts from the call. With .25 seconds and a
        // last tap at .2 it is over at about .6; with steady tapping, at 1.2.
        double begun = Now();
        co_await Seconds(seconds);
        while (presses.back().IsQuick() && Now() < begun + TapTime::Insists)
            co_await NextFrame();
    }

    // The entry at -1 lets back() work before the first press. It is too old to be quick, and the
    // first press removes it.
    std::vector<Press> presses = {{{}, -1}};            // the latest ones, of both thumbs
};

}

void WatchFingers(Node& layer) { layer.Add<FingerWatch>(); }

void IgnoreQuickTaps(TapTime::Rest rest)
{
    FingerWatch& watch = *FingerWatch::instance;
    for (const Input::Touch& touch : Input::instance->GetTouches())
        watch.AddGuard(touch.position, rest);
    for (const Press& press : watch.presses)
        if (press.IsQuick())                            // the finger is up between two quick taps
            watch.AddGuard(press.place, rest);
}

void IgnoreSecondTap()
{
    // Fingers that are already down are called off here, because a guard catches only new presses.
    for (const Input::Touch& touch : Input::instance->GetTouches())
        Input::instance->CallOff(touch);
    IgnoreQuickTaps();
}

void IgnoreSameFinger()
{
    // Only the finger that is just being lifted has this phase; the other thumb, still down, gets
    // no guard.
    for (const Input::Touch& touch : Input::instance->GetTouches())
        if (touch.phase == Input::Phase::Ended)
            FingerWatch::instance->AddGuard(touch.position, TapTime::Usual);
}

void IgnoreAllTaps(Node& window, float seconds)
{
    Node& cover = Cover(window, "quickFingers");
    cover.sorting = On(Layer::UI, UIOrder::Toasts);
    cover.Add<Touchable>();
    Clock::instance->After(cover, seconds, [&cover] { cover.Destroy(); });
}

Routine QuickTapsOver(float seconds) { return FingerWatch::instance->QuickTapsOver(seconds); }

bool MeansToLeave(double cameAt)
{
    const std::vector<Press>& presses = FingerWatch::instance->presses;
    // For presses at 10.0 and 10.2, asked at 10.3 about something that came at 10.0, .3 is less
    // than .5 and the answer is no. A single press has a limit of 0 and passes.
    bool followsAnother = presses.size() > 1 && presses.back().IsQuick();
    return Now() - cameAt >= (followsAnother ? TapTime::Leave : 0);
}
