#pragma once

#include "state/ThemeDataHandler.h"

#include <string>

// After a stage of a theme: which one it was, and what still comes.
void ShowStageUp(ThemeTypeEnum theme, int stage);

void GoToThemeTask(const ThemeTask& task);              // to where it can be done, or it says why not

std::string ThemePicture(const std::string& name);      // of a stage, a level, a reward or a task
