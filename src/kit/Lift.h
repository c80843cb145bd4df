#pragma once

#include "core/Layers.h"

#include <memory>

// What lies over what in the interface. Things lifted out of the park keep their order among themselves, so they need
// room between these numbers.
namespace UIOrder
{
    constexpr int Page = 0, TopBar = 1, Park = 10000, OverPark = 20000, Toasts = 30000, Lock = 40000;
    constexpr int Tutorial = 50000, Explained = 100000, OverExplained = 150000, Story = 200000;
}

// Shows a subtree on a higher layer, without moving it, for as long as the Lift exists. Several Lifts may hold the same
// subtree: the latest that still exists decides.
class Lift
{
public:
    Lift() = default;                                   // holds nothing
    Lift(Node& node, int order);                        // to a UIOrder
    Lift(Lift&& other) noexcept;
    Lift& operator=(Lift&& other) noexcept;
    ~Lift() { Release(); }

    void Release();

private:
    Ref<Node> node;
    std::shared_ptr<int> ground;                        // the order in the park that counts as 0 up there
    int number = 0;
};
