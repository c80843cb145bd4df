/*
 * Computes the value of a property from present levels and tables, and announces changes. Each
 * request ends in Find, which picks the calculation by the property: a sum over the park, or the
 * value of one building, device or zone. An empty result means that the object has no such
 * property, while 0 means that it has it but gives nothing now. After Init, events about upgrades
 * and unlocks are turned into propertyChangeEvent; since no value is stored, listeners can simply
 * ask again.
 */
#include "state/GamePropertyMgr.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/EventMgr.h"
#include "core/ZoneConfigMgr.h"
#include "state/BuildingDataHandler.h"
#include "state/DeviceDataHandler.h"
#include "state/ZoneDataHandler.h"

#include <algorithm>
#include <cmath>

using enum PropertyIdEnum;

namespace {

std::optional<double> OfBuilding(parkObjIdEnum id, PropertyIdEnum property)
{
    const BuildingConfig* building =
        First(BuildingConfigMgr::instance->GetBuildingConfigs(), &BuildingConfig::buildingId, id);
    // Empty rather than 0, so that the BigNumber getter can tell a property that does not belong
    // here from one of a locked building.
    if (!building || !std::ranges::count(building->canUpgradeProperty, property))
        return std::nullopt;
    if (!BuildingDataHandler::instance->IsBuildingUnlock(id))
        return 0;
    int level = BuildingDataHandler::instance->GetBuildingPropertyLevel(id, property);
    const BuildingUpgradeConfig* row = BuildingConfigMgr::instance->GetBuildingUpgradeConfig(property, level);
    // The row holds what the level adds to the base, not the total: base 10 and value1 5 give 15.
    // Without a row for the level, the base alone counts.
    return building->GetBasePropertyValue(property) + (row ? row->value1 : 0);
}

// Some properties of a device begin at a later level.
std::optional<double> OfDevice(parkObjIdEnum id, PropertyIdEnum property)
{
    auto& devices = DeviceConfigMgr::instance->GetAllDeviceMapAfterHandler();
    auto levels = devices.find(id);
    // The device has the property if at least one of its levels does, even when its present level
    // does not.
    if (levels == devices.end()
        || std::ranges::none_of(levels->second, [&](auto level) { return level->GetPropertyValue(property); }))
        return std::nullopt;
    DeviceDTO device = DeviceDataHandler::instance->GetUsingDeviceData(id);
    const double* value = device.isUnlock ? device.deviceConfig->GetPropertyValue(property) : nullptr;
    // A locked device, or one whose level does not have the property yet, gives 0 and not an empty
    // result.
    return value ? *value : 0;
}

double OfZone(const ZoneConfig& zone)
{
    return ZoneDataHandler::instance->IsZoneUnlock(zone.id) ? zone.ticketPriceIncrease : 0;
}

// For the whole park. The open zones add up to the ticket price, and some devices raise it by a percentage.
double TicketFactor()
{
    double factor = 1;
    // The percentages multiply: devices with 10 and 20 give 1.1 * 1.2 = 1.32, not 1.3. A device
    // without the property contributes a factor of 1.
    for (auto& [id, levels] : DeviceConfigMgr::instance->GetAllDeviceMapAfterHandler())
        factor *= 1 + OfDevice(id, TicketPriceIncreasePercent).value_or(0) / 100;
    return factor;
}

double OfOpenZones()
{
    double price = 0;
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
        price += OfZone(zone);
    return price;
}

double TicketPrice() { return OfOpenZones() * TicketFactor(); }

double Capacity()
{
    double guests = 0;
    for (const BuildingConfig& building : BuildingConfigMgr::instance->GetBuildingConfigs())
        guests += OfBuilding(building.buildingId, ParkContainNum).value_or(0);
    return guests;
}

double LeasePrice()
{
    double price = 0;
    for (auto& [id, levels] : DeviceConfigMgr::instance->GetAllDeviceMapAfterHandler())
        price += OfDevice(id, IncreaseLeasePrice).value_or(0);
    return price;
}

void TellChange(parkObjIdEnum object, PropertyIdEnum property)
{
    // A property that feeds a value of the whole park raises two events: first one for the park,
    // under the object None, then its own.
    if (PropertyIdEnum fed = GamePropertyMgr::PublicPropertyOf(property); fed != None)
        EventMgr::propertyChangeEvent.Raise(parkObjIdEnum::None, fed);
    EventMgr::propertyChangeEvent.Raise(object, property);
}

}

