#include "park/CameraFocusMgr.h"

#include "core/ConfigTable.h"
#include "core/PageHold.h"
#include "engine/Clock.h"
#include "engine/Ease.h"
#include "engine/Node.h"
#include "kit/Place.h"
#include "park/InputTargetCamera.h"
#include "walkers/ParkMap.h"

#include <algorithm>
#include <cmath>

namespace {
InputTargetCamera& View() { return *InputTargetCamera::instance; }
}

void CameraFocusMgr::Woken()
{
    View().taken.Add(*this, [this](bool zooms) {
        latest++;
        goal.reset();
        if (zooms) {
            originT.reset();
            resuming.Stop();
        }
    });
}

void CameraFocusMgr::Init(bool isFirstLogin)
{
    View().SetOrthoSize(GetOrthoSizeByLevel(isFirstLogin ? FocusLevelEnum::Level0 : FocusLevelEnum::Level10));
    View().SetPos(ParkMap::Get().camera.start);
    originT = View().GetT();
}

float CameraFocusMgr::GetOrthoSizeByLevel(FocusLevelEnum level) const
{
    using T = InputTargetCamera;
    if (level >= FocusLevelEnum::Level0 && level <= FocusLevelEnum::Level10)
        return T::CalculateOrthoSize(1 + .1f * float(int(level) - int(FocusLevelEnum::Level0)));
    switch (level) {
    case FocusLevelEnum::DoNotChange: return GetOwnSize();
    case FocusLevelEnum::Middle:
    case FocusLevelEnum::FoodLevel:
    case FocusLevelEnum::SkiLowLevelSize:
    case FocusLevelEnum::SkiHighLevelSize: return T::CalculateOrthoSize(T::MaxT);
    case FocusLevelEnum::GlacierForest: return T::CalculateOrthoSize(T::GlacierForestT);
    case FocusLevelEnum::VeryBig: return T::CalculateOrthoSize(T::MinT);
    case FocusLevelEnum::ShoppingLevel: return T::CalculateOrthoSize(T::ShoppingLevelT);
    case FocusLevelEnum::PlayerLevel: return T::CalculateOrthoSize(T::PlayerLevelT);
    default: return T::CalculateOrthoSize(T::MiddleT);
    }
}

// The player's, also while something is shown closer and the view has yet to come back.
float CameraFocusMgr::GetOwnSize() const
{
    return originT && (goal || resuming.IsRunning()) ? InputTargetCamera::CalculateOrthoSize(*originT) : View().GetOrthoSize();
}

// Its own entry, or the common one for all that have none: then the object itself is looked at.
std::optional<MapFocus> CameraFocusMgr::GetFocusItemDataById(parkObjIdEnum id)
{
    const ParkMap& map = ParkMap::Get();
    if (const MapFocus* entry = First(map.camera.focus, &MapFocus::id, int(id)))
        return *entry;
    if (const MapThing* thing = map.FindObject(int(id))) {
        MapFocus entry = map.camera.other;
        entry.at = {{thing->x, thing->y}};
        return entry;
    }
    LogError("FindTargetItemDataInList error, parkObjId:" + std::string(NameOf(id)));
    return std::nullopt;
}

Routine CameraFocusMgr::FocusByParkObjId(parkObjIdEnum id, FocusLevelEnum level)
{
    if (runningToObjects.Get() > 0)
        co_return;
    std::shared_ptr<void> move = runningToObjects.Join();
    co_await FocusOn(id, level);
}

Routine CameraFocusMgr::FocusOn(parkObjIdEnum id, FocusLevelEnum level)
{
    std::optional<MapFocus> entry = GetFocusItemDataById(id);
    if (!entry)
        co_return;
    FocusLevelEnum ownLevel = FromName<FocusLevelEnum>(entry->level).value_or(FocusLevelEnum::Normal);
    float size = level == FocusLevelEnum::None ? GetOrthoSizeByLevel(ownLevel) : GetOwnSize();
    co_await DoFocus(size, entry->at + entry->offset, FocusSpeedEnum::Normal);
}

Routine CameraFocusMgr::FocusByPos(Vec2 world, FocusLevelEnum level, FocusSpeedEnum speed)
{
    return DoFocus(GetOrthoSizeByLevel(level), world, speed);
}

