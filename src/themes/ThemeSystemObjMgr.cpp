/*
 * Keeps the park's seasonal things in step with style and progress. Dress turns the style into a
 * theme, then adds what is missing, removes what no longer belongs and leaves the rest standing,
 * so it can be called again after every level. HoldPlacesOf tells the camera where a level's
 * things are, and stops the merrymakers it reports.
 */
#include "themes/ThemeSystemObjMgr.h"

#include "core/Seasons.h"
#include "kit/DisplayStyleMgr.h"
#include "park/ParkObject.h"
#include "state/ThemeDataHandler.h"

#include <algorithm>
#include <utility>

namespace {

ThemeDataHandler& Data() { return *ThemeDataHandler::instance; }

bool IsStanding(const MapDecoration& one, ThemeTypeEnum theme)
{
    // The start counts and the end doesn't: a piece from stage 1, level 2 until stage 2, level 0
    // stands from 1/2 on and is gone at 2/0.
    return theme == ThemeTypeEnum::Original
        || (Data().IsThemeArriveLevel(theme, one.stage, one.level)
            && !Data().IsThemeArriveLevel(theme, one.untilStage, one.untilLevel));
}

}

void ThemeSystemObjMgr::Woken()
{
    DisplayStyleMgr::instance->AddObjToListAndSetCurStyle(*this, StyleRule::NeverWaits,
                                                          [this](DisplayStyleEnum style) { Dress(style); });
}

void ThemeSystemObjMgr::Dress(DisplayStyleEnum style)
{
    // Until the themes are unlocked, every style is dressed as the original one.
    ThemeTypeEnum theme = Data().IsThemeUnlock() ? GetThemeOfStyle(style) : ThemeTypeEnum::Original;
    PutDecorations(theme);
    CallMerrymakers(theme);
    if (theme != ThemeTypeEnum::Christmas) {
        // The field is emptied before the node is destroyed, so it can't point to a dead tree.
        if (christmasTree)
            std::exchange(christmasTree, nullptr)->GetNode().Destroy();
    } else if (christmasTree) {
        christmasTree->Refresh();
    } else {
        christmasTree = &ChristmasTree::Create(GetNode(), ParkMap::Get().Place<MapPoint>("Themes", "christmasTree"));
    }
}

void ThemeSystemObjMgr::PutDecorations(ThemeTypeEnum theme)
{
    // Goes through all seasons, not just the worn one, so the same pass clears away the previous
    // season.
    for (auto& [season, things] : ParkMap::Get().seasons)
        for (const MapDecoration& one : things) {
            bool stands = season == NameOf(theme) && IsStanding(one, theme);
            // The address of the map entry is the key, so the map's lists must stay where they are
            // while decorations stand.
            auto there = decorations.find(&one);
            if (stands && there == decorations.end()) {
                Node& node = GetNode().AddChild(one.drawing);
                node.Add<ParkObject>(one);
                decorations[&one] = &node;
            } else if (!stands && there != decorations.end()) {
                there->second->Destroy();
                decorations.erase(there);
            }
        }
}

void ThemeSystemObjMgr::CallMerrymakers(ThemeTypeEnum theme)
{
    for (PenguinType type : AllOf<PenguinType>()) {
        // This makes an entry for every type, even one without a look, so readers of the map must
        // expect empty ones.
        Ref<Merrymaker>& one = merrymakers[type];
        int look = Merrymaker::GetLook(type, theme);
        if (look == 0 && one)
            std::exchange(one, nullptr)->GetNode().Destroy();
        else if (look > 0 && one)
            one->Wear(look);
        else if (look > 0)
            one = &Merrymaker::Create(GetNode(), type, look);
    }
}

Ref<Merrymaker> ThemeSystemObjMgr::GetMerrymaker(PenguinType type) const
{
    auto found = merrymakers.find(type);
    return found == merrymakers.end() ? nullptr : found->second;
}

std::vector<Merrymaker*> ThemeSystemObjMgr::GetMerrymakersOf(int stage) const
{
    std::vector<Merrymaker*> found;
    for (auto& [type, one] : merrymakers)
        if (one && one->GetStage() == stage)
            found.push_back(one.Get());
    return found;
}

std::vector<Vec2> ThemeSystemObjMgr::HoldPlacesOf(ThemeTypeEnum theme, int stage, int level)
{
    std::vector<Vec2> places;
    // The season must have an entry in the map. Pieces at the same spot give one place.
    for (const MapDecoration& one : ParkMap::Get().seasons.at(NameOf(theme)))
        if (Vec2 place{one.x, one.y}; one.stage == stage && one.level == level && std::ranges::count(places, place) == 0)
            places.push_back(place);
    // The tree and the merrymakers are matched by stage alone, so they are reported for any level
    // of it.
    if (christmasTree && stage == 1)
        places.push_back(christmasTree->GetNode().GetWorldPosition() + Vec2{0, 1.5f});
    for (Merrymaker* one : GetMerrymakersOf(stage)) {
        one->StandStill();
        places.push_back(one->GetPosition() + Vec2{0, .8f});
    }
    return places;
}
