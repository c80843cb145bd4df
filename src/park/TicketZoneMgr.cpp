#include "park/TicketZoneMgr.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/LocalizationMgr.h"
#include "core/RandomUtil.h"
#include "park/MainZoneMgr.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/PayAndShow.h"
#include "state/GamePropertyMgr.h"
#include "walkers/Guest.h"
#include "walkers/HeadSign.h"
#include "walkers/WalkGraph.h"

#include <algorithm>

using enum parkObjIdEnum;
using Property = PropertyIdEnum;

namespace {

constexpr int Rows = 11;                                // of the waiting place, and spots in each

}

TicketZoneMgr::TicketZoneMgr()
    : standPlaces(Rows * Rows)
{
    instance = this;
    const ParkMap& map = ParkMap::Get();
    enterQueueTailPointList = NodesOf("Entrance", "enterQueueTailPointList");
    queueEnterLeaseOfficeList = NodesOf("Entrance", "queueEnterLeaseOfficeList");
    guestTipsPoint = NodeOf("Entrance", "guestTipsPoint");
    for (MapPoint corner : map.Place<std::vector<MapPoint>>("Entrance", "waitingPlace"))
        corners.push_back(corner);

    for (const MapQueue& places : map.Place<std::vector<MapQueue>>("Entrance", "queues")) {
        int gate = int(queueList.size());
        queueList.push_back(MakeOwned<ServiceLine>(places, [this, gate](Guest& guest) { Sell(gate, guest); }));
        queueList.back()->mayServe = [this] {
            bool canEnter = MainZoneMgr::instance->CanGuestEnter();
            if (!canEnter)
                HandleParkFullGuest();
            return canEnter;
        };
    }
    Refresh();
    EventMgr::propertyChangeEvent.Add(*this, [this](parkObjIdEnum object, PropertyIdEnum) {
        if (object == BuildingTicket)
            Refresh();
    });
    Clock::instance->Every(*this, .5f, [this] { ReleaseGuestFromBuffer(); });
}

void TicketZoneMgr::Refresh()
{
    GamePropertyMgr& properties = *GamePropertyMgr::instance;
    int open = properties.TryGetPropertyValue(BuildingTicket, Property::LineNum, 1);
    for (int i = 0; i < int(queueList.size()); i++) {
        queueList[size_t(i)]->isOpen = i < open;
        queueList[size_t(i)]->duration = properties.TryGetPropertyValue(BuildingTicket, Property::LineDuration, 10.f);
    }
}

void TicketZoneMgr::Sell(int gate, Guest& guest)
{
    PayAndShow(BuildingTicket, guest, guest.GetPosition());
    OpenGate(gate);
}

void TicketZoneMgr::OpenGate(int gate)
{
    if (ParkObject* door = FindParkObject(BuildingTicket, gate)) {
        door->SetOpen(true);
        Clock::instance->After(*door, 1, [door] { door->SetOpen(false); });
    }
}

int TicketZoneMgr::GetClosestEnterPoint(Vec2 position) const
{
    return *std::ranges::min_element(enterQueueTailPointList, {}, [position](int node) {
        return Distance(position, WalkGraph::Get().GetPosition(node));
    });
}

Vec2 TicketZoneMgr::GetPointBehindGate(const ServiceLine& queue) const
{
    size_t gate = size_t(std::ranges::find(queueList, &queue, &Owned<ServiceLine>::get) - queueList.begin());
    return WalkGraph::Get().GetPosition(queueEnterLeaseOfficeList[gate]);
}

// ---- the waiting place

// Leaves a free spot between guests for as long as there is room.
Spot TicketZoneMgr::TakeStandPlace()
{
    Spot apart = standPlaces.TakeAny([](int spot) { return spot / Rows % 2 == 0 && spot % Rows % 2 == 0; });
    return apart ? apart : standPlaces.TakeAny();
}

Vec2 TicketZoneMgr::GetStandPos(int spot) const
{
    auto between = [](Vec2 a, Vec2 b, int step) { return a + (b - a) * (float(step) / (Rows - 1)); };
    int column = spot / Rows;
    return between(between(corners[0], corners[1], column), between(corners[2], corners[3], column), spot % Rows);
}

Wait<> TicketZoneMgr::WaitForRoom(Guest& guest)
{
    guestsInArea.emplace_back(&guest);
    return Raised(called, [&guest](Guest& each) { return &each == &guest; });
}

// Calls one guest for each queue with room, not necessarily the one who has waited longest.
void TicketZoneMgr::ReleaseGuestFromBuffer()
{
    for (auto& queue : queueList) {
        std::erase_if(guestsInArea, [](auto& guest) { return !guest; });
        if (guestsInArea.empty() || !queue->CanEnterLine())
            continue;
        int next = RandomUtil::GetRandomIndexInList(guestsInArea);
        Ref<Guest> guest = guestsInArea[size_t(next)];
        guestsInArea.erase(guestsInArea.begin() + next);
        called.Raise(*guest);
    }
}

void TicketZoneMgr::HandleParkFullGuest()
{
    if (doShowParkFullTipsInCD)
        return;
    doShowParkFullTipsInCD = true;
    Clock::instance->After(*this, GameConfig::GuestBubbleTipsForParkFullCdTime,
                           [this] { doShowParkFullTipsInCD = false; });
    std::vector<const ServiceLine*> waiting;
    for (auto& queue : queueList)
        if (queue->GetCount() > 0)
            waiting.push_back(queue.get());
    Queued last = waiting.empty() ? nullptr : RandomUtil::RandomInList(waiting)->queue.GetLastObj();
    if (Guest* guest = last ? last->GetGuest() : nullptr)
        ShowWordOverHead(*guest, GetAnyText("GuestBubbleWord_ContentForParkFull"),
                         GameConfig::GuestBubbleTipsForParkFullDuration);
}