Routine CameraFocusMgr::FocusToTap(Vec2 world, Signal<>& done)
{
    float buttons = 330 + GetBottomGap();               // with the task above them
    float own = GetOwnSize(), size = std::min(own, InputTargetCamera::GetSizeToLift(world, buttons));
    Routine move = DoFocus(size, world, FocusSpeedEnum::Normal);
    if (size < own)
        resuming = ResumeOnce(Raised(done));
    return move;
}

Routine CameraFocusMgr::TransitionOrthoSize(float size)
{
    PageHold hold(GetNode());
    originT = View().GetT() * size / View().GetOrthoSize();
    ResumeCamera();
    co_await CameraFocusComplete();
}

void CameraFocusMgr::ResumeCamera()
{
    resuming.Stop();
    resuming = ResumeLater(0);
}

void CameraFocusMgr::ResumeCameraAfter(float seconds)
{
    if (running.Get() > 0)                              // somebody else has it now
        return;
    resuming.Stop();
    resuming = ResumeLater(seconds);
}

// A hand that moves the view would end it half-way: it waits for that, and goes on afterwards.
Routine CameraFocusMgr::ResumeLater(float seconds)
{
    if (seconds > 0)
        co_await Seconds(seconds);
    for (int number = -1; originT && number != latest;) {
        while (View().IsInHand())
            co_await Seconds(.2f);
        number = latest + 1;
        co_await Glide(InputTargetCamera::CalculateOrthoSize(*originT), goal.value_or(View().GetPos()), FocusSpeedEnum::Normal);
    }
}

Routine CameraFocusMgr::ResumeOnce(Wait<> done)
{
    co_await done;
    co_await ResumeLater(0);
}

Routine CameraFocusMgr::FocusForMaterialGatherEntrance(Vec2 world, FocusLevelEnum level)
{
    originPos = View().GetPos();
    float size = GetOrthoSizeByLevel(level);
    return DoFocus(size, world - Vec2{0, size / 2}, FocusSpeedEnum::Normal);
}

Routine CameraFocusMgr::ResumeFocusForMaterialGatherEntrance()
{
    float size = InputTargetCamera::CalculateOrthoSize(originT.value_or(View().GetT()));
    return DoFocus(size, originPos, FocusSpeedEnum::Normal);
}

Routine CameraFocusMgr::DoFocus(float size, Vec2 world, FocusSpeedEnum speed)
{
    if (!goal && !resuming.IsRunning())
        originT = View().GetT();
    resuming.Stop();
    PageHold hold(GetNode());
    co_await Glide(size, world, speed);
}

// Place and zoom follow one curve. Between two views of the map all others show nothing but the map, too; one that had
// given way past an edge comes back on the way.
Routine CameraFocusMgr::Glide(float size, Vec2 world, FocusSpeedEnum speed)
{
    std::shared_ptr<void> move = running.Join();
    const int number = ++latest;
    goal = world;
    View().Stop();
    Vec2 from = View().GetPos(), to = InputTargetCamera::GetCameraFinalPosByWorldPos(world, size);
    float fromSize = View().GetOrthoSize(), way = Distance(from, to);
    bool moves = way > .001f || std::abs(size - fromSize) > .001f;
    float seconds = !moves ? 0 : speed == FocusSpeedEnum::Slow ? 1.8f : std::min(.35f + .03f * way, .9f);
    for (double begin = Clock::instance->Now(), passed = 0; passed < seconds;) {
        co_await NextFrame();
        if (number != latest)
            break;
        passed = Clock::instance->Now() - begin;
        float k = Eased(Ease::InOutSine, std::min(float(passed) / seconds, 1.f));
        View().Show(Lerp(from, to, k), Lerp(fromSize, size, k));
    }
    if (number == latest)
        goal.reset();
}

Routine CameraFocusMgr::CameraFocusComplete()
{
    while (running.Get() > 0)
        co_await NextFrame();
}

void CameraFocusMgr::LockCameraAtSth(Node& target)
{
    following.Stop();
    following = Follow(&target);
}

// A little behind, so that it neither begins with a jump nor shakes with every step.
Routine CameraFocusMgr::Follow(Ref<Node> target)
{
    constexpr float Closeness = 8, Start = .5f;         // a second; seconds until it is that close
    const double begin = Clock::instance->Now();
    for (double last = begin, now; target; last = now) {
        co_await NextFrame();
        now = Clock::instance->Now();
        float closeness = Closeness * std::min(float(now - begin) / Start, 1.f);
        float way = 1 - std::exp(-closeness * float(now - last));
        if (target)
            View().SetPos(Lerp(View().GetPos(), target->GetWorldPosition(), way));
    }
}
