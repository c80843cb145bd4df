/*
 * Turns drags and wheel notches into an offset and places the content by it. The signals added in
 * Woken feed the slide, which works out the movement; Tick advances it and Show writes the result
 * to the content. ScrollTo animates the offset instead, and a drag or the wheel stops that
 * animation first, so that the two don't compete.
 */
#include "engine/ScrollView.h"

#include "engine/Layout.h"
#include "engine/Node.h"

#include <algorithm>
#include <cmath>
#include <utility>

void ScrollView::Woken()
{
    GetNode().clips = true;
    slide.fade = 2;                                     // a few flicks reach the end of a long list
    content.ignoresLayout = true;
    content.anchorMin = content.anchorMax = {.5f, 1};
    content.pivot = {.5f, 1};
    dragBegin.Add(*this, [this](Vec2 at) {
        // Decided once for the whole drag: one that begins while everything fits is ignored to its
        // end.
        drags = begins = CanMove();
        if (!drags)
            return;
        StopScrolling();
        slide.Hold();
        finger = at.y;
    });
    drag.Add(*this, [this](Vec2 at) {
        if (!drags)
            return;
        float way = at.y - std::exchange(finger, at.y);
        if (std::exchange(begins, false))
            slide.Push(way);                            // catches up: the list stood still while this could be a tap
        else
            offset = slide.Move(offset, way);
        Show();
    });
    dragEnd.Add(*this, [this](Vec2) {
        drags = false;
        slide.Release();
    });
    wheel.Add(*this, [this](float notches) {
        constexpr float Notch = 80;
        if (!CanMove())
            return;
        StopScrolling();
        slide.Push(-notches * Notch);
    });
    Show();
}

void ScrollView::Tick(float seconds)
{
    // Renewed in each tick, because the content or the view may have changed its size.
    slide.max = GetRoom();
    offset = slide.Tick(offset, seconds);
    Show();
}

// A thumb that rolls to the side still presses a button.
float ScrollView::Measure(Vec2 way) const
{
    return CanMove() ? std::abs(way.y) : 0;
}

void ScrollView::StopScrolling()
{
    if (scrolling)
        scrolling->Stop();
}

float ScrollView::GetRoom() const
{
    // Content 1000 high at scale 1 in a view of 600 leaves 400; content that fits leaves 0.
    return std::max(0.f, content.GetSize().y * content.scale.y - GetNode().GetSize().y);
}

float ScrollView::MeasureRoom()
{
    if (auto layout = content.Get<Layout>())
        layout->Arrange();
    return GetRoom();
}

void ScrollView::SetOffset(float down)
{
    // Ends the slide's own movement, but not a running ScrollTo, which calls this method for its
    // steps.
    slide.Stop();
    offset = std::clamp(down, 0.f, MeasureRoom());
    Show();
}

void ScrollView::ScrollTo(float down, float seconds)
{
    StopScrolling();
    if (seconds <= 0)
        return SetOffset(down);
    float to = std::clamp(down, 0.f, MeasureRoom());
    std::function<void(float)> set = [this](float at) { SetOffset(at); };
    scrolling = Animate(*this, offset, to, seconds, set, {.ease = Ease::OutCubic});
}

void ScrollView::Show()
{
    content.position.y = offset;
}
