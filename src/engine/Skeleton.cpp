/*
 * Loads jointed figures from JSON and works out their pose at a given time. Load lays files, skins
 * and animations over those they are "like", then resolves names to indexes in a fixed order:
 * bones, slots, and last the animations, whose tracks point at both. SetPose adds up the weighted
 * changes of several animation layers, reading each track with Track::At, and then multiplies the
 * bones' transforms from parent to child. Mistakes in the data throw while loading, but a missing
 * drawing is only reported.
 */
#include "engine/Skeleton.h"

#include "engine/Art.h"
#include "engine/Ease.h"
#include "engine/Log.h"
#include "engine/Numbers.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <cmath>
#include <fstream>
#include <map>
#include <stdexcept>

using Json = nlohmann::ordered_json;

namespace {

// The positions in these two lists are cast to Animation::Kind and Animation::Way, so their order
// must match those enums.
const std::vector<std::string> Kinds = {"turn", "x", "y", "wide", "high", "show"};
const std::vector<std::string> Ways = {"smooth", "line", "hold", "in", "out", "back", "bounce"};

const std::string& NameOf(const std::string& name) { return name; }
const std::string& NameOf(const auto& thing) { return thing.name; }

// Gives the place of the first match and throws when there is none, so misspelt names in a file
// don't go unnoticed.
template <class T>
int IndexOf(const std::vector<T>& things, const std::string& name)
{
    auto found = std::ranges::find(things, name, [](const T& thing) -> const std::string& { return NameOf(thing); });
    if (found == things.end())
        throw std::runtime_error("unknown name " + name);
    return int(found - things.begin());
}

// Inheritance: an object is laid over the one that its "like" names, member by member; null removes a member.
Json LayOver(Json whole, const Json& own)
{
    // Arrays are replaced as a whole, not merged. {"a": 1, "b": 2} under {"b": null, "c": 3} gives
    // {"a": 1, "c": 3}.
    whole.merge_patch(own);
    return whole;
}

const Json& ReadFile(const std::string& folder, const std::string& name)
{
    // A map keeps its entries in place, so the references returned stay valid while more files are
    // added.
    static std::map<std::string, Json> files;               // read once, for all skins
    std::string path = folder + "/" + name + ".json";
    if (auto known = files.find(path); known != files.end())
        return known->second;
    std::ifstream stream(path);
    if (!stream)
        throw std::runtime_error("there is no such file");
    PlainNumbers plain;
    Json own = Json::parse(stream);
    // The file named by "like" is resolved in the same way first, so a chain of them must end at a
    // file without one.
    return files[path] = own.contains("like") ? LayOver(ReadFile(folder, own["like"]), own) : own;
}

Json Resolve(const Json& animations, const std::string& name)
{
    const Json& own = animations.at(name);
    // Load calls this after the skin was laid over the file, so "like" finds the skin's version of
    // an animation.
    return own.contains("like") ? LayOver(Resolve(animations, own["like"]), own) : own;
}

// Slopes that pass smoothly through the keys, rest at every turning point and never overshoot.
void SetSlopes(std::vector<Animation::Key>& keys, float loop)
{
    int count = int(keys.size());
    auto rise = [&](int from) {                             // from key `from` to the next one
        const Animation::Key& a = keys[(from + count) % count];
        const Animation::Key& b = keys[(from + 1) % count];
        // The step across the end of a loop wraps around: with keys at 0 and 10 in a loop of 20,
        // the way from the second back to the first is 0 - 10 + 20 = 10 frames.
        float length = b.frame - a.frame + (from < 0 || from + 1 == count ? loop : 0);
        return length > 0 ? (b.value - a.value) / length : 0;
    };
    for (int i = 0; i < count; i++) {
        // An animation that plays once starts and ends at rest, as its outer keys have no
        // neighbour on one side.
        bool end = loop == 0 && (i == 0 || i + 1 == count);
        float before = end ? 0 : rise(i - 1), after = end ? 0 : rise(i);
        // The harmonic mean of the slopes on both sides: 1 and 3 give 1.5. It is at most twice the
        // flatter one, which keeps the curve between its two keys. Slopes of opposite sign, or a
        // flat side, give 0.
        keys[i].slope = before * after > 0 ? 2 * before * after / (before + after) : 0;
    }
}

// [frame, value, "way to the next key", frame, value, ...] or one constant value
std::vector<Animation::Key> ReadKeys(const Json& json, float loop)
{
    if (!json.is_array())
        return {{0, json.get<float>(), 0, Animation::Smooth}};
    std::vector<Animation::Key> keys;
    for (size_t i = 0; i < json.size(); i++) {
        if (json[i].is_string()) {
            // The way belongs to the key before it, so a list can't begin with one.
            keys.back().way = Animation::Way(IndexOf(Ways, json[i]));
        } else {
            // Takes two entries, hence the extra step of i. at() throws when a frame has no value
            // after it.
            keys.push_back({json[i], json.at(i + 1), 0, Animation::Smooth});
            i++;
        }
    }
    // Keys before the first frame of a loop belong to its end.
    auto inside = std::ranges::find_if(keys, [](auto& key) { return key.frame >= 0; });
    // In a loop of 20, keys at -2, 5 and 12 become 18, 5 and 12, and the rotation puts them in
    // order as 5, 12, 18. The list must be ascending to begin with.
    for (auto key = keys.begin(); key != inside; ++key)
        key->frame += loop;
    std::rotate(keys.begin(), inside, keys.end());
    // Slopes depend on the neighbours, so the keys must be in their final order by now.
    SetSlopes(keys, loop);
    return keys;
}

Animation ReadAnimation(const std::string& name, const Json& json, const Skeleton& skeleton)
{
    Animation result;
    result.name = name;
    // Settings are read in a pass of their own, since the tracks below need `frames` and `once`
    // wherever these stand in the file. Names with a dot are tracks and are left for later.
    for (auto& [key, value] : json.items()) {
        if (key == "frames") result.frames = value;
        else if (key == "rate") result.rate = value;
        else if (key == "once") result.once = value;
        else if (key == "ground") result.ground = value;
        else if (key != "marks" && key != "like" && key.find('.') == std::string::npos)
            throw std::runtime_error("unknown name " + key);
    }
    // Both are divided by later on.
    if (result.frames <= 0 || result.rate <= 0)
        throw std::runtime_error("it takes no time");
    // Must come before the marks, which are turned into seconds with the final rate. At size 0.5 a
    // rate of 30 becomes 60, and a mark at frame 15 is then due after 0.25 seconds.
    if (result.ground > 0)
        result.rate /= skeleton.size;                       // short legs take quicker steps
    if (json.contains("marks"))
        for (auto& [mark, frame] : json["marks"].items())
            result.marks.push_back({mark, frame.get<float>() / result.rate});
    std::ranges::stable_sort(result.marks, {}, &Animation::Mark::seconds);

    for (auto& [key, value] : json.items()) {
        size_t dot = key.find('.');
        if (dot == std::string::npos)
            continue;
        Animation::Track track;
        // "arm.turn" turns the bone "arm"; only "show" looks for its target among the slots.
        track.kind = Animation::Kind(IndexOf(Kinds, key.substr(dot + 1)));
        std::string target = key.substr(0, dot);
        bool isSlot = track.kind == Animation::Show;
        track.target = isSlot ? IndexOf(skeleton.slots, target) : IndexOf(skeleton.bones, target);
        track.keys = ReadKeys(value, result.once ? 0 : result.frames);
        result.tracks.push_back(std::move(track));
    }
    return result;
}

// The group of this name in the first of the drawings that has it; there may be none in this view.
PictureRef FindPicture(const std::vector<std::string>& drawings, const std::string& group)
{
    // The order of the drawings decides: an earlier one hides a group of the same name in a later
    // one.
    for (const std::string& drawing : drawings)
        if (std::string name = drawing + "#" + group; Art::instance->Has(name))
            return Art::instance->Get(name);
    return nullptr;
}

float Eased(Animation::Way way, float t)
{
    // Gives the share of the way to the next key's value, for t from 0 to 1. Hold stays at 0, so
    // the value jumps when the next key is reached.
    switch (way) {
    case Animation::Hold: return 0;
    case Animation::In: return Eased(Ease::InQuad, t);
    case Animation::Out: return Eased(Ease::OutQuad, t);
    case Animation::Back: return Eased(Ease::OutBack, t);
    case Animation::Bounce: {                               // falls, then two smaller hops
        if (t < .5f)
            return 4 * t * t;
        // Runs from -1 to 1 within each hop, so both hops begin and end at 1. The first dips to
        // 0.78 at t = 0.65, the second to 0.94 at 0.9.
        float hop = t < .8f ? (t - .65f) / .15f : (t - .9f) / .1f;
        return 1 - (t < .8f ? .22f : .06f) * (1 - hop * hop);
    }
    default: return t;
    }
}

}

