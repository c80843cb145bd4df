#pragma once

#include "engine/Component.h"
#include "engine/Signal.h"
#include "park/ServiceLine.h"
#include "park/ServicePlaces.h"

class ParkObject;

// The exhibition of snow sculptures: guests buy a ticket, and look at some of those that the player has won, from three
// places around each pedestal. A tap on an empty pedestal leads to where sculptures are won.
class SnowSculptureZoneMgr final : public Component
{
public:
    static inline SnowSculptureZoneMgr* instance = nullptr;

    SnowSculptureZoneMgr();
    ~SnowSculptureZoneMgr() override { instance = nullptr; }

    // Pedestals with a sculpture and room before it, in random order: at most as many as wanted, at least one if there
    // is any.
    std::vector<int> GetRandomFreeSnowSculptureBases(int num) const;
    int GetNumOfFreeSnowSculptureBase() const { return int(GetFreeBases().size()); }
    int GetRandomFreeWatchPoint(int base) const         // -1 when there is none
    {
        return watchPoints.DrawFree([base](int point) { return point / WatchPointsEach == base; });
    }

    static constexpr int WatchPointsEach = 3;
    ServicePlaces watchPoints;

    ServiceLine ticketLine;
    Vec2 queueEnterPoint;
    int internalEnterPoint;
    std::shared_ptr<void> visitors = std::make_shared<char>();  // who is inside keeps a copy

    ParkObject* GetSnowSculptureBaseById(parkObjIdEnum id) const;
    Signal<> onClick;                                   // an empty pedestal

private:
    std::vector<int> GetFreeBases() const;
    void UpdateShowSculptures();

    std::vector<ParkObject*> snowSculptureBases;
};
