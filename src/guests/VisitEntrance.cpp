/*
 * Leads guests from the forecourt through ticket, skis and changing room, and later home. The
 * visit awaits these routines one by one; at a desk the guest picks a line, waits for its call, is
 * served and then reports completion. When there is no room, a routine redirects the visit and
 * returns. The ticket and wish routines note a node in `guestEnterNode`, by which GoHome later
 * finds the way back.
 */
#include "core/EventMgr.h"
#include "core/RandomUtil.h"
#include "engine/Moves.h"
#include "guests/Behaviours.h"
#include "guests/LineUp.h"
#include "guests/Visit.h"
#include "kit/Motions.h"
#include "kit/Parts.h"
#include "kit/Place.h"
#include "park/LeaseZoneMgr.h"
#include "park/Places.h"
#include "park/TicketZoneMgr.h"
#include "walkers/HeadSign.h"
#include "walkers/WalkGraph.h"

#include <map>

// The way in and the way out: ticket, ski rental, changing rooms, and home again.

namespace {

Routine StandOnForecourt(Guest& guest, Vec2 place)
{
    co_await guest.Walk(place + Vec2{Random::Range(-.08f, .08f), Random::Range(-.04f, .04f)});
    guest.FaceByDirection(Direction::Right);            // towards the gates
    co_await guest.StandAbout();
}

// Each guest changes at a place of its own, as long as one is free.
struct DressingRoom
{
    explicit DressingRoom(const std::string& zone)
        : floor(ParkMap::Get().Place<MapFloor>(zone, "changing"))
    {
    }

    Vec2 At(const Spot& spot) const
    {
        // Without a free place the guest shares a random one. Place 7 is column 1, row 2: halfway
        // along one side and two thirds along the other. Dividing by `count - 1` puts the outer
        // places right on the edges of the floor.
        int place = spot ? spot.number : Random::Range(0, Columns * Rows);
        auto along = [](Vec2 ends, int step, int count) { return Lerp(ends.x, ends.y, float(step) / float(count - 1)); };
        return FromSteps(along(floor.u, place % Columns, Columns), along(floor.v, place / Columns, Rows));
    }

    static constexpr int Columns = 3, Rows = 4;
    MapFloor floor;
    Places places{Columns * Rows};
};

Routine Change(Guest& guest, std::string zone, float seconds, const char* animation)
{
    // Shared by the guests of a zone, so that they see each other's places. The map keeps `room`
    // valid across the waits below, even when another zone is added.
    static std::map<std::string, DressingRoom> rooms;
    DressingRoom& room = rooms.try_emplace(zone, zone).first->second;
    // Held until this routine ends, so the place stays taken while the guest walks there and
    // changes.
    Spot place = room.places.TakeAny();
    co_await guest.Walk(room.At(place));
    guest.FaceByDirection(Direction::Down);
    co_await guest.BeServed(seconds, animation);
}

}

// Pupils come by bus and go straight to the queues.
Routine VisitTicketOffice(Visit& visit)
{
    Guest& guest = visit.guest;
    TicketZoneMgr& zone = *TicketZoneMgr::instance;
    if (visit.data.isFlag)
        guest.SetWalkAnimState(WalkAnimState::WalkInDoorAndFlag);
    // For pupils `guestEnterNode` stays -1, which sends them home by the general exit.
    if (!visit.data.IsSchoolGuest()) {
        int entrance = zone.GetClosestEnterPoint(guest.GetPosition());
        co_await guest.WalkNear(entrance);
        visit.guestEnterNode = entrance;
    }

    ServiceLine* line = nullptr;
    Routine waiting;
    // The lines are looked at again after each wait for room. The spot belongs to the loop, so the
    // place on the forecourt is given back as soon as a line is found.
    for (Spot spot; !(line = PickShortest(zone.queueList));) {
        if (!spot) {
            if (!(spot = zone.TakeStandPlace())) {
                visit.GivesUp("queues and forecourt are full");
                visit.SwitchLastBehaviourAndLeave();
                co_return;
            }
            // Runs beside the wait below, so a guest can be called to a line while still walking
            // to its place.
            waiting = StandOnForecourt(guest, zone.GetStandPos(spot.number));
        }
        co_await zone.WaitForRoom(guest);
    }

    // Must stop before the guest joins the line, or two routines would move it at once.
    waiting.Stop();
    // Nothing is awaited between picking the line and joining it, so no other guest can take the
    // room in between.
    ServeReply ticket = co_await LineUp(guest, *line);
    co_await guest.BeServed(ticket.duration, "stand2");
    ticket.complete();
    co_await guest.Walk(zone.GetPointBehindGate(*line));
}

