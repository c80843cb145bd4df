#pragma once

#include "guests/Walker.h"

// Wanders between places of the park while it is Christmas, and throws sweets wherever it stops.
class ChristmasPenguin final : public Walker
{
public:
    static ChristmasPenguin& Create(Node& container, int look);         // 1 to 4: hat, scarf, sweets

    ChristmasPenguin(Node& node, const std::string& skin);
    void Started() override { Wander(); }

private:
    Routine Wander();
    static std::vector<Vec2> GetStandPoints();          // more with every zone beside the way
};
