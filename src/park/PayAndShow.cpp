#include "park/PayAndShow.h"

#include "effects/CoinEffects.h"
#include "guests/Guest.h"
#include "state/GamePlayDataHandler.h"

BigNumber PayAndShow(parkObjIdEnum object, const Guest& guest, Vec2 position)
{
    BigNumber coins = GamePlayDataHandler::instance->Settle(object, guest.guestId);
    if (!ShouldStoreCoin(object))
        PlayGetCoinTextEffect(position, coins, GamePlayDataHandler::instance->GetProfitAdditionForShow(guest.guestId));
    interactCompleteEvent.Raise(object, coins);
    return coins;
}
