/*
 * Carries a guest along a motion clip and lets the clip's marks drive the rest. The clips have to
 * be registered before a run is played. Playing a run starts the snow trail, the clip and a
 * leaning callback; marks then arrive in OnMark, which turns, jumps, brakes or ends the trail.
 * Stop must follow a run, because it clears the braking state that would otherwise keep the next
 * run from leaning.
 */
#include "walkers/SkiAniMgr.h"

#include "effects/EffectMgr.h"
#include "engine/Clock.h"
#include "engine/MotionClip.h"
#include "engine/Particles.h"
#include "engine/Random.h"
#include "walkers/Guest.h"
#include "walkers/ParkMap.h"

#include <algorithm>
#include <cmath>

void SkiAniMgr::RegisterRuns(const MapRuns& runs)
{
    for (const MapRun& run : runs.clips) {
        MotionClip clip(Path::Smooth({run.points.begin(), run.points.end()}),
                        {.down = 1.36f * runs.speed, .across = .73f * runs.speed});
        for (const MapMark& mark : runs.marks.at(run.kind)) {
            // A mark sits either at a numbered point of the path or at a time before the end. In a
            // clip of 8 seconds, 1.5 before the end becomes the way covered after 6.5 seconds.
            float at = mark.point >= 0 ? clip.path.GetMarks()[mark.point] : clip.WayAfter(clip.Seconds() - mark.beforeEnd);
            clip.marks.push_back({mark.name, at});
        }
        MotionClip::Register(run.clip, std::move(clip));
    }
}

SkiAniMgr::SkiAniMgr(Node& node, Guest& guest)
    : guest(guest), animator(node.Add<ClipPlayer>())
{
    animator.marked.Add(*this, [this](const std::string& mark) { OnMark(mark); });
}

Wait<> SkiAniMgr::PlaySkiAni(const std::string& run, bool willFall)
{
    bool isHigh = run.starts_with("ski_high"), isJump = run.starts_with("ski_LowJump");
    isSkiFallDown = willFall;
    guest.FaceByDirection(Direction::Down);
    guest.PlayAnim(isHigh || isJump ? "boarding1" : "skiing2");
    if (!isJump)
        animator.speed = isHigh ? 1 : Random::Range(.8f, 1.1f);
    // The trail has to exist before the clip plays, since the marks reach into it.
    trail = EffectMgr::instance->GetSkiVfx(GetNode());
    animator.Play(run);
    leaning = Clock::instance->motionClips.Add(*this, [this](float seconds) { Lean(seconds); });
    return Raised(animator.marked, [](const std::string& mark) { return mark == "OnPlayEnd"; });
}

void SkiAniMgr::Stop()
{
    animator.Stop();
    leaning.Stop();
    guest.Lean(0);
    isBraking = false;
    trail = {};
    fall = {};
}

// The new animation starts halfway through the hop, .18 of .36 seconds in. The name is taken by
// value because the routine outlives the call.
Routine SkiAniMgr::ChangeSkis(std::string animation)
{
    constexpr float HalfAHop = .18f;
    guest.Jump(.3f, 2 * HalfAHop);
    puff = EffectMgr::instance->GetFallDownSnowVfx(GetNode());
    puff->scale = {.5f, .5f};
    co_await Seconds(HalfAHop);
    guest.PlayAnim(animation);
    co_await Seconds(HalfAHop);
}

void SkiAniMgr::OnMark(const std::string& mark)
{
    if (mark == "OnSpeedCut") {
        // From here on Lean brings the guest back upright.
        isBraking = true;
        guest.PlayAnim(isSkiFallDown ? "skiing3" : "skiing_stop1", false);
        if (isSkiFallDown) {
            trail->Get<Particles>()->Stop();
            fall = EffectMgr::instance->GetFallDownSnowVfx(GetNode());
        }
    } else if (mark == "OnPlayEnd")
        trail->Get<Particles>()->Stop();
    else if (mark == "OnFaceToRight" || mark == "OnFaceToLeft")
        Turn(mark == "OnFaceToRight");
    else if (mark == "SkiJump")
        Jump();
}

// Skiers are drawn for a gentle slope. Where the way is steeper or flatter, the skier leans by half the difference,
// which looks right.
void SkiAniMgr::Lean(float seconds)
{
    constexpr float Drawn = 30, Most = 20, Turn = 100;      // degrees; `Turn` per second
    Vec2 way = animator.GetWay();
    float side = guest.GetIsFacingLeft() ? 1.f : -1.f;
    // The angle below the horizontal, measured towards the side the guest faces, so both sides
    // give the same number. A fall of 50 degrees gives a lean of (50 - 30) / 2 = 10, and one of 80
    // is held at 20.
    float falls = std::atan2(-way.y, -way.x * side) / Degree;
    float wanted = isBraking || way == Vec2{} ? 0 : side * std::clamp((falls - Drawn) / 2, -Most, Most);
    float lean = guest.GetLean();
    guest.Lean(lean + std::clamp(wanted - lean, -Turn * seconds, Turn * seconds));
}

// In the air the skier throws up no snow.
void SkiAniMgr::Jump()
{
    Figure::Events& jump = guest.PlayAnim("boarding2", false);
    // Mark 0 of the animation is the take-off; any other mark brings the snow back.
    jump.marked.Add(*this, [this](int mark) {
        Particles& snow = *trail->Get<Particles>();
        mark == 0 ? snow.Stop() : snow.Play();
    });
    jump.ended.Add(*this, [this] { guest.PlayAnim("boarding1"); });
}

// The guest changes sides only once the turning animation has ended; until then Lean still reckons
// with the old side.
void SkiAniMgr::Turn(bool right)
{
    guest.PlayAnim("boarding3", false).ended.Add(*this, [this, right] {
        right ? guest.FaceToRight() : guest.FaceToLeft();
        guest.PlayAnim("boarding1");
    });
}
