/*
 * Builds ready-made tweens for nodes and images on top of StartTween, and the paths that things
 * travel on. The plain ones read their start at the first step and then write absolute values, so
 * two of them on one field overwrite each other. MoveLocalBy, Hop and the punches add differences
 * and can run beside other movement; punches of one value share a Swung record that keeps its rest
 * apart from the swings. A Path stores points with their summed lengths, by which At finds a
 * place.
 */
#include "engine/Moves.h"

#include "engine/Image.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <memory>
#include <utility>

namespace {

// Tweens a value from what it is at the first step to an end that may depend on that.
template <class T>
TweenPtr Change(Owner& owner, float seconds, TweenOptions options, std::function<T()> get, std::function<T(T)> end,
                std::function<void(T)> set, Ease usual = Ease::OutQuad)
{
    struct Range { T from, to; };
    // One lambda fills the range at the start, the other reads it in the steps. Each holds its own
    // copy of what it captures, hence the shared pointer.
    auto range = std::make_shared<Range>();
    return StartTween(owner, seconds, options,
        [=](float way) { set(Lerp(range->from, range->to, way)); },
        [=] { range->from = get(); range->to = end(range->from); }, usual);
}

// The same for a plain field of the owner.
template <class T>
TweenPtr ChangeField(Owner& owner, T& field, std::type_identity_t<std::function<T(T)>> end, float seconds,
                     TweenOptions options, Ease usual = Ease::OutQuad)
{
    return Change<T>(owner, seconds, options, [&field] { return field; }, std::move(end),
                     [&field](T value) { field = value; }, usual);
}

template <class T>
std::function<T(T)> To(T value) { return [=](T) { return value; }; }

template <class T>
std::function<T(T)> By(T way) { return [=](T from) { return from + way; }; }

}

TweenPtr MoveTo(Node& node, Vec2 world, float seconds, TweenOptions options)
{
    return Change<Vec2>(node, seconds, options, [&node] { return node.GetWorldPosition(); }, To(world),
                        [&node](Vec2 p) { node.SetWorldPosition(p); });
}

TweenPtr MoveLocalTo(Node& node, Vec2 position, float seconds, TweenOptions options)
{
    return ChangeField(node, node.position, To(position), seconds, options);
}

TweenPtr MoveLocalBy(Node& node, Vec2 way, float seconds, TweenOptions options)
{
    // `done` is the part already covered. With a way of 10, parts of .3 and then .5 add 3 and 2,
    // so what else moves the node is kept.
    auto step = [&node, way, done = 0.f](float part) mutable {
        node.position += way * (part - std::exchange(done, part));
    };
    return StartTween(node, seconds, options, step, nullptr, Ease::OutQuad);
}

TweenPtr MoveXTo(Node& node, float x, float seconds, TweenOptions options)
{
    return ChangeField(node, node.position.x, To(x), seconds, options);
}

TweenPtr MoveYTo(Node& node, float y, float seconds, TweenOptions options)
{
    return ChangeField(node, node.position.y, To(y), seconds, options);
}

TweenPtr MoveAtSpeed(Node& node, Vec2 world, float unitsPerSecond, TweenOptions options)
{
    if (!options.ease)
        options.ease = Ease::Linear;
    // The time is fixed here, from where the node stands now: 6 units at 3 a second take 2
    // seconds. If the node is elsewhere when the tween starts, the time stays and the speed
    // differs.
    float seconds = Distance(node.GetWorldPosition(), world) / std::max(unitsPerSecond, 1e-3f);
    return MoveTo(node, world, seconds, options);
}

TweenPtr ScaleTo(Node& node, float scale, float seconds, TweenOptions options)
{
    return ScaleTo(node, Vec2{scale, scale}, seconds, options);
}

TweenPtr ScaleTo(Node& node, Vec2 scale, float seconds, TweenOptions options)
{
    return ChangeField(node, node.scale, To(scale), seconds, options);
}

TweenPtr ScaleXTo(Node& node, float scale, float seconds, TweenOptions options)
{
    return ChangeField(node, node.scale.x, To(scale), seconds, options);
}

