/*
 * Moves a figure through the park and keeps its looks in step with its movement. Two figures,
 * front and back, share one body and take turns being shown; mirroring the body makes four
 * directions of them. Move runs a single tween that turns the walker at each point, and PlayAnim
 * and Show keep the name, phase and speed of the animation consistent when either the animation or
 * the figure changes. Between SetParent and SetParentToOrigin the carrier determines the place and
 * the drawing order.
 */
#include "guests/Walker.h"

#include "engine/Moves.h"
#include "engine/Random.h"

// The node needs a parent already, since that is where SetParentToOrigin returns it. The random
// phase keeps walkers who stand about from moving in unison.
Walker::Walker(Node& node, const std::string& front, const std::string& back, const std::string& skin, std::string walkAnimation)
    : body(node.AddChild("body")), frontSke(body.Add<Figure>(front, skin)), backSke(body.Add<Figure>(back, skin)),
      origin(*node.GetParent()), activeSke(&frontSke), walkAnimation(std::move(walkAnimation)), phase(Random::Range(0.f, 1.f))
{
    node.reach = 2;
    backSke.shown = false;
}

void Walker::Tick(float)
{
    if (!rides)
        GetNode().sorting = On(layer, OrderAt(GetPosition().y));
}

// ---- walking

Wait<> Walker::Move(std::vector<Vec2> points)
{
    // The old tween must go first, or two would move the node at once.
    Stop();
    Vec2 from = GetPosition();
    float length = 0;
    for (Vec2 point : points) {
        length += Distance(from, point);
        from = point;
    }
    // On reaching a point it turns towards the next one that is not where it stands
    auto turn = [this, points](int next) {
        // A point closer than .1 gives no usable direction: a difference of (0, 0) would turn the
        // walker to the right.
        while (next < int(points.size()) && Distance(points[next], GetPosition()) < .1f)
            next++;
        if (next < int(points.size()))
            FaceToPos(points[next]);
    };
    turn(0);
    PlayWalkAnim();
    // 6 units at a moveSpeed of 2 take 3 seconds. The time scale is passed separately, so that
    // UpdateWalkTimeScale can change it on the way.
    tweener = MoveAlong(GetNode(), points, length / moveSpeed, {.speed = GetWalkTimeScale(), .then = [this] { Arrived(); }}, turn);
    return Raised(tweener->completed);
}

void Walker::Stop()
{
    if (tweener)
        tweener->Stop();
}

// Feet keep up with the way.
float Walker::GetPace() const
{
    const Animation* played = activeSke->GetSkeleton().Find(animation);
    // With a moveSpeed of 1.2, a scale of 1 and a ground of .6 the animation plays at double
    // speed. Animations that cover no ground play at 1.
    return played && played->ground > 0 ? moveSpeed * GetWalkTimeScale() / played->ground : 1;
}

void Walker::UpdateWalkTimeScale()
{
    if (tweener)
        tweener->SetSpeed(GetWalkTimeScale());
    activeSke->speed = GetPace();
}

// ---- looks

bool Walker::FaceToPos(Vec2 target)
{
    Vec2 way = target - GetPosition();
    // A way of (-1, 2) gives Left, (1, 2) Up, (-1, -2) Down and (1, -2) Right.
    Direction wanted = way.y > 0 ? (way.x < 0 ? Direction::Left : Direction::Up) : way.x < 0 ? Direction::Down : Direction::Right;
    return wanted != facingDirection && FaceByDirection(wanted);
}

bool Walker::FaceByDirection(Direction direction)
{
    facingDirection = direction;
    if (direction != Direction::None)
        Show(direction == Direction::Up || direction == Direction::Left ? backSke : frontSke,
             direction == Direction::Down || direction == Direction::Left);
    return true;
}

void Walker::Show(Figure& figure, bool facesLeft)
{
    body.scale.x = facesLeft ? 1 : -1;
    // The same figure needs no more than the mirroring; its animation runs on undisturbed.
    if (&figure == activeSke)
        return;
    Figure& before = *std::exchange(activeSke, &figure);
    before.shown = false;
    figure.shown = true;
    if (animation.empty())
        return;
    // The other figure takes over in mid-step, so a turn doesn't restart the animation.
    figure.phase = before.GetPhase();
    figure.speed = before.speed;
    figure.Play(animation, loops);
    before.Stop();
}

Figure::Events& Walker::PlayAnim(const std::string& name, bool loop)
{
    // Must come before strides and the animation change: it saves where the old walk stopped, so
    // that the next walking animation continues from there.
    if (strides)
        stride = activeSke->GetPhase();
    const Animation* next = activeSke->GetSkeleton().Find(name);
    strides = next && next->ground > 0;
    animation = name;
    loops = loop;
    activeSke->phase = name == "horse" ? 0 : strides ? stride : phase;      // a rider rocks with the horse
    activeSke->speed = GetPace();
    return activeSke->Play(name, loop);
}

// ---- riding

void Walker::SetParent(Node& carrier, Vec2 place)
{
    Stop();
    rides = true;
    // Tick leaves the sorting alone while rides is set, so the value from the last walk has to be
    // cleared here.
    GetNode().sorting.reset();
    GetNode().SetParent(carrier);
    MoveLocalTo(GetNode(), place, .3f);
}

void Walker::SetParentToOrigin()
{
    rides = false;
    // The slide into place that SetParent began may still run, and its target is relative to the
    // carrier.
    Clock::instance->StopTweens(GetNode());
    GetNode().SetParent(origin);
}