float Animation::Track::At(float frame, float loop) const
{
    // Finds the first key after the frame. At the ends there is none on one side: a track that
    // doesn't loop, or has a single key, then keeps the nearest value.
    size_t next = 0;
    while (next < keys.size() && keys[next].frame <= frame)
        next++;
    bool outside = next == 0 || next == keys.size();
    if (outside && (loop == 0 || keys.size() == 1))
        return next == 0 ? keys.front().value : keys.back().value;

    const Key& a = next == 0 ? keys.back() : keys[next - 1];
    const Key& b = next == keys.size() ? keys.front() : keys[next];
    if (kind == Show)
        return a.value;
    // Outside the keys the way leads from the last to the first across the loop's end. With keys
    // at 5 and 15 in a loop of 20 it is 10 frames long; frame 18 is at t = 0.3 and frame 2 at (2 -
    // 15 + 20) / 10 = 0.7.
    float length = b.frame - a.frame + (outside ? loop : 0);
    float t = (frame - a.frame + (next == 0 ? loop : 0)) / length;
    if (a.way != Smooth)
        return a.value + (b.value - a.value) * Eased(a.way, t);
    float u = 1 - t;
    // A cubic Hermite curve. Slopes are per frame, hence the length. Halfway from 0 to 8 over 10
    // frames, with slopes 1 and 0, it gives 4 + 1.25 = 5.25.
    return u * u * (1 + 2 * t) * a.value + t * t * (3 - 2 * t) * b.value + t * u * length * (u * a.slope - t * b.slope);
}

