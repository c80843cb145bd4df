#pragma once

#include "kit/Parts.h"

#include <string>

// The parts of the book of sculptures and the book of guests.

std::string BookPicture(const std::string& name);
std::string Percent(float share);

// An entry shows only its outline until it is found.
Button& AddEntry(Node& list, const std::string& picture, const std::string& name, bool isKnown, bool isNew = false,
                 float above = 0);
void AddProgress(Node& column, bool isMax, float share, const std::string& text);