void GamePropertyMgr::Init()
{
    End();                                              // removes the listeners of an earlier Init
    EventMgr::buildingUpgrade.Add(*this, TellChange);
    EventMgr::buildingUnlock.Add(*this, [](parkObjIdEnum id) {
        // An unlock takes all properties of the building from 0 to their values at once, so each
        // one is announced.
        if (const BuildingConfig* building = BuildingConfigMgr::instance->GetBuildingConfig(id))
            for (PropertyIdEnum property : building->canUpgradeProperty)
                TellChange(id, property);
    });
    EventMgr::deviceUpgradeEvent.Add(*this, [](parkObjIdEnum id) {     // raised when a device is unlocked, too
        if (const DeviceConfig* device = DeviceDataHandler::instance->GetConfigByDeviceId(id))
            for (PropertyIdEnum property : device->GetAllPropertyType())
                TellChange(id, property);
    });
    EventMgr::designerZoneUnlock.Add(*this, [](parkObjIdEnum id) { TellChange(id, ZoneProvideTicketPrice); });
}

// Has to agree with what TicketPrice, Capacity and LeasePrice add up. If one of them reads a
// further property that has no case here, its changes are not announced for the whole park.
PropertyIdEnum GamePropertyMgr::PublicPropertyOf(PropertyIdEnum property)
{
    switch (property) {
    case ZoneProvideTicketPrice:
    case TicketPriceIncreasePercent: return PublicTicketPrice;
    case ParkContainNum: return PublicParkContainGuestNum;
    case IncreaseLeasePrice: return PublicLeasePrice;
    default: return None;
    }
}

std::optional<double> GamePropertyMgr::Find(parkObjIdEnum object, PropertyIdEnum property) const
{
    std::optional<double> value;
    // Values of the whole park are tested first and ignore the object.
    if (property == PublicTicketPrice)
        value = TicketPrice();
    else if (property == PublicParkContainGuestNum)
        value = Capacity();
    else if (property == PublicLeasePrice)
        value = LeasePrice();
    else if (IsBuildingProperty(property))
        value = OfBuilding(object, property);
    else if (IsDeviceProperty(property))
        value = OfDevice(object, property);
    else if (const ZoneConfig* zone = ZoneConfigMgr::instance->GetZoneConfigById(object);
             zone && property == ZoneProvideTicketPrice)
        value = OfZone(*zone);
    return value;
}

float GamePropertyMgr::TryGetPropertyValue(parkObjIdEnum object, PropertyIdEnum property, float defaultValue) const
{
    float value = float(Find(object, property).value_or(0));
    return value == 0 ? defaultValue : value;
}

int GamePropertyMgr::TryGetPropertyValue(parkObjIdEnum object, PropertyIdEnum property, int defaultValue) const
{
    // The fraction is cut off before the comparison, so 0.7 becomes 0 and the default is returned.
    int value = int(Find(object, property).value_or(0));
    return value == 0 ? defaultValue : value;
}

BigNumber GamePropertyMgr::TryGetPropertyValue(
    parkObjIdEnum object, PropertyIdEnum property, BigNumber defaultValue) const
{
    std::optional<double> value = Find(object, property);
    // A value of 0 is passed on as 0 here; only an empty result brings the default.
    return value ? BigNumber(*value) : defaultValue;
}

int GamePropertyMgr::GetEveryMinuteGuestNum() const
{
    return TryGetPropertyValue(parkObjIdEnum::Mascot, PublicGenGuestSpeed, 0);
}

int GamePropertyMgr::GetParkMaxGuestNum() const
{
    // While no open building provides room the answer is 1, not 0.
    return TryGetPropertyValue(parkObjIdEnum::None, PublicParkContainGuestNum, 1);
}

int GamePropertyMgr::GetTicketPrice() const
{
    return TryGetPropertyValue(parkObjIdEnum::None, PublicTicketPrice, 0);
}

// The difference between two prices as they are shown, in whole coins. Rounded by itself, the increase could be one coin less.
BigNumber GamePropertyMgr::GetTicketPriceIncrease(const ZoneConfig& zone) const
{
    // Taking out the zone's own share, which is 0 while it is closed, gives the same starting
    // point before and after it opens.
    double others = OfOpenZones() - OfZone(zone), factor = TicketFactor();
    // With others 10, an increase of 5 and a factor of 1.15, this is floor(17.25) - floor(11.5) =
    // 17 - 11 = 6, whereas 5 * 1.15 = 5.75 alone would be cut to 5.
    return std::floor((others + zone.ticketPriceIncrease) * factor) - std::floor(others * factor);
}
