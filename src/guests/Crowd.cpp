#include "guests/Crowd.h"

#include "engine/Clock.h"
#include "walkers/Guest.h"

#include <algorithm>
#include <cmath>

void Crowd::Woken()
{
    Clock::instance->Every(*this, .2f, [this] { KeepDistance(); });
}

void Crowd::KeepDistance()
{
    constexpr float Near = .7f, Side = .4f;             // ahead, and to either hand
    struct Walking { Guest* guest; Vec2 place, way; float pace = 1; };
    std::vector<Walking> walkers;
    for (Guest* guest : guests)
        if (Vec2 way = guest->GetWay(); way != Vec2{})
            walkers.push_back({guest, guest->GetPosition(), way});
    std::ranges::stable_sort(walkers, {}, [](const Walking& each) { return each.place.x; });

    for (size_t i = 0; i < walkers.size(); i++)
        for (size_t j = i + 1; j < walkers.size() && walkers[j].place.x - walkers[i].place.x < Near; j++) {
            Walking &one = walkers[i], &other = walkers[j];
            Vec2 apart = other.place - one.place;
            float ahead = apart.x * one.way.x + apart.y * one.way.y, aside = apart.x * one.way.y - apart.y * one.way.x;
            bool sameWay = one.way.x * other.way.x + one.way.y * other.way.y > .7f;
            if (!sameWay || std::abs(ahead) > Near || std::abs(aside) > Side)
                continue;
            float& pace = (ahead > 0 ? one : other).pace;
            pace = std::min(pace, .4f + .6f * std::abs(ahead) / Near);
        }
    for (const Walking& each : walkers)
        each.guest->SetPace(each.pace);
}
