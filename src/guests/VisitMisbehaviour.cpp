/*
 * Two kinds of misbehaviour, each of which puts up a marker and waits until it is completed, by a
 * tap or otherwise. After that hasBadBehaviour is cleared, and a tap adds a glad face that runs
 * beside the rest of the routine. LieInTheSnow also lets go of the run held in the visit, so it
 * belongs after the descent that ended in the fall.
 */
#include "core/EventMgr.h"
#include "guests/BadBehaviourObj.h"
#include "guests/Behaviours.h"
#include "guests/Visit.h"
#include "state/TreasureHuntDataHandler.h"
#include "walkers/HeadSign.h"
#include "walkers/WalkGraph.h"

// What guests do when they don't behave. It ends sooner when the player taps on them, and then they are glad.

namespace {

constexpr float BarHeight = 1.5f, Afterwards = 2;

// The sign is a local of this routine and lasts as long as it does. Callers don't await it, so the
// guest gets up or moves on meanwhile.
Routine BeGlad(Guest& guest)
{
    Prop sign = PutFaceOverHead(guest, "Happy");
    co_await Seconds(Afterwards);
}

}

Routine LieInTheSnow(Visit& visit)
{
    Guest& guest = visit.guest;
    guest.SwitchState(GuestStateEnum::Fall);
    if (!TreasureHuntDataHandler::instance->isTreasureHuntRunning) {  // it covers the park, so that the player couldn't help
        BadBehaviourObj& marker = BadBehaviourObj::Create(guest.GetNode(), BarHeight, GuestBehaviorEnum::Fall, &guest);
        EventMgr::startGuestFallBadBehaviour.Raise(GuestBehaviorEnum::Fall, &guest);
        co_await Raised(marker.completed);
        if (marker.HasClicked())
            BeGlad(guest);
    }
    visit.data.hasBadBehaviour = false;
    co_await guest.PlayOnce("get_up");
    co_await guest.ChangeSkis("stand_board1");
    guest.SwitchState(GuestStateEnum::Idle);
    // SkiLowSlope put the hold here. Dropping it last keeps the run reserved until the guest
    // stands again.
    visit.heldRun.reset();
}

Routine ShoutAtEverybody(Visit& visit)
{
    Guest& guest = visit.guest;
    const WalkGraph& graph = WalkGraph::Get();
    // The zone is that of the nearest node of the graph, looked up once: the later steps must
    // match the animation chosen now.
    bool isOnSnow = graph.GetNodes()[size_t(graph.FindClosestNodeByPos(guest.GetPosition()))].zoneTag == "SkiLow";
    if (isOnSnow)
        guest.SetWalkAnimState(WalkAnimState::WalkOutsideUseFoot);
    guest.FaceByDirection(Direction::Down);
    guest.PlayAnim(isOnSnow ? "shout1" : "shout2");
    BadBehaviourObj& marker = BadBehaviourObj::Create(guest.GetNode(), BarHeight, GuestBehaviorEnum::Quarrel, &guest);
    co_await Raised(marker.completed);
    visit.data.hasBadBehaviour = false;
    if (marker.HasClicked()) {
        BeGlad(guest);
        guest.PlayAnim(isOnSnow ? "skiing_stop2" : "stand2");
    }
    // Without a tap no new animation is set, so the guest stays in the shouting one during this
    // pause.
    co_await Seconds(Afterwards);
    if (isOnSnow) {
        co_await guest.ChangeSkis("stand_board1");
        co_await DressLeave(visit);
    }
}
