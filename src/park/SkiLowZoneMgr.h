#pragma once

#include "engine/Component.h"
#include "park/SeatLift.h"
#include "walkers/Headcount.h"
#include "walkers/SkiPaths.h"

class ParkObject;

// One of the two belts, with its queue.
struct SkiLowZoneBelt
{
    Owned<SeatLift> lift;
    int queueEnterNode = 0;
    Headcount comers;                                   // guests on their way to its queue

    int GetQueueGuestNum() const { return lift->queue.GetLineUpPeopleNum() + comers.Get(); }
};

// The beginners' slope: two belts up, and the runs down. The seats that the player has bought go to the belts in turn.
class SkiLowZoneMgr final : public Component
{
public:
    static inline SkiLowZoneMgr* instance = nullptr;

    SkiLowZoneMgr() { instance = this; }
    ~SkiLowZoneMgr() override { instance = nullptr; }
    void Woken() override;

    static constexpr bool IsSeatOpen(int belt, int seat, int count) { return count > seat * 2 + belt; }

    // The belt with the fewest guests in its queue or on their way there; null when both queues are full.
    SkiLowZoneBelt* GetLessGuestBelt();

    std::vector<SkiLowZoneBelt> conveyorBelt;
    SkiLowPathMgr skiLowPathMgr;

private:
    void Refresh();
    void UpdateGuestNum() const;                        // on the label of the house

    int seatCount = 0;                                  // open seats of both belts
    Ref<ParkObject> house;
};
