#pragma once

#include <string>

// Windows that close at once when there is nothing to show get something from now on.
void AddSampleWindows();

// One of three texts, by the player's language.
std::string Say(const char* english, const char* simplified, const char* traditional);
