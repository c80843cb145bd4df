#include "ui/PriceWatch.h"

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "effects/AudioMgr.h"
#include "state/ItemDataHandler.h"
#include "ui/WindowMgr.h"

std::string Cost::GetLack() const
{
    ItemDataHandler& items = *ItemDataHandler::instance;
    return !items.IsExpEnough(exp) ? "exp" : !items.IsCoinEnough(coins) ? "coin" : "";
}

ButtonLook Cost::GetLook() const
{
    std::string lack = GetLack();
    return Price((lack == "exp" ? exp : coins).GetShowString(), lack);
}

PriceWatch::PriceWatch(Cost wanted, std::function<void()> call)
    : cost(wanted), lack(wanted.GetLack()), changed(std::move(call))
{
    auto check = [this] {
        if (std::string now = cost.GetLack(); now != lack) {
            lack = now;
            changed();
        }
    };
    EventMgr::expChange.Add(*this, check);
    EventMgr::coinChange.Add(*this, check);
}

void SellOn(Button& button, Sale sale)
{
    auto show = [&button, cost = sale.cost] { SetLook(button, cost.GetLook()); };
    show();
    button.GetNode().Add<PriceWatch>(sale.cost, show);
    button.click.Add(button, [sale = std::move(sale)] {
        std::string lack = sale.cost.GetLack();
        if (lack.empty()) {
            sale.buy();
            return;
        }
        if (lack == "coin")
            AudioMgr::instance->PlayEffectSound(EffectSoundEnum::NoEnoughResWhenUpgrade);
        WindowMgr::instance->ShowToast(GetAnyText(lack == "exp" ? sale.noExp : sale.noCoin));
    });
}
