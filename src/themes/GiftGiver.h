#pragma once

#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Signal.h"

// Makes something of a season worth tapping on: the great tree, and merrymakers. A few times a day a gift falls down
// beside it and lies there until somebody taps on either of them. It holds coins.
class GiftGiver final : public Component
{
public:
    GiftGiver(Node& node, const Box& tapped);

    Signal<> click;                                     // not when it opens the gift

    // Now and then one falls from a point to another, both of the giver's parent, which lies at the park's origin.
    void TryDrop(Vec2 from, Vec2 to);

    void Removed() override;

private:
    void Open();

    Ref<Node> gift;
    static inline Ref<Node> latest;                     // only one lies in the park at a time
};
