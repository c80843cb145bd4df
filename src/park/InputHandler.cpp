#include "park/InputHandler.h"

#include "engine/Clock.h"
#include "engine/Node.h"
#include "kit/AudioMgr.h"
#include "park/InputTargetCamera.h"
#include "park/Knock.h"
#include "park/ParkObject.h"

#include <algorithm>
#include <cmath>
#include <utility>
#include <vector>

namespace {
constexpr float Rest = .2f;                             // seconds; longer than a tap

InputTargetCamera& View() { return *InputTargetCamera::instance; }

std::vector<Input::Touch> GetDown()                     // fingers on the screen
{
    std::vector<Input::Touch> down = Input::instance->GetTouches();
    std::erase_if(down, [](const Input::Touch& touch) { return touch.phase == Input::Phase::Ended; });
    return down;
}

// Also true when a window has opened under a resting finger
bool IsOnInterface(const Input::Touch& touch)
{
    return touch.onInterface || Input::instance->FindWidget(touch.position);
}

// The frontmost thing, found by its tap area or by its drawing, which may be larger
std::pair<TapArea*, const ParkObject*> FindTouched(Vec2 world)
{
    TapArea* area = Input::instance->FindInPark(Camera::instance->WorldToCanvas(world));
    const ParkObject* seen = FindSeenAt(world);
    if (seen && (!area || seen->GetNode().GetSorting() > area->GetNode().GetSorting()))
        return {seen->GetNode().Get<TapArea>(), seen};
    return {area, nullptr};
}
}

void InputHandlerOnPhone::Woken()
{
    Input::instance->wheel.Add(*this, [this](float notches, Vec2 at) {
        if (isCameraLockingMove)
            return;
        View().taken.Raise(true);
        View().TurnWheel(notches, at);
    });
}

void InputHandlerOnPhone::SetCameraLockingMove(bool locked)
{
    isCameraLockingMove = locked;
    if (locked && InputTargetCamera::instance)
        View().Stop();
}

void InputHandlerOnPhone::Tick(float seconds)
{
    const bool stopsView = View().IsGliding();          // a touch that stops the view is no tap
    ForgetTaps();
    MoveView();
    for (const Input::Touch& touch : Input::instance->GetTouches())     // a finger may lift and return within a frame
        if (touch.phase == Input::Phase::Ended)
            ProcessTap(touch);
        else if (touch.phase == Input::Phase::Began && !touch.onInterface && !stopsView) {
            Vec2 touched = Camera::instance->CanvasToWorld(touch.position);
            taps.push_back({touch.finger, touch.position, touched, FindTouched(touched).first, Clock::instance->Now()});
        }
    View().Settle(seconds);
}

// A finger that drags does not tap, nor does one that rests on the screen while the other hand plays.
void InputHandlerOnPhone::ForgetTaps()
{
    for (const Input::Touch& touch : Input::instance->GetTouches())
        std::erase_if(taps, [&](const Tap& tap) {
            return tap.finger == touch.finger && touch.phase != Input::Phase::Began
                && (touch.isLost || Distance(touch.position, tap.origin) >= Input::DragStart);
        });
    if (GetDown().size() > 1)
        std::erase_if(taps, [](const Tap& tap) { return Clock::instance->Now() - tap.begun > .5; });
}

void InputHandlerOnPhone::MoveView()
{
    const std::vector<Input::Touch>& touches = Input::instance->GetTouches();
    const std::vector<Input::Touch> down = GetDown();
    if (down.size() < touches.size()) {                 // a lifted finger may have moved in its last frame
        if (touchType == TouchType::SingleFinger && touches.size() == 1)
            ProcessOne(touches[0].position, false);
        else if (touchType == TouchType::DoubleFinger && touches.size() == 2)
            ProcessTwo(touches[0], touches[1]);
    }
    // Fingers may come and go within a frame: a single new one may follow another that was just lifted.
    if (down.empty() || (down.size() == 1 && down[0].phase == Input::Phase::Began))
        ProcessNone();
    if (down.size() == 1)
        ProcessOne(down[0].position, down[0].onInterface);
    else if (down.size() == 2)
        ProcessTwo(down[0], down[1]);
    else if (!down.empty()) {                           // three or more: those that stay start afresh
        touchType = TouchType::DoubleFinger;
        pair = {};
    }
}

