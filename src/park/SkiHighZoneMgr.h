#pragma once

#include "engine/Component.h"
#include "park/SeatLift.h"

// The advanced slope: the cable car up, two to a seat, and the runs down.
class SkiHighZoneMgr final : public Component
{
public:
    static inline SkiHighZoneMgr* instance = nullptr;

    SkiHighZoneMgr() { instance = this; }
    ~SkiHighZoneMgr() override { instance = nullptr; }
    void Woken() override;

    void HideInCar(Guest& rider) const;                 // from level 5 on the cars are closed cabins

    Owned<SeatLift> cableCar;
    Vec2 queueEnterPoint, enterPoint1, enterPoint2;     // the enter points lead from the top station to the runs
    int ToSkiLowStartNode = 0, ToSkiLowEndNode = 0;     // the way for guests who find the queue full

private:
    void Refresh();
    void SeatRiders();

    int level = 0;                                      // of the cars as they look now
};
