#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "themes/ChristmasTree.h"
#include "themes/Merrymaker.h"

#include <map>
#include <vector>

struct MapDecoration;

// What the seasons put into the park: decorations, the great tree, and merrymakers. They follow the style that the park
// wears, and the levels that its season has reached.
class ThemeSystemObjMgr final : public Component
{
public:
    static inline ThemeSystemObjMgr* instance = nullptr;

    ThemeSystemObjMgr() { instance = this; }
    ~ThemeSystemObjMgr() override { instance = nullptr; }
    void Woken() override;

    void Dress(DisplayStyleEnum style);

    Ref<ChristmasTree> GetTree() const { return christmasTree; }
    Ref<Merrymaker> GetMerrymaker(PenguinType type) const;
    std::vector<Merrymaker*> GetMerrymakersOf(int stage) const;

    // The places of everything that comes with a level. Merrymakers stop where they are, to be looked at.
    std::vector<Vec2> HoldPlacesOf(ThemeTypeEnum theme, int stage, int level);

private:
    void PutDecorations(ThemeTypeEnum theme);
    void CallMerrymakers(ThemeTypeEnum theme);

    std::map<const MapDecoration*, Node*> decorations;  // those that stand in the park
    Ref<ChristmasTree> christmasTree;
    std::map<PenguinType, Ref<Merrymaker>> merrymakers;
};
