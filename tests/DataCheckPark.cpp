// Rules for the park: the first minutes, zones, buildings and devices.

#include "DataCheck.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/EvaluationSystemConfigMgr.h"
#include "core/MainTaskConfigMgr.h"
#include "core/ParkObjects.h"
#include "core/ShopConfigMgr.h"
#include "core/SnowSculptureConfigMgr.h"
#include "core/ZoneConfigMgr.h"
#include "walkers/ParkMap.h"

#include <cmath>
#include <map>
#include <set>

namespace {

using enum parkObjIdEnum;
using Property = PropertyIdEnum;
using Devices = std::set<parkObjIdEnum>;

const std::vector<ZoneConfig>& Zones() { return ZoneConfigMgr::instance->GetAllConfigs(); }
const std::vector<BuildingConfig>& Buildings() { return BuildingConfigMgr::instance->GetBuildingConfigs(); }
// The rows of each device, one for each level. The checks below take row i as level i + 1, which
// DevicesCanBeRaised confirms.
const std::map<parkObjIdEnum, DeviceConfigMgr::Group>& DeviceGroups()
{
    return DeviceConfigMgr::instance->GetAllDeviceMapAfterHandler();
}

// Reads through the pointer at once, as Device does, so both want an id that has a row.
const ZoneConfig& Zone(parkObjIdEnum id) { return *ZoneConfigMgr::instance->GetZoneConfigById(id); }
const DeviceConfig& Device(parkObjIdEnum id, int level = 1)
{
    return *DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(id, level);
}
// The value of a property at a level: the building's own and what the level adds.
double ValueAt(PropertyIdEnum id, size_t level)
{
    // The values of earlier levels are not added up: with a base of 2 and levels adding 1 and 3,
    // level 2 is worth 5, not 6. Levels count from 1, and at() throws for one that does not exist.
    double own = 0;
    for (const BuildingConfig& building : Buildings())
        own += building.GetBasePropertyValue(id);
    return own + Levels(id).at(level - 1)->value1;
}

double TopValue(PropertyIdEnum id) { return ValueAt(id, Levels(id).size()); }

// The experience gained by opening a zone and buying nothing else in it: the first level of each
// property of its buildings, plus the first level of the devices that come free. A device that has
// to be bought is left out.
int ExpOfOpening(const ZoneConfig& zone)
{
    int exp = 0;
    for (parkObjIdEnum building : zone.containBuilding)
        for (PropertyIdEnum property : BuildingConfigMgr::instance->GetBuildingConfig(building)->canUpgradeProperty)
            exp += Levels(property).at(0)->getExp;
    for (parkObjIdEnum device : zone.containDevices)
        if (Device(device).IsDefaultUnlock())
            exp += Device(device).getExp;
    return exp;
}

// Follows the opening moves, from what is free to the slope, the belt and more seats, and checks
// that each can be had with the coins and experience named in its message.
void FirstMinutes(Faults& must)
{
    must(ExpOfOpening(Zone(InitZone)) == 0, "what opens at the start gives experience");
    // The belt is added by hand because it does not come free, so ExpOfOpening skips it. A sum of
    // 21 passes and 22 does not; 22 is also the most that the next level of seats may need below.
    must(ExpOfOpening(Zone(SkiLowZone)) + Device(DeviceBelt1).getExp < 22,
        "slope and belt alone start the next tutorial");

    const ZoneConfig& slope = Zone(SkiLowZone);
    must(!slope.IsDefaultUnlock() && slope.GetUnlockExp() == 0 && slope.unlockCost[0].num <= 30,
        "the first slope cannot be bought with 30 coins");
    const DeviceConfig& belt = Device(DeviceBelt1);
    must(!belt.IsDefaultUnlock() && belt.GetUnlockExp() == 0 && belt.GetUnlockCoin() <= 168,
        "the belt cannot be bought with 168 coins");
    // Index 1 is level 2. Level 1 comes with the zone, as ExpOfOpening counts it.
    const BuildingUpgradeConfig& seats = *Levels(Property::BeltGuestNum).at(1);
    must(seats.needExp <= 22 && seats.spend[0].num <= 200,
        "more seats cannot be bought with 22 experience and 200 coins");

    int guests = 0;
    for (auto& reward : EvaluationSystemConfigMgr::instance->GetEvaluationRewardDictionaryByLevel(1))
        guests += reward.kind == EvaluationRewardEnum::NewGuest;
    must(guests >= 2, "the first rating brings ", guests, " kinds of guests");
    must(Zone(SnowSculptureZone).GetUnlockExp() >= 202, "sculptures open before the hunt that wins them");
}

void ZonesOpenInOrder(Faults& must)
{
    must(Zones().size() == 8 && Zones()[0].id == InitZone, "the entrance comes first of 8");
    must(Zones()[0].IsDefaultUnlock() && Zones()[0].unlockCost.size() == 1 && Zones()[0].unlockCost[0].num == 0,
        "the entrance costs something");
    // Starting at -1 lets the first slope open at 0 experience, as FirstMinutes demands; each zone
    // after it must ask for more than the last. The entrance takes no part in the comparison.
    BigNumber before = -1;
    for (const ZoneConfig& zone : Zones()) {
        must(zone.ticketPriceIncrease > 0, NameOf(zone.id), " adds nothing to the ticket");
        if (zone.id == InitZone)
            continue;
        must(zone.unlockCondition.size() == 1 && zone.unlockCondition[0].kind == ParkUnlockCondition::ExpNum,
            NameOf(zone.id), " asks more than experience");
        must(zone.GetUnlockExp() > before, NameOf(zone.id), " stands after one that opens later");
        before = zone.GetUnlockExp();
    }
}

void EverythingHasItsZone(Faults& must)
{
    // The buildings and the free devices of a zone must match this table exactly. The list of
    // devices is a minimum: a zone may hold more, but one that is not listed as free must not be
    // unlocked by default.
    struct { parkObjIdEnum zone; std::set<parkObjIdEnum> buildings; Devices devices; Devices free;
    } expected[] = {
        {InitZone, {BuildingTicket, BuildingLease, BuildingDressing},
            {Mascot, MailBox, LeaseSkiEQ, VendingMachine1, VendingMachine2, PiggyBank},
            {Mascot, MailBox, LeaseSkiEQ, VendingMachine1, PiggyBank}},
        {SkiLowZone, {BuildingSkiLowBelt}, {DeviceBelt1}, {}},
        {SkiHighZone, {BuildingSkiHigh}, {DeviceCableCar}, {}},
        {FoodZone, {},
            {FoodTable1, FoodTable2, FoodTable3, FoodTable4, FoodTable5, FoodTable6, BarTable, WestFoodShop,
                ChineseFoodShop, DrinkShop, DessertsShop},
            {FoodTable5, FoodTable6, WestFoodShop}},
        {PlayZone, {}, {PlayZoneGameMachine1, PlayZoneGameMachine2, PlayZoneGameMachine3, PlayZoneGameMachine4},
            {PlayZoneGameMachine1}},
        {ShoppingZone, {}, {ShopShelves, GiftPile, OrderCart, HuntTent}, {ShopShelves}},
        {SnowSculptureZone, {BuildingSnowSculpture},
            {SnowSculptureBase1, SnowSculptureBase2, SnowSculptureBase3, SnowSculptureBase4, SnowSculptureBase5},
            {SnowSculptureBase1}},
        {PlaySnowZone, {BuildingWaiterRestRoom},
            {SkiRing, Slide, Swing, RockingHorse1, RockingHorse2, RockingHorse3, RockingHorse4}, {RockingHorse1}},
    };
    size_t devices = 0;
    for (auto& [id, buildings, contained, free] : expected) {
        const ZoneConfig& zone = Zone(id);
        must(std::set(zone.containBuilding.begin(), zone.containBuilding.end()) == buildings, NameOf(id),
            " has other buildings");
        Devices own(zone.containDevices.begin(), zone.containDevices.end());
        // The algorithm wants both ranges sorted alike, which the sets see to.
        must(std::ranges::includes(own, contained), NameOf(id), " has lost a device");
        devices += own.size();
        for (parkObjIdEnum device : own) {
            must(Device(device).IsDefaultUnlock() == free.contains(device), NameOf(device),
                free.contains(device) ? " must come" : " must not come", " free with its zone");
            // The zone must not just be among the conditions but stand first. The pointer is
            // tested before it is read, so a device without such a condition is a fault.
            const BigNumber* needed = ConditionValue(Device(device).unlockCondition, ParkUnlockCondition::ZoneUnlock);
            must(needed && *needed == int(id)
                    && Device(device).unlockCondition[0].kind == ParkUnlockCondition::ZoneUnlock,
                NameOf(device), " does not ask for its zone first");
        }
        // Buildings of the entrance are open from the start, the others must ask for their own
        // zone. Either way there must be exactly one condition.
        for (parkObjIdEnum building : buildings) {
            const BuildingConfig& row = *BuildingConfigMgr::instance->GetBuildingConfig(building);
            const BigNumber* needed = ConditionValue(row.unlockCondition, ParkUnlockCondition::ZoneUnlock);
            must(row.unlockCondition.size() == 1
                    && (id == InitZone ? row.IsDefaultUnlock() : needed && *needed == int(id)),
                NameOf(building), " does not open with its zone");
        }
    }
    // A device in no zone makes the count too small, and one listed in two zones makes it too
    // large.
    must(devices == DeviceGroups().size(), "there are devices in no zone");
}

void WhatStandsThereHasLevels(Faults& must)
{
    // Things on the map that are no devices pass at once, as they need no levels of this kind.
    for (const MapThing& thing : ParkMap::Get().objects)
        must(!IsDevice(parkObjIdEnum(thing.object)) || DeviceGroups().contains(parkObjIdEnum(thing.object)),
            thing.object, " stands on the map and has no levels: run tools/prices");
}

void BuildingsCanBeRaised(Faults& must)
{
    // Gathers the properties of all buildings; insert reports one that is there already. This
    // matters beyond this check, because ValueAt adds up the base values of all buildings and
    // would mix those of two owners.
    std::set<PropertyIdEnum> all;
    for (const BuildingConfig& building : Buildings()) {
        auto& own = building.canUpgradeProperty;
        must(own.size() >= 1 && own.size() <= 4, NameOf(building.buildingId), " has ", own.size(), " properties");
        for (PropertyIdEnum property : own) {
            must(all.insert(property).second, NameOf(property), " belongs to two buildings");
            must(BuildingConfigMgr::instance->GetBuildingUpgradeDescConfig(property), NameOf(property),
                " has no description");
        }
        for (PropertyIdEnum property : building.displayProperty)
            must(std::ranges::count(own, property), NameOf(property), " is shown but cannot be raised");
        for (const PropertyValue& property : building.baseProperty)
            must(std::ranges::count(own, property.id), NameOf(property.id), " has a value but cannot be raised");
    }
    must(all.contains(Property::BeltGuestNum), "the seats of the belt cannot be raised");

    // These four may come to 0 or less at a level; a property outside this set must stay above 0.
    const std::set<PropertyIdEnum> prices = {Property::BeltGuestUnitPrice, Property::CableGuestUnitPrice,
        Property::SnowSculptureTickedPrice, Property::PlaySnowZonePrice};
    for (PropertyIdEnum property : all) {
        auto levels = Levels(property);
        for (size_t level = 1; level <= levels.size(); level++) {
            const BuildingUpgradeConfig& row = *levels[level - 1];
            must(row.level == int(level), "building_upgrade_config ", row.id, " is level ", row.level, " in place ",
                level);
            must(ValueAt(property, level) > 0 || prices.contains(property), NameOf(property), " is nothing at level ",
                level);
            // A value may fall as well as rise, but two neighbouring levels must differ.
            must(level == 1 || ValueAt(property, level) != ValueAt(property, level - 1), NameOf(property), " level ",
                level, " changes nothing");
            must(row.upgradeDescValue.find_first_of("+-") == row.upgradeDescValue.npos, "building_upgrade_config ",
                row.id, ": the window adds the sign");
        }
    }
    // Level 1 must give one line, level 2 two and level 3 three; a fourth level fails.
    for (size_t level = 1; level <= Levels(Property::LineNum).size(); level++)
        must(ValueAt(Property::LineNum, level) == double(level) && level <= 3, "ticket lines at level ", level);
    must(TopValue(Property::LeaseLineNum) <= 4 && TopValue(Property::BeltGuestNum) <= 12
            && TopValue(Property::CableNum) <= 10,
        "more lines or seats than the map has");
}

void BuildingsHaveTheirLooks(Faults& must)
{
    auto rows = ReadTable<BuildingPhaseConfig>("building_phase_config");
    for (const BuildingConfig& building : Buildings()) {
        auto phases = All(rows, &BuildingPhaseConfig::buildingId,
            building.buildingId);
        must(!phases.empty(), NameOf(building.buildingId), " has no looks");
        // The phases must lie in the table in the order 1, 2, 3 and so on, and the first one sets
        // the number of pictures for the rest.
        for (size_t i = 0; i < phases.size(); i++) {
            must(phases[i]->phase == int(i) + 1 && phases[i]->needStar == 5, NameOf(building.buildingId), " phase ",
                phases[i]->phase);
            must(phases[i]->img.size() == phases[0]->img.size(), NameOf(building.buildingId), " phase ",
                phases[i]->phase, " has another number of pictures");
        }
    }
}

// Goes through each device level by level, with the first level as the measure for pictures and
// properties. Devices that need a certain number of levels and the pictures of the shelves follow
// at the end.
void DevicesCanBeRaised(Faults& must)
{
    for (auto& [device, levels] : DeviceGroups()) {
        const DeviceConfig& first = *levels[0];
        for (size_t i = 0; i < levels.size(); i++) {
            const DeviceConfig& row = *levels[i];
            auto where = "device_config " + std::to_string(row.id);
            must(row.level == int(i) + 1, where, " is level ", row.level, " in place ", i + 1);
            // Level 1 is exempt because it has to ask for its zone, as EverythingHasItsZone
            // checks.
            must(i == 0
                    || (row.unlockCondition.size() == 1 && row.unlockCondition[0].kind == ParkUnlockCondition::ExpNum),
                where, " asks more than experience");
            must(row.imgInScene.size() == first.imgInScene.size(), where, " has another number of pictures");
            must(!row.upgradeDesc.empty(), where, " has nothing to say in the window");
            for (const DeviceUpgradeLine& line : row.upgradeDesc)
                must(DeviceConfigMgr::instance->GetDescUpgradeDescConfigById(line.descId), where, ": no description ",
                    line.descId);
            // A later level may add properties, but not drop one that the first level has.
            for (const PropertyValue& property : first.baseProperty)
                must(row.GetPropertyValue(property.id), where, " loses ", NameOf(property.id));
            for (const PropertyValue& property : row.baseProperty) {
                // A number equal to its truncated self is whole: 4 passes, 4.5 does not. This is
                // asked of two properties here; the taps of the mascot are held to multiples of 5,
                // so 15 passes and 12 fails.
                bool whole = property.value == std::trunc(property.value);
                must(property.value != 0, where, ": ", NameOf(property.id), " is 0");
                must(whole || (property.id != Property::CommonUseDuration && property.id != Property::DeviceNum), where,
                    ": ", NameOf(property.id), " is no whole number");
                must(property.id != Property::MascotMaxClickCount || std::fmod(property.value, 5) == 0, where,
                    ": taps come in fives");
                must(property.id != Property::MaxStorePraiseValue || property.value >= 10, where,
                    ": the mailbox is too small");
            }
        }
    }
    // These counts are exact, neither more nor fewer. The nine levels of the shelves are read one
    // by one at the end of this function.
    for (auto [device, count] :
        std::map<parkObjIdEnum, size_t>{{LeaseSkiEQ, 8}, {ShopShelves, 9}, {FoodTable5, 1}, {FoodTable6, 1}})
        must(DeviceGroups().at(device).size() == count, NameOf(device), " needs ", count, " levels");
    for (auto& [device, levels] : DeviceGroups())
        must(FindParkObjectKind(device), NameOf(device), " has no row in park_object_config.json");
    for (parkObjIdEnum base :
        {SnowSculptureBase1, SnowSculptureBase2, SnowSculptureBase3, SnowSculptureBase4, SnowSculptureBase5})
        must(DeviceGroups().at(base).size() <= 4, NameOf(base), " has more than 4 levels");

    // Shelves are added one after another; the picture of a missing one is called null.
    const int shelves[] = {1, 2, 3, 4, 5, 5, 5, 5, 5}, pictures[] = {1, 2, 4, 6, 8};
    // Shelves and pictures differ in number: level 3 has 3 shelves and 4 pictures. From level 5 on
    // both stay the same, so the index into pictures is capped and level 7 needs 5 shelves and 8
    // pictures.
    for (int level = 1; level <= 9; level++) {
        const DeviceConfig& row = Device(ShopShelves, level);
        must(*row.GetPropertyValue(Property::DeviceNum) == shelves[level - 1], "shelves at level ", level);
        auto shown = std::ranges::count_if(row.imgInScene, [](auto& name) { return name != "null"; });
        must(shown == pictures[std::min(level, 5) - 1], shown, " pictures of shelves at level ", level);
    }
}

// Once the shop is open, VIP and the manager multiply every payment by 4.
void CoinStoresAreLarge(Faults& must)
{
    BigNumber shop = ShopConfigMgr::instance->GetShopUnlockExp();
    struct { PropertyIdEnum store, price; parkObjIdEnum zone; } buildings[] = {
        {Property::BeltGuestMaxStoreCoin, Property::BeltGuestUnitPrice, SkiLowZone},
        {Property::CableMaxStoreCoin, Property::CableGuestUnitPrice, SkiHighZone},
        {Property::SnowSculptureStoreCoin, Property::SnowSculptureTickedPrice, SnowSculptureZone},
    };
    // With a price of 10 at the top, 60 payments of 4 times the price need a store of 2400. At
    // level 1 a store of 600 is enough if the zone opens before the shop, otherwise 2400 is needed
    // there too.
    for (auto& [store, price, zone] : buildings) {
        must(TopValue(store) >= 60 * 4 * TopValue(price), NameOf(store), " is too small at the top");
        int factor = Zone(zone).GetUnlockExp() >= shop ? 4 : 1;
        must(ValueAt(store, 1) >= 60 * factor * ValueAt(price, 1), NameOf(store), " is too small at first");
    }
    for (auto& [device, levels] : DeviceGroups()) {
        if (!ShouldStoreCoin(device))
            continue;
        for (const DeviceConfig* row : levels) {
            // The last level gets the factor 4 whatever experience it needs, since a player may
            // still use it once the shop is open.
            int factor = row->GetUnlockExp() >= shop || row == levels.back() ? 4 : 1;
            // Both pointers are tested before they are read, so a device that should store coins
            // but lacks a store or a price is a fault.
            const double *store = row->GetPropertyValue(Property::MaxStoreCoin),
                         *price = row->GetPropertyValue(Property::SellPrice);
            must(store && price && *store >= 60 * factor * *price, "device_config ", row->id,
                ": the coin store is too small");
        }
    }
}

// A single gain of more than this is refused. Rewards in minutes of income are checked in Economy.cpp.
void PayoutsFit(Faults& must)
{
    const double Most = 100000000;
    for (auto& task : MainTaskConfigMgr::instance->GetAllConfigs())
        must(task.rewards[0].num <= Most, "main_task_config ", task.id);
    // The two factors make 4.8 together, so a store may hold at most about 20.8 million coins
    // before its payout goes over the limit.
    for (PropertyIdEnum store :
        {Property::BeltGuestMaxStoreCoin, Property::CableMaxStoreCoin, Property::SnowSculptureStoreCoin})
        must(TopValue(store) * 4 * 1.2 <= Most, NameOf(store), " holds too much");  // boost and praise
    // Looks at the last level alone; a device without a coin store gives null and is passed over.
    for (auto& [device, levels] : DeviceGroups())
        if (const double* store = levels.back()->GetPropertyValue(Property::MaxStoreCoin))
            must(*store * 4 * 1.2 <= Most, NameOf(device), " holds too much");
    for (auto& rating : EvaluationSystemConfigMgr::instance->GetAllEvaluationSystemConfigs())
        for (auto& reward : rating.reward)
            must(reward.value <= Most, "evaluation_system_config ", rating.level);
    for (auto& sculpture : SnowSculptureConfigMgr::instance->GetAllSnowSculptureConfigs())
        must(sculpture.getItemsAfterResolve[0].num <= Most, "snow_sculpture_config ", sculpture.id);
}

}

// Pairs the sentence that names a rule with the function that checks it. The functions are hidden
// in the unnamed namespace, so a new one takes part when it gets a row here.
const std::vector<Rule> ParkRules = {
    {"no single payout is larger than the store of items takes", PayoutsFit},
    {"the first tutorials can be played with what they give", FirstMinutes},
    {"zones open one after another by experience", ZonesOpenInOrder},
    {"every building and device stands in its zone and opens with it", EverythingHasItsZone},
    {"every device on the map has levels", WhatStandsThereHasLevels},
    {"every level of a building can be bought and changes something", BuildingsCanBeRaised},
    {"every phase of a building has its look", BuildingsHaveTheirLooks},
    {"every level of a device can be bought and is described", DevicesCanBeRaised},
    {"coin stores hold 60 payments", CoinStoresAreLarge},
};
