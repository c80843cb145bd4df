#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Input.h"
#include "engine/Touchable.h"

#include <utility>
#include <vector>

// Fingers in the park: one pans, two zoom, a tap clicks what lies under it. What began on the interface stays there.
class InputHandlerOnPhone final : public Component
{
public:
    void Woken() override;
    void Tick(float seconds) override;

    void SetCameraLockingMove(bool locked);

private:
    enum class TouchType { None, TouchOnUI, SingleFinger, DoubleFinger };

    void ForgetTaps();
    void MoveView();
    void ProcessTwo(const Input::Touch& first, const Input::Touch& second);
    void ProcessOne(Vec2 finger, bool onInterface);
    void ProcessNone();
    void ProcessTap(const Input::Touch& lifted);

    struct Tap { int finger; Vec2 origin, touched; Ref<TapArea> met; double begun; };       // touched in the park
    std::vector<Tap> taps;                              // of fingers that have not done anything else yet

    TouchType touchType = TouchType::None;
    Vec2 origin, current;                               // of the finger, or between two of them
    double begun = 0;                                   // when it went down, or they met
    bool isNew = false;                                 // it has not held the view yet
    std::pair<int, int> pair;                           // of fingers that zoom
    float pinchSize = 0, pinchDistance = 0;             // when two fingers met the ground
    bool isPinch = false;                               // they have moved since
    bool isCameraLockingMove = false;
};

// The handler of the scene. Tutorials and shows lock the view while they need it.
namespace InputHandlerMgr
{
    void Init(Node& sceneRoot);
    void LockCameraMove();
    void ResumeCameraMove();
}
