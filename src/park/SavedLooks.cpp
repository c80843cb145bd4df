/*
 * Keeps the looks of devices and buildings, and the closed state of zones, in step with the
 * player's records. Init files the ParkObjects by id and sets their looks at once; Started notes
 * the building phases, closes the locked zones and then listens for events. Buildings go through
 * Apply directly or by way of Upgrade, while Open and Build are routines that may first wait to
 * play a show. Without a show they make the change plainly and still raise zoneShown or
 * deviceShown.
 */
#include "park/SavedLooks.h"

#include "core/BuildingConfigMgr.h"
#include "core/DeviceConfigMgr.h"
#include "core/EventMgr.h"
#include "core/PageHold.h"
#include "effects/EffectMgr.h"
#include "engine/Assets.h"
#include "kit/AudioMgr.h"
#include "park/CameraFocusMgr.h"
#include "park/LockedLook.h"
#include "park/ParkObject.h"
#include "park/SceneBuildEffectMgr.h"
#include "state/BuildingDataHandler.h"
#include "state/DeviceDataHandler.h"
#include "state/ZoneDataHandler.h"
#include "ui/GameUI.h"

#include <algorithm>

void SavedLooks::Init()
{
    for (ParkObject* object : GetNode().GetAllBelow<ParkObject>())
        if (auto id = parkObjIdEnum(object->GetThing().object); IsDevice(id) || IsBuilding(id))
            objects.emplace(id, object);
    objects.erase(parkObjIdEnum::BuildingOrder);        // has no levels
    // An id can have several objects and Apply handles all of them, so upper_bound jumps straight
    // to the next id.
    for (auto at = objects.begin(); at != objects.end(); at = objects.upper_bound(at->first))
        Apply(at->first);
}

void SavedLooks::Started()
{
    // Upgrade compares with these phases, so they are noted before its event is listened to;
    // otherwise an upgrade within a phase could pass for a new one.
    for (const BuildingConfig& building : BuildingConfigMgr::instance->GetBuildingConfigs())
        phases[building.buildingId] = BuildingDataHandler::instance->GetBuildPhase(building.buildingId);
    for (const MapLot& lot : ParkMap::Get().locked)
        if (auto zone = FromName<parkObjIdEnum>(lot.zone); zone && !ZoneDataHandler::instance->IsZoneUnlock(*zone))
            Close(*zone);

    EventMgr::designerZoneUnlock.Add(*this, [this](parkObjIdEnum zone) { Open(zone); });
    EventMgr::buildingUnlock.Add(*this, [this](parkObjIdEnum id) { Apply(id); });
    EventMgr::buildingUpgrade.Add(*this, [this](parkObjIdEnum id, PropertyIdEnum) { Upgrade(id); });
    EventMgr::deviceUpgradeEvent.Add(*this, [this](parkObjIdEnum id) { Build(id); });   // also raised for a new device
}

int SavedLooks::GetLook(parkObjIdEnum id, int part)
{
    // Gates and ski racks are bought one by one
    const BuildingDataHandler& buildings = *BuildingDataHandler::instance;
    // With 3 ticket lines, parts 0 to 2 go on to the building's look and part 3 stays locked.
    if (id == parkObjIdEnum::BuildingTicket && part >= buildings.GetBuildingPropertyLevel(id, PropertyIdEnum::LineNum))
        return 0;
    if (id == parkObjIdEnum::LeaseSkiEQ && part >= DeviceDataHandler::instance->GetDeviceLevel(id))
        return 0;

    std::vector<std::string> pictures;
    if (IsDevice(id)) {
        if (DeviceDTO device = DeviceDataHandler::instance->GetUsingDeviceData(id); device.isUnlock)
            pictures = device.deviceConfig->imgInScene;
    } else if (IsBuilding(id) && BuildingDataHandler::instance->IsBuildingUnlock(id)) {
        int phase = BuildingDataHandler::instance->GetBuildPhase(id);
        if (const BuildingPhaseConfig* row = BuildingConfigMgr::instance->GetBuildingPhaseConfig(id, phase))
            pictures = row->img;
        part = 0;                                       // all its parts have the same look
    }
    // The test for empty comes first, as size() - 1 would wrap around. A part beyond the list
    // takes the last picture: with two pictures, part 5 uses the second.
    return pictures.empty() ? 0 : ParkObject::LookOf(pictures[std::min(size_t(part), pictures.size() - 1)]);
}

