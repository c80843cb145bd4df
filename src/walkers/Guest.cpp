/*
 * Moves, animates and dresses a guest, and gives a visit the Waits and Routines to follow it by.
 * An action with a state of its own first calls SwitchState, which ends the former walk, bar, ski
 * run or tap area, and only then starts its animation or movement; the other way round it would
 * stop itself. Arriving and a completed progress bar both lead back to Idle. Hot sell and pace set
 * the speed, and the season's style decides the headgear.
 */
#include "walkers/Guest.h"

#include "core/EventMgr.h"
#include "core/GuestConfigMgr.h"
#include "core/Seasons.h"
#include "engine/Moves.h"
#include "engine/Random.h"
#include "engine/Touchable.h"
#include "kit/DisplayStyleMgr.h"
#include "kit/Parts.h"
#include "state/HotSell.h"
#include "walkers/Room.h"
#include "walkers/SkiAniMgr.h"
#include "walkers/WalkGraph.h"

namespace {

struct Manner { const char *walk, *stand, *growImpatient; };

const Manner& MannerOf(WalkAnimState state)
{
    static const Manner Manners[] = {                   // in the order of the states
        {"walk1", "stand2", "stand1"},
        {"walk_board1", "stand_board1", "wait_board1"},
        {"walk1", "stand1", "stand1"},
        {"walk1_flag", "stand2_flag", "stand2_flag"}};
    // The index isn't checked: a state added to WalkAnimState needs a row at the same place, or
    // this reads past the end.
    return Manners[int(state)];
}

// One unit to the right of `way`, on ground that is drawn half as high as it is wide.
Vec2 RightOf(Vec2 way)
{
    // Doubling y undoes the flattened drawing, so the vector is turned and measured on the ground
    // and flattened again at the end: (1, 0) gives (0, -.5). A way of almost no length gives zero
    // instead of a division by zero.
    Vec2 right{way.y * 2, -way.x};
    float length = right.Length();
    return length > .01f ? Vec2{right.x / length, right.y / length / 2} : Vec2{};
}

constexpr float WidestLane = .9f;

}

Guest& Guest::Create(Node& container, int guestId, Vec2 place)
{
    Node& node = container.AddChild(std::to_string(guestId));
    node.position = place;
    return node.Add<Guest>(node, guestId);
}

// SkiAniMgr receives the guest while it is still being built: clickArea, declared after skiAni,
// doesn't exist yet.
Guest::Guest(Node& node, int guestId)
    : Walker(node, "guest_front", "guest_back", std::to_string(guestId), "walk1"), guestId(guestId),
      lane(Random::Range(.2f, 1.f)), skiAni(node.Add<SkiAniMgr>(node, *this))
{
    // A running bar got its speed when it started, so a change of the hot sell has to be passed on
    // to it.
    EventMgr::hotSellStateChange.Add(*this, [this](bool) {
        UpdatePace();
        if (progressBarAnim)
            progressBarAnim->SetSpeed(HotSellSpeed());
    });
    if (auto seasons = DisplayStyleMgr::instance)
        seasons->AddObjToListAndSetCurStyle(*this, StyleRule::WaitsForAll,
                                            [this](DisplayStyleEnum style) { SetDisplayStyle(style); });
}

void Guest::RemoveGuestImmediately()
{
    // Listeners are handed the guest itself, so both events come before Destroy.
    EventMgr::guestLeavePark.Raise(*this);
    EventMgr::guestRemove.Raise(*this);
    GetNode().Destroy();
}

// ---- states

void Guest::SwitchState(GuestStateEnum newState)
{
    // The former state is kept because leaving Fall or SkiLow needs its own tidying below.
    // Switching to the same state also ends what was running.
    GuestStateEnum before = std::exchange(state, newState);
    Stop();
    StopProgressBar();
    snowWalk.Stop();
    skiAni.Stop();
    if (clickArea)
        clickArea->Destroy();
    clickArea = nullptr;
    if (before == GuestStateEnum::Fall)
        CleanAllSke();
    if (before == GuestStateEnum::SkiLow)
        FaceToLeft();
    // Idle alone brings its animation along, and plays it after the figures were reset and turned.
    // For other states the caller starts one afterwards.
    if (state == GuestStateEnum::Idle)
        PlayAnim(MannerOf(walkAnimState).stand);
}

float Guest::GetWalkTimeScale() const
{
    return HotSellSpeed() * pace;
}

void Guest::SetPace(float newPace)
{
    // The new pace is stored before UpdatePace runs, so GetWalkTimeScale already counts it. An
    // unchanged pace costs nothing.
    if (std::exchange(pace, newPace) != newPace)
        UpdatePace();
}

void Guest::PlayWalkAnim()
{
    PlayAnim(MannerOf(walkAnimState).walk);
}

