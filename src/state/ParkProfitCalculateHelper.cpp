/*
 * Estimates the park's income in two separate ways. The yardstick, GetEveryMinuteProfit,
 * multiplies each price by a fixed weight and a share, then by the arrivals. The real figures
 * follow a visit instead: PaidFor adds up what one kind of visit brings in, PaidForPleasures
 * averages over the pleasures a guest may draw, and GetPaidPerMinute limits the result by what the
 * two offices can serve. Only the real figures contain Bonus.
 */
#include "state/ParkProfitCalculateHelper.h"

#include "core/GameConfig.h"
#include "core/ParkObjects.h"
#include "state/DeviceDataHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/GuestDataHandler.h"
#include "state/PraiseDataHandler.h"
#include "state/ResidentAdDataHandler.h"
#include "state/ShopDataHandler.h"
#include "state/SnowSculptureDataHandler.h"

#include <algorithm>
#include <numeric>

using Visit = GuestBehaviorEnum;
using Property = PropertyIdEnum;

namespace {

constexpr int FewestPleasures = 2, MostPleasures = 4;

BigNumber Price(const ParkObjectKind& kind) { return GamePlayDataHandler::instance->GetPrice(kind.id); }

// How many open places guests choose from: those that are used in the same way
int CountOpen(const ParkObjectKind& kind, Use ParkObjectKind::*use)
{
    // The member pointer picks the column to compare, so one count serves both the yardstick
    // (counted) and real visits (use). It can be 0, hence the std::max in both callers.
    return int(std::ranges::count_if(GetParkObjectKinds(), [&](const ParkObjectKind& other) {
        return other.*use == kind.*use && other.visits == kind.visits
            && DeviceDataHandler::instance->IsDeviceUnlock(other.id);
    }));
}

// ---- the yardstick

double ShareOfYardstick(const ParkObjectKind& kind)
{
    // Indexed by the number on show, which must stay within 0 to 5. With three on show and two
    // open places, each place gets 1.9 / 2 = 0.95.
    const float Looks[] = {1, 1, 1.5f, 1.9f, 2.35f, 2.75f}; // at sculptures, by how many are on show
    double open = std::max(CountOpen(kind, &ParkObjectKind::counted), 1);
    switch (kind.counted) {
    case Use::Nobody: return 0;
    case Use::Everybody: return 1;
    case Use::Some: return .5;
    case Use::One: return 1 / open;
    case Use::OnShow: return Looks[SnowSculptureDataHandler::instance->GetCurShowSnowSculptureNum()] / open;
    }
    return 0;
}

// ---- real visits

// What guests pay on average, as a multiple of the price
double Generosity(parkObjIdEnum object)
{
    std::vector<int> guests = GuestDataHandler::instance->GetUnlockedGuestList();
    double sum = 0;
    for (int guest : guests)
        sum += GuestDataHandler::instance->GetGuestCurProfit(guest, object);
    // Without guests the plain price counts.
    return guests.empty() ? 1 : sum / double(guests.size());
}

// How many sculptures a guest looks at, on average
double Looks()
{
    double weights = 0, seen = 0;
    for (int most = 1; most <= SnowSculptureDataHandler::instance->GetCurShowSnowSculptureNum(); most++) {
        double weight = GameConfig::snowSculptureWatchNumWeight[most - 1];
        weights += weight;
        // A guest whose limit is `most` looks at 1 to `most` sculptures, (1 + most) / 2 on
        // average. Two sculptures with equal weights give (1 + 1.5) / 2 = 1.25.
        seen += weight * (1 + most) / 2;
    }
    return weights > 0 ? seen / weights : 0;
}

// How often a guest pays there on the visits that lead there
double Payments(const ParkObjectKind& kind)
{
    double open = std::max(CountOpen(kind, &ParkObjectKind::use), 1);
    switch (kind.use) {
    case Use::Nobody: return 0;
    case Use::Everybody: return kind.times;
    case Use::One: return kind.times / open;
    // Guests use between one and all of the open places, (1 + open) / 2 on average, and each place
    // gets an equal part. With three open, that is 2 / 3 of `times`.
    case Use::Some: return kind.times * (1 + open) / 2 / open;
    case Use::OnShow: return kind.times * Looks() / open;
    }
    return 0;
}

double PaidFor(Visit visit)
{
    double sum = 0;
    for (const ParkObjectKind& kind : GetParkObjectKinds())
        if (std::ranges::count(kind.visits, visit))
            if (double price = Price(kind).GetDoubleValue(); price > 0)
                sum += price * Generosity(kind.id) * Payments(kind);
    return sum;
}

double Mean(const std::vector<double>& prices)
{
    return prices.empty() ? 0 : std::accumulate(prices.begin(), prices.end(), 0.) / double(prices.size());
}

// Two to four pleasures are drawn. When the advanced slope is not among them, one of them is replaced by a ski run.
double PaidForPleasures()
{
    std::vector<double> pleasures, runs, others;
    for (const ParkObjectKind& kind : GetParkObjectKinds()) {
        if (kind.opens == Visit::None || !GamePlayDataHandler::instance->CheckIsParkObjUnlock(kind.id))
            continue;
        double paid = PaidFor(kind.opens);
        pleasures.push_back(paid);
        if (kind.opens == Visit::SkiHigh || kind.opens == Visit::DoSkiingLow)
            runs.push_back(paid);
        if (kind.opens != Visit::SkiHigh)
            others.push_back(paid);
    }
    double sum = 0;
    for (int most = FewestPleasures; most <= MostPleasures; most++) {
        double drawn = std::min(most, int(pleasures.size()));
        // The chance that the advanced slope is among those drawn; 0 while it is locked, as both
        // lists are then equally long. In the remaining cases an average run replaces an average
        // other pleasure. With five pleasures and two drawn the chance is 0.4, so the exchange
        // counts for 0.6.
        double advanced = pleasures.size() > others.size() ? drawn / double(pleasures.size()) : 0;
        sum += drawn * Mean(pleasures) + (1 - advanced) * (Mean(runs) - Mean(others));
    }
    // Two, three and four are taken as equally likely.
    return sum / (MostPleasures - FewestPleasures + 1);
}

// How many guests a minute an office serves.
double Served(parkObjIdEnum office, Property duration, Property lines)
{
    // Each guest takes the duration plus one second. One line at 10 seconds serves 60 / 11, about
    // 5.5 guests a minute.
    const GamePropertyMgr& property = *GamePropertyMgr::instance;
    return property.TryGetPropertyValue(office, lines, 1) * 60.
        / (property.TryGetPropertyValue(office, duration, 10.f) + 1);
}

// The factor for all payments
double Bonus()
{
    const ShopDataHandler& shop = *ShopDataHandler::instance;
    return ParkProfitCalculateHelper::GetCurProfitRate() * shop.GetVipProfitTimes() * shop.GetManagerProfitTimes();
}

}

