/*
 * Keeps the list of guests in the park from the events of entering and leaving, and shows their
 * number against the limit on a counter. Both handlers change the list first and raise
 * guestInParkNumChange afterwards, so that UpdateDisplay and other listeners read the new number.
 */
#include "park/MainZoneMgr.h"

#include "core/EventMgr.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "state/GamePropertyMgr.h"
#include "walkers/Guest.h"

#include <algorithm>

MainZoneMgr::MainZoneMgr()
{
    instance = this;
    EventMgr::guestEnterPark.Add(*this, [this](Guest& guest) {
        guests.push_back(&guest);
        EventMgr::guestInParkNumChange.Raise();
    });
    EventMgr::guestLeavePark.Add(*this, [this](Guest& guest) {
        std::erase(guests, &guest);
        EventMgr::guestInParkNumChange.Raise();
    });

    // The counter over the way out
    EventMgr::guestInParkNumChange.Add(*this, [this] { UpdateDisplay(); });
    EventMgr::propertyChangeEvent.Add(*this, [this](parkObjIdEnum, PropertyIdEnum property) {
        // The limit depends on this property, so the sign must follow it even when nobody comes or
        // goes.
        if (property == PropertyIdEnum::PublicParkContainGuestNum)
            UpdateDisplay();
    });
    UpdateDisplay();
}

int MainZoneMgr::GetParkMaxGuestNum() const
{
    return GamePropertyMgr::instance->GetParkMaxGuestNum();
}

void MainZoneMgr::UpdateDisplay() const
{
    int most = GetParkMaxGuestNum();
    // The sign never shows more than the limit: 52 guests with room for 50 read as 50/50, while
    // GetNumInPark still gives 52.
    if (ParkObject* counter = FindParkObject("guest_counter"))
        counter->SetSign(std::to_string(std::min(GetNumInPark(), most)) + "/" + std::to_string(most));
}
