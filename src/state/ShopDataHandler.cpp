/*
 * Gives out and sells what the shop offers, and records it in the saved game that Init is handed.
 * Init must run before all else, except for the three getters of flags, which check for it. What
 * was taken today is kept in day counters, and the lists of packs sold are cleared at the first
 * look of a new day. Rows of the config are found by level, counted from 1, while the saved lists
 * count from 0. A method that gives several things creates its HeldEvents first, so that it spans
 * all the changes up to the return.
 */
#include "state/ShopDataHandler.h"

#include "core/EventMgr.h"
#include "core/GamePlayStorageModel.h"
#include "core/RedPointPos.h"
#include "engine/Log.h"
#include "state/Calendar.h"
#include "state/DayCounter.h"
#include "state/HeldEvents.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"

#include <algorithm>

using namespace EveryDayStorageKey;
using Result = DataHandlerCallResult;

namespace {

// How many packs of a level were sold today.
int& Today(std::vector<int>& sold, const DayCounter& isReset, int level)
{
    // One mark covers the whole list, so the first look of a day clears the counts of all levels.
    // Without the mark, the next look would clear the sales of today as well.
    if (!isReset.IsMarked()) {
        std::ranges::fill(sold, 0);
        isReset.Mark();
    }
    // Level 3 is kept at index 2. Nothing checks the range here, so the level must come from a row
    // of the config and fit the list that Init has grown.
    return sold[size_t(level - 1)];
}

}

void ShopDataHandler::Init(GamePlayStorageModel& loaded)
{
    storage = &loaded;
    const ShopConfigMgr& shop = *ShopConfigMgr::instance;
    // Lists only grow: a save with 3 entries gets two empty ones when the config has 5 rows, and
    // one with more entries than rows keeps them all.
    auto grow = [](auto& list, size_t rows) { list.resize(std::max(list.size(), rows)); };
    grow(storage->isUsedDoubleDiamond, shop.GetAllShopDiamondConfigs().size());
    grow(storage->shopBuyCoinTimesEveryDay, shop.GetShopCoinConfigs().size());
    grow(storage->shopBuyNoAdCardTimesEveryDay, shop.GetAllShopNoAdCardConfigs().size());
}

bool ShopDataHandler::IsShopUnlocked() const { return storage && storage->isShopUnlocked; }
bool ShopDataHandler::IsVipPrivilege() const { return storage && storage->isVipPrivilege; }
bool ShopDataHandler::IsResortManager() const { return storage && storage->isResortManager; }

Result ShopDataHandler::TryUnlockShop()
{
    float needExp = ShopConfigMgr::instance->GetShopUnlockExp();
    // A negative need is treated as a config that couldn't be read, so the shop stays closed
    // instead of opening for too little experience.
    if (needExp < 0)
        return Result::GetFail("获取商店解锁经营值配置失败");
    if (!ItemDataHandler::instance->IsExpEnough(needExp))
        return Result::GetFail("经营值不够");
    storage->isShopUnlocked = true;
    MainDataHandler::SaveLocalData();
    return Result::GetSucc();
}

// ---- privileges

void ShopDataHandler::DeliverVipPrivilege()
{
    HeldEvents untilDone;
    storage->isVipPrivilege = true;
    // Each gift has a flag of its own, which takes the result of giving it. If the coins fail, a
    // second delivery brings only the coins and not the diamonds again.
    if (!storage->isGetVipDirectDiamond)
        storage->isGetVipDirectDiamond = GiveToVip(ShopVipItemIdEnum::GetDiamondDirectly);
    if (!storage->isGetVipDirectCoin)
        storage->isGetVipDirectCoin = GiveToVip(ShopVipItemIdEnum::GetCoinDirectly);
    MainDataHandler::SaveLocalData();
    HeldEvents::Tell(EventMgr::deliverVipPrivilege);
}

void ShopDataHandler::DeliverResortManager()
{
    storage->isResortManager = true;
    MainDataHandler::SaveLocalData();
}

float ShopDataHandler::GetVipTimes(ShopVipItemIdEnum privilege) const
{
    const ShopVipConfig* row = ShopConfigMgr::instance->GetShopVipConfigById(privilege);
    // A missing row gives the factor 2, so the privilege still has an effect when its config can't
    // be found.
    return !IsVipPrivilege() ? 1 : row ? row->value : 2;
}

