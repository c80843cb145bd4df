#include "core/EventMgr.h"
#include "core/RandomUtil.h"
#include "engine/Figure.h"
#include "engine/Moves.h"
#include "engine/Random.h"
#include "engine/Tween.h"
#include "guests/Behaviours.h"
#include "guests/LineUp.h"
#include "guests/Visit.h"
#include "park/LiveSprite.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/PayAndShow.h"
#include "park/PlaySnowZoneMgr.h"
#include "park/SnowSculptureZoneMgr.h"
#include "state/HotSell.h"
#include "walkers/WalkGraph.h"

#include <cmath>

// What there is to do on the snow beside the slopes. Whoever finds a queue full goes on to something else.

namespace {

using Id = parkObjIdEnum;

void PlayHorse(const ParkObject& horse, const char* animation)
{
    for (Figure* half : horse.GetFigures())
        half->Play(animation);
}

// The ride takes its time, also in a hot sell, but ends when the horse is rebuilt.
Routine Rock(Guest& guest, ParkObject& horse, float seconds)
{
    guest.SetParent(horse.GetNode(), {});
    horse.GetFigures().back()->GetNode().MoveToFront(); // the rider sits between its halves
    PlayHorse(horse, "play");
    Wait<> bar = guest.BeServed(seconds, "horse");
    bar.Then([&guest] { guest.PlayAnim("horse"); });
    int id = horse.GetThing().object;
    co_await First(Seconds(seconds), Raised(EventMgr::deviceUpgradeEvent, [id](Id built) { return int(built) == id; }));
    PlayHorse(horse, "stop");
    guest.Jump(.2f, .3f);
}

TweenPtr HopOff(Guest& guest, Vec2 to)
{
    constexpr float Time = .35f;
    guest.PlayAnim("stand1");
    guest.Jump(.22f, Time);
    return MoveLocalTo(guest.GetNode(), to, Time, {.ease = Ease::Linear});
}

// Higher and higher, and at last out of breath. Legs and body keep time with the ropes.
Routine SwingHigh(Guest& guest, ParkObject& swing, float seconds)
{
    constexpr Vec2 Seat{0, .44f};
    constexpr float Period = 2, Mount = .5f;
    std::vector<LiveSprite*> ropes = swing.GetNode().GetAllBelow<LiveSprite>();
    guest.SetParent(swing.GetNode(), Seat, Mount);
    co_await Seconds(Mount);

    float time = 0;
    auto kick = [&guest, &time] {
        guest.PlayAnim("swing");
        guest.GetActiveSke().phase = std::fmod(time / Period, 1.f);
    };
    Wait<> bar = guest.BeServed(seconds, "swing");
    bar.Then(kick);
    kick();
    co_await StartTween(guest.GetNode(), seconds, {}, [&](float share) {
        time = share * seconds;
        float strength = std::min({1.f, time / 4, (seconds - time) / 3});
        float way = std::sin(time / Period * 6.2832f), degrees = strength * way * (27 + 5 * way);
        for (LiveSprite* rope : ropes)
            rope->swung = degrees;
        guest.GetNode().position = ropes.front()->Hang() * Seat;
        guest.Lean(-.6f * degrees);
    });
    guest.Lean(0);
    co_await HopOff(guest, {-.75f, -.38f});
}

// Up the ladder, rung by rung, a moment of doubt, and down.
Routine SlideDown(Guest& guest, ParkObject& slide)
{
    auto at = [](float along, float height) { return FromSteps(0, along) + Vec2{0, height}; };
    static const Path Run = Path::Smooth({at(-.42f, .98f), at(-.27f, .94f), at(-.1f, .79f), at(.12f, .55f), at(.34f, .34f),
                                          at(.54f, .2f), at(.76f, .13f), at(1, .11f)});
    constexpr float Rungs = 4, Climb = 2.5f, Steep = .72f;      // of the way down it gathers speed
    Node& node = guest.GetNode();
    Vec2 foot = at(-1.16f, 0), deck = at(-.72f, .98f);
    guest.SetParent(slide.GetNode(), foot, .3f);
    co_await Seconds(.3f);
    guest.PlayAnim("climb");
    guest.GetActiveSke().phase = 0;
    co_await StartTween(node, Climb, {}, [&](float way) {
        float rung = std::floor(way * Rungs), step = way * Rungs - rung;
        node.position = Lerp(foot, deck, (rung + step * step * (3 - 2 * step)) / Rungs);
    });
    guest.PlayAnim("sit_slide");
    co_await MoveLocalTo(node, Run.At(0), .35f, {.ease = Ease::InOutSine});
    co_await Seconds(Random::Range(.3f, 1.2f));

    guest.PlayAnim("slide");
    co_await StartTween(node, 1.15f, {}, [&](float way) {
        float gone = way < Steep ? way * way / Steep : 1 - (1 - way) * (1 - way) / (1 - Steep);
        node.position = Run.At(gone * Run.GetLength());
    });
    co_await HopOff(guest, at(1.32f, 0));
}

Routine Ride(Guest& guest, Id id, float seconds)
{
    ParkObject& ride = *FindParkObject(id);
    guest.FaceByDirection(Direction::Down);
    if (id == Id::Slide)
        co_await SlideDown(guest, ride);
    else if (id == Id::Swing)
        co_await SwingHigh(guest, ride, seconds);
    else
        co_await Rock(guest, ride, seconds);
    guest.SetParentToOrigin();
    guest.SwitchState(GuestStateEnum::Idle);
}

// More and more, until it slides.
TweenPtr RockLoose(Node& tube)
{
    return StartTween(tube, 1.2f, {}, [&tube](float way) { tube.turn = 8 * way * std::sin(way * 3 * 6.2832f); });
}

Routine Admire(Guest& guest)
{
    const std::vector<std::string> poses = {"stand1", "visit1", "visit2"};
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
        ServeReply ride = zone.rides.TryServe(free, guest);
        co_await guest.Walk(zone.rides[free].node);
        co_await Ride(guest, zone.rides[free].device, ride.duration);
        ride.complete();
    } else {
        visit.GivesUp("all rides are taken");
    }
    inside = {};                                        // the way out is long, and the next one can begin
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
    Spot ring = zone.ringPlaces.TakeAny();
    if (!ring) {
        visit.GivesUp("all tubes are taken");
        co_await guest.Pass(zone.skiRing.queueEnterNode);
        co_return;
    }
    co_await guest.Walk(zone.rings[size_t(ring.number)].walkNode);
    guest.FaceByDirection(Direction::Right);
    Node& tube = *zone.rings[size_t(ring.number)].node;
    guest.SetParent(tube, {});
    guest.PlayAnim("wheel");
    co_await Seconds(1.8f);
    co_await RockLoose(tube);
    co_await zone.Ski(ring.number);
    guest.SetParentToOrigin();
    PayAndShow(parkObjIdEnum::SkiRing, guest, guest.GetPosition());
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
    co_await guest.BeServed(ticket.duration, "stand1");
    ticket.complete();
    co_await guest.Walk(WalkGraph::Get().GetPosition(zone.internalEnterPoint));
    std::shared_ptr<void> inside = zone.visitors.Join();

