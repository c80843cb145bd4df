#include "guests/Crowd.h"

#include "engine/Clock.h"
#include "walkers/Guest.h"

#include <algorithm>
#include <cmath>

void Crowd::Woken()
{
    Clock::instance->Every(*this, .1f, [this] { KeepDistance(); });
}

void Crowd::KeepDistance()
{
    constexpr float Near = .8f, Side = .4f, Touch = .5f;        // ahead, to each side, and all round
    constexpr float Step = .4f, Push = 1, Slowest = .2f;        // units per second to the side, and the slowest pace
    struct Somebody { Guest* guest; Vec2 place, way; float pace = 1, aside = 0; };
    std::vector<Somebody> all;
    for (Guest* guest : guests)
        all.push_back({guest, guest->GetPosition(), guest->GetWay()});
    std::ranges::stable_sort(all, {}, [](const Somebody& each) { return each.place.x; });

    auto look = [](const Somebody& one, const Somebody& other) {     // how far to its right, and how far ahead
        Vec2 apart = other.place - one.place;
        return Vec2{Dot(apart, {one.way.y, -one.way.x}), Dot(apart, one.way)};
    };
    auto isInTheWay = [](Vec2 seen) { return seen.y > 0 && seen.y < Near && std::abs(seen.x) < Side; };
    auto fallBack = [](Somebody& one, Vec2 seen) {
        one.pace = std::min(one.pace, Slowest + (1 - Slowest) * seen.y / Near);
    };
    auto giveWay = [](Somebody& one, Vec2 seen) { one.aside = seen.x > .1f ? -Step : Step; };

    for (size_t i = 0; i < all.size(); i++)
        for (size_t j = i + 1; j < all.size() && all[j].place.x - all[i].place.x < Near; j++) {
            Somebody &one = all[i], &other = all[j];
            Vec2 seen = look(one, other), seenBack = look(other, one);
            bool blocks = isInTheWay(seen), isBlocked = isInTheWay(seenBack);
            if (Dot(one.way, other.way) > .3f) {
                // Where ways meet, each sees the other ahead. Only one falls back, or they would never part.
                if (blocks && (!isBlocked || seen.y > seenBack.y))
                    fallBack(one, seen);
                else if (isBlocked)
                    fallBack(other, seenBack);
                float push = std::max(0.f, 1 - Distance(one.place, other.place) / Touch) * (seen.x > 0 ? -Push : Push);
                one.aside += push;
                other.aside -= push;
            } else {                                    // otherwise whoever finds the way blocked steps aside
                if (blocks)
                    giveWay(one, seen);
                if (isBlocked)
                    giveWay(other, seenBack);
            }
        }
    for (const Somebody& each : all) {
        each.guest->SetPace(each.pace);
        each.guest->StepAside(Vec2{each.way.y, -each.way.x} * each.aside);
    }
}
