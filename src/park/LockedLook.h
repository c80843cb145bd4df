#pragma once

#include "engine/Component.h"

#include <vector>

class Figure;

// What stands in the place of a zone that is still closed: its floor fenced off, snowed in, with a sign. Assets makes
// it, already in its place, for keys such as "NotUnlockZone/NotUnlockFoodZone.prefab".
class LockedLook final : public Component
{
public:
    void PlayEffect();                                  // the guard rails fly off

    std::vector<Figure*> rails;
};
