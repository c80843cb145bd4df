#pragma once

#include "engine/DrawList.h"
#include "engine/Node.h"

// A component that draws. It is asked only while its node is on, in the order of layers, orders and the tree.
class Visual : public Component
{
public:
    bool shown = true;

    // `world` places the node's coordinates in the world; `alpha` is what the nodes above leave of it.
    virtual void Draw(DrawList& list, const Transform& world, float alpha) = 0;

    // Where it draws, in the coordinates of its node
    virtual Box GetSeen() { return GetNode().GetRectangle(); }

    // The node went on or off, alone or with what is above it. Not called for a node that is made on.
    virtual void Switched(bool on) { (void)on; }
};
