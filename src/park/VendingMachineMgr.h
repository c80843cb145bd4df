#pragma once

#include "engine/Component.h"
#include "walkers/WalkGraph.h"

#include <vector>

// Sends guests to the vending machines: to any that has room for coins, otherwise to the first.
class VendingMachineMgr final : public Component
{
public:
    static inline VendingMachineMgr* instance = nullptr;

    VendingMachineMgr();
    ~VendingMachineMgr() override { instance = nullptr; }

    DeviceNode GetEnableVendingMachine() const;

private:
    std::vector<DeviceNode> vendingMachines;
};
