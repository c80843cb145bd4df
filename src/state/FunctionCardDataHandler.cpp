/*
 * Gives the effect of a card and records how far the player has come with cards: never had one,
 * has one unused, or has used one. Init must run first, since it sets the record that the listener
 * and TryUseFunctionCard write to. Effects are read from the card's row in the table, found by
 * item id.
 */
#include "state/FunctionCardDataHandler.h"

#include "core/EventMgr.h"
#include "core/FunctionCardConfigMgr.h"
#include "core/GamePlayStorageModel.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/Outside.h"

#include <algorithm>

void FunctionCardDataHandler::Init(GamePlayStorageModel& saved)
{
    storage = &saved;
    End();                                              // removes the listener of an earlier Init
    EventMgr::getFunctionCard.Add(*this, [this](int) {
        // Only the first card changes the state; one that comes later leaves Used in place.
        if (storage->functionCardUseCondition != FunctionCardUseConditionEnum::NeverHave)
            return;
        storage->functionCardUseCondition = FunctionCardUseConditionEnum::HaveButNotUsed;
        MainDataHandler::SaveLocalData();
    });
}

DataHandlerCallResult FunctionCardDataHandler::TryUseFunctionCard(const BigNumItemData& item)
{
    const FunctionCardConfig* card = FunctionCardConfigMgr::instance->GetItemConfigById(item.itemId);
    if (!card)
        return DataHandlerCallResult::GetFail("ID输入有误");
    // Nothing below lowers this count, it only has to show that there is a card to spend.
    if (ItemDataHandler::instance->GetItemNum(item.itemId) < 1)
        return DataHandlerCallResult::GetFail("该物品已用完");

    if (card->typeId == FunctionCardTypeId::GetGuestCard)
        Outside::bringGuests(card->effectiveMultiple);
    if (card->typeId == FunctionCardTypeId::CoinCard) {
        BigNumItemData coins =
            BigNumItemData::GetCoin(ItemDataHandler::instance->CalculateCoinCardToCoinNum(item.itemId, 1));
        // Leaving here skips the state and the save below, so a card that gave no coins is not
        // recorded as used.
        if (!ItemDataHandler::instance->GainItem(coins))
            return DataHandlerCallResult::GetFail("showToast_Error");
    }
    storage->functionCardUseCondition = FunctionCardUseConditionEnum::Used;
    MainDataHandler::SaveLocalData();
    return DataHandlerCallResult::GetSucc();
}

int FunctionCardDataHandler::GetFuncCardEffectiveTime(int itemId) const
{
    const FunctionCardConfig* card = FunctionCardConfigMgr::instance->GetItemConfigById(itemId);
    // An unknown id and a negative time both give 0.
    return card ? std::max(card->effectiveTime, 0) : 0;
}

int FunctionCardDataHandler::GetFuncCardEffectiveMultiple(int itemId) const
{
    const FunctionCardConfig* card = FunctionCardConfigMgr::instance->GetItemConfigById(itemId);
    return card ? card->effectiveMultiple : 0;
}
