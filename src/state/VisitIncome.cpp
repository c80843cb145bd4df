#include "state/VisitIncome.h"

#include "core/GameConfig.h"
#include "state/DeviceDataHandler.h"
#include "state/GamePlayDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/GuestDataHandler.h"
#include "state/ParkProfitCalculateHelper.h"
#include "state/ShopDataHandler.h"
#include "state/SnowSculptureDataHandler.h"

#include <algorithm>
#include <numeric>

using enum parkObjIdEnum;
using Property = PropertyIdEnum;

namespace {

constexpr int FewestPleasures = 2, MostPleasures = 4;

// The price, and what the kinds of guests who come pay more than it.
double Price(parkObjIdEnum object)
{
    double sum = 0;
    std::vector<int> kinds = GuestDataHandler::instance->GetUnlockedGuestList();
    for (int kind : kinds)
        sum += GuestDataHandler::instance->GetGuestCurProfit(kind, object);
    double price = GamePlayDataHandler::instance->GetPrice(object).GetDoubleValue();
    return kinds.empty() ? price : price * sum / double(kinds.size());
}

struct Group
{
    int open = 0;
    double mean = 0; // price
};

// Devices of a kind share their ten numbers. The bar stands there with the tables, and counts by itself.
Group Among(parkObjIdEnum first)
{
    Group group;
    double sum = 0;
    for (int number = int(first); number / 10 == int(first) / 10; number++)
        if (auto id = parkObjIdEnum(number); id != BarTable && DeviceDataHandler::instance->IsDeviceUnlock(id)) {
            group.open++;
            sum += Price(id);
        }
    group.mean = group.open > 0 ? sum / group.open : 0;
    return group;
}

// Of the playground each guest gets one, whichever is free.
double PriceOfARide()
{
    Group horses = Among(RockingHorse1), slide = Among(Slide), swing = Among(Swing);
    int open = horses.open + slide.open + swing.open;
    return open > 0 ? (horses.open * horses.mean + slide.mean + swing.mean) / open : 0;
}

// Some shops, then the bar and a table
double PriceOfAMeal()
{
    Group shops = Among(WestFoodShop);
    double bar = DeviceDataHandler::instance->IsDeviceUnlock(BarTable) ? Price(BarTable) : 0;
    return (1 + shops.open) / 2. * shops.mean + bar + Among(FoodTable1).mean;
}

// The ticket, and those sculptures that a guest looks at
double PriceOfSculptures()
{
    int shown = SnowSculptureDataHandler::instance->GetCurShowSnowSculptureNum();
    double weights = 0, seen = 0;
    for (int most = 1; most <= shown; most++) {
        double weight = GameConfig::snowSculptureWatchNumWeight[most - 1];
        weights += weight;
        seen += weight * (1 + most) / 2;
    }
    Group pedestals = Among(SnowSculptureBase1);
    return Price(BuildingSnowSculpture) + (shown > 0 ? seen / weights * pedestals.mean : 0);
}

double Mean(const std::vector<double>& prices)
{
    return prices.empty() ? 0 : std::accumulate(prices.begin(), prices.end(), 0.) / double(prices.size());
}

// Two to four pleasures are drawn. Where the advanced slope is not among them, one of them becomes a run all the same.
double PriceOfPleasures()
{
    auto isOpen = [](parkObjIdEnum id) { return GamePlayDataHandler::instance->CheckIsParkObjUnlock(id); };
    std::vector<double> runs, pleasures = {Among(VendingMachine1).mean};
    if (isOpen(SkiLowZone))
        runs.push_back(Price(DeviceBelt1) + Price(BuildingSkiLowBelt));
    if (isOpen(PlayZone))
        pleasures.push_back(2 * Among(PlayZoneGameMachine1).mean);
    if (isOpen(FoodZone))
        pleasures.push_back(PriceOfAMeal());
    if (isOpen(ShoppingZone))
        pleasures.push_back(Price(ShopShelves));
    if (isOpen(SnowSculptureZone))
        pleasures.push_back(PriceOfSculptures());
    if (isOpen(PlaySnowZone))
        pleasures.push_back(PriceOfARide());
    if (isOpen(SkiRing))
        pleasures.push_back(Price(SkiRing));
    pleasures.insert(pleasures.end(), runs.begin(), runs.end());
    double others = Mean(pleasures), advanced = 0;
    if (isOpen(SkiHighZone)) {
        runs.push_back(Price(DeviceBelt1) + Price(DeviceCableCar) + Price(BuildingSkiHigh));
        pleasures.push_back(runs.back());
        advanced = 1 / double(pleasures.size());
    }

    double sum = 0;
    for (int most = FewestPleasures; most <= MostPleasures; most++) {
        int drawn = std::min(most, int(pleasures.size()));
        sum += drawn * Mean(pleasures) + (1 - drawn * advanced) * (Mean(runs) - others);
    }
    return sum / (MostPleasures - FewestPleasures + 1);
}

// How many guests a minute an office serves.
double Served(parkObjIdEnum office, Property duration, Property lines)
{
    const GamePropertyMgr& property = *GamePropertyMgr::instance;
    return property.TryGetPropertyValue(office, lines, 1) * 60.
        / (property.TryGetPropertyValue(office, duration, 10.f) + 1);
}

double Rate()
{
    const ShopDataHandler& shop = *ShopDataHandler::instance;
    return ParkProfitCalculateHelper::GetCurProfitRate() * shop.GetVipProfitTimes() * shop.GetManagerProfitTimes();
}

}

double VisitIncome::OfAVisit()
{
    return (Price(BuildingTicket) + Price(BuildingLease) + PriceOfPleasures()) * Rate();
}

// Whoever finds no room at the rental goes home.
double VisitIncome::OfAMinute()
{
    double guests = std::min(double(GamePropertyMgr::instance->GetEveryMinuteGuestNum()),
        Served(BuildingTicket, Property::LineDuration, Property::LineNum));
    double skiers = std::min(guests, Served(BuildingLease, Property::LeaseDuration, Property::LeaseLineNum));
    return guests * Price(BuildingTicket) * Rate() + skiers * (OfAVisit() - Price(BuildingTicket) * Rate());
}
