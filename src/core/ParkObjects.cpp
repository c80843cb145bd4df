#include "core/ParkObjects.h"

#include "core/GuestConfigMgr.h"

#include <algorithm>

using enum parkObjIdEnum;
using enum GuestIdEnum;
using enum DeviceTab;
using enum IncomeShare;

const std::vector<ParkObjectKind>& GetParkObjectKinds()
{
    static const std::vector<ParkObjectKind> kinds = {
        // id, tab, fans, share, factor, keepsCoins, price: see ParkObjectKind
        {BuildingTicket},
        {BuildingLease},
        {BuildingDressing},
        {.id = Mascot, .tab = Entrance},
        {.id = MailBox, .tab = Entrance},
        {.id = LeaseSkiEQ, .tab = Entrance},
        {.id = PiggyBank, .tab = Entrance},
        {.id = OrderCart, .tab = Entrance},
        {.id = HuntTent, .tab = Entrance},
        {VendingMachine1, Food, {Journalist}, Half, 1, true},
        {VendingMachine2, Food, {Journalist}, Half, 1, true},

        {.id = SkiLowZone, .fans = {CollegeBoy, ScottishKiltMan}},
        {BuildingSkiLowBelt, Nowhere, {CollegeBoy, ScottishKiltMan}, Whole, 1, true, PropertyIdEnum::BeltGuestUnitPrice},
        {DeviceBelt1, Ski, {CollegeBoy, ScottishKiltMan}, Whole},
        {.id = SkiHighZone, .fans = {CollegeBoy, ScottishKiltMan}},
        {BuildingSkiHigh, Nowhere, {CollegeBoy, ScottishKiltMan}, Whole, 1, true, PropertyIdEnum::CableGuestUnitPrice},
        {DeviceCableCar, Ski, {CollegeBoy, ScottishKiltMan}, Whole},

        {.id = FoodZone, .fans = {Programmer}},
        {WestFoodShop, Food, {Programmer}, Half, 1, true},
        {ChineseFoodShop, Food, {Programmer}, Half, 1, true},
        {DrinkShop, Food, {Programmer}, Half, 1, true},
        {DessertsShop, Food, {Programmer}, Half, 1, true},
        {FoodTable1, Food, {Programmer}, OneOpen, .7f},
        {FoodTable2, Food, {Programmer}, OneOpen, .7f},
        {FoodTable3, Food, {Programmer}, OneOpen, .7f},
        {FoodTable4, Food, {Programmer}, OneOpen, .7f},
        {.id = FoodTable5, .fans = {Programmer}},
        {.id = FoodTable6, .fans = {Programmer}},
        {BarTable, Food, {Programmer}, Whole, .7f},

        {.id = PlayZone, .fans = {HipHopPoet}},
        {.id = PlayZoneGameMachine, .fans = {HipHopPoet}},
        {PlayZoneGameMachine1, Fun, {HipHopPoet}, OneOpen},
        {PlayZoneGameMachine2, Fun, {HipHopPoet}, OneOpen},
        {PlayZoneGameMachine3, Fun, {HipHopPoet}, OneOpen},
        {PlayZoneGameMachine4, Fun, {HipHopPoet}, OneOpen},

        {.id = ShoppingZone, .fans = {WhiteCollar}},
        {ShopShelves, Fun, {WhiteCollar}, Whole},
        {.id = GiftPile, .tab = Fun},

        // Pedestals pay together with what stands on them: see ParkProfitCalculateHelper.
        {.id = SnowSculptureZone, .fans = {Writer}},
        {BuildingSnowSculpture, Nowhere, {Writer}, Whole, 1, true, PropertyIdEnum::SnowSculptureTickedPrice},
        {SnowSculptureBase1, Fun, {Writer}},
        {SnowSculptureBase2, Fun, {Writer}},
        {SnowSculptureBase3, Fun, {Writer}},
        {SnowSculptureBase4, Fun, {Writer}},
        {SnowSculptureBase5, Fun, {Writer}},

        {SkiRing, Fun, {MuscleMan}},
        {Slide, Fun, {MuscleMan}},
        {Swing, Fun, {MuscleMan}},
        {RockingHorse1, Fun, {MuscleMan}},
        {RockingHorse2, Fun, {MuscleMan}},
        {RockingHorse3, Fun, {MuscleMan}},
        {RockingHorse4, Fun, {MuscleMan}},
    };
    return kinds;
}

const ParkObjectKind* FindParkObjectKind(parkObjIdEnum id)
{
    auto found = std::ranges::find(GetParkObjectKinds(), id, &ParkObjectKind::id);
    return found == GetParkObjectKinds().end() ? nullptr : &*found;
}

bool ShouldStoreCoin(parkObjIdEnum id)
{
    const ParkObjectKind* kind = FindParkObjectKind(id);
    return kind && kind->keepsCoins;
}
