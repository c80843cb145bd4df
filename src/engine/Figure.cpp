/*
 * Plays animations on a figure's two tracks and draws the result, keeping time apart from pose.
 * The clock drives Figures::Advance, which moves running tracks on and raises their marks and
 * ends; Draw later turns the track times into a pose, if the last one is out of date, and hands
 * the slots' pictures to the draw list. Skeletons are shared through Figures, which must exist
 * before the first Figure, because the constructor and Reset use its instance.
 */
#include "engine/Figure.h"

#include "engine/Log.h"
#include "engine/Node.h"

#include <algorithm>
#include <cmath>

namespace {

// Stands in for a missing animation, so that a routine that waits for its end goes on after a second.
const Animation Still{"", 24, 24, false, 0, {}, {}};

}

Figure::Figure(const std::string& name, const std::string& skin)
    : name(name), skin(skin)
{
    static unsigned count = 0;
    // Steps by the golden ratio, which spreads the values evenly however many figures there are:
    // .618, .236, .854 and so on.
    chance = float(std::fmod(++count * .6180339887, 1));
    Reset();
    Figures::instance->figures.emplace_back(this);
}

Figure::Events& Figure::Play(const std::string& animation, bool loop, int number)
{
    Stop(number);
    Track& track = tracks[number];
    track.animation = skeleton->Find(animation);
    if (!track.animation) {
        std::string text = "the skeleton " + name + " has no animation " + animation;
        // A skeleton that couldn't be read is empty and was already reported by Get, so it gets no
        // second warning here.
        if (!skeleton->animations.empty() && Figures::instance->told.insert(text).second)
            LogWarning(text);
        track.animation = &Still;
    }
    track.loop = loop;
    track.running = true;
    return track.events;
}

void Figure::Stop(int number)
{
    Track& track = tracks[number];
    track.animation = nullptr;
    track.time = 0;
    track.nextMark = 0;
    track.running = false;
    track.events.ended.RemoveAll();
    track.events.marked.RemoveAll();
    changed = true;
}

bool Figure::IsPlaying(const std::string& animation) const
{
    // A missing animation counts as not playing even while its track runs, because the track then
    // points to Still.
    return tracks[0].running && tracks[0].animation == skeleton->Find(animation);
}

void Figure::Reset()
{
    Stop(0);
    Stop(1);
    skeleton = &Figures::instance->Get(name, skin);
    life = skeleton->Find("life");
    // Both may point to animations of the previous skeleton; cleared, they keep the next pose from
    // blending with them.
    seen = left = {};
    colours.clear();
    for (const Skeleton::Slot& slot : skeleton->slots)
        colours.push_back(slot.colour);
}

void Figure::SetSlotColour(std::string_view slot, const Colour& colour)
{
    // Reset gives colours one entry for each slot, so the index fits both. Draw reads the colours
    // directly, so no new pose is needed.
    for (size_t i = 0; i < colours.size(); i++)
        if (skeleton->slots[i].name == slot)
            colours[i] = colour;
}

void Figure::TakeOver(const Figure& other)
{
    seen = other.seen;
    // The other view has its own skeleton, so the animation is looked up here by name. If it is
    // missing, there is no blend.
    if (seen.animation)
        seen.animation = skeleton->Find(seen.animation->name);
    posedAt = other.posedAt;
    // Together with posedAt, this makes the next Draw treat the figure as seen just before and not
    // turned, which lets the blend happen.
    lookedLeft = GetNode().GetWorld().a > 0;
    changed = true;
}

// Advances from event to event. A listener may play another animation, which then gets the rest of the time.
void Figure::Advance(Track& track, float seconds)
{
    while (track.running) {
        const auto& marks = track.animation->marks;
        bool marked = track.nextMark < int(marks.size());
        float next = marked ? marks[track.nextMark].seconds : track.animation->Seconds();
        // With .3 seconds to go at .9 of a one-second loop, the end is raised and the remaining .2
        // run in the next round.
        if (track.time + seconds < next) {
            track.time += seconds;
            return;
        }
        seconds -= next - track.time;
        track.time = next;
        if (marked) {
            // The count goes up before the listeners run, so a listener that calls Play keeps its
            // fresh count of 0.
            track.events.marked.Raise(track.nextMark++);
            continue;
        }
        // The track's state is settled before the end is raised; set afterwards, it would
        // overwrite what a listener has just played.
        track.running = track.loop;
        if (track.loop) {
            track.time = 0;
            track.nextMark = 0;
        }
        track.events.ended.Raise();
    }
}

