#include "park/VendingMachineMgr.h"

#include "core/RandomUtil.h"
#include "state/DeviceDataHandler.h"
#include "state/GamePlayDataHandler.h"

VendingMachineMgr::VendingMachineMgr() : vendingMachines(DeviceNodesOf("Rental", "vendingNodes"))
{
    instance = this;
}

DeviceNode VendingMachineMgr::GetEnableVendingMachine() const
{
    std::vector<DeviceNode> enabled;
    for (DeviceNode machine : vendingMachines)
        if (DeviceDataHandler::instance->IsDeviceUnlock(machine.device)
            && !GamePlayDataHandler::instance->IsStoreCoinFull(machine.device))
            enabled.push_back(machine);
    return enabled.empty() ? vendingMachines.front() : RandomUtil::RandomInList(enabled);
}
