/*
 * Shows earned coins with short-lived nodes that destroy themselves when their motion ends. The
 * text belongs to the scene's root and rises in the park, while the flying coins belong to the
 * game's UI, so their start and goal are converted to canvas positions first. Both functions
 * quietly do nothing if what they check for is missing.
 */
#include "effects/CoinEffects.h"

#include "core/Layers.h"
#include "effects/AudioMgr.h"
#include "engine/Camera.h"
#include "engine/Moves.h"
#include "engine/Numbers.h"
#include "engine/Scene.h"
#include "engine/Text.h"
#include "ui/GameUI.h"
#include "ui/Place.h"
#include "ui/TopBar.h"

namespace {

constexpr int FlyingCoins = 6;

Routine Fly(Node& coin, Vec2 purse, float delay)
{
    coin.scale = {};
    co_await Seconds(delay);
    co_await ScaleTo(coin, 1, .2f);
    // Not awaited, so it runs during the flight: 0.6 s of delay and 0.4 s of shrinking end
    // together with the 1 s move.
    ScaleTo(coin, .4f, .4f, {.delay = .6f});
    co_await MoveLocalTo(coin, purse, 1, {.ease = Ease::OutQuad});
    TopBar::instance->PlayCoinScaleEffect();
    coin.Destroy();
}

}

void PlayGetCoinTextEffect(Vec2 place, BigNumber coins, float multiple)
{
    if (!Camera::instance || !Camera::instance->IsStrictlyInside(place))
        return;
    Node& node = Scene::instance->GetRoot().AddChild("coins");
    node.position = place + Vec2{0, 1.4f};
    node.scale = {.01f, .01f};
    node.sorting = On(Layer::GameSceneTop, OrderAt(place.y));
    std::string text = "+" + coins.GetShowString();
    // Up to 1.5 the multiple isn't shown.
    if (multiple > 1.5f)
        text += " <color=#80f66c>×" + DecimalText(multiple) + "</color>";
    node.Add<Text>(text, TextStyle{.size = 34, .colour = Colour::Hex(0xffe27a), .outline = Colour::Hex(0x8a5a1c)});
    MoveLocalBy(node, {0, 1}, 1, {.then = [&node] { node.Destroy(); }});
    // Fades from 0.7 s to 1 s, just as the rise ends and destroys the node.
    FadeTo(node, 0, .3f, {.delay = .7f});
}

void PlayFlyCoinToCoinUIEffect(Vec2 place)
{
    if (!GameUI::instance || !TopBar::instance)
        return;
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::GetResWhenFly);
    Vec2 purse = Camera::instance->WorldToCanvas(TopBar::instance->GetCoinImgPos());
    for (int i = 0; i < FlyingCoins; i++) {
        Node& coin = GameUI::instance->GetNode().AddChild("coin");
        coin.position = Camera::instance->WorldToCanvas(place);
        coin.takesTaps = false;
        PutPicture(coin, "coin", {}, 52);
        // Coins start 0.2 s apart; the sixth waits 1 s and arrives after 2.2 s.
        Fly(coin, purse, .2f * float(i));
    }
}
