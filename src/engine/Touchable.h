#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Signal.h"

#include <vector>

// Takes touches in its node's rectangle, whether anything shows there or not: the front-most one under the finger gets
// the gesture. Positions are in canvas units.
//
// A widget that listens to drags, or to the wheel, also gets those on widgets inside it: lists scroll, and buttons in them
// still click. A drag is never a click. A widget is up again when the finger leaves it, and down when the finger returns.
class Touchable : public Component
{
public:
    bool takes = true;
    float margin = 0;                                   // how far it reaches beyond the rectangle

    Signal<Vec2> down, up;
    Signal<Vec2> dragBegin, drag, dragEnd;
    Signal<float> wheel;                                // notches
    Signal<> click;                                     // code may raise it, just like a tap

    virtual bool Covers(Vec2 local) const;
    virtual void Tap() { click.Raise(); }               // called after a tap
    virtual bool IsGliding() const { return false; }    // true: a finger stops it and doesn't click
    virtual float Measure(Vec2 way) const { return way.Length(); }      // how much of a movement counts towards starting a drag
    bool Drags() const { return dragBegin.HasListeners() || drag.HasListeners(); }
};

// Something in the park that can be tapped: a box or a polygon around its node's origin, moving with it. Widgets come
// first; of several areas the front-most one is hit.
class TapArea final : public Component
{
public:
    explicit TapArea(Box box) : outline{box.min, {box.max.x, box.min.y}, box.max, {box.min.x, box.max.y}} {}
    explicit TapArea(std::vector<Vec2> outline) : outline(std::move(outline)) {}

    bool takes = true;
    bool hasSound = false;                              // has its own sound instead of the common click
    Signal<> click;

    bool Covers(Vec2 local) const;

private:
    std::vector<Vec2> outline;
};
