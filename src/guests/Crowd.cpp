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
    constexpr float Near = .7f, Side = .4f, Step = .4f; // ahead, to either hand, and aside in a second
    struct Somebody { Guest* guest; Vec2 place, way; float pace = 1; Vec2 aside = {}; };
    std::vector<Somebody> all;
    for (Guest* guest : guests)
        all.push_back({guest, guest->GetPosition(), guest->GetWay()});
    std::ranges::stable_sort(all, {}, [](const Somebody& each) { return each.place.x; });

    auto mind = [](Somebody& one, const Somebody& other) {
        if (one.way == Vec2{})
            return;
        Vec2 apart = other.place - one.place, right{one.way.y, -one.way.x};
        float ahead = apart.x * one.way.x + apart.y * one.way.y, aside = apart.x * right.x + apart.y * right.y;
        if (ahead < 0 || ahead > Near || std::abs(aside) > Side)
            return;
        if (one.way.x * other.way.x + one.way.y * other.way.y > .7f)
            one.pace = std::min(one.pace, .4f + .6f * ahead / Near);
        else                                            // who comes the other way does the same
            one.aside = right * (aside > .1f ? -Step : Step);
    };
    for (size_t i = 0; i < all.size(); i++)
        for (size_t j = i + 1; j < all.size() && all[j].place.x - all[i].place.x < Near; j++) {
            mind(all[i], all[j]);
            mind(all[j], all[i]);
        }
    for (const Somebody& each : all) {
        each.guest->SetPace(each.pace);
        each.guest->StepAside(each.aside);
    }
}
