/*
 * Serves the front guest of a queue by a check once a second; a shared handle in the reply marks
 * the counter as busy and, when it goes, takes the guest out of the line.
 */
#include "park/ServiceLine.h"

#include "engine/Clock.h"

ServiceLine::ServiceLine(const MapQueue& places, Call pay)
    : queue(SlotsOf(places)), pay(std::move(pay))
{
    Clock::instance->Every(*this, 1, [this] { ServeFirst(); });
}

void ServiceLine::ServeFirst()
{
    Queued first = queue.GetFirstObj();
    if (IsServing() || !first || !first->GetGuest() || (mayServe && !mayServe()) || !first->IsInPlace())
        return;
    Guest& guest = *first->GetGuest();
    // Frees no memory itself: its deleter makes the guest leave the queue. Since `serving` only
    // watches it, the counter stays busy until the reply lets go of it.
    std::shared_ptr<void> place(first.get(), [line = Ref(&queue), first](void*) {
        if (line)
            line->Leave(*first);
    });
    serving = place;
    if (begins)
        begins(guest);
    first->BeCalled({duration, queue.GetFirstPointPos(), std::move(place), [this, &guest] { pay(guest); }});
}

ServiceLine* PickShortest(const std::vector<Owned<ServiceLine>>& lines)
{
    ServiceLine* best = nullptr;
    for (auto& line : lines)
        if (line->CanEnterLine() && (!best || line->GetCount() < best->GetCount()))
            best = line.get();
    return best;
}

std::vector<Vec2> SlotsOf(const MapQueue& queue)
{
    std::vector<Vec2> slots;
    for (int i = 0; i < queue.count; i++)
        slots.push_back(queue.At(i));
    return slots;
}