Wait<> Guest::Walk(Vec2 to)
{
    // A path of one point has none to shift aside, so the guest goes straight there.
    return Walk(PathData{{}, {to}});
}

Wait<> Guest::Walk(int node)
{
    return Walk(WalkGraph::Get().FindPath(GetPosition(), node));
}

// A guest passes all points but the last on the right, at a distance of its own, so that a crowd neither walks in
// single file nor through oncoming guests. Nobody walks into what stands beside the way.
Wait<> Guest::Walk(PathData path)
{
    if (walkAnimState == WalkAnimState::SkiForWalking) {
        SwitchState(GuestStateEnum::SnowWalk);
        // The wait is taken before PushForward is started, as that routine ends by calling Arrive.
        Wait<> arrival = SetOut();
        snowWalk = PushForward(std::move(path.pointList));
        return arrival;
    }
    SwitchState(GuestStateEnum::Walk);
    // Only this copy is shifted; directions and room are measured on the original path, so shifts
    // don't add up. From (0, 0) by (2, 0) to (4, 0), with lane .5 and room .6, the middle point
    // becomes (2, -.15).
    std::vector<Vec2> points = path.pointList;
    Vec2 before = GetPosition();
    for (size_t i = 0; i + 1 < points.size(); i++) {
        Vec2 here = path.pointList[i], after = path.pointList[i + 1];
        float room = std::min({RoomBeside(before, here), RoomBeside(here, after), WidestLane});
        points[i] += RightOf(after - before) * lane * room;
        before = here;
    }
    return Move(std::move(points));
}

Wait<> Guest::Pass(int node)
{
    return Pass(WalkGraph::Get().FindPath(GetPosition(), node));
}

Wait<> Guest::Pass(PathData path)
{
    // Walk leaves the last point alone, so it is shifted here. The path must have at least one
    // point; if it has just one, the way is measured from where the guest stands.
    Vec2& end = path.pointList.back();
    Vec2 before = path.pointList.size() > 1 ? path.pointList[path.pointList.size() - 2] : GetPosition();
    end += RightOf(end - before) * lane * std::min(RoomBeside(before, end), WidestLane);
    return Walk(std::move(path));
}

Wait<> Guest::WalkNear(int node, float spread)
{
    PathData path = WalkGraph::Get().FindPath(GetPosition(), node);
    // Half the spread goes up and down, as the ground is drawn flattened: .4 means up to .4
    // sideways and .2 in height.
    path.pointList.back() += {Random::Range(-spread, spread), Random::Range(-spread, spread) / 2};
    return Walk(std::move(path));
}

// Walks on skis, up to two units per stroke.
Routine Guest::PushForward(std::vector<Vec2> points)
{
    for (Vec2 point : points) {
        float distance = Distance(GetPosition(), point);
        // Four units make int(4 / 2) + 1 = 3 strokes of 1.33 each. A point already reached makes
        // none, and max then keeps the division below from dividing by zero.
        int strokes = distance < .01f ? 0 : int(distance / 2) + 1;
        FaceToPos(point);
        for (Vec2 stroke = (point - GetPosition()) / float(std::max(strokes, 1)); strokes > 0; strokes--) {
            Figure::Events& skiing = PlayAnim("skiing1", false);
            // Taken before the marks are awaited, so that the animation may end during the glide
            // without being missed. The push covers a fifth of the stroke, the glide the other
            // four.
            Wait<> end = Raised(skiing.ended);
            co_await Raised(skiing.marked);
            Wait<> push = Arm(MoveLocalBy(GetNode(), stroke * .2f, .3f, {.ease = Ease::InSine}));
            co_await Raised(skiing.marked);
            co_await MoveLocalBy(GetNode(), stroke * .8f, 1.27f, {.ease = Ease::OutSine});
            co_await end;
        }
    }
    Arrive();
}

Wait<> Guest::Stand(float seconds, const std::string& animation)
{
    Stop();
    PlayAnim(animation);
    // The time is fixed at the start: 3 seconds at speed 3 last 1, even if the hot sell ends
    // meanwhile.
    return Seconds(seconds / HotSellSpeed());
}

Wait<> Guest::PlayOnce(const std::string& animation)
{
    return Raised(PlayAnim(animation, false).ended);
}

Routine Guest::StandAbout()
{
    // Never ends by itself, and starts no animation before the first pause is over. The manner is
    // looked up each time, so a changed walk state shows from the next movement on.
    for (;;) {
        co_await Seconds(Random::Range(2.f, 12.f));
        co_await PlayOnce(MannerOf(walkAnimState).growImpatient);
        PlayAnim(MannerOf(walkAnimState).stand);
    }
}

