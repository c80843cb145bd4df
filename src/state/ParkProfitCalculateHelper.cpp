#include "state/ParkProfitCalculateHelper.h"

#include "core/ParkObjects.h"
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

BigNumber Profit(const ParkObjectKind& kind)
{
    BigNumber price = Value(kind.id, kind.price) * kind.factor;
    switch (kind.share) {
    case IncomeShare::Nothing: return 0;
    case IncomeShare::Whole: return price;
    case IncomeShare::Half: return price / 2;
    case IncomeShare::OneOpen: break;
    }
    std::vector<parkObjIdEnum> alike;
    for (const ParkObjectKind& other : GetParkObjectKinds())
        if (other.share == IncomeShare::OneOpen && other.fans == kind.fans)
            alike.push_back(other.id);
    return price / std::max(CountOpen(alike), 1);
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
    BigNumber perGuest = Value(None, Price::PublicTicketPrice) + Value(None, Price::PublicLeasePrice) + ProfitOfSculptures();
    for (const ParkObjectKind& kind : GetParkObjectKinds())
        perGuest += Profit(kind);
    return perGuest * Value(Mascot, Price::PublicGenGuestSpeed) * .7f;
}

float ParkProfitCalculateHelper::GetCurProfitRate()
{
    return PraiseDataHandler::instance->GetCurPraiseValueParkProfitTimes()
        * ResidentAdDataHandler::instance->GetProfitTimes();
}
