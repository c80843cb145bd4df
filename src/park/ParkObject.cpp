/*
 * Turns one thing from the map into a node with parts, and keeps their pictures in line with its
 * state. Woken places the node and makes the parts, following the part looks of its drawing or a
 * single plain one. After that the setters store a value and call Show, which works everything out
 * afresh: which parts are visible, their clothes, height and picture, and how far the object
 * reaches. FindDrawing chooses the picture from look, season and language.
 */
#include "park/ParkObject.h"

#include "core/Layers.h"
#include "core/LocalizationMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Art.h"
#include "engine/Figure.h"
#include "engine/Particles.h"
#include "engine/Random.h"
#include "engine/Text.h"
#include "park/LoopMover.h"
#include "park/PartLook.h"
#include "park/Waiter.h"

#include <algorithm>
#include <cmath>

// Place and sorting come first, as AddPart derives the sorting of parts and the road of a car from
// them.
void ParkObject::Woken()
{
    Node& node = GetNode();
    node.position = {thing.x, thing.y};
    node.scale = {thing.mirrored ? -thing.scale : thing.scale, thing.scale};
    // A layer name that isn't known falls back to Layer::Game.
    node.sorting = On(FromName<Layer>(thing.layer).value_or(Layer::Game), OrderAt(thing.y) + thing.order);
    node.tag = thing.tag;

    // Static, because the parts keep a pointer to their look for as long as the object lives.
    static const PartLook Plain;
    const std::vector<PartLook>* looks = thing.group.empty() ? FindPartLooks(thing.drawing) : nullptr;
    if (looks)
        for (const PartLook& part : *looks)
            AddPart(part);
    else
        AddPart(Plain);
    Show();
    // The text may have been set before the sign existed; this hands it over.
    SetSign(signText);
}

void ParkObject::AddPart(const PartLook& part)
{
    Node& node = GetNode().AddChild(part.picture.empty() ? "part" : part.picture);
    node.position = part.at;
    // Flat parts go down to the ground layer but keep the object's order there. Others stay in its
    // layer, shifted by their own order; with an order of 0 they get no sorting of their own.
    if (part.isFlat)
        node.sorting = On(Layer::GameSceneBottom, GetNode().sorting->order);
    else if (part.order)
        node.sorting = Sorting{GetNode().sorting->layer, GetNode().sorting->order + part.order};
    Part made{&part, &node};
    if (!part.figure.skeleton.empty()) {
        made.figure = &node.Add<Figure>(part.figure.skeleton, part.figure.skins[0]);
        // With id 20 and a part at x .5 this gives 4/16 + .5 = .75 of a cycle.
        made.figure->phase = std::fmod(float(GetNode().id % 16) / 16 + std::abs(part.at.x), 1.f);   // nobody in step
        if (part.figure.isUneven)
            made.figure->speed = Random::Range(.85f, 1.1f);
        figures.push_back(made.figure);
        if (part.figure.skeleton == "waiter" || part.figure.skeleton == "worker")
            node.Add<Waiter>(*made.figure);
    } else if (part.particles) {
        node.Add<Particles>(*part.particles);
    } else if (part.letters > 0) {
        // Letters are set a hundred times larger and scaled back down: a height of .3 becomes text
        // of size 30 at a scale of .01.
        node.scale = {.01f, .01f};
        sign = &node.Add<Text>("", TextStyle{.size = part.letters * 100, .colour = {}});
    } else {
        made.image = &node.Add<LiveSprite>("", part.motion);
    }
    if (part.motion == Motion::Drives) {                // most of the road lies beyond the map
        Path road = Path::Straight({GetNode().position, GetNode().position + Vec2{-80, 40}});
        // Cars start at different points according to their place. The road is about 89 units
        // long, so a car at x 12 starts at 120 - 89 = 31 and needs some 31 seconds for a round.
        float start = std::fmod(thing.x * 10, road.GetLength());
        LoopMover& car = GetNode().Add<LoopMover>(std::move(road), start);
        car.speed = 2.9f;
        car.hurries = false;
    }
    parts.push_back(std::move(made));
}

void ParkObject::SetLook(int newLook, int newLevel)
{
    look = newLook;
    level = newLevel;
    Show();
}

// Like SetLook, but shows the change with an effect. The old picture names must be noted before
// SetLook replaces them.
void ParkObject::ChangeLook(int newLook, int newLevel)
{
    // Going from look 0 to a higher one is an unlocking: the whole object drops in, and the parts
    // get no effect of their own.
    bool isNew = look == 0 && newLook > 0;
    std::vector<std::string> before;
    for (const Part& part : parts)
        before.push_back(part.image && part.node->IsOn() ? part.image->GetName() : "");
    SetLook(newLook, newLevel);
    if (isNew) {
        EffectMgr::instance->PlayUnlockDeviceDropEffect({&GetNode()}, GetNode().GetWorldPosition());
        return;
    }
    for (size_t i = 0; i < parts.size(); i++)
        if (!before[i].empty() && parts[i].image->GetName() != before[i])
            EffectMgr::instance->PlayDeviceUpgradeTransformEffect(parts[i].image, before[i]);
}

