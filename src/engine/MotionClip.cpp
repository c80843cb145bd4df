#include "engine/MotionClip.h"

#include "engine/Clock.h"
#include "engine/Node.h"

#include <algorithm>
#include <map>

namespace {

std::map<std::string, MotionClip>& Clips()
{
    static std::map<std::string, MotionClip> clips;
    return clips;
}

}

// Who slows down evenly to a stop takes twice the time for that part.
float MotionClip::Seconds() const
{
    float length = path.GetLength();
    return (length + std::max(length - brakesAt, 0.f)) / speed;
}

float MotionClip::WayAfter(float seconds) const
{
    float length = path.GetLength();
    if (seconds >= Seconds())
        return length;
    float even = speed * seconds, beyond = even - brakesAt;
    return beyond <= 0 ? even : even - beyond * beyond / (4 * (length - brakesAt));
}

void MotionClip::Register(const std::string& name, MotionClip clip)
{
    Clips()[name] = std::move(clip);
}

const MotionClip* MotionClip::Find(const std::string& name)
{
    auto found = Clips().find(name);
    return found == Clips().end() ? nullptr : &found->second;
}

void ClipPlayer::Play(const std::string& name)
{
    Stop();
    clip = MotionClip::Find(name);
    if (!clip) {
        Notice("There is no motion clip " + name + ": whoever should take it stays where it is.");
        return;
    }
    time = way = 0;
    nextMark = 0;
    GetNode().SetWorldPosition(clip->path.At(0));
    step = Clock::instance->motionClips.Add(*this, [this](float seconds) { Advance(seconds); });
}

void ClipPlayer::Stop()
{
    clip = nullptr;
    step.Stop();
}

void ClipPlayer::Advance(float seconds)
{
    if (!GetNode().IsActive())
        return;
    time += seconds * speed;
    way = clip->WayAfter(time);
    GetNode().SetWorldPosition(clip->path.At(way));
    while (clip && nextMark < clip->marks.size() && clip->marks[nextMark].at <= way) {
        const std::string& name = clip->marks[nextMark++].name;
        marked.Raise(name);
    }
    if (clip && way >= clip->path.GetLength())
        Stop();
}
