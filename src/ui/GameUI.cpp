#include "ui/GameUI.h"

#include "core/EventMgr.h"
#include "core/PageHold.h"
#include "engine/Camera.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Touchable.h"
#include "kit/Lift.h"
#include "kit/Place.h"
#include "kit/QuickFingers.h"
#include "ui/BadBehaviourExclamationMark.h"
#include "ui/BottomButtonBar.h"
#include "ui/DynamicBubbleVessel.h"
#include "ui/GuestWishWindow.h"
#include "ui/MainTaskButton.h"
#include "ui/OfferBubble.h"
#include "ui/RedPoint.h"
#include "ui/ResidentAdButton.h"
#include "ui/RightBottomButtonMgr.h"
#include "ui/ShopSystemPageBtn.h"
#include "ui/TopBar.h"
#include "ui/WindowMgr.h"

namespace {

Node& AddArea(Node& page, float height)
{
    Node& area = page.AddChild("area");
    area.size = {750, 1334};
    area.anchorMin = area.anchorMax = area.pivot = {.5f, height};
    return area;
}

}

bool GameUI::IsShortScreen() { return Camera::instance->GetCanvasSize().y < 1250; }

GameUI::GameUI(Node& canvas)
    : page(Cover(canvas, "MainPage"))
    , bottom(AddArea(page, 0))
    , top(AddArea(page, 1))
    , middle(AddArea(page, .5f))                        // drawn last: its finger may point across what stands at the top
{
    instance = this;
    Node &layer1 = Cover(canvas, "layer1"), &layer2 = Cover(canvas, "layer2");
    layer2.sorting = On(Layer::UIEffect, UIOrder::Toasts);         // toasts stay over the veil of a show that begins with one
    canvas.Add<WindowMgr>(layer1, layer2);
    WatchFingers(layer1);
}

// The top bar comes before the buttons, since some need it.
void GameUI::Init()
{
    Node& canvas = GetNode();
    canvas.Add<RedPointMgr>();
    canvas.Add<TopBar>(page).Init();
    canvas.Add<ShopSystemPageBtn>(top);
    canvas.Add<RightBottomButtonMgr>(bottom).Init();
    canvas.Add<BottomButtonBar>(bottom);
    canvas.Add<MainTaskButton>(bottom);
    canvas.Add<DynamicBubbleVessel>(middle);
    canvas.Add<BadBehaviourExclamationMark>();
    canvas.Add<ResidentAdButton>(top);
    RoundOptions yellow{.plate = "round_yellow"};
    starBubble = &canvas.Add<OfferBubble>(top, "star", yellow);
    schoolGuestBubble = &canvas.Add<OfferBubble>(top, "bus", yellow);
    biddingBtn = &canvas.Add<OfferBubble>(top, "deal", RoundOptions{.text = " "});
    biddingBtn->hidesInHotSell = false;                 // the stall's countdown goes on
    FitToScreen(GetNode(), [this] { PlaceOffers(); });
    EventMgr::guestUnlockTipsClick.Add(*this, ShowGuestWish);
}

// On a short screen the unfolded column and the bubbles of events need the places at the sides. The offers that make
// room for the bubbles stand in one row with them.
void GameUI::PlaceOffers()
{
    bool isShort = IsShortScreen();
    top.position.y = -GetTopGap();
    bottom.position.y = GetBottomGap();
    middle.position.y = isShort ? 40 : 0;
    using Bubbles = DynamicBubbleVessel;
    float above = (Camera::instance->GetCanvasSize().y - middle.size.y) / 2 - middle.position.y + top.position.y;
    float row = above + Bubbles::FirstY;
    const struct { const char* offer; Vec2 usual, onShort; } Places[] = {
        {"star", {62, 230}, {188, row}}, {"bus", {62, 345}, {188, row + Bubbles::SlotHeight}},
        {"crown", {694, 298}, {584, 196}}, {"residentAd", {694, 408}, {584, 310}}, {"deal", {694, 528}, {584, 424}}};
    for (const auto& [offer, usual, onShort] : Places)
        top.Find(offer)->position = (isShort ? onShort : usual) * Vec2{1, -1};
}

Prop GameUI::LockFullScreen()
{
    constexpr float LongestShow = 8;
    Node& mask = Cover(GetNode(), "fullScreenMask");
    mask.sorting = On(Layer::UI, UIOrder::Lock);
    mask.Add<Touchable>();
    mask.Add<PageHolder>();
    Clock::instance->After(mask, LongestShow, [&mask] {
        LogError("NotLock 未进行屏幕解锁，现在已解锁");
        mask.Destroy();
    });
    return Prop(mask);
}

void GameUI::SwitchUI()
{
    areBarsHidden = !areBarsHidden;
    for (const char* bar : {"topBar", "bottomBar"})
        if (Node* node = page.FindBelow(bar))
            node->alpha = areBarsHidden ? 0 : 1;
}
