/*
 * Plays the offers for the simulated player, through the same handlers that hold their rules and
 * limits. Each round visits the shop, then tries the timed offers that are due, and ends with the
 * main task, the rating and the resident's advert. An offer returns true when it was taken, which
 * starts its waiting time anew. Adverts go through SeeAdvert, which may spend a card or use up
 * part of the day's limit, so it is asked only after the other conditions hold. Several offers
 * also raise largestPayout, the record of the biggest sum paid at once.
 */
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

// What the player is offered besides the guests: adverts, events, orders, hunts and the shop.

void HeadlessPlayer::TakeOffers(double minutes)
{
    // Moves only the player's own counters, not the wall clock, which is left to the caller. Play
    // advances all three itself and calls the version without minutes.
    played += minutes;
    hours += minutes / 60;
    TakeOffers();
}

void HeadlessPlayer::TakeOffers()
{
    struct Offer
    {
        const char* name;
        int needExp;
        float every;                                    // minutes at the screen between two of them
        bool (HeadlessPlayer::*take)();
    };
    static const Offer Offers[] = {
        {"treasure hunt", GameConfig::treasureHuntUnlockNeedExp, 10, &HeadlessPlayer::Hunt},
        {"school bus", GameConfig::schoolGuestNeedExp, 7, &HeadlessPlayer::CallSchoolBus},
        {"airplane", GameConfig::airPlaneTutorialNeedExp, 8, &HeadlessPlayer::TickleDeer},
        {"joker", GameConfig::jokerNeedExp, 4, &HeadlessPlayer::PleaseJoker},
        {"hot sell", GameConfig::hotSellUnlockNeedExp, 6, &HeadlessPlayer::SellHot},
        {"orders", 0, 3, &HeadlessPlayer::TendOrders},
        {"gift of the tree", GameConfig::themeUnlockExp, 4, &HeadlessPlayer::TakeGiftOfTree},
    };

    // Comes first, so that VIP delivered here already counts for the adverts of this round.
    VisitShop();
    // The time is noted only on success, so an offer that was refused is tried again in the next
    // round. IsDue starts the waiting time when it is first asked, even below the needed
    // experience; an offer whose gate opens later than that can be due at once.
    for (const Offer& offer : Offers)
        if (IsDue(offer.name, offer.needExp, offer.every) && (this->*offer.take)())
            lastReward[offer.name] = played;
    MainTaskDataHandler::instance->CompleteTask();
    EvaluationSystemDataHandler& rating = *EvaluationSystemDataHandler::instance;
    rating.TryUpgradeLevelOfEvaluationSystem();
    // Loops over a copy, which stays valid even if Meet changes the list of the rating.
    for (int guest : std::vector(rating.GetGuestsToMeet()))
        rating.Meet(guest);                             // there is no screen to introduce them on
    WatchResidentAd();
}

void HeadlessPlayer::WatchResidentAd()
{
    ResidentAdDataHandler& advert = *ResidentAdDataHandler::instance;
    // A free resident needs no advert at all. VIP needs only room in the day's limit and does not
    // go through SeeAdvert, so no card is spent on this path.
    if (advert.GetRemainSec() <= 0 && played > busyUntil && !advert.IsUsedUpToday()
        && (advert.IsCurResidentFree()
            || (ShopDataHandler::instance->IsVipPrivilege() ? AdDataHandler::CanWatchRewardAdToday() : SeeAdvert(true)))) {
        advert.ProcessWatchAdSucc();
        EveryDayStorageKey::residentAdWatchButtonClickedTimeToday.Add();
    }
}

bool HeadlessPlayer::CallSchoolBus()
{
    SchoolGuestDataHandler& bus = *SchoolGuestDataHandler::instance;
    // The free ride goes first; once it is used, each further one costs an advert.
    if (!bus.CanComeToday() || (bus.IsFreeSchoolGuestUsed() && !SeeAdvert(true)))
        return false;
    if (bus.IsFreeSchoolGuestUsed())
        EveryDayStorageKey::schoolGuestAdTimes.Add();
    else
        bus.UseFreeSchoolGuest();
    bus.StartSchoolBusEvent();
    // PupilsAMinute reads this: from 1.5 to 5.5 minutes after the bus came, 100 pupils are spread
    // over 4 minutes, which makes 25 visits a minute.
    busCame = played;
    return true;
}

