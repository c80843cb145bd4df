/*
 * Supplies the ground that shows are built on: nodes on one canvas for the screen, nodes in the
 * park sorted by their height, and a veil that catches taps. Each is handed out as a Prop, so a
 * routine that ends or is stopped takes its nodes along. Woken has to run first, since all that is
 * put on the screen hangs on `screen`. A Delivery carries the part of a purse's number that is
 * still under way and pays it into the top bar as pictures land.
 */
#include "effects/EffectMgr.h"

#include "core/Layers.h"
#include "core/PageHold.h"
#include "effects/ShowParts.h"
#include "engine/Camera.h"
#include "engine/Image.h"
#include "engine/Moves.h"
#include "engine/Touchable.h"
#include "kit/Place.h"
#include "kit/QuickFingers.h"
#include "ui/TopBar.h"

void EffectMgr::Woken()
{
    screen = &GetNode().AddChild("Screen");
    screen->sorting = On(Layer::UIEffect);
    Camera::instance->MakeCanvas(*screen);
}

Prop EffectMgr::AddToPark(const char* name, Vec2 position, int order)
{
    Node& node = GetNode().AddChild(name);
    node.position = position;
    node.sorting = On(Layer::GameSceneTop, OrderAt(position.y) + order);
    return Prop(node);
}

Prop EffectMgr::AddToScreen(const char* name, Vec2 position)
{
    Node& node = screen->AddChild(name);
    node.position = position;
    node.takesTaps = false;
    return Prop(node);
}

Prop EffectMgr::AddComet(const std::string& picture, Vec2 position, float size)
{
    Prop comet = AddToScreen("comet", position);
    Throw(*comet, Trail).SetSpace(screen);
    PutPicture(*comet, picture, {}, size);
    return comet;
}

// Darkens everything behind a show, takes the taps meanwhile, and holds the main page.
Prop EffectMgr::AddVeil(float alpha, float seconds)
{
    Node& node = Cover(*screen, "veil");
    node.alpha = 0;
    node.Add<Image>("", Tone::Veil.WithAlpha(1));
    node.Add<Touchable>();
    node.Add<PageHolder>();
    FadeTo(node, alpha, seconds);
    return Prop(node);
}

Vec2 EffectMgr::ToScreen(Vec2 world) const { return Camera::instance->WorldToCanvas(world); }

// Without a top bar: where it would be.
Vec2 EffectMgr::FindPurse(Purse purse) const
{
    if (const TopBar* bar = TopBar::instance)
        return ToScreen(bar->GetPlaceOf(purse));
    constexpr float Across[] = {-243, -29, 185, -321};
    return {Across[int(purse)], Camera::instance->GetCanvasSize().y / 2 - GetTopGap() - 42};
}

Routine EffectMgr::Admire(float seconds)
{
    Prop lock = AddVeil(0, 0);
    co_await Seconds(TapTime::Double);
    Wait<> tapped = Raised(lock->Get<Touchable>()->click);
    // The wait already spent comes off, so without a tap the look lasts `seconds` in all. Result 0
    // means that the tap came first.
    if (co_await First(std::move(tapped), Seconds(seconds - TapTime::Double)) == 0)
        IgnoreQuickTaps(TapTime::AfterShow);            // they aren't meant for what lies behind the show
}

Delivery::Delivery(Purse purse) : purse(purse), rest(TopBar::instance ? TopBar::instance->Expect(purse) : 0) {}

Delivery::~Delivery()
{
    if (rest >= 0 && TopBar::instance)
        TopBar::instance->EndDelivery(purse, rest);
}

// `left` counts this part too, so it must not be 0. With 120 under way and calls of 3, 2 and 1 it
// pays 40 each time; the last call takes the whole rest, so rounding leaves nothing behind.
void Delivery::Land(int left)
{
    double part = rest / left;
    rest -= part;
    if (TopBar::instance)
        TopBar::instance->Receive(purse, part);
}

void EffectMgr::PlayBreathEffect(Node& node, float scale)
{
    PunchScale(node, {scale - 1, scale - 1}, .2f, 1, 0);
}
