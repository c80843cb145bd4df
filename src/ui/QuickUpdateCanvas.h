#pragma once

#include "core/PageHold.h"
#include "core/ParkIds.h"
#include "engine/Button.h"
#include "engine/Routine.h"
#include "kit/Lift.h"

#include <vector>

// The camera goes to a building, and what can be upgraded about it springs out of it as a ring of buttons. One purchase,
// or a tap beside them, ends it.
void FocusOnUpdateBuilding(parkObjIdEnum building);

class QuickUpdateCanvas final : public Component
{
public:
    static inline QuickUpdateCanvas* instance = nullptr;            // the open one

    explicit QuickUpdateCanvas(parkObjIdEnum building) : building(building) { instance = this; }
    ~QuickUpdateCanvas() override { instance = nullptr; }

    void Woken() override;

    Button* GetItem(PropertyIdEnum property) const;

private:
    Routine Play();
    Routine Finish(PropertyIdEnum property);
    void AddProperty(PropertyIdEnum property, Vec2 place);
    void Leave();

    const parkObjIdEnum building;
    PageHold hold;
    std::vector<Lift> lifted;                           // the building stands out of the veil
    Node *veil = nullptr, *ring = nullptr;
    bool isAnswered = false;
};
