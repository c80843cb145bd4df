#pragma once

#include "engine/Component.h"

#include <vector>

class Guest;

// Keeps walkers out of each other: who has somebody close ahead on the same way falls back a little, and steps aside for
// those who stand there or come towards it.
class Crowd final : public Component
{
public:
    explicit Crowd(const std::vector<Guest*>& guests) : guests(guests) {}
    void Woken() override;

private:
    void KeepDistance();

    const std::vector<Guest*>& guests;
};
