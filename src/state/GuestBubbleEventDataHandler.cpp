/*
 * Pays for a completed bubble through the praise or the item handler; other kinds bring nothing
 * here, but the save follows for every kind.
 */
#include "state/GuestBubbleEventDataHandler.h"

#include "core/GameConfig.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"
#include "state/PraiseDataHandler.h"

void GuestBubbleEventDataHandler::OnBubbleComplete(GuestBubbleEnum bubble)
{
    if (bubble == GuestBubbleEnum::PraiseValue)
        PraiseDataHandler::instance->AddPraiseByGuestBubble();
    if (bubble == GuestBubbleEnum::Coin)
        ItemDataHandler::instance->GainItem(ItemId::Coin, GetCoin());
    MainDataHandler::SaveLocalData();
}

BigNumber GuestBubbleEventDataHandler::GetCoin() const
{
    // The setting is in minutes of income, not in coins.
    return ItemDataHandler::instance->ChangeMinuteCoinToNum(GameConfig::guestBubbleGetCoinEqualMinute);
}
