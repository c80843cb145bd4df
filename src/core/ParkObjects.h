#pragma once

#include "core/GuestBehaviorEnum.h"
#include "core/ParkIds.h"
#include "engine/Enum.h"

#include <vector>

class JsonNode;
enum class GuestIdEnum : int;

// The tab of the upgrade window that sells a device.
NAMED_ENUM(DeviceTab, Nowhere, Food, Ski, Entrance, Fun)

// Who pays there on a visit: nobody, everybody, or whoever chooses it among those that are used alike. Guests take One that
// is open, Some in a row, or look at a few that have something OnShow, a sculpture.
NAMED_ENUM(Use, Nobody, Everybody, One, Some, OnShow)

// What a zone, building or device is, whatever its level: a row of park_object_config. Whoever wants to know reads it
// here, so that a new one needs one row. tools/prices reads the same rows. There `is` says in words what it is.
struct ParkObjectKind
{
    parkObjIdEnum id = parkObjIdEnum::None;
    DeviceTab tab = DeviceTab::Nowhere;
    std::vector<GuestIdEnum> fans;                      // kinds of guests that pay more there
    GuestBehaviorEnum opens = GuestBehaviorEnum::None;  // what guests come for once it is open
    std::vector<GuestBehaviorEnum> visits;              // while they do which of these they pay there
    Use use = Use::Nobody;
    float times = 1;                                    // that each of them pays
    bool keepsCoins = false;                            // until somebody collects them
    PropertyIdEnum price = PropertyIdEnum::SellPrice;

    // The income a minute that players see is a yardstick, rounder than what guests do.
    Use counted = Use::Nobody;                          // as `use` unless the row says otherwise
    float weight = 1;

    void ReadJson(const JsonNode& row);
};

void ReadParkObjects();                                 // with the other tables, see MainConfigMgr
const std::vector<ParkObjectKind>& GetParkObjectKinds();
const ParkObjectKind* FindParkObjectKind(parkObjIdEnum id);     // none when it has no row
const ParkObjectKind* FindWhatOpens(GuestBehaviorEnum visit);   // none when it is not drawn for the itineraries
bool ShouldStoreCoin(parkObjIdEnum id);                 // instead of paying at once
