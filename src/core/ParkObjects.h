#pragma once

#include "core/ParkIds.h"

#include <vector>

enum class GuestIdEnum : int;

// The tab of the upgrade window that sells a device.
enum class DeviceTab { Nowhere, Food, Ski, Entrance, Fun };

// How much of its price a guest leaves there on average: nothing, all, half, or the price of one that is open among
// those for the same guests.
enum class IncomeShare { Nothing, Whole, Half, OneOpen };

// What a zone, building or device is, whatever its level. Whoever wants to know reads it here, so a new one needs one row.
struct ParkObjectKind
{
    parkObjIdEnum id;
    DeviceTab tab = DeviceTab::Nowhere;
    std::vector<GuestIdEnum> fans = {};                 // kinds of guests that pay more there
    IncomeShare share = IncomeShare::Nothing;
    float factor = 1;                                   // of the share
    bool keepsCoins = false;                            // until somebody collects them
    PropertyIdEnum price = PropertyIdEnum::SellPrice;
};

const std::vector<ParkObjectKind>& GetParkObjectKinds();
const ParkObjectKind* FindParkObjectKind(parkObjIdEnum id);     // none when it has no row
bool ShouldStoreCoin(parkObjIdEnum id);                 // instead of paying at once
