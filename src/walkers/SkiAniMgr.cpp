#include "walkers/SkiAniMgr.h"

#include "effects/EffectMgr.h"
#include "engine/Clock.h"
#include "engine/MotionClip.h"
#include "engine/Particles.h"
#include "engine/Random.h"
#include "walkers/Guest.h"
#include "walkers/ParkMap.h"

void SkiAniMgr::RegisterRuns(const MapRuns& runs)
{
    for (const MapRun& run : runs.clips) {
        MotionClip clip{Path::Smooth({run.points.begin(), run.points.end()}), runs.speed};
        float length = clip.path.GetLength();
        for (const MapMark& mark : runs.marks.at(run.kind)) {
            // Whoever slows down evenly covers half the way in the same time
            float at = mark.point >= 0 ? clip.path.GetMarks()[mark.point] : length - mark.beforeEnd * runs.speed / 2;
            clip.marks.push_back({mark.name, at});
            if (mark.name == "OnSpeedCut")
                clip.brakesAt = at;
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
    isSkiFallDown = willFall && !isHigh;
    guest.FaceByDirection(Direction::Down);
    guest.PlayAnim(isHigh || isJump ? "boarding1" : "skiing2");
    if (!isJump)
        animator.speed = isHigh ? 1 : Random::Range(.5f, 1.f);
    trail = EffectMgr::instance->GetSkiVfx(GetNode());
    animator.Play(run);
    return Raised(animator.marked, [](const std::string& mark) { return mark == "OnPlayEnd"; });
}

void SkiAniMgr::Stop()
{
    animator.Stop();
    trail = {};
    fall = {};
}

void SkiAniMgr::OnMark(const std::string& mark)
{
    if (mark == "OnSpeedCut") {
        guest.PlayAnim(isSkiFallDown ? "skiing3" : "skiing_stop1", false);
        trail->Get<Particles>()->Stop();
        if (isSkiFallDown)
            fall = EffectMgr::instance->GetFallDownSnowVfx(GetNode());
    } else if (mark == "OnFaceToRight" || mark == "OnFaceToLeft")
        Turn(mark == "OnFaceToRight");
    else if (mark == "SkiJump")
        Jump();
}

// In the air it throws up no snow.
void SkiAniMgr::Jump()
{
    Figure::Events& jump = guest.PlayAnim("boarding2", false);
    jump.marked.Add(*this, [this](int mark) {
        Particles& snow = *trail->Get<Particles>();
        mark == 0 ? snow.Stop() : snow.Play();
    });
    jump.ended.Add(*this, [this] { guest.PlayAnim("boarding1"); });
}

void SkiAniMgr::Turn(bool right)
{
    guest.PlayAnim("boarding3", false).ended.Add(*this, [this, right] {
        right ? guest.FaceToRight() : guest.FaceToLeft();
        guest.PlayAnim("boarding1");
    });
}
