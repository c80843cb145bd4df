#pragma once

#include "core/Layers.h"

#include <memory>

// What lies over what within the interface. Things of the park that are lifted keep their order among each other, so
// they need room.
namespace UIOrder
{
    constexpr int Page = 0, TopBar = 1, Park = 10000, OverPark = 20000, Toasts = 30000, Lock = 40000;
    constexpr int Tutorial = 50000, Explained = 100000, OverExplained = 150000, Story = 200000;
}

// Shows a subtree on a higher layer for as long as it exists, in its own place. Several may lift the same one: the
// latest that still exists holds it.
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
    std::shared_ptr<int> ground;                        // whose order is 0 up there
    int number = 0;
};
