/*
 * Drives a park visitor from its start to its stop and later away, and opens it to taps once it
 * stands; subclasses follow the movement through SetMoving.
 */
#include "events/SceneVisitor.h"

#include "core/Layers.h"
#include "engine/Moves.h"

// click is declared before area and so is initialised first; that is why it adds the TapArea and
// area then looks it up.
SceneVisitor::SceneVisitor(Node& node, const Way& way, const Box& tapped)
    : click(node.Add<TapArea>(tapped).click)
    , area(*node.Get<TapArea>())
    , way(way)
{
    area.takes = false;
    node.position = way.from;
}

Routine SceneVisitor::Come(bool isAtOnce)
{
    if (isAtOnce) {
        GetNode().position = way.stop;
        Sort();
        SetMoving(false);
    } else {
        co_await Move(way.stop, Ease::OutSine);
    }
    area.takes = true;
}

Routine SceneVisitor::Leave()
{
    area.takes = false;
    co_await Move(way.leave, Ease::InSine);
    GetNode().Destroy();
}

Routine SceneVisitor::Move(Vec2 to, Ease ease)
{
    SetMoving(true);
    TweenPtr ride = MoveAtSpeed(GetNode(), to, way.speed, {.ease = ease});
    ride->step = [this] { Sort(); };
    co_await ride;
    SetMoving(false);
}

// What stands lower is in front.
void SceneVisitor::Sort() { GetNode().sorting->order = OrderAt(GetNode().position.y - .7f); }
