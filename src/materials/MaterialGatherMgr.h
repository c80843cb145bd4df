#pragma once

#include "engine/Component.h"
#include "engine/Node.h"
#include "engine/Routine.h"
#include "engine/Signal.h"

#include <vector>

enum class MaterialZoneIdEnum : int;
class ParkObject;
class SceneProgressBubble;

// The building of a material zone: snowed in behind rails at first, then with a heap in front of it when something is
// ready. A tap unlocks it, or leads inside.
class GatherMaterialArchitecture final : public Component
{
public:
    GatherMaterialArchitecture(MaterialZoneIdEnum zone, ParkObject& building);

    void OnClick();
    Signal<> onClick;
    Routine Visit();                                    // the camera goes there, and its window opens

    void Refresh();

    const MaterialZoneIdEnum regionType;
    ParkObject& building;

private:
    Routine ChangeWork();
    Routine Unlock();

    Ref<Node> lockedLook;                               // rails and a sign, until it opens
    SceneProgressBubble &canBuild, &canGather, &isWorking;
    bool isBeingBuilt = false, isVisited = false, wasTapped = false, works = false;
    Routine act;                                        // of its workers
};

// Looks after the material zones in the park: completes pits whose time is over, and keeps the buildings up to date.
// What they bring is in the warehouse, which opens with a tap.
class MaterialGatherMgr final : public Component
{
public:
    static inline MaterialGatherMgr* instance = nullptr;

    MaterialGatherMgr();
    ~MaterialGatherMgr() override { instance = nullptr; }
    void Woken() override;

    GatherMaterialArchitecture* GetGatherMaterialArchitectureByType(MaterialZoneIdEnum zone) const;

private:
    void UpdateShowAllArchitecture();
    Routine LetFishJump();

    std::vector<GatherMaterialArchitecture*> buildings;
};

void ShowGatherMaterial(MaterialZoneIdEnum zone);       // its window
