#include "park/CameraFocusMgr.h"

#include "core/PageHold.h"
#include "engine/Clock.h"
#include "engine/Node.h"
#include "park/InputTargetCamera.h"
#include "walkers/ParkMap.h"

#include <algorithm>
#include <cmath>

namespace {

InputTargetCamera& View() { return *InputTargetCamera::instance; }

struct Counted                                          // for as long as it exists
{
    explicit Counted(int& count) : count(count) { count++; }
    ~Counted() { count--; }
    int& count;
};

}

void CameraFocusMgr::Init(bool isFirstLogin)
{
    View().SetOrzSize(GetOrzSizeByLevel(isFirstLogin ? FocusLevelEnum::Level0 : FocusLevelEnum::Level10));
    View().SetPos(ParkMap::Get().camera.start);
    originOrzSize = View().GetOrzSize();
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

// Its own entry, or the common one for all that have none: then the object itself is looked at.
std::optional<MapFocus> CameraFocusMgr::GeFocusItemDataById(parkObjIdEnum id)
{
    const ParkMap& map = ParkMap::Get();
    for (const MapFocus& entry : map.camera.focus)
        if (entry.id == int(id))
            return entry;
    for (const MapThing& thing : map.objects)
        if (thing.object == int(id)) {
            MapFocus entry = map.camera.other;
            entry.at = {{thing.x, thing.y}};
            return entry;
        }
    LogError("FindTargetItemDataInList error, parkObjId:" + std::string(NameOf(id)));
    return std::nullopt;
}

Routine CameraFocusMgr::FocusByParkObjId(parkObjIdEnum id, FocusLevelEnum level)
{
    if (runningToObjects > 0)
        co_return;
    std::optional<MapFocus> entry = GeFocusItemDataById(id);
    if (!entry)
        co_return;
    Counted move(runningToObjects);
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

// Zoom and place each take a fixed number of even steps; a pinch or another move in between makes that a little longer.
// What has arrived is the player's again and is not pulled back.
Routine CameraFocusMgr::Glide(float size, Vec2 world, FocusSpeedEnum speed)
{
    Counted move(running);
    constexpr double Longest = 3;
    constexpr float Close = .001f;
    float frames = speed == FocusSpeedEnum::Slow ? 80 : 15;
    float zoomStep = std::abs(size - View().GetOrzSize()) / frames;
    float moveStep = Distance(View().GetPos(), world) / frames;
    Vec2 target = InputTargetCamera::GetCameraFinalPosByWorldPos(world, size);
    bool zooms = zoomStep > 0, moves = moveStep > 0;
    for (double end = Clock::instance->Now() + Longest; zooms || moves; co_await NextFrame()) {
        if (Clock::instance->Now() >= end) {
            View().SetOrzSize(size);
            View().SetPos(target);
            break;
        }
        if (zooms) {
            View().SetOrzSize(View().GetOrzSize() + std::clamp(size - View().GetOrzSize(), -zoomStep, zoomStep));
            zooms = std::abs(size - View().GetOrzSize()) > Close;
        }
        if (moves) {                                    // the map's edge may be in the way until the zoom has arrived
            Vec2 way = target - View().GetPos();
            View().SetPos(View().GetPos() + way * (moveStep / std::max(way.Length(), moveStep)));
            moves = Distance(View().GetPos(), target) > Close;
        }
    }
    co_await Seconds(.1f);
}

Routine CameraFocusMgr::CameraFocusComplete()
{
    while (running > 0)
        co_await NextFrame();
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