Routine RentSkis(Visit& visit)
{
    Guest& guest = visit.guest;
    // Raised before a desk is sought, so guests who then find the queues full have entered too.
    EventMgr::guestEnterPark.Raise(guest);
    ServiceLine* line = PickShortest(LeaseZoneMgr::instance->queueList);
    if (!line) {
        visit.GivesUp("all queues at the desks are full");
        // Skips everything up to the last LeavePark entry, since the guest has no skis.
        visit.SwitchTargetBehaviour(GuestBehaviorEnum::LeavePark);
        co_return;
    }
    ServeReply skis = co_await LineUp(guest, *line);
    guest.FaceByDirection(Direction::Up);
    co_await guest.BeServed(skis.duration, "stand2");
    skis.complete();
}

Routine DressEnter(Visit& visit)
{
    Guest& guest = visit.guest;
    co_await guest.Pass(NodeOf("DressEnter", "nodeInFrontOfDoor"));
    co_await Change(guest, "DressEnter", 2, "dress1");
    guest.SetWalkAnimState(WalkAnimState::WalkOutsideUseFoot);
    co_await guest.Pass(WalkGraph::Get().FindPath(NodeOf("DressEnter", "nodeInFrontOfSkiZoneDoor"),
                                                  NodeOf("DressEnter", "nodeBehindSkiZoneDoor")));
}

Routine DressLeave(Visit& visit)
{
    Guest& guest = visit.guest;
    co_await guest.Pass(NodeOf("DressLeave", "nodeInFrontOfSkiZoneDoor"));
    guest.CleanAllSke();
    guest.SetWalkAnimState(WalkAnimState::WalkOutsideUseFoot);
    co_await Change(guest, "DressLeave", 1.5f, "dress2");
    // Set only after changing; until then the guest walks as it did outside.
    guest.SetWalkAnimState(WalkAnimState::WalkIndoor);
    PathData out{{}, {WalkGraph::Get().GetPosition(NodeOf("DressLeave", "leavingDressingRoomNode"))}};
    co_await guest.Pass(std::move(out));
}

// The guest waits beside the queues until the player taps on it. It goes home at once if the player can't pay for the
// wish any more.
Routine TellWish(Visit& visit)
{
    Guest& guest = visit.guest;
    // This behaviour is only for guests whose data holds a wish.
    GameGuestGiveTipsUnlockData wish = *visit.data.wish;
    visit.guestEnterNode = TicketZoneMgr::instance->GetGuestTipsBehaviourStandPoint();
    co_await guest.Walk(visit.guestEnterNode);
    // Asked after the walk, because money can be spent meanwhile. No tap is reported then; the
    // removal of this guest lets the next wish come.
    if (!wish.ShouldShowTips()) {
        visit.GivesUp("the player can't pay for the wish any more");
        co_return;
    }
    guest.FaceByDirection(Direction::Down);
    {
        // The inner block takes the sign away right after the tap, before the event below is
        // raised.
        Prop sign = PutOverHead(guest);
        Node& frame = Put(*sign, {}, {}, "wish");
        Bubble bubble = PutBubble(frame, "wish", {}, 1.2f);
        bubble.fill.amount = 1;
        Bob(bubble.node);
        Pop(frame);
        co_await guest.Click("stand2");
    }
    EventMgr::guestUnlockTipsClick.Raise(wish);
}

Routine WalkToExit(Visit& visit)
{
    co_await visit.guest.WalkNear(NodeOf("Entrance", "leavePathNode"));
}

// Back past the place where the guest came to the ticket queues, if it did, and down one of the stairs.
Routine GoHome(Visit& visit)
{
    Guest& guest = visit.guest;
    // Negative means that the guest never noted a node on its way in.
    int exit = visit.guestEnterNode >= 0 ? visit.guestEnterNode : NodeOf("Entrance", "leavePathNode");
    co_await guest.WalkNear(exit);
    co_await guest.Walk(RandomUtil::RandomInList(NodesOf("Entrance", "bornNodeList")));
    // Not awaited, so the guest goes on walking while it fades, and is removed once it can't be
    // seen.
    guest.Walk(guest.GetPosition() - Vec2{.4f, .2f});   // on down the steps
    co_await FadeTo(guest.GetNode(), 0, .4f);
    guest.RemoveGuestImmediately();
}
