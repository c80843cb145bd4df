// Shows for building and upgrading: a hammer and fireworks over a zone, things that drop into place, new pictures.

#include "core/Layers.h"
#include "core/PageHold.h"
#include "core/ParkIds.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "engine/Camera.h"
#include "engine/Image.h"
#include "engine/Moves.h"
#include "kit/AudioMgr.h"
#include "kit/Motions.h"
#include "kit/Parts.h"

#include <cmath>

namespace {

const ParticleStyle Stars = {
    .pictures = {"effects/star", "effects/star", "effects/spark"}, .rate = 0, .burst = 30, .loop = false,
    .life = {.7f, 1.2f}, .speed = {2.5f, 5}, .angle = 90, .spread = 220, .gravity = {0, -4}, .drag = .9f, .size = {.6f, 1.2f},
    .sizes = {.4f, 1, .9f, 0}, .turn = {0, 360}, .spin = {-120, 120}};
const ParticleStyle Puffs = {
    .pictures = {"effects/puff"}, .rate = 0, .burst = 14, .loop = false, .life = {.5f, .9f}, .speed = {.5f, 1.5f},
    .angle = 90, .spread = 240, .area = {1.2f, .3f}, .drag = 1.5f, .size = {.7f, 1.3f}, .sizes = {.5f, 1, 1.1f, .6f},
    .colours = {{1, 1, 1, .95f}, {1, 1, 1, .8f}, {1, 1, 1, 0}}};

// As wide as the zone it lies over
ParticleStyle DustOver(float width)
{
    return {.pictures = {"effects/puff"}, .rate = 12 * width, .duration = 2.8f, .loop = false, .life = {.5f, .8f},
            .speed = {.3f, .9f}, .angle = 90, .spread = 120, .area = {width, width / 2}, .size = {.6f, 1.1f},
            .sizes = {.4f, 1, .8f}, .colours = {{1, 1, 1, .9f}, {1, 1, 1, 0}}};
}

ParticleStyle FireworksOver(float width)
{
    ParticleStyle style = Confetti(int(40 * width), {3, 6.5f}, 90, 110);
    style.area = {width, width / 3};
    return style;
}

float WidthOf(parkObjIdEnum zone)
{
    using enum parkObjIdEnum;
    return zone == PlayZone ? 1.4f : zone == FoodZone || zone == ShoppingZone ? 2 : 2.6f;
}

// Drops a thing into its place from a little above, with a squash on the ground
Routine Land(Node& thing)
{
    Vec2 place = thing.position, size = GetRestingScale(thing);
    thing.position.y += 1;
    thing.alpha = 0;
    FadeTo(thing, 1, .4f, {.ease = Ease::InQuad});
    TweenOptions faster{.ease = Ease::InQuad}, softly{.ease = Ease::InOutQuad};
    co_await MoveLocalTo(thing, place, .4f, faster);
    co_await ScaleTo(thing, Vec2(size.x, size.y * .85f), .2f);
    co_await ScaleTo(thing, size, .2f, softly);
}

// In time with the blows in the sound: the first after 0.25 s, then one every 0.4 s. A single tween keeps the beat at
// any frame rate.
void Strike(Node& hammer, float seconds)
{
    constexpr float First = .25f, Beat = .4f, Raised = .65f, Up = 48, Down = -12;
    StartTween(hammer, seconds, {}, [=, &hammer](float way) {
        float part = std::fmod(way * seconds + Beat - First, Beat) / Beat;
        hammer.turn = part < Raised ? Lerp(Down, Up, Eased(Ease::OutQuad, part / Raised))
                                    : Lerp(Up, Down, Eased(Ease::InQuad, (part - Raised) / (1 - Raised)));
    });
}

}

// ---- zones and buildings

Routine EffectMgr::PlayZoneUnlockEffect(Vec2 position, parkObjIdEnum zone, IZoneUnlockEffect target)
{
    constexpr float Guardrail = 2.65f, Fireworks = 2.95f, All = 3.05f;
    PageHold hold(GetNode());
    Prop site = AddToPark("ZoneUnlock", position, 20000);
    float zoom = Camera::instance->GetViewed().Size().x / 7.5f;     // large zones are seen from far away
    site->scale = {zoom, zoom};
    Node& hammer = site->AddChild("hammer");
    hammer.position = {-.2f, .3f};
    hammer.Add<Sprite>("effects/hammer");
    Strike(hammer, All);
    Node& sign = site->AddChild("bar");
    sign.position = {0, -.5f};
    sign.scale = {.01f, .01f};
    Bar& bar = PutBar(sign, {-120, 0}, 240, 0, {.tone = "yellow"});
    bar.Fill(1, All);
    Node& dust = site->AddChild("dust");
    dust.Add<Particles>(DustOver(WidthOf(zone)));
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UnlockZoneHammer);
    co_await Admire(Guardrail);
    if (target.PlayGuardrailEffect)
        target.PlayGuardrailEffect();
    bar.Fill(1, Fireworks - Guardrail);
    co_await Seconds(Fireworks - Guardrail);
    AudioMgr::instance->StopEffectSound(EffectSoundEnum::UnlockZoneHammer);
    dust.Get<Particles>()->Clear();
    site->AddChild("fireworks").Add<Particles>(FireworksOver(WidthOf(zone)));
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UnlockZoneFireWorks);
    co_await NextFrame();
    if (target.OnZoneUnlockEffectComplete)
        target.OnZoneUnlockEffectComplete();
    if (target.OnViewZoneScene)
        target.OnViewZoneScene();
    co_await Seconds(All - Fireworks);
    hammer.SetOn(false);
    sign.SetOn(false);
    co_await Admire(1.5f);
}

