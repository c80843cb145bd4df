/*
 * Puts a bubble over a park object and drives it by a fill amount: `Show()` pops it up if it was
 * hidden, fills it and pulses it when full, while `Hide()` stops the pulse and switches it off.
 */
#include "park/SceneProgressBubble.h"

#include "core/Layers.h"
#include "engine/Image.h"
#include "engine/Moves.h"
#include "engine/Touchable.h"
#include "kit/Motions.h"
#include "kit/Parts.h"
#include "park/ParkObject.h"

SceneProgressBubble& SceneProgressBubble::Create(const ParkObject& object, Vec2 at, const std::string& icon)
{
    const MapThing& thing = object.GetThing();
    // The bubble is a sibling of the object, not a child, so it goes on and off with their common
    // parent.
    Node& node = object.GetNode().GetParent()->AddChild("bubble");
    node.position = Vec2{thing.x, thing.y} + at;
    node.sorting = On(Layer::GameSceneTop, OrderAt(node.position.y));
    return node.Add<SceneProgressBubble>(node, icon);
}

SceneProgressBubble::SceneProgressBubble(Node& node, const std::string& icon)
    : frame(node.AddChild("frame"))
{
    frame.scale = {.015f, .015f};                       // fits drawings of the interface to the park
    Bubble parts = PutBubble(frame, icon, {});
    bubble = &parts.node;
    fillBubble = &parts.fill;
    node.Add<TapArea>(Box{{-.8f, -.1f}, {.8f, 1.7f}}).click.Add(*this, [this] { click.Raise(); });
    node.SetOn(false);
}

void SceneProgressBubble::Show(float fill)
{
    if (!IsShown()) {
        GetNode().SetOn(true);
        fillBubble->amount = 0;                         // the bubble may have been emptied while it was still filling
        Pop(frame);
    }
    // The picture stops at 1, but the pulse goes by the uncut value: 1.4 fills to 1 and pulses, .9
    // stays still.
    FillTo(*fillBubble, std::min(fill, 1.f), .3f);
    Pulse(*bubble, fill >= 1);
}

void SceneProgressBubble::Hide()
{
    Pulse(*bubble, false);
    GetNode().SetOn(false);
}
