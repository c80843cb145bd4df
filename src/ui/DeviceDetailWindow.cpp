/*
 * Shows one level of a device with its properties, and below them an answer that depends on its
 * state: a price, an advert for missing coins, or a tick. Build sets up the fixed parts and two
 * empty blocks, and ShowByDifferentState refills both when the means, the advert count or the day
 * change what can be offered. Both ways to pay end in Buy, which raises onShowUpgradeEffect on
 * success. The window listens to that same event to close itself, so it also closes when the event
 * is raised elsewhere.
 */
#include "ui/DeviceDetailWindow.h"

#include "core/DeviceConfigMgr.h"
#include "core/EventMgr.h"
#include "core/Names.h"
#include "engine/Layout.h"
#include "engine/Log.h"
#include "kit/AudioMgr.h"
#include "state/AdDataHandler.h"
#include "state/AnalysisMgr.h"
#include "state/DayCounter.h"
#include "state/DeviceDataHandler.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/ItemDataHandler.h"
#include "ui/Offer.h"
#include "ui/PriceWatch.h"
#include "ui/WindowBase.h"

#include <cmath>

namespace {

constexpr Colour Better = Colour::Hex(0x9ddb45), Same = Colour::Hex(0xd3cfc3), Worse = Colour::Hex(0xffb298);

// The label is a text key and is translated here, while the value is shown as it comes.
Fact FactOf(PropertyIdEnum property, const std::string& label, const std::string& value, const Colour& colour)
{
    return {PictureOfProperty(property), GetText(label), value, colour};
}

class DeviceDetailWindow final : public WindowBase
{
public:
    // Without an argument the window falls back to the first level of DeviceBelt1, so that the
    // reference is bound to something.
    explicit DeviceDetailWindow(const DeviceConfig* level = nullptr)
        : level(level ? *level : *DeviceConfigMgr::instance->GetFirstLevelConfigById(parkObjIdEnum::DeviceBelt1))
    {
    }

private:
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText(level.name)});
        ShowTopBar();
        AddStage(column, 270, PictureFor(PathConfig::deviceUIImageLoadPath + level.img),
                 {.level = "Lv." + std::to_string(level.level)});
        AddPara(column, GetText(level.desc));
        lines = &AddBlock(column, 0, "lines");
        lines->Add<Layout>(Layout::Options{.space = {}, .widens = true});
        answer = &AddBlock(column, 96, "answer");
        ShowByDifferentState();
        GetNode().Add<PriceWatch>(Cost{level.GetUnlockCoin(), level.GetUnlockExp()}, [this] { ShowByDifferentState(); });
        EventMgr::onShowUpgradeEffect.Add(*this, [this] { CloseWindow(); });
        // The shop may open over this window and use up the adverts of the day, and a new day brings new ones.
        for (Signal<>* change : {&EventMgr::watchRewardAdTotalNumberTodayArrive, &EveryDayStorageDataHandler::newDay})
            change->Add(*this, [this] {
                // The presence of an advert button tells which answer is on show. Redrawing only
                // when that no longer agrees with CanWatchAd leaves the button alone if nothing
                // has changed for it, and a closing window is not touched.
                bool isOffered = answer->GetBelow<AdButtonFunction>();
                if (!IsClosing() && isOffered != CanWatchAd())
                    ShowByDifferentState();
            });
    }

    std::vector<Fact> GetFacts() const
    {
        std::vector<Fact> facts;
        // A textColor of 1 is shown as better, 0 as unchanged, and any other number as worse.
        for (const UpdateDeviceDesc& line : level.GetUpgradeDesc())
            facts.push_back(FactOf(line.id, line.desc, line.valueDesc,
                                   line.textColor == 1 ? Better : line.textColor == 0 ? Same : Worse));
        facts.push_back(FactOf(PropertyIdEnum::GetExp, "Device_UpgradeProperty_Desc_GetExp",
                               "+" + std::to_string(level.getExp), Better));
        // The number is the same in both cases; the picture and the colour tell whether the player
        // has enough. A level that needs no experience gets no such line.
        bool isEnough = ItemDataHandler::instance->IsExpEnough(level.GetUnlockExp());
        if (level.GetUnlockExp() > 0)
            facts.push_back(FactOf(isEnough ? PropertyIdEnum::EnoughExp : PropertyIdEnum::NeedExp,
                                   "Device_UpgradeProperty_Desc_NeedExp", level.GetUnlockExp().GetShowString(),
                                   isEnough ? Better : Worse));
        return facts;
    }

    ParkObjStateEnum GetState() const { return DeviceDataHandler::instance->GetDeviceState(level.deviceId, level.level); }

    // Stays true while coins or experience fall short, so that the price can still be seen.
    bool IsForSale() const
    {
        ParkObjStateEnum state = GetState();
        return state == ParkObjStateEnum::CanBuy || state == ParkObjStateEnum::InsufficientCoin
            || state == ParkObjStateEnum::InsufficientExp;
    }

    // The button for the present state: a price, an advert for the coins that are missing, or a tick.
    void ShowByDifferentState()
    {
        Empty(*lines);
        AddFacts(*lines, GetFacts(), true);
        Empty(*answer);
        // OfferCoins makes the block taller, so the height is set back before each drawing.
        // Otherwise it would grow by 44 with every refresh, and the middle worked out below would
        // be wrong.
        answer->size.y = 96;
        Vec2 middle = answer->size / 2;
        ParkObjStateEnum state = GetState();
        bool isOwned = state == ParkObjStateEnum::Using || state == ParkObjStateEnum::HasBoughtNotUsing;
        // A level that is neither owned nor for sale, such as one still locked, has its whole
        // answer block switched off and left empty.
        answer->SetOn(isOwned || IsForSale());
        if (!answer->IsOn())
            return;
        if (isOwned) {
            PutButton(*answer, Done(), middle, 110, 96);
        } else if (CanWatchAd()) {
            OfferCoins();
        } else {
            // Reached when the means suffice, when experience is missing, or when coins are
            // missing but no advert can be watched for them.
            Button& button = PutButton(*answer, {}, middle, 340, 96);
            SellOn(button, {.cost = {level.GetUnlockCoin(), level.GetUnlockExp()},
                            .buy = [this] { Buy(DeviceDataHandler::instance->TryUpgrade(level.deviceId)); }});
            // Has to come after SellOn, whose look it replaces: the button turns grey and shows
            // the coins alone.
            if (state == ParkObjStateEnum::InsufficientExp)     // the lines above tell how much is needed
                SetLook(button, {.text = level.GetUnlockCoin().GetShowString(), .tone = "grey", .icon = "coin"});
        }
    }

    // All four conditions must hold: coins are what is missing, the handler allows it for this
    // device, the day's count for this kind of advert is not used up, and neither is the day's
    // total. The call fills in missing, but the amount is not needed here, as GetCoinsShort works
    // it out itself.
    bool CanWatchAd() const
    {
        BigNumber missing;
        return GetState() == ParkObjStateEnum::InsufficientCoin
            && DeviceDataHandler::instance->CanWatchAd(level.deviceId, missing)
            && !EveryDayStorageKey::addCoinByAdTimesToday.IsUsedUp()
            && AdDataHandler::CanWatchRewardAdToday();
    }

    void OfferCoins()
    {
        AnalysisMgr::LogEvent("Ad_DevicePurchaseAdButtonShow");
        constexpr float Above = 44;                     // room to show what is missing: the player's coins are spent, too
        answer->size.y += Above;
        // The block is now 96 + 44 = 140 high. The button's centre is at 92, so it reaches from 44
        // to 140, and the pill at 17 stands in the room above it.
        Button& button = PutButton(*answer, OfferLook(""), {answer->size.x / 2, Above + 48}, 340, 96);
        // The grant hands on the result of Buy, so a failed upgrade is reported as false. The
        // count adds to the same daily number that CanWatchAd checks, which is what ends the
        // offers for the day.
        AddOffer(button, {.position = AdBtnPosEnum::DeviceWindowGetCoin, .clicked = "Ad_DevicePurchaseAdButtonClicked",
                          .text = GetText("UI_UpdateWindow_Device_Detail_GetItForFree"),
                          .grant = [this] { return Buy(DeviceDataHandler::instance->TryUpdateAfterAd(level.deviceId)); },
                          .count = [] { EveryDayStorageKey::addCoinByAdTimesToday.Add(); }});
        Caption& pill = PutPill(*answer, GetCoinsShort(), {answer->size.x / 2, 17}, {.icon = "coin"});
        // The listener belongs to the pill and not to the window: a redraw empties the block, and
        // the captured reference must not be used after that.
        EventMgr::coinChange.Add(pill, [this, &pill] { pill.Set(GetCoinsShort()); });
    }

    // Rounded up, since the player's coins are shown as whole numbers.
    std::string GetCoinsShort() const
    {
        // With a price of 100 and 40.5 coins owned, 59.5 are missing. The player sees 40 coins, so
        // the text says 60, and the two add up to the price.
        BigNumber missing = level.GetUnlockCoin() - ItemDataHandler::instance->GetOwnCoin();
        return GetText("UI_DeviceDetail_CoinsShort", {BigNumber(std::ceil(missing.GetDoubleValue())).GetShowString()});
    }

    // Takes the result of an attempt that has already been made. After a failure the window stays
    // open, with a sound and a log entry; after a success the event closes it.
    bool Buy(const DataHandlerCallResult& result)
    {
        if (!result) {
            AudioMgr::instance->PlayEffectSound(EffectSoundEnum::NoEnoughResWhenUpgrade);
            LogError("升级失败!");
            return false;
        }
        EventMgr::onShowUpgradeEffect.Raise();          // the windows close, and the park shows the device
        return true;
    }

    // A reference, not a copy: ShowDeviceDetail passes on its caller's object, which has to
    // outlive the window.
    const DeviceConfig& level;
    Node *lines = nullptr, *answer = nullptr;
};

const WindowTemplate<DeviceDetailWindow> Template("DeviceDetailWindow");

}

void ShowDeviceDetail(const DeviceConfig& level)
{
    WindowMgr::instance->Show<DeviceDetailWindow>("DeviceDetailWindow", &level);
}