Skeleton Skeleton::Load(const std::string& folder, const std::string& name, const std::string& skin)
{
    Json json = ReadFile(folder, name);
    // A skin that the file doesn't list changes nothing here, though its name still goes into the
    // drawings' paths below.
    if (json.contains("skins") && json["skins"].contains(skin))
        json = LayOver(json, json["skins"][skin]);

    Skeleton result;
    result.size = json.value("size", 1.f);
    std::vector<std::string> drawings;
    for (std::string file : json.at("art")) {
        if (size_t place = file.find("{skin}"); place != std::string::npos)
            file.replace(place, 6, skin);
        drawings.push_back(file.substr(0, file.rfind(".svg")));
        if (!Art::instance->Has(drawings.back()))
            Notice("The drawing " + drawings.back() + " is missing: " + name + " goes without it.");
    }
    // A parent must be listed before its children, as only the bones read so far are searched.
    // SetPose relies on this order too. -1 stands for no parent.
    for (auto& [bone, at] : json.at("bones").items())
        result.bones.push_back({bone, at[0] == "" ? -1 : IndexOf(result.bones, at[0]), {at[1], at[2]}});
    for (std::string slot : json.at("slots")) {
        // "-hand:arm" is the group "hand" on the bone "arm", hidden until an animation shows it.
        // Without a colon, group and bone share one name.
        bool shown = slot[0] != '-';
        slot.erase(0, shown ? 0 : 1);
        size_t colon = slot.find(':');
        std::string group = slot.substr(0, colon), bone = colon == std::string::npos ? slot : slot.substr(colon + 1);
        result.slots.push_back({group, IndexOf(result.bones, bone), shown, {}, FindPicture(drawings, group)});
    }
    if (json.contains("colours"))
        for (auto& [slot, colour] : json["colours"].items()) {
            // One leading character is skipped, then eight hex digits are needed, the last two for
            // opacity: "#ff804080" is the colour ff8040 at 128 / 255.
            unsigned rgba = unsigned(std::stoul(colour.get<std::string>().substr(1), nullptr, 16));
            result.slots[IndexOf(result.slots, slot)].colour = Colour::Hex(rgba >> 8, float(rgba & 255) / 255);
        }
    for (auto& [animation, own] : json.at("animations").items()) {
        try {
            result.animations.push_back(ReadAnimation(animation, Resolve(json["animations"], animation), result));
        } catch (const std::exception& error) {
            // Adds the animation's name to the message, which otherwise tells only what was wrong.
            throw std::runtime_error(animation + ": " + error.what());
        }
    }

    // Jumps and things thrown leave the drawing by up to half its size.
    for (const Slot& slot : result.slots)
        if (slot.picture) {
            // A picture from 0 to 100 counts as -50 to 150, and at size 0.5 as -25 to 75.
            Vec2 more = slot.picture->Size() / 2;
            result.reach.Include((slot.picture->frame.min - more) * result.size);
            result.reach.Include((slot.picture->frame.max + more) * result.size);
        }
    return result;
}

