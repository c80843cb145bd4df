#pragma once

#include "core/Kinds.h"
#include "guests/Walker.h"

// Wanders between places of the park while it is Christmas, and throws sweets wherever it stops. In the winter games a red
// panda and a hare with a lantern do the same.
class ChristmasPenguin final : public Walker
{
public:
    static ChristmasPenguin& Create(Node& container, PenguinType type, int look);       // 1 to 4: more with every level

    ChristmasPenguin(Node& node, PenguinType type, int look);
    void Started() override { Wander(); }

private:
    Routine Wander();
    static std::vector<Vec2> GetStandPoints(PenguinType type);      // more with every zone beside the way

    const PenguinType type;
};
