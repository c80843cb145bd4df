/*
 * Picks one hint for the player and puts the finger there. PointAtWhatHelps goes through the
 * candidates in a fixed order and stops at the first that fits; TryPointAt turns down places the
 * player couldn't tap.
 */
#include "ui/WhatHelps.h"

#include "engine/Camera.h"
#include "engine/Input.h"
#include "engine/Scene.h"
#include "engine/Touchable.h"
#include "kit/PointAt.h"
#include "park/CameraFocusMgr.h"
#include "park/DeviceMascot.h"
#include "park/DeviceStoreCoinPropertyHandler.h"
#include "park/ParkObject.h"
#include "state/Purchase.h"
#include "ui/BottomButtonBar.h"
#include "ui/GameUI.h"
#include "ui/MainPageOccupyMgr.h"

namespace {

constexpr Vec2 MittensBelly{.3f, .8f};

void PointAtUpgrades()
{
    const BottomButtonBar& bar = *BottomButtonBar::instance;
    Button& quick = bar.GetQuickUpgradeBtnForTutorial();
    PointAt(quick.GetNode().IsActive() ? quick : bar.GetUpgradeBtnForTutorial());
}

// False when a button covers it, or it is out of view.
bool TryPointAt(Node& thing, Vec2 at, Signal<>& done)
{
    Vec2 place = Camera::instance->WorldToCanvas(thing.ToWorld(at)), size = Camera::instance->GetCanvasSize();
    // Canvas places count from the middle. On a canvas of 750 by 1334, x must lie between -360 and
    // 245 and y between -367 and 427.
    if (!Box{size / -2 + Vec2{15, 300}, size / 2 - Vec2{130, 240}}.Contains(place) || Input::instance->FindWidget(place))
        return false;
    PointAt(thing, at, done);
    return true;
}

bool TryPointAtCoins()
{
    // Only the first bubble that is active and within reach gets the finger.
    for (auto* store : Scene::instance->GetRoot().GetAllBelow<DeviceStoreCoinPropertyHandler>())
        if (Node& bubble = store->GetNode(); bubble.IsActive() && TryPointAt(bubble, {.3f, .6f}, bubble.Get<TapArea>()->click))
            return true;
    return false;
}

}

Routine GoToMascot(GameUI&)
{
    // The finger has to wait until the view has arrived.
    co_await CameraFocusMgr::instance->FocusOn(parkObjIdEnum::Mascot, FocusLevelEnum::DoNotChange);
    DeviceMascot& mascot = *DeviceMascot::instance;
    PointAt(mascot.object.GetNode(), MittensBelly, mascot.onClick);
}

void PointAtWhatHelps(Vec2 lastView)
{
    if (Purchase::Next(true))
        return PointAtUpgrades();
    DeviceMascot& mascot = *DeviceMascot::instance;
    // A mascot that isn't rested ends the search: there is no finger, and the view stays.
    if (TryPointAtCoins() || !mascot.IsRested() || TryPointAt(mascot.object.GetNode(), MittensBelly, mascot.onClick))
        return;
    // Any difference in position counts as the player having moved the view.
    if (Camera::instance->GetPosition() == lastView && !MainPageOccupyMgr::instance->IsMainPageOccupy())
        GoToMascot(*GameUI::instance);
}
