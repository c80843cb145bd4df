// Owners, signals, routines, timers and tweens, on a clock driven by hand.

#include "engine/Tween.h"

#include <gtest/gtest.h>

#include <cmath>
#include <string>

namespace {

// Pins down when callbacks run and when they stop, for signals, routines, timers, delayed calls
// and tweens that belong to an Owner. Thing is such an owner and also the notebook: routines and
// guards append to its text, and the tests compare that text or a call count. Time passes only
// when a test calls Run or Clock::Frame, so between two frames nothing moves. Many tests stop, add
// or throw from inside a callback, because that is where the order of a frame matters.
struct Thing : Owner
{
    std::string told;

    // The word is taken by value, because the routine is suspended before it uses it and a
    // reference to the caller's temporary would be dead by then.
    Routine Say(std::string word, float after)
    {
        co_await Seconds(after);
        told += word;
    }
};

// Leaves its mark when the routine holding it is torn down, whether that ran to its end or was
// stopped halfway.
struct Guard
{
    Thing& thing;
    ~Guard() { thing.told += "|"; }
};

class Lifetime : public testing::Test
{
protected:
    void Run(float seconds)
    {
        // Rounds to the nearest whole frame, since a float quotient just below a whole number
        // would otherwise lose a frame.
        for (int i = 0; i < int(std::round(seconds / float(Clock::FrameSeconds))); i++)
            clock.Frame();
    }

