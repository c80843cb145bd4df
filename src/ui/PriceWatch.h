#pragma once

#include "core/BigNumber.h"
#include "kit/Parts.h"

#include <functional>
#include <string>

// What something costs: coins or diamonds are spent, experience must only be there.
struct Cost
{
    BigNumber coins = 0, exp = 0, diamonds = 0;

    std::string GetLack() const;                        // "exp", "coin" or "diamond"; nothing when it can be paid
    ButtonLook GetLook() const;                         // of a button with the price, or with what is missing
};

// Calls back whenever the answer to what a price lacks has changed.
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

// A button that buys, always with the look of the moment. Without the means it says what is missing, by the keys of its
// toasts.
struct Sale
{
    Cost cost;
    const char *noExp = "ShowToast_NoEnoughExp", *noCoin = "ShowToast_NoEnoughCoin";
    std::function<void()> buy;
    std::function<bool()> isSoldOut = {};               // for today, where only so many are sold
};
void SellOn(Button& button, Sale sale);
