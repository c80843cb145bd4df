/*
 * Computes each easing curve directly from the time fraction, without state.
 */
#include "engine/Ease.h"

#include "engine/Geometry.h"

#include <cmath>

float Eased(Ease ease, float t)
{
    constexpr float Overshoot = 1.70158f;
    // InExpo, for one, would otherwise start at 2^-10 rather than 0.
    if (t == 0 || t == 1)                               // exact at both ends
        return t;
    // Out curves are In curves run backwards, hence written with the remaining time.
    float u = 1 - t;
    switch (ease) {
    case Ease::Linear: return t;
    case Ease::InSine: return 1 - std::cos(t * Pi / 2);
    case Ease::OutSine: return std::sin(t * Pi / 2);
    case Ease::InOutSine: return (1 - std::cos(t * Pi)) / 2;
    case Ease::InQuad: return t * t;
    case Ease::OutQuad: return 1 - u * u;
    // Both halves give .5 at the middle, so the curve has no jump.
    case Ease::InOutQuad: return t < .5f ? 2 * t * t : 1 - 2 * u * u;
    case Ease::OutCubic: return 1 - u * u * u;
    case Ease::OutQuart: return 1 - u * u * u * u;
    case Ease::OutQuint: return 1 - u * u * u * u * u;
    case Ease::InExpo: return std::pow(2.f, 10 * (t - 1));
    case Ease::OutCirc: return std::sqrt(1 - u * u);
    case Ease::InBack: return t * t * ((Overshoot + 1) * t - Overshoot);
    case Ease::OutBack: return 1 - u * u * ((Overshoot + 1) * u - Overshoot);
    }
    return t;
}