    // Must stay above the thing: members are destroyed in reverse order, so the thing and what it
    // owns go while the clock still exists.
    Clock clock;
    Thing thing;
};

// "a" comes after 1 s. First gives the index, from 0, of whichever ends soonest, here 1 for Say at
// 2 s. All waits for the longest, so "c" comes at 2.5 s but "d" and the guard's mark at 3 s.
Routine Tell(Thing& thing)
{
    Guard guard{thing};
    co_await thing.Say("a", 1);
    thing.told += std::to_string(co_await First(Seconds(9), thing.Say("b", 1), Seconds(3)));
    co_await All(thing.Say("c", .5f), Animate(thing, 0.f, 1.f, 1, std::function<void(float)>([](float) {})));
    thing.told += "d";
}

TEST_F(Lifetime, RoutinesReadFromTopToBottom)
{
    Tell(thing);
    Run(2.1f);
    EXPECT_EQ(thing.told, "ab1");
    Run(1);
    EXPECT_EQ(thing.told, "ab1cd|");
}

TEST_F(Lifetime, AStoppedRoutineTakesWithItWhatItWaitsFor)
{
    Routine routine = Tell(thing);
    Run(.5f);
    // Destroys the suspended routine at once, which is why the guard's mark is there before
    // another frame. The inner Say goes with it, so "a" never appears.
    routine.Stop();
    EXPECT_EQ(thing.told, "|");
    EXPECT_FALSE(routine.IsRunning());
    Run(9);
    EXPECT_EQ(thing.told, "|");
}

TEST_F(Lifetime, WhatIsOwnedEndsWithItsOwner)
{
    int calls = 0;
    Signal<> signal;
    auto gone = MakeOwned<Thing>();
    Ref<Thing> ref = gone.get();
    clock.After(*gone, 1, [&] { calls++; });
    clock.CountDown(*gone, 1, [&] { calls++; });
    clock.Every(*gone, 1, [&] { calls++; });
    signal.Add(*gone, [&] { calls++; });
    Animate(*gone, 0.f, 1.f, 1, std::function<void(float)>([&](float) { calls++; }));
    // If this routine outlived its owner, it would write into a destroyed Thing.
    gone->Say("x", 1);
    gone.reset();
    Run(2);
    signal.Raise();
    EXPECT_EQ(calls, 0);
    EXPECT_FALSE(ref);
}

// With 0 seconds it throws before it is ever suspended, otherwise from a later frame. The two
// paths reach the awaiting routine differently, so both are tested.
Routine Fail(Thing&, float seconds)
{
    if (seconds > 0)
        co_await Seconds(seconds);
    throw std::runtime_error("no snow");
}

Routine Pass(Thing& thing, float seconds)
{
    co_await Fail(thing, seconds);
}

Routine Catch(Thing& thing, float seconds)
{
    try {
        co_await Pass(thing, seconds);
    } catch (const std::exception& error) {
        thing.told = error.what();
    }
}

TEST_F(Lifetime, WhatARoutineThrowsReachesWhoAwaitsItOrElseTheLogOnce)
{
    for (float seconds : {0.f, .1f}) {
        testing::internal::CaptureStderr();
        thing.told.clear();
        Catch(thing, seconds);
        Run(1);
        EXPECT_EQ(thing.told, "no snow");
        EXPECT_EQ(testing::internal::GetCapturedStderr(), "");

        // The same error with nobody to catch it: it passes through two routines, yet must be
        // printed in one line only.
        testing::internal::CaptureStderr();
        Pass(thing, seconds);
        Run(1);
        EXPECT_EQ(testing::internal::GetCapturedStderr(), "exception: std::runtime_error: no snow (in a routine)\n");
    }
}

TEST_F(Lifetime, SignalsMayChangeWhileTheyAreRaised)
{
    Signal<int> signal;
    std::string order;
    Subscription second;
    // The outer raise writes "a", then the inner one "a", "c" and "d", and the outer goes on with
    // "c". "b" is stopped before its turn, and the listener that throws doesn't keep "c" from
    // being called.
    signal.Add(thing, [&](int i) {
        order += "a";
        second.Stop();
        if (i == 0) {
            signal.Add(thing, [&](int) { order += "d"; });
            signal.Raise(1);
        }
    });
    second = signal.Add(thing, [&](int) { order += "b"; });
    signal.Add(thing, [&](int) { throw 1; });
    signal.Add(thing, [&](int) { order += "c"; });
    signal.Raise(0);
    EXPECT_EQ(order, "aacdc");              // the inner raise already reaches the new listener, the outer does not
}

TEST_F(Lifetime, WhoWaitsForASignalOverAndOverLeavesNothingBehind)
{
    Signal<> signal;
    // Each listener holds a copy of this pointer, so its use count shows how many stopped
    // listeners are still kept in memory.
    auto left = std::make_shared<int>();
    Subscription last;
    std::function<void()> wait = [&] {
        last.Stop();
        last = signal.Add(thing, [&wait, left] { wait(); });
    };
    wait();
    for (int i = 0; i < 1000; i++)
        signal.Raise();
    EXPECT_LT(left.use_count(), 20);
}

TEST_F(Lifetime, AFrameKeepsItsOrder)
{
    std::string order;
    // Takes whatever arguments a signal or callback passes, so one helper serves them all. They
    // are registered in a different order than expected, so the result can only come from the
    // frame itself.
    auto tell = [&](const char* what) { return [&order, what](auto...) { order += what; }; };
    clock.layout.Add(thing, tell("layout"));
    clock.removal.Add(thing, tell("removal "));
    clock.ticks.Add(thing, tell("ticks "));
    clock.After(thing, 0, tell("delayed "));
    clock.skeletons.Add(thing, tell("skeletons "));
    clock.motionClips.Add(thing, tell("clips "));
    Animate(thing, 0.f, 1.f, 0, std::function<void(float)>(tell("tweens ")));
    clock.CountDown(thing, 0, tell("real "), nullptr, true);
    clock.CountDown(thing, 0, tell("timers "));
    clock.Post([&] { order += "posted "; clock.Post(tell("too ")); });
    clock.arrivals.Add(thing, tell("arrivals "));
    clock.Frame();
    EXPECT_EQ(order, "arrivals posted too timers real tweens clips skeletons delayed ticks removal layout");
}

TEST_F(Lifetime, TimersMayStopAndStartEachOther)
{
    std::string order;
    std::shared_ptr<CountDownTimer> first, last;
    first = clock.CountDown(thing, .1f, [&] { order += "first"; });
    // What it starts with 0 seconds still waits for the next frame, and its exception must not
    // harm the other timers.
    clock.CountDown(thing, 0, [&] {
        order += "now ";
        clock.CountDown(thing, 0, [&] { order += "next "; });
        last->Stop();
        throw 1;
    });
    last = clock.CountDown(thing, .01f, [&] { order += "last "; });
    last->Pause();
    clock.Frame();
    EXPECT_EQ(order, "now ");
    clock.Frame();
    EXPECT_EQ(order, "now next ");
    Run(1);
    EXPECT_EQ(order, "now next first");
    last->Resume();                          // stopped for good, although it was paused
    Run(1);
    EXPECT_EQ(order, "now next first");
}

TEST_F(Lifetime, IntervalsFireWhenMoreThanTheirTimeHasPassed)
{
    int calls = 0, realCalls = 0;
    // Slightly more than two frames, so it fires on every third: 20 calls in the 60 frames of a
    // second. The countdown below runs on real time and goes on at scale 0, giving 2 calls in 2.2
    // s.
    clock.Every(thing, 2 * float(Clock::FrameSeconds) + .001f, [&] { calls++; });
    clock.CountDown(thing, 9, nullptr, [&] { realCalls++; }, true);
    Run(1);
    EXPECT_EQ(calls, 20);
    clock.scale = 0;
    Run(1.2f);
    EXPECT_EQ(calls, 20);
    EXPECT_EQ(realCalls, 2);
}

TEST_F(Lifetime, DelayedCallsKeepTheirOrder)
{
    std::string order;
    clock.After(thing, .05f, [&] { order += "a"; });
    clock.After(thing, .01f, [&] { order += "b"; clock.After(thing, 0, [&] { order += "d"; }); });
    DelayedCall stopped = clock.After(thing, .01f, [&] { order += "c"; });
    stopped.Stop();
    // One long frame makes both calls due. They come in the order they were added, not by their
    // delays, and "d", added meanwhile, waits for the next frame.
    clock.Frame(.2);
    EXPECT_EQ(order, "ab");
    clock.Frame();
    EXPECT_EQ(order, "abd");
    clock.CountDown(thing, 0, [&] { clock.After(thing, 0, [&] { order += "e"; }); });
    clock.Frame();                           // timers run before delayed calls, but what they add waits for the next frame
    EXPECT_EQ(order, "abd");
    clock.Frame();
    EXPECT_EQ(order, "abde");
}

// Whatever a callback ends or stops makes no further calls, even if some are due in the same frame.
TEST_F(Lifetime, ALastCallMayEndItsOwner)
{
    std::string told;
    auto countdown = MakeOwned<Thing>(), tween = MakeOwned<Thing>(), stopped = MakeOwned<Thing>();
    // An interval needs more than its time, so at exactly 1 s nothing is told. At 1.25 s the end
    // and the second are both due, and the end comes first and takes the owner away.
    clock.CountDown(*countdown, 1.1f, [&] { countdown.reset(); }, [&] { told += "second "; });
    auto animate = [&](Owner& owner, std::function<void()> step) {
        TweenPtr started = Animate(owner, 0.f, 1.f, 0, std::function<void(float)>([](float) {}));
        started->step = std::move(step);
        started->then = [&] { told += "tween "; };
    };
    animate(*tween, [&] { tween.reset(); });
    animate(*stopped, [&] { clock.StopTweens(*stopped); });
    for (int i = 0; i < 6; i++)
        clock.Frame(.25);
    // The setter may refer to the variable being initialized only because a tween never calls it
    // inside the creating call.
    TweenPtr itself = Animate(thing, 0.f, 1.f, 1, std::function<void(float)>([&](float) { itself->Stop(); }));
    itself->step = [&] { told += "step"; };
    Run(1);
    EXPECT_EQ(told, "");
    EXPECT_FALSE(countdown || tween);
}

TEST_F(Lifetime, NothingHappensWhileGameTimeStands)
{
    int calls = 0;
    auto call = [&](auto...) { calls++; };
    clock.scale = 0;
    clock.CountDown(thing, 0, call);
    Animate(thing, 0.f, 1.f, 0, std::function<void(float)>(call));
    clock.motionClips.Add(thing, call);
    clock.skeletons.Add(thing, call);
    Run(1);
    EXPECT_EQ(calls, 0);
    clock.scale = 1;
    clock.Frame();
    EXPECT_EQ(calls, 4);
}

// An error reporter may fail itself, and must still hear of all later errors.
TEST_F(Lifetime, TheLogSurvivesItsListeners)
{
    // Static also because the listener captures nothing and outlives this test. The flag silences
    // it afterwards, or it would throw at errors logged by later tests.
    static std::string told;                            // listeners stay to the end of the run
    static bool listens = true;
    AddLogListener([](const std::string& text, const std::string&, LogKind) {
        if (!listens)
            return;
        told += text + " ";
        // This error is printed but not handed back to the same listener, which would otherwise
        // call itself without end.
        LogError("can't report " + text);
        throw std::runtime_error("no network");
    });
    testing::internal::CaptureStderr();
    LogError("a");
    LogError("b");
    listens = false;
    std::string printed = testing::internal::GetCapturedStderr();
    EXPECT_EQ(told, "a b ");
    EXPECT_NE(printed.find("can't report b"), printed.npos);
    EXPECT_NE(printed.find("no network"), printed.npos);
}

TEST_F(Lifetime, TweensAtTheirEdges)
{
    float value = -1;
    int ends = 0;
    auto set = std::function<void(float)>([&](float v) { value = v; });
    Animate(thing, 2.f, 3.f, 0, set)->then = [&] { ends++; };
    EXPECT_EQ(value, -1);                    // never inside the creating call
    clock.Frame();
    EXPECT_EQ(value, 3);

    TweenPtr swing = Animate(thing, 0.f, 1.f, 1, set, {.repeat = Repeat::BackAndForth});
    Run(1.5f);
    EXPECT_NEAR(value, .5f, .02f);
    swing->Stop();
    EXPECT_NEAR(value, .5f, .02f);

    TweenPtr late = Animate(thing, 0.f, 1.f, 1, set, {.delay = 1, .speed = 2});
    late->then = [&] { ends++; };
    // Still within the delay, even if the speed halves it to .5 s, so the value of the stopped
    // swing remains.
    Run(.4f);
    EXPECT_NEAR(value, .5f, .02f);
    late->Finish();
    // Finishing again does nothing: the ends are one from the first tween and one from this.
    late->Finish();
    EXPECT_EQ(value, 1);
    EXPECT_EQ(ends, 2);

    int coins = 0;
    // The amount is too large for a float, which would turn it into 123456792.
    Animate(thing, 3, 123456789, 1, std::function<void(int)>([&](int now) { coins = now; }), {.ease = Ease::InBack});
    Run(1.1f);
    EXPECT_EQ(coins, 123456789);             // it ends on the exact amount
}

}
