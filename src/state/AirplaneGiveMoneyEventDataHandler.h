#pragma once

#include "core/BigNumber.h"

// The lucky deer pays for being tickled. How much is fixed by the first tap; who gets all taps in may have the whole
// sum once more.
class AirplaneGiveMoneyEventDataHandler
{
public:
    static inline AirplaneGiveMoneyEventDataHandler* instance = nullptr;

    void SetCurProfitFormula();                         // the first tap
    BigNumber GetCoinNumOneClick() const;
    BigNumber GetCoinNumTotal() const;
    void AddCoinByClick();
    bool TryRewardTheSecondMoney();                     // false when it was taken

private:
    double curProfitFormula = 0;                        // a minute's income, as the deer counts it
    bool isOwed = false;
};
