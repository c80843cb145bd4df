/*
 * Picks a picture for something on sale and leads the player to the window that sells it. Both
 * functions sort an id the same way: a device first, then a building, and what is left counts as a
 * zone. The routine asks for the window, waits, and only then looks up its button.
 */
#include "ui/GoTo.h"

#include "core/DeviceConfigMgr.h"
#include "core/Names.h"
#include "kit/PointAt.h"
#include "ui/BuildingDetailWindow.h"
#include "ui/DeviceDetailWindow.h"
#include "ui/GameUI.h"
#include "ui/PriceWatch.h"
#include "ui/UpgradeWindow.h"

namespace {

// Null for a building or a zone, and for a device that has no config at this level.
const DeviceConfig* FindDevice(parkObjIdEnum id, int level)
{
    return IsDevice(id) ? DeviceConfigMgr::instance->GetConfigByDeviceIdAndLevel(id, level) : nullptr;
}

}

std::string PictureOfPurchase(parkObjIdEnum id, int level)
{
    if (const DeviceConfig* device = FindDevice(id, level))
        return PictureFor(PathConfig::deviceUIImageLoadPath + device->img);
    if (IsBuilding(id))
        return PictureOfBuilding(id);
    return PictureFor(PathConfig::zoneUIImageLoadPath + GetZoneIconName(id));
}

Routine GoToPurchase(GameUI&, parkObjIdEnum id, int level, PropertyIdEnum property)
{
    const DeviceConfig* device = FindDevice(id, level);
    if (IsDevice(id) && !device)
        co_return;
    const char* key = device ? "DeviceDetailWindow" : IsBuilding(id) ? "BuildingDetailWindow" : "UpgradeWindow";
    // Both waits are made before the window is asked for, so that an opening within that call is
    // not missed.
    Wait<> opened = Opened(key), closed = Closed(key);
    if (device)
        ShowDeviceDetail(*device);
    else if (IsBuilding(id))
        ShowBuildingDetail(id);
    else
        WindowMgr::instance->ShowAsync(key);
    // A window that closes first ends the wait as well, and the lookup below deals with its
    // absence.
    co_await First(std::move(opened), std::move(closed));
    co_await Seconds(.1f);                              // until lists have found their sizes

    WindowBase* window = WindowMgr::instance->Find(key);
    if (!window)
        co_return;
    Button* target = device           ? window->GetNode().FindBelow("answer")->GetBelow<Button>()
                     : IsBuilding(id) ? GetUpgradeBtnOfProperty(property)
                                      : static_cast<UpgradeWindow*>(window)->GetUnlockBtnOfZone(id);
    auto price = target ? target->GetNode().Get<PriceWatch>() : nullptr;       // a button that shows an advert has none
    if (price && price->CanPay())
        PointAt(*target, device ? 600 : 5);
}
