#pragma once

#include "engine/Node.h"
#include "engine/Signal.h"

#include <string>

class Image;
class ParkObject;

// A bubble over a place in the park where something waits to be collected. It fills from below, and pulses when it is
// full. Hidden at first.
class SceneProgressBubble final : public Component
{
public:
    // `at` counts from the foot of the object. The bubble hides with the zone of the object.
    static SceneProgressBubble& Create(const ParkObject& object, Vec2 at, const std::string& icon);

    SceneProgressBubble(Node& node, const std::string& icon);

    void Show(float fill);                              // 1 or more is full
    void Hide();
    bool IsShown() const { return GetNode().IsOn(); }

    Signal<> click;

private:
    Node& frame;
    Node* bubble;
    Image* fillBubble;
};
