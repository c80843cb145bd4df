#include "ui/TopBar.h"

#include "core/EventMgr.h"
#include "core/TimeMgr.h"
#include "effects/DisplayStyleMgr.h"
#include "kit/Motions.h"
#include "kit/Parts.h"
#include "state/EvaluationSystemDataHandler.h"
#include "state/ItemDataHandler.h"
#include "ui/ShopSystemPageBtn.h"
#include "ui/WindowMgr.h"

namespace {

Button& PutBadgeButton(Node& bar)
{
    Node& badge = Put(bar, {54, 54}, {100, 104}, "evaluationMessageBarBtn");
    return badge.Add<Button>();
}

Node& PutBubble(Node& bar)
{
    Node& bubble = Put(bar, {92, 94}, {}, "canUpgradeBubble");
    PutImage(bubble, "round", {}, .46f);
    Bob(PutPicture(bubble, "rose", {0, -2}, 29));
    bubble.SetOn(false);
    return bubble;
}

}

TopBar::TopBar(Node& page) : TopBar(AddTopBar(page)) {}

TopBar::TopBar(TopBarParts parts)
    : coin{parts.coins, *parts.node.Find("coin")}
    , exp{parts.exp, *parts.node.Find("exp")}
    , diamond{parts.diamonds, *parts.node.Find("diamond")}
    , badge(*parts.node.Find("badge")->Get<Image>())
    , coinAddBtn(parts.addCoins)
    , diamondAddBtn(parts.addDiamonds)
    , evaluationBtn(PutBadgeButton(parts.node))
    , canUpgradeBubble(PutBubble(parts.node))
{
    instance = this;
    badge.GetNode().SetParent(evaluationBtn.GetNode());
}

void TopBar::Init()
{
    ItemDataHandler& items = *ItemDataHandler::instance;
    auto follow = [this](Signal<>& change, Amount& amount, auto get) {
        auto update = [this, &amount, get] { Count(amount, get()); };
        change.Add(*this, update);
        update();
    };
    follow(EventMgr::coinChange, coin, [&items] { return items.GetOwnCoin(); });
    follow(EventMgr::expChange, exp, [&items] { return items.GetExpNum(); });
    follow(EventMgr::diamondChange, diamond, [&items] { return items.GetOwnDiamond(); });

    ShowBadge();
    TimeMgr::instance->NextFrameDo(*this, [this] { SetEvaluationLevel(false); });
    evaluationBtn.click.Add(*this, [] {
        if (WindowMgr::instance->GetFront())            // the bar is above it, for the purse alone
            return;
        bool isMaxLevel = EvaluationSystemDataHandler::instance->IsMaxLevel();
        WindowMgr::instance->ShowAsync(isMaxLevel ? "EvaluationSystemMaxLevelWindow" : "EvaluationSystemWindow");
    });
    WatchRating();
    DisplayStyleMgr::instance->AddObjToListAndSetCurStyle(*this, StyleRule::WaitsForAll, [this](DisplayStyleEnum style) {
        Node& bar = *canUpgradeBubble.GetParent();
        for (auto& part : bar.GetChildren())
            if (Image* image = part->Get<Image>(); image && garland != part.get())
                SetStyle(*image, NameOf(style));
        if (garland)
            garland->Destroy();
        garland = style == DisplayStyleEnum::Ordinary ? nullptr : &PutGarland(bar, {0, 80}, 1, NameOf(style));
    });
    coinAddBtn.click.Add(*this, [] { ShopSystemPageBtn::instance->SetOrOpenStopWindowPos(AreaType::CurrencyGold); });
    diamondAddBtn.click.Add(*this, [] { ShopSystemPageBtn::instance->SetOrOpenStopWindowPos(AreaType::CurrencyDiamond); });
}

// All that can complete a condition of the next rating.
void TopBar::WatchRating()
{
    auto check = [this](auto&&...) {
        if (EvaluationSystemDataHandler::instance->CanUpgradeEvaluationSystem())
            canUpgradeBubble.SetOn(true);
    };
    EventMgr::expChange.Add(*this, check);
    EventMgr::hotSellStateChange.Add(*this, check);
    EventMgr::schoolBusReleasePeople.Add(*this, check);
    EventMgr::treasureHuntStartOrEnd.Add(*this, check);
    EventMgr::airPlaneShow.Add(*this, check);
    EventMgr::clickMascotToGenGuest.Add(*this, check);
    EventMgr::rewardOrder.Add(*this, check);
    EventMgr::watchAdSuccessEvent.Add(*this, check);
}

// Several counts on one text: the latest is seen, and begins where the one before it will end.
void TopBar::Count(Amount& amount, BigNumber now)
{
    double from = std::exchange(amount.last, now.GetDoubleValue());
    CountUp(amount.text, from, amount.last, [](double value) { return BigNumber(value).GetShowString(); });
}

void TopBar::PlayCoinScaleEffect() { Swell(coin.icon); }
void TopBar::PlayExpScaleEffect() { Swell(exp.icon); }
void TopBar::PlayDiamondScaleEffect() { Swell(diamond.icon); }

void TopBar::SetEvaluationLevel(bool isUpgrade)
{
    EvaluationSystemDataHandler& evaluation = *EvaluationSystemDataHandler::instance;
    canUpgradeBubble.SetOn(!evaluation.IsMaxLevel() && evaluation.CanUpgradeEvaluationSystem().result);
    if (isUpgrade)
        badge.GetNode().SetOn(false);
    else
        ShowBadge();
}

void TopBar::ShowBadge()
{
    badge.Set("rating/No_" + std::to_string(EvaluationSystemDataHandler::instance->GetEvaluationSystemLevel()));
    badge.GetNode().SetOn(true);
}

void TopBar::SetIsViewShopSystemObj(bool isView)
{
    coinAddBtn.GetNode().SetOn(isView);
    diamondAddBtn.GetNode().SetOn(isView);
}

Lift TopBar::ShowOverWindows() { return Lift(*canUpgradeBubble.GetParent(), UIOrder::TopBar); }
