#pragma once

#include "engine/Component.h"
#include "engine/Signal.h"
#include "park/ServiceLine.h"
#include "park/ServicePlaces.h"
#include "walkers/Headcount.h"

#include <map>

class ParkObject;

// The exhibition of snow sculptures: guests buy a ticket, and look at some of the sculptures that the player has won,
// from places around each pedestal. A tap on an empty pedestal leads to where sculptures are won.
class SnowSculptureZoneMgr final : public Component
{
public:
    static inline SnowSculptureZoneMgr* instance = nullptr;

    SnowSculptureZoneMgr();
    ~SnowSculptureZoneMgr() override { instance = nullptr; }

    // Pedestals with a sculpture and room in front of it, in random order: at most `num`, at least one if there is any.
    std::vector<parkObjIdEnum> GetRandomFreeSnowSculptureBases(int num) const;
    int GetNumOfFreeSnowSculptureBase() const { return int(GetFreeBases().size()); }
    int GetRandomFreeWatchPoint(parkObjIdEnum base) const               // -1 when there is none
    {
        return watchPoints.DrawFree([this, base](int point) { return watchPoints[point].device == base; });
    }

    ServicePlaces watchPoints;

    ServiceLine ticketLine;
    Vec2 queueEnterPoint;
    int internalEnterPoint;
    Headcount visitors;                                 // inside

    ParkObject* GetSnowSculptureBaseById(parkObjIdEnum id) const;
    Signal<> onClick;                                   // an empty pedestal was tapped

private:
    std::vector<parkObjIdEnum> GetFreeBases() const;
    void UpdateShowSculptures();

    std::map<parkObjIdEnum, ParkObject*> snowSculptureBases;
};
