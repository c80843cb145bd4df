/*
 * Moves a pen over the children from the upper left, with y growing downwards, and records the
 * farthest right and lower edges. These then give the node its size. Inner layouts run first,
 * because their size decides where the next child goes.
 */
#include "engine/Layout.h"

#include "engine/Node.h"

#include <algorithm>

void Layout::Arrange()
{
    if (!works)
        return;
    Node& node = GetNode();
    Vec2 at{options.left, options.top}, reach;
    float inside = node.GetSize().x - options.left - options.right;
    int count = 0;
    auto hasPlace = [](const Node& child) { return child.IsOn() && !child.ignoresLayout && !child.IsDestroyed(); };
    for (auto& child : node.GetChildren()) {
        if (!hasPlace(*child))
            continue;
        if (auto inner = child->Get<Layout>())
            inner->Arrange();
        if (options.widens)
            child->size.x = inside;
        child->anchorMin = child->anchorMax = {0, 1};
        Vec2 size = child->size;                        // its scale doesn't count: a bouncing child moves no others
        // At (10, 20), a child of 100 by 40 with its pivot in the middle goes to (60, -40).
        child->position = {at.x + size.x * child->pivot.x, -(at.y + size.y * (1 - child->pivot.y))};
        reach = {std::max(reach.x, at.x + size.x), std::max(reach.y, at.y + size.y)};
        count++;
        if (options.direction == Right || (options.direction == Grid && count % options.columns != 0))
            at.x += size.x + options.space.x;
        else
            at = {options.left, at.y + size.y + options.space.y};
    }
    if (options.centres) {
        // The pen has already passed one space too many, so it is added back: one child of 100 in
        // 320 with spaces of 10 moves by (320 + 10 - 110) / 2 = 110.
        float aside = (options.left + inside + options.space.x - at.x) / 2;
        auto child = node.GetChildren().rbegin();
        for (int rest = count % options.columns; rest > 0; ++child)
            if (hasPlace(**child)) {
                (*child)->position.x += aside;
                rest--;
            }
    }
    if (!options.fits)
        return;
    Vec2 size = reach + Vec2{options.right, options.bottom};
    if (options.widens || options.direction != Right)   // the node keeps a width that it was given
        size.x = std::max(node.GetSize().x, size.x);
    // Without children reach is zero and lacks the top margin.
    if (count == 0)
        size.y = options.top + options.bottom;
    node.SetSize(size);
}
