#pragma once

// One direction in which a finger moves something: it sticks to the finger, runs on when it is let go, gives way past
// its ends and springs back. Whoever slides keeps its own place and hands it in.
//
//     place = slide.Move(place, way);                  as far as the finger went
//     place = slide.Tick(place, seconds);              in every frame, after the fingers
class Slide
{
public:
    float min = 0, max = 0;                             // where it may rest
    float give = 200;                                   // how far it gives way past them at most
    float unit = 1;                                     // one of the screen's units
    float fade = 5;                                     // of its speed when it runs on, a second

    void Hold();
    void Release() { isHeld = false; }
    bool IsHeld() const { return isHeld; }
    void Stop() { speed = owed = pulled = pulledLast = 0; }
    bool IsGliding() const;                             // fast enough for a finger to stop it on purpose

    float Move(float place, float way);
    void Push(float way) { owed += way; }               // eased, within .15 s: for the notches of a wheel
    float Tick(float place, float seconds);

private:
    float speed = 0, owed = 0;
    float pulled = 0, pulledLast = 0, pulledTime = 0;   // by the finger, where the last moments count most
    bool isHeld = false, isFree = true;
};
