#pragma once

#include "engine/Log.h"
#include "engine/Owner.h"

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <tuple>
#include <type_traits>
#include <utility>
#include <variant>

// Routines: code that takes time, written from top to bottom.
//
//     Routine Greet(Guest& guest)
//     {
//         co_await guest.Walk(door);
//         co_await Seconds(2);
//         guest.Say("Lovely!");
//     }
//
// A routine belongs to its first parameter, or to the object whose member it is, and ends with it: its frame is
// destroyed, and so is whatever it was waiting for. Guards in local variables put things back on every way out. It runs
// at once up to its first wait, and goes on inside the event that it waits for. Something that ends with an owner of its
// own, such as the tween of a destroyed node, is never over: a routine that awaits it waits until the routine's owner ends.
//
// Parameters are copied into the frame, but not what references refer to: pass by value what may be gone by then. A
// capturing lambda cannot be a routine.
//
// GCC 12 destroys some values inside a co_await expression twice: objects chosen with ?: and lists in braces. If they
// have something to destroy, put them in a variable first.

class Routine;

// Something that will happen and can be awaited, once. It arms when it is made, so make it before the action that
// brings it about, and await it afterwards. Destroying it calls it off.
template <class T = void>
class Wait
{
    struct State;

public:
    using Value = std::conditional_t<std::is_void_v<T>, std::monostate, T>;

    // Ends the wait. Whatever calls it must belong to Keeper().
    class Finisher
    {
    public:
        void operator()(Value value = {}) const { state->Finish(std::move(value)); }

    private:
        friend class Wait;
        explicit Finisher(State* state) : state(state) {}
        State* state;
    };

    Wait() : state(MakeOwned<State>()) {}
    Owner& Keeper() const { return *state; }        // owns the subscription, tween or call that ends the wait
    Finisher End() const { return Finisher(state.get()); }
    bool IsOver() const { return state->value.has_value(); }

    // Calls back instead of resuming a routine; at once if the wait is over already.
    void Then(std::function<void()> next)
    {
        if (IsOver())
            next();
        else
            state->next = std::move(next);
    }

    // The value is there once the wait is over.
    Value Take() { return std::move(*state->value); }

    bool await_ready() const { return IsOver(); }
    template <class P> void await_suspend(std::coroutine_handle<P> handle);
    T await_resume()
    {
        if constexpr (!std::is_void_v<T>)
            return Take();
    }

private:
    struct State : Owner
    {
        void Finish(Value result)
        {
            if (value)
                return;
            value = std::move(result);
            if (next)
                std::exchange(next, nullptr)();     // may destroy this state
        }

        std::optional<Value> value;
        std::function<void()> next;
    };

    Owned<State> state;
};

class [[maybe_unused]] Routine
{
public:
    struct promise_type;

    Routine() = default;

    bool IsRunning() const { return run && !run->over; }
    void Stop() const { if (run) run->Stop(); }

    auto operator co_await() const;

private:
    template <class T> friend class Wait;
    friend Wait<> Arm(Routine routine);

    // The state of a run, which outlives its frame.
    struct Run
    {
        void Continue();
        void Stop();
        void End();

        std::coroutine_handle<promise_type> frame;
        bool inside = false, stopped = false, over = false;
        std::exception_ptr error;
        std::function<void()> next;                 // continues whatever waits for it
        std::weak_ptr<Run> waiter;                  // the routine that waits for it, if any: stopped with this one
    };

    explicit Routine(std::shared_ptr<Run> run) : run(std::move(run)) {}

    std::shared_ptr<Run> run;
};

struct Routine::promise_type : Bond
{
    template <class T, class... A>
    explicit promise_type(T& owner, A&&...)
    {
        static_assert(std::is_base_of_v<Owner, std::remove_reference_t<T>>,
                      "a routine needs an owner: its first parameter, by reference");
        run->frame = std::coroutine_handle<promise_type>::from_promise(*this);
        Tie(owner);
    }

    // The first step runs like all others, inside Continue, which may destroy the frame.
    struct FirstStep : std::suspend_always
    {
        void await_suspend(std::coroutine_handle<promise_type> frame) const
        {
            std::shared_ptr<Run> run = frame.promise().run;
            run->Continue();
        }
    };

    Routine get_return_object() { return Routine(run); }
    FirstStep initial_suspend() { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { run->error = std::current_exception(); }
    void OwnerEnds() override { std::shared_ptr<Run>(run)->Stop(); }

    std::shared_ptr<Run> run = std::make_shared<Run>();
};

// Waiting for a routine: what it throws is thrown here, and when the wait is called off, the routine stops. It can
// have only one waiter at a time.
inline auto Routine::operator co_await() const
{
    struct Awaiter
    {
        explicit Awaiter(std::shared_ptr<Run> run) : run(std::move(run)) {}
        Awaiter(Awaiter&&) = default;
        ~Awaiter()
        {
            if (!run || !waiting || run->over)
                return;
            run->next = nullptr;
            run->waiter.reset();
            run->Stop();
        }

        bool await_ready() const { return !run || run->over; }
        void await_suspend(std::coroutine_handle<promise_type> handle)
        {
            waiting = true;
            Run* outer = handle.promise().run.get();
            run->waiter = handle.promise().run;
            run->next = [outer] { outer->Continue(); };
        }
        void await_resume() const
        {
            if (run && run->error)
                std::rethrow_exception(std::exchange(run->error, nullptr));
        }

        std::shared_ptr<Run> run;
        bool waiting = false;
    };
    return Awaiter(run);
}

template <class T>
template <class P>
void Wait<T>::await_suspend(std::coroutine_handle<P> handle)
{
    Routine::Run* run = handle.promise().run.get();
    state->next = [run] { run->Continue(); };
}

// What All and First accept: waits, routines, tweens.
template <class T>
Wait<T> Arm(Wait<T> wait) { return wait; }
Wait<> Arm(Routine routine);                            // calling off the wait stops the routine

// Waits that belong to another wait, and are called off with it.
template <class... W>
class Together final : Bond
{
public:
    Together(Owner& keeper, W... waits) : waits(std::move(waits)...) { Tie(keeper); }

    // Calls `next` with the number of each wait that ends.
    template <class F>
    void Each(F next)
    {
        std::apply([&](auto&... wait) {
            int count = 0;
            (wait.Then([next, index = count++] { next(index); }), ...);
        }, waits);
    }

private:
    void OwnerEnds() override { delete this; }
    std::tuple<W...> waits;
};

// Over when all of them are.
template <class... W>
Wait<> All(W... things)
{
    Wait<> result;
    auto* parts = new Together(result.Keeper(), Arm(std::move(things))...);
    parts->Each([open = std::make_shared<int>(sizeof...(W)), end = result.End()](int) {
        if (--*open == 0)
            end();
    });
    return result;
}

// Over with the first of them; returns which one it was, counted from 0. The others are called off.
template <class... W>
Wait<int> First(W... things)
{
    Wait<int> result;
    auto* parts = new Together(result.Keeper(), Arm(std::move(things))...);
    parts->Each([end = result.End()](int index) { end(index); });
    return result;
}
