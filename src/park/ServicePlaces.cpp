/*
 * Finds open and free places, and turns a guest's arrival at one into a `ServeReply` that holds
 * it. Choosing with `DrawFree()` reserves nothing, so `TryServe()` checks the place again and may
 * return an empty reply.
 */
#include "park/ServicePlaces.h"

#include "core/RandomUtil.h"
#include "park/PayAndShow.h"
#include "state/DeviceDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "walkers/Guest.h"
#include "walkers/ParkMap.h"

bool ServicePlaces::IsOpen(int number) const
{
    return isOpen ? isOpen(number) : DeviceDataHandler::instance->IsDeviceUnlock((*this)[number].device);
}

int ServicePlaces::CountOpen() const
{
    int count = 0;
    for (int i = 0; i < places.GetCount(); i++)
        count += IsOpen(i);
    return count;
}

std::vector<int> ServicePlaces::GetFree() const
{
    std::vector<int> free;
    for (int i = 0; i < places.GetCount(); i++)
        if (places.IsFree(i) && IsOpen(i))
            free.push_back(i);
    return free;
}

int ServicePlaces::DrawFree(const std::function<bool(int)>& fits) const
{
    std::vector<int> free = GetFree();
    if (fits)
        std::erase_if(free, [&fits](int number) { return !fits(number); });
    return free.empty() ? -1 : RandomUtil::RandomInList(free);
}

ServeReply ServicePlaces::TryServe(int number, Guest& guest)
{
    if (!places.IsFree(number) || !IsOpen(number))
        return {};
    const ServicePlace& place = (*this)[number];
    float time = duration == PropertyIdEnum::None
        ? seconds : GamePropertyMgr::instance->TryGetPropertyValue(place.device, duration, seconds);
    // The reply keeps `this` and the guest by bare reference, so both must stay alive and in place
    // until it is completed or dropped. `pay` is looked up at completion, so a function set
    // meanwhile takes effect.
    return {time, place.position, places.Take(number).hold, [this, number, &guest] {
        if (pay)
            pay(number, guest);
        else
            PayAndShow((*this)[number].device, guest, PlaceOf((*this)[number].device));
    }};
}

// Returns the origin when the map has no such object.
Vec2 PlaceOf(parkObjIdEnum device, int part)
{
    const MapThing* thing = ParkMap::Get().FindObject(int(device), part);
    return thing ? Vec2{thing->x, thing->y} : Vec2{};
}
