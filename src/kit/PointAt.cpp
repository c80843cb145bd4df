#include "kit/PointAt.h"

#include "core/EventMgr.h"
#include "core/Layers.h"
#include "engine/Clock.h"
#include "engine/ScrollView.h"
#include "kit/Lift.h"
#include "kit/Parts.h"

#include <algorithm>
#include <memory>

namespace {

void RemoveLater(Node& finger, Signal<>& done, float seconds)
{
    finger.takesTaps = false;
    auto remove = [&finger] { finger.Destroy(); };
    done.Add(finger, remove);
    EventMgr::tutorialStart.Add(finger, remove);        // a lesson has a finger of its own
    Clock::instance->After(finger, seconds, remove);
}

}

Vec2 PlaceForFinger(const Node& button)
{
    return {std::max(button.size.x * .9f, button.size.x - 52), button.size.y * .6f};
}

void PointAt(Button& button, float seconds)
{
    Node& target = button.GetNode();
    Node& finger = PutFinger(target, PlaceForFinger(target));
    for (Node* node = &target; node; node = node->GetParent())
        if (auto list = node->Get<ScrollView>()) {      // the list's edges and next row would cover the finger
            auto lift = std::make_shared<Lift>(finger, UIOrder::TopBar);
            list->dragBegin.Add(finger, [&finger, lift](Vec2) { finger.Destroy(); });
        }
    RemoveLater(finger, button.click, seconds);
}

void PointAt(Node& thing, Vec2 at, Signal<>& done, float seconds)
{
    if (Node* before = thing.Find("finger"))            // one finger is enough
        before->Destroy();
    Node& place = thing.AddChild("finger");
    place.position = at;
    place.scale = {.015f, .015f};                       // shows a drawing of the interface at the scale of the park
    place.sorting = On(Layer::GameSceneTop1);
    PutFinger(place, {});
    RemoveLater(place, done, seconds);
}
