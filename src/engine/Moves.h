#pragma once

#include "engine/Node.h"
#include "engine/Tween.h"

#include <vector>

class Image;

// Tweens of nodes. Unless told otherwise they slow down towards the end; MoveAtSpeed, FillTo and endless turns run
// evenly. Each writes only what it names: x leaves y alone.

TweenPtr MoveTo(Node& node, Vec2 world, float seconds, TweenOptions options = {});
TweenPtr MoveLocalTo(Node& node, Vec2 position, float seconds, TweenOptions options = {});    // sets Node::position
TweenPtr MoveLocalBy(Node& node, Vec2 way, float seconds, TweenOptions options = {});         // several add up
TweenPtr MoveXTo(Node& node, float x, float seconds, TweenOptions options = {});
TweenPtr MoveYTo(Node& node, float y, float seconds, TweenOptions options = {});
TweenPtr MoveAtSpeed(Node& node, Vec2 world, float unitsPerSecond, TweenOptions options = {});

TweenPtr ScaleTo(Node& node, float scale, float seconds, TweenOptions options = {});
TweenPtr ScaleTo(Node& node, Vec2 scale, float seconds, TweenOptions options = {});
TweenPtr ScaleXTo(Node& node, float scale, float seconds, TweenOptions options = {});
TweenPtr TurnTo(Node& node, float degrees, float seconds, TweenOptions options = {});
TweenPtr TurnBy(Node& node, float degrees, float seconds, TweenOptions options = {});
TweenPtr SizeTo(Node& node, Vec2 size, float seconds, TweenOptions options = {});
TweenPtr FadeTo(Node& node, float alpha, float seconds, TweenOptions options = {});           // the whole subtree
TweenPtr ColourTo(Image& image, Colour colour, float seconds, TweenOptions options = {});     // alpha stays
TweenPtr FillTo(Image& image, float amount, float seconds, TweenOptions options = {});

Vec2 GetRestingScale(const Node& node);                 // without what swings add at present
// Adds a share of the scale, which ends at 0, on top of whatever else changes the scale.
TweenPtr SwingScale(Node& node, float seconds, std::function<Vec2(float way)> share, TweenOptions options = {});

// Swings around the present value with fading strength and ends exactly on it: `swings` times a second, and at least twice
// in all. With elasticity 1 it swings back as far as forth, with 0 not at all. A scale swings by a share of itself.
TweenPtr PunchScale(Node& node, Vec2 share, float seconds, float swings = 10, float elasticity = 1,
                    TweenOptions options = {});
TweenPtr PunchTurn(Node& node, float degrees, float seconds, float swings = 10);
TweenPtr Hop(Node& node, float height, float secondsPerHop, int hops = 1, TweenOptions options = {});

// A path through points, measured so that it can be followed at an even speed.
class Path
{
public:
    static Path Straight(std::vector<Vec2> points);
    static Path Smooth(const std::vector<Vec2>& points);        // a curve through all of them

    float GetLength() const { return lengths.empty() ? 0 : lengths.back(); }
    Vec2 At(float length) const;
    const std::vector<float>& GetMarks() const { return marks; }        // length at which each given point lies

private:
    std::vector<Vec2> points;
    std::vector<float> lengths, marks;
};
