#pragma once

#include "engine/Signal.h"

#include <functional>
#include <type_traits>

// Holds events back for as long as it exists: a purchase changes coins, experience and a level, and a listener to any
// of these should find all of them done.
//
//     HeldEvents untilDone;
//     ... spend, raise the level, gain ...
//     HeldEvents::Tell(EventMgr::deviceUpgradeEvent, device);
//
// When the last one ends, the change of experience is raised first, then that of coins, then everything else in order.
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

    static void TellItemChange(int itemId);             // raised once, however often the amount changes

private:
    static void Add(std::function<void()> event);

    static inline int depth = 0;
};
