/*
 * Works out what the player earned while away and pays it once. UpdateData starts a new absence,
 * from whose length the other methods derive the windows, the sum and the number of guests, with
 * limits and factors from the piggy bank. OfflineAddMoney pays the sum and marks it as paid.
 */
#include "state/OfflineProfitDataHandler.h"

#include "core/GameConfig.h"
#include "state/Calendar.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"

#include <cmath>

namespace {

float OfPiggyBank(PropertyIdEnum property, float otherwise)
{
    return GamePropertyMgr::instance->TryGetPropertyValue(parkObjIdEnum::PiggyBank, property, otherwise);
}

}

void OfflineProfitDataHandler::UpdateData(int64_t away)
{
    offlineTimeSec = away;
    // Zero makes GetMoneyValue work out the sum again, so that nothing is carried over from an
    // earlier absence.
    getMoneyValue = 0;
    isPaid = false;
}

bool OfflineProfitDataHandler::IsShowWindow() const
{
    return offlineTimeSec >= GameConfig::offlineStartShowWindowTime;
}

bool OfflineProfitDataHandler::IsShowAdButton() const
{
    return offlineTimeSec >= GameConfig::offlineStartShowAdTime;
}

float OfflineProfitDataHandler::GetMaxTime() const
{
    return OfPiggyBank(PropertyIdEnum::OfflineProfitUpperLimit, 2);
}

bool OfflineProfitDataHandler::IsMaxTime() const
{
    // The limit is in hours: 2 become 7200 seconds, and after 9000 seconds away GetPaidMinutes
    // gives 120 instead of 150.
    return GetMaxTime() * 60 * 60 < float(offlineTimeSec);
}

float OfflineProfitDataHandler::GetPaidMinutes() const
{
    return IsMaxTime() ? GetMaxTime() * 60 : float(offlineTimeSec) / 60;
}

float OfflineProfitDataHandler::GetEveryMinMultiples() const
{
    return OfPiggyBank(PropertyIdEnum::OfflineProfitMultiple, 1);
}

float OfflineProfitDataHandler::GetAdMultiples() const
{
    return OfPiggyBank(PropertyIdEnum::OfflineProfitAdMultiple, 2);
}

float OfflineProfitDataHandler::GetMoneyValue()
{
    // A sum near zero counts as not yet worked out. Any other is kept, even if profit or factors
    // change before it is paid.
    if (std::abs(getMoneyValue) < .0001f)
        getMoneyValue = GetPaidMinutes() * GamePlayDataHandler::instance->GetEveryMinuteProfit().GetFloatValue()
            * GetEveryMinMultiples();
    return getMoneyValue;
}

void OfflineProfitDataHandler::OfflineAddMoney(bool isMultiples)
{
    if (isPaid)
        return;
    // If the gain fails, isPaid stays false, so the player can try again and the absence isn't
    // settled.
    isPaid = ItemDataHandler::instance->GainItem(ItemId::Coin, GetMoneyValue() * (isMultiples ? GetAdMultiples() : 1));
    if (isPaid)
        Calendar::instance->SettleAway(offlineTimeSec);
    MainDataHandler::SaveLocalData();
}

int OfflineProfitDataHandler::GetInitGuestNumber() const
{
    using namespace GameConfig;
    float share = offlineTimeSec <= offlineGuestNumTimePoint1 ? offlineGuestNum1
                : offlineTimeSec <= offlineGuestNumTimePoint2 ? offlineGuestNum2 : offlineGuestNum3;
    return int(float(GamePropertyMgr::instance->GetParkMaxGuestNum()) * share);
}
