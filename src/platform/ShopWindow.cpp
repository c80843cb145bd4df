/*
 * Builds the shop page as one scrolling list and keeps its changing parts up to date while it is
 * open. Build picks the privilege banners by what the player owns and records a node for each area
 * it adds, so that SetViewTop can scroll to the one ShopSystemPageBtn asks for. The daily diamonds
 * are redrawn by a one-second tick that compares the current stage with the one last shown. Cards
 * and coins go through Sell, which adds the tap guard and the sold-out test. Click handlers keep
 * references to config rows, so those rows must outlive the window.
 */
#include "core/DateUtil.h"
#include "core/EventMgr.h"
#include "core/Names.h"
#include "effects/EffectMgr.h"
#include "engine/Numbers.h"
#include "kit/QuickFingers.h"
#include "platform/RuleExplainWindow.h"
#include "state/DayCounter.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/ShopDataHandler.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/Offer.h"
#include "ui/PraiseAndProfitStateMgr.h"
#include "ui/PriceWatch.h"
#include "ui/ProfitDialog.h"
#include "ui/RedPoint.h"
#include "ui/ShopSystemPageBtn.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <map>
#include <optional>
#include <ranges>
#include <utility>

namespace {

auto GetDiamondPacks()                                  // only those for sale
{
    return ShopConfigMgr::instance->GetAllShopDiamondConfigs()
        | std::views::filter([](const ShopDiamondConfig& row) { return row.price > 0; });
}

// Privileges first, then the diamonds of the day, then what they buy.
class ShopWindow final : public PageBase
{
    void Build() override
    {
        ShowTopBar();
        list.emplace(AddList(MakeFrame({.title = GetText("UI_Shop_Title"), .width = WideWindow}), {.space = 16}));
        if (shop.IsVipPrivilege())
            AddGiftOfTheDay();
        else
            AddVip();
        if (!shop.IsResortManager())
            AddManager();
        AddDiamonds();
        AddCards();
        AddCoins();
        ShopSystemPageBtn::instance->areaWanted.Add(*this, [this](AreaType type) { SetViewTop(type, .5f); });
        // Build has already chosen between the VIP banner and the daily gift, so a window left
        // open would go on showing the banner for a privilege now owned.
        EventMgr::deliverVipPrivilege.Add(*this, [this] { CloseWindow(); });
    }

    // Zero seconds jumps straight to the wanted area, whereas a request through areaWanted glides
    // there in half a second.
    void AddEvent() override { SetViewTop(ShopSystemPageBtn::instance->wantedArea, 0); }

    void SetViewTop(AreaType type, float seconds)
    {
        // An area may have no entry: once the manager is hired, Build skips AddManager, and a wish
        // for Manager ends at the top of the list.
        auto area = areas.find(type);
        if (area == areas.end())
            list->scroll.ScrollTo(0, seconds);
        else
            ScrollTo(*list, *area->second, seconds);
    }

    void AddArea(AreaType type, const std::string& title)
    {
        areas[type] = AddHeading(list->content, title).GetNode().GetParent();
    }

    // ---- privileges

    void AddVip()
    {
        Button& see = AddBanner(list->content, {.picture = "crown", .title = GetText("UI_Shop_Vip"),
                                                .text = GetText("UI_Shop_VipDesc"), .action = GetText("Common_See"),
                                                .violet = true});
        areas[AreaType::Vip] = see.GetNode().GetParent();
        see.click.Add(*this, [] { ShopSystemPageBtn::instance->OpenVipWindow(); });
        WidenToRow(see);
    }