int ParkObject::LookOf(std::string_view picture)
{
    if (picture == "null")
        return 0;
    // Reads the digits at the end: "bench_12" gives 12, and "bench", which has none, gives 1.
    size_t number = picture.find_last_not_of("0123456789") + 1;
    return number < picture.size() ? std::stoi(std::string(picture.substr(number))) : 1;
}

void ParkObject::SetOpen(bool open)
{
    isOpen = open;
    Show();
}

void ParkObject::SetSign(const std::string& text)
{
    signText = text;
    if (sign)
        sign->Set(text);
}

void ParkObject::SetFigureOnTop(const std::string& drawing)
{
    figureOnTop = drawing;
    Show();
}

void ParkObject::SetSeason(const std::string& newSeason)
{
    season = newSeason;
    Show();
}

bool ParkObject::IsShown(const PartLook& part) const
{
    // Look 0 means locked; such an object is neither open nor shut, and its level doesn't count.
    switch (part.shown) {
    case Shown::Always: return true;
    case Shown::Locked: return look == 0;
    case Shown::Unlocked: return look > 0;
    case Shown::Open: return look > 0 && isOpen;
    case Shown::Shut: return look > 0 && !isOpen;
    case Shown::OddLevel: return look > 0 && level % 2 == 1;
    case Shown::EvenLevel: return look > 0 && level % 2 == 0;
    }
    return true;
}

// Objects without a drawing for the present look use their first one; those without one for the season, or for the
// player's language, use the ordinary one.
std::string ParkObject::FindDrawing(std::string name) const
{
    std::string group;
    // The group is taken off first and put back at the very end, since season and language go
    // before it.
    if (size_t at = name.find('#'); at != std::string::npos) {
        group = name.substr(at);
        name.resize(at);
    }
    std::vector<std::string> names = {name};
    if (size_t star = name.find('*'); star != std::string::npos) {
        std::string base = name.substr(0, star);
        // With look 3, "kiosk_*" is tried as "kiosk_3", "kiosk_1" and "kiosk".
        names = {base + std::to_string(look), base + "1", base.substr(0, base.size() - 1)};
    }
    // The look weighs more than the season: an ordinary drawing of the present look is taken
    // before a seasonal one of the first look.
    for (const std::string& each : names)
        for (const std::string& kind : {each + "_" + season, LocalizationMgr::instance->GetSpriteNameByKey(each), each})
            for (const char* folder : {"park/", "ground/"})
                if (std::string drawing = folder + kind + group; Art::instance->Has(drawing))
                    return drawing;
    return "park/" + names[0] + group;                  // missing: the log will say so
}

// A figure that changes clothes starts its idle animation again.
void ParkObject::Dress(Part& part) const
{
    const std::vector<std::string>& skins = part.look->figure.skins;
    // Looks beyond the list use the last skin, and look 0 uses the first. The list must hold at
    // least one skin.
    const std::string& skin = skins[size_t(std::clamp(look, 1, int(skins.size())) - 1)];
    // Show runs after any change of state; without this check, opening or a new season would
    // restart the animation too.
    if (part.skin == skin)
        return;
    part.skin = skin;
    part.figure->SetSkin(skin);
    part.figure->Reset();
    part.figure->Play(part.look->figure.animation);
}

void ParkObject::Show()
{
    // The return also protects parts.front() below, which needs at least one part.
    if (parts.empty())                                  // not woken yet: Woken shows what has been set by then
        return;
    Vec2 far;
    for (Part& part : parts) {
        part.node->SetOn(IsShown(*part.look));
        if (part.figure)
            Dress(part);
        // Counted from the part's place in its look, not from where it is now, so repeated calls
        // don't add up. With rises of 0, .4 and .9, look 2 lifts it by .4.
        if (const std::vector<float>& rise = part.look->rise; !rise.empty())
            part.node->position = part.look->at + Vec2{0, rise[size_t(std::clamp(look, 1, int(rise.size())) - 1)]};
        // A hidden part keeps its old picture; the call that makes it visible also updates it.
        if (part.image && part.node->IsOn()) {
            std::string name = part.look->picture.empty() ? thing.drawing + "_*" : part.look->picture;
            if (part.look->isStand && !figureOnTop.empty())
                name = figureOnTop;
            if (!thing.group.empty())
                name += "#" + thing.group;
            name = FindDrawing(name);
            // FindDrawing returns a name even if nothing was found, so a rare part is tested here
            // and hidden when it has no drawing.
            if (part.look->isRare && !Art::instance->Has(name))
                part.node->SetOn(false);
            else
                part.image->Set(name);
        }
        Box frame;
        if (part.figure)
            frame = part.figure->GetSkeleton().reach;
        else if (part.image && part.image->GetPicture())
            frame = part.image->GetPicture()->frame;
        // Takes the farther side from the origin: a frame from -120 to 80 counts as 120.
        far.x = std::max({far.x, -frame.min.x, frame.max.x});
        far.y = std::max({far.y, -frame.min.y, frame.max.y});
    }
    // Drawn, and open to taps, as far out as any part reaches. Clouds drift too far from their place for that.
    bool travels = parts.front().look->motion == Motion::Drifts;
    // Frames are measured in hundredths of a unit: 250 gives 2.5, and 1.5 more as a margin.
    GetNode().reach = travels ? 0 : std::max(far.x, far.y) / 100 + 1.5f;
}
