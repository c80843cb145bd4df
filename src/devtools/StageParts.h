#pragma once

#include "engine/Node.h"

#include <functional>
#include <string>

// The pieces of the stage. Its sample texts stand beside their use.

// One of three texts, by the language that the stage was started in.
std::string Say(const char* english, const char* simplified, const char* traditional);

void AddStageMainPage(Node& canvas, const std::function<void(const std::string&)>& open);
void OpenStageWindow(Node& canvas, const std::string& name);
void AddStagePark(Node& root);
