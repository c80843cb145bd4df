#include "park/LiveSprite.h"

#include "engine/Clock.h"
#include "engine/Node.h"

#include <algorithm>
#include <cmath>
#include <cstdint>

namespace {

constexpr float SkyLeft = -22, SkyWidth = 48;           // a little more than the map
constexpr float Beam = 1.86f;                           // height of a swing's beam above its foot

float Remainder(double value, float by)
{
    return float(value - std::floor(value / by) * by);
}

// Swings from -1 to 1 and back; things that are a few steps apart differ by a quarter of a swing. Two parabolas are
// cheaper than a sine, and there are hundreds of firs.
float Swing(const Transform& place, float seconds)
{
    double turns = Clock::instance->Now() / seconds + double(place.x * .207f + place.y * .143f) + 64;
    float part = float(turns - double(int64_t(turns))) - .5f;
    return part * (8 - 16 * std::abs(part));
}

// Applies `move` around a point, and `world` after it.
Transform Around(const Transform& world, Vec2 point, const Transform& move)
{
    return world * Transform{1, 0, 0, 1, point.x, point.y} * move * Transform{1, 0, 0, 1, -point.x, -point.y};
}

}

void LiveSprite::ShowNumber(int number)
{
    std::string next = GetName();
    next.back() = char('0' + number);
    if (next != GetName())
        Set(next);
}

// The front is to the lower left. Seen from above, ropes look longer when they swing there, and shorter at the back.
Transform LiveSprite::Hang() const
{
    float angle = (swung + 1.5f * Swing(GetNode().GetWorld(), 3.3f)) * Degree;
    float forth = std::sin(angle), length = std::cos(angle) + forth / 2;
    return Around({}, {0, Beam}, {1 + forth / 2, (length - 1) / 2, forth, length, 0, 0});
}

void LiveSprite::Draw(DrawList& list, const Transform& world, float alpha)
{
    Transform place = world;
    switch (motion) {
    case Motion::Still:
    case Motion::Drives:                                // a LoopMover moves the whole object
        break;
    case Motion::Waves:
        if (!GetPicture())
            return;
        place = Around(world, {GetPicture()->area.min.x / 100, 0},
                       {.93f + .07f * Swing(world, 1.3f), .16f * Swing(world, 1.9f), 0, 1, 0, 0});
        break;
    case Motion::Bobs:
        place = world * Transform::Place(Vec2{Swing(world, 3.1f), Swing(world, 2.3f)} * .02f, 2 * Swing(world, 3.7f),
                                         {1, 1});
        break;
    case Motion::Sways:                                 // its foot stays where it is
        place.c += .018f * Swing(world, 5.3f) * world.a;
        break;
    case Motion::Glows:
        alpha *= .7f + .3f * Swing(world, 4.1f);
        break;
    case Motion::Glints: {
        float light = Swing(world, 3.7f) * 3 - 2;
        if (light <= 0)
            return;
        place = world * Transform::Place({}, 0, {light, light});
        break;
    }
    case Motion::Breathes:
        place = world * Transform::Place({}, 0, {1, 1 + .025f * Swing(world, 2.9f)});
        break;
    case Motion::Hops:
        place.y += std::max(0.f, Swing(world, 3.1f) * 5 - 4) * .16f;
        break;
    case Motion::Hangs:
        place = world * Hang();
        break;
    case Motion::Flickers:
        ShowNumber(int(Clock::instance->Now() * 8) % 4);
        break;
    case Motion::Blinks:
        ShowNumber(int(Clock::instance->Now() * 2) % 2 + 1);
        break;
    case Motion::Drifts:
        place.x = SkyLeft + Remainder(world.x - SkyLeft + Clock::instance->Now() * .06, SkyWidth);
        break;
    }
    Sprite::Draw(list, place, alpha);
}
