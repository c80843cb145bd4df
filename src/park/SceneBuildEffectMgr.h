#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

#include <vector>

// What was built; higher values are more important.
enum class SceneBuildType { Device = 1, Zone = 3 };

// One show at a time: of all that is built within a tenth of a second only the most important is celebrated, or the
// first of equals. The others get `false`, and take their final look at once.
//
//     if (co_await SceneBuildEffectMgr::instance->TryPlayDeviceEffect())
//         co_await ShowDeviceUpgradeEffect();
//     TakeFinalLook();
class SceneBuildEffectMgr final : public Component
{
public:
    static inline SceneBuildEffectMgr* instance = nullptr;

    SceneBuildEffectMgr() { instance = this; }
    ~SceneBuildEffectMgr() override { instance = nullptr; }

    Wait<bool> TryPlayDeviceEffect() { return Ask(SceneBuildType::Device); }
    Wait<bool> TryPlayZoneEffect() { return Ask(SceneBuildType::Zone); }

private:
    struct SceneBuildEffect
    {
        SceneBuildType type;
        Ref<Owner> asker;
        Wait<bool>::Finisher mayPlay;
    };

    Wait<bool> Ask(SceneBuildType type);
    void Choose();

    std::vector<SceneBuildEffect> waiting;
};