TweenPtr TurnTo(Node& node, float degrees, float seconds, TweenOptions options)
{
    // Angles are plain numbers: from 350 to 10 the node turns back by 340 degrees, not on by 20.
    return ChangeField(node, node.turn, To(degrees), seconds, options);
}

TweenPtr TurnBy(Node& node, float degrees, float seconds, TweenOptions options)
{
    // An eased turn that repeats would slow down at the end of each round; a linear one spins
    // evenly.
    Ease usual = options.repeat == Repeat::FromStart ? Ease::Linear : Ease::OutQuad;
    return ChangeField(node, node.turn, By(degrees), seconds, options, usual);
}

TweenPtr SizeTo(Node& node, Vec2 size, float seconds, TweenOptions options)
{
    return ChangeField(node, node.size, To(size), seconds, options);
}

TweenPtr FadeTo(Node& node, float alpha, float seconds, TweenOptions options)
{
    return Change<float>(node, seconds, options, [&node] { return node.alpha; }, To(alpha),
                         [&node](float a) { node.alpha = std::clamp(a, 0.f, 1.f); });
}

TweenPtr ColourTo(Image& image, Colour colour, float seconds, TweenOptions options)
{
    // The alpha of the moment is written back, so the image can fade at the same time.
    return Change<Colour>(image, seconds, options, [&image] { return image.colour; }, To(colour),
                          [&image](Colour c) { image.colour = c.WithAlpha(image.colour.a); });
}

TweenPtr FillTo(Image& image, float amount, float seconds, TweenOptions options)
{
    return Change<float>(image, seconds, options, [&image] { return image.amount; }, To(amount),
                         [&image](float a) { image.amount = std::clamp(a, 0.f, 1.f); }, Ease::Linear);
}

namespace {

// How far a punch swings along its way: almost 1 at the first swing, 0 at both ends.
float Swing(float way, float seconds, float swings, float elasticity)
{
    // A whole number of half waves makes the sine 0 at the end. With swings of 10 and .3 seconds
    // there are 3: out, back and out again, ever weaker. Elasticity scales the one back, and 0
    // leaves it out.
    float count = std::max(2.f, std::round(swings * seconds)), phase = std::sin(way * count * Pi);
    return phase * (1 - way) * (phase < 0 ? elasticity : 1);
}

// A value that swings: `rest` without swings, `added` by all of them at present, `seen` as they last left it in the node.
template <class T>
struct Swung { T rest{}, added{}, seen{}; };

template <class T>
std::shared_ptr<Swung<T>> SwungOf(const Node& node)
{
    // There is one record for each node and type of value: Vec2 serves the scale, float the turn.
    // A second field of the same type would share the record and mix with the first. The pointers
    // are weak, so a record lasts as long as a swing holds it.
    static std::map<int, std::weak_ptr<Swung<T>>> all;
    std::erase_if(all, [](auto& entry) { return entry.second.expired(); });
    std::shared_ptr<Swung<T>> swung = all[node.id].lock();
    if (!swung)
        all[node.id] = swung = std::make_shared<Swung<T>>();
    return swung;
}

// Several swings may share a value, and other code may move it: then the swings are added to the movement.
template <class T>
TweenPtr LayOver(Node& node, T Node::*value, float seconds, std::function<T(float way, T rest)> swing, TweenOptions options)
{
    auto last = std::make_shared<T>();
    return StartTween(node, seconds, options, [=, &node, swung = SwungOf<T>(node)](float way) {
        // A value other than the one last left here was set by other code and becomes the new
        // rest. With swings that add .3 in all, a write of 2 becomes about 2.3 in the next step.
        if (node.*value != swung->seen)
            swung->rest = node.*value;
        T now = way >= 1 ? T() : swing(way, swung->rest);
        swung->added = T(swung->added + (now - std::exchange(*last, now)));
        node.*value = swung->seen = T(swung->rest + swung->added);
    }, nullptr, Ease::Linear);
}

}

