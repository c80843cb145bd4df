/*
 * Lets one building in the park show how its material zone is doing, and take taps for it. Refresh
 * works out the look, the workers' motion and the one bubble to show from MaterialDataHandler and
 * two flags. Unlock and Visit set these flags, refresh, wait for an animation or a window, then
 * clear them and refresh again. A tap goes to one or the other, depending on whether the zone is
 * open.
 */
#include "materials/GatherMaterialArchitecture.h"

#include "core/LocalizationMgr.h"
#include "core/MaterialConfigMgr.h"
#include "engine/Assets.h"
#include "engine/Figure.h"
#include "engine/Touchable.h"
#include "materials/DigOut.h"
#include "materials/MaterialGatherMgr.h"
#include "park/CameraFocusMgr.h"
#include "park/Knock.h"
#include "park/ParkObject.h"
#include "park/SceneProgressBubble.h"
#include "state/MaterialDataHandler.h"
#include "ui/WindowMgr.h"

#include <utility>

constexpr float MiddleHeight = 1.2f;                    // of a building

// Keeps references to both arguments, so they have to outlive this component. The bubbles come
// last because AddBubble already reads building and place.
GatherMaterialArchitecture::GatherMaterialArchitecture(const MaterialPlace& place, ParkObject& building)
    : regionType(place.zone)
    , building(building)
    , place(place)
    , canBuild(AddBubble("upgrade"))
    , canGather(AddBubble(place.tool))
    , isWorking(AddBubble("hourglass"))
{
    if (!MaterialDataHandler::instance->IsMaterialZoneUnlock(regionType))
        lockedLook = Assets::Make("NotUnlockZone/NotUnlock" + NameOf(regionType) + ".prefab", *building.GetNode().GetParent());
    building.GetNode().Add<TapArea>(place.taps).click.Add(*this, [this] { OnClick(); });
    for (SceneProgressBubble* bubble : {&canBuild, &canGather, &isWorking})
        bubble->click.Add(*this, [this] { OnClick(); });
}

SceneProgressBubble& GatherMaterialArchitecture::AddBubble(const char* icon) const
{
    const MapThing& thing = building.GetThing();
    Vec2 at = ParkMap::Get().Place<MapPoint>("Materials", place.name);
    // The bubble wants a place relative to the building: a point at (12, 7) and a building at (10,
    // 4) give (2, 3).
    return SceneProgressBubble::Create(building, at - Vec2{thing.x, thing.y}, icon);
}

void GatherMaterialArchitecture::Refresh()
{
    const MaterialDataHandler& materials = *MaterialDataHandler::instance;
    // While it is being dug out the zone is already unlocked in the data, but still has to look
    // closed.
    bool isOpen = materials.IsMaterialZoneUnlock(regionType) && !isBeingBuilt;
    bool isReady = materials.CanMaterialZoneReward(regionType);
    building.SetLook(!isOpen ? 0 : isReady ? 2 : 1);
    if (isOpen && lockedLook)
        lockedLook->Destroy();
    if (std::exchange(works, materials.IsWorking(regionType)) != works)
        ChangeWork();

    bool isIdle = !materials.GetMaterialPitIdInStateByZone(regionType, MaterialPitStateEnum::Idle).empty();
    // At most one bubble is shown. Something ready or a free pit comes before the hourglass, which
    // therefore means that there is nothing to do here but wait.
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
    const std::vector<Figure*> workers = building.GetFigures();
    if (const char* change = works ? place.start : place.end; change && !workers.empty()) {
        for (Figure* worker : workers)
            worker->Play(change, false);
        co_await workers.front()->AnimationEnd();
    }
    // Reads works again after the wait, so if the work has changed meanwhile, the newer state
    // counts.
    for (Figure* worker : workers)
        worker->Play(works ? place.work : "stop");
}

void GatherMaterialArchitecture::OnClick()
{
    onClick.Raise();
    if (isBeingBuilt)
        wasTapped = true;                               // goes in as soon as the building stands there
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
    // Has to be set before Refresh, which would otherwise take the zone for open and destroy the
    // locked look before DigOut can play its effect.
    isBeingBuilt = true;
    MaterialDataHandler::instance->TryUnlockMaterialZone(regionType);
    Refresh();
    co_await DigOut(building, lockedLook);
    isBeingBuilt = false;
    Refresh();
    // Clears the tap as it reads it, so that it opens the window once.
    if (std::exchange(wasTapped, false))
        Visit();
}

Routine GatherMaterialArchitecture::Visit()
{
    // The building can be tapped again while its window is open; a second visit would end the
    // first one's state too early.
    if (isVisited)
        co_return;
    isVisited = true;
    Refresh();
    const MapCamera& views = ParkMap::Get().camera;
    const MapView& view = views.materials.at(place.name);
    // For a view with .5 below, the camera aims 1.2 - .5 = .7 above the building's position.
    Vec2 middle = building.GetNode().GetWorldPosition() + Vec2{0, MiddleHeight - view.below};
    CameraFocusMgr::instance->FocusForMaterialGatherEntrance(
        middle, FromName<FocusLevelEnum>(view.level).value_or(FocusLevelEnum::Normal));
    // Made before the window is shown, so that its closing can't be missed.
    Wait<> closed = Closed("GatherMaterialWindow");
    ShowGatherMaterial(regionType);
    co_await closed;
    isVisited = false;
    Refresh();
}
