/*
 * Connects the material zones of the park with the game state. Woken gives each zone building it
 * finds a GatherMaterialArchitecture, makes the warehouse tappable, sets the rules for the red
 * points and starts the clock that moves the pits on. From then on, changes of experience, zones
 * and pits all lead to UpdateShowAllArchitecture, which refreshes every building and red point
 * instead of working out which one changed.
 */
#include "materials/MaterialGatherMgr.h"

#include "core/EventMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/RandomUtil.h"
#include "effects/EffectMgr.h"
#include "engine/Clock.h"
#include "engine/Touchable.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "state/MaterialDataHandler.h"
#include "ui/RedPoint.h"
#include "ui/WindowMgr.h"

#include <algorithm>

using enum MaterialZoneIdEnum;

// The second entry is also the key to the scene: "forest" is looked up as "forest_building" in
// Woken. Only the mine gives the last two strings.
const MaterialPlace Places[] = {{GlacierForest, "forest", "wood", "axe", {{-3.2f, -1.3f}, {2.4f, 3.1f}}},
                                {PolarIceFishing, "lake", "fishing", "rod", {{-2.4f, -1}, {4.3f, 3.6f}}},
                                {SnowMountainMine, "mine", "mining", "material", {{-3.7f, -1.8f}, {3.1f, 3.6f}},
                                 "mining_start", "mining_end"}};

namespace {

// The red points of a zone: nobody works there, or it can be opened
const struct { MaterialZoneIdEnum zone; RedPointPos noWorking, unlock; } RedPoints[] = {
    {GlacierForest, RedPointPos::MaterialZoneGlacierForestNoWorking, RedPointPos::MaterialZoneGlacierForestUnlock},
    {PolarIceFishing, RedPointPos::MaterialZonePolarIceFishingNoWorking, RedPointPos::MaterialZonePolarIceFishingUnlock},
    {SnowMountainMine, RedPointPos::MaterialZoneSnowMountainMineNoWorking, RedPointPos::MaterialZoneSnowMountainMineUnlock}};

void SetRedPointRules()
{
    // The rules below keep a reference to the data handler itself, not to this local name, so they
    // can be asked long after this function has returned.
    const MaterialDataHandler& materials = *MaterialDataHandler::instance;
    for (const auto& [zone, noWorking, unlock] : RedPoints) {
        // Each rule gets its own copy of the zone. A locked zone isn't reported as idle: it must
        // be open and without work.
        RedPointMgr::instance->SetRule(noWorking, [&materials, zone = zone] {
            return materials.IsMaterialZoneUnlock(zone) && !materials.IsWorking(zone);
        });
        RedPointMgr::instance->SetRule(unlock, [&materials, zone = zone] { return materials.CanUnlockMaterialZone(zone); });
    }
}

}

// Set on construction, so the manager can be found before it is woken. Until then it knows no
// buildings, and a search for one gives null.
MaterialGatherMgr::MaterialGatherMgr() { instance = this; }

void MaterialGatherMgr::Woken()
{
    // A building that isn't in the scene is skipped. The components belong to their nodes; the
    // list only points to them.
    for (const MaterialPlace& place : Places)
        if (ParkObject* building = FindParkObject(std::string(place.name) + "_building"))
            buildings.push_back(&building->GetNode().Add<GatherMaterialArchitecture>(place, *building));
    if (ParkObject* warehouse = FindParkObject("warehouse"))
        warehouse->GetNode().Add<TapArea>(Box{{-3.1f, -1.4f}, {3.1f, 3.7f}}).click.Add(*this, [] {
            WindowMgr::instance->ShowAsync("WarehouseWindow");
        });
    UpdateShowAllArchitecture();
    SetRedPointRules();
    // Once a second, so a pit is completed at most about a second after its time is over.
    Clock::instance->Every(*this, 1, [] { MaterialDataHandler::instance->ChangeOverTimePit(); });

    // Takes any arguments and ignores them, so that one lambda fits signals of different types.
    auto update = [this](auto...) { UpdateShowAllArchitecture(); };
    EventMgr::expChange.Add(*this, update);
    EventMgr::unlockMaterialZoneEvent.Add(*this, update);
    EventMgr::materialPitRewardEvent.Add(*this, update);
    // These three can share a loop because they are all Signal<int>.
    for (Signal<int>* change : {&EventMgr::unlockMaterialPitEvent, &EventMgr::materialPitStartWorkingEvent,
                                &EventMgr::materialPitCompleteEvent})
        change->Add(*this, update);
    LetFishJump();
}

GatherMaterialArchitecture* MaterialGatherMgr::GetGatherMaterialArchitectureByType(MaterialZoneIdEnum zone) const
{
    // Compares each building's regionType with the zone. A zone whose building wasn't found in
    // Woken gives null, which callers have to expect.
    auto found = std::ranges::find(buildings, zone, &GatherMaterialArchitecture::regionType);
    return found == buildings.end() ? nullptr : *found;
}

void MaterialGatherMgr::UpdateShowAllArchitecture()
{
    for (GatherMaterialArchitecture* building : buildings)
        building->Refresh();
    for (const auto& [zone, noWorking, unlock] : RedPoints)
        for (RedPointPos point : {noWorking, unlock})
            RedPointMgr::instance->TryShowRedPoint(point);
}

// Runs without end, with a wait before each jump; without that wait the loop would never give
// control back.
Routine MaterialGatherMgr::LetFishJump()
{
    Node& water = GetNode().AddChild("fish");
    water.position = ParkMap::Get().Place<MapPoint>("Materials", "fish");
    // The routine keeps its own list, as it is needed again after every wait.
    auto places = ParkMap::Get().Place<std::vector<MapPoint>>("Materials", "fishJumps");
    for (;;) {
        co_await Seconds(4);
        EffectMgr::instance->PlayFishJump(&water, RandomUtil::RandomInList(places), RandomUtil::FlipCoin());
    }
}
