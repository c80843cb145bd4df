#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"

// Seasons have a few gifts a day for who taps on what they put into the park: on the great tree, and on merrymakers. It lies
// there until somebody opens it, and holds coins.
class DroppedGift final : public Component
{
public:
    // Now and then one falls from a point to another. Both are points of the container, which lies at the park's origin.
    static Ref<DroppedGift> TryDrop(Node& container, Vec2 from, Vec2 to);

    void Woken() override;
    void Open();
};
