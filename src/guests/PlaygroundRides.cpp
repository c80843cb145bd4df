/*
 * Plays a guest's turn on a playground ride. TakeRide hands the guest to the routine for that
 * ride, which makes it a child of the ride's node, so positions on the ride are local to it. Each
 * routine ends with HopOff while the guest is still attached; only then does TakeRide put it back
 * under its usual parent.
 */
#include "guests/PlaygroundRides.h"

#include "core/EventMgr.h"
#include "engine/Figure.h"
#include "engine/Moves.h"
#include "engine/Random.h"
#include "park/LiveSprite.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "walkers/Guest.h"

#include <algorithm>
#include <cmath>

using Id = parkObjIdEnum;

namespace {

// The figures must change animation together, or the halves around the rider would fall out of
// step.
void PlayHorse(const ParkObject& horse, const char* animation)
{
    for (Figure* half : horse.GetFigures())
        half->Play(animation);
}

// `to` is local to the ride. Jump and move share one duration, so the guest lands just as it
// arrives.
TweenPtr HopOff(Guest& guest, Vec2 to)
{
    constexpr float Time = .35f;
    guest.PlayAnim("stand1");
    guest.Jump(.22f, Time);
    return MoveLocalTo(guest.GetNode(), to, Time, {.ease = Ease::Linear});
}

// The ride takes its full time even in a hot sell, but ends when the horse is upgraded.
Routine Rock(Guest& guest, ParkObject& horse, float seconds)
{
    guest.SetParent(horse.GetNode(), {});
    horse.GetFigures().back()->GetNode().MoveToFront(); // the rider sits between its halves
    PlayHorse(horse, "play");
    Wait<> bar = guest.BeServed(seconds, "horse");
    // The bar can fill before the ride is over; the guest then goes back to the riding animation.
    bar.Then([&guest] { guest.PlayAnim("horse"); });
    int id = horse.GetThing().object;
    co_await First(Seconds(seconds), Raised(EventMgr::deviceUpgradeEvent, [id](Id built) { return int(built) == id; }));
    PlayHorse(horse, "stop");
    guest.SwitchState(GuestStateEnum::Idle);
    guest.showProgressBarEvent.Raise(false);            // a bar that is cut short doesn't raise this itself
    // Brought out from between the halves before it hops off.
    guest.GetNode().MoveToFront();
    co_await HopOff(guest, {.1f, -.5f});
}

// The guest swings higher and higher, and slows down at the end. Legs and body keep time with the ropes.
Routine SwingHigh(Guest& guest, ParkObject& swing, float seconds)
{
    constexpr Vec2 Seat{0, .44f};
    constexpr float Period = 2, Mount = .5f;
    std::vector<LiveSprite*> ropes = swing.GetNode().GetAllBelow<LiveSprite>();
    guest.SetParent(swing.GetNode(), Seat, Mount);
    co_await Seconds(Mount);

    float time = 0;
    // Starts the animation in time with the ropes, at the beginning and again when the bar ends.
    // After 5 seconds, 5 / 2 leaves a phase of .5.
    auto kick = [&guest, &time] {
        guest.PlayAnim("swing");
        guest.GetActiveSke().phase = std::fmod(time / Period, 1.f);
    };
    Wait<> bar = guest.BeServed(seconds, "swing");
    bar.Then(kick);
    kick();
    co_await StartTween(guest.GetNode(), seconds, {}, [&](float share) {
        time = share * seconds;
        // Full strength takes 4 seconds to reach and fades over the last 3. In a ride of 20
        // seconds it is .5 at 2 seconds and again at 18.5.
        float strength = std::min({1.f, time / 4, (seconds - time) / 3});
        // The swing is uneven: at full strength it reaches 32 degrees one way and 22 the other.
        float way = std::sin(time / Period * 2 * Pi), degrees = strength * way * (27 + 5 * way);
        for (LiveSprite* rope : ropes)
            rope->swung = degrees;
        // The seat point is turned with the first rope, which keeps the guest on the seat; the
        // swing needs at least one rope.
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
    constexpr float Rungs = 4, Climb = 2.5f, Steep = .72f;      // share of the way down on which the guest gathers speed
    Node& node = guest.GetNode();
    Vec2 foot = at(-1.16f, 0), deck = at(-.72f, .98f);
    guest.SetParent(slide.GetNode(), foot, .3f);
    co_await Seconds(.3f);
    guest.PlayAnim("climb");
    guest.GetActiveSke().phase = 0;
    co_await StartTween(node, Climb, {}, [&](float way) {
        // Each rung is eased by itself, so the climb halts briefly between rungs. At `way` .3125
        // the guest is a quarter into the second rung in time, but only .16 of it in height.
        float rung = std::floor(way * Rungs), step = way * Rungs - rung;
        node.position = Lerp(foot, deck, (rung + step * step * (3 - 2 * step)) / Rungs);
    });
    guest.PlayAnim("sit_slide");
    co_await MoveLocalTo(node, Run.At(0), .35f, {.ease = Ease::InOutSine});
    co_await Seconds(Random::Range(.3f, 1.2f));

    guest.PlayAnim("slide");
    co_await StartTween(node, 1.15f, {}, [&](float way) {
        // Two parabolas, speeding up and then braking to a stop. At .72 both give .72 with the
        // same slope, so there is no jerk where they meet.
        float gone = way < Steep ? way * way / Steep : 1 - (1 - way) * (1 - way) / (1 - Steep);
        node.position = Run.At(gone * Run.GetLength());
    });
    co_await HopOff(guest, at(1.32f, 0));
}

}

Routine TakeRide(Guest& guest, Id id, float seconds)
{
    // The ride must stand in the park. An id other than the slide or the swing is treated as a
    // horse.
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
