// Coins, experience and diamonds: over the park when they are earned, and into the top bar.

#include "core/Layers.h"
#include "effects/AudioMgr.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "engine/Camera.h"
#include "engine/Numbers.h"
#include "engine/Random.h"
#include "kit/Flight.h"
#include "kit/Motions.h"
#include "kit/Place.h"

#include <cmath>

namespace {

// Few and short: in a full park somebody pays all the time.
const ParticleStyle Jump = {
    .pictures = {"ui/icon_coin"}, .rate = 0, .burst = 6, .loop = false, .life = {.5f, .75f}, .speed = {2, 3},
    .angle = 90, .spread = 75, .gravity = {0, -7.5f}, .size = {.26f, .36f}, .sizes = {.4f, 1, 1, 1, 0}, .turn = {-20, 20},
    .spin = {-160, 160}};
const ParticleStyle Glints = {
    .pictures = {"effects/spark"}, .rate = 9, .burst = 2, .duration = .5f, .loop = false, .life = {.25f, .45f}, .speed = 0,
    .area = {1.1f, 1}, .size = {.5f, .9f}, .sizes = {0, 1, 0}, .spin = {-60, 60}, .colours = {Colour::Hex(0xfff3b0)}};

const TextStyle AmountStyle = {.size = 34, .colour = Colour::Hex(0xffe27a), .outline = Colour::Hex(0x8a5a1c)};

std::string WriteCoins(BigNumber coins, float multiple)
{
    std::string text = "+" + coins.GetShowString();
    if (multiple > 1.5f)
        text += "<color=#80f66c><size=36>×" + DecimalText(multiple) + "</size></color>";
    return text;
}

}

Routine EffectMgr::PlayGetCoinEffect(Vec2 position)
{
    if (!Camera::instance->IsStrictlyInside(position))
        co_return;
    Prop burst = AddToPark("GetCoin", position + Vec2{0, .9f});
    burst->Add<Particles>(Jump);
    burst->AddChild("glints").Add<Particles>(Glints);
    co_await Seconds(1.2f);
}

Routine EffectMgr::PlayGetCoinTextEffect(Vec2 position, BigNumber coins, float multiple)
{
    if (coins > BigNumber::ZERO && Camera::instance->IsStrictlyInside(position))
        return PlayCoinText(position, WriteCoins(coins, multiple), int(Layer::GameSceneTop));
    return {};
}

// The text stands over whoever paid, then floats away.
Routine EffectMgr::PlayCoinText(Vec2 position, std::string text, int layer)
{
    Prop amount = AddToPark("GetCoinTextEffect2", position + Vec2{0, 1.4f}, 1000);
    amount->sorting->layer = layer;
    amount->scale = {.01f, .01f};
    amount->Add<Text>(std::move(text), AmountStyle);
    FloatAway(*amount, 1);
    co_await Seconds(1);
}

Routine EffectMgr::PlayGetCoinEffectForTutorial(Vec2 position, BigNumber coins)
{
    for (Layer layer : {Layer::Top, Layer::GameSceneTop}) {
        Prop burst = AddToPark("GetCoin", position + Vec2{0, .9f});
        burst->sorting->layer = int(layer);
        burst->Add<Particles>(Jump);
        PlayCoinText(position, WriteCoins(coins, 0), int(layer));
        co_await Seconds(2);
    }
}

Routine EffectMgr::PlayAirplaneGetCoinEffect(Vec2 position)
{
    Prop sparkle = AddToScreen("DeerCoin", ToScreen(position));
    Throw(*sparkle, Jump);
    Throw(*sparkle, Glints);
    co_await Seconds(1);
}

// Five of them pop up beside each other, one with each sound, and go on in bows to both sides.
Routine EffectMgr::FlyRow(std::string picture, Vec2 from, Purse purse)
{
    constexpr int Count = 5;
    constexpr Vec2 Around[Count] = {{-52, 26}, {46, 40}, {-8, 66}, {-40, -18}, {52, -8}};
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly);
    Prop row = AddToScreen("FlyCoinOnUIEffect");
    Vec2 target = FindPurse(purse);
    for (int i = 0; i < Count; i++) {
        Node& icon = row->AddChild(picture);
        icon.position = from;
        icon.scale = {};
        PutPicture(icon, picture, {}, 58);
        float start = .2f * float(i);
        ScaleTo(icon, 1, .2f, {.ease = Ease::OutBack, .delay = start});
        MoveLocalTo(icon, from + Around[i], .2f, {.delay = start});
        Fly(icon, target, 1, Aside(target - from, i % 2 ? .1f : -.1f), {.delay = start + .2f, .then = [this, purse, &icon] {
            icon.SetOn(false);
            PulsePurse(purse);
        }});
        ScaleTo(icon, .4f, .4f, {.delay = start + .8f});
    }
    co_await Seconds(.2f * Count + 1.1f);
}

// They burst out of the middle of the screen, hang there for a moment, and stream into the purse.
Routine EffectMgr::PlayFlyManyCoinOrDiamondEffect(Purse kind, BigNumber num)
{
    constexpr int Count = 26;
    constexpr float Start = .7f;
    const char* picture = kind == Purse::Diamonds ? "diamond" : "coin";
    Prop heap = AddToScreen("FlyManyCoinEffect");
    if (num > 0) {
        Text& amount = PutText(*heap, "x" + num.GetShowString(), {0, -190}, 0, OnColour(64, "yellow"));
        Pop(amount.GetNode());
        FadeTo(amount.GetNode(), 0, .3f, {.delay = 1});
    }
    Vec2 target = FindPurse(kind);
    for (int i = 0; i < Count; i++) {
        Node& icon = heap->AddChild(picture);
        icon.scale = {};
        PutPicture(icon, picture, {}, Random::Range(50.f, 76.f));
        float angle = Random::Range(0.f, 6.28f), far = Random::Range(40.f, 230.f), wait = Start + .03f * float(i);
        Vec2 place{std::cos(angle) * far, std::sin(angle) * far * .8f};
        ScaleTo(icon, 1, .35f, {.ease = Ease::OutBack});
        MoveLocalTo(icon, place, .5f, {.ease = Ease::OutCubic});
        Fly(icon, target, .7f, Aside(target - place, i % 2 ? .16f : -.16f), {.delay = wait, .then = [this, kind, &icon] {
            icon.SetOn(false);
            PulsePurse(kind);
        }});
        ScaleTo(icon, .5f, .4f, {.delay = wait + .3f});
    }
    co_await Seconds(Start);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly1);
    co_await Seconds(.03f * Count + .8f);
}
