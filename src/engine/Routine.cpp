#include "engine/Routine.h"

#include "engine/Clock.h"

void Routine::Run::Continue()
{
    if (over)
        return;
    std::shared_ptr<Run> held = frame.promise().run;    // the frame may be destroyed
    inside = true;
    frame.resume();
    inside = false;
    if (stopped || frame.done())
        End();
}

// A routine that stops itself, or ends its own owner, goes on to its next wait and ends there.
void Routine::Run::Stop()
{
    stopped = true;
    if (!over && !inside)
        End();
}

void Routine::Run::End()
{
    std::shared_ptr<Run> held = frame.promise().run;
    over = true;
    frame.destroy();
    if (error)                                          // logged in the next frame, unless a waiting routine has taken it
        Clock::instance->Post([held] {
            if (held->error)
                LogException("a routine", held->error);
        });
    if (stopped) {
        next = nullptr;
        if (auto outer = waiter.lock())
            outer->Stop();
        return;
    }
    if (next)
        std::exchange(next, nullptr)();
}

Wait<> Arm(Routine routine)
{
    struct Link final : Bond
    {
        Link(Owner& keeper, std::shared_ptr<Routine::Run> run) : run(std::move(run)) { Tie(keeper); }
        void OwnerEnds() override
        {
            run->next = nullptr;
            run->Stop();
            delete this;
        }
        std::shared_ptr<Routine::Run> run;
    };
    Wait<> wait;
    if (routine.IsRunning()) {
        routine.run->next = wait.End();
        new Link(wait.Keeper(), routine.run);
    } else {
        wait.End()();
    }
    return wait;
}