float Figure::PoseTime(const Track& track) const
{
    float length = track.animation->Seconds();
    // At 1.5 of 2 seconds with phase .5, the pose is taken at 2.5 - 2 = .5 seconds.
    return track.loop ? std::fmod(track.time + phase * length, length) : track.time;
}

float Figure::GetPhase() const
{
    const Track& track = tracks[0];
    return track.animation ? PoseTime(track) / track.animation->Seconds() : phase;
}

void Figure::UpdatePose(bool wasSeen)
{
    constexpr float Flow = .12f;
    double now = Clock::instance->Now();
    // Four are enough: two tracks, the animation being left, and life.
    Skeleton::Layer layers[4];
    size_t count = 0;
    for (const Track& track : tracks)
        if (track.animation)
            layers[count++] = {track.animation, PoseTime(track)};
    if (tracks[0].animation) {
        if (seen.animation != tracks[0].animation) {
            left = wasSeen ? seen : Skeleton::Layer{};
            leftAt = now;
        }
        seen = layers[0];
        // The old animation stands still at its last time and fades out: after .03 seconds the new
        // one weighs .25 and the old one .75.
        if (float way = float(now - leftAt) / Flow; left.animation && way < 1) {
            layers[0].weight = way;
            layers[count++] = {left.animation, left.seconds, 1 - way};
        }
    } else {
        seen = {};
    }
    // Life is added last, to lie on top, and is left out when nothing plays, so that a stopped
    // figure keeps its set-up pose.
    if (life && count > 0)
        layers[count++] = {life, float(std::fmod(now + chance * life->Seconds(), life->Seconds()))};
    skeleton->SetPose(pose, {layers, count});
}

void Figure::Draw(DrawList& list, const Transform& world, float alpha)
{
    Transform place = world * Transform{DrawingUnit, 0, 0, -DrawingUnit, 0, 0};
    if (!list.IsInView(place, skeleton->reach))
        return;

    // Half of the figures get a new pose in one frame, the other half in the next
    uint64_t frame = Clock::instance->FrameCount(), age = frame - posedAt;
    // A figure with chance .2 takes the even frames. Posed at frame 7 because of a change, it is
    // posed again at 8, then at 10, and so falls back into step.
    bool turn = (frame % 2 == 0) == (chance < .5f);
    if (changed || age > 1 || (age == 1 && turn)) {
        bool looksLeft = world.a > 0;                   // a figure that has turned round takes its new pose at once
        // After a longer gap out of view, or a turn, the old pose is no longer on screen, so a new
        // animation starts without a blend.
        UpdatePose(age <= 2 && looksLeft == lookedLeft);
        lookedLeft = looksLeft;
        posedAt = frame;
        changed = false;
    }
    for (size_t i = 0; i < skeleton->slots.size(); i++) {
        const Skeleton::Slot& slot = skeleton->slots[i];
        if (slot.picture && pose.shown[i])
            list.Add(*slot.picture, place * pose.bones[slot.bone], colours[i].WithAlpha(colours[i].a * alpha));
    }
}

Figures::Figures(Clock& clock, std::string folder)
    : folder(std::move(folder))
{
    instance = this;
    clock.skeletons.Add(keeper, [this](float seconds) { Advance(seconds); });
}

const Skeleton& Figures::Get(const std::string& name, const std::string& skin)
{
    // Entries are never removed, so the pointers that figures keep stay valid. A failed load
    // leaves an empty skeleton here and isn't tried again.
    std::unique_ptr<Skeleton>& skeleton = skeletons[{name, skin}];
    if (!skeleton) {
        skeleton = std::make_unique<Skeleton>();
        try {
            *skeleton = Skeleton::Load(folder, name, skin);
        } catch (const std::exception& error) {
            if (told.insert(name).second)               // once, not for each skin
                Notice("The skeleton " + name + " can't be read: " + error.what() + ". It stays unseen.");
        }
    }
    return *skeleton;
}

void Figures::Advance(float seconds)
{
    bool gone = false;
    // Listeners may create figures, which makes the list grow and move. Hence the index and the
    // count taken beforehand; new figures start with the next call.
    for (size_t i = 0, count = figures.size(); i < count; i++) {
        Figure* figure = figures[i].Get();
        if (!figure) {
            gone = true;
            continue;
        }
        if (!figure->GetNode().IsActive())
            continue;
        for (Figure::Track& track : figure->tracks)
            if (track.running)
                figure->Advance(track, seconds * figure->speed);
    }
    if (gone)
        std::erase_if(figures, [](auto& figure) { return !figure; });
}