float ShopDataHandler::GetManagerProfitTimes() const
{
    float times = ShopConfigMgr::instance->GetResortManagerProfit();
    // Here a value of 0 or less counts as missing and gives 2, since it would otherwise wipe out
    // the profit.
    return !IsResortManager() ? 1 : times > 0 ? times : 2;
}

// Gives diamonds, or coins for some minutes of income.
bool ShopDataHandler::GiveToVip(ShopVipItemIdEnum gift)
{
    using enum ShopVipItemIdEnum;
    const ShopVipConfig* row = ShopConfigMgr::instance->GetShopVipConfigById(gift);
    if (!row) {
        LogWarning("There is no VIP gift " + NameOf(gift));
        // The callers leave their flag or counter unset on false, so the gift can still be given
        // later.
        return false;
    }
    ItemDataHandler& items = *ItemDataHandler::instance;
    // The value of a coin gift is in minutes and has to be converted first; for diamonds it is the
    // amount itself.
    if (gift == GetCoinDirectly || gift == GetCoinEveryDay)
        return items.GainItem(ItemId::Coin, items.ChangeMinuteCoinToNum(row->value));
    return items.GainItem(ItemId::Diamond, row->value);
}

bool ShopDataHandler::IsVipEveryDayGiftTaken() const
{
    return isGetVipEverydayDiamond.IsMarked() && isGetVipEverydayCoin.IsMarked();
}

void ShopDataHandler::CheckAndDeliverVipEveryDayGift()
{
    if (!IsVipPrivilege())
        return;
    HeldEvents untilDone;
    // Diamonds and coins are marked separately, each only after it was given. A gift that fails is
    // tried again by the next call, and the other one doesn't come twice.
    if (!isGetVipEverydayDiamond.IsMarked() && GiveToVip(ShopVipItemIdEnum::GetDiamondEveryDay))
        isGetVipEverydayDiamond.Mark();
    if (!isGetVipEverydayCoin.IsMarked() && GiveToVip(ShopVipItemIdEnum::GetCoinEveryDay))
        isGetVipEverydayCoin.Mark();
}

void ShopDataHandler::CleanAllBuy()
{
    storage->isVipPrivilege = storage->isResortManager = false;
    storage->isGetVipDirectDiamond = storage->isGetVipDirectCoin = false;
    // The list keeps its length, because DeliverDiamond writes into it by level and relies on the
    // room that Init has made.
    storage->isUsedDoubleDiamond.assign(storage->isUsedDoubleDiamond.size(), false);
    std::ranges::fill(storage->shopBuyCoinTimesEveryDay, 0);
    for (const DayCounter& counter :
         {isGetVipEverydayDiamond, isGetVipEverydayCoin, isGetEveryDayFreeDiamond, everyDayAdDiamondTimes})
        counter.Set(0);
}

// ---- diamonds

Result ShopDataHandler::TryGetEveryDayFreeDiamond()
{
    if (isGetEveryDayFreeDiamond.IsMarked())
        return Result::GetFail("今日已获取过免费钻石");
    const ShopDiamondConfig* gift = ShopConfigMgr::instance->GetShopDiamondConfigByLevel(1);
    if (!gift)
        return Result::GetFail("商城钻石配置读取失败");
    HeldEvents untilDone;
    ItemDataHandler::instance->GainItem(ItemId::Diamond, gift->num);
    isGetEveryDayFreeDiamond.Mark();
    HeldEvents::Tell(EventMgr::RedPointClearEvent, RedPointPos::ShopFreeDiamond);
    return Result::GetSucc();
}

Result ShopDataHandler::TryGetEveryDayAdDiamond()
{
    const ShopDiamondConfig* gift = ShopConfigMgr::instance->GetShopDiamondConfigByLevel(1);
    if (!gift)
        return Result::GetFail("钻石配置读取失败");
    // Only the limit of the day counts here. The pause between two adverts is left to the caller,
    // who can ask CanWatchDiamondAdNow.
    if (!IsAdDiamondLeftToday())
        return Result::GetFail("今日广告钻石获取已到上限");
    HeldEvents untilDone;
    ItemDataHandler::instance->GainItem(ItemId::Diamond, gift->adDiamondNum);
    everyDayAdDiamondTimes.Add();
    // Starts the pause that GetRestTimeOfDiamondAdCd measures.
    storage->shopAdDiamondTimeStamp = Calendar::instance->Now();
    return Result::GetSucc();
}

