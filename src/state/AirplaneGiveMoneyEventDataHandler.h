#pragma once

#include "core/BigNumber.h"

// The lucky deer pays for being tickled. The amount is fixed at the first tap. A player who manages all taps may have
// the whole sum once more. If the game is closed before that, the deer comes again for the taps that are left.
class AirplaneGiveMoneyEventDataHandler
{
public:
    static inline AirplaneGiveMoneyEventDataHandler* instance = nullptr;

    void SetCurProfitFormula();                         // at the first tap
    BigNumber GetCoinNumOneClick() const;
    BigNumber GetCoinNumTotal() const;
    void AddCoinByClick();
    int GetTickles() const;                             // the taps that it has paid for
    void LetGo();                                       // the deer has nothing left to give, or has gone

    // For a player who managed all taps. The offer outlives the game until it is answered.
    void OfferTheSecondMoney();
    BigNumber GetOfferedProfit() const;
    void RefuseTheSecondMoney();
    bool TryRewardTheSecondMoney();                     // false when no offer is open

private:
    double curProfitFormula = 0;                        // a minute's income with the deer's bonuses
};
