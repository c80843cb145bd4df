#include "park/LoopMover.h"

#include "engine/Node.h"
#include "state/HotSell.h"

void LoopMover::Tick(float seconds)
{
    const std::vector<float>& marks = path.GetMarks();
    float before = way;
    way += speed * HotSellSpeed() * seconds;
    bool ends = way >= path.GetLength();
    GetNode().SetWorldPosition(path.At(way));
    GetNode().sorting = On(layer, OrderAt(GetNode().GetWorldPosition().y));
    for (size_t i = 0; i < marks.size(); i++)
        if (marks[i] > before && marks[i] <= way)
            reached.Raise(int(i));
    if (!ends)
        return;
    way -= path.GetLength();
    GetNode().SetWorldPosition(path.At(way));
    reached.Raise(0);
}
