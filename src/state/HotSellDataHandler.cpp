/*
 * Keeps the lasting state of hot sells in the game's storage model: whether they are unlocked and
 * what is owed. StartHotSell adds the profit to the debt, and AcceptHotSellProfit clears the debt
 * and pays it in coins. Init has to come first, as the storage pointer is null until then.
 */
#include "state/HotSellDataHandler.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/GamePlayStorageModel.h"
#include "state/AdDataHandler.h"
#include "state/DayCounter.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"

#include <utility>

void HotSellDataHandler::Init(GamePlayStorageModel& saved)
{
    storage = &saved;
    if (storage->isHotSellUnlock)
        return;
    // An opening reported as WasOpen only sets the flag, without a save or an event.
    gate.Watch(GameConfig::hotSellUnlockNeedExp, [this](Gate::Opening opening) {
        storage->isHotSellUnlock = true;
        if (opening == Gate::WasOpen)
            return;
        MainDataHandler::SaveLocalData();
        EventMgr::hotSellUnlock.Raise();
    });
}

bool HotSellDataHandler::IsHotSellUnlock() const { return storage->isHotSellUnlock; }
bool HotSellDataHandler::IsCurFree() const { return storage->isHotSellFreeForFirstTime; }

bool HotSellDataHandler::CanStartToday() const
{
    return AdDataHandler::CanWatchRewardAdToday() && !EveryDayStorageKey::everyDayHotSellTimes.IsUsedUp();
}

BigNumber HotSellDataHandler::GetTotalProfit() const
{
    return ItemDataHandler::instance->ChangeMinuteCoinToNum(GameConfig::hotSellProfitEqualMinute);
}

BigNumber HotSellDataHandler::GetOwedProfit() const { return storage->hotSellOwedProfit; }

BigNumber HotSellDataHandler::StartHotSell(bool isFree)
{
    BigNumber profit = GetTotalProfit();
    // Added rather than assigned, so an unpaid amount isn't lost: 500 owed and 300 new make 800.
    storage->hotSellOwedProfit += profit;
    storage->isHotSellFreeForFirstTime = false;
    storage->hotSellTotalSuccTimes++;
    if (!isFree)
        EveryDayStorageKey::everyDayHotSellTimes.Add();
    MainDataHandler::SaveLocalData();
    return profit;
}

bool HotSellDataHandler::AcceptHotSellProfit(bool isAd)
{
    // The debt is emptied before the coins are gained, so a second call finds 0 and pays nothing,
    // even one made by a listener to the coins.
    BigNumber owed = std::exchange(storage->hotSellOwedProfit, 0);
    if (!(owed > 0))
        return false;
    ItemDataHandler::instance->GainItem(ItemId::Coin, owed * (isAd ? 2 : 1));
    MainDataHandler::SaveLocalData();
    return true;
}