    int free = zone.GetNumOfFreeSnowSculptureBase();
    if (free == 0)
        co_return visit.GivesUp("there is no room before any sculpture");
    const int* weights = GameConfig::snowSculptureWatchNumWeight;
    int most = RandomUtil::GetIndexByInputWeight({weights, weights + free}) + 1;
    for (parkObjIdEnum base : zone.GetRandomFreeSnowSculptureBases(most)) {
        int point = zone.GetRandomFreeWatchPoint(base);
        if (point < 0)
            continue;
        ServeReply look = zone.watchPoints.TryServe(point, guest);
        Vec2 sculpture = PlaceOf(zone.watchPoints[point].device);
        PathData way = WalkGraph::Get().FindPath(guest.GetPosition(), zone.watchPoints[point].node);
        way.pointList.back() = Lerp(way.pointList.back(), sculpture, .18f);      // close to it, so that others can pass
        co_await guest.Walk(way);
        guest.FaceToPos(sculpture);
        guest.guestMomentEvent.Raise(GuestEmojiMoment::SeeSnowSculpture);
        Routine poses = Admire(guest);
        co_await Seconds(look.duration / HotSellSpeed());
        poses.Stop();
        guest.guestMomentEvent.Raise(GuestEmojiMoment::SeeSnowSculptureComplete);
        look.complete();
    }
    co_await guest.Pass(zone.internalEnterPoint);
}