bool ShopDataHandler::IsAdDiamondLeftToday() const
{
    const ShopDiamondConfig* gift = ShopConfigMgr::instance->GetShopDiamondConfigByLevel(1);
    return gift && everyDayAdDiamondTimes.Get() < gift->adTimes;
}

int ShopDataHandler::GetRestTimeOfDiamondAdCd() const
{
    auto pause = int64_t(ShopConfigMgr::instance->GetAdDiamondCd());
    // With a pause of 300 seconds, 180 are left after 120. Once the pause is over the result stays
    // at 0 and doesn't turn negative.
    return int(std::max<int64_t>(pause - Calendar::instance->Since(storage->shopAdDiamondTimeStamp), 0));
}

bool ShopDataHandler::IsUsedDoubleDiamond(int level) const
{
    const std::vector<bool>& used = storage->isUsedDoubleDiamond;
    return level >= 1 && size_t(level) <= used.size() && used[size_t(level - 1)];
}

void ShopDataHandler::DeliverDiamond(int level)
{
    const ShopDiamondConfig* pack = ShopConfigMgr::instance->GetShopDiamondConfigByLevel(level);
    if (!pack)
        return LogWarning("There is no pack of diamonds of level " + std::to_string(level));
    HeldEvents untilDone;
    // The flag is read before the next line sets it: a pack of 100 brings 200 the first time and
    // 100 from then on.
    ItemDataHandler::instance->GainItem(ItemId::Diamond, pack->num * (IsUsedDoubleDiamond(level) ? 1 : 2));
    storage->isUsedDoubleDiamond[size_t(level - 1)] = true;
    MainDataHandler::SaveLocalData();
}

// ---- packs for diamonds

int& ShopDataHandler::SoldToday(const ShopCoinConfig& pack)
{
    return Today(storage->shopBuyCoinTimesEveryDay, isResetShopBuyCoinTimesToday, pack.level);
}

int& ShopDataHandler::SoldToday(const ShopNoAdCardConfig& pack)
{
    return Today(storage->shopBuyNoAdCardTimesEveryDay, isResetShopBuyNoAdCardTimesToday, pack.level);
}

// Everything that can be refused is checked before the diamonds are spent, so a refusal costs
// nothing. The order also decides what the player is told: someone with too few diamonds hears of
// that, even if the pack is sold out as well.
template <class Pack>
Result ShopDataHandler::Sell(const std::vector<Pack>& packs, int level, const std::string& name, auto getGoods)
{
    // Takes the first and last rows as the lowest and highest level, so the rows must be sorted by
    // level. An empty list or a gap between the levels is caught by the search below.
    if (!packs.empty() && (level < packs.front().level || level > packs.back().level))
        return Result::GetFail("等级输入有误");
    const Pack* pack = First(packs, &Pack::level, level);
    if (!pack)
        return Result::GetFail("获取商店" + name + "配置失败");
    BigNumItemData price{ItemId::Diamond, pack->price}, goods = getGoods(*pack);
    if (!ItemDataHandler::instance->CheckIsItemEnough(price))
        return Result::GetFail("钻石不足", CallResultEnum::ResNotEnough);
    if (IsSoldOutToday(*pack))
        return Result::GetFail("今日该等级" + name + "购买次数已达上限");
    if (!ItemDataHandler::CanGain(goods))
        return Result::GetFail("showToast_Error");

    HeldEvents untilDone;
    ItemDataHandler::instance->SpendItem(price);
    ItemDataHandler::instance->GainItem(goods);
    // SoldToday returns a reference into the saved list, so this changes the save itself and has
    // to come before it is written.
    SoldToday(*pack)++;
    MainDataHandler::SaveLocalData();
    return Result::GetSucc();
}

Result ShopDataHandler::TryPayGold(int level)
{
    return Sell(ShopConfigMgr::instance->GetShopCoinConfigs(), level, "金币", [](const ShopCoinConfig& pack) {
        // The pack holds minutes, which are converted at the moment of the sale.
        return BigNumItemData{ItemId::Coin, ItemDataHandler::instance->ChangeMinuteCoinToNum(pack.num)};
    });
}

Result ShopDataHandler::TryPayNoAdCard(int level)
{
    return Sell(ShopConfigMgr::instance->GetAllShopNoAdCardConfigs(), level, "免广告卡",
                [](const ShopNoAdCardConfig& pack) { return BigNumItemData{ItemId::AdCard, pack.num}; });
}
