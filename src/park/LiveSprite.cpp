#include "park/LiveSprite.h"

#include "engine/Clock.h"

#include <cmath>

namespace {

constexpr float SkyLeft = -22, SkyWidth = 48;           // a little more than the map

float Remainder(double value, float by)
{
    return float(value - std::floor(value / by) * by);
}

// A quarter turn between things that are a few steps apart
float Swing(const Transform& place, float seconds)
{
    return std::sin(Remainder(Clock::instance->Now(), seconds) / seconds * 6.2831853f + place.x * 1.3f + place.y * .9f);
}

// Lies `move` under the transform, around a point.
Transform Around(const Transform& world, Vec2 point, const Transform& move)
{
    return world * Transform{1, 0, 0, 1, point.x, point.y} * move * Transform{1, 0, 0, 1, -point.x, -point.y};
}

}

void LiveSprite::Draw(DrawList& list, const Transform& world, float alpha)
{
    Transform place = world;
    switch (motion) {
    case Motion::Still:
        break;
    case Motion::Waves:
        place = Around(world, hinge, {.93f + .07f * Swing(world, 1.3f), .16f * Swing(world, 1.9f), 0, 1, 0, 0});
        break;
    case Motion::Bobs:
        place = world * Transform::Place(Vec2{Swing(world, 3.1f), Swing(world, 2.3f)} * .02f, 2 * Swing(world, 3.7f), {1, 1});
        break;
    case Motion::Glows:
        alpha *= .84f + .16f * Swing(world, 4.1f);
        break;
    case Motion::Flickers: {
        std::string next = GetName();
        next.back() = char('0' + int(Clock::instance->Now() * 8) % 4);
        if (next != GetName())
            Set(next);
        break;
    }
    case Motion::Drifts:
        place.x = SkyLeft + Remainder(world.x - SkyLeft + Clock::instance->Now() * .06, SkyWidth);
        break;
    }
    Sprite::Draw(list, place, alpha);
}
