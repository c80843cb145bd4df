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

    struct Tap { int finger; Vec2 origin, touched; Ref<TapArea> met; double begun; };       // `touched`: the point in the park
    std::vector<Tap> taps;                              // touches that may still turn out to be taps

    TouchType touchType = TouchType::None;
    Vec2 origin, current;                               // of the finger, or of the middle between two
    double begun = 0;                                   // when the finger went down, or the second one joined it
    bool isNew = false;                                 // the finger has not taken hold of the view yet
    std::pair<int, int> pair;                           // the two fingers that zoom
    float pinchSize = 0, pinchDistance = 0;             // zoom and distance when the two began to move
    bool isPinch = false;                               // the two fingers have moved since
    bool isCameraLockingMove = false;
};

// The handler of the scene. Tutorials and shows lock the view while they need it.
namespace InputHandlerMgr
{
    void Init(Node& sceneRoot);
    void LockCameraMove();
    void ResumeCameraMove();
}
