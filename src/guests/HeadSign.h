#pragma once

#include <string>

class Guest;

// A guest says something, in a speech bubble over its head. It goes after some seconds, or when a bar takes its place.
void ShowWordOverHead(Guest& guest, const std::string& word, float seconds);
