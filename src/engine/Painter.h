#pragma once

#include "engine/DrawList.h"
#include "engine/Node.h"

// Walks a tree of nodes and hands down places, layers, clipping and alpha. Drawing and tapping both use it, so that what
// is seen in front is also what is hit.
class Painter
{
public:
    struct State
    {
        Transform world;
        Vec2 size, pivot;                               // of the node, for those below it
        Sorting sorting;
        const Sorting* lift = nullptr;
        float alpha = 1;
        bool takesTaps = true, isClipped = false;
        Box clip;                                       // in the world

        Sorting GetSorting() const { return lift ? Sorting{lift->layer, lift->order + sorting.order} : sorting; }
    };

    // Calls visit(node, state) for every node that is on; returning false skips what is below it. A node with a `reach`
    // is skipped with all below it when visit.Reaches returns false for the part of the world that they keep to.
    template <class V>
    static void Walk(Node& node, const State& above, V& visit)
    {
        if (!node.on)
            return;
        Transform world = above.world * node.GetLocal(above.size, above.pivot);
        if (node.reach > 0) {
            float side = 2 * node.reach * (std::abs(world.c) + std::abs(world.d));
            if (!visit.Reaches(Box::Around({world.x, world.y}, {side, side})))
                return;
        }

        State state = above;
        state.world = world;
        state.size = above.size == Vec2() ? node.size : node.size + above.size * (node.anchorMax - node.anchorMin);
        state.pivot = node.pivot;
        state.alpha *= node.alpha;
        state.takesTaps &= node.takesTaps;
        if (node.sorting)
            state.sorting = *node.sorting;
        if (node.lift)
            state.lift = &*node.lift, state.isClipped = false;
        if (node.clips) {
            Box own = state.world * Box{-(state.size * state.pivot), state.size * (Vec2{1, 1} - state.pivot)};
            state.clip = state.isClipped ? own.Cut(state.clip) : own;
            state.isClipped = true;
        }
        if (!visit(node, state))
            return;
        for (auto& child : node.children)
            Walk(*child, state, visit);
    }

    // Adds all that is in view, on top of what the list holds.
    static void Paint(Node& root, DrawList& list);

private:
    struct Drawing;
};
