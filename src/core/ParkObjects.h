#pragma once

#include "core/GuestBehaviorEnum.h"
#include "core/ParkIds.h"
#include "engine/Enum.h"

#include <vector>

class JsonNode;
enum class GuestIdEnum : int;

// The tab of the upgrade window that sells a device.
NAMED_ENUM(DeviceTab, Nowhere, Food, Ski, Entrance, Fun)

// Who pays there on a visit: Nobody, Everybody, or the guests who choose it among the open places that are used alike.
// They choose One, use Some in a row, or look at a few that have a sculpture OnShow.
NAMED_ENUM(Use, Nobody, Everybody, One, Some, OnShow)

// What a zone, building or device is, whatever its level: a row of park_object_config. All code reads it here, so a new
// object needs only one row. tools/prices reads the same rows. The `is` of a row describes the object in words.
struct ParkObjectKind
{
    parkObjIdEnum id = parkObjIdEnum::None;
    DeviceTab tab = DeviceTab::Nowhere;
    std::vector<GuestIdEnum> fans;                      // kinds of guests that pay more there
    GuestBehaviorEnum opens = GuestBehaviorEnum::None;  // what guests come for once it is open
    std::vector<GuestBehaviorEnum> visits;              // guests pay there during these
    Use use = Use::Nobody;
    float times = 1;                                    // how often each of them pays
    bool keepsCoins = false;                            // they wait until the player collects them
    PropertyIdEnum price = PropertyIdEnum::SellPrice;

    // The next two are for the income per minute that players see: a yardstick, simpler than what guests really do.
    Use counted = Use::Nobody;                          // the same as `use` unless the row says otherwise
    float weight = 1;

    void ReadJson(const JsonNode& row);
};

void ReadParkObjects();                                 // with the other tables, see MainConfigMgr
const std::vector<ParkObjectKind>& GetParkObjectKinds();
const ParkObjectKind* FindParkObjectKind(parkObjIdEnum id);     // none when it has no row
const ParkObjectKind* FindWhatOpens(GuestBehaviorEnum visit);   // none for visits that are not drawn at random
bool ShouldStoreCoin(parkObjIdEnum id);                 // its coins wait to be collected
