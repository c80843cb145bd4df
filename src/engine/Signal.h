#pragma once

#include "engine/Log.h"
#include "engine/Owner.h"

#include <algorithm>
#include <functional>
#include <memory>
#include <vector>

// One listener of a signal. It ends with its owner, or earlier with Stop. Copies refer to the same listener.
class Subscription
{
public:
    void Stop()
    {
        if (auto entry = listener.lock())
            entry->Leave();
        listener.reset();
    }

private:
    template <class... A> friend class Signal;

    struct Entry : Bond
    {
        explicit Entry(Owner& owner) { Tie(owner); }
        void Leave() { Untie(); active = false; }
        void OwnerEnds() override { active = false; }

        bool active = true;
    };

    explicit Subscription(const std::shared_ptr<Entry>& entry) : listener(entry) {}
    std::weak_ptr<Entry> listener;

public:
    Subscription() = default;
};

// An event: interested code adds a function, the code that causes it calls Raise.
//
// Listeners run at once, in the order in which they were added, before Raise returns. They may add, remove and raise
// again meanwhile: one that is removed before its turn is not called, one that is added is called from the next Raise on.
// A listener that throws is logged and does not keep the others from being called.
template <class... A>
class Signal
{
public:
    using Listener = std::function<void(A...)>;

    Signal() = default;
    Signal(const Signal&) = delete;
    Signal& operator=(const Signal&) = delete;

    Subscription Add(Owner& owner, Listener call)
    {
        auto entry = std::make_shared<Entry>(owner, std::move(call));
        if (!list)
            list = std::make_shared<List>();
        list->Tidy();
        list->entries.push_back(entry);
        return Subscription(entry);
    }

    void RemoveAll()
    {
        if (!list)
            return;
        for (auto& entry : list->entries)
            entry->Leave();
    }

    void Raise(A... values) const
    {
        if (!list)
            return;
        std::shared_ptr<List> held = list;              // a listener may destroy the signal
        held->raising++;
        size_t count = held->entries.size();
        for (size_t i = 0; i < count; i++) {
            std::shared_ptr<Entry> entry = held->entries[i];
            if (entry->active)
                Guarded("a listener", [&] { entry->call(values...); });
        }
        held->raising--;
        held->Tidy();                                   // Add can't do it for listeners that are only added during Raise
    }

    bool HasListeners() const
    {
        return list && std::ranges::any_of(list->entries, [](auto& entry) { return entry->active; });
    }

private:
    struct Entry final : Subscription::Entry
    {
        Entry(Owner& owner, Listener call) : Subscription::Entry(owner), call(std::move(call)) {}
        Listener call;
    };

    struct List
    {
        void Tidy()
        {
            if (raising || entries.size() < tidyAt)
                return;
            std::erase_if(entries, [](auto& entry) { return !entry->active; });
            tidyAt = std::max<size_t>(8, entries.size() * 2);
        }

        std::vector<std::shared_ptr<Entry>> entries;
        size_t tidyAt = 8;
        int raising = 0;
    };

    std::shared_ptr<List> list;                         // made with the first listener
};
