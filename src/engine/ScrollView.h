#pragma once

#include "engine/Slide.h"
#include "engine/Touchable.h"
#include "engine/Tween.h"

// Shows a part of its content, a taller child that it moves up and down. Short content stays at the top. The content
// follows the finger, runs on for a moment, and springs back at the ends.
class ScrollView final : public Touchable
{
public:
    explicit ScrollView(Node& content) : content(content) {}

    bool draggable = true;

    void Woken() override;
    void Tick(float seconds) override;
    bool IsGliding() const override { return slide.IsGliding(); }
    float Measure(Vec2 way) const override;

    float GetOffset() const { return offset; }          // how far it is scrolled down, in its own units
    void SetOffset(float down);                         // clamped to the scrollable range
    void ScrollTo(float down, float seconds);           // until a finger takes over

private:
    float GetRoom() const;                              // how far it can be scrolled
    bool CanMove() const { return draggable && GetRoom() > 0; }
    float MeasureRoom();                                // the same, including what was added in this frame
    void StopScrolling();
    void Show();

    Node& content;
    Slide slide;
    float offset = 0, finger = 0;
    bool drags = false, begins = false;
    TweenPtr scrolling;
};
