/*
 * Flies one star over the canvas in a coroutine that destroys the star before it ends, so a caller
 * who awaits it can react to the landing. Both ways build the same star with its trail; they
 * differ in size and path.
 */
#include "ui/PraiseStar.h"

#include "engine/Moves.h"
#include "engine/Particles.h"
#include "ui/Motions.h"
#include "ui/Place.h"

#include <cmath>

namespace {

const ParticleStyle Trail = {
    .pictures = {"effects/spark", "effects/star"}, .rate = 45, .life = {.4f, .8f}, .speed = {.1f, .5f},
    .area = {.2f, .2f}, .gravity = {0, -.8f}, .size = {.35f, .7f}, .sizes = {1, .8f, 0}, .turn = {0, 90}, .spin = {-90, 90},
    .colours = {Colour::Hex(0xfff3b0), Colour::Hex(0xffc531)}};

Node& AddStar(Node& canvas, Vec2 at, float size)
{
    Node& star = canvas.AddChild("star");
    star.position = at;
    star.takesTaps = false;
    Node& trail = star.AddChild("trail");
    trail.scale = {100, 100};
    trail.Add<Particles>(Trail).SetSpace(&canvas);
    PutPicture(star, "star", {}, size);
    return star;
}

}

Routine FlyPraiseStar(Node& canvas, Vec2 from, Vec2 to, bool isNewStar)
{
    if (!isNewStar) {
        Node& star = AddStar(canvas, from, 62);
        co_await MoveLocalTo(star, to, 1, {.ease = Ease::OutQuad});
        star.Destroy();
        co_return;
    }
    Node& star = AddStar(canvas, {}, 190);
    Pop(star);
    co_await Seconds(.8f);
    // Not awaited, so the star shrinks during its flight, which takes the same .73 seconds.
    ScaleTo(star, .35f, .73f);
    // Control point of a quadratic curve from the canvas's origin; `from` plays no part here. For
    // `to` {100, 400} it is {50, 600}, and at t = .5 the star is at {50, 400}.
    Vec2 top{to.x / 2, to.y + std::abs(to.y) / 2};       // of the curve
    co_await Animate<float>(star, 0, 1, .73f, [&star, top, to](float t) {
        star.position = Lerp(top * t, Lerp(top, to, t), t);
    }, {.ease = Ease::OutSine});
    star.Destroy();
}
