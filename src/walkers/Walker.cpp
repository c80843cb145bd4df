/*
 * Moves a figure along a list of points and keeps its looks in step. Move sets the path and hands
 * out a wait; Tick then advances the walker each frame until the last point, where Arrive raises
 * the signal behind that wait. Two skeletons, front and back, share one body, and only the active
 * one is shown. While the walker rides on a carrier it has no path and no sorting of its own,
 * until SetParentToOrigin gives them back to the ground.
 */
#include "walkers/Walker.h"

#include "core/GameConfig.h"
#include "engine/Moves.h"
#include "engine/Random.h"

#include <algorithm>
#include <cmath>

Walker::Walker(Node& node, const std::string& front, const std::string& back, const std::string& skin,
               std::string walkAnimation)
    : body(node.AddChild("body")), frontSke(body.Add<Figure>(front, skin)), backSke(body.Add<Figure>(back, skin)),
      origin(*node.GetParent()), activeSke(&frontSke), walkAnimation(std::move(walkAnimation)),
      phase(Random::Range(0.f, 1.f)), moveSpeed(GameConfig::guestDefaultMoveSpeed)
{
    node.reach = 2;
    backSke.shown = false;
}

void Walker::Tick(float seconds)
{
    if (next < path.size()) {
        // The sideways drift comes first, so that Advance measures from the shifted place and
        // still ends exactly on the last point.
        GetNode().position += aside * seconds;
        Advance(moveSpeed * GetWalkTimeScale() * seconds);
    }
    if (turning > 0)
        ComeRound(seconds);
    UpdateSortingOrder();
}

void Walker::UpdateSortingOrder()
{
    if (!rides)                                         // it may have arrived and got on within this frame
        GetNode().sorting = On(layer, OrderAt(GetPosition().y));
}

// ---- walking

Wait<> Walker::Move(std::vector<Vec2> points)
{
    // Drops the signal of an earlier walk without raising it.
    Stop();
    path = std::move(points);
    // Without points the walker goes to where it stands, so that the next Tick arrives; with an
    // empty path the wait would never end.
    if (path.empty())
        path.push_back(GetPosition());
    FaceNextPoint();
    PlayWalkAnim();
    return SetOut();
}

Wait<> Walker::SetOut()
{
    arrival = std::make_unique<Signal<>>();
    return Raised(*arrival);
}

void Walker::Arrive()
{
    // The signal is taken out first, because a listener may call Move at once, which makes a new
    // signal while this one is still being raised.
    auto over = std::exchange(arrival, nullptr);
    Arrived();
    over->Raise();
}

void Walker::Stop()
{
    arrival.reset();
    path.clear();
    next = 0;
}

Vec2 Walker::GetWay() const
{
    if (next >= path.size())
        return {};
    Vec2 way = path[next] - GetPosition();
    float length = way.Length();
    return length > .01f ? way / length : Vec2{};
}

void Walker::Advance(float way)
{
    Vec2 at = GetPosition();
    constexpr float Abreast = .25f;                     // close enough to pass a point; otherwise a crowd fights for it
    while (next < path.size()) {
        float left = Distance(at, path[next]);
        // Points on the way may be cut short, but the last one has to be reached.
        if (next + 1 < path.size() && left < Abreast) {
            next++;
            FaceNextPoint();
            continue;
        }
        if (way < left) {
            // Covers part of the leg: with .25 to go and 1 left, a quarter of it.
            GetNode().position = at + (path[next] - at) * (way / left);
            return;
        }
        // What is left of this frame's way goes into the next leg, so a long frame doesn't slow
        // the walker down.
        way -= left;
        at = path[next++];
        GetNode().position = at;
        FaceNextPoint();
    }
    Arrive();
}

// Half a step is too short to turn for, unless it is the last one.
void Walker::FaceNextPoint()
{
    constexpr float HalfAStep = .35f;
    for (size_t i = next; i < path.size(); i++) {
        float left = Distance(path[i], GetPosition());
        if (left > HalfAStep || (i + 1 == path.size() && left > .1f)) {
            FaceToPos(path[i]);
            return;
        }
    }
}

void Walker::SetMoveSpeed(float unitsPerSecond)
{
    moveSpeed = unitsPerSecond;
    UpdatePace();
}

