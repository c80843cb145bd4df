#include "engine/Slide.h"

#include <algorithm>
#include <cmath>
#include <utility>

void Slide::Hold()
{
    isHeld = true;
    isFree = false;
    pulledTime = 0;
    Stop();
}

// A slow fade ends in a long creep, during which a finger means to press what it hits, not to stop the movement.
bool Slide::IsGliding() const
{
    return isFree && std::abs(speed) > 300 / fade * unit;
}

// Past an end, the content follows the finger less and less, and never further than `give`.
float Slide::Move(float place, float way)
{
    constexpr float Softness = .4f, Furthest = .98f;
    float end = std::clamp(place, min, max), past = std::min(std::abs(place - end) / give, Furthest);
    float pull = end + std::copysign(-give / Softness * std::log(1 - past), place - end) + way;
    end = std::clamp(pull, min, max);
    pulledLast += way;
    return end + std::copysign(give * (1 - std::exp(-Softness * std::abs(pull - end) / give)), pull - end);
}

float Slide::Tick(float place, float seconds)
{
    constexpr float PushFade = 20, PullFade = 25, Spring = 20;    // per second
    float way = std::exchange(pulledLast, 0.f);
    if (owed != 0) {
        float step = std::abs(owed) < .1f * unit ? owed : owed * (1 - std::exp(-PushFade * seconds));
        owed -= step;
        place = Move(place, step);
        pulledLast = 0;
    }
    if (!isFree) {                                      // also in the frame in which the finger lets go
        if (isHeld || way != 0) {
            float left = std::exp(-PullFade * seconds);
            pulled = pulled * left + way;
            pulledTime = pulledTime * left + seconds;
            speed = pulled / pulledTime;
        }
        isFree = !isHeld;
        return place;
    }
    float end = std::clamp(place, min, max), past = place - end;
    if (past == 0) {
        float left = std::exp(-fade * seconds);
        place += speed * (1 - left) / fade;
        speed = std::abs(speed) < 5 * unit ? 0 : speed * left;
    } else if (std::abs(past) < .5f * unit && std::abs(speed) < 20 * unit) {
        place = end;
        speed = 0;
    } else {                                            // comes back without swinging past the end
        float left = std::exp(-Spring * seconds), pull = speed + Spring * past;
        place = end + (past + pull * seconds) * left;
        speed = (speed - Spring * pull * seconds) * left;
    }
    return std::clamp(place, min - give, max + give);
}
