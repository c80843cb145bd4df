/*
 * Moves its node along the path with the time and starts over at the end. Tick advances the
 * distance, and Pass places the node and reports the marks between the old distance and the new.
 */
#include "park/LoopMover.h"

#include "engine/Node.h"
#include "state/HotSell.h"

#include <algorithm>

void LoopMover::Tick(float seconds)
{
    float before = way, length = path.GetLength();
    way += speed * (hurries ? HotSellSpeed() : 1) * seconds;
    Pass(before);
    // The stretch up to the end is reported before the distance is cut. On a path of 10, a step
    // from 9.8 to 10.3 first reports marks above 9.8, then goes on at .3. A path without length
    // would never leave this loop, hence the first condition.
    while (length > 0 && way >= length) {
        way -= length;
        // Marks count only if they lie beyond `before`, so a mark at 0 needs a start below 0.
        Pass(-1);                                       // reports the first point, and any that follow closely
    }
}

void LoopMover::Pass(float before)
{
    GetNode().SetWorldPosition(path.At(way));
    GetNode().sorting = On(layer, OrderAt(GetNode().GetWorldPosition().y));
    // The fade takes .3 units at either end: at .15 the mat is half visible.
    if (mat)
        mat->alpha = std::clamp(std::min(way, path.GetLength() - way) / .3f, 0.f, 1.f);
    const std::vector<float>& marks = path.GetMarks();
    for (size_t i = 0; i < marks.size(); i++)
        if (marks[i] > before && marks[i] <= way)
            reached.Raise(int(i));
}
