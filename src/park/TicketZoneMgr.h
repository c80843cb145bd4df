#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"
#include "engine/Signal.h"
#include "park/Places.h"
#include "park/ServiceLine.h"

// The entrance: guests queue at the gates and buy their tickets. When no queue has room they wait on the forecourt, and
// when that is full too they go home. While the park is full nobody is let in, and now and then somebody grumbles.
class TicketZoneMgr final : public Component
{
public:
    static inline TicketZoneMgr* instance = nullptr;

    TicketZoneMgr();
    ~TicketZoneMgr() override { instance = nullptr; }

    bool HasFreeQueue() const { return PickShortest(queueList); }
    int GetClosestEnterPoint(Vec2 position) const;      // a walk node
    int GetGuestTipsBehaviourStandPoint() const { return guestTipsPoint; }
    Vec2 GetPointBehindGate(const ServiceLine& queue) const;
    void OpenGate(int gate);                            // for a moment

    // The waiting place: take one of its spots, go there, and wait to be called when a queue has room.
    Spot TakeStandPlace();
    Vec2 GetStandPos(int spot) const;
    Wait<> WaitForRoom(Guest& guest);

    std::vector<Owned<ServiceLine>> queueList;
    Places standPlaces;

private:
    void Refresh();
    void Sell(int gate, Guest& guest);
    void ReleaseGuestFromBuffer();
    void HandleParkFullGuest();

    std::vector<int> enterQueueTailPointList, queueEnterLeaseOfficeList;
    int guestTipsPoint;
    std::vector<Vec2> corners;                          // of the waiting place
    std::vector<Ref<Guest>> guestsInArea;
    Signal<Guest&> called;
    bool doShowParkFullTipsInCD = false;
};
