/*
 * Runs the lines at the rental desk. The constructor makes one ServiceLine for each queue on the
 * map, and Refresh then opens as many as the lease properties allow, at the start and after any
 * property change of the lease building.
 */
#include "park/LeaseZoneMgr.h"

#include "core/EventMgr.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/PayAndShow.h"
#include "park/Waiter.h"
#include "state/GamePropertyMgr.h"
#include "walkers/Guest.h"

using enum parkObjIdEnum;
using Property = PropertyIdEnum;

LeaseZoneMgr::LeaseZoneMgr()
{
    instance = this;
    for (const MapQueue& places : ParkMap::Get().Place<std::vector<MapQueue>>("Rental", "queues")) {
        int line = int(queueList.size());
        queueList.push_back(MakeOwned<ServiceLine>(
            places, [](Guest& guest) { PayAndShow(BuildingLease, guest, guest.GetPosition()); }));
        // The line's number is captured by value and also names its waiter, so queue 0 is served
        // by waiter 0.
        queueList.back()->begins = [line](Guest&) { WelcomeAt(FindParkObject("waiter", line), true); };
    }
    // Comes after the loop, as Refresh only reaches lines that are already in the list.
    Refresh();
    EventMgr::propertyChangeEvent.Add(*this, [this](parkObjIdEnum object, PropertyIdEnum) {
        if (object == BuildingLease)
            Refresh();
    });
}

void LeaseZoneMgr::Refresh()
{
    GamePropertyMgr& properties = *GamePropertyMgr::instance;
    int open = properties.TryGetPropertyValue(BuildingLease, Property::LeaseLineNum, 1);
    for (int i = 0; i < int(queueList.size()); i++) {
        queueList[size_t(i)]->isOpen = i < open;
        queueList[size_t(i)]->duration = properties.TryGetPropertyValue(BuildingLease, Property::LeaseDuration, 10.f);
        if (ParkObject* waiter = FindParkObject("waiter", i))
            waiter->GetNode().SetOn(i < open);
    }
}
