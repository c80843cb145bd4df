#include "materials/MaterialGatherMgr.h"

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "core/MaterialConfigMgr.h"
#include "core/RandomUtil.h"
#include "effects/EffectMgr.h"
#include "engine/Assets.h"
#include "engine/Clock.h"
#include "engine/Figure.h"
#include "engine/Touchable.h"
#include "park/CameraFocusMgr.h"
#include "park/Knock.h"
#include "park/LockedLook.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/SceneProgressBubble.h"
#include "state/MaterialDataHandler.h"
#include "ui/GameUI.h"
#include "ui/RedPoint.h"
#include "ui/WindowMgr.h"

namespace {

using enum MaterialZoneIdEnum;

constexpr float MiddleHeight = 1.2f;                    // of a building

struct Place
{
    MaterialZoneIdEnum zone;
    const char *name, *work, *tool;                     // on the map; what its worker does, and the icon of it
    float left, right;                                  // how far beside its middle it answers taps, with its sign
    const char *start = nullptr, *end = nullptr;        // before and after it
};
const Place Places[] = {{GlacierForest, "forest", "wood", "axe", -2.4f, 2.4f},
                        {PolarIceFishing, "lake", "fishing", "rod", -2.4f, 4.2f},
                        {SnowMountainMine, "mine", "mining", "material", -3.7f, 3, "mining_start", "mining_end"}};

const Place& PlaceOf(MaterialZoneIdEnum zone) { return *std::ranges::find(Places, zone, &Place::zone); }

SceneProgressBubble& AddBubble(const ParkObject& building, MaterialZoneIdEnum zone, const char* icon)
{
    const MapThing& thing = building.GetThing();
    Vec2 place = ParkMap::Get().Place<MapPoint>("Materials", PlaceOf(zone).name);
    return SceneProgressBubble::Create(building, place - Vec2{thing.x, thing.y}, icon);
}

// Something to open, or nobody at work
bool IsWaiting()
{
    const MaterialDataHandler& materials = *MaterialDataHandler::instance;
    return materials.IsUnlockMaterialSystem() && std::ranges::any_of(Places, [&](const Place& place) {
        return materials.CanUnlockMaterialZone(place.zone)
            || (materials.IsMaterialZoneUnlock(place.zone) && !materials.IsWorking(place.zone));
    });
}

}

// ---- a building

GatherMaterialArchitecture::GatherMaterialArchitecture(MaterialZoneIdEnum zone, ParkObject& building)
    : regionType(zone)
    , building(building)
    , canBuild(AddBubble(building, zone, "upgrade"))
    , canGather(AddBubble(building, zone, PlaceOf(zone).tool))
    , isWorking(AddBubble(building, zone, "hourglass"))
{
    if (!MaterialDataHandler::instance->IsMaterialZoneUnlock(zone))
        lockedLook = Assets::Make("NotUnlockZone/NotUnlock" + NameOf(zone) + ".prefab", *building.GetNode().GetParent());
    const Place& place = PlaceOf(zone);
    building.GetNode().Add<TapArea>(Box{{place.left, -1}, {place.right, 2.6f}}).click.Add(*this, [this] { OnClick(); });
    for (SceneProgressBubble* bubble : {&canBuild, &canGather, &isWorking})
        bubble->click.Add(*this, [this] { OnClick(); });
}

void GatherMaterialArchitecture::Refresh()
{
    const MaterialDataHandler& materials = *MaterialDataHandler::instance;
    bool isOpen = materials.IsMaterialZoneUnlock(regionType) && !isBeingBuilt;
    bool isReady = materials.CanMaterialZoneReward(regionType);
    building.SetLook(!isOpen ? 0 : isReady ? 2 : 1);
    if (isOpen && lockedLook)
        lockedLook->Destroy();
    if (std::exchange(works, materials.IsWorking(regionType)) != works)
        act = ChangeWork();

    bool isIdle = !materials.GetMaterialPitIdInStateByZone(regionType, MaterialPitStateEnum::Idle).empty();
    SceneProgressBubble* shown = isBeingBuilt || isVisited ? nullptr
        : !isOpen ? (materials.CanUnlockMaterialZone(regionType) ? &canBuild : nullptr)
        : isReady || isIdle ? &canGather : &isWorking;
    for (SceneProgressBubble* bubble : {&canBuild, &canGather, &isWorking})
        if (bubble != shown)
            bubble->Hide();
    if (shown)
        shown->Show(isReady ? 1 : 0);
}

Routine GatherMaterialArchitecture::ChangeWork()
{
    const Place& place = PlaceOf(regionType);
    const std::vector<Figure*> workers = building.GetFigures();
    if (const char* change = works ? place.start : place.end; change && !workers.empty()) {
        for (Figure* worker : workers)
            worker->Play(change, false);
        co_await workers.front()->AnimationEnd();
    }
    for (Figure* worker : workers)
        worker->Play(works ? place.work : "stop");
}