    void AddManager()
    {
        Button& hire = AddBanner(list->content, {.picture = "head/waiterBoy", .title = GetText("UI_Shop_Manager"),
                                                 .text = GetText("UI_Shop_ManagerDesc"),
                                                 .action = GetText("Common_Hire")});
        areas[AreaType::Manager] = hire.GetNode().GetParent();
        hire.click.Add(*this, [this] {
            shop.DeliverResortManager();
            // The window is closed right after this call, so the callbacks capture nothing of it
            // and go through the global instances alone.
            EffectMgr::instance->PlayShopGainSkiManagerEffect(shop.GetManagerProfitTimes(), [] {
                MainPageOccupyMgr::instance->ShowWhenFree([] {          // another window may have been open below the shop
                    PraiseAndProfitStateMgr::instance->OpenProfitDialog();
                    if (ProfitDialog::instance)
                        ProfitDialog::instance->PlayManagerProfitScaleAnim();
                });
            });
            CloseWindow();
        });
    }

    void AddGiftOfTheDay()
    {
        Button& take = AddBanner(list->content, {.picture = "gift", .title = GetText("UI_Shop_VipEveryday"),
                                                 .action = GetText("Common_Collect"), .violet = true});
        Node& banner = *take.GetNode().GetParent();
        areas[AreaType::VipEveryday] = &banner;
        PutHelp(banner, {18, 22}).click.Add(*this, [] { ShopSystemPageBtn::instance->OpenVipWindow(); });
        // Running left edge of the next pill: after one that is 90 wide, x goes from 168 to 268.
        // It moves only inside the if, so a missing config row leaves no gap.
        float x = 168;
        for (auto [gift, icon, unit] : {std::tuple{ShopVipItemIdEnum::GetDiamondEveryDay, "diamond", ""},
                                        std::tuple{ShopVipItemIdEnum::GetCoinEveryDay, "coin", "Unit_MinNoAdd"}})
            if (const ShopVipConfig* row = ShopConfigMgr::instance->GetShopVipConfigById(gift)) {
                std::string value = NumberText(row->value);
                Caption& pill = PutPill(banner, *unit ? GetText(unit, {value}) : value, {x, 96},
                                        {.icon = icon, .align = Align::Left});
                x += pill.GetNode().size.x + 10;
            }
        // Used for the first look, for each new day and after a collection, so the button follows
        // the stored state and keeps none of its own.
        auto refresh = [this, &take] {
            SetLook(take, shop.IsVipEveryDayGiftTaken() ? Done()
                                                        : ButtonLook{.text = GetText("Common_Collect"), .tone = "yellow"});
        };
        refresh();
        EveryDayStorageDataHandler::newDay.Add(take, refresh);
        take.click.Add(*this, [this, refresh] {
            // Delivery has to precede refresh, which asks whether the gift was taken.
            shop.CheckAndDeliverVipEveryDayGift();
            EffectMgr::instance->PlayFlyFanToPurseEffect(Purse::Coins);
            EffectMgr::instance->PlayFlyFanToPurseEffect(Purse::Diamonds, .5f);
            refresh();
        });
    }

    // ---- diamonds

    void AddDiamonds()
    {
        AddArea(AreaType::CurrencyDiamond, GetText("UI_Shop_DiamondPack"));
        // The grid has to exist before UpdateDiamonds, which empties and refills it.
        diamonds = &AddGrid(list->content, 1);
        UpdateDiamonds();
        // The tick counts the pause down and also notices a new day or the end of a pause, with no
        // event needed.
        Clock::instance->Every(*this, 1, [this] { UpdateDiamonds(); });

        // Without packs the message is not created and doubleDiamondMessage stays null;
        // SetDiamondIsHaveDouble is reached only past this point or from a pack's click.
        if (GetDiamondPacks().empty())
            return;
        Text& message = AddPara(list->content, GetText("UI_Shop_DoubleDiamond"), 24, Tone::Good);
        doubleDiamondMessage = message.GetNode().GetParent();
        Node& packs = AddGrid(list->content, 3, {13, 13});
        for (const ShopDiamondConfig& pack : GetDiamondPacks())
            AddPack(packs, pack);
        SetDiamondIsHaveDouble();
    }

