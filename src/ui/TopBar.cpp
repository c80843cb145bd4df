/*
 * Shows three purses and the rating badge, and counts the purses up or down with a tween. Each
 * change of a purse goes through Change to Count, which aims at what is owned less what is still
 * coming, and Show writes each step. A delivery holds its gain back with Expect, releases it in
 * parts with Receive, and must finish with EndDelivery. Init connects the events, so the bar does
 * not follow anything before it.
 */
#include "ui/TopBar.h"

#include "core/EvaluationSystemConfigMgr.h"
#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Numbers.h"
#include "kit/DisplayStyleMgr.h"
#include "kit/Lights.h"
#include "kit/Motions.h"
#include "kit/Parts.h"
#include "state/EvaluationSystemDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/ShopDataHandler.h"
#include "ui/ShopSystemPageBtn.h"
#include "ui/WindowMgr.h"

#include <algorithm>
#include <cmath>

namespace {

Button& PutBadgeButton(Node& bar)
{
    Node& badge = Put(bar, {54, 54}, {100, 104}, "evaluationMessageBarBtn");
    return badge.Add<Button>();
}

Node& PutCanUpgradeBubble(Node& bar)
{
    Node& bubble = Put(bar, {92, 94}, {}, "canUpgradeBubble");
    PutImage(bubble, "round", {}, .46f);
    Bob(PutPicture(bubble, "rose", {0, -2}, 29));
    bubble.SetOn(false);
    return bubble;
}

}

// Delegates so that AddTopBar runs once and all members can be taken from the parts it returns.
TopBar::TopBar(Node& page) : TopBar(AddTopBar(page)) {}

TopBar::TopBar(TopBarParts parts)
    : amounts{{parts.coins, *parts.node.Find("coin")}, {parts.exp, *parts.node.Find("exp")},
              {parts.diamonds, *parts.node.Find("diamond")}}
    , badge(*parts.node.Find("badge")->Get<Image>())
    , coinAddBtn(parts.addCoins)
    , diamondAddBtn(parts.addDiamonds)
    , evaluationBtn(PutBadgeButton(parts.node))
    , canUpgradeBubble(PutCanUpgradeBubble(parts.node))
{
    instance = this;
    // The button now carries the badge, so Dress, which goes through the children of the bar, does
    // not restyle it. GetBar relies on the bubble staying a direct child of the bar.
    badge.GetNode().SetParent(evaluationBtn.GetNode());
    Amount& coins = amounts[int(Purse::Coins)];
    Vec2 place = coins.text.GetNode().position;
    coins.rest = &PutText(parts.node, "", {place.x, 77}, 130, OnColour(18, "ink"));
}

void TopBar::Init()
{
    FollowPurses();
    WatchRating();
    AnswerTaps();
    DisplayStyleMgr::instance->AddObjToListAndSetCurStyle(*this, StyleRule::WaitsForAll,
        [this](DisplayStyleEnum style) { Dress(style); });
}

void TopBar::FollowPurses()
{
    ItemDataHandler& items = *ItemDataHandler::instance;
    auto follow = [this](Signal<>& change, Purse purse, auto get) {
        // The reference points into the amounts array of this object, so it stays valid for as
        // long as the subscription needs it.
        auto update = [this, &amount = amounts[int(purse)], get] { Change(amount, get().GetDoubleValue()); };
        amounts[int(purse)].text.Set("0");              // for an empty purse, Count writes nothing
        change.Add(*this, update);
        update();
    };
    follow(EventMgr::coinChange, Purse::Coins, [&items] { return items.GetOwnCoin(); });
    follow(EventMgr::expChange, Purse::Exp, [&items] { return items.GetExpNum(); });
    follow(EventMgr::diamondChange, Purse::Diamonds, [&items] { return items.GetOwnDiamond(); });
}

