#pragma once

#include "core/BigNumber.h"
#include "core/ParkIds.h"
#include "engine/Enum.h"
#include "state/DataHandlerCallResult.h"

#include <functional>
#include <vector>

// What the player can do about an object, and what is missing.
NAMED_ENUM(ParkObjStateEnum,
    HasBoughtNotUsing, Using, CanBuy, InsufficientExp, InsufficientCoin, NotUnlock, TargetDeviceNotUnlock, MaxLevel)

// Something in the park that the player's experience allows to buy, whatever it costs: a zone, a property of a
// building, or a level of a device.
struct Purchase
{
    parkObjIdEnum object;
    BigNumber price;
    std::function<DataHandlerCallResult()> buy;

    static std::vector<Purchase> All();
    static bool IsNothingLeft();                        // everything is at its highest level
};
