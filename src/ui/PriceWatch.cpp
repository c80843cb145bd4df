/*
 * Turns a cost into the name of the first thing the player lacks, and keeps buttons in step with
 * it. A PriceWatch compares that name after changes of experience, coins or diamonds and calls
 * back when it differs. SellOn draws the button, redraws it on that callback, and asks again at
 * the tap whether to buy or to show a toast.
 */
#include "ui/PriceWatch.h"

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "kit/AudioMgr.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/ItemDataHandler.h"
#include "ui/WindowMgr.h"

std::string Cost::GetLack() const
{
    ItemDataHandler& items = *ItemDataHandler::instance;
    return !items.IsExpEnough(exp)            ? "exp"
           : !items.IsCoinEnough(coins)       ? "coin"
           : items.GetOwnDiamond() < diamonds ? "diamond"
                                              : "";
}

ButtonLook Cost::GetLook() const
{
    std::string lack = GetLack();
    // Missing experience comes first: 500 coins with 20 exp show 20 until the player has the exp,
    // then 500.
    ButtonLook look = Price((lack == "exp" ? exp : diamonds > 0 ? diamonds : coins).GetShowString(), lack);
    if (diamonds > 0)
        look.icon = "diamond";
    return look;
}

PriceWatch::PriceWatch(Cost wanted, std::function<void()> call)
    : cost(wanted), lack(wanted.GetLack()), changed(std::move(call))
{
    auto check = [this] {
        if (std::string now = cost.GetLack(); now != lack) {
            // Stored before the call, so that CanPay already answers for the new state inside
            // `changed`.
            lack = now;
            changed();
        }
    };
    EventMgr::expChange.Add(*this, check);
    EventMgr::coinChange.Add(*this, check);
    EventMgr::diamondChange.Add(*this, check);
}

void SellOn(Button& button, Sale sale)
{
    auto show = [&button, cost = sale.cost, isSoldOut = sale.isSoldOut] {
        button.clickable = !isSoldOut || !isSoldOut();
        SetLook(button, button.clickable ? cost.GetLook() : ButtonLook{.text = GetText("Common_SoldOut"), .tone = "grey"});
    };
    show();
    button.GetNode().Add<PriceWatch>(sale.cost, show);
    // Whether the goods are sold out can change while what the player lacks stays the same, and
    // then the watch is silent.
    if (sale.isSoldOut)
        for (Signal<>* event : {&EventMgr::diamondChange, &EveryDayStorageDataHandler::newDay})
            event->Add(button, show);
    // Moved last: `show` and the watch have taken what they need from `sale` by now.
    button.click.Add(button, [sale = std::move(sale)] {
        std::string lack = sale.cost.GetLack();
        if (lack.empty()) {
            sale.buy();
            return;
        }
        if (lack != "exp")                              // nobody pays with experience
            AudioMgr::instance->PlayEffectSound(EffectSoundEnum::NoEnoughResWhenUpgrade);
        WindowMgr::instance->ShowToast(GetAnyText(lack == "exp"    ? sale.noExp
                                                  : lack == "coin" ? sale.noCoin
                                                                   : "showToast_DiamondNotEnough"));
    });
}
