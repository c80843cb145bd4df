#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

enum class ThemeTypeEnum : int;

// Opens the themes when the player has the experience, tells their tasks what has happened, and shows in the park what
// they have reached.
class ThemeMgr final : public Component
{
public:
    static inline ThemeMgr* instance = nullptr;

    ThemeMgr();
    ~ThemeMgr() override;

    void Woken() override;

    // After a level was reached: shows what came with it, then what follows a whole stage, or the last one.
    Routine ShowLevel(ThemeTypeEnum theme, int oldStage, int oldLevel);

    Routine SwitchStyle(ThemeTypeEnum theme);           // behind a curtain

    void TellNews();                                    // of what came while nobody was looking: once the page is free

private:
    void CatchUp();
    Routine Unwrap(ThemeTypeEnum theme);
    void WatchTasks();
    Routine ShowChange(ThemeTypeEnum theme, int stage, int level);
};
