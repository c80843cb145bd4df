/*
 * Three outings: the playground, the tubes and the sculpture exhibition. Each goes to an entrance,
 * awaits LineUp and gives up on an empty reply; once inside, the guest still needs a ride, a tube
 * or a place to watch from, and may find none. Replies, the tube's Spot and the membership among
 * the visitors are locals, so they are held until the routine ends, unless they are emptied or
 * moved away earlier.
 */
#include "core/GameConfig.h"
#include "core/RandomUtil.h"
#include "engine/Tween.h"
#include "guests/Behaviours.h"
#include "guests/LineUp.h"
#include "guests/PlaygroundRides.h"
#include "guests/Visit.h"
#include "park/PayAndShow.h"
#include "park/PlaySnowZoneMgr.h"
#include "park/SnowSculptureZoneMgr.h"
#include "state/HotSell.h"
#include "walkers/WalkGraph.h"

#include <cmath>

// What there is to do on the snow apart from the slopes. A guest who finds a queue full goes on to something else.

namespace {

// Rocks the tube more and more, until it slides.
TweenPtr RockLoose(Node& tube)
{
    // As way goes from 0 to 1 the tube makes three full swings that grow: at .25 the turn is -2,
    // at .75 it is 6. At 1 the sine is back at 0, so the slide starts with a level tube.
    return StartTween(tube, 1.2f, {}, [&tube](float way) { tube.turn = 8 * way * std::sin(way * 6 * Pi); });
}

// Has no end of its own: whoever starts it must stop it.
Routine Admire(Guest& guest)
{
    const std::vector<std::string> poses = {"wait_board1", "visit1", "visit2"};
    for (;;)
        co_await guest.PlayOnce(RandomUtil::RandomInList(poses));
}

}

Routine RideInPlayground(Visit& visit)
{
    Guest& guest = visit.guest;
    PlaySnowZoneMgr& zone = *PlaySnowZoneMgr::instance;
    co_await guest.Pass(zone.easyPlay.queueEnterNode);
    ServeReply inside = co_await LineUp(guest, zone.easyPlay.queue);
    if (!inside)
        co_return visit.GivesUp("the queue of the playground is full");
    co_await guest.Walk(inside.position);
    if (int free = zone.rides.DrawFree(); free >= 0) {
        // Drawn and claimed without a wait in between, so nobody can be faster and the reply needs
        // no test. The walk comes after the claim, so the ride is kept for the guest meanwhile.
        ServeReply ride = zone.rides.TryServe(free, guest);
        co_await guest.Walk(zone.rides[free].node);
        co_await TakeRide(guest, zone.rides[free].device, ride.duration);
        ride.complete();
    } else {
        visit.GivesUp("all rides are taken");
    }
    inside = {};                                        // the way out is long: the next guest can come in meanwhile
    co_await guest.Pass(zone.easyPlay.leaveNode);
}

Routine SlideInSnowRing(Visit& visit)
{
    Guest& guest = visit.guest;
    PlaySnowZoneMgr& zone = *PlaySnowZoneMgr::instance;
    co_await guest.Pass(zone.skiRing.queueEnterNode);
    ServeReply inside = co_await LineUp(guest, zone.skiRing.queue);
    if (!inside)
        co_return visit.GivesUp("the queue of the tubes is full");
    co_await guest.Walk(inside.position);
    // Being inside doesn't guarantee a tube. Without one the guest leaves by the entrance again.
    Spot ring = zone.ringPlaces.TakeAny();
    if (!ring) {
        visit.GivesUp("all tubes are taken");
        co_await guest.Pass(zone.skiRing.queueEnterNode);
        co_return;
    }
    co_await guest.Walk(zone.rings[size_t(ring.number)].walkNode);
    guest.FaceByDirection(Direction::Right);
    Node& tube = *zone.rings[size_t(ring.number)].node;
    // From here on the tube carries the guest, so rocking and sliding move both.
    guest.SetParent(tube, {});
    guest.PlayAnim("wheel");
    co_await Seconds(1.8f);
    co_await RockLoose(tube);
    co_await zone.Ski(ring.number);
    guest.SetParentToOrigin();
    PayAndShow(parkObjIdEnum::SkiRing, guest, guest.GetPosition());
    // The guest is done, but the tube is still at the end of its slide. PullBack is handed the
    // tube and the place inside together; neither may be used here afterwards.
    zone.PullBack(std::move(ring), std::move(inside));
    co_await guest.ChangeSkis("stand_board1");
}

Routine SeeSnowSculptures(Visit& visit)
{
    Guest& guest = visit.guest;
    SnowSculptureZoneMgr& zone = *SnowSculptureZoneMgr::instance;
    guest.guestMomentEvent.Raise(GuestEmojiMoment::GoSeeSnowSculpture);
    co_await guest.Walk(zone.queueEnterPoint);
    ServeReply ticket = co_await LineUp(guest, zone.ticketLine);
    if (!ticket)
        co_return visit.GivesUp("the queue of the exhibition is full");
    co_await guest.BeServed(ticket.duration, "stand_board1");
    ticket.complete();
    co_await guest.Walk(WalkGraph::Get().GetPosition(zone.internalEnterPoint));
    // Held to the end of the routine, on the early return as well.
    std::shared_ptr<void> inside = zone.visitors.Join();

    int free = zone.GetNumOfFreeSnowSculptureBase();
    // Must be ruled out first, as the draw below would have no weights to choose from.
    if (free == 0)
        co_return visit.GivesUp("there is no room before any sculpture");
    const int* weights = GameConfig::snowSculptureWatchNumWeight;
    // Takes as many weights as there are free sculptures: with 2 free, the index is 0 or 1 and the
    // guest sees at most 1 or 2. There must be at least as many weights as sculptures.
    int most = RandomUtil::GetIndexByInputWeight({weights, weights + free}) + 1;
    for (parkObjIdEnum base : zone.GetRandomFreeSnowSculptureBases(most)) {
        int point = zone.GetRandomFreeWatchPoint(base);
        // The places may have filled up while the guest looked at an earlier sculpture.
        if (point < 0)
            continue;
        ServeReply look = zone.watchPoints.TryServe(point, guest);
        Vec2 sculpture = PlaceOf(zone.watchPoints[point].device);
        PathData way = WalkGraph::Get().FindPath(guest.GetPosition(), zone.watchPoints[point].node);
        // Moves the last point 18% of the way to the sculpture: from (0, 0) towards one at (1, 0)
        // it becomes (.18, 0).
        way.pointList.back() = Lerp(way.pointList.back(), sculpture, .18f);      // close to it, so that others can pass
        co_await guest.Walk(way);
        guest.FaceToPos(sculpture);
        guest.guestMomentEvent.Raise(GuestEmojiMoment::SeeSnowSculpture);
        Routine poses = Admire(guest);
        // The poses run beside this wait, which alone sets the length of the look. At a speed of
        // 2, a look of 10 seconds takes 5.
        co_await Seconds(look.duration / HotSellSpeed());
        poses.Stop();
        guest.guestMomentEvent.Raise(GuestEmojiMoment::SeeSnowSculptureComplete);
        look.complete();
    }
    co_await guest.Pass(zone.internalEnterPoint);
}
