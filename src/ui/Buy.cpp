/*
 * Carries out a purchase and starts what follows it on the screen. Both functions try the change
 * in the saved state first and raise onShowUpgradeEffect only after it succeeded, so a refused
 * purchase leaves the windows alone.
 */
#include "ui/Buy.h"

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "core/ZoneConfigMgr.h"
#include "engine/Log.h"
#include "kit/AudioMgr.h"
#include "park/SavedLooks.h"
#include "state/BuildingDataHandler.h"
#include "state/ZoneDataHandler.h"
#include "ui/CongratulateUnlockZoneWindow.h"
#include "ui/GameUI.h"
#include "ui/QuickUpdateCanvas.h"
#include "ui/WindowMgr.h"

namespace {

// The zone is taken by value because the routine goes on after BuyZone has returned. Other zones
// shown meanwhile do not end the wait.
Routine CongratulateLater(GameUI&, parkObjIdEnum zone)
{
    co_await Raised(zoneShown, [zone](parkObjIdEnum shown) { return shown == zone; });
    ShowCongratulateUnlockZone(zone);
}

}

void BuyZone(parkObjIdEnum zone)
{
    std::string name = GetText(ZoneConfigMgr::instance->GetZoneConfigById(zone)->name);
    if (!ZoneDataHandler::instance->TryUnlockZone(zone)) {
        LogError(name + "区域解锁失败!");
        return;
    }
    EventMgr::onShowUpgradeEffect.Raise();
    CongratulateLater(*GameUI::instance, zone);
}

void BuyProperty(parkObjIdEnum building, PropertyIdEnum property)
{
    // TryUpgrade has the last word, whatever the button showed; its result carries the text for
    // the player.
    DataHandlerCallResult result = BuildingDataHandler::instance->TryUpgrade(building, property);
    if (!result) {
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::NoEnoughResWhenUpgrade);
        LogError("建筑升级失败!");
        WindowMgr::instance->ShowToast(result.GetText());
        return;
    }
    EventMgr::onShowUpgradeEffect.Raise();
    FocusOnUpdateBuilding(building, property);
}
