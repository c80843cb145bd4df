/*
 * Works out the joker's offer from the park's income and notes how it ended, which decides the
 * size of the next offer and whether there is one today.
 */
#include "state/JokerDataHandler.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "state/DayCounter.h"
#include "state/ItemDataHandler.h"

using namespace EveryDayStorageKey;

bool JokerDataHandler::CanStartEvent() const
{
    return !jokerTodaySuccessTimes.IsUsedUp();
}

BigNumber JokerDataHandler::GetRewardCoinNum() const
{
    int minutes = GameConfig::jokerProfitMinuteMultiple * (jokerIsDoubleProfit.IsMarked() ? 2 : 1);
    return ItemDataHandler::instance->ChangeMinuteCoinToNum(minutes);
}

void JokerDataHandler::Reward(BigNumber coins)
{
    ItemDataHandler::instance->GainItem(ItemId::Coin, coins);
    // The mark and the count change before the event is raised, so its listeners get the answers
    // for the next visit.
    jokerIsDoubleProfit.Set(0);
    jokerTodaySuccessTimes.Add();
    EventMgr::jokerInteractiveEvent.Raise(true);
}

void JokerDataHandler::Refuse()
{
    jokerIsDoubleProfit.Mark();
    EventMgr::jokerInteractiveEvent.Raise(false);
}