Routine EffectMgr::PlayCommonBuildEffect(Vec2 position, IZoneUnlockEffect target)
{
    return PlayZoneUnlockEffect(position, parkObjIdEnum::FoodZone, std::move(target));
}

// ---- devices

Routine EffectMgr::PlayDeviceUnlockEffect(Vec2 position, Layer layer)
{
    Prop burst = AddToPark("DeviceUpgrade", position, 20000);
    burst->sorting->layer = int(layer);
    burst->Add<Particles>(Stars);
    Node& ring = burst->AddChild("ring");
    ring.scale = {.3f, .3f};
    ring.Add<Sprite>("effects/ring");
    ScaleTo(ring, 3, .6f);
    FadeTo(ring, 0, .6f);
    co_await Seconds(1.2f);
}

Routine EffectMgr::PlayUnlockDeviceDropEffect(std::vector<Ref<Node>> things, Vec2 smokePosition)
{
    for (const Ref<Node>& thing : things)
        if (thing)
            Land(*thing);
    co_await Seconds(.4f);
    Prop cloud = AddToPark("UnlockDeviceDropEffect", smokePosition, 5);
    cloud->Add<Particles>(Puffs);
    co_await Seconds(1.4f);
}

// The old picture is wiped away in a flash of light.
Routine EffectMgr::PlayDeviceUpgradeTransformEffect(Ref<Sprite> changed, std::string before)
{
    constexpr float Duration = 2 / 3.f;
    if (!changed)
        co_return;
    Prop old(changed->GetNode().AddChild("before"));
    Sprite& picture = old->Add<Sprite>(before);
    Prop light(changed->GetNode().AddChild("light"));
    light->Add<Sprite>(changed->GetName()).shines = true;
    FadeTo(*light, 0, Duration, {.ease = Ease::InQuad});
    Animate(*old, 0.f, 1.f, Duration, std::function<void(float)>([&picture](float way) { picture.part.min.y = way; }));
    co_await Seconds(Duration);
}

// The upgraded property rises out of the building, with a green arrow.
Routine EffectMgr::PlayFlyPropertyImageEffect(PropertyIdEnum property, Vec2 position)
{
    Prop show = AddToScreen("FlyPropertyImageEffect", ToScreen(position) + Vec2{0, 370});
    PutLight(*show, .5f);
    Pop(PutPicture(*show, PictureOfProperty(property), {}, 120));
    Pop(PutPicture(*show, "rose", {66, 36}, 56), .15f);
    MoveLocalBy(*show, {0, 40}, 1.2f);
    co_await Seconds(.95f);
    co_await FadeTo(*show, 0, .25f);
}

// A row of five stars. The new one comes last, with the last notes of the sound. With the fifth the building gets a new
// look and begins another row.
Routine EffectMgr::PlayBuildingFiveStarEffect(Vec2 position, int stars)
{
    constexpr int Count = 5;
    constexpr float Between = 84;
    Prop row = AddToScreen("BuildingFiveStarEffect", ToScreen(position) + Vec2{0, 260});
    int last = (stars + Count - 1) % Count;
    TweenPtr newest;
    for (int i = 0; i < Count; i++) {
        Vec2 place{float(i - Count / 2) * Between, 0};
        Pop(PutImage(*row, i < last ? "icon_star" : "icon_star_off", place, 1.25f).GetNode(), .04f * float(i));
        if (i == last)
            newest = Pop(PutImage(*row, "icon_star", place, 1.25f).GetNode(), .3f);
    }
    Vec2 place = row->position + Vec2{float(last - Count / 2) * Between, 0};
    Clock::instance->After(*row, .4f, [this, place] { Sparkle(place); });
    co_await Admire(.9f);
    newest->Finish();                                   // a tap may have ended the show early
    co_await FadeTo(*row, 0, .2f);
}
