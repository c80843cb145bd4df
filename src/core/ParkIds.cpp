/*
 * Turns the number of a zone or a property into the word that names its picture, by looking it up
 * in a fixed table. Both functions return their own copy of the text and change nothing. They
 * differ in what an id without an entry gives.
 */
#include "core/ParkIds.h"

#include <map>

std::string GetZoneIconName(parkObjIdEnum zoneId)
{
    using enum parkObjIdEnum;
    // Built once, on the first call. MaterialGatherZone has no entry, so it gives an empty text
    // just as None does.
    static const std::map<parkObjIdEnum, std::string> Names = {
        {InitZone, "ticket"}, {SkiLowZone, "primary_Ski"}, {SkiHighZone, "senior_Ski"}, {FoodZone, "catering"},
        {PlayZone, "video_games"}, {ShoppingZone, "shopping"}, {SnowSculptureZone, "sculpture1"},
        {PlaySnowZone, "Snowmen"},
    };
    auto found = Names.find(zoneId);
    return found == Names.end() ? "" : found->second;
}

std::string GetPropertyIconName(PropertyIdEnum propertyId)
{
    using enum PropertyIdEnum;
    // Properties of one sort share a word. The words, blanks included, must fit the icon_ keys in
    // Pictures.cpp: "cable car_speed" is found there as "icon_cable car_speed".
    static const std::map<PropertyIdEnum, std::string> Names = {
        {LineDuration, "queue_speed"}, {LeaseDuration, "queue_speed"}, {PublicGenGuestSpeed, "queue_speed"},
        {CommonUseDuration, "queue_speed"},
        {LineNum, "queue"}, {LeaseLineNum, "queue"},
        {ParkContainNum, "number"}, {SnowSculptureGuestNum, "number"}, {PlaySnowZoneSkiRingNum, "number"},
        {PublicParkContainGuestNum, "number"},
        {BeltSpeed, "conveyor_speed"}, {BeltGuestNum, "conveyor"},
        {BeltGuestUnitPrice, "unit_price"}, {CableGuestUnitPrice, "unit_price"},
        {SnowSculptureTickedPrice, "unit_price"}, {PlaySnowZonePrice, "unit_price"},
        {TicketPriceIncreasePercent, "unit_price"}, {SellPrice, "unit_price"},
        {IncreaseLeasePrice, "unit_price"},
        {OfflineProfitMultiple, "unit_price"}, {OfflineProfitAdMultiple, "unit_price"},
        {ZoneProvideTicketPrice, "unit_price"}, {PublicTicketPrice, "unit_price"}, {PublicLeasePrice, "unit_price"},
        {BeltGuestMaxStoreCoin, "storage"}, {CableMaxStoreCoin, "storage"}, {SnowSculptureStoreCoin, "storage"},
        {MaxStoreCoin, "storage"}, {MaxStorePraiseValue, "storage"}, {DeviceNum, "storage"},
        {OfflineProfitUpperLimit, "storage"},
        {CableCarSpeed, "cable car_speed"}, {CableNum, "cable_car"},
        {NeedExp, "prompt"}, {EnoughExp, "prompt2"}, {GetExp, "experience"},
    };
    auto found = Names.find(propertyId);
    // MascotMaxClickCount has no entry, for example, and so gets the "ceiling" picture.
    return found == Names.end() ? "ceiling" : found->second;
}
