#pragma once

#include "engine/Component.h"
#include "state/Gate.h"

// Opens the treasure hunt when the player has the experience, and brings free starts back.
class TreasureHuntMgr final : public Component
{
public:
    void Woken() override;

private:
    Gate gate;
};
