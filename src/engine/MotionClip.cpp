/*
 * Turns a path into a timetable and moves a node by it. The constructor samples the path about
 * every .1 units, gives each sample a speed, limits how fast that changes and adds up the times;
 * WayAfter looks a time up in this table. A ClipPlayer points to a registered clip, and its
 * Advance turns time into a way and the way into a position, raising the marks it passes.
 */
#include "engine/MotionClip.h"

#include "engine/Clock.h"
#include "engine/Node.h"

#include <algorithm>
#include <cmath>
#include <map>

namespace {

std::map<std::string, MotionClip>& Clips()
{
    static std::map<std::string, MotionClip> clips;
    return clips;
}

}

MotionClip::MotionClip(Path way, const Pace& pace) : path(std::move(way))
{
    constexpr float Reach = .6f;                            // speed comes from a chord this far to each side; bends shorten it
    float length = path.GetLength();
    int count = std::max(1, int(length / .1f));
    for (int i = 0; i <= count; i++) {
        float at = length * float(i) / float(count);
        float from = std::max(at - Reach, 0.f), to = std::min(at + Reach, length);
        Vec2 chord = (path.At(to) - path.At(from)) / std::max(to - from, .01f);
        // With down 3 and across 1.6, a straight fall gives 3, a level or rising straight 1.6, and
        // a fall at 45 degrees about 2.6.
        float speed = pace.across * chord.Length() + (pace.down - pace.across) * std::max(-chord.y, 0.f);
        steps.push_back({at, speed, 0});
    }
    steps.front().speed = steps.back().speed = 0;

    auto limit = [](Step& step, const Step& next, float change) {
        float most = next.speed * next.speed + 2 * change * std::abs(step.way - next.way);
        step.speed = std::min(step.speed, std::sqrt(most));
    };
    for (size_t i = 1; i < steps.size(); i++)
        limit(steps[i], steps[i - 1], pace.gain);
    // This pass lowers speeds further where braking needs it: at a brake of 2.5, a sample .1
    // before the end gets at most the root of 2 * 2.5 * .1, about .7.
    for (size_t i = steps.size() - 1; i-- > 0;)
        limit(steps[i], steps[i + 1], pace.brake);
    for (size_t i = 1; i < steps.size(); i++)
        steps[i].time = steps[i - 1].time
            + 2 * (steps[i].way - steps[i - 1].way) / std::max(steps[i - 1].speed + steps[i].speed, .01f);
}

float MotionClip::WayAfter(float seconds) const
{
    if (seconds >= Seconds())
        return path.GetLength();
    // The step found is strictly later than the time, so the division below is never by 0.
    auto after = std::ranges::upper_bound(steps, std::max(seconds, 0.f), {}, &Step::time), before = after - 1;
    float since = seconds - before->time, gain = (after->speed - before->speed) / (after->time - before->time);
    return before->way + (before->speed + gain * since / 2) * since;
}

void MotionClip::Register(const std::string& name, MotionClip clip)
{
    // A map keeps its elements in place, so pointers from Find survive further registrations. A
    // name used again replaces the clip at the same address.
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

Vec2 ClipPlayer::GetWay() const
{
    if (!clip)
        return {};
    Vec2 ahead = clip->path.At(way + .1f) - clip->path.At(way - .1f);
    return ahead / std::max(ahead.Length(), .01f);
}

void ClipPlayer::Advance(float seconds)
{
    if (!GetNode().IsActive())
        return;
    time += seconds * speed;
    way = clip->WayAfter(time);
    GetNode().SetWorldPosition(clip->path.At(way));
    while (clip && nextMark < clip->marks.size() && clip->marks[nextMark].at <= way) {
        // Counted up before the call, because a listener may play another clip, which sets
        // nextMark back to 0. The loop then goes on with that clip's marks.
        const std::string& name = clip->marks[nextMark++].name;
        marked.Raise(name);
    }
    if (clip && way >= clip->path.GetLength())
        Stop();
}
