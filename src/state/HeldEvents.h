#pragma once

#include "engine/Signal.h"

#include <functional>
#include <type_traits>

// While one exists, what happens is not told yet: a purchase changes coins, experience and a level, and whoever hears
// of one of them finds all of it done.
//
//     HeldEvents untilDone;
//     ... spend, raise the level, gain ...
//     HeldEvents::Tell(EventMgr::deviceUpgradeEvent, device);
//
// When the last one ends, experience is told first, then coins, then everything else in its order.
class HeldEvents
{
public:
    HeldEvents() { depth++; }
    HeldEvents(const HeldEvents&) = delete;
    ~HeldEvents();

    template <class... A>
    static void Tell(const Signal<A...>& signal, std::type_identity_t<A>... values)
    {
        Add([&signal, values...] { signal.Raise(values...); });
    }

    static void TellItemChange(int itemId);             // once, however often it changes

private:
    static void Add(std::function<void()> event);

    static inline int depth = 0;
};
