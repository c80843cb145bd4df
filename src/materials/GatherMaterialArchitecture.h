#pragma once

#include "engine/Component.h"
#include "engine/Node.h"
#include "engine/Routine.h"
#include "engine/Signal.h"

enum class MaterialZoneIdEnum : int;
class ParkObject;
class SceneProgressBubble;

struct MaterialPlace
{
    MaterialZoneIdEnum zone;
    const char *name, *work, *tool;                     // its name on the map, its worker's motion, and the icon of the work
    Box taps;                                           // relative to its foot: the house, its sign, and what is ready
    const char *start = nullptr, *end = nullptr;        // motions before and after the work
};

// The building of a material zone: snowed in behind rails at first, then with a heap in front of it when something is
// ready. A tap unlocks it, or leads inside.
class GatherMaterialArchitecture final : public Component
{
public:
    GatherMaterialArchitecture(const MaterialPlace& place, ParkObject& building);

    void OnClick();
    Signal<> onClick;
    Routine Visit();                                    // the camera goes there, and its window opens

    void Refresh();

    const MaterialZoneIdEnum regionType;
    ParkObject& building;

private:
    SceneProgressBubble& AddBubble(const char* icon) const;
    Routine ChangeWork();
    Routine Unlock();

    const MaterialPlace& place;
    Ref<Node> lockedLook;                               // rails and a sign, until it opens
    SceneProgressBubble &canBuild, &canGather, &isWorking;
    bool isBeingBuilt = false, isVisited = false, wasTapped = false, works = false;
};
