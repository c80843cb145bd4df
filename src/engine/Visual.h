#pragma once

#include "engine/DrawList.h"
#include "engine/Node.h"

// A component that draws. It shows only while its node is on, sorted by layer, order and place in the tree.
class Visual : public Component
{
public:
    bool shown = true;

    // `world` places the node's coordinates in the world; `alpha` is that of the node and all above it, multiplied.
    virtual void Draw(DrawList& list, const Transform& world, float alpha) = 0;

    // Where it draws, in the coordinates of its node
    virtual Box GetSeen() { return GetNode().GetRectangle(); }

    // The node went on or off, alone or with what is above it. Not called for a node that is on from the start.
    virtual void Switched(bool on) { (void)on; }
};