const Animation* Skeleton::Find(std::string_view name) const
{
    auto found = std::ranges::find(animations, name, &Animation::name);
    // Points into the skeleton's own list, so it is good only while that list stays as it is.
    return found == animations.end() ? nullptr : &*found;
}

void Skeleton::SetPose(Pose& pose, std::span<const Layer> layers) const
{
    struct Change { float turn = 0; Vec2 move, scale{1, 1}; };
    // Shared by all calls, so poses must not be set on several threads at once.
    static std::vector<Change> changes;                     // kept, since hundreds of figures pose in a frame
    changes.assign(bones.size(), {});
    pose.shown.resize(slots.size());
    // Starts again from the slots' defaults, so nothing is left over from the pose before.
    for (size_t i = 0; i < slots.size(); i++)
        pose.shown[i] = slots[i].shown;

    for (auto& [animation, seconds, weight] : layers) {
        float frame = seconds * animation->rate;
        // Past its end, an animation that plays once stays on its last frame, while a loop wraps:
        // frame 50 of 40 is frame 10.
        frame = animation->once ? std::min(frame, animation->frames) : std::fmod(frame, animation->frames);
        for (const Animation::Track& track : animation->tracks) {
            float value = track.At(frame, animation->once ? 0 : animation->frames);
            switch (track.kind) {
            case Animation::Turn: changes[track.target].turn += value * weight; break;
            case Animation::X: changes[track.target].move.x += value * weight; break;
            case Animation::Y: changes[track.target].move.y += value * weight; break;
            // Scales multiply, so a weight fades them towards 1, not 0: 1.5 at weight 0.5 gives
            // 1.25.
            case Animation::Wide: changes[track.target].scale.x *= Lerp(1.f, value, weight); break;
            case Animation::High: changes[track.target].scale.y *= Lerp(1.f, value, weight); break;
            case Animation::Show:
                // Visibility can't be blended: a layer decides it from half weight on, and a later
                // layer overrules an earlier one.
                if (weight >= .5f)
                    pose.shown[track.target] = value > 0;
                break;
            }
        }
    }

    pose.bones.resize(bones.size());
    for (size_t i = 0; i < bones.size(); i++) {
        const Bone& bone = bones[i];
        const Change& change = changes[i];
        // Drawings keep their own coordinates: the bone turns them around its joint.
        Transform own = Transform::Place(bone.joint + change.move, change.turn, change.scale);
        // Moves the origin so that the joint lands on joint + move. A bone without changes thus
        // leaves its drawing where it was.
        Vec2 joint = own * -bone.joint;
        own.x = joint.x, own.y = joint.y;
        // The size enters at bones without a parent and reaches the others through them, so it
        // applies once. The parent's transform is ready because parents come first.
        pose.bones[i] = (bone.parent < 0 ? Transform{size, 0, 0, size, 0, 0} : pose.bones[bone.parent]) * own;
    }
}
