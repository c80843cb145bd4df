/*
 * Finds which park object was tapped and answers taps that have no other use. FindSeenAt picks the
 * object, and KnockAt squashes it, clicks and, if its building belongs to a zone that is not
 * unlocked, goes on to SayWhatOpens. The zone version handles the case of enough experience itself
 * and leaves the other to the version that takes a name.
 */
#include "park/Knock.h"

#include "core/LocalizationMgr.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Node.h"
#include "engine/Touchable.h"
#include "kit/AudioMgr.h"
#include "kit/Beside.h"
#include "kit/Motions.h"
#include "park/ParkObject.h"
#include "state/BuildingDataHandler.h"
#include "state/ItemDataHandler.h"
#include "state/ZoneDataHandler.h"
#include "ui/WindowMgr.h"

const ParkObject* FindSeenAt(Vec2 world)
{
    constexpr float Widest = 8;                         // what is wider, such as a belt, is mostly snow
    const ParkObject* touched = nullptr;
    for (const ParkObject* object : ParkObject::GetAll()) {
        Node& node = object->GetNode();
        // An object answers if the map gives it an object id or if its node has a tap area; plain
        // scenery is passed over, so it can't block what lies behind it.
        bool answers = object->GetThing().object != 0 || node.Get<TapArea>();
        // Of two objects with equal sorting the later one wins, as only a lower sorting is
        // skipped.
        if (!answers || !node.IsActive() || (touched && node.GetSorting() < touched->GetNode().GetSorting()))
            continue;
        // The box is in the space of the node's parent, so the tapped point is converted to that
        // space before the test.
        Box seen = GetSeen(node);
        if (seen.Size().x < Widest && seen.Contains(node.GetParent()->ToLocal(world)))
            touched = object;
    }
    return touched;
}

void KnockAt(const ParkObject& object)
{
    Squash(object.GetNode());
    AudioMgr::instance->PlayCommonClickSound();
    auto building = parkObjIdEnum(object.GetThing().object);
    parkObjIdEnum zone = BuildingDataHandler::instance->GetZoneIdBuildingBelong(building);
    if (zone != parkObjIdEnum::None && !ZoneDataHandler::instance->IsZoneUnlock(zone))
        SayWhatOpens(*ZoneConfigMgr::instance->GetZoneConfigById(zone));
}

void SayWhatOpens(const ZoneConfig& zone)
{
    int exp = zone.GetUnlockExp().GetIntValue();
    if (ItemDataHandler::instance->IsExpEnough(exp))
        WindowMgr::instance->ShowToast(GetText("showToast_ReadyToOpen", {GetText(zone.name)}));
    else
        SayWhatOpens(GetText(zone.name), exp);
}

void SayWhatOpens(const std::string& name, int exp)
{
    // Callers may come here directly, without the check in the zone version, so it is made here
    // too.
    if (!ItemDataHandler::instance->IsExpEnough(exp))
        WindowMgr::instance->ShowToast(GetText("showToast_ClosedAt", {name, std::to_string(exp)}));
}
