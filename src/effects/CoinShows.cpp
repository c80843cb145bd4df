// Coins, experience and diamonds: over the park when they are earned, and into the top bar.

#include "core/BigNumber.h"
#include "core/Layers.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "engine/Camera.h"
#include "engine/Input.h"
#include "engine/Numbers.h"
#include "engine/Random.h"
#include "kit/AudioMgr.h"
#include "kit/Caption.h"
#include "kit/Flight.h"
#include "kit/Motions.h"
#include "kit/Place.h"

#include <algorithm>
#include <cmath>

namespace {

// Few and short: in a full park somebody pays all the time.
const ParticleStyle Jump = {
    .pictures = {"ui/icon_coin"}, .rate = 0, .burst = 6, .loop = false, .life = {.5f, .75f}, .speed = {2, 3},
    .angle = 90, .spread = 75, .gravity = {0, -7.5f}, .size = {.26f, .36f}, .sizes = {.4f, 1, 1, 1, 0}, .turn = {-20, 20},
    .spin = {-160, 160}};
// Given off for 0.5 s and alive for 0.45 s at most, so all are gone after 0.95 s. The shows that
// use them wait at least 1 s.
const ParticleStyle Glints = {
    .pictures = {"effects/spark"}, .rate = 9, .burst = 2, .duration = .5f, .loop = false, .life = {.25f, .45f}, .speed = 0,
    .area = {1.1f, 1}, .size = {.5f, .9f}, .sizes = {0, 1, 0}, .spin = {-60, 60}, .colours = {Colour::Hex(0xfff3b0)}};

const TextStyle AmountStyle = {.size = 34, .colour = Colour::Hex(0xffe27a), .outline = Colour::Hex(0x8a5a1c)};

// The player is paid the product of the two numbers.
std::string WriteCoins(BigNumber coins, float multiple)
{
    // Here the whole sum is shown as it is. The tutorial passes 0 and ends here too, so the
    // division below never meets a zero.
    if (multiple <= 1.5f)
        return "+" + coins.GetShowString();
    // The sum already contains the multiple and is divided to show the base: 240 coins at a
    // multiple of 2 read as "+120×2".
    return "+" + (coins / multiple).GetShowString()
        + "<color=#80f66c><size=36>×" + DecimalText(multiple) + "</size></color>";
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

// Not a coroutine itself: the checks run at once, and the caller gets either an empty routine or
// that of PlayCoinText.
Routine EffectMgr::PlayGetCoinTextEffect(Vec2 position, BigNumber coins, float multiple)
{
    if (coins <= BigNumber::ZERO)
        return {};
    // The corners of the space the text needs: 0.9 to each side, from 1.4 above the position,
    // where PlayCoinText puts it, up to 2.2 for its rise. For a guest at (10, 5) that is from
    // (9.1, 6.4) to (10.9, 7.2).
    for (Vec2 end : {Vec2{-.9f, 1.4f}, {.9f, 1.4f}, {-.9f, 2.2f}, {.9f, 2.2f}})
        if (!Camera::instance->IsStrictlyInside(position + end) || Input::instance->FindWidget(ToScreen(position + end)))
            return {};                                  // the edge of the screen would cut it off, or a button cover it
    return PlayCoinText(position, WriteCoins(coins, multiple), Layer::GameSceneTop);
}

// The text stands over the guest who paid, then floats away. Where many pay, it waits a moment for the one before it,
// or isn't shown at all.
Routine EffectMgr::PlayCoinText(Vec2 position, std::string text, Layer layer)
{
    // New texts get this name and isTaken searches for it, so both have to use the same one.
    constexpr const char* Name = "GetCoinTextEffect2";
    Vec2 place = position + Vec2{0, 1.4f};
    auto isTaken = [this, room = Box::Around(place, {3.8f, 1})] {
        return std::ranges::any_of(GetNode().GetChildren(), [&room](auto& other) {
            return other->name == Name && room.Contains(other->position);
        });
    };
    // Looks once at the start and again after each of six waits of 0.1 s, then gives up after 0.6
    // s in all.
    for (int tries = 0; isTaken(); tries++) {
        if (tries == 6)
            co_return;
        co_await Seconds(.1f);
    }
    Prop amount = AddToPark(Name, place, 1000);
    amount->sorting->layer = int(layer);
    amount->scale = {.01f, .01f};
    amount->Add<Text>(std::move(text), AmountStyle);
    FloatAway(*amount, 1);
    co_await Seconds(1);
}

// Plays the same show twice, first on the top layer and then on the usual one. It goes straight to
// PlayCoinText, so the checks for the screen's edge and for buttons don't apply.
Routine EffectMgr::PlayGetCoinEffectForTutorial(Vec2 position, BigNumber coins)
{
    for (Layer layer : {Layer::Top, Layer::GameSceneTop}) {
        Prop burst = AddToPark("GetCoin", position + Vec2{0, .9f});
        burst->sorting->layer = int(layer);
        burst->Add<Particles>(Jump);
        PlayCoinText(position, WriteCoins(coins, 0), layer);
        // PlayCoinText isn't awaited. It takes 1.6 s at most, 0.6 s of waiting and 1 s on show, so
        // the first text is gone before the second looks for room.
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

// Five icons jump out one after the other, the first at full size, and fly on in curves to both sides. Each reaches its
// purse with a clink in the sound.
Routine EffectMgr::FlyRow(std::string picture, Vec2 from, Delivery load)
{
    constexpr int Count = 5;
    constexpr float Between = .08f, Jump = .15f, Flight = .65f;
    constexpr Vec2 Around[Count] = {{-8, 46}, {46, 30}, {-52, 26}, {-40, -18}, {52, -8}};
    Prop row = AddToScreen("FlyCoinOnUIEffect");
    Vec2 target = FindPurse(load.purse);
    for (int i = 0; i < Count; i++) {
        Node& icon = row->AddChild(picture);
        icon.position = from;
        icon.scale = i == 0 ? Vec2{1, 1} : Vec2();
        PutPicture(icon, picture, {}, 58);
        float start = Between * float(i);
        ScaleTo(icon, 1, .1f, {.delay = start});
        MoveLocalTo(icon, from + Around[i], Jump, {.delay = start});
        // Land hears how many icons are still to come, this one included: 5 for the first, 1 for
        // the last. The sound is started once, by the first to arrive.
        Fly(icon, target, Flight, Aside(target - from, i % 2 ? .1f : -.1f), {.delay = start + Jump})->then = [&load, &icon, i] {
            if (i == 0)
                AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly);
            icon.SetOn(false);
            load.Land(Count - i);
        };
        // Shrinks over the second half of the flight and is done on arrival.
        ScaleTo(icon, .6f, Flight / 2, {.ease = Ease::InQuad, .delay = start + Jump + Flight / 2});
    }
    // The handlers above refer to load, which lives only as long as this routine. The last icon
    // lands after 0.32 + 0.15 + 0.65 = 1.12 s, and this waits 1.2 s. Keep it longer if the times
    // change.
    co_await Seconds(Between * Count + Jump + Flight);
}

Routine EffectMgr::PlayFlyFanToPurseEffect(Delivery load, float delay)
{
    co_await Seconds(delay);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly1);
    // FindPurse answers in the screen's own coordinates, but the fan takes its goal in those of
    // the world.
    Vec2 end = screen->ToWorld(FindPurse(load.purse));
    Landed land = [&load](int left) { load.Land(left); };
    // Has to be awaited, not just started, because land refers to load in this routine.
    co_await PlayFlyHuntGameGainEffect(end, load.purse == Purse::Diamonds ? "diamond" : "coin", true, land);
}

// Only starts a show and returns without waiting for it. A multiplied payout gets the big burst
// from the middle, a plain one a few coins from the window's place.
void EffectMgr::PlayPayoutEffect(const Node& window, bool isMultiplied)
{
    if (isMultiplied)
        PlayFlyManyCoinOrDiamondEffect(Purse::Coins);
    else
        PlayFlyCoinToCoinUIEffect(window.GetWorldPosition());
}

// Icons burst out of the middle of the dark screen, hang there until the player has seen enough, and stream into the purse.
Routine EffectMgr::PlayFlyManyCoinOrDiamondEffect(Delivery load, std::string num)
{
    constexpr int Count = 26;
    constexpr float Between = .03f, Flight = .65f;
    const char* picture = load.purse == Purse::Diamonds ? "diamond" : "coin";
    // Comes before the veil and the icons are made, so nothing of this show is on the screen
    // during the wait.
    co_await NewVipGreeted();
    Prop veil = AddVeil(.7f, .2f), heap = AddToScreen("FlyManyCoinEffect");
    Ref<Node> amount;
    // Without a text there is no label, amount stays empty, and the fade further down is skipped.
    if (!num.empty()) {
        amount = &Put(*heap, {0, -270}, {0, 104}, "amount");
        amount->Add<Image>("ui/toast");
        AddCaption(*amount, {.text = "×" + num, .icon = picture, .style = OnColour(58, "yellow"),
                             .iconSize = 84, .gap = 12, .side = 44, .hugs = true});
        Pop(*amount);
    }
    std::vector<Node*> icons;
    for (int i = 0; i < Count; i++) {
        Node& icon = heap->AddChild(picture);
        icon.scale = {};
        PutPicture(icon, picture, {}, Random::Range(50.f, 76.f));
        // A random direction in a full circle and a distance from 40 to 230. Heights are cut to
        // 0.8, so the heap is a flat oval reaching 230 to the sides and 184 up and down.
        float angle = Random::Range(0.f, 6.28f), far = Random::Range(40.f, 230.f);
        Vec2 place{std::cos(angle) * far, std::sin(angle) * far * .8f};
        ScaleTo(icon, 1, .35f, {.ease = Ease::OutBack});
        MoveLocalTo(icon, place, .5f, {.ease = Ease::OutCubic});
        icons.push_back(&icon);
    }
    co_await Admire(1.1f);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly1);
    // Gives taps back to what lies below as soon as the icons set off, not only when the veil has
    // faded.
    veil->takesTaps = false;
    FadeTo(*veil, 0, .4f);
    if (amount)
        FadeTo(*amount, 0, .3f);
    Vec2 target = FindPurse(load.purse);
    for (int i = 0; i < Count; i++) {
        Node& icon = *icons[size_t(i)];
        float wait = Between * float(i);
        // The curve is worked out from where each icon is now, and neighbours bend to opposite
        // sides. Land counts down from 26 to 1.
        Fly(icon, target, Flight, Aside(target - icon.position, i % 2 ? .16f : -.16f), {.delay = wait})->then = [&load, &icon, i] {
            if (i == 0)
                AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly);
            icon.SetOn(false);
            load.Land(Count - i);
        };
        ScaleTo(icon, .5f, Flight / 2, {.ease = Ease::InQuad, .delay = wait + Flight / 2});
    }
    // As in FlyRow, load and the icons must last until the final landing. That comes after 25 ×
    // 0.03 + 0.65 = 1.4 s, and the wait is 1.53 s.
    co_await Seconds(Between * Count + Flight + .1f);
}
