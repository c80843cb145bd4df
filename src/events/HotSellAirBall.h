#pragma once

#include "events/SceneVisitor.h"

// The hot-air balloon that brings a hot sell.
class HotSellAirBall final : public SceneVisitor
{
public:
    static HotSellAirBall& Create(Node& park);
    explicit HotSellAirBall(Node& node);

private:
    void SetMoving(bool moves) override;

    Node &body, &glow;
};
