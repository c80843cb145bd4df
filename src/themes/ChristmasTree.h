#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Routine.h"
#include "themes/DroppedGift.h"

class Sprite;

// The great tree in the square. It grows with the first stage of Christmas and then blinks. Who taps on it shakes it,
// and now and then a gift falls down.
class ChristmasTree final : public Component
{
public:
    static ChristmasTree& Create(Node& container, Vec2 place);

    void Woken() override;
    void Removed() override;
    void Refresh();                                     // the level may have changed

private:
    void OnClick();
    Routine Shake();

    Sprite* tree = nullptr;
    Ref<DroppedGift> gift;
    bool isShaking = false, blinks = false, isOdd = false;
};
