#include "state/HeadlessPlayer.h"

#include "core/GameConfig.h"
#include "core/MaterialConfigMgr.h"
#include "core/RandomUtil.h"
#include "core/ShopConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Clock.h"
#include "state/BubbleLadder.h"
#include "state/DayCounter.h"
#include "state/GameState.h"
#include "state/HuntRun.h"
#include "state/Purchase.h"
#include "state/VisitIncome.h"

#include <algorithm>
#include <cmath>
#include <ranges>

using Property = PropertyIdEnum;

namespace {

const double Step = .25;                                // minutes: a purchase with its windows takes so long

// What opens with experience, and the minutes that its tutorial takes.
struct Threshold
{
    const char* what;
    int exp;
    double tutorial;
    int cards = 0;                                      // given instead of adverts
};

const Threshold Thresholds[] = {
    {"quick upgrade", 22, 1},
    {"bad behaviour", 34, 1},
    {"school bus", 42, 1, GameConfig::initAdCard},
    {"rating", 60, .5},
    {"joker", 68, 0},
    {"bidding", 88, 0},
    {"themes", 90, 1},
    {"hot sell", 98, .5},
    {"materials", 108, 1},
    {"orders", 128, 1},
    {"airplane", 152, .5},
    {"shop, VIP", 180, 0},
    {"treasure hunt", 202, 1.5},
    {"sculptures", 212, 1},
};

// What other features pay. A row goes when its feature plays here itself.
struct Reward
{
    const char* name;
    int gate;
    float minutes;                                      // of income
    int timesADay;
    float every;                                        // minutes at the screen between two of them
    int GamePlayStorageModel::*count = nullptr;         // what the rating counts
    float guests = 0;                                   // or guests who pay their whole visit
    MainTaskTypeEnum task = MainTaskTypeEnum::None;     // what main tasks count
};

const Reward Rewards[] = {
    {"coin bubble", 0, .2f, 999, 1, nullptr, 0, MainTaskTypeEnum::ClickGuestBubble},
    {"mascot guest", 0, 0, 999, .6f, &GamePlayStorageModel::mascotTotalSuccGenerateGuestNum, 1,
        MainTaskTypeEnum::ClickMascot},
    {"mishap", 34, 0, 999, 2, nullptr, 0, MainTaskTypeEnum::HandleBadBehaviour},
    {"praise", 34, 0, 999, 1, nullptr, 0, MainTaskTypeEnum::CollectPraiseValue},
};

const DayCounter Today("HeadlessPlayerCameToday");

void AdvanceClock(double minutes)
{
    WallClock::Set(WallClock::UtcMilliseconds() + int64_t(minutes * 60000));
}

}

HeadlessPlayer::HeadlessPlayer(Habits habits) : habits(habits)
{
    if (habits.isAlone)
        PassFirstTutorials();
}

// The first minutes are the same for everybody: each gift is spent at once, but for the first.
void HeadlessPlayer::PassFirstTutorials()
{
    ItemDataHandler& items = *ItemDataHandler::instance;
    items.GainItem(ItemId::Coin, 30);
    ZoneDataHandler::instance->TryUnlockZone(parkObjIdEnum::SkiLowZone);
    items.GainItem(ItemId::Coin, 168);
    DeviceDataHandler::instance->TryUpgrade(parkObjIdEnum::DeviceBelt1);
    items.GainItem(ItemId::Coin, GameConfig::initGiveCoin);
    for (const char* key : {"Newer1", "Newer2", "Newer3", "Newer4"})
        TutorialDataHandler::instance->RecordTutorialPass(key);
    busyUntil = 2.25;
}

void HeadlessPlayer::LiveUntil(double end)
{
    const double FirstStart = 18, Returns[] = {8, 13, 20, 24 + 8};      // hours of the day

    if (played < 60)
        Play(std::min(60., end * 60) - played);
    while (hours + Step / 60 < end) {
        double now = std::fmod(FirstStart + hours, 24);
        StayAway(*std::ranges::find_if(Returns, [&](double hour) { return hour > now + 2; }) - now);
        Play(20);
    }
}

void HeadlessPlayer::Play(double minutes)
{
    for (double end = played + minutes; played < end; played += Step, hours += Step / 60) {
        AdvanceClock(Step);
        Pay(VisitIncome::OfAMinute() * Step);
        PleaseGuests();
        TakeOffers();
        NoteOpenings();
        if (played < busyUntil)
            continue;
        std::optional<Purchase> next = Purchase::Next(habits.followsTasks);
        if (!(next && next->buy().result) && !BuyWithAdvert()) {
            isStuck = Purchase::All().empty() && !hasEverything;
            continue;
        }
        purchases++;
        longestWait = std::max(longestWait, played - lastPurchase);
        lastPurchase = played;
    }
}

