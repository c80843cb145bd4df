#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Signal.h"

// Rewards taps on what a season brings: the great tree, and merrymakers. A few times a day a gift of coins falls down
// beside the giver, and lies there until the player taps on the gift or on its giver.
class GiftGiver final : public Component
{
public:
    GiftGiver(Node& node, const Box& tapped);

    Signal<> click;                                     // for taps that don't open a gift

    // Now and then drops a gift. Both points are relative to the giver's parent, which lies at the park's origin.
    void TryDrop(Vec2 from, Vec2 to);

    void Removed() override;

private:
    void Open();

    Ref<Node> gift;
    static inline Ref<Node> latest;                     // only one lies in the park at a time
};