Wait<> Guest::Click(const std::string& animation)
{
    SwitchState(GuestStateEnum::StandAndWaitForClick);
    PlayAnim(animation);
    Node& area = GetNode().AddChild("click");
    clickArea = &area;
    TapArea& tap = area.Add<TapArea>(Box{{-.7f, -.5f}, {.7f, 2.9f}});
    // The first tap removes the area, but the state stays until the next SwitchState, which also
    // removes an untapped area.
    tap.click.Add(area, [&area] { area.Destroy(); });
    return Raised(tap.click);
}

Wait<> Guest::Ski(const std::string& run, bool isSkiFallDown)
{
    SwitchState(GuestStateEnum::SkiLow);
    return skiAni.PlaySkiAni(run, isSkiFallDown);
}

Routine Guest::ChangeSkis(std::string animation)
{
    return skiAni.ChangeSkis(std::move(animation));
}

void Guest::Sit(Node& seat, Vec2 place)
{
    SwitchState(GuestStateEnum::CableCarSit);
    FaceByDirection(Direction::Down);
    PlayAnim("sit_cable1");
    // Used for the move and as the hop's delay, so that the seat dips when the guest has reached
    // it.
    constexpr float OnTheSeat = .3f;
    SetParent(seat, place, OnTheSeat);
    Hop(seat, -.05f, OnTheSeat, 1, {.delay = OnTheSeat});   // the seat gives way under the guest
}

// ---- the bar over the head

Wait<> Guest::BeServed(float seconds, const std::string& animation)
{
    guestMomentEvent.Raise(GuestEmojiMoment::ProgressBar);
    SwitchState(GuestStateEnum::StandAndWait);
    // Only the plain "stand2" is exchanged for the stand with the flag; other animations play as
    // asked.
    bool holdsFlag = walkAnimState == WalkAnimState::WalkInDoorAndFlag && animation == "stand2";
    PlayAnim(holdsFlag ? MannerOf(walkAnimState).stand : animation);
    showProgressBarEvent.Raise(true);
    float height = animation == "sit_eat" ? -.3f : 1.5f;        // at a table a parasol is over the head
    Node& canvas = PutInPark(GetNode(), {0, height}, "canvas");
    canvasGameObj = &canvas;
    Image& bar = PutGauge(canvas, {-45, 0}, {90, 20});
    bar.amount = 1;
    // Speed is set apart from the seconds, unlike in Stand, so that it can change while the bar
    // runs from full to empty. Upon completion, SwitchState also removes the canvas.
    progressBarAnim = FillTo(bar, 0, seconds, {.speed = HotSellSpeed()});
    progressBarAnim->then = [this] {
        showProgressBarEvent.Raise(false);
        SwitchState(GuestStateEnum::Idle);
    };
    return Raised(progressBarAnim->completed);
}

void Guest::StopProgressBar()
{
    // Runs at every change of state, so there may be neither animation nor canvas.
    if (progressBarAnim)
        progressBarAnim->Stop();
    if (canvasGameObj)
        canvasGameObj->Destroy();
    canvasGameObj = nullptr;
}

// ---- headgear

void Guest::SetDisplayStyle(DisplayStyleEnum style)
{
    displayStyle = style;
    bool isStrong = guestId == int(GuestIdEnum::MuscleMan);             // his headband belongs to his looks
    bool isChild = guestId >= int(GuestIdEnum::LittleBoy);
    // All seasons' slots are hidden first, or the headgear of the previous style would stay on.
    for (const Season& season : GetSeasons())
        for (const char* slot : {season.headgear.front, season.headgear.back, season.headgear.child})
            ShowSlot(slot, false, false);
    const Season& season = GetSeason(GetThemeOfStyle(style));
    const Season::Headgear& worn = season.headgear;
    bool keepsOwn = isStrong || season.theme == ThemeTypeEnum::Original;
    // Headgear worn over the guest's own leaves "head" visible on an adult's front figure only;
    // the back figure shows it just for those who keep their own.
    ShowSlot("head", keepsOwn || (worn.isOverOwn && !isChild), keepsOwn);
    frontSke.SetSlotColour(isChild ? worn.child : worn.front, {});
    backSke.SetSlotColour(isChild ? worn.child : isStrong ? worn.front : worn.back, {});
}

void Guest::ShowSlot(const char* slot, bool onFront, bool onBack)
{
    auto colour = [](bool on) { return on ? Colour{} : Colour{0, 0, 0, 0}; };
    frontSke.SetSlotColour(slot, colour(onFront));
    backSke.SetSlotColour(slot, colour(onBack));
}

void Guest::CleanAllSke()
{
    frontSke.Reset();
    backSke.Reset();
    // The kept style is applied again because the reset figures have to be dressed anew.
    SetDisplayStyle(displayStyle);
}
