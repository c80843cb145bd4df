#pragma once

#include "core/BigNumber.h"
#include "core/ParkIds.h"
#include "engine/Enum.h"
#include "state/DataHandlerCallResult.h"

#include <functional>
#include <optional>
#include <vector>

// What the player can do about an object, and what is missing.
NAMED_ENUM(ParkObjStateEnum,
    HasBoughtNotUsing, Using, CanBuy, InsufficientExp, InsufficientCoin, NotUnlock, TargetDeviceNotUnlock, MaxLevel)

// Something in the park that the player's experience allows to buy, whatever it costs: a zone, a property of a
// building, or a level of a device.
struct Purchase
{
    parkObjIdEnum object;
    PropertyIdEnum property;                            // of a building, else none
    int level;                                          // that it brings
    BigNumber price;
    std::function<DataHandlerCallResult()> buy;

    static std::vector<Purchase> All();
    static std::optional<Purchase> WantedByTask();      // what the current task asks for, if it is a purchase

    // What people buy with their coins: what costs least, but for a new zone they pay more. Who follows the tasks buys
    // what the current one asks for, and saves up when that takes no more than a minute. None while the coins don't
    // reach.
    static std::optional<Purchase> Next(bool followsTasks = true);
    static bool IsTaskInReach();                        // the coins pay for what the current task wants, if anything
    static bool IsNothingLeft();                        // everything is at its highest level
};
