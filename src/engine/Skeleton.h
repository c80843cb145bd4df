#pragma once

#include "engine/Geometry.h"
#include "engine/Picture.h"

#include <span>
#include <string>
#include <string_view>
#include <vector>

// Cut-out figures: bones carry drawings, animations move the bones. assets/motion/README.md describes the files.
//
// A skeleton is read once for each skin, shared, and never changes. Figure shows one. All its coordinates are those of
// the drawings: 100 units are one of the world, y down, angles clockwise.

struct Animation
{
    enum Kind { Turn, X, Y, Wide, High, Show };
    enum Way { Smooth, Line, Hold, In, Out, Back, Bounce };
    struct Key { float frame, value, slope; Way way; };     // `way` leads to the next key

    // One value of one bone, or of one slot, over time.
    struct Track
    {
        Kind kind;
        int target;
        std::vector<Key> keys;

        float At(float frame, float loop) const;            // loop: frames after which the keys repeat, 0 for never
    };

    struct Mark { std::string name; float seconds; };

    std::string name;
    float frames = 1, rate = 24;
    bool once = false;                                      // made to be played once: ends on its last pose
    float ground = 0;                                       // ground speed that suits the feet, in units a second
    std::vector<Mark> marks;                                // in order of time
    std::vector<Track> tracks;

    float Seconds() const { return frames / rate; }
};

struct Skeleton
{
    struct Bone { std::string name; int parent; Vec2 joint; };
    struct Slot { std::string name; int bone; bool shown; Colour colour; PictureRef picture; };
    struct Layer { const Animation* animation = nullptr; float seconds = 0, weight = 1; };
    struct Pose { std::vector<Transform> bones; std::vector<bool> shown; };

    std::vector<Bone> bones;                                // parents first
    std::vector<Slot> slots;                                // back to front
    std::vector<Animation> animations;
    float size = 1;
    Box reach;                                              // where its drawings can be, whatever it does

    // Reads folder/name.json with all it inherits; throws when something is wrong in it. An unknown skin changes
    // nothing but the names of the drawings.
    static Skeleton Load(const std::string& folder, const std::string& name, const std::string& skin);

    const Animation* Find(std::string_view name) const;

    // Animations in layers: turns and moves add up, sizes multiply, each by its weight; one that weighs less than half
    // neither shows nor hides anything. Without layers it is the set-up pose.
    void SetPose(Pose& pose, std::span<const Layer> layers) const;
};
