#include "park/VendingMachineMgr.h"

#include "core/RandomUtil.h"
#include "park/ServicePlaces.h"
#include "state/DeviceDataHandler.h"
#include "state/GamePlayDataHandler.h"

VendingMachineMgr::VendingMachineMgr()
{
    instance = this;
    for (int node : NodesOf("Rental", "vendingNodes"))
        vendingMachines.push_back({parkObjIdEnum(int(parkObjIdEnum::VendingMachine1) + int(vendingMachines.size())), node});
}

const VendingMachineMgr::VendingMachine& VendingMachineMgr::GetEnableVendingMachine() const
{
    std::vector<const VendingMachine*> enabled;
    for (const VendingMachine& machine : vendingMachines)
        if (DeviceDataHandler::instance->IsDeviceUnlock(machine.id)
            && !GamePlayDataHandler::instance->IsStoreCoinFull(machine.id))
            enabled.push_back(&machine);
    return enabled.empty() ? vendingMachines.front() : *RandomUtil::RandomInList(enabled);
}
