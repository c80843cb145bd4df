#include "core/GameConfig.h"
#include "core/MaterialConfigMgr.h"
#include "core/RandomUtil.h"
#include "core/ShopConfigMgr.h"
#include "state/BubbleLadder.h"
#include "state/DayCounter.h"
#include "state/GameState.h"
#include "state/HeadlessPlayer.h"
#include "state/HuntRun.h"

#include <algorithm>
#include <ranges>

// What the player is offered beside the guests: adverts, events, orders, hunts and the shop.

void HeadlessPlayer::TakeOffers(double minutes)
{
    played += minutes;
    hours += minutes / 60;
    TakeOffers();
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
    if (advert.GetRemainSec() <= 0 && played > busyUntil && !advert.IsUsedUpToday()
        && (advert.IsCurResidentFree()
            || (ShopDataHandler::instance->IsVipPrivilege() ? AdDataHandler::CanWatchRewardAdToday() : SeeAdvert(true)))) {
        advert.ProcessWatchAdSucc();
        EveryDayStorageKey::residentAdWatchButtonClickedTimeToday.Add();
    }
}

void HeadlessPlayer::PlayEvents()
{
    SchoolGuestDataHandler& bus = *SchoolGuestDataHandler::instance;
    if (IsDue("school bus", GameConfig::schoolGuestNeedExp, 7) && bus.CanComeToday()
        && (!bus.IsFreeSchoolGuestUsed() || SeeAdvert(true))) {
        lastReward["school bus"] = played;
        if (bus.IsFreeSchoolGuestUsed())
            EveryDayStorageKey::schoolGuestAdTimes.Add();
        else
            bus.UseFreeSchoolGuest();
        bus.StartSchoolBusEvent();
        busCame = played;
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
        deer.OfferTheSecondMoney();
        if (SeeAdvert(false))
            deer.TryRewardTheSecondMoney();
        largestPayout = std::max(largestPayout, deer.GetCoinNumTotal());
    }
    JokerDataHandler& joker = *JokerDataHandler::instance;
    if (IsDue("joker", GameConfig::jokerNeedExp, 4) && joker.CanStartEvent() && SeeAdvert(false)) {
        lastReward["joker"] = played;
        largestPayout = std::max(largestPayout, joker.GetRewardCoinNum());
        joker.Reward(joker.GetRewardCoinNum());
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

// Gathers what orders want, and serves them. A new pit is worth a third of the purse, and all of it when nothing else is
// left to buy.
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
        if (price * (hasEverything ? 1 : 3) <= ItemDataHandler::instance->GetOwnCoin() && price > 0
            && materials.TryUnlockMaterialPit(zone.id)) {
            purchases++;
            lastPurchase = played;
        }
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
             || (!EveryDayStorageKey::treasureHuntStartAdTimes.IsUsedUp() && SeeAdvert(true)
                 && hunts.TryUseTreasureHuntStartAdOneTimeToday())))
        return;
    lastReward["treasure hunt"] = played;
    HuntRun run(HuntRun::Kept);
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
