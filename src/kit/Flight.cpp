/*
 * Flies a node by blending start and target and adding the bend scaled by 4t(1 - t), which is 0 at
 * both ends and 1 halfway.
 */
#include "kit/Flight.h"

namespace {

// A short run-up, then ever faster
float Thrown(float t)
{
    const float RunUp = .15f, Back = -.04f;
    // Both branches give Back at t = RunUp, so the node doesn't jump there.
    return t < RunUp ? Lerp(0.f, Back, Eased(Ease::OutQuad, t / RunUp))
                     : Lerp(Back, 1.f, Eased(Ease::InQuad, (t - RunUp) / (1 - RunUp)));
}

}

TweenPtr Fly(Node& node, Vec2 to, float seconds, Vec2 bend, TweenOptions options)
{
    auto from = std::make_shared<Vec2>();
    bool isThrown = !options.ease;
    return StartTween(node, seconds, options,
        [=, &node](float way) {
            float t = isThrown ? Thrown(way) : way;
            node.position = Lerp(*from, to, t) + bend * (4 * t * (1 - t));
        },
        [=, &node] { *from = node.position; });
}

Vec2 Aside(Vec2 way, float share) { return Vec2{-way.y, way.x} * share; }
