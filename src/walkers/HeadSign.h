#pragma once

#include "engine/Component.h"
#include "engine/Prop.h"
#include "engine/Routine.h"

#include <string>
#include <vector>

class Guest;

// Something that floats over a guest's head and goes with it: a face, a bubble, a wish. Whoever keeps the sign draws on
// it, in the size of the interface's drawings and with (0, 0) just over the head, and drops it when it is over. It hides
// while a bar runs there.
Prop PutOverHead(Guest& guest, const char* name = "sign");

// A face of assets/art/emoji, which tells how the guest feels.
Prop PutFaceOverHead(Guest& guest, const std::string& face);

// A guest says something, in a speech bubble. It goes after some seconds, or when a bar takes its place.
Routine ShowWordOverHead(Guest& guest, std::string word, float seconds);

// What is said at present
struct Speech final : Component
{
    Speech() { all.push_back(this); }
    ~Speech() override { std::erase(all, this); }
    static inline std::vector<const Speech*> all;
};
