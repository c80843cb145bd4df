#include "park/CameraFocusMgr.h"

#include "core/PageHold.h"
#include "engine/Clock.h"
#include "engine/Node.h"
#include "park/InputTargetCamera.h"
#include "park/ParkMap.h"

#include <algorithm>
#include <cmath>

namespace {

InputTargetCamera& View() { return *InputTargetCamera::instance; }

// The entry of an object, or the common one for all that have none: then the object itself is looked at.
const MapFocus* FindFocus(parkObjIdEnum id, MapFocus& own)
{
    const ParkMap& map = ParkMap::Get();
    for (const MapFocus& entry : map.camera.focus)
        if (entry.id == int(id))
            return &entry;
    for (const MapThing& thing : map.objects)
        if (thing.object == int(id)) {
            own = map.camera.other;
            own.at = {{thing.x, thing.y}};
            return &own;
        }
    return nullptr;
}

struct Flag                                             // set as long as it lives
{
    explicit Flag(bool& flag) : flag(flag) { flag = true; }
    ~Flag() { flag = false; }
    bool& flag;
};

}

void CameraFocusMgr::Init(bool isFirstLogin)
{
    View().SetOrzSize(InputTargetCamera::CalculateOrzSize(isFirstLogin ? InputTargetCamera::MinT : InputTargetCamera::MaxT));
    View().SetPos(ParkMap::Get().camera.start);
}

float CameraFocusMgr::GetOrzSizeByLevel(FocusLevelEnum level) const
{
    using T = InputTargetCamera;
    if (level >= FocusLevelEnum::Level0 && level <= FocusLevelEnum::Level10)
        return T::CalculateOrzSize(1 + .1f * float(int(level) - int(FocusLevelEnum::Level0)));
    switch (level) {
    case FocusLevelEnum::DoNotChange: return View().GetOrzSize();
    case FocusLevelEnum::Middle:
    case FocusLevelEnum::FoodLevel:
    case FocusLevelEnum::SkiLowLevelSize:
    case FocusLevelEnum::SkiHighLevelSize: return T::CalculateOrzSize(T::MaxT);
    case FocusLevelEnum::GlacierForest: return T::CalculateOrzSize(T::GlacierForestT);
    case FocusLevelEnum::VeryBig: return T::CalculateOrzSize(T::MinT);
    case FocusLevelEnum::ShoppingLevel: return T::CalculateOrzSize(T::ShoppingLevelT);
    case FocusLevelEnum::PlayerLevel: return T::CalculateOrzSize(T::PlayerLevelT);
    default: return T::CalculateOrzSize(T::MiddleT);
    }
}

Routine CameraFocusMgr::FocusByParkObjId(parkObjIdEnum id, FocusLevelEnum level)
{
    MapFocus own;
    const MapFocus* entry = FindFocus(id, own);
    if (!entry)
        LogError("FindTargetItemDataInList error, parkObjId:" + std::string(NameOf(id)));
    if (isCameraMoving || !entry)
        co_return;
    Flag moving(isCameraMoving);
    FocusLevelEnum ownLevel = FromName<FocusLevelEnum>(entry->level).value_or(FocusLevelEnum::Normal);
    float size = level == FocusLevelEnum::None ? GetOrzSizeByLevel(ownLevel) : View().GetOrzSize();
    co_await DoFocus(size, entry->at + entry->offset, FocusSpeedEnum::Normal);
}

Routine CameraFocusMgr::FocusByPos(Vec2 world, FocusLevelEnum level, FocusSpeedEnum speed)
{
    return DoFocus(GetOrzSizeByLevel(level), world, speed);
}

Routine CameraFocusMgr::TransitionOrzSize(float size, FocusSpeedEnum speed)
{
    return DoFocus(size, View().GetPos(), speed);
}

Routine CameraFocusMgr::ResumeCamera()
{
    return Glide(originOrzSize, View().GetPos(), FocusSpeedEnum::Normal);
}

Routine CameraFocusMgr::FocusForMaterialGatherEntrance(Vec2 world, FocusLevelEnum level)
{
    originPos = View().GetPos();
    float size = GetOrzSizeByLevel(level);
    return DoFocus(size, world - Vec2{0, size / 2}, FocusSpeedEnum::Normal);
}

Routine CameraFocusMgr::ResumeFocusForMaterialGatherEntrance()
{
    return DoFocus(originOrzSize, originPos, FocusSpeedEnum::Normal);
}

Routine CameraFocusMgr::DoFocus(float size, Vec2 world, FocusSpeedEnum speed)
{
    originOrzSize = View().GetOrzSize();
    PageHold hold(GetNode());
    co_await Glide(size, world, speed);
}

// In even steps, a fixed number of them; a pinch or another move in between only makes it a little longer.
Routine CameraFocusMgr::Glide(float size, Vec2 world, FocusSpeedEnum speed)
{
    constexpr double Longest = 3;
    int frames = speed == FocusSpeedEnum::Slow ? 80 : 15;
    Vec2 target = InputTargetCamera::GetCameraFinalPosByWorldPos(world, size);
    float zoomStep = std::abs(size - View().GetOrzSize()) / float(frames);
    float moveStep = Distance(View().GetPos(), target) / float(frames);
    double end = Clock::instance->Now() + Longest;
    for (;;) {
        float zoom = size - View().GetOrzSize();
        Vec2 way = target - View().GetPos();
        bool isLast = (std::abs(zoom) <= zoomStep + .001f && way.Length() <= moveStep + .001f) || Clock::instance->Now() >= end;
        View().SetOrzSize(isLast ? size : View().GetOrzSize() + std::clamp(zoom, -zoomStep, zoomStep));
        View().SetPos(isLast || way.Length() <= moveStep ? target : View().GetPos() + way * (moveStep / way.Length()));
        if (isLast)
            break;
        co_await NextFrame();
    }
    co_await Seconds(.1f);
}

void CameraFocusMgr::LockCameraAtSth(Node& target)
{
    following.Stop();
    following = Follow(&target);
}

Routine CameraFocusMgr::Follow(Ref<Node> target)
{
    while (target) {
        co_await NextFrame();
        if (target)
            View().SetPos(target->GetWorldPosition());
    }
}