std::vector<Vec2> SavedLooks::Apply(parkObjIdEnum id, bool isSeen)
{
    std::vector<Vec2> changed;
    int level = IsDevice(id) ? DeviceDataHandler::instance->GetDeviceLevel(id) : 1;
    for (auto [at, end] = objects.equal_range(id); at != end; ++at) {
        ParkObject& object = *at->second;
        int look = GetLook(id, object.GetThing().part);
        // Compared before the call below, which replaces the object's look. That call is made even
        // for an equal look, because the level may have changed.
        if (look != object.GetLook())
            changed.push_back(object.GetNode().GetWorldPosition());
        isSeen ? object.ChangeLook(look, level) : object.SetLook(look, level);
    }
    return changed;
}

void SavedLooks::Close(parkObjIdEnum zone)
{
    // A zone has one lot, so a second call adds none.
    if (lots.contains(zone))
        return;
    lots[zone] = Assets::Make("NotUnlockZone/NotUnlock" + NameOf(zone) + ".prefab", GetNode());
    if (Node* container = GetNode().FindBelow(NameOf(zone)))
        container->SetOn(false);
}

void SavedLooks::Reveal(parkObjIdEnum zone)
{
    if (Ref<Node> lot = lots[zone])
        lot->Destroy();
    if (Node* container = GetNode().FindBelow(NameOf(zone)))
        container->SetOn(true);
}

// ---- shows

// A new area comes with devices. The one show that plays, for the area or a device, brings the experience of all.
std::shared_ptr<Delivery> SavedLooks::ShareShields()
{
    // `latestShields` does not own the delivery; the routines that asked for it do, and it is gone
    // when the last of them lets go. Open and Build ask before they first wait, so those that
    // overlap get the same one, and they reset the pointer after the wait so that later ones start
    // anew.
    std::shared_ptr<Delivery> shields = latestShields.lock();
    if (!shields)
        latestShields = shields = std::make_shared<Delivery>(Purse::Exp);
    return shields;
}

Routine SavedLooks::Open(parkObjIdEnum zone)
{
    std::shared_ptr<Delivery> shields = ShareShields();
    bool plays = co_await SceneBuildEffectMgr::instance->TryPlayZoneEffect();
    latestShields.reset();
    if (!plays || !GameUI::instance) {
        Reveal(zone);
        zoneShown.Raise(zone);
        co_return;
    }
    IZoneUnlockEffect target;
    target.PlayGuardrailEffect = [lot = lots[zone]] {
        if (lot)
            lot->Get<LockedLook>()->PlayEffect();
    };
    target.OnZoneUnlockEffectComplete = [this, zone, shields] {
        Reveal(zone);
        EffectMgr::instance->PlayFlyExpToExpUIEffect(std::move(*shields));
    };
    CameraFocusMgr& camera = *CameraFocusMgr::instance;
    Prop lock = GameUI::instance->LockFullScreen();
    co_await camera.FocusOn(zone);
    co_await EffectMgr::instance->PlayZoneUnlockEffect(camera.GetFocusItemDataById(zone)->at, zone, target);
    // The screen is unlocked before the signal, so that listeners find it free.
    lock = {};
    zoneShown.Raise(zone);
}

// The new look, the sparks and the shields of experience come together, and the player can carry on meanwhile.
Routine SavedLooks::Build(parkObjIdEnum device)
{
    std::shared_ptr<Delivery> shields = ShareShields();
    bool plays = co_await SceneBuildEffectMgr::instance->TryPlayDeviceEffect();
    latestShields.reset();
    std::optional<MapFocus> place = CameraFocusMgr::GetFocusItemDataById(device);
    if (!plays || !place || !GameUI::instance) {
        Apply(device);
        deviceShown.Raise(device);
        co_return;
    }
    PageHold hold(GetNode());                           // what the new experience unlocks has to wait
    co_await CameraFocusMgr::instance->FocusByParkObjId(device);
    // Applied after the camera has moved, so that the change is seen. If only the level changed
    // and no look did, the list is empty and the sparks go to the focus point instead.
    std::vector<Vec2> changed = Apply(device, true);
    deviceShown.Raise(device);
    if (changed.empty())
        changed.push_back(place->at);
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeDevice);
    EffectMgr::instance->PlayFlyExpToExpUIEffect(std::move(*shields));
    for (Vec2 part : changed)
        EffectMgr::instance->PlayDeviceUnlockEffect(part);
    co_await Seconds(1.2f);
}

// A building changes at once, whether or not it is in view; a new phase is celebrated.
void SavedLooks::Upgrade(parkObjIdEnum building)
{
    int phase = BuildingDataHandler::instance->GetBuildPhase(building);
    // The exchange stores the new phase and returns the old one, so an upgrade within phase 2
    // plays no effect here but still reaches Apply.
    if (std::exchange(phases[building], phase) != phase) {
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeDevice);
        EffectMgr::instance->PlayDeviceUnlockEffect(CameraFocusMgr::GetFocusItemDataById(building)->at, Layer::UIEffect);
    }
    Apply(building, true);
}
