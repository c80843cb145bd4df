#pragma once

#include "engine/Image.h"

// How a drawing of the park moves by itself.
enum class Motion
{
    Still,
    Waves,                                              // a cloth whose left edge hangs on a pole
    Bobs,                                               // something light that rocks in place
    Sways,                                              // a fir in the wind
    Glows,                                              // a lamp
    Glints,                                             // a light that flashes now and then
    Breathes,                                           // an animal that stands still
    Hops,                                               // a hare
    Hangs,                                              // seat and ropes of a swing, under a beam along u
    Flickers,                                           // a flame: shows "name_0" to "name_3" in turn
    Blinks,                                             // strings of lights: shows "name1" and "name2" in turn
    Drives,                                             // a car: comes up the road now and then
    Drifts,                                             // a cloud: crosses the sky and begins again
};

// A picture that never stands quite still. Its pose depends only on the time and its place and is worked out when it is
// drawn, so nothing runs for pictures out of view, and neighbours do not move in step.
class LiveSprite final : public Sprite
{
public:
    LiveSprite(const std::string& name, Motion motion) : Sprite(name), motion(motion) {}

    void Draw(DrawList& list, const Transform& world, float alpha) override;

    float swung = 0;                                    // for a swing: how far its rider swings to the front, in degrees
    Transform Hang() const;                             // from the swing's rest position to its present one

private:
    void ShowNumber(int number);                        // one of several drawings whose names differ by a number

    Motion motion;
};
