#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Routine.h"
#include "themes/ChristmasTree.h"
#include "themes/Merrymaker.h"

#include <map>
#include <vector>

struct MapDecoration;

// Themes in the park. It opens them when the player has the experience, tells their tasks what has happened, and dresses
// the park with all that the levels of the season have brought.
class ThemeMgr final : public Component
{
public:
    static inline ThemeMgr* instance = nullptr;

    ThemeMgr();
    ~ThemeMgr() override;

    void Woken() override;

    Ref<ChristmasTree> GetTree() const { return christmasTree; }
    Ref<Merrymaker> GetMerrymaker(PenguinType type) const;

    // After a level was reached: shows what came with it, then what follows a whole stage, or the last one.
    Routine ShowLevel(ThemeTypeEnum theme, int oldStage, int oldLevel);

    Routine SwitchStyle(ThemeTypeEnum theme);           // behind a curtain

    void TellNews();                                    // of what came while nobody was looking: once the page is free

private:
    void CatchUp();
    Routine Unwrap(ThemeTypeEnum theme);
    void WatchTasks();
    void Dress(DisplayStyleEnum style);
    void PutDecorations(ThemeTypeEnum theme);
    void CallMerrymakers(ThemeTypeEnum theme);
    Routine ShowChange(ThemeTypeEnum theme, int stage, int level);
    std::vector<Vec2> HoldPlacesOf(ThemeTypeEnum theme, int stage, int level);
    std::vector<Merrymaker*> GetMerrymakersOf(int stage) const;

    std::map<const MapDecoration*, Node*> decorations;  // that stand there
    Ref<ChristmasTree> christmasTree;
    std::map<PenguinType, Ref<Merrymaker>> merrymakers;
};
