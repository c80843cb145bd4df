#include "core/BigNumber.h"
#include "effects/EffectMgr.h"
#include "engine/Layout.h"
#include "engine/Numbers.h"
#include "kit/Motions.h"
#include "state/AdDataHandler.h"
#include "state/AnalysisMgr.h"
#include "state/OfflineProfitDataHandler.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <cmath>

namespace {

std::string TimeText(int minutes)
{
    std::string hours = std::to_string(minutes / 60), rest = std::to_string(minutes % 60);
    return minutes < 60 ? GetText("Unit_MinNoAdd", {rest})
        : minutes % 60 ? GetText("Unit_HourAndMin", {hours, rest})
                       : GetText("Unit_Hour", {hours});
}

// What the park earned while the player was away. It can be taken once, and closes only by taking it.
class OfflineProfitWindow final : public WindowBase
{
    void Build() override
    {
        Node& content = AddBlock(MakeFrame({.title = GetText("UI_OfflineProfit_Title"), .closes = false}), 0, "content");
        content.Add<Layout>(Layout::Options{.space = {0, 18}, .widens = true});
        Fill(content);
        if (HasOffer())
            ShowVipBanner([this] { Take(true); });
        AnalysisMgr::LogEvent("GamePlay_ShowOfflineProfitWindow");
        Clock::instance->Every(*this, 1, [this, &content] {
            if (profit.GetOfflineTimeSec() == shownSeconds)
                return;
            Empty(content);                             // the machine has slept again
            Fill(content);
        });
    }

    void Fill(Node& column)
    {
        shownSeconds = profit.GetOfflineTimeSec();
        Node& place = AddStage(column, 250, "park/piggy_6");
        PutPicture(place, "coins_2", {-158, -18}, 60);
        PutPicture(place, "coins_1", {152, -10}, 60);
        AddPara(column, GetAnyText("UI_OfflineProfit_Desc"));
        CountUp(AddAmount(column, "0").GetText(), 0, profit.GetMoneyValue(),
                [](double coins) { return BigNumber(coins).GetShowString(); });
        int paid = int(std::min(double(profit.GetOfflineTimeSec()), double(profit.GetMaxTime()) * 3600));
        std::string away = TimeText(paid / 60), most = TimeText(int(std::lround(profit.GetMaxTime() * 60)));
        AddPill(column, away == most ? GetText("UI_OfflineProfit_Full", {most}) : GetText("UI_OfflineProfit_Away", {away, most}));
        AddAnswers(column);
    }

    bool HasOffer() const
    {
        return profit.IsShowAdButton() && (AdDataHandler::CanWatchRewardAdToday() || AdButtonFunction::IsHaveAdFuncCard());
    }

    void AddAnswers(Node& column)
    {
        AddPayout(column, [this] { Take(false); }, HasOffer(),
                  {.position = AdBtnPosEnum::OfflineProfitDouble, .clicked = "Ad_OfflineAdButtonClicked",
                   .sticker = "×" + NumberText(profit.GetAdMultiples()),
                   .grant = [this] { return Take(true); }, .failed = [this] { Take(false); }});
        if (HasOffer())
            AnalysisMgr::LogEvent("Ad_OfflineAdButtonShow");
    }

    bool Take(bool isMultiplied)
    {
        if (!profit.IsOwed())
            return false;
        profit.OfflineAddMoney(isMultiplied);
        EffectMgr::instance->PlayPayoutEffect(GetNode(), isMultiplied);
        CloseWindow();
        return true;
    }

    OfflineProfitDataHandler& profit = *OfflineProfitDataHandler::instance;
    int64_t shownSeconds = 0;
};

const WindowTemplate<OfflineProfitWindow> Template("OfflineProfitWindow");

}
