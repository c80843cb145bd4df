#pragma once

#include "engine/Component.h"

#include <vector>

class Figure;

// What stands in the place of a zone that is still closed: its floor fenced off, snowed in, with a sign. Found under
// "NotUnlockZone/NotUnlockFoodZone.prefab" and so on, already at its final place.
class LockedLook final : public Component
{
public:
    void PlayEffect();                                  // the guard rails fly off

    std::vector<Figure*> rails;
};
