#pragma once

#include "core/Kinds.h"

#include <string>

// After a stage of Christmas: which one it was, and what still comes.
void ShowStageUp(int stage);

std::string ThemePicture(const std::string& name);      // of a stage, a level or a reward of Christmas