bool HeadlessPlayer::TickleDeer()
{
    if (!AirplaneBubbles.NeedsBubbles())
        return false;
    AirplaneGiveMoneyEventDataHandler& deer = *AirplaneGiveMoneyEventDataHandler::instance;
    // The bubbles are filled at once instead of being collected one by one, and then every
    // possible click is made.
    AirplaneBubbles.Fill();
    AirplaneBubbles.StartEvent();
    GamePlayDataHandler::instance->file.record.AirplaneTotalSuccStartTimes++;
    deer.SetCurProfitFormula();
    for (int i = 0; i < GameConfig::airPlaneMaxClickNum; i++)
        deer.AddCoinByClick();
    deer.OfferTheSecondMoney();
    // With false, SeeAdvert does not refuse because the day's limit is reached.
    if (SeeAdvert(false))
        deer.TryRewardTheSecondMoney();
    largestPayout = std::max(largestPayout, deer.GetCoinNumTotal());
    return true;
}

bool HeadlessPlayer::PleaseJoker()
{
    JokerDataHandler& joker = *JokerDataHandler::instance;
    if (!joker.CanStartEvent() || !SeeAdvert(false))
        return false;
    largestPayout = std::max(largestPayout, joker.GetRewardCoinNum());
    joker.Reward(joker.GetRewardCoinNum());
    return true;
}

bool HeadlessPlayer::SellHot()
{
    HotSellDataHandler& hotSell = *HotSellDataHandler::instance;
    bool isFree = hotSell.IsCurFree();
    if (!hotSell.CanStartToday() || (!isFree && !SeeAdvert(true)))
        return false;
    // Doubling is a second advert besides the one that may have paid for the start, so one sale
    // can take two.
    bool isDoubled = SeeAdvert(true);
    largestPayout = std::max(largestPayout, hotSell.StartHotSell(isFree) * (isDoubled ? 2 : 1));
    hotSell.AcceptHotSellProfit(isDoubled);
    return true;
}

bool HeadlessPlayer::TakeGiftOfTree()
{
    if (!ThemeDataHandler::instance->CanDropGiftToday())
        return false;
    ThemeDataHandler::instance->GainChristmasTreeDroppedGiftCoin();
    return true;
}

// Gathers what orders want, and serves them. A new pit is worth a third of the purse, and all of it when nothing else is
// left to buy.
bool HeadlessPlayer::TendOrders()
{
    // Returning false leaves the waiting time alone, so the orders are looked at again as soon as
    // the tutorial is over.
    if (played <= busyUntil)
        return false;
    MaterialDataHandler& materials = *MaterialDataHandler::instance;
    OrderSystemDataHandler& orders = *OrderSystemDataHandler::instance;
    materials.ChangeOverTimePit();
    for (const MaterialZoneConfig& zone : MaterialConfigMgr::instance->GetAllMaterialZoneConfigs()) {
        materials.TryUnlockMaterialZone(zone.id);
        materials.TryRewardMaterial(zone.id);
        BigNumber price =
            MaterialConfigMgr::instance->GetUnlockMaterialPitNeedCoin(materials.GetNextUnlockedMaterialPitId(zone.id));
        // A pit for 100 coins needs a purse of 300, or just 100 once everything else is bought. A
        // price of zero or less is not taken as an offer.
        if (price * (hasEverything ? 1 : 3) <= ItemDataHandler::instance->GetOwnCoin() && price > 0
            && materials.TryUnlockMaterialPit(zone.id)) {
            purchases++;
            // A pit counts as a purchase, so a player who follows tasks pauses after it as after
            // any other.
            lastPurchase = played;
        }
    }
    // Serving an order may change the board, so the loop runs over its own copy.
    const std::vector<Order> board = orders.GetCurOrders();
    for (const Order& order : board) {
        if (order.orderType == OrderTypeEnum::Ad) {
            if (SeeAdvert(true))
                orders.TryRewardAdOrder(order.id);
        } else if (int missing = orders.GetClosestMaterialIdOfOrderNeed(order); missing > 0) {
            materials.TryStartGatherMaterial(missing);
        } else {
            // Only an order of quality Difficulty asks for an advert here. Without one it is
            // served all the same, with isDouble false.
            bool isDouble = order.orderQuality != OrderQualityEnum::Difficulty || SeeAdvert(true);
            orders.TryRewardMaterialOrder(order.id, isDouble);
        }
    }
    return true;
}

