#include "kit/PointAt.h"

#include "core/Layers.h"
#include "engine/Clock.h"
#include "engine/ScrollView.h"
#include "kit/Lift.h"
#include "kit/Parts.h"

#include <algorithm>

namespace {

void RemoveLater(Node& finger, Signal<>& done, float seconds)
{
    finger.takesTaps = false;
    auto remove = [&finger] { finger.Destroy(); };
    done.Add(finger, remove);
    Clock::instance->After(finger, seconds, remove);
}

}

void PointAt(Button& button, float seconds)
{
    Node& target = button.GetNode();
    Vec2 tip{std::max(target.size.x * .6f, target.size.x - 52), target.size.y * .6f};      // beside the words of a wide button
    Node& finger = PutFinger(target, tip);
    for (Node* node = &target; node; node = node->GetParent())
        if (node->Get<ScrollView>())                    // where the next row would cover the hand
            finger.sorting = On(Layer::UI, UIOrder::TopBar);
    RemoveLater(finger, button.click, seconds);
}

void PointAt(Node& thing, Vec2 at, Signal<>& done, float seconds)
{
    Node& place = thing.AddChild("finger");
    place.position = at;
    place.scale = {.015f, .015f};                       // a drawing of the interface in the park
    place.sorting = On(Layer::GameSceneTop1);
    PutFinger(place, {});
    RemoveLater(place, done, seconds);
}