void HeadlessPlayer::TakeOffers(double minutes)
{
    played += minutes;
    hours += minutes / 60;
    TakeOffers();
}

bool HeadlessPlayer::BuyWithAdvert()
{
    BigNumber lack;
    for (const Purchase& offer : Purchase::All()) {
        if (!IsDevice(offer.object) || !DeviceDataHandler::instance->CanWatchAd(offer.object, lack))
            continue;
        if (EveryDayStorageKey::addCoinByAdTimesToday.Get() >= GameConfig::addCoinByAdTimesEveryday || !SeeAdvert(true))
            return false;
        EveryDayStorageKey::addCoinByAdTimesToday.Add();
        return DeviceDataHandler::instance->TryUpdateAfterAd(offer.object).result;
    }
    return false;
}

// Nobody refuses what VIP guests get with one tap. It counts for the day as an advert does.
bool HeadlessPlayer::SeeAdvert(bool isCounted)
{
    bool isVip = ShopDataHandler::instance->IsVipPrivilege();
    if (!habits.watchesAdverts && !isVip)
        return false;
    if (ItemDataHandler::instance->SpendItem(BigNumItemData{ItemId::AdCard, 1}))
        return true;
    if (isCounted && !AdDataHandler::CanWatchRewardAdToday())
        return false;
    if (!isVip)
        UserDataHandler::instance->OnUserSeeOnceAd();
    AdDataHandler::instance->WatchRewardAd();
    return true;
}

void HeadlessPlayer::Pay(BigNumber coins)
{
    largestPayout = std::max(largestPayout, coins);
    ItemDataHandler::instance->GainItem(ItemId::Coin, coins);
}

void HeadlessPlayer::PleaseGuests()
{
    GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    for (const Reward& reward : Rewards) {
        if (!IsDue(reward.name, reward.gate, reward.every) || rewardsToday[reward.name] >= reward.timesADay)
            continue;
        lastReward[reward.name] = played;
        rewardsToday[reward.name]++;
        if (reward.count)
            park.*reward.count += 1;
        Pay(ItemDataHandler::instance->ChangeMinuteCoinToNum(reward.minutes) + reward.guests * VisitIncome::OfAVisit());
        MainTaskDataHandler::instance->Count(reward.task);
    }
}

void HeadlessPlayer::TakeOffers()
{
    VisitShop();
    Hunt();
    PlayEvents();
    if (played > busyUntil && IsDue("orders", 0, 3))
        TendOrders();
    if (IsDue("gift of the tree", GameConfig::themeUnlockExp, 4) && ThemeDataHandler::instance->CanDropGiftToday()) {
        lastReward["gift of the tree"] = played;
        ThemeDataHandler::instance->GainChristmasTreeDroppedGiftCoin();
    }
    MainTaskDataHandler::instance->CompleteTask();
    EvaluationSystemDataHandler::instance->TryUpgradeLevelOfEvaluationSystem();

    ResidentAdDataHandler& advert = *ResidentAdDataHandler::instance;
    const DayCounter& watched = EveryDayStorageKey::residentAdWatchButtonClickedTimeToday;
    if (played > busyUntil && advert.GetRemainSec() <= 0
        && watched.Get() < GameConfig::residentAdButtonMaxClickTimesEveryDay
        && (advert.IsCurResidentFree()
            || (ShopDataHandler::instance->IsVipPrivilege() ? AdDataHandler::CanWatchRewardAdToday() : SeeAdvert(true)))) {
        advert.ProcessWatchAdSucc();
        watched.Add();
    }
}

// At most once in so many minutes; the first one takes its time, too.
bool HeadlessPlayer::IsDue(const char* what, int needExp, float every)
{
    double last = lastReward.try_emplace(what, played).first->second;
    return ItemDataHandler::instance->IsExpEnough(needExp) && played >= last + every;
}

