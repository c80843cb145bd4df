#pragma once

#include "engine/Clock.h"
#include "engine/Skeleton.h"
#include "engine/Visual.h"

#include <map>
#include <memory>
#include <set>
#include <string>
#include <utility>
#include <vector>

// Shows a skeleton and plays its animations:
//
//     Figure& guest = node.Add<Figure>("guest_front", "60000");
//     guest.Play("walk1");
//     guest.Play("visit1", false);
//     co_await guest.AnimationEnd();
//
// In the park, 100 units of a drawing are one of the world; under the canvas, the node needs scale 100. Figures look to
// the left; scale -1 on x turns them round.
//
// Time, marks and completions run while the node is on, whether it is in view or not, so game logic can wait for them. Poses
// are worked out only for figures that are drawn, every second frame, and blend quickly from one animation to the next.
class Figure final : public Visual
{
public:
    explicit Figure(const std::string& skeleton, const std::string& skin = "");

    // Events of one animation. Playing another one on its track removes all listeners. When a listener plays one, it
    // follows without a gap.
    struct Events
    {
        Signal<> ended;                                     // also at the end of each loop
        Signal<int> marked;                                 // the marks of the animation, counted from 0 in each loop
    };

    // Plays from the start; without `loop` once, holding its last pose. Track 1 lies over track 0: turns and moves add up.
    Events& Play(const std::string& animation, bool loop = true, int track = 0);
    void Stop(int track = 0);                               // the track plays nothing and no longer adds to the pose
    bool IsPlaying(const std::string& animation) const;     // on track 0, and it isn't over

    // Both belong to the animation that plays now, and never end if it is replaced.
    Wait<> AnimationEnd(int track = 0) { return Raised(tracks[track].events.ended); }
    Wait<> Mark(int track = 0) { return Raised(tracks[track].events.marked); }      // the next mark

    // Back to the set-up pose, with its slots and colours, in the skin chosen last. Nothing plays.
    void Reset();
    void SetSkin(const std::string& name) { skin = name; }  // takes effect with the next Reset
    void SetSlotColour(std::string_view slot, const Colour& colour);    // until the next Reset; the slot may be missing

    // Takes the place of another view of the same character, now hidden: the next animation flows from that view's pose.
    void TakeOver(const Figure& other);

    float speed = 1;

    // Where looping animations begin in their loop, 0 to 1: neighbours with different phases do not nod in step. It shifts
    // only the pose, not marks and ends. A walker that turns hands GetPhase on to its other view and so keeps its step.
    float phase = 0;
    float GetPhase() const;

    const std::string& GetName() const { return name; }
    std::string GetAnimation() const { return tracks[0].animation ? tracks[0].animation->name : "none"; }
    const Skeleton& GetSkeleton() const { return *skeleton; }

    void Draw(DrawList& list, const Transform& world, float alpha) override;

private:
    friend class Figures;

    struct Track
    {
        const Animation* animation = nullptr;
        float time = 0;
        bool loop = true, running = false;
        int nextMark = 0;
        Events events;
    };

    void Advance(Track& track, float seconds);
    float PoseTime(const Track& track) const;
    void UpdatePose(bool wasSeen);

    std::string name, skin;
    const Skeleton* skeleton;
    Track tracks[2];
    std::vector<Colour> colours;                            // of the slots

    const Animation* life;                                  // lies over everything: blinks and glances
    float chance;                                           // 0 to 1, evenly spread over all figures
    Skeleton::Pose pose;
    Skeleton::Layer seen, left;                             // what track 0 showed last, and before its latest change
    double leftAt = 0;
    uint64_t posedAt = 0;
    bool lookedLeft = true;
    bool changed = true;                                    // the pose is out of date
};

// Keeps the skeletons and advances all figures. There is one instance, beside the scene.
class Figures
{
public:
    static inline Figures* instance = nullptr;

    Figures(Clock& clock, std::string folder);
    ~Figures() { instance = nullptr; }

    // Reads the skeleton when it is first asked for. If that fails it is empty, and the log says why.
    const Skeleton& Get(const std::string& name, const std::string& skin);

private:
    friend class Figure;

    void Advance(float seconds);

    std::string folder;
    std::map<std::pair<std::string, std::string>, std::unique_ptr<Skeleton>> skeletons;
    std::set<std::string> told;                             // what was reported as missing: once is enough
    std::vector<Ref<Figure>> figures;
    Owner keeper;
};
