#pragma once

#include "engine/Camera.h"
#include "engine/Clock.h"
#include "engine/Touchable.h"

#include <functional>
#include <string>
#include <vector>

// Touches. The left mouse button counts as the first finger; the wheel stands in for the pinch.
//
// A gesture that begins on a widget belongs to that widget. All others are for code that reads GetTouches.
class Input
{
public:
    static inline Input* instance = nullptr;

    Input(Clock& clock, Camera& camera);
    ~Input();

    // What the window reports, in pixels; it takes effect at the beginning of the next frame.
    void Press(int finger, Vec2 pixels) { waiting.push_back({Event::Press, finger, pixels}); }
    void Move(int finger, Vec2 pixels) { waiting.push_back({Event::Move, finger, pixels}); }
    void Release(int finger, Vec2 pixels) { waiting.push_back({Event::Release, finger, pixels}); }
    void Wheel(float notches, Vec2 pixels) { waiting.push_back({Event::Wheel, 0, pixels, notches}); }
    void Leave() { waiting.push_back({Event::Leave, 0, {}}); }          // focus lost: what is pressed gets no release

    enum class Phase { Began, Moved, Still, Ended };
    struct Touch                                        // in canvas units
    {
        int finger;
        Vec2 position;
        Phase phase;
        bool onInterface;
        bool isLost = false;                            // ended without a release: it was no tap
    };
    const std::vector<Touch>& GetTouches() const { return touches; }    // in this frame, in the order of touching
    void CallOff(const Touch& touch) { LetGo(touch.finger, touch.position); }       // it no longer taps or drags any widget

    Signal<float, Vec2> wheel;                          // notches over the park, and where; lists have their own
    Signal<Vec2> anyPress;                              // every press, before anything else gets it

    Signal<const std::string&> typed;                   // text in UTF-8 as it is typed or pasted, or one of these keys
    static constexpr const char *Backspace = "\b", *Enter = "\n", *Escape = "\x1b";

    Touchable* FindWidget(Vec2 canvas) const;
    TapArea* FindInPark(Vec2 canvas) const;

    static constexpr float DragStart = 20;              // canvas units after which a finger drags

private:
    struct Event { enum Kind { Press, Move, Release, Wheel, Leave } kind; int finger; Vec2 pixels; float notches = 0; };
    struct Gesture { int finger; Vec2 start; Ref<Touchable> widget, dragger; bool drags, presses, leads; };

    void Frame();
    void BeginOnWidget(Touchable& widget, int finger, Vec2 at);
    void MoveOnWidget(int finger, Vec2 at);
    void EndOnWidget(int finger, Vec2 at);
    Gesture LetGo(int finger, Vec2 at);                 // ends the gesture without a tap
    void TurnWheel(float notches, Vec2 at);

    Camera& camera;
    Owner keeper;
    std::vector<Event> waiting;
    std::vector<Touch> touches;
    std::vector<Gesture> gestures;                      // those on widgets, one for each finger
};
