#pragma once

#include "core/GamePlayStorageModel.h"

// What the player has from the shop for good. Both privileges multiply what guests pay.
class ShopDataHandler
{
public:
    static inline ShopDataHandler* instance = nullptr;

    void Init(GamePlayStorageModel& storage) { this->storage = &storage; }

    // No before anything is loaded.
    bool IsVipPrivilege() const { return storage && storage->isVipPrivilege; }
    bool IsResortManager() const { return storage && storage->isResortManager; }

    // What they multiply the payments of guests by; 1 without them.
    float GetVipTimes(ShopVipItemIdEnum privilege) const;               // what it multiplies by: 1 without VIP
    float GetVipProfitTimes() const { return GetVipTimes(ShopVipItemIdEnum::PrivilegeDoubleCoinValue); }
    float GetManagerProfitTimes() const;

private:
    GamePlayStorageModel* storage = nullptr;
};