    // Shows the message while there is a pack that was never taken.
    void SetDiamondIsHaveDouble()
    {
        // With three packs of which two were taken the message stays; taking the third hides it.
        doubleDiamondMessage->SetOn(std::ranges::any_of(
            GetDiamondPacks(), [this](const ShopDiamondConfig& pack) { return !shop.IsUsedDoubleDiamond(pack.level); }));
    }

    // The free diamonds of the day: a gift, then some adverts with pauses between them.
    enum Stage { None, Free, Advert, Pause, Over };

    Stage GetStage() const
    {
        // The order of the tests matters: the free gift comes before any advert, and a used-up day
        // is Over even if a pause is still running. Pause is what remains. None is never returned.
        return !EveryDayStorageKey::isGetEveryDayFreeDiamond.IsMarked() ? Free
               : !shop.IsAdDiamondLeftToday()                           ? Over
               : shop.CanWatchDiamondAdNow()                            ? Advert
                                                                        : Pause;
    }

    void UpdateDiamonds()
    {
        std::pair now{GetStage(), EveryDayStorageKey::everyDayAdDiamondTimes.Get()};
        // The count is compared as well as the stage, since going from 1 to 2 watched adverts can
        // leave the stage at Advert while the label must change. As shown starts out as None and
        // 0, the first call always draws.
        if (std::exchange(shown, now) != now)
            PutDiamonds(now.first, now.second);
        // The pair stays the same during a pause, so the remaining time is written on every tick,
        // outside the redraw.
        if (now.first == Pause)
            SetLook(*diamondsBtn, {.text = DateUtil::SecToFormatMinStr(shop.GetRestTimeOfDiamondAdCd()), .tone = "grey"});
    }

    void PutDiamonds(Stage now, int watched)
    {
        // Clears out the old row with its button and handlers; diamondsBtn must not be used from
        // here until it is set again below.
        Empty(*diamonds);
        // One row, that of level 1, holds both amounts: num for the free gift and adDiamondNum for
        // each advert.
        const ShopDiamondConfig* gift = ShopConfigMgr::instance->GetShopDiamondConfigByLevel(1);
        float num = now == Free ? gift->num : gift->adDiamondNum;
        Row row = AddRow(*diamonds, {.picture = PictureFor(PathConfig::shopSystemPath + gift->img),
                                     .title = GetText("UI_Shop_FreeDiamond"),
                                     .text = GetText("UI_Shop_FreeDiamondDesc"),
                                     .gain = {"diamond", "+" + NumberText(num)},
                                     .action = ButtonLook{.text = GetText("Common_Free")}});
        diamondsBtn = row.action;
        if (now == Free) {
            AddRedPoint(diamondsBtn->GetNode(), RedPointPos::ShopFreeDiamond);
            diamondsBtn->click.Add(*this, [this, num] {
                if (shop.TryGetEveryDayFreeDiamond())
                    ShowDiamonds(num);
            });
        } else if (now == Advert) {
            AddOffer(*diamondsBtn, {.position = AdBtnPosEnum::FreeDiamondShop,
                                    .text = std::to_string(watched) + "/" + std::to_string(gift->adTimes),
                                    .grant = [this, num] {
                                        bool isPaid = shop.TryGetEveryDayAdDiamond().result;
                                        if (isPaid)
                                            ShowDiamonds(num);
                                        return isPaid;
                                    }});
        } else if (now == Over) {
            SetLook(*diamondsBtn, Done());
        }
    }

    void ShowDiamonds(float num)
    {
        IgnoreQuickTaps();                              // the next diamonds cost an advert
        EffectMgr::instance->PlayFlyManyCoinOrDiamondEffect(Purse::Diamonds, NumberText(num));
        Clock::instance->After(*this, 0, [this] { UpdateDiamonds(); });     // not now: the button is still in use
    }