void HeadlessPlayer::PlayEvents()
{
    SchoolGuestDataHandler& bus = *SchoolGuestDataHandler::instance;
    if (IsDue("school bus", GameConfig::schoolGuestNeedExp, 7) && bus.CanComeToday()
        && (!bus.IsFreeSchoolGuestUsed() || SeeAdvert(true))) {
        constexpr double Pupils = 100;                  // 40 of them, in place of others
        lastReward["school bus"] = played;
        if (bus.IsFreeSchoolGuestUsed())
            EveryDayStorageKey::schoolGuestAdTimes.Add();
        else
            bus.UseFreeSchoolGuest();
        bus.StartSchoolBusEvent();
        if (habits.isAlone)
            Pay(Pupils * VisitIncome::OfAVisit());
    }
    if (IsDue("airplane", GameConfig::airPlaneTutorialNeedExp, 8) && AirplaneBubbles.NeedsBubbles()) {
        AirplaneGiveMoneyEventDataHandler& deer = *AirplaneGiveMoneyEventDataHandler::instance;
        lastReward["airplane"] = played;
        AirplaneBubbles.Fill();
        AirplaneBubbles.StartEvent();
        GamePlayDataHandler::instance->file.record.AirplaneTotalSuccStartTimes++;
        deer.SetCurProfitFormula();
        for (int i = 0; i < GameConfig::airPlaneMaxClickNum; i++)
            deer.AddCoinByClick();
        if (SeeAdvert(false))
            deer.TryRewardTheSecondMoney();
        largestPayout = std::max(largestPayout, deer.GetCoinNumTotal());
    }
    JokerDataHandler& joker = *JokerDataHandler::instance;
    if (IsDue("joker", GameConfig::jokerNeedExp, 4) && joker.CanStartEvent() && SeeAdvert(false)) {
        lastReward["joker"] = played;
        largestPayout = std::max(largestPayout, joker.GetRewardCoinNum());
        joker.Reward();
    }
    HotSellDataHandler& hotSell = *HotSellDataHandler::instance;
    if (IsDue("hot sell", GameConfig::hotSellUnlockNeedExp, 6) && hotSell.CanStartToday()) {
        bool isFree = hotSell.IsCurFree();
        if (!isFree && !SeeAdvert(true))
            return;
        lastReward["hot sell"] = played;
        bool isDoubled = SeeAdvert(true);
        largestPayout = std::max(largestPayout, hotSell.StartHotSell(isFree) * (isDoubled ? 2 : 1));
        hotSell.AcceptHotSellProfit(isDoubled);
    }
}

// Gathers what orders want, and serves them. A new pit is worth a third of the purse.
void HeadlessPlayer::TendOrders()
{
    lastReward["orders"] = played;
    MaterialDataHandler& materials = *MaterialDataHandler::instance;
    OrderSystemDataHandler& orders = *OrderSystemDataHandler::instance;
    materials.ChangeOverTimePit();
    for (const MaterialZoneConfig& zone : MaterialConfigMgr::instance->GetAllMaterialZoneConfigs()) {
        materials.TryUnlockMaterialZone(zone.id);
        materials.TryRewardMaterial(zone.id);
        BigNumber price =
            MaterialConfigMgr::instance->GetUnlockMaterialPitNeedCoin(materials.GetNextUnlockedMaterialPitId(zone.id));
        if (price * 3 < ItemDataHandler::instance->GetOwnCoin())
            materials.TryUnlockMaterialPit(zone.id);
    }
    const std::vector<Order> board = orders.GetCurOrders();
    for (const Order& order : board) {
        if (order.orderType == OrderTypeEnum::Ad) {
            if (SeeAdvert(true))
                orders.TryRewardAdOrder(order.id);
        } else if (int missing = orders.GetClosestMaterialIdOfOrderNeed(order); missing > 0) {
            materials.TryStartGatherMaterial(missing);
        } else {
            bool isDouble = order.orderQuality != OrderQualityEnum::Difficulty || SeeAdvert(true);
            orders.TryRewardMaterialOrder(order.id, isDouble);
        }
    }
}

