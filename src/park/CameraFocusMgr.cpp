/*
 * Glides the camera to places in the park and gives the player's zoom back afterwards. The focus
 * methods work out a size and a place and hand them to DoFocus, which notes what is shown, keeps
 * the player's zoom in ownT and runs Glide. The number in latest decides which of several moves
 * may go on. Tick watches the holders of the page, staying and running, and glides back once none
 * of them keeps the view.
 */
#include "park/CameraFocusMgr.h"

#include "core/ConfigTable.h"
#include "core/PageHold.h"
#include "engine/Clock.h"
#include "engine/Ease.h"
#include "engine/Input.h"
#include "engine/Node.h"
#include "kit/Place.h"
#include "park/InputTargetCamera.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/WindowMgr.h"
#include "walkers/ParkMap.h"

#include <algorithm>
#include <cmath>

namespace {
InputTargetCamera& View() { return *InputTargetCamera::instance; }

Routine Await(Node&, Wait<> done) { co_await done; }

// Also ends with the thing itself, or when the player turns to a window.
Routine AwaitTap(Node&, Wait<> done)
{
    co_await First(std::move(done), Raised(WindowMgr::instance->windowAwakeEvent));
}
}

void CameraFocusMgr::Woken()
{
    View().taken.Add(*this, [this](bool zooms) {
        // A running Glide compares its own number with this one after each frame, so raising it
        // ends that move without a jump.
        latest++;
        if (running.Get() > 0)                          // he doesn't want to see it
            staying.Stop();
        // The zoom he has just chosen by hand is his own now. With ownT kept, Tick would glide
        // back to the older one.
        if (zooms)
            ownT.reset();
    });
}

// Gives the zoom back to the player.
void CameraFocusMgr::Tick(float)
{
    const MainPageOccupyMgr& page = *MainPageOccupyMgr::instance;
    bool hasTurnedAway = HasPlayerMoved() && !Camera::instance->GetViewed().Contains(shown.at);
    if (hasTurnedAway && running.Get() == 0 && players.Get() == 0)      // who plays with the deer follows it through the park
        staying.Stop();
    // Holders counted in players don't count as showing something: with one occupier that is also
    // in players, 1 > 1 is false and the zoom may return, while a second occupier makes it 2 > 1.
    bool isShown = page.GetOccupiers().size() > size_t(players.Get()) || page.IsNextComing();
    if (ownT && !isShown && !staying.IsRunning() && running.Get() == 0 && !View().IsInHand())
        Glide(GetOwnSize(), HasPlayerMoved() ? View().GetPos() : shown.GetView(GetOwnSize()), FocusSpeedEnum::Normal);
}

// Since the latest move. A tap may move the view a little, too.
bool CameraFocusMgr::HasPlayerMoved() const
{
    // The drag distance is scaled by the width of the view, so the limit is the same share of the
    // screen at every zoom.
    return Distance(View().GetPos(), shownFrom) > Input::DragStart * Camera::instance->GetWidth() / Camera::CanvasWidth;
}

void CameraFocusMgr::Init(bool isFirstLogin)
{
    View().SetOrthoSize(GetOrthoSizeByLevel(isFirstLogin ? FocusLevelEnum::Level0 : FocusLevelEnum::Level10));
    View().SetPos(ParkMap::Get().camera.start);
}

float CameraFocusMgr::GetOrthoSizeByLevel(FocusLevelEnum level) const
{
    using T = InputTargetCamera;
    // The eleven levels are steps of a tenth: Level3 is 103, so it gives 1 + .1 * 3 = 1.3, and
    // Level10 gives 2.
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
    // None, Normal and Big end up here. Middle doesn't: it has MaxT above.
    default: return T::CalculateOrthoSize(T::MiddleT);
    }
}

float CameraFocusMgr::GetOwnSize() const
{
    // With ownT empty the view already has the player's zoom, so its present size is the answer.
    return ownT ? InputTargetCamera::CalculateOrthoSize(*ownT) : View().GetOrthoSize();
}

