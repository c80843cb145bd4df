#pragma once

#include "engine/Component.h"

// The income boost that adverts bring. Its button is on the main page once the first tutorials are over, but not during
// a hot sell, and not when all of today's boosts are used up.
class ResidentAdMgr final : public Component
{
public:
    void Woken() override;

private:
    void UpdateShow();
};