BigNumber ParkProfitCalculateHelper::GetEveryMinuteProfit()
{
    BigNumber perGuest;
    for (const ParkObjectKind& kind : GetParkObjectKinds())
        if (double share = kind.weight * ShareOfYardstick(kind); share > 0)
            perGuest += Price(kind) * share;
    BigNumber guests = GamePropertyMgr::instance->TryGetPropertyValue(
        parkObjIdEnum::Mascot, Property::PublicGenGuestSpeed, BigNumber::ZERO);
    return perGuest * guests * .7f;
}

double ParkProfitCalculateHelper::GetPaidPerVisit()
{
    return (PaidFor(Visit::TicketOffice) + PaidFor(Visit::LeasingOffice) + PaidForPleasures()) * Bonus();
}

// Guests who find no room at the rental go home.
double ParkProfitCalculateHelper::GetPaidPerMinute()
{
    double guests = std::min(double(GamePropertyMgr::instance->GetEveryMinuteGuestNum()),
        Served(parkObjIdEnum::BuildingTicket, Property::LineDuration, Property::LineNum));
    double skiers = std::min(
        guests, Served(parkObjIdEnum::BuildingLease, Property::LeaseDuration, Property::LeaseLineNum));
    double ticket = PaidFor(Visit::TicketOffice) * Bonus();
    // All admitted guests pay for the ticket, but only skiers pay for the rest. With 10 guests, 6
    // skiers, a ticket of 5 and a whole visit of 50, that is 10 * 5 + 6 * 45 = 320. Both amounts
    // must contain Bonus for the subtraction to hold.
    return guests * ticket + skiers * (GetPaidPerVisit() - ticket);
}

float ParkProfitCalculateHelper::GetCurProfitRate()
{
    return PraiseDataHandler::instance->GetCurPraiseValueParkProfitTimes()
        * ResidentAdDataHandler::instance->GetProfitTimes();
}