// Remembers most of a small board. Nobody remembers the large ones, so he leaves before them.
void HeadlessPlayer::Hunt()
{
    TreasureHuntDataHandler& hunts = *TreasureHuntDataHandler::instance;
    if (!IsDue("treasure hunt", GameConfig::treasureHuntUnlockNeedExp, 10)
        || !(hunts.TryUseFreeStartOneTime() || hunts.TryUseTreasureHuntCard()
             || (EveryDayStorageKey::treasureHuntStartAdTimes.Get() < GameConfig::treasureHuntStartAdTimesEveryday
                 && SeeAdvert(true) && hunts.TryUseTreasureHuntStartAdOneTimeToday())))
        return;
    lastReward["treasure hunt"] = played;
    HuntRun run;
    do {
        while (!run.IsLevelOver()) {
            bool remembers = RandomUtil::DoRand(.9f);
            std::vector<int> closed;
            for (int i = 0; i < int(run.GetTiles().size()); i++)
                if (auto& tile = run.GetTiles()[size_t(i)];
                    !tile.isOpen && !(remembers && tile.piece.pieceType == TreasureHuntPieceTypeEnum::BombPiece))
                    closed.push_back(i);
            run.Dig(RandomUtil::RandomInList(closed));
            if (run.IsBuried() && !(run.CanRevive() && SeeAdvert(true) && run.Revive())) {
                run.GiveUp();
                return;
            }
        }
    } while (run.FinishLevel() && run.GetSize() < 5);
    BigNumber before = ItemDataHandler::instance->GetOwnCoin();
    run.Pay();
    largestPayout = std::max(largestPayout, ItemDataHandler::instance->GetOwnCoin() - before);
}

void HeadlessPlayer::NoteOpenings()
{
    auto note = [this](const std::string& what) {
        if (std::ranges::count(openings, what, &Opening::what))
            return false;
        openings.push_back({what, played, hours});
        return true;
    };
    for (const Threshold& gate : Thresholds)
        if (ItemDataHandler::instance->IsExpEnough(gate.exp) && note(gate.what)) {
            busyUntil = std::max(busyUntil, played) + gate.tutorial;
            ItemDataHandler::instance->GainItem(ItemId::AdCard, gate.cards);
        }
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
        if (ZoneDataHandler::instance->IsZoneUnlock(zone.id))
            note(NameOf(zone.id));

    hasEverything = Purchase::IsNothingLeft();
    if (hasEverything)
        note("everything is bought");

}

// VIP and the manager cost a tap; diamonds go into the largest pack of coins that they buy.
void HeadlessPlayer::VisitShop()
{
    ShopDataHandler& shop = *ShopDataHandler::instance;
    if (!shop.IsShopUnlocked() && !shop.TryUnlockShop())
        return;
    BigNumber before = ItemDataHandler::instance->GetOwnCoin();
    if (!shop.IsVipPrivilege()) {
        shop.DeliverResortManager();
        shop.DeliverVipPrivilege();
    }
    shop.CheckAndDeliverVipEveryDayGift();
    shop.TryGetEveryDayFreeDiamond();
    if (shop.IsAdDiamondLeftToday() && shop.CanWatchDiamondAdNow() && SeeAdvert(false))
        shop.TryGetEveryDayAdDiamond();
    for (const ShopCoinConfig& pack : ShopConfigMgr::instance->GetShopCoinConfigs() | std::views::reverse)
        while (shop.TryPayGold(pack.level))
            continue;
    largestPayout = std::max(largestPayout, ItemDataHandler::instance->GetOwnCoin() - before);
}

void HeadlessPlayer::LetStall()
{
    BiddingTaskDataHandler& stall = *BiddingTaskDataHandler::instance;
    if (stall.GetCurConfig() || !ItemDataHandler::instance->IsExpEnough(GameConfig::biddingTaskAriseNeedExp))
        return;
    stall.SignUp(stall.GetRecommendID(stall.GetThreeConfigs()));
}

void HeadlessPlayer::StayAway(double away)
{
    LetStall();
    int64_t left = WallClock::UtcSeconds();
    AdvanceClock(away * 60);
    hours += away;
    lastPurchase = played;

    EveryDayStorageDataHandler::instance->Renew();      // as a start of the game does
    OrderSystemDataHandler::instance->RenewDaily();
    if (!Today.IsMarked())
        rewardsToday.clear();
    Today.Mark();
    OfflineProfitDataHandler& offline = *OfflineProfitDataHandler::instance;
    offline.UpdateData(left);
    if (offline.IsShowWindow()) {
        BigNumber before = ItemDataHandler::instance->GetOwnCoin();
        offline.GetMoneyValue();
        offline.OfflineAddMoney(offline.IsShowAdButton() && SeeAdvert(true));
        largestPayout = std::max(largestPayout, ItemDataHandler::instance->GetOwnCoin() - before);
    }
    BiddingTaskDataHandler& stall = *BiddingTaskDataHandler::instance;
    if (stall.GetCurConfig() && stall.GetRestTime() == 0) {
        bool isDoubled = SeeAdvert(true);
        largestPayout = std::max(largestPayout, stall.GetCurReward() * (isDoubled ? 2 : 1));
        stall.Reward(isDoubled);
    }
}
