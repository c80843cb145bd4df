/*
 * Takes guests up by belt or cable car and down again along animated runs. On the way up LineUp
 * yields a seat, the guest becomes a child of it, and at the top returns to the parent it had
 * before. On the way down the guest walks to the first point of the run, and SkiDown charges for
 * it and plays it. RideBelt and SkiLowSlope are separate steps of a visit, while SkiHighSlope
 * covers both ways. Where a queue turns the guest away, GuestBehaviourMgr is given the guest's
 * event list to adapt.
 */
#include "core/EventMgr.h"
#include "engine/MotionClip.h"
#include "engine/Moves.h"
#include "engine/Random.h"
#include "guests/Behaviours.h"
#include "guests/GuestBehaviourMgr.h"
#include "guests/LineUp.h"
#include "guests/Visit.h"
#include "park/PayAndShow.h"
#include "park/SkiHighZoneMgr.h"
#include "park/SkiLowZoneMgr.h"
#include "walkers/WalkGraph.h"

// Up the slopes and down again.

namespace {

// From the start of a run to its end, paid as the guest sets off.
Routine SkiDown(Guest& guest, SkiAniData run, parkObjIdEnum slope)
{
    PayAndShow(slope, guest, guest.GetPosition());
    co_await guest.Ski(run.aniName, run.isSkiFallDown);
    co_await Seconds(.4f);
    // A guest who fell keeps lying; LieInTheSnow changes the skis after getting up.
    if (!run.isSkiFallDown)
        co_await guest.ChangeSkis("stand_board1");
}

// The run's path begins at At(0), so a guest who stands there doesn't jump when the animation
// starts. The result of Find is used directly: each run needs a clip under its aniName.
Wait<> WalkToStart(Guest& guest, const SkiAniData& run)
{
    return guest.Walk(MotionClip::Find(run.aniName)->path.At(0));
}

}

Routine RideBelt(Visit& visit)
{
    Guest& guest = visit.guest;
    if (SkiLowZoneBelt* belt = SkiLowZoneMgr::instance->GetLessGuestBelt()) {
        // Counts the guest among the belt's comers during the walk. It is let go right before
        // LineUp, so that the guest isn't both a comer and in the queue.
        std::shared_ptr<void> onTheWay = belt->comers.Join();
        SeatLift& lift = *belt->lift;
        if (Distance(guest.GetPosition(), lift.queue.GetFirstPointPos()) > .1f)     // the very first guest already waits there
            co_await guest.Walk(belt->queueEnterNode);
        onTheWay.reset();

        Wait<ServeReply> turn = LineUp(guest, lift.queue);
        // A turn that is over already involves no waiting, so the event is for guests who really
        // stand in line.
        if (!turn.IsOver())
            EventMgr::skiLowBeltLineUp.Raise(lift.queue.GetLineUpPeopleNum());
        // An empty reply falls through to the same ending as having no belt at all. A real one
        // stays in scope until the top is reached.
        if (ServeReply seat = co_await turn) {
            guest.guestMomentEvent.Raise(GuestEmojiMoment::SkiLowLineStart);
            guest.SwitchState(GuestStateEnum::Idle);
            guest.FaceByDirection(Direction::Up);
            guest.SetParent(*seat.seat, seat.position);
            guest.PlayAnim("walk_board1");              // a step onto the mat
            co_await Seconds(.3f);
            guest.PlayAnim("stand_board1");
            co_await lift.ArriveAtTop(*seat.seat);
            guest.guestMomentEvent.Raise(GuestEmojiMoment::SkiLowLineEnd);
            // Back to the old parent before the routine ends, or the guest would travel on with
            // the seat.
            guest.SetParentToOrigin();
            co_return;
        }
    }
    visit.GivesUp("the queues of the belts are full");
    GuestBehaviourMgr::FixSkiLowWhenSkiLowBeltQueueFull(visit.data.guestEventList, visit.phase);
    GuestBehaviourMgr::RemoveFallBadBehaviourIfQueueFull(visit.data.guestEventList, visit.phase);
}

