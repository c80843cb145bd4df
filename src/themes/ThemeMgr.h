#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"
#include "state/Gate.h"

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

    // Raises the season as far as its candy goes, and shows what each level brings; last comes the gift. A player who is
    // interrupted sees the rest at the next start.
    void CatchUp();

    Routine SwitchStyle(ThemeTypeEnum theme);           // behind a curtain

    void TellNews();                                    // about what came while nobody was looking, once the main page is free

private:
    Routine ShowLevel(ThemeTypeEnum theme, int oldStage, int oldLevel);
    Routine Unwrap(ThemeTypeEnum theme);
    void WatchTasks();
    Routine ShowChange(ThemeTypeEnum theme, int stage, int level);

    Gate gate;
};
