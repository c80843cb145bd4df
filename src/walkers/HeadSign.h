#pragma once

#include "engine/Component.h"
#include "engine/Prop.h"
#include "engine/Routine.h"

#include <string>
#include <vector>

class Guest;

// Something that floats over a guest's head and goes with it: a face, a bubble, a wish. The caller draws on it, at the
// scale of the interface and with (0, 0) just over the head, and removes it by dropping the Prop. The sign hides while
// a progress bar runs.
Prop PutOverHead(Guest& guest, const char* name = "sign");

// A face of assets/art/emoji, which tells how the guest feels.
Prop PutFaceOverHead(Guest& guest, const std::string& face);

// A guest says something, in a speech bubble. It goes after some seconds, or when a progress bar takes its place.
Routine ShowWordOverHead(Guest& guest, std::string word, float seconds);

// All speech bubbles that are shown at present
struct Speech final : Component
{
    Speech() { all.push_back(this); }
    ~Speech() override { std::erase(all, this); }
    static inline std::vector<const Speech*> all;
};
