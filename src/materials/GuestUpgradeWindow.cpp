#include "core/GameConfig.h"
#include "core/GuestConfigMgr.h"
#include "core/Names.h"
#include "effects/EffectMgr.h"
#include "kit/Motions.h"
#include "materials/OrderSystemZone.h"
#include "state/AdDataHandler.h"
#include "state/AnalysisMgr.h"
#include "state/GuestDataHandler.h"
#include "state/OrderSystemDataHandler.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

#include <cmath>

namespace {

// An order is handed over: the guest pays, and comes to like the place a little more.
class GuestUpgradeWindow final : public WindowBase
{
public:
    explicit GuestUpgradeWindow(int orderId) : orderId(orderId) {}

private:
    void Build() override
    {
        const Order* order = OrderSystemDataHandler::instance->GetOrderById(orderId);
        if (!order || order->orderType != OrderTypeEnum::Material) {
            CloseWindow();
            return;
        }
        const GuestConfig* guest = GuestConfigMgr::instance->GetGuestConfigById(order->guestId);
        Node& column = MakeFrame({.title = GetText("UI_GuestUpgrade_Title")});
        GuestProgress now = GuestDataHandler::instance->GetGuestLevelAndExp(order->guestId);
        Node& place = AddStage(column, 290, PictureFor(PathConfig::guestBodyImageLoadPath + guest->skin),
                               {.level = "Lv." + std::to_string(now.level)});
        AddPara(column, GetAnyText("UI_GuestUpgrade_Desc"));
        ShowProgress(column, place, *guest, now);
        AddAmount(column, order->rewardCoinValue.num.GetShowString());
        AddAnswers(column, order->orderQuality == OrderQualityEnum::Difficulty);
    }

    // How far the bar will be once the order is paid. A full one brings the next level.
    void ShowProgress(Node& column, Node& place, const GuestConfig& guest, const GuestProgress& now)
    {
        GuestProgress then =
            GuestDataHandler::instance->GetGuestLevelAndExpAfterGetExp(guest.id, GameConfig::orderSystemGuestGetExp);
        bool isMost = GuestDataHandler::instance->IsGuestMaxLevel(guest.id), rises = then.level > now.level;
        float need = float(std::max(now.upToNextLevelNeedExp, 1));
        int reached = rises ? now.upToNextLevelNeedExp : then.exp;
        Bar& bar = AddBar(column, isMost ? 1 : float(now.exp) / need,
            {.text = isMost ? "Lv.Max" : "", .tone = "yellow", .height = 44});
        Text& bonus = AddPara(column, "", 22, Tone::Good);
        auto write = [&bonus, &guest](double percent) {
            bonus.Set(GetText(guest.attributeDesc, {std::to_string(std::lround(percent))}));
        };
        write(now.profit * 100);
        if (isMost)
            return;
        bar.Set(float(reached) / need, std::to_string(reached) + "/" + std::to_string(now.upToNextLevelNeedExp));
        if (rises)
            Clock::instance->After(*this, .6f, [=, this, &place, &bonus] {
                std::string level = "Lv." + std::to_string(then.level);
                Node& pill = PutPill(place, level, {160, -150}, {.icon = "quick", .size = 28}).GetNode();
                pill.size.y = 50;
                Pop(pill);
                write(then.profit * 100);
                Swell(bonus.GetNode());
            });
    }

    void AddAnswers(Node& column, bool isDifficult)
    {
        bool hasOffer =
            isDifficult ? AdDataHandler::CanWatchRewardAdToday() : AdDataHandler::CanWatchInterstitialAdToday();
        AddPayout(column, [this] { Take(false); }, hasOffer,
                  {.position = AdBtnPosEnum::GuestUpgradeDouble, .clicked = "Ad_GuestOrderGainWindowAdBtnClicked",
                   .sticker = "×2", .grant = [this] { return Take(true); }, .showsAdvert = isDifficult});
        if (hasOffer)
            AnalysisMgr::LogEvent("Ad_GuestOrderGainWindowAdBtnShow");
    }

    bool Take(bool isDouble)
    {
        if (IsClosing())
            return false;
        DataHandlerCallResult result = OrderSystemDataHandler::instance->TryRewardMaterialOrder(orderId, isDouble);
        if (result) {
            EffectMgr::instance->PlayPayoutEffect(GetNode(), isDouble);
            ShowOrderSystem();
        } else {
            WindowMgr::instance->ShowToast(GetText("showToast_RewardOrderFail"));
        }
        CloseWindow();
        return result.result;
    }

    const int orderId;
};

const WindowTemplate<GuestUpgradeWindow> Template("GuestUpgradeWindow", -1);

}

void ShowGuestUpgrade(int orderId) { WindowMgr::instance->Show<GuestUpgradeWindow>("GuestUpgradeWindow", orderId); }