void GatherMaterialArchitecture::OnClick()
{
    onClick.Raise();
    if (isBeingBuilt)
        wasTapped = true;                               // waits until it stands there
    else if (MaterialDataHandler::instance->IsMaterialZoneUnlock(regionType))
        Visit();
    else
        Unlock();
}

Routine GatherMaterialArchitecture::Unlock()
{
    if (!MaterialDataHandler::instance->CanUnlockMaterialZone(regionType)) {
        const MaterialConfigMgr& tables = *MaterialConfigMgr::instance;
        if (const MaterialZoneConfig* row = tables.GetMaterialZoneConfigById(regionType))
            SayWhatOpens(GetText(row->name), tables.GetUnlockMaterialZoneNeedExp(regionType).GetIntValue());
        co_return;
    }
    isBeingBuilt = true;
    MaterialDataHandler::instance->TryUnlockMaterialZone(regionType);
    Refresh();

    Prop lock = GameUI::instance->LockFullScreen();
    Vec2 place = building.GetNode().GetWorldPosition();
    co_await CameraFocusMgr::instance->FocusByPos(place, FocusLevelEnum::Big);
    IZoneUnlockEffect target;
    target.PlayGuardrailEffect = [lot = lockedLook] {
        if (lot)
            lot->Get<LockedLook>()->PlayEffect();
    };
    target.OnZoneUnlockEffectComplete = [self = Ref(this)] {
        if (!self)
            return;
        if (self->lockedLook)
            self->lockedLook->Destroy();
        self->building.ChangeLook(1, 1);
    };
    co_await EffectMgr::instance->PlayCommonBuildEffect(place, target);
    lock = {};
    CameraFocusMgr::instance->ResumeCamera();
    isBeingBuilt = false;
    Refresh();
    if (std::exchange(wasTapped, false))
        Visit();
}

Routine GatherMaterialArchitecture::Visit()
{
    if (isVisited)
        co_return;
    isVisited = true;
    Refresh();
    const MapCamera& views = ParkMap::Get().camera;
    const MapView& view = views.materials.at(PlaceOf(regionType).name);
    Vec2 place = building.GetNode().GetWorldPosition() + Vec2{0, MiddleHeight - view.below};
    CameraFocusMgr::instance->FocusForMaterialGatherEntrance(
        place, FromName<FocusLevelEnum>(view.level).value_or(FocusLevelEnum::Normal));
    Wait<> closed = Closed("GatherMaterialWindow");
    ShowGatherMaterial(regionType);
    co_await closed;
    isVisited = false;
    Refresh();
}

// ---- all of them

MaterialGatherMgr::MaterialGatherMgr() { instance = this; }

void MaterialGatherMgr::Woken()
{
    for (const Place& place : Places)
        if (ParkObject* building = FindParkObject(std::string(place.name) + "_building"))
            buildings.push_back(&building->GetNode().Add<GatherMaterialArchitecture>(place.zone, *building));
    if (ParkObject* warehouse = FindParkObject("warehouse"))
        warehouse->GetNode().Add<TapArea>(Box{{-1.8f, -.8f}, {1.8f, 2.6f}}).click.Add(*this, [] {
            WindowMgr::instance->ShowAsync("WarehouseWindow");
        });
    UpdateShowAllArchitecture();
    RedPointMgr::instance->SetRule(RedPointPos::MaterialZoneMainPageButton, IsWaiting);
    Clock::instance->Every(*this, 1, [] { MaterialDataHandler::instance->ChangeOverTimePit(); });

    auto update = [this](auto...) { UpdateShowAllArchitecture(); };
    EventMgr::expChange.Add(*this, update);
    EventMgr::unlockMaterialZoneEvent.Add(*this, update);
    EventMgr::materialPitRewardEvent.Add(*this, update);
    for (Signal<int>* change : {&EventMgr::unlockMaterialPitEvent, &EventMgr::materialPitStartWorkingEvent,
                                &EventMgr::materialPitCompleteEvent})
        change->Add(*this, update);
    LetFishJump();
}

GatherMaterialArchitecture* MaterialGatherMgr::GetGatherMaterialArchitectureByType(MaterialZoneIdEnum zone) const
{
    auto found = std::ranges::find(buildings, zone, &GatherMaterialArchitecture::regionType);
    return found == buildings.end() ? nullptr : *found;
}

void MaterialGatherMgr::UpdateShowAllArchitecture()
{
    for (GatherMaterialArchitecture* building : buildings)
        building->Refresh();
    RedPointMgr::instance->TryShowRedPoint(RedPointPos::MaterialZoneMainPageButton);
}

Routine MaterialGatherMgr::LetFishJump()
{
    Node& water = GetNode().AddChild("fish");
    water.position = ParkMap::Get().Place<MapPoint>("Materials", "fish");
    auto places = ParkMap::Get().Place<std::vector<MapPoint>>("Materials", "fishJumps");
    for (;;) {
        co_await Seconds(4);
        EffectMgr::instance->PlayFishJump(&water, RandomUtil::RandomInList(places), RandomUtil::FlipCoin());
    }
}