Vec2 GetRestingScale(const Node& node)
{
    // Without a swing the record is new and full of zeros. A scale that differs is returned as it
    // is, and a scale of zero equals the rest.
    std::shared_ptr<Swung<Vec2>> swung = SwungOf<Vec2>(node);
    return node.scale == swung->seen ? swung->rest : node.scale;
}

TweenPtr SwingScale(Node& node, float seconds, std::function<Vec2(float way)> share, TweenOptions options)
{
    return LayOver<Vec2>(node, &Node::scale, seconds, [share = std::move(share)](float way, Vec2 rest) {
        return rest * share(way);
    }, options);
}

TweenPtr PunchScale(Node& node, Vec2 share, float seconds, float swings, float elasticity, TweenOptions options)
{
    return SwingScale(node, seconds, [=](float way) { return share * Swing(way, seconds, swings, elasticity); },
                      options);
}

TweenPtr PunchTurn(Node& node, float degrees, float seconds, float swings)
{
    // Degrees are added as they are, not as a share of the rest: at a turn of 0, a share would
    // come to nothing.
    return LayOver<float>(node, &Node::turn, seconds, [=](float way, float) {
        return degrees * Swing(way, seconds, swings, 1);
    }, {});
}

TweenPtr Hop(Node& node, float height, float secondsPerHop, int hops, TweenOptions options)
{
    auto last = std::make_shared<float>();
    return StartTween(node, secondsPerHop * float(hops), options, [=, &node](float way) {
        // Each hop is a parabola with its top at t = .5. With a height of 2, t = .25 gives 2 * 4 *
        // .25 * .75 = 1.5.
        float t = way >= 1 ? 0 : std::fmod(way * float(hops), 1.f), now = height * 4 * t * (1 - t);
        node.position.y += now - *last;
        *last = now;
    });
}

// ---- paths

Path Path::Straight(std::vector<Vec2> points)
{
    Path path;
    path.points = std::move(points);
    float length = 0;
    for (size_t i = 0; i < path.points.size(); i++) {
        length += i ? Distance(path.points[i - 1], path.points[i]) : 0;
        path.lengths.push_back(length);
    }
    path.marks = path.lengths;
    return path;
}

// Catmull-Rom, ten pieces from point to point.
Path Path::Smooth(const std::vector<Vec2>& given)
{
    constexpr int Pieces = 10;
    std::vector<Vec2> fine;
    for (size_t i = 0; i + 1 < given.size(); i++) {
        Vec2 b = given[i], c = given[i + 1];
        // The first and last piece lack a neighbour, so one is mirrored: before the points 0 and 1
        // comes -1.
        Vec2 a = i > 0 ? given[i - 1] : b * 2 - c, d = i + 2 < given.size() ? given[i + 2] : c * 2 - b;
        for (int k = 0; k < Pieces; k++) {
            float t = float(k) / Pieces;
            Vec2 square = a * 2 - b * 5 + c * 4 - d, cube = b * 3 - a - c * 3 + d;
            fine.push_back((b * 2 + (c - a) * t + square * (t * t) + cube * (t * t * t)) / 2);
        }
    }
    if (!given.empty())
        fine.push_back(given.back());
    Path path = Straight(std::move(fine));
    path.marks.clear();
    // Given point i is fine point i * 10: 4 points make 31 fine ones, and the marks are the
    // lengths at 0, 10, 20 and 30.
    for (size_t i = 0; i < given.size(); i++)
        path.marks.push_back(path.lengths[i * Pieces]);
    return path;
}

Vec2 Path::At(float length) const
{
    if (points.empty())
        return {};
    // The entry found is strictly greater than the length, so two points on the same spot cause no
    // division by 0. With lengths 0, 3 and 7, a length of 5 lies halfway between the last two
    // points.
    auto after = std::ranges::upper_bound(lengths, length);
    if (after == lengths.begin())
        return points.front();
    if (after == lengths.end())
        return points.back();
    size_t i = size_t(after - lengths.begin());
    return Lerp(points[i - 1], points[i], (length - lengths[i - 1]) / (lengths[i] - lengths[i - 1]));
}
