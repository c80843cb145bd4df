#pragma once

#include "core/BigNumber.h"
#include "core/ParkIds.h"

struct GuestTipsConfig;

// Something that a guest may wish for, because the player could afford it at that moment.
struct GameGuestGiveTipsUnlockData
{
    parkObjIdEnum tipsParkObjId = parkObjIdEnum::None;
    BigNumber price;
    int curLevel = 0;                                   // 0 when it is still locked
    PropertyIdEnum buildingPropertyId = PropertyIdEnum::None;

    bool IsUnlocked() const;                            // it has been bought since
    bool ShouldShowTips() const;                        // it can still be afforded
    const GuestTipsConfig* GetGuestTipConfig() const;   // what the guest says
};
