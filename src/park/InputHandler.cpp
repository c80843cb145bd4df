#include "park/InputHandler.h"

#include "engine/Input.h"
#include "engine/Node.h"
#include "park/InputTargetCamera.h"

#include <vector>

void InputHandlerOnPhone::Woken()
{
    constexpr float SizePerNotch = .1f;                 // the wheel stands in for the pinch
    Input::instance->wheel.Add(*this, [this](float notches) {
        if (!isCameraLockingMove)
            InputTargetCamera::instance->ScaleCamera(-notches * SizePerNotch);
    });
}

void InputHandlerOnPhone::Tick(float)
{
    std::vector<Input::Touch> down;
    for (const Input::Touch& touch : Input::instance->GetTouches())
        if (touch.phase != Input::Phase::Ended)
            down.push_back(touch);
    // Fingers may come and go within a frame: one that is alone and new follows after another that was lifted
    if (down.empty() || (down.size() == 1 && down[0].phase == Input::Phase::Began))
        ProcessNone();
    if (down.size() == 1)
        ProcessOne(down[0].position, down[0].onInterface);
    else if (down.size() == 2)
        ProcessTwo(down[0].position, down[1].position, down[0].onInterface && down[1].onInterface);
}

void InputHandlerOnPhone::ProcessTwo(Vec2 first, Vec2 other, bool bothOnInterface)
{
    if (touchType == TouchType::None && bothOnInterface)
        return;
    constexpr float SizePerPixel = -.01f;               // spreading the fingers zooms in
    if (touchType == TouchType::DoubleFinger && !isCameraLockingMove)
        InputTargetCamera::instance->ScaleCamera((Distance(first, other) - Distance(current, second)) * SizePerPixel);
    touchType = TouchType::DoubleFinger;
    current = first;
    second = other;
}

void InputHandlerOnPhone::ProcessOne(Vec2 finger, bool onInterface)
{
    if (touchType == TouchType::None) {
        touchType = onInterface ? TouchType::TouchOnUI : TouchType::SingleFinger;
        origin = current = finger;
    } else if (touchType == TouchType::SingleFinger) {
        if (!isCameraLockingMove)
            InputTargetCamera::instance->MoveCamera(current - finger);
        current = finger;
    }
}

// A tap lands where the finger went down, when it is lifted.
void InputHandlerOnPhone::ProcessNone()
{
    bool isTap = touchType == TouchType::SingleFinger && Distance(current, origin) < ClickActionDistance;
    touchType = TouchType::None;
    if (!isTap || isCameraLockingClick)
        return;
    if (TapArea* tapped = Input::instance->FindInPark(origin))
        tapped->click.Raise();
}

namespace InputHandlerMgr {

namespace {
Ref<InputHandlerOnPhone> runningInputHandler;
}

void Init(Node& sceneRoot)
{
    runningInputHandler = &sceneRoot.Add<InputHandlerOnPhone>();
}

void LockCameraMove()
{
    if (runningInputHandler)
        runningInputHandler->SetCameraLockingMove(true);
}

void ResumeCameraMove()
{
    if (runningInputHandler)
        runningInputHandler->SetCameraLockingMove(false);
}

}
