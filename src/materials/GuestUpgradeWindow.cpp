/*
 * Pays the player for a delivered material order and shows what the guest gains from it. Build
 * reads the order and the guest's progress before anything is paid, so the bar, the bonus and the
 * level-up are a preview of the state after the payment. The order is settled in Take, which both
 * the plain button and the doubling offer end in. Take opens the order board again after a success
 * and closes this window in either case.
 */
#include "core/GameConfig.h"
#include "core/GuestConfigMgr.h"
#include "core/Names.h"
#include "effects/EffectMgr.h"
#include "effects/ShowParts.h"
#include "kit/AudioMgr.h"
#include "kit/Motions.h"
#include "materials/OrderSystemZone.h"
#include "state/AdDataHandler.h"
#include "state/AnalysisMgr.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/GuestDataHandler.h"
#include "state/OrderSystemDataHandler.h"
#include "ui/Offer.h"
#include "ui/WindowBase.h"

#include <cmath>

namespace {

const ParticleStyle Arrows = {
    .pictures = {"ui/icon_rose"}, .rate = 5, .burst = 4, .life = {.8f, 1.3f}, .speed = {1, 1.7f}, .angle = 90, .spread = 4,
    .area = {4.4f, .6f}, .size = {.55f, .9f}, .sizes = {.4f, 1, 1, 0}};

// An order is handed over: the guest pays, and comes to like the place a little more.
class GuestUpgradeWindow final : public WindowBase
{
public:
    explicit GuestUpgradeWindow(int orderId) : orderId(orderId) {}

private:
    void Build() override
    {
        const Order* order = OrderSystemDataHandler::instance->GetOrderById(orderId);
        // Leaves before any content is built if the order is gone or is of another kind. The code
        // below reads its guest and its coins without further checks.
        if (!order || order->orderType != OrderTypeEnum::Material) {
            CloseWindow();
            return;
        }
        const GuestConfig* guest = GuestConfigMgr::instance->GetGuestConfigById(order->guestId);
        // The window says that the order is paid, so it can't be closed without taking the coins.
        Node& column = MakeFrame({.title = GetText("UI_GuestUpgrade_Title"), .closes = false});
        // Read before the payment. ShowProgress needs this as the starting point of its animation.
        GuestProgress now = GuestDataHandler::instance->GetGuestLevelAndExp(order->guestId);
        Node& place = AddStage(column, 290, PictureFor(PathConfig::guestBodyImageLoadPath + guest->skin),
                               {.level = "Lv." + std::to_string(now.level)});
        AddPara(column, GetAnyText("UI_GuestUpgrade_Desc"));
        ShowProgress(column, place, *guest, now);
        AddAmount(column, order->rewardCoinValue.num.GetShowString());
        // The difficulty is copied into the lambda, which can run again after Build has returned,
        // when a new day begins and the daily advert limits may give another answer.
        AddChanging(column, {&EveryDayStorageDataHandler::newDay},
                    [this, isDifficult = order->orderQuality == OrderQualityEnum::Difficulty](Node& column) {
                        AddAnswers(column, isDifficult);
                    });
        AnalysisMgr::LogEvent("Ad_GuestOrderGainWindowAdBtnShow");      // counts openings, also those without the offer
    }

