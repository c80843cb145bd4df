#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Routine.h"
#include "themes/ChristmasPenguin.h"
#include "themes/ChristmasTree.h"

#include <vector>

class Sprite;

// Themes in the park. It opens them when the player has the experience, tells their tasks what has happened, and dresses
// the park: a great tree, a carpet, stars, garlands and a penguin come with the levels of Christmas.
class ThemeMgr final : public Component
{
public:
    static inline ThemeMgr* instance = nullptr;

    ThemeMgr();
    ~ThemeMgr() override;

    void Woken() override;

    Ref<ChristmasTree> GetTree() const { return christmasTree; }
    Ref<ChristmasPenguin> GetPenguin() const { return penguins[0]; }

    // After a level was reached: shows what came with it, then what follows a whole stage, or the last one.
    Routine ShowLevel(int oldStage, int oldLevel);
    // Behind a curtain the park takes the look of a theme.
    Routine SwitchStyle(ThemeTypeEnum theme);

private:
    void WatchTasks();
    void Dress(DisplayStyleEnum style);
    void DressLittleTrees(DisplayStyleEnum style);
    void PutDecorations(ThemeTypeEnum theme);
    void CallPenguin(PenguinType type, ThemeTypeEnum theme);
    std::vector<Vec2> GetPlacesOf(int stage, int level) const;

    std::vector<Sprite*> littleTrees;
    Ref<Node> decorations;
    Ref<ChristmasTree> christmasTree;
    Ref<ChristmasPenguin> penguins[3];                  // by type
    int penguinLooks[3] = {};                           // 0: has not come
    bool areLit = false, isOdd = false;
};
