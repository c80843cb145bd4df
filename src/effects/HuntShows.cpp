// Shows for the treasure hunt: what was found flies to where it is counted.

#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "kit/AudioMgr.h"
#include "kit/Blocks.h"
#include "kit/Flight.h"
#include "kit/Motions.h"
#include "kit/Place.h"

namespace {

constexpr float FlySpeed = 502;                         // canvas units a second

const ParticleStyle Glitter = {
    .pictures = {"effects/spark", "effects/star"}, .rate = 12, .burst = 10, .duration = 1.2f, .loop = false,
    .life = {.5f, .9f}, .speed = {1, 2.4f}, .size = {.5f, 1}, .sizes = {0, 1, .7f, 0}, .spin = {-120, 120},
    .colours = Gold};

// How far the pictures of a fan open out, to both sides
constexpr Vec2 Fan[] = {{40, 10}, {60, 0}, {20, 20}, {0, 0}, {20, -30}, {30, -10}, {50, -30}};

}

Routine EffectMgr::PlayFlyHuntGameGainEffect(Vec2 end, std::string picture, bool isUp, Landed each)
{
    // Fourteen pictures, so each place of the fan is used once on either side. The middle of the
    // screen goes in as a world point because the other routine turns its start back into a canvas
    // point.
    return PlayFlyOneHuntGameGainEffect(screen->GetWorldPosition(), end, picture, 2 * int(std::size(Fan)), isUp, nullptr,
                                        each);
}

Routine EffectMgr::PlayFlyOneHuntGameGainEffect(Vec2 start, Vec2 end, std::string picture, int num, bool isUp,
                                                std::function<void()> first, Landed each)
{
    Prop swarm = AddToScreen("FlyHuntGameGainEffect", ToScreen(start));
    Vec2 way = ToScreen(end) - ToScreen(start);
    float seconds = way.Length() / FlySpeed;
    for (int i = 0; i < num; i++) {
        Node& thing = swarm->AddChild(picture);
        thing.scale = {};
        PutPicture(thing, picture, {}, 62);
        // Pairs share a place on opposite sides: 0 and 1 take Fan[0] at x = 40 and -40, 2 and 3
        // take Fan[1], and after fourteen it begins again. A single picture has no offset, so
        // `isUp` makes no difference to it.
        Vec2 place = num == 1 ? Vec2() : Fan[size_t(i / 2) % std::size(Fan)] * (isUp ? 1.f : -1.f);
        float side = i % 2 ? -1.f : 1.f, wait = .05f * float(i);
        thing.position = {place.x * side, place.y};
        ScaleTo(thing, 1.2f, .1f, {.delay = wait});
        // Begins after 60% of the flight and ends on arrival.
        ScaleTo(thing, .6f, seconds * .4f, {.delay = wait + .1f + seconds * .6f});
        // Runs long after the loop has gone on, so it holds copies; only the node, which belongs
        // to the swarm, is held by reference.
        Fly(thing, way, seconds, Aside(way, .14f * side), {.ease = Ease::InQuad, .delay = wait + .1f})->then = [=, &thing] {
            thing.SetOn(false);
            if (i == 0 && first)
                first();
            // Counts the one that lands, so 14 pictures give 14 down to 1 and never 0, which suits
            // Delivery::Land.
            if (each)
                each(num - i);
        };
    }
    // The last picture lands at seconds + .05 * num + .05, so this leaves .15 to spare.
    co_await Seconds(seconds + .05f * float(num) + .2f);
}

Routine EffectMgr::PlayTreasureHuntAddMovesEffect(std::string picture, Vec2 start, Vec2 end)
{
    return PlayFlyOneHuntGameGainEffect(start, end, picture, 1, true);
}

Routine EffectMgr::PlayTreasureHuntPassLevelViewCurAwardEffect(std::string picture, Ref<Node> slot, bool isWon,
                                                               std::string name)
{
    constexpr float FlySeconds = .58f;
    if (isWon)
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeBuildingProperty);
    Prop veil = AddVeil(isWon ? .6f : .4f, .2f);
    Prop show = AddToScreen("TreasureHuntPassLevelViewCurAwardEffect", {0, 40});
    Node& rays = PutImage(*show, isWon ? "rays_gold" : "rays", {}, isWon ? 1.1f : .8f).GetNode();
    TurnBy(rays, -40, 2.3f, {.ease = Ease::Linear});
    Node& award = show->AddChild("award");
    PutPicture(award, picture, {}, isWon ? 190 : 150);
    Pop(rays);
    Pop(award);
    Node& title = PutRibbon(*show, name, {0, isWon ? 190.f : 160.f});
    title.SetOn(!name.empty());
    Pop(title, .15f);
    if (isWon)
        Throw(*show, Glitter);
    co_await Admire(isWon ? 1.5f : 1.08f);
    FadeTo(*veil, 0, .2f);
    FadeAllBut(*show, &award);
    if (!slot)
        co_return;
    // The award flies within `show`, which sits 40 above the middle: a slot at (300, -200) is at
    // (300, -240) from there.
    Vec2 way = ToScreen(slot->GetWorldPosition()) - show->position;
    ScaleTo(award, .35f, FlySeconds, {.ease = Ease::InQuad});
    co_await Fly(award, way, FlySeconds, Aside(way, isWon ? .12f : 0));
    // Asked again, since the slot may have gone during the flight.
    if (slot)
        PlayBreathEffect(*slot);
}
