/*
 * Settles a guest's payment, chooses the effect that shows it and then tells the listeners. With 0
 * coins there is no effect unless a tutorial shows the guest, but the event is still raised and 0
 * returned.
 */
#include "park/PayAndShow.h"

#include "core/ParkObjects.h"
#include "effects/EffectMgr.h"
#include "state/GamePlayDataHandler.h"
#include "state/ParkProfitCalculateHelper.h"
#include "walkers/Guest.h"

BigNumber PayAndShow(parkObjIdEnum object, const Guest& guest, Vec2 position)
{
    BigNumber coins = GamePlayDataHandler::instance->Settle(object, guest.guestId);
    EffectMgr& effects = *EffectMgr::instance;
    if (guest.GetNode().lift) {                         // a tutorial shows this guest
        effects.PlayGetCoinEffectForTutorial(position, coins);
    } else if (coins > 0) {                             // a full coin store takes nothing
        effects.PlayGetCoinEffect(position);
        bool isLift = object == parkObjIdEnum::BuildingSkiHigh;     // its coins are multiplied only when they are collected
        // At a profit rate of 2, a lift payment of 10 shows 20, while the event and the result
        // keep 10.
        if (isLift || !ShouldStoreCoin(object))
            effects.PlayGetCoinTextEffect(position, isLift ? coins * ParkProfitCalculateHelper::GetCurProfitRate() : coins,
                                          GamePlayDataHandler::instance->GetProfitAdditionForShow(guest.guestId));
    }
    interactCompleteEvent.Raise(object, coins);
    return coins;
}
