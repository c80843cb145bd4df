#pragma once

// Lets a finger move something along one axis: it sticks to the finger, runs on when it is let go, gives way past its
// ends and springs back. The caller keeps the place and hands it in.
//
//     place = slide.Move(place, way);                  as far as the finger went
//     place = slide.Tick(place, seconds);              in every frame, after the fingers
class Slide
{
public:
    float min = 0, max = 0;                             // where it may rest
    float give = 200;                                   // how far past them it gives way at most
    float unit = 1;                                     // size of a canvas unit, in units of `place`
    float fade = 5;                                     // how quickly it slows down when it runs on, per second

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
    float pulled = 0, pulledLast = 0, pulledTime = 0;   // by the finger; the last moments count most
    bool isHeld = false, isFree = true;
};