    void AddPack(Node& grid, const ShopDiamondConfig& pack)
    {
        Button& take = AddCard(grid, {.picture = PictureFor(PathConfig::shopSystemPath + pack.img), .title = NumberText(pack.num),
                                      .sticker = shop.IsUsedDoubleDiamond(pack.level) ? "" : "×2",
                                      .price = {.text = GetText("Common_Collect")}});
        take.click.Add(*this, [this, &pack, card = take.GetNode().GetParent()] {
            // Asked before the delivery, which may change the answer. A pack of 60 shows 120 while
            // doubled and 60 afterwards.
            bool isDoubled = !shop.IsUsedDoubleDiamond(pack.level);
            shop.DeliverDiamond(pack.level);
            EffectMgr::instance->PlayFlyManyCoinOrDiamondEffect(Purse::Diamonds, NumberText(pack.num * (isDoubled ? 2 : 1)));
            if (Node* sticker = card->Find("sticker"))
                sticker->SetOn(false);
            SetDiamondIsHaveDouble();
        });
    }

    // ---- what diamonds buy

    void AddCards()
    {
        AddArea(AreaType::WipeOffAd, GetText("UI_Shop_NoAdCard"));
        Node& grid = AddGrid(list->content, 3, {13, 13});
        for (const ShopNoAdCardConfig& pack : ShopConfigMgr::instance->GetAllShopNoAdCardConfigs()) {
            // A tag of 20 becomes "-20%"; 0 gives an empty text, so no discount is shown.
            std::string discount = pack.discountTag > 0 ? "-" + NumberText(pack.discountTag) + "%" : "";
            Sell(AddCard(grid, {.picture = PictureFor(PathConfig::shopSystemPath + pack.img),
                                .title = "×" + std::to_string(pack.num), .sticker = discount}), pack,
                 [this, &pack] {
                     if (!shop.TryPayNoAdCard(pack.level))
                         return;
                     WindowMgr::instance->ShowToast(GetText("showToast_BuySucc"));
                     EffectMgr::instance->PlayTutorialSchoolBusGetAdTicketEffect(pack.num);
                 });
        }
    }

    void AddCoins()
    {
        AddArea(AreaType::CurrencyGold, GetText("UI_Shop_CoinPack"));
        Node& grid = AddGrid(list->content, 3, {13, 13});
        for (const ShopCoinConfig& pack : ShopConfigMgr::instance->GetShopCoinConfigs()) {
            // Worked out once and captured by value, so the effect names the same amount as the
            // card even if the worth of a minute changes meanwhile.
            BigNumber coins = ItemDataHandler::instance->ChangeMinuteCoinToNum(pack.num);
            Sell(AddCard(grid, {.picture = "coins_" + std::to_string(pack.level), .title = DateUtil::MinToWords(pack.num),
                                .text = GetText("UI_Shop_CoinPackAmount", {coins.GetShowString()})}), pack,
                 [this, &pack, coins] {
                     if (shop.TryPayGold(pack.level))
                         EffectMgr::instance->PlayFlyManyCoinOrDiamondEffect(Purse::Coins, coins.GetShowString());
                 });
        }
    }

    // Serves both card and coin rows: a row type needs a price and an IsSoldOutToday that accepts
    // it. The sold-out test keeps a reference to the row, so it must not be a temporary.
    void Sell(Button& button, const auto& pack, std::function<void()> buy)
    {
        auto buyOne = [buy = std::move(buy)] {
            IgnoreQuickTaps();                          // they would buy more than the player wants
            buy();
        };
        SellOn(button, {.cost = {.diamonds = pack.price}, .buy = buyOne,
                        .isSoldOut = [this, &pack] { return shop.IsSoldOutToday(pack); }});
    }

    // Bound when the window is constructed, so the data handler has to exist by then.
    ShopDataHandler& shop = *ShopDataHandler::instance;
    std::optional<List> list;
    std::map<AreaType, Node*> areas;
    Node* diamonds = nullptr;                           // the row of the day's gift
    Button* diamondsBtn = nullptr;
    Node* doubleDiamondMessage = nullptr;
    std::pair<Stage, int> shown;                        // stage of the day's gift, and adverts watched for it
};

const WindowTemplate<ShopWindow> Template("ShopWindow");

}