// The object's own entry, or the common one, which looks at the object itself.
std::optional<MapFocus> CameraFocusMgr::GetFocusItemDataById(parkObjIdEnum id)
{
    const ParkMap& map = ParkMap::Get();
    if (const MapFocus* entry = First(map.camera.focus, &MapFocus::id, int(id)))
        return *entry;
    if (const MapThing* thing = map.FindObject(int(id))) {
        // A copy, so that the map's common entry keeps its own place. Its level and offset still
        // apply to the object.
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
    // Counts as running until this routine ends, and so covers the whole of FocusOn, which doesn't
    // look at this count itself.
    std::shared_ptr<void> move = runningToObjects.Join();
    co_await FocusOn(id, level);
}

Routine CameraFocusMgr::FocusOn(parkObjIdEnum id, FocusLevelEnum level)
{
    std::optional<MapFocus> entry = GetFocusItemDataById(id);
    if (!entry)
        co_return;
    // A level name in the map that the enum doesn't know counts as Normal.
    FocusLevelEnum ownLevel = FromName<FocusLevelEnum>(entry->level).value_or(FocusLevelEnum::Normal);
    float size = level == FocusLevelEnum::None ? GetOrthoSizeByLevel(ownLevel) : GetOwnSize();
    co_await DoFocus(size, {entry->at + entry->offset}, FocusSpeedEnum::Normal);
}

Routine CameraFocusMgr::FocusByPos(Vec2 world, FocusLevelEnum level, FocusSpeedEnum speed)
{
    return DoFocus(GetOrthoSizeByLevel(level), {world}, speed);
}

Routine CameraFocusMgr::FocusToTap(Node& thing, Signal<>& done)
{
    float buttons = 330 + GetBottomGap();               // with the task above them
    // The smaller size is the closer view, so this may zoom in from the player's zoom but never
    // out.
    float size = std::min(GetOwnSize(), InputTargetCamera::GetSizeToLift(thing.GetWorldPosition(), buttons));
    Routine move = DoFocus(size, {thing.GetWorldPosition()}, FocusSpeedEnum::Normal);
    // DoFocus stops the staying of the move before, so the new one is set after that call.
    staying = AwaitTap(thing, Raised(done));
    return move;
}

void CameraFocusMgr::StayUntil(Wait<> done) { staying = Await(GetNode(), std::move(done)); }

Routine CameraFocusMgr::FocusForMaterialGatherEntrance(Vec2 world, FocusLevelEnum level)
{
    // The middle of the screen goes half of its half height below the place: at size 8 that is 4
    // lower, which puts the place in the middle of the upper half.
    return DoFocus(GetOrthoSizeByLevel(level), {world, .5f}, FocusSpeedEnum::Normal);
}

Routine CameraFocusMgr::DoFocus(float size, Shown what, FocusSpeedEnum speed)
{
    shown = what;
    // Worked out by the same function as Glide's goal, so HasPlayerMoved measures from where the
    // move really ends, not from the place that was asked for.
    shownFrom = InputTargetCamera::GetCameraFinalPosByWorldPos(what.GetView(size), size);
    // Only the first of several moves in a row keeps the zoom. A later one would take the size of
    // the move before it for the player's.
    if (!ownT)
        ownT = View().GetT();
    staying.Stop();
    PageHold hold(GetNode());
    co_await Glide(size, what.GetView(size), speed);
}

// Place and zoom follow one curve, so that nothing beyond the map comes into view on the way. A view that was pulled past
// an edge comes back meanwhile.
Routine CameraFocusMgr::Glide(float size, Vec2 world, FocusSpeedEnum speed)
{
    std::shared_ptr<void> move = running.Join();
    const int number = ++latest;
    View().Stop();
    Vec2 from = View().GetPos(), to = InputTargetCamera::GetCameraFinalPosByWorldPos(world, size);
    float fromSize = View().GetOrthoSize(), way = Distance(from, to);
    bool moves = speed != FocusSpeedEnum::AtOnce && (way > .001f || std::abs(size - fromSize) > .001f);
    // The time grows with the way up to a limit: a way of 10 takes .35 + .3 = .65 seconds, and
    // from about 18.3 on it stays at .9. With 0 seconds the loop is skipped and the view is set at
    // once below.
    float seconds = !moves ? 0 : speed == FocusSpeedEnum::Slow ? 1.8f : std::min(.35f + .03f * way, .9f);
    for (double begin = Clock::instance->Now(), passed = 0; passed < seconds;) {
        co_await NextFrame();
        if (number != latest)
            break;
        passed = Clock::instance->Now() - begin;
        float k = Eased(Ease::InOutSine, std::min(float(passed) / seconds, 1.f));
        View().Show(Lerp(from, to, k), Lerp(fromSize, size, k));
    }
    // The loop ends by arriving or by being overtaken. An overtaken move must touch neither the
    // view nor ownT, which belong to the newer one or to the player's hand.
    if (number != latest)
        co_return;
    View().Show(to, size);
    // The exact comparison works because a move back gets its size from GetOwnSize itself. A focus
    // that keeps the player's zoom also ends here with ownT cleared.
    if (size == GetOwnSize())
        ownT.reset();
}

Routine CameraFocusMgr::CameraFocusComplete()
{
    while (running.Get() > 0)
        co_await NextFrame();
}

void CameraFocusMgr::LockCameraAtSth(Node& target)
{
    // The old routine stops before the new one is made, so two targets don't pull at the view
    // together.
    following.Stop();
    following = Follow(&target);
}

// Follows a little behind, so that the view neither begins with a jump nor shakes with every step.
Routine CameraFocusMgr::Follow(Ref<Node> target)
{
    constexpr float Closeness = 8, Start = .5f;         // per second; seconds until it follows that closely
    const double begin = Clock::instance->Now();
    for (double last = begin, now; target; last = now) {
        co_await NextFrame();
        now = Clock::instance->Now();
        float closeness = Closeness * std::min(float(now - begin) / Start, 1.f);
        // The exponential makes the pace independent of the frame rate. At full closeness a frame
        // of 1/60 second covers 1 - exp(-8/60), about an eighth of the way that is left; a quarter
        // of a second after the start, closeness is only 4.
        float way = 1 - std::exp(-closeness * float(now - last));
        // Asked again, because the target may have gone during the wait for the frame.
        if (target)
            View().SetPos(Lerp(View().GetPos(), target->GetWorldPosition(), way));
    }
}
