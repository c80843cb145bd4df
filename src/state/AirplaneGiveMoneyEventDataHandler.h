#pragma once

#include "core/BigNumber.h"

// The lucky deer pays for being tickled. How much is fixed by the first tap; who gets all taps in may have the whole
// sum once more. If the game is closed before, the deer comes again for the taps that are left.
class AirplaneGiveMoneyEventDataHandler
{
public:
    static inline AirplaneGiveMoneyEventDataHandler* instance = nullptr;

    void SetCurProfitFormula();                         // the first tap
    BigNumber GetCoinNumOneClick() const;
    BigNumber GetCoinNumTotal() const;
    void AddCoinByClick();
    int GetTickles() const;                             // the taps that it has paid for
    void LetGo();                                       // it has nothing left, or has left

    // For who got all taps in. The offer outlives the game until it is answered.
    void OfferTheSecondMoney();
    BigNumber GetOfferedProfit() const;
    void RefuseTheSecondMoney();
    bool TryRewardTheSecondMoney();                     // false when it was taken

private:
    double curProfitFormula = 0;                        // a minute's income, as the deer counts it
};
