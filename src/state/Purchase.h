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

// Something in the park that the player has the experience to buy, whatever it costs: a zone, a property of a building,
// or a level of a device.
struct Purchase
{
    parkObjIdEnum object;
    PropertyIdEnum property;                            // for a building, otherwise None
    int level;                                          // the level that it brings
    BigNumber price;
    std::function<DataHandlerCallResult()> buy;

    static std::vector<Purchase> All();
    static std::optional<Purchase> WantedByTask();      // what the current task asks for, if it is a purchase

    // What people buy with their coins: whatever costs least, but a new zone may cost them twice as much. A player who
    // follows the tasks buys what the current one asks for, and saves up for it if that takes no more than a minute.
    // None while the coins are not enough.
    static std::optional<Purchase> Next(bool followsTasks = true);
    static bool IsTaskInReach();                        // the current task needs no purchase, or the coins are enough for it
    static bool IsNothingLeft();                        // everything is at its highest level
};
