#pragma once

#include "engine/Component.h"

#include <vector>

class Guest;

// Keeps guests from walking through each other: a guest falls back a little behind somebody close ahead who goes the same
// way, and steps aside for those who stand there or come towards it.
class Crowd final : public Component
{
public:
    explicit Crowd(const std::vector<Guest*>& guests) : guests(guests) {}
    void Woken() override;

private:
    void KeepDistance();

    const std::vector<Guest*>& guests;
};
