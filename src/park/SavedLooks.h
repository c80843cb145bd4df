#pragma once

#include "core/ParkIds.h"
#include "engine/Component.h"

#include <map>

class LockedLook;
class ParkObject;

// Shows the park as the player's records have it: every building and device in the look of its level, and closed zones
// as fenced lots. What changes later is shown at once; whoever wants to make a show of it does so before.
class SavedLooks final : public Component
{
public:
    void Started() override;

    static int GetLook(parkObjIdEnum id, int part);     // 0 while it is locked

private:
    void Apply(parkObjIdEnum id);
    void Close(parkObjIdEnum zone);
    void Open(parkObjIdEnum zone);

    std::multimap<parkObjIdEnum, ParkObject*> objects;
    std::map<parkObjIdEnum, Ref<Node>> lots;
};
