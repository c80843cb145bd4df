/*
 * Works out what a run of taps pays, pays it tap by tap, and keeps an offer of the same sum in the
 * game-play record. SetCurProfitFormula has to come first, because both coin amounts derive from
 * the field that it sets, and that field is held in memory only. The taps already paid for are in
 * a day counter instead.
 */
#include "state/AirplaneGiveMoneyEventDataHandler.h"

#include "core/GameConfig.h"
#include "core/GuestConfigMgr.h"
#include "state/DayCounter.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/GuestDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/MainDataHandler.h"

void AirplaneGiveMoneyEventDataHandler::SetCurProfitFormula()
{
    float wish = GuestDataHandler::instance->GetGuestCurProfit(
        int(GuestIdEnum::HighSchoolGirl), parkObjIdEnum::Airplane);
    float gifts = GamePropertyMgr::instance->TryGetPropertyValue(
        parkObjIdEnum::GiftPile, PropertyIdEnum::AirplaneProfitPercent, 1.f);
    // A bonus of zero or less counts as 1, so that it can't wipe out the payment: an income of 100
    // with bonuses 1.5 and 0 gives 150.
    auto factor = [](float value) { return value > 0 ? double(value) : 1; };
    curProfitFormula =
        GamePlayDataHandler::instance->GetEveryMinuteProfit().GetDoubleValue() * factor(wish) * factor(gifts);
    // A run that goes on with taps already paid was counted when it began.
    if (GetTickles() == 0)
        EveryDayStorageKey::airplaneEventHappenedCountToday.Add();
}

BigNumber AirplaneGiveMoneyEventDataHandler::GetCoinNumTotal() const
{
    return curProfitFormula * double(GameConfig::airPlaneCoefficientOfProfit);
}

BigNumber AirplaneGiveMoneyEventDataHandler::GetCoinNumOneClick() const
{
    return GetCoinNumTotal() / GameConfig::airPlaneMaxClickNum;
}

void AirplaneGiveMoneyEventDataHandler::AddCoinByClick()
{
    ItemDataHandler::instance->GainItem(ItemId::Coin, GetCoinNumOneClick());
    EveryDayStorageKey::airplaneTickles.Add();
}

int AirplaneGiveMoneyEventDataHandler::GetTickles() const { return EveryDayStorageKey::airplaneTickles.Get(); }

void AirplaneGiveMoneyEventDataHandler::LetGo()
{
    using namespace EveryDayStorageKey;
    for (const DayCounter& counter : {isAirplaneDue, isAirplaneSeen, airplaneTickles})
        counter.Set(0);
}

void AirplaneGiveMoneyEventDataHandler::OfferTheSecondMoney()
{
    GamePlayDataHandler::instance->file.record.airplaneOfferedProfit = GetCoinNumTotal();
    LetGo();
}

BigNumber AirplaneGiveMoneyEventDataHandler::GetOfferedProfit() const
{
    return GamePlayDataHandler::instance->file.record.airplaneOfferedProfit;
}

void AirplaneGiveMoneyEventDataHandler::RefuseTheSecondMoney()
{
    // Zero stands for no open offer, which is what TryRewardTheSecondMoney tests.
    GamePlayDataHandler::instance->file.record.airplaneOfferedProfit = 0;
    MainDataHandler::SaveLocalData();
}

bool AirplaneGiveMoneyEventDataHandler::TryRewardTheSecondMoney()
{
    BigNumber offered = GetOfferedProfit();
    if (!(offered > 0))
        return false;
    // The coins come first, because clearing the offer also saves.
    ItemDataHandler::instance->GainItem(ItemId::Coin, offered);
    RefuseTheSecondMoney();                             // the offer is used up
    return true;
}
