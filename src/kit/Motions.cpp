#include "kit/Motions.h"

#include "engine/Layout.h"
#include "kit/Place.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace {

// The larger a thing is, the less it swings: no farther than one of this length, or it would cover its neighbours.
float SwingOf(const Node& node, float length)
{
    return std::min(1.f, length / std::max({node.size.x, node.size.y, 1.f}));
}

// From nothing to its full size, with a swing
TweenPtr Grow(Node& node, Vec2 full, float seconds, float length, float delay = 0)
{
    node.scale = {};
    return StartTween(node, seconds, {.ease = Ease::OutBack, .delay = delay}, [=, &node](float way) {
        node.scale = full * (way > 1 ? Lerp(1.f, way, SwingOf(node, length)) : way);
    });
}

// Remembers the full size of a thing while it grows, so that it can pop up again at any time.
class Popping final : public Component
{
public:
    TweenPtr Play(float delay)
    {
        Node& node = GetNode();
        if (growing && growing->IsRunning())
            growing->Stop();
        else
            full = GetRestingScale(node);
        return growing = Grow(node, full, .3f, 100, delay);
    }

private:
    Vec2 full;
    TweenPtr growing;
};

struct Punched final : Component
{
    TweenPtr tween;
};

struct Pulsing final : Component
{
    explicit Pulsing(Vec2 rest) : rest(rest) {}

    const Vec2 rest;                                    // its scale when it doesn't pulse
    TweenPtr tween;
};

// One punch at a time: otherwise something touched again and again would grow and grow.
void PunchOnce(Node& node, Vec2 share, float seconds, float swings, float elasticity)
{
    TweenPtr& punch = node.GetOrAdd<Punched>().tween;
    if (!punch || punch->IsOver())
        punch = PunchScale(node, share, seconds, swings, elasticity);
}

}

TweenPtr Pop(Node& node, float delay) { return node.GetOrAdd<Popping>().Play(delay); }

void Settle(Node& node, float delay)
{
    float floor = node.position.y;
    node.position.y += 12;
    MoveYTo(node, floor, .35f, {.ease = Ease::OutBack, .delay = delay});
}

void Shake(Node& node)
{
    if (node.GetParent()->Get<Layout>()) {              // the layout puts the node back in every frame, but not its parts
        for (auto& part : node.GetChildren())
            Shake(*part);
        return;
    }
    StartTween(node, .3f, {}, [&node, moved = 0.f](float way) mutable {
        float aside = 6 * std::sin(way * 4 * Pi);
        node.position.x += aside - moved;
        moved = aside;
    });
}

void Flash(Node& node)
{
    Image* plate = node.Get<Image>();
    if (!plate)
        return;
    Node& light = Cover(node, "flash");
    light.ignoresLayout = true;
    light.Add<Image>(plate->GetName() + "~flat");
    FadeTo(light, 0, .35f)->then = [&light] { light.Destroy(); };
}

void Breathe(Node& node)
{
    ScaleTo(node, node.scale * 1.04f, .8f, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
}

void Bob(Node& node, float phase)
{
    MoveYTo(node, node.position.y + 6, .6f, {.ease = Ease::InOutSine, .delay = phase, .repeat = Repeat::BackAndForth});
}

void Pulse(Node& node, bool on, float size)
{
    Pulsing* known = node.Get<Pulsing>();
    if (on == (known && known->tween))
        return;
    Pulsing& pulsing = known ? *known : node.Add<Pulsing>(GetRestingScale(node));
    if (on) {
        pulsing.tween = ScaleTo(node, pulsing.rest * size, 1, {.ease = Ease::OutSine, .repeat = Repeat::BackAndForth});
    } else {
        std::exchange(pulsing.tween, nullptr)->Stop();
        ScaleTo(node, pulsing.rest, .3f);
    }
}

void Swell(Node& node)
{
    float share = .4f * SwingOf(node, 160);
    PunchOnce(node, {share, share}, .6f, 1, 0);
}

void Squash(Node& node) { PunchOnce(node, {.05f, -.1f}, .35f, 3, 1); }

TweenPtr CountUp(Text& text, double from, double to, std::function<std::string(double)> write)
{
    return StartTween(text, .5f, {.ease = Ease::OutQuad}, [&text, from, to, write = std::move(write)](float way) {
        text.Set(write(way < 1 ? from + (to - from) * way : to));
    });
}

void GrowOpen(Node& body) { Grow(body, body.scale, .4f, 320); }

void ShrinkAway(Node& body, std::function<void()> then)
{
    ScaleTo(body, 0, .23f, {.ease = Ease::InQuad})->then = std::move(then);
}
