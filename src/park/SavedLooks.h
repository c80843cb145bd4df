#pragma once

#include "core/ParkIds.h"
#include "engine/Component.h"
#include "engine/Geometry.h"
#include "engine/Routine.h"
#include "engine/Signal.h"

#include <map>
#include <memory>
#include <vector>

class Delivery;
class ParkObject;

// Shows the park as the player's records have it: every building and device in the look of its level, and closed zones
// as fenced lots. When a zone opens or a device is built, the camera goes there and shows it. Of several at once only
// the most important one is shown; the others just change.
class SavedLooks final : public Component
{
public:
    void Init();                                        // before the park wakes, so that no other look is drawn first
    void Started() override;

    static int GetLook(parkObjIdEnum id, int part);     // 0 while it is locked

private:
    // `isSeen`: changes with an effect for the player. Returns the places where something has changed.
    std::vector<Vec2> Apply(parkObjIdEnum id, bool isSeen = false);
    void Close(parkObjIdEnum zone);
    void Reveal(parkObjIdEnum zone);

    Routine Open(parkObjIdEnum zone);
    Routine Build(parkObjIdEnum device);
    void Upgrade(parkObjIdEnum building);

    std::shared_ptr<Delivery> ShareShields();

    std::multimap<parkObjIdEnum, ParkObject*> objects;
    std::map<parkObjIdEnum, Ref<Node>> lots;
    std::map<parkObjIdEnum, int> phases;                // of the buildings, as they were shown last
    std::weak_ptr<Delivery> latestShields;
};

inline Signal<parkObjIdEnum> deviceShown;               // a device has its new look; with a show, once the camera is there
inline Signal<parkObjIdEnum> zoneShown;                 // a zone is open, and its show is over
