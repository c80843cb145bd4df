#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"
#include "materials/GatherMaterialArchitecture.h"

#include <vector>

// Looks after the material zones in the park: completes pits whose time is over, and keeps the buildings up to date.
// What the zones bring is kept in the warehouse, which opens with a tap.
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

void ShowGatherMaterial(MaterialZoneIdEnum zone);       // opens the window of a zone
