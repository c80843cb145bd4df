#pragma once

#include "engine/Component.h"
#include "state/Gate.h"

// Unlocks the shop once the player has the experience for it.
class ShopMgr final : public Component
{
public:
    void Woken() override;

private:
    Gate gate;
};