Routine SkiLowSlope(Visit& visit)
{
    Guest& guest = visit.guest;
    guest.SetWalkAnimState(WalkAnimState::WalkOutsideUseFoot);
    // The run ends in a fall only if lying in the snow comes next in the plan; otherwise nothing
    // would get the guest up again.
    bool willFallDown = visit.data.hasBadBehaviour && visit.GetNextBehaviourType() == GuestBehaviorEnum::Fall;
    SkiAniData run = SkiLowZoneMgr::instance->skiLowPathMgr.GetSkiAni(willFallDown);
    // The local run ends with this routine, while the guest still lies there. The visit keeps the
    // hold until LieInTheSnow resets it.
    if (willFallDown)
        visit.heldRun = run.hold;
    co_await WalkToStart(guest, run);
    guest.FaceByDirection(Direction::Down);
    // Up to a second, so that guests don't set off in step. A jumper spends it before changing
    // skis, the others after.
    float pause = Random::Range(0.f, 1.f);
    if (run.isSkiLowJumpAni) {                          // a look at the ramp first
        co_await guest.Stand(pause, "stand_board1");
        co_await guest.ChangeSkis("boarding1");
    } else {
        co_await guest.ChangeSkis("skiing_stop2");
        co_await guest.Stand(pause, "skiing_stop2");
    }
    guest.guestMomentEvent.Raise(GuestEmojiMoment::SkiLowStart);
    co_await SkiDown(guest, run, parkObjIdEnum::BuildingSkiLowBelt);
    guest.guestMomentEvent.Raise(GuestEmojiMoment::SkiLowFinish);
}

// A guest who finds the queue full goes down the beginners' slope instead.
Routine SkiHighSlope(Visit& visit)
{
    Guest& guest = visit.guest;
    SkiHighZoneMgr& zone = *SkiHighZoneMgr::instance;
    SeatLift& cableCar = *zone.cableCar;
    co_await guest.Walk(zone.queueEnterPoint);
    // Has to be undone on both ways out: at once when the queue is full, otherwise after the first
    // point past the car.
    guest.SetSortingOrderLayer(Layer::GameSceneTop0);   // the cars pass behind guests who get on
    Wait<ServeReply> turn = LineUp(guest, cableCar.queue);
    if (!turn.IsOver())
        guest.guestMomentEvent.Raise(GuestEmojiMoment::SkiHighLineStart);
    {
        // The reply lives in this block, so it is gone once the guest has left the car and isn't
        // kept during the run down.
        ServeReply seat = co_await turn;
        if (!seat) {
            visit.GivesUp("the queue of the cable car is full");
            guest.ResumeSortOrderLayer();
            GuestBehaviourMgr::FixSkiHighBehaviourToSkiLowCauseQueueIsFull(visit.data.guestEventList);
            // Leads over to the beginners' slope, where the event list just changed sends the
            // guest next.
            co_await guest.Walk(WalkGraph::Get().FindPath(zone.ToSkiLowStartNode, zone.ToSkiLowEndNode));
            co_return;
        }
        guest.FaceByDirection(Direction::Down);         // the seat comes from behind
        // The duration is the time until the guest can sit down, not that of the ride; the ride
        // ends with ArriveAtTop.
        co_await guest.Stand(seat.duration, "stand_board1");
        guest.Sit(*seat.seat, seat.position);
        zone.HideInCar(guest);
        co_await cableCar.ArriveAtTop(*seat.seat);
        guest.guestMomentEvent.Raise(GuestEmojiMoment::SkiHighLineEnd);
        guest.SetParentToOrigin();
        // Brings the guest back into view after HideInCar and makes it react to taps again. The
        // fade isn't awaited and runs on while the guest walks.
        FadeTo(guest.GetNode(), 1, .2f);
        guest.GetNode().takesTaps = true;
    }

    SkiAniData run = GetRandomSkiHighAni();
    co_await guest.Walk(zone.enterPoint1);
    guest.ResumeSortOrderLayer();
    co_await guest.Walk(zone.enterPoint2);
    co_await WalkToStart(guest, run);
    guest.FaceByDirection(Direction::Down);
    co_await guest.ChangeSkis("boarding1");
    guest.guestMomentEvent.Raise(GuestEmojiMoment::SkiHighStart);
    co_await SkiDown(guest, run, parkObjIdEnum::BuildingSkiHigh);
    guest.guestMomentEvent.Raise(GuestEmojiMoment::SkiHighFinish);
}
