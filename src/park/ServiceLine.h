#pragma once

#include "park/CommonObjLineUpMgr.h"
#include "walkers/ParkMap.h"

#include <functional>
#include <vector>

// A queue with a counter at its front. It serves one guest at a time, and checks once a second whether the next one has
// arrived there. A guest who is done leaves the queue, the others move up, and the guest pays.
//
// A closed line takes no new guests, but serves those it has.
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
    Call begins;                                        // if set, called when a guest's turn has come

private:
    void ServeFirst();

    Call pay;
    std::weak_ptr<void> serving;
};

// The line with the fewest people, or the first of equals; null when all are closed or full.
ServiceLine* PickShortest(const std::vector<Owned<ServiceLine>>& lines);

// The places of a queue on the map
std::vector<Vec2> SlotsOf(const MapQueue& queue);