void TopBar::AnswerTaps()
{
    evaluationBtn.click.Add(*this, [] {
        if (WindowMgr::instance->GetFront())            // over a window, the bar only shows the purse
            return;
        bool isMaxLevel = EvaluationSystemDataHandler::instance->IsMaxLevel();
        WindowMgr::instance->ShowAsync(isMaxLevel ? "EvaluationSystemMaxLevelWindow" : "EvaluationSystemWindow");
    });
    Button& arrow = canUpgradeBubble.Add<Button>(false);            // it reaches beyond the badge
    arrow.margin = 22;
    // Raises the click of the badge instead of opening the window itself, so the check for a
    // window in front applies here too.
    arrow.click.Add(*this, [this] { evaluationBtn.click.Raise(); });
    coinAddBtn.click.Add(*this, [] { ShopSystemPageBtn::instance->SetOrOpenStopWindowPos(AreaType::CurrencyGold); });
    diamondAddBtn.click.Add(*this, [] { ShopSystemPageBtn::instance->SetOrOpenStopWindowPos(AreaType::CurrencyDiamond); });

    // A tap on a purse counts as one on its plus button once there is a shop; otherwise a toast says what it is for.
    const struct { const char* name; float x, width; Button* add; const char* text; } Purses[] = {
        {"aboutCoins", 177, 146, &coinAddBtn, "showToast_Coin"}, {"aboutExp", 419, 190, nullptr, "showToast_Exp"},
        {"aboutDiamonds", 604, 156, &diamondAddBtn, "showToast_Diamond"}};
    // Purses is gone when a tap comes, so the two pointers are copied into the lambda. Experience
    // has no plus button, and its tap therefore ends in the toast.
    for (const auto& [name, x, width, add, text] : Purses)
        Put(GetBar(), {x, 42}, {width, 84}, name).Add<Button>().click.Add(*this, [add = add, text = text] {
            if (add && ShopDataHandler::instance->IsShopUnlocked())
                return add->click.Raise();
            std::string opensAt = std::to_string(int(ShopConfigMgr::instance->GetShopUnlockExp()));
            WindowMgr::instance->ShowToast(GetText(text, {opensAt}));
        });
}

void TopBar::Dress(DisplayStyleEnum style)
{
    // The old garland is about to be destroyed and is left out.
    for (auto& part : GetBar().GetChildren())
        if (Image* image = part->Get<Image>(); image && garland != part.get())
            SetStyle(*image, NameOf(style));
    if (garland)
        garland->Destroy();
    garland = style == DisplayStyleEnum::Ordinary ? nullptr : &PutGarland(GetBar(), {0, 80}, 1, NameOf(style));
    amounts[int(Purse::Coins)].rest->GetNode().MoveToFront();       // or a long text would reach under the garland
    // The last one moved is in front: the bubble lies over the badge, and the badge over the
    // garland.
    evaluationBtn.GetNode().MoveToFront();
    canUpgradeBubble.MoveToFront();
}

// Everything that can complete a condition of the next rating, and the rating itself.
void TopBar::WatchRating()
{
    SetEvaluationLevel();
    // Takes any arguments, as the signals differ in what they pass.
    auto check = [this](auto&&...) { SetEvaluationLevel(); };
    EventMgr::evaluationUpgrade.Add(*this, check);
    EventMgr::expChange.Add(*this, check);
    EventMgr::hotSellStateChange.Add(*this, check);
    EventMgr::schoolBusReleasePeople.Add(*this, check);
    EventMgr::treasureHuntStartOrEnd.Add(*this, check);
    EventMgr::airPlaneShow.Add(*this, check);
    EventMgr::clickMascotToGenGuest.Add(*this, check);
    EventMgr::rewardOrder.Add(*this, check);
    EventMgr::watchAdSuccessEvent.Add(*this, check);
}

// A payment shows at once. A gain is counted in the next frame: by then it is known whether a Delivery brings it.
void TopBar::Change(Amount& amount, double owned)
{
    // The old value is compared with the new one: from 100 to 80 is a payment, from 80 to 130 a
    // gain. Several gains in one frame are counted together, since Count reads the amount only
    // when it runs.
    if (std::exchange(amount.owned, owned) > owned)
        Count(amount);
    else
        Clock::instance->After(*this, 0, [this, &amount] { Count(amount); });
}

