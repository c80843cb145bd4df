#pragma once

#include "core/BigNumber.h"
#include "kit/Parts.h"

#include <functional>
#include <string>

// What something costs: coins or diamonds are spent, experience is only needed.
struct Cost
{
    BigNumber coins = 0, exp = 0, diamonds = 0;

    std::string GetLack() const;                        // "exp", "coin" or "diamond"; empty if it can be paid
    ButtonLook GetLook() const;                         // of a button with the price, or with what is missing
};

// Calls back whenever what the player lacks for a price changes.
class PriceWatch final : public Component
{
public:
    PriceWatch(Cost cost, std::function<void()> changed);
    bool CanPay() const { return lack.empty(); }

private:
    Cost cost;
    std::string lack;
    std::function<void()> changed;
};

// A button that buys, and always shows whether the player can pay. If not, a tap shows a toast that says what is
// missing; `noExp` and `noCoin` are the keys of its text.
struct Sale
{
    Cost cost;
    const char *noExp = "ShowToast_NoEnoughExp", *noCoin = "ShowToast_NoEnoughCoin";
    std::function<void()> buy;                          // takes the price from the player, too
    std::function<bool()> isSoldOut = {};               // for today, if only so many are sold a day
};
void SellOn(Button& button, Sale sale);
