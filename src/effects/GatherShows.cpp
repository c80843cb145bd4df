// Shows for gathering: what was gathered flies to its button, and fish jump.

#include "core/Layers.h"
#include "effects/EffectMgr.h"
#include "engine/Image.h"
#include "engine/Particles.h"
#include "kit/Flight.h"
#include "kit/Motions.h"
#include "kit/Place.h"

namespace {

const ParticleStyle Splash = {
    .pictures = {"effects/dot"}, .rate = 0, .burst = 9, .loop = false, .life = {.3f, .5f}, .speed = {.8f, 1.6f},
    .angle = 90, .spread = 90, .gravity = {0, -5}, .size = {.25f, .5f}, .sizes = {1, 1, 0},
    .colours = {{1, 1, 1, .9f}}};

}

Routine EffectMgr::PlayFlyObjEffect(std::string picture, Vec2 start, Vec2 end, float exTime)
{
    Prop thing = AddToScreen("FlyObjEffect", ToScreen(start));
    Vec2 target = ToScreen(end);
    PutPicture(*thing, picture, {}, 84);
    Pop(*thing);
    // Shrinking starts .3 seconds before the landing and ends with it: with an exTime of .4 it
    // runs from .7 to 1, and the flight takes 1.
    ScaleTo(*thing, .5f, .3f, {.delay = .3f + exTime});
    co_await Fly(*thing, target, .6f + exTime, Aside(target - thing->position, .15f));
}

Routine EffectMgr::PlayFishJump(Ref<Node> water, Vec2 offset, bool isMirrored)
{
    constexpr float Duration = .9f;
    if (!water)
        co_return;
    Prop fish(water->AddChild("Fish"));
    fish->position = offset;
    fish->sorting = On(Layer::Game, OrderAt(fish->GetWorldPosition().y));
    fish->AddChild("splash").Add<Particles>(Splash);
    Node& body = fish->AddChild("body");
    // Without mirroring, `side` is -1: the picture is flipped to look left, starts at -50 degrees
    // with its nose up, ends at 50 with its nose down, and lands .9 to the left. Turn and flight
    // both run evenly, so the nose follows the arc.
    float side = isMirrored ? 1.f : -1.f;               // the fish is drawn looking to the right
    body.scale = Vec2{side, 1} * .8f;
    body.turn = side * 50;
    body.Add<Sprite>("ui/icon_fish");
    TurnTo(body, side * -50, Duration, {.ease = Ease::Linear});
    Fly(body, {side * .9f, 0}, Duration, {0, .9f}, {.ease = Ease::Linear});
    // Nothing above is awaited, so this wait is what keeps the fish until its jump is over.
    co_await Seconds(Duration);
}