void TopBar::Count(Amount& amount)
{
    // With 500 owned and 200 coming, the text runs to 300. If a payment takes owned below coming,
    // the target stays at 0 rather than below.
    double target = std::max(amount.owned - amount.coming, 0.);
    // An unchanged target leaves a running tween alone.
    if (std::exchange(amount.counted, target) == target)
        return;
    if (amount.counting)
        amount.counting->Stop();
    // Starts from the number now on the bar, so a tween stopped halfway goes on without a jump.
    // The last step sets the target itself, free of rounding.
    amount.counting = StartTween(*this, .4f, {.ease = Ease::OutQuad}, [&amount, from = amount.seen, target](float way) {
        amount.seen = way < 1 ? from + (target - from) * way : target;
        Show(amount);
    });
}

// From a thousand million on, the last digit takes hours to change. So the number shows only full steps, and what has
// come in since the last one stands below, always fine enough to grow with each payment.
void TopBar::Show(Amount& amount)
{
    double step = 1e7;
    // Below 1e9, or for a purse without a second line, the plain number is enough.
    if (!amount.rest || amount.seen < 100 * step) {
        amount.text.Set(BigNumber(amount.seen).GetShowString());
        if (amount.rest)
            amount.rest->Set("");
        return;
    }
    // Keeps the number between 100 and 100000 steps. From 1e12 on the step is 1e10, from 1e15 on
    // 1e13.
    while (amount.seen >= 1e5 * step)
        step *= 1000;
    // At 2,345,678,901 the step is 1e7: the text shows 2,340,000,000 and the line below the
    // remaining 5,678,901.
    double full = std::floor(amount.seen / step) * step;
    amount.text.Set(BigNumber(full).GetShowString());
    double rest = amount.seen - full;
    // From 1e9 on the rest is given in millions, cut to two decimals: 1,234,567,890 becomes
    // 1234.56.
    amount.rest->Set("+" + (rest < 1e9 ? BigNumber(rest).GetShowString() : NumberText(std::floor(rest / 1e4) / 100) + "m"));
}

Vec2 TopBar::GetPlaceOf(Purse purse) const
{
    // Rating has no entry in amounts, so it must not be used as an index here or passed to the
    // methods for deliveries.
    return (purse == Purse::Rating ? badge.GetNode() : amounts[int(purse)].icon).GetWorldPosition();
}

// Must be called in the frame of the gain, before the delayed Count. With 500 owned and 300
// counted, it returns 200 and sets coming to 200, so that Count then finds its target still at
// 300. The delivery is registered even when the gain is 0, so it needs its EndDelivery as well.
double TopBar::Expect(Purse purse)
{
    Amount& amount = amounts[int(purse)];
    double gained = std::max(amount.owned - amount.coming - amount.counted, 0.);
    amount.coming += gained;
    amount.deliveries++;
    return gained;
}

void TopBar::Receive(Purse purse, double part)
{
    Amount& amount = amounts[int(purse)];
    // If 50 of those 200 arrive, coming falls to 150 and the text runs to 350.
    amount.coming -= part;
    Count(amount);
    Swell(amount.icon);
}

// Parts may not add up to the last digit, so after the last delivery nothing is left to come.
void TopBar::EndDelivery(Purse purse, double rest)
{
    Amount& amount = amounts[int(purse)];
    // The number of deliveries is lowered first. While others are under way, only the rest of this
    // one is taken off, so that theirs stays held back.
    amount.coming = --amount.deliveries > 0 ? amount.coming - rest : 0;
    Count(amount);
}

bool TopBar::IsExpecting() const
{
    return std::ranges::any_of(amounts, [](const Amount& amount) { return amount.deliveries > 0; });
}

void TopBar::SetEvaluationLevel()
{
    EvaluationSystemDataHandler& evaluation = *EvaluationSystemDataHandler::instance;
    badge.Set(EvaluationSystemConfigMgr::instance->GetBadge(evaluation.GetEvaluationSystemLevel()));
    canUpgradeBubble.SetOn(evaluation.CanUpgradeEvaluationSystem().result);
}

void TopBar::ShowBadge(bool isShown) { badge.GetNode().SetOn(isShown); }

void TopBar::SetIsViewShopSystemObj(bool isView)
{
    coinAddBtn.GetNode().SetOn(isView);
    diamondAddBtn.GetNode().SetOn(isView);
}

Lift TopBar::ShowOverWindows(int order) { return Lift(GetBar(), order); }
