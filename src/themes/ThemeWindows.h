#pragma once

#include "state/ThemeDataHandler.h"

#include <string>

// The page after a stage of a theme: which stage it was, and what is still to come.
void ShowStageUp(ThemeTypeEnum theme, int stage);

void GoToThemeTask(const ThemeTask& task);              // leads to where the task can be done, or says why it can't

std::string ThemePicture(const std::string& name);      // of a stage, a level, a reward or a task
