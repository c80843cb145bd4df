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
// In the park 100 units of the drawings are one of the world; under the canvas the node takes scale 100. Figures look
// to the left; scale -1 on x turns them round.
//
// Time, marks and completions run while the node is on, whether it is in view or not, so game logic can wait for them.
// Poses are worked out only for what is drawn, every second frame. From one animation to the next they flow in a moment.
class Figure final : public Visual
{
public:
    explicit Figure(const std::string& skeleton, const std::string& skin = "");

    // What happens to one animation. The next one on its track ends all listening, also from inside a listener: what is
    // played there follows without a gap.
    struct Events
    {
        Signal<> ended;                                     // a looping one: at the end of each loop
        Signal<int> marked;                                 // the marks of the animation, counted from 0 in each loop
    };

    // Plays from the start; once, it holds its last pose. Track 1 lies over track 0: turns and moves add.
    Events& Play(const std::string& animation, bool loop = true, int track = 0);
    void Stop(int track = 0);                               // nothing plays any more or adds to the pose
    bool IsPlaying(const std::string& animation) const;     // on track 0, and it isn't over

    // Both end with the animation that plays now, and never when it is replaced.
    Wait<> AnimationEnd(int track = 0) { return Raised(tracks[track].events.ended); }
    Wait<> Mark(int track = 0) { return Raised(tracks[track].events.marked); }      // the next one

    // The set-up pose with its slots and colours, in the skin chosen last. Nothing plays.
    void Reset();
    void SetSkin(const std::string& name) { skin = name; }  // shows from the next reset on
    void SetSlotColour(std::string_view slot, const Colour& colour);    // until the next reset; may be absent

    // In place of another view of the same being, which is hidden now: what is played next flows from the pose of that one.
    void TakeOver(const Figure& other);

    float speed = 1;

    // Where in their loop looping animations begin, 0 to 1: neighbours with different ones do not nod in step. It moves
    // only the pose, not marks and ends. A walker that turns hands GetPhase on to its other view and keeps its step.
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
    bool changed = true;                                    // the pose is of an animation that is over
};

// Keeps the skeletons and lets the time of all figures run. There is one, beside the scene.
class Figures
{
public:
    static inline Figures* instance = nullptr;

    Figures(Clock& clock, std::string folder);
    ~Figures() { instance = nullptr; }

    // Read when first asked for. When that fails it is empty, and one line says why.
    const Skeleton& Get(const std::string& name, const std::string& skin);

private:
    friend class Figure;

    void Advance(float seconds);

    std::string folder;
    std::map<std::pair<std::string, std::string>, std::unique_ptr<Skeleton>> skeletons;
    std::set<std::string> told;                             // what is missing is said once
    std::vector<Ref<Figure>> figures;
    Owner keeper;
};