// Remembers most of a small board, but none of the large ones, and leaves before those.
bool HeadlessPlayer::Hunt()
{
    TreasureHuntDataHandler& hunts = *TreasureHuntDataHandler::instance;
    // Tried from left to right until one works: the free start, a card, then an advert within its
    // own daily limit. The advert is not touched while one of the others is left.
    bool hasStart = hunts.TryUseFreeStartOneTime() || hunts.TryUseTreasureHuntCard()
        || (!EveryDayStorageKey::treasureHuntStartAdTimes.IsUsedUp() && SeeAdvert(true)
            && hunts.TryUseTreasureHuntStartAdOneTimeToday());
    if (!hasStart)
        return false;
    HuntRun run(HuntRun::Kept);
    do {
        while (!run.IsLevelOver()) {
            bool remembers = RandomUtil::DoRand(.9f);
            std::vector<int> closed;
            // Gathers the closed tiles to choose from. When the player remembers, those with bombs
            // are left out; otherwise they can be hit as well.
            for (int i = 0; i < int(run.GetTiles().size()); i++)
                if (auto& tile = run.GetTiles()[size_t(i)];
                    !tile.isOpen && !(remembers && tile.piece.pieceType == TreasureHuntPieceTypeEnum::BombPiece))
                    closed.push_back(i);
            run.Dig(RandomUtil::RandomInList(closed));
            // CanRevive is asked before the advert, so none is wasted on a run that cannot go on.
            // Giving up skips Pay but still returns true, because the start is used and the next
            // hunt has to wait.
            if (run.IsBuried() && !(run.CanRevive() && SeeAdvert(true) && run.Revive())) {
                run.GiveUp();
                return true;
            }
        }
    } while (run.FinishLevel() && run.GetSize() < 5);
    // The size is read after FinishLevel. A board of size 4 is still played, while reaching size 5
    // ends the hunt and leads to the payment.
    BigNumber before = ItemDataHandler::instance->GetOwnCoin();
    run.Pay();
    largestPayout = std::max(largestPayout, ItemDataHandler::instance->GetOwnCoin() - before);
    return true;
}

// VIP and the manager cost just a tap; diamonds buy the largest packs of coins that they can pay for.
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
    // Both limits are checked before the advert, so it is seen only when diamonds can be had for
    // it.
    if (shop.IsAdDiamondLeftToday() && shop.CanWatchDiamondAdNow() && SeeAdvert(false))
        shop.TryGetEveryDayAdDiamond();
    // Goes through the list from its end and buys each pack until it is refused, then tries the
    // one before it. Each success has to use up diamonds, or the inner loop would not end.
    for (const ShopCoinConfig& pack : ShopConfigMgr::instance->GetShopCoinConfigs() | std::views::reverse)
        while (shop.TryPayGold(pack.level))
            continue;
    // The whole visit counts as one payout, gifts and all packs together.
    largestPayout = std::max(largestPayout, ItemDataHandler::instance->GetOwnCoin() - before);
}

// StayAway calls this before it moves the clock, so that the task runs while the player is gone
// and can be paid on return. A task that is still there is kept.
void HeadlessPlayer::LetStall()
{
    BiddingTaskDataHandler& stall = *BiddingTaskDataHandler::instance;
    if (stall.GetCurConfig() || !ItemDataHandler::instance->IsExpEnough(GameConfig::biddingTaskAriseNeedExp))
        return;
    stall.SignUp(stall.GetRecommendID(stall.GetThreeConfigs()));
}
