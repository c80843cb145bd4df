#pragma once

#include "engine/Component.h"
#include "engine/Moves.h"
#include "engine/Signal.h"

#include <string>
#include <vector>

// A path that a whole object takes, and the names of what happens on it. Clips are shared: many objects can be on one.
// They are registered when the scene is built from the map:
//
//     MotionClip clip(Path::Smooth(points), {.down = 3, .across = 1.6f});
//     clip.marks = {{"Jump", clip.path.GetMarks()[1]}, {"End", clip.path.GetLength()}};
//     MotionClip::Register("run1", std::move(clip));
class MotionClip
{
public:
    // The object starts from rest, goes faster the steeper the path falls, slower in bends, and stops at the end.
    struct Pace
    {
        float down = 1, across = down;                      // units a second: straight down the picture, and level
        float gain = 1.6f, brake = 2.5f;                    // how much faster or slower it can get within a second
    };
    struct Mark { std::string name; float at; };

    MotionClip() = default;
    MotionClip(Path path, const Pace& pace);

    Path path;                                              // in the world
    std::vector<Mark> marks;                                // in their order, in units from the start

    float Seconds() const { return steps.empty() ? 0 : steps.back().time; }
    float WayAfter(float seconds) const;

    static void Register(const std::string& name, MotionClip clip);
    static const MotionClip* Find(const std::string& name);

private:
    struct Step { float way, speed, time; };
    std::vector<Step> steps;                                // between two of them the speed changes evenly
};

// Moves its node along a clip. While the node is off, it waits where it is.
class ClipPlayer final : public Component
{
public:
    void Play(const std::string& name);                     // from the start: the node moves there at once
    void Stop();                                            // the node stays where it is, and no more marks are raised
    Vec2 GetWay() const;                                    // the direction of travel, one unit long
    bool IsPlaying() const { return clip != nullptr; }

    float speed = 1;                                        // a factor, kept from clip to clip

    // The marks of the clip by name, each once. A listener may play another clip.
    Signal<const std::string&> marked;

private:
    void Advance(float seconds);

    const MotionClip* clip = nullptr;
    float time = 0, way = 0;
    size_t nextMark = 0;
    Subscription step;
};
