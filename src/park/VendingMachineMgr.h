#pragma once

#include "core/ParkIds.h"
#include "engine/Component.h"

#include <vector>

// Sends guests to the vending machines: to any with room for coins, or else to the first.
class VendingMachineMgr final : public Component
{
public:
    static inline VendingMachineMgr* instance = nullptr;

    VendingMachineMgr();
    ~VendingMachineMgr() override { instance = nullptr; }

    struct VendingMachine
    {
        parkObjIdEnum id;
        int interactPoint;                              // walk node
    };
    const VendingMachine& GetEnableVendingMachine() const;

private:
    std::vector<VendingMachine> vendingMachines;
};
