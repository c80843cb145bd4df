#pragma once

#include "park/CommonObjLineUpMgr.h"
#include "walkers/ParkMap.h"

#include <functional>
#include <vector>

// A queue with a counter at its front. Once a second it serves the first guest who has arrived there, one at a time;
// when the guest is done it leaves the queue, the others move up, and it pays.
//
// Closed, it takes no more guests and serves those it has.
class ServiceLine final : public Owner
{
public:
    using Call = std::function<void(Guest&)>;

    ServiceLine(const MapQueue& places, Call pay);

    bool CanEnterLine() const { return isOpen && !queue.IsFull(); }
    int GetCount() const { return queue.GetLineUpPeopleNum(); }
    bool IsServing() const { return !serving.expired(); }

    CommonObjLineUpMgr queue;
    float duration = 10;                                // seconds, for the next guest
    bool isOpen = true;
    std::function<bool()> mayServe;                     // if set, asked before each guest
    Call begins;                                        // if set, told when a guest's turn has come

private:
    void ServeFirst();

    Call pay;
    std::weak_ptr<void> serving;
};

// Where fewest people stand, the first of several alike; none when all are closed or full.
ServiceLine* PickShortest(const std::vector<Owned<ServiceLine>>& lines);

// The places of a queue on the map
std::vector<Vec2> SlotsOf(const MapQueue& queue);
