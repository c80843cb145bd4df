/*
 * Defines the ids as enums with fixed values and sorts an id into its kind by comparing its number
 * with bounds, so no table has to be loaded for that. The tests are constexpr and look at the
 * number alone, so they also answer for a number that no enumerator has. The two functions at the
 * end pick the name of a picture for a zone or a property.
 */
#pragma once

#include "engine/Enum.h"

#include <string>

// The numbers that name the park's zones, buildings and devices and their properties. Tables, saved files and reports
// use them, so none ever changes. The range of a number tells its kind.

NAMED_ENUM(parkObjIdEnum,
    None = 0,
    InitZone = 10000, SkiLowZone = 10001, SkiHighZone = 10002, FoodZone = 10003, PlayZone = 10004, ShoppingZone = 10005,
    MaterialGatherZone = 10100, SnowSculptureZone = 10006, PlaySnowZone = 10007,

    BuildingTicket = 20000, BuildingLease = 20010, BuildingDressing = 20020, BuildingSkiLowBelt = 20030,
    BuildingSkiHigh = 20040, BuildingOrder = 20100, BuildingSnowSculpture = 20050, BuildingWaiterRestRoom = 20060,

    Mascot = 34000, LeaseSkiEQ = 34003,
    FoodTable1 = 34020, FoodTable2 = 34021, FoodTable3 = 34022, FoodTable4 = 34023, FoodTable5 = 34024,
    FoodTable6 = 34025, BarTable = 34026,
    WestFoodShop = 34080, ChineseFoodShop = 34081, DrinkShop = 34082, DessertsShop = 34083, MailBox = 34001,
    ShopShelves = 34100,
    PlayZoneGameMachine = 34090, PlayZoneGameMachine1 = 34091, PlayZoneGameMachine2 = 34092,
    PlayZoneGameMachine3 = 34093, PlayZoneGameMachine4 = 34094,
    VendingMachine1 = 34110, VendingMachine2 = 34111, DeviceBelt1 = 34120, DeviceCableCar = 34130,
    SnowSculptureBase1 = 34140, SnowSculptureBase2 = 34141, SnowSculptureBase3 = 34142, SnowSculptureBase4 = 34143,
    SnowSculptureBase5 = 34144,
    SkiRing = 34150, Slide = 34160, Swing = 34170,
    RockingHorse1 = 34180, RockingHorse2 = 34181, RockingHorse3 = 34182, RockingHorse4 = 34183,
    PiggyBank = 34190, GiftPile = 34200, OrderCart = 34210, HuntTent = 34220,

    Airplane = 90000)

NAMED_ENUM(PropertyIdEnum,
    None = 0,
    // of buildings
    LineDuration = 27000, LineNum = 27001, LeaseDuration = 27010, LeaseLineNum = 27011, ParkContainNum = 27020,
    BeltSpeed = 27030, BeltGuestNum = 27031, BeltGuestUnitPrice = 27032, BeltGuestMaxStoreCoin = 27033,
    CableCarSpeed = 27050, CableNum = 27051, CableGuestUnitPrice = 27052, CableMaxStoreCoin = 27053,
    SnowSculptureTickedPrice = 27060, SnowSculptureGuestNum = 27061, SnowSculptureStoreCoin = 27062,
    PlaySnowZonePrice = 27070, PlaySnowZoneSkiRingNum = 27071,
    // of devices
    PublicGenGuestSpeed = 36000, TicketPriceIncreasePercent = 36001, MascotMaxClickCount = 36002, MaxStoreCoin = 36003,
    MaxStorePraiseValue = 36004, SellPrice = 36010, CommonUseDuration = 36011, DeviceNum = 36012,
    IncreaseLeasePrice = 36013, OfflineProfitUpperLimit = 36020, OfflineProfitMultiple = 36021,
    OfflineProfitAdMultiple = 36022, AirplaneProfitPercent = 36030, OrderProfitPercent = 36040,
    TreasureHuntProfitPercent = 36050,
    // of zones
    ZoneProvideTicketPrice = 40001,
    // of the whole park
    PublicTicketPrice = 45001, PublicParkContainGuestNum = 45002, PublicLeasePrice = 45003, NeedExp = 45004,
    EnoughExp = 45005, GetExp = 45006)

constexpr bool IsZoneId(parkObjIdEnum id) { return int(id) < 20000; }
// The upper bound is excluded, so a new building needs a number from 20000 to 29999.
// BuildingOrder, 20100, passes; FoodZone, 10003, fails here and passes IsZoneId; Airplane, 90000,
// passes none of the three tests.
constexpr bool IsBuilding(parkObjIdEnum id) { return int(id) >= 20000 && int(id) < 30000; }
// A new device must be numbered from 30000 to 39999, or code that asks for its kind will not take
// it for a device. MailBox, 34001, passes.
constexpr bool IsDevice(parkObjIdEnum id) { return int(id) >= 30000 && int(id) < 40000; }

// There is no lower bound, so None, which is 0, passes as well. LineDuration, 27000, passes, while
// PublicGenGuestSpeed, 36000, is left to the next test.
constexpr bool IsBuildingProperty(PropertyIdEnum id) { return int(id) < 30000; }
// Properties of zones and of the whole park have numbers above 40000 and so pass neither this test
// nor the one before: ZoneProvideTicketPrice is 40001, NeedExp is 45004.
constexpr bool IsDeviceProperty(PropertyIdEnum id) { return int(id) >= 30000 && int(id) < 40000; }

// Names of pictures: "primary_Ski", and "queue" for the picture icon_queue.
std::string GetZoneIconName(parkObjIdEnum zoneId);
// Gives "ceiling" for a property without an entry, whereas the function before it gives an empty
// text for such a zone.
std::string GetPropertyIconName(PropertyIdEnum propertyId);
