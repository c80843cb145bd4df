#include "park/Snowfall.h"

#include "engine/Art.h"
#include "engine/Camera.h"
#include "engine/Clock.h"

#include <cmath>

namespace {

constexpr float Cell = 4;                               // the sky repeats itself after so many units
constexpr int FlakesInCell = 7;
constexpr double FallsFor = 14;                         // seconds through one cell

// Evenly spread numbers from 0 to 1
float Spread(int number, float step)
{
    float value = float(number) * step;
    return value - std::floor(value);
}

}

void Snowfall::Woken()
{
    flake = Art::instance->Get("effects/dot");
}

void Snowfall::Draw(DrawList& list, const Transform& world, float alpha)
{
    if (!flake)
        return;
    double now = Clock::instance->Now();
    float strength = .6f + .25f * std::sin(float(std::fmod(now / 97, 1)) * 2 * Pi);
    Box view = Camera::instance->GetViewed();
    int left = int(std::floor(view.min.x / Cell)) - 1, right = int(std::floor(view.max.x / Cell)) + 1;
    int bottom = int(std::floor(view.min.y / Cell)) - 1, top = int(std::floor(view.max.y / Cell)) + 1;
    for (int i = 0; i < FlakesInCell; i++) {
        // Larger flakes are nearer and fall faster
        float near = Spread(i, .37f), size = .08f + .08f * near;
        double falls = now / FallsFor * (1 + .5 * near) + Spread(i, .618f);
        Vec2 flight{Spread(i, .755f) * Cell, Cell * float(1 - (falls - std::floor(falls)))};
        float scale = size / flake->Size().x;
        for (int column = left; column <= right; column++) {
            float own = Spread(column, .618f);          // so that the columns do not look alike
            for (int row = bottom; row <= top; row++) {
                Vec2 at{float(column) * Cell + flight.x, (float(row) + own) * Cell + flight.y};
                at.x += .25f * std::sin(at.y * 1.1f + own * 6);
                Transform place = world * Transform{scale, 0, 0, -scale, at.x, at.y};
                list.Add(*flake, place, Colour{1, 1, 1, alpha * strength * (.6f + .4f * near)});
            }
        }
    }
}
