#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Routine.h"

class GiftGiver;
class Sprite;

// The great tree in the square. It grows with the first stage of Christmas and then blinks. A tap shakes it, and now and
// then a gift falls down.
class ChristmasTree final : public Component
{
public:
    static ChristmasTree& Create(Node& container, Vec2 place);

    explicit ChristmasTree(Node& node);
    void Woken() override;
    void Refresh();                                     // the level may have changed

private:
    Routine Shake();

    Sprite& tree;
    GiftGiver& gifts;
    bool isShaking = false, blinks = false, isOdd = false;
};
