#pragma once

#include "engine/Node.h"

// Shows a subtree on a higher layer for as long as it exists, in its own place. Several may lift the same one: the
// latest that still exists holds it.
class Lift
{
public:
    Lift() = default;                                   // holds nothing
    Lift(Node& node, Sorting to);
    Lift(Lift&& other) noexcept;
    Lift& operator=(Lift&& other) noexcept;
    ~Lift() { Release(); }

    void Release();

private:
    Ref<Node> node;
    int number = 0;
};
