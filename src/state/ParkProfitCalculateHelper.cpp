#include "state/ParkProfitCalculateHelper.h"

#include "core/ParkIds.h"
#include "state/DeviceDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/PraiseDataHandler.h"
#include "state/ResidentAdDataHandler.h"
#include "state/SnowSculptureDataHandler.h"

#include <algorithm>
#include <vector>

using enum parkObjIdEnum;
using Price = PropertyIdEnum;

namespace {

// How much of a group's prices a guest leaves there: all of them, half, or those of one that is open.
enum class Share { All, Half, OneOpen };

struct Term
{
    std::vector<parkObjIdEnum> objects;
    PropertyIdEnum price;
    Share share = Share::All;
    float factor = 1;
};

const std::vector<Term>& Terms()
{
    static const std::vector<Term> terms = {
        {{None}, Price::PublicTicketPrice},
        {{None}, Price::PublicLeasePrice},
        {{DeviceBelt1}, Price::SellPrice},
        {{BuildingSkiLowBelt}, Price::BeltGuestUnitPrice},
        {{DeviceCableCar}, Price::SellPrice},
        {{BuildingSkiHigh}, Price::CableGuestUnitPrice},
        {{PlayZoneGameMachine1, PlayZoneGameMachine2, PlayZoneGameMachine3, PlayZoneGameMachine4}, Price::SellPrice,
            Share::OneOpen},
        {{WestFoodShop, ChineseFoodShop, DrinkShop, DessertsShop}, Price::SellPrice, Share::Half},
        {{FoodTable1, FoodTable2, FoodTable3, FoodTable4}, Price::SellPrice, Share::OneOpen, .7f},
        {{BarTable}, Price::SellPrice, Share::All, .7f},
        {{ShopShelves}, Price::SellPrice},
        {{VendingMachine1, VendingMachine2}, Price::SellPrice, Share::Half},
        {{BuildingSnowSculpture}, Price::SnowSculptureTickedPrice},
    };
    return terms;
}

BigNumber Value(parkObjIdEnum object, PropertyIdEnum property)
{
    return GamePropertyMgr::instance->TryGetPropertyValue(object, property, BigNumber::ZERO);
}

BigNumber Sum(const std::vector<parkObjIdEnum>& objects, PropertyIdEnum property)
{
    BigNumber sum;
    for (parkObjIdEnum object : objects)
        sum += Value(object, property);
    return sum;
}

int CountOpen(const std::vector<parkObjIdEnum>& devices)
{
    return int(std::ranges::count_if(devices, [](auto id) { return DeviceDataHandler::instance->IsDeviceUnlock(id); }));
}

BigNumber Profit(const Term& term)
{
    BigNumber sum = Sum(term.objects, term.price) * term.factor;
    if (term.share == Share::Half)
        return sum / 2;
    if (term.share == Share::OneOpen)
        return sum / std::max(CountOpen(term.objects), 1);
    return sum;
}

// A guest looks at several sculptures, if there are several.
BigNumber ProfitOfSculptures()
{
    static const std::vector<parkObjIdEnum> pedestals = {
        SnowSculptureBase1, SnowSculptureBase2, SnowSculptureBase3, SnowSculptureBase4, SnowSculptureBase5};
    const float looks[] = {1, 1, 1.5f, 1.9f, 2.35f, 2.75f};

    BigNumber sum =
        Sum(pedestals, Price::SellPrice) + SnowSculptureDataHandler::instance->GetCurShowSnowSculptureProfit();
    return sum / std::max(CountOpen(pedestals), 1)
        * looks[SnowSculptureDataHandler::instance->GetCurShowSnowSculptureNum()];
}

}

BigNumber ParkProfitCalculateHelper::GetEveryMinuteProfit()
{
    BigNumber perGuest = ProfitOfSculptures();
    for (const Term& term : Terms())
        perGuest += Profit(term);
    return perGuest * Value(Mascot, Price::PublicGenGuestSpeed) * .7f;
}

float ParkProfitCalculateHelper::GetCurProfitRate()
{
    return PraiseDataHandler::instance->GetCurPraiseValueParkProfitTimes()
        * ResidentAdDataHandler::instance->GetProfitTimes();
}