// The ground stays between the fingers, and grows with the distance between them.
void InputHandlerOnPhone::ProcessTwo(const Input::Touch& first, const Input::Touch& second)
{
    constexpr float Closest = 20;                       // fingers can't be closer, and nothing is divided by 0
    Vec2 middle = (first.position + second.position) / 2;
    float distance = std::max(Distance(first.position, second.position), Closest);
    std::pair fingers{first.finger, second.finger};
    // While the view is locked the pinch starts afresh in each frame, so that it doesn't jump when unlocked.
    if (isCameraLockingMove || touchType != TouchType::DoubleFinger || pair != fingers) {
        pair = {};
        touchType = TouchType::DoubleFinger;            // a finger that stays afterwards starts afresh
        if (IsOnInterface(first) && IsOnInterface(second))              // the park behind a window stays as it is
            return;
        pair = fingers;
        isPinch = false;
        begun = Clock::instance->Now();
        View().Hold();
        pinchDistance = distance;
        current = middle;
        return;
    }
    if (!isPinch) {
        constexpr float Start = Input::DragStart;
        float grown = distance - pinchDistance, way = Distance(middle, current);
        if (std::abs(grown) < Start && way < Start)     // it may be two thumbs that tap
            return;
        isPinch = true;
        pinchSize = View().GetOrthoSize();
        pinchDistance += std::clamp(grown, -Start, Start);              // the zoom begins without a jump
        current = Lerp(current, middle, std::min(Start / way, 1.f));
    }
    taps.clear();
    if (Clock::instance->Now() - begun > Rest)          // one of them may be pressing a button
        for (const Input::Touch* touch : {&first, &second})
            Input::instance->CallOff(*touch);
    View().taken.Raise(true);
    View().MoveCamera(current - middle);
    View().Pinch(pinchSize * pinchDistance / distance, middle);
    current = middle;
}

// A finger that stays after a pinch goes on dragging.
void InputHandlerOnPhone::ProcessOne(Vec2 finger, bool onInterface)
{
    bool stays = touchType == TouchType::DoubleFinger;
    if (stays)
        ProcessNone();
    if (touchType == TouchType::None) {
        touchType = onInterface ? TouchType::TouchOnUI : TouchType::SingleFinger;
        if (onInterface)
            return;
        origin = current = finger;
        isNew = !stays;
        begun = Clock::instance->Now();
        View().Hold();
    } else if (touchType == TouchType::SingleFinger) {
        if (!isCameraLockingMove) {                     // a finger that rests takes hold of the view, too
            bool holds = isNew && Clock::instance->Now() - begun > Rest;
            if (holds || (finger != current && Distance(finger, origin) >= Input::DragStart)) {
                isNew = false;                          // later camera moves go on: the other hand may have started them
                View().taken.Raise(false);
            }
            if (finger != current)
                View().MoveCamera(current - finger);
        }
        current = finger;
    }
}

void InputHandlerOnPhone::ProcessNone()
{
    TouchType ended = std::exchange(touchType, TouchType::None);
    if (ended == TouchType::None || ended == TouchType::TouchOnUI)
        return;
    View().Release();
    if (ended == TouchType::DoubleFinger || !taps.empty())              // only a view that was dragged glides on
        View().Stop();
}

// A tap counts when the finger is lifted. It goes to whatever the finger touched first, even if a guest has walked on
// since, unless a window has opened there.
void InputHandlerOnPhone::ProcessTap(const Input::Touch& lifted)
{
    auto found = std::ranges::find(taps, lifted.finger, &Tap::finger);
    if (found == taps.end())
        return;
    Tap tap = *found;
    taps.erase(found);
    if (Input::instance->FindWidget(lifted.position))
        return;
    auto [tapped, seen] = FindTouched(tap.touched);
    if (tap.met && tap.met->takes && tap.met->GetNode().IsActive())
        tapped = tap.met.Get();
    else if (seen && (!tapped || !tapped->takes))
        return KnockAt(*seen);
    if (!tapped)
        return;
    if (!tapped->hasSound && AudioMgr::instance)
        AudioMgr::instance->PlayCommonClickSound();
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
