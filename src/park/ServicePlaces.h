#pragma once

#include "core/ParkIds.h"
#include "engine/Geometry.h"
#include "park/Places.h"
#include "park/ServeReply.h"

#include <functional>
#include <vector>

class Guest;

// One of several places where one guest at a time does something: a chair, a game machine, a shelf, a horse.
struct ServicePlace
{
    parkObjIdEnum device;                               // what is paid for
    int node;                                           // where the guest walks to
    Vec2 position;                                      // where the guest then stands or sits
};

// A guest chooses a free place, and takes it on arrival, unless somebody else was faster:
//
//     int chair = chairs.DrawFree();
//     co_await guest.Walk(chairs[chair].node);
//     ServeReply meal = chairs.TryServe(chair, guest);
//
// Unless `isOpen` and `pay` say otherwise, a place is open when its device is unlocked, and the guest pays when done.
// How long it takes may be a property of the device.
class ServicePlaces
{
public:
    ServicePlaces(std::vector<ServicePlace> all, float seconds, PropertyIdEnum duration = PropertyIdEnum::None)
        : seconds(seconds), duration(duration), all(std::move(all)), places(int(this->all.size()))
    {
    }

    const ServicePlace& operator[](int number) const { return all[size_t(number)]; }

    int GetCount() const { return int(all.size()); }
    std::vector<int> GetFree() const;
    int DrawFree(const std::function<bool(int)>& fits = nullptr) const;     // -1 when there is none
    int CountOpen() const;                              // free or not
    ServeReply TryServe(int number, Guest& guest);      // none when it is taken or closed

    std::function<bool(int)> isOpen;
    std::function<void(int, Guest&)> pay;

private:
    bool IsOpen(int number) const;

    float seconds;                                      // if the device has no such property
    PropertyIdEnum duration;
    std::vector<ServicePlace> all;
    Places places;
};

Vec2 PlaceOf(parkObjIdEnum device, int part = 0);        // where the map puts it
