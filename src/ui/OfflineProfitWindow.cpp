/*
 * Builds the window that pays out offline earnings, plain or multiplied through an advert or the
 * VIP banner. The amount and the times are laid out once, the answers again whenever newDay is
 * raised. The answers end in Take, which asks the data handler whether the money is still owed,
 * pays it and closes the window.
 */
#include "core/BigNumber.h"
#include "core/DateUtil.h"
#include "effects/EffectMgr.h"
#include "engine/Numbers.h"
#include "kit/Motions.h"
#include "state/AnalysisMgr.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/OfflineProfitDataHandler.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

#include <cmath>

namespace {

const int64_t LongAway = 3 * 24 * 3600;                 // seconds; after that, Mitten says that he missed the player

// What the park earned while the player was away. It can be taken once, and only taking it closes the window.
class OfflineProfitWindow final : public WindowBase
{
    void Build() override
    {
        OfflineProfitDataHandler& profit = *OfflineProfitDataHandler::instance;
        Node& column = MakeFrame({.title = GetText("UI_OfflineProfit_Title"), .closes = false});
        Node& place = AddStage(column, 250, "park/piggy_6");
        PutPicture(place, "coins_2", {-158, -18}, 60);
        PutPicture(place, "coins_1", {152, -10}, 60);
        // Below 259200 seconds the usual text stands; from exactly that number on it is the long
        // one.
        AddPara(column, GetAnyText(profit.GetOfflineTimeSec() < LongAway ? "UI_OfflineProfit_Desc" : "UI_OfflineProfit_Long"));
        CountUp(AddAmount(column, "0").GetText(), 0, profit.GetMoneyValue(),
                [](double coins) { return BigNumber(coins).GetShowString(); });
        std::string away = DateUtil::MinToWords(int(profit.GetPaidMinutes()));
        // GetMaxTime counts in hours here: a maximum of 2 becomes 120 minutes. The words are
        // compared, not the numbers, so the text for a full stretch is chosen whenever both would
        // read the same.
        std::string most = DateUtil::MinToWords(int(std::lround(profit.GetMaxTime() * 60)));
        AddPill(column, away == most ? GetText("UI_OfflineProfit_Full", {most}) : GetText("UI_OfflineProfit_Away", {away, most}));
        AnalysisMgr::LogEvent("GamePlay_ShowOfflineProfitWindow");
        AddChanging(column, {&EveryDayStorageDataHandler::newDay}, [this](Node& column) { AddAnswers(column); });
    }

    void AddAnswers(Node& column)
    {
        OfflineProfitDataHandler& profit = *OfflineProfitDataHandler::instance;
        bool hasOffer = profit.IsShowAdButton() && AdButtonFunction::IsPossible();
        AddPayout(column, [this] { Take(false); }, hasOffer,
                  {.position = AdBtnPosEnum::OfflineProfitDouble, .clicked = "Ad_OfflineAdButtonClicked",
                   .sticker = "×" + NumberText(profit.GetAdMultiples()),
                   .grant = [this] { return Take(true); }, .failed = [this] { Take(false); }});
        // The show event and the banner belong to an offer; a rebuilt block asks for it again.
        if (!hasOffer)
            return;
        AnalysisMgr::LogEvent("Ad_OfflineAdButtonShow");
        ShowVipBanner([this] { Take(true); });
    }

    bool Take(bool isMultiplied)
    {
        // Asked before paying, since the button, the advert and the banner can all arrive here;
        // false tells grant that nothing was paid.
        if (!OfflineProfitDataHandler::instance->IsOwed()) {
            CloseWindow();                              // nothing else closes it
            return false;
        }
        OfflineProfitDataHandler::instance->OfflineAddMoney(isMultiplied);
        EffectMgr::instance->PlayPayoutEffect(GetNode(), isMultiplied);
        CloseWindow();
        return true;
    }
};

const WindowTemplate<OfflineProfitWindow> Template("OfflineProfitWindow");

}
