#pragma once

#include "engine/Geometry.h"
#include "engine/Node.h"

#include <functional>
#include <memory>
#include <utility>

// The answer to a guest who wants to be served: how long it takes, and where the guest is meanwhile.
//
//     ServeReply reply = chairs.TryServe(chair, guest);
//     if (!reply)
//         co_return;                                   // no place now
//     co_await guest.Walk(reply.position);
//     co_await guest.BeServed(reply.duration, "sit_eat");
//     reply.complete();
//
// Completing frees the spot, then pays, once. A reply that is dropped unfinished frees its spot unpaid.
class ServeReply
{
public:
    ServeReply() = default;                             // the guest can't be served now

    // The place is free again when `spot`, for example the hold of a Spot, is gone.
    ServeReply(float duration, Vec2 position, std::shared_ptr<void> spot, std::function<void()> pay = nullptr)
        : duration(duration), position(position), accepted(true), spot(std::move(spot)), pay(std::move(pay))
    {
    }

    ServeReply(ServeReply&&) = default;
    ServeReply& operator=(ServeReply&&) = default;

    explicit operator bool() const { return accepted; }

    void complete()
    {
        auto settle = std::exchange(pay, nullptr);      // paying may start the next service
        spot.reset();
        if (settle)
            settle();
    }

    float duration = 0;
    Vec2 position;
    Ref<Node> seat;                                     // what carries the guest, if anything does

private:
    bool accepted = false;
    std::shared_ptr<void> spot;
    std::function<void()> pay;
};
