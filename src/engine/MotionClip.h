#pragma once

#include "engine/Component.h"
#include "engine/Moves.h"
#include "engine/Signal.h"

#include <limits>
#include <string>
#include <vector>

// A way that a whole object takes, and the names of what happens on it. Clips are shared: many objects can be on one.
// Whoever reads the map registers them when the scene is built:
//
//     MotionClip clip{Path::Smooth(points), 2.2f};
//     clip.marks = {{"Jump", clip.path.GetMarks()[1]}, {"End", clip.path.GetLength()}};
//     MotionClip::Register("run1", std::move(clip));
struct MotionClip
{
    struct Mark { std::string name; float at; };

    Path path;                                              // in the world
    float speed = 1;                                        // units a second
    float brakesAt = std::numeric_limits<float>::max();     // from here it slows down evenly, to stand at the end
    std::vector<Mark> marks = {};                           // in their order; all distances are units from the start

    float Seconds() const;
    float WayAfter(float seconds) const;

    static void Register(const std::string& name, MotionClip clip);
    static const MotionClip* Find(const std::string& name);
};

// Moves its node along a clip. While the node is off, it waits where it is.
class ClipPlayer final : public Component
{
public:
    void Play(const std::string& name);                     // from the start, at once there
    void Stop();                                            // it stays where it is, and nothing more is reported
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
