#include "engine/ScrollView.h"

#include "engine/Layout.h"
#include "engine/Node.h"

#include <algorithm>
#include <cmath>

void ScrollView::Woken()
{
    GetNode().clips = true;
    content.ignoresLayout = true;
    content.anchorMin = content.anchorMax = {.5f, 1};
    content.pivot = {.5f, 1};
    dragBegin.Add(*this, [this](Vec2 at) {
        drags = draggable;
        if (drags && scrolling)
            scrolling->Stop();
        dragFrom = at.y;
        offsetFrom = lastOffset = offset;
        speed = 0;
    });
    drag.Add(*this, [this](Vec2 at) {
        if (!drags)
            return;
        float wanted = offsetFrom + at.y - dragFrom, room = GetRoom();
        float inside = std::clamp(wanted, 0.f, room);
        offset = inside + (wanted - inside) * .4f;      // gives way past the ends
        Show();
    });
    dragEnd.Add(*this, [this](Vec2) { drags = false; });
    Show();
}

void ScrollView::Tick(float seconds)
{
    if (drags) {
        speed = Lerp(speed, (offset - lastOffset) / seconds, .5f);
        lastOffset = offset;
        return;
    }
    float room = GetRoom(), inside = std::clamp(offset, 0.f, room);
    if (offset != inside) {
        speed = 0;
        offset = std::abs(offset - inside) < .5f ? inside : Lerp(offset, inside, std::min(1.f, seconds * 14));
    } else if (std::abs(speed) > 5) {
        offset += speed * seconds;
        speed *= std::exp(-4 * seconds);
    }
    Show();
}

float ScrollView::GetRoom() const
{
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
    speed = 0;
    offset = std::clamp(down, 0.f, MeasureRoom());
    Show();
}

void ScrollView::ScrollTo(float down, float seconds)
{
    float to = std::clamp(down, 0.f, MeasureRoom());
    if (scrolling)
        scrolling->Stop();
    std::function<void(float)> set = [this](float at) { SetOffset(at); };
    scrolling = Animate(*this, offset, to, seconds, set, {.ease = Ease::OutCubic});
}

float ScrollView::GetPosition() const
{
    float room = GetRoom();
    return room > 0 ? 1 - offset / room : 1;
}

void ScrollView::SetPosition(float position)
{
    SetOffset((1 - position) * MeasureRoom());
}

void ScrollView::Show()
{
    content.position.y = offset;
}