    // Shows how far the bar will be once the order is paid. A full bar brings the next level.
    void ShowProgress(Node& column, Node& place, const GuestConfig& guest, const GuestProgress& now)
    {
        // Asks for the progress as if the experience were already added; nothing is stored here.
        GuestProgress then =
            GuestDataHandler::instance->GetGuestLevelAndExpAfterGetExp(guest.id, GameConfig::orderSystemGuestGetExp);
        bool isMost = GuestDataHandler::instance->IsGuestMaxLevel(guest.id), rises = then.level > now.level;
        // At least 1, so that the division below can't be by zero.
        float need = float(std::max(now.upToNextLevelNeedExp, 1));
        // On a level-up the bar runs to its end instead of to then.exp, which belongs to the next
        // level. With 8 of 10 and a gain of 5, reached is 10 and the bar fills up. With 3 of 10
        // and the same gain it is 8.
        int reached = rises ? now.upToNextLevelNeedExp : then.exp;
        Bar& bar = AddBar(column, isMost ? 1 : float(now.exp) / need,
            {.text = isMost ? "Lv.Max" : "", .tone = "yellow", .height = 44});
        Text& bonus = AddPara(column, "", 22, Tone::Good);
        // Keeps a reference to the guest's config, and the copy handed to LevelUp uses it after
        // this method has returned. So guest has to be the entry of the config manager, not a
        // temporary copy. The attribute is a fraction: 0.15 is passed in as 15.
        auto write = [&guest](double percent) {
            return GetText(guest.attributeDesc, {std::to_string(std::lround(percent))});
        };
        bonus.Set(write(now.attributeValue * 100));
        if (isMost)
            return;
        bar.Set(float(reached) / need);
        CountUp(bar.GetText(), now.exp, reached, [need](double exp) {
            return std::to_string(std::lround(exp)) + "/" + std::to_string(std::lround(need));
        });
        // The copies of now, then and write are needed because LevelUp calls this after its wait,
        // when the locals here are gone. Only bonus is held by reference, as it is part of the
        // window.
        if (rises)
            LevelUp(place, bar, then.level, [=, &bonus] {
                CountUp(bonus, now.attributeValue * 100, then.attributeValue * 100, write);
            });
    }

    // The guest jumps for joy, arrows rise, and everything that showed the old level now shows the new one.
    Routine LevelUp(Node& place, Bar& bar, int level, std::function<void()> showBonus)
    {
        // Takes the last child of the place as the figure that hops, so a child added after it
        // would hop instead.
        Node& guest = *place.GetChildren().back();
        co_await Seconds(.6f);                          // until the bar is full
        std::string name = "Lv." + std::to_string(level);
        // The level pill is searched from the parent of the place, and has to exist: Build gives
        // AddStage a level for it.
        Node& corner = *place.GetParent()->Find("pill");
        corner.Get<Caption>()->Set(name);
        Swell(corner);
        bar.GetText().Set(GetText("UI_GuestUpgrade_LevelUp"));
        showBonus();
        Flash(*place.GetParent()->Find("stage"));
        Throw(place, Arrows, {0, -10});
        Throw(place, Burst, {0, 110});
        Hop(guest, 26, .3f, 2);
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeDevice);
    }

    void AddAnswers(Node& column, bool isDifficult)
    {
        // Difficult orders are measured against the daily limit of reward adverts, the others
        // against that of interstitials. Without an offer, plain payment remains.
        bool hasOffer =
            isDifficult ? AdDataHandler::CanWatchRewardAdToday() : AdDataHandler::CanWatchInterstitialAdToday();
        AddPayout(column, [this] { Take(false); }, hasOffer,
                  {.position = AdBtnPosEnum::GuestUpgradeDouble, .clicked = "Ad_GuestOrderGainWindowAdBtnClicked",
                   .sticker = "×2", .grant = [this] { return Take(true); }, .showsAdvert = isDifficult});
    }

    bool Take(bool isDouble)
    {
        // A second tap while the window is closing must not ask for the reward again.
        if (IsClosing())
            return false;
        // The order is looked up anew by its id, so no pointer from Build is needed here.
        DataHandlerCallResult result = OrderSystemDataHandler::instance->TryRewardMaterialOrder(orderId, isDouble);
        if (result) {
            EffectMgr::instance->PlayPayoutEffect(GetNode(), isDouble);
            ShowOrderSystem();
        } else {
            WindowMgr::instance->ShowToast(GetText("showToast_RewardOrderFail"));
        }
        // Comes last, since the payout effect starts from this window's node. A failed payment
        // closes the window too, after the toast.
        CloseWindow();
        return result.result;
    }

    const int orderId;
};

const WindowTemplate<GuestUpgradeWindow> Template("GuestUpgradeWindow", -1);

}

void ShowGuestUpgrade(int orderId) { WindowMgr::instance->Show<GuestUpgradeWindow>("GuestUpgradeWindow", orderId); }
