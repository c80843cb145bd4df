/*
 * Puts the shop and VIP buttons on the main page and is the way into the shop for other code, such
 * as the plus buttons of the top bar. Everything starts switched off, and TryUnLock then shows the
 * buttons according to ShopDataHandler. The constructor uses TopBar and RedPointMgr, so both must
 * exist before it.
 */
#include "ui/ShopSystemPageBtn.h"

#include "core/EventMgr.h"
#include "core/TimeMgr.h"
#include "engine/Moves.h"
#include "kit/Parts.h"
#include "state/DayCounter.h"
#include "state/ShopDataHandler.h"
#include "ui/RedPoint.h"
#include "ui/TopBar.h"
#include "ui/WindowBase.h"

ShopSystemPageBtn::ShopSystemPageBtn(Node& area)
    : shop(PutRound(area, "shop", {694, 196}))
    , vip(PutRound(area, "crown", {}, {.plate = "round_violet"}))
    , shine(PutImage(vip.GetNode(), "rays_gold", {43, 43}, .22f).GetNode())
{
    instance = this;
    // The rays were added after the crown, so it has to be moved in front of them again.
    vip.GetNode().Find("crown")->MoveToFront();
    AddRedPoint(shop.GetNode(), RedPointPos::ShopMainPageButton);
    shop.click.Add(*this, [this] { SetOrOpenStopWindowPos(AreaType::None); });
    vip.click.Add(*this, [this] { OpenVipWindow(); });
    TurnBy(shine, -360, 12, {.repeat = Repeat::FromStart});
    for (Button* button : {&shop, &vip})
        button->GetNode().SetOn(false);
    TopBar::instance->SetIsViewShopSystemObj(false);
    EventMgr::deliverVipPrivilege.Add(*this, [this] { SetEffectByIsVip(); });
    // The point is lit as long as the mark for the free diamonds is not set.
    RedPointMgr::instance->SetRule(RedPointPos::ShopFreeDiamond, [] {
        return !EveryDayStorageKey::isGetEveryDayFreeDiamond.IsMarked();
    });
    TryUnLock();
}

void ShopSystemPageBtn::TryUnLock()
{
    TimeMgr::instance->NextFrameDo(*this, [this] {
        bool isUnlocked = ShopDataHandler::instance->IsShopUnlocked();
        shop.GetNode().SetOn(isUnlocked);
        vip.GetNode().SetOn(isUnlocked);
        TopBar::instance->SetIsViewShopSystemObj(isUnlocked);
        SetEffectByIsVip();
    });
}

void ShopSystemPageBtn::SetOrOpenStopWindowPos(AreaType type)
{
    // Set before the window is asked for, since a shop that opens now starts from this value. One
    // that is already open hears areaWanted instead.
    wantedArea = type;
    if (!WindowMgr::instance->Find("ShopWindow"))
        return WindowMgr::instance->ShowAsync("ShopWindow");
    if (WindowBase* front = WindowMgr::instance->GetFront(); front->GetKey() == "ShopVIPWindow")
        front->CloseWindow();                           // the shop is below it
    areaWanted.Raise(type);
}

void ShopSystemPageBtn::OpenVipWindow() { WindowMgr::instance->ShowAsync("ShopVIPWindow"); }

void ShopSystemPageBtn::SetEffectByIsVip() { shine.SetOn(!ShopDataHandler::instance->IsVipPrivilege()); }