// Makes the feet keep up with the ground.
void Walker::UpdatePace()
{
    const Animation* played = activeSke->GetSkeleton().Find(animation);
    // An animation made for .8 units a second is played 1.5 times as fast at 1.2. Those that cover
    // no ground run at normal speed.
    activeSke->speed = played && played->ground > 0 ? moveSpeed * GetWalkTimeScale() / played->ground : 1;
}

// ---- looks

bool Walker::FaceToPos(Vec2 target)
{
    Vec2 way = target - GetPosition();
    // Each direction is a quarter of the screen: (-1, -2) is Down and (1, 2) is Up. A level way
    // counts as below.
    Direction above = way.x < 0 ? Direction::Left : Direction::Up;
    Direction below = way.x < 0 ? Direction::Down : Direction::Right;
    Direction wanted = way.y > 0 ? above : below;
    return wanted != facingDirection && FaceByDirection(wanted);
}

bool Walker::FaceByDirection(Direction direction)
{
    facingDirection = direction;
    // Up and Left show the back, Down and Left face left. None is remembered but leaves the looks
    // alone.
    if (direction != Direction::None)
        Show(direction == Direction::Up || direction == Direction::Left ? backSke : frontSke,
             direction == Direction::Down || direction == Direction::Left);
    return true;
}

void Walker::Show(Figure& figure, bool facesLeft)
{
    if (facesLeft != GetIsFacingLeft() || &figure != activeSke)
        turning = 1;
    body.scale.x = facesLeft ? 1 : -1;
    // Applies the narrow width at once, before the next Tick.
    ComeRound(0);
    if (&figure == activeSke)
        return;
    Figure& before = *std::exchange(activeSke, &figure);
    before.shown = false;
    figure.shown = true;
    figure.TakeOver(before);
    if (animation.empty())
        return;
    // The new skeleton goes on at the same point of the animation, so the step doesn't jump when
    // the walker turns.
    figure.phase = before.GetPhase();
    figure.speed = before.speed;
    figure.Play(animation, loops);
    before.Stop();
}

// Turning takes a moment: the new side is narrow at first.
void Walker::ComeRound(float seconds)
{
    constexpr float Whole = .13f, Narrowest = .62f;
    turning = std::max(turning - seconds / Whole, 0.f);
    // At the start of a turn the width is .62, halfway through 1 - .38 * .25 = .905. The sign,
    // which holds the side, is kept.
    body.scale.x = std::copysign(1 - (1 - Narrowest) * turning * turning, body.scale.x);
}

Figure::Events& Walker::PlayAnim(const std::string& name, bool loop)
{
    // `strides` still describes the old animation here. The phase of a walk is saved before it is
    // replaced, so that the next walk goes on with the same step.
    if (strides)
        stride = activeSke->GetPhase();
    const Animation* next = activeSke->GetSkeleton().Find(name);
    strides = next && next->ground > 0;
    animation = name;
    loops = loop;
    activeSke->phase = name == "horse" ? 0 : strides ? stride : phase;      // a rider rocks with the horse
    UpdatePace();
    return activeSke->Play(name, loop);
}

void Walker::Jump(float height, float seconds)
{
    Hop(body, height, seconds);
}

// ---- riding

void Walker::SetParent(Node& carrier, Vec2 place, float seconds)
{
    // The path has to go, as its points don't apply to a place on the carrier.
    Stop();
    rides = true;
    GetNode().sorting.reset();
    GetNode().SetParent(carrier);
    GetNode().scale = {1, 1};                           // even if a tap is squashing the carrier at this moment
    // Zero asks for a time that fits the distance: 2 units take .8 seconds, and short ones at
    // least .45.
    if (seconds == 0)
        seconds = std::max(.45f, Distance(GetNode().position, place) * .4f);
    MoveLocalTo(GetNode(), place, seconds, {.ease = Ease::InOutSine});
    Jump(.12f, seconds);
}

void Walker::SetParentToOrigin()
{
    rides = false;
    // A move onto the carrier that is still running would otherwise pull the walker to a place
    // meant for the carrier's space.
    Clock::instance->StopTweens(GetNode());
    GetNode().SetParent(origin);
    GetNode().scale = {1, 1};
    UpdateSortingOrder();
}
