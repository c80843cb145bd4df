#include "kit/Flight.h"

TweenPtr Fly(Node& node, Vec2 to, float seconds, Vec2 bend, TweenOptions options)
{
    auto from = std::make_shared<Vec2>();
    return StartTween(node, seconds, std::move(options),
        [=, &node](float t) { node.position = Lerp(*from, to, t) + bend * (4 * t * (1 - t)); },
        [=, &node] { *from = node.position; }, Ease::OutQuad);
}

Vec2 Aside(Vec2 way, float share) { return Vec2{-way.y, way.x} * share; }
