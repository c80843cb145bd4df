#include "engine/Touchable.h"

#include "engine/Node.h"

bool Touchable::Covers(Vec2 local) const
{
    Box box = GetNode().GetRectangle();
    return Box{box.min - Vec2{margin, margin}, box.max + Vec2{margin, margin}}.Contains(local);
}

// Inside when a line to the right crosses the outline an odd number of times.
bool TapArea::Covers(Vec2 p) const
{
    bool inside = false;
    for (size_t i = 0, j = outline.size() - 1; i < outline.size(); j = i++) {
        Vec2 a = outline[i], b = outline[j];
        if ((a.y > p.y) != (b.y > p.y) && p.x < (b.x - a.x) * (p.y - a.y) / (b.y - a.y) + a.x)
            inside = !inside;
    }
    return inside;
}
