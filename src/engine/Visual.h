#pragma once

#include "engine/Component.h"
#include "engine/DrawList.h"

// A component that draws. It is asked only while its node is on, in the order of layers, orders and the tree.
class Visual : public Component
{
public:
    bool shown = true;

    // `world` places the node's coordinates in the world; `alpha` is what the nodes above leave of it.
    virtual void Draw(DrawList& list, const Transform& world, float alpha) = 0;
};
