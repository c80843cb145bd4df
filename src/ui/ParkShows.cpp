/*
 * Carries out purchases in the park and plays what follows them. BuyZone and BuyProperty first ask
 * their data handler; a refusal is logged and ends there, a success raises onShowUpgradeEffect and
 * starts a routine. For a zone the routine waits until that zone is shown; for a building it masks
 * the screen, moves the camera, shows the stars and in the end undoes the mask and the camera
 * move.
 */
#include "ui/ParkShows.h"

#include "core/EventMgr.h"
#include "core/LocalizationMgr.h"
#include "core/Names.h"
#include "core/ZoneConfigMgr.h"
#include "effects/AudioMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Log.h"
#include "park/CameraFocusMgr.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/SavedLooks.h"
#include "state/BuildingDataHandler.h"
#include "state/ZoneDataHandler.h"
#include "ui/CongratulateUnlockZoneWindow.h"
#include "ui/GameUI.h"
#include "ui/Motions.h"
#include "ui/Parts.h"
#include "ui/WindowMgr.h"

namespace {

Routine CongratulateLater(GameUI&, parkObjIdEnum zone)
{
    // Other zones may be raised meanwhile, so the filter lets through just this one.
    co_await Raised(zoneShown, [zone](parkObjIdEnum shown) { return shown == zone; });
    ShowCongratulateUnlockZone(zone);
}

Routine ShowBuilding(GameUI& ui, parkObjIdEnum building, PropertyIdEnum property)
{
    ui.ShowFocusMask();
    // Kept in a variable of the routine, the lifts last until after CloseFocusMask.
    std::vector<Lift> lifted = LiftBuilding(building);
    co_await CameraFocusMgr::instance->FocusByParkObjId(building);
    ui.LockFullScreen();
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::UpgradeBuildingProperty);
    ShowStars(ui.page, building, property);
    // The stars take the same time to fade and destroy themselves, so the camera leaves after
    // them.
    co_await Seconds(StarsSeconds);
    EffectMgr::instance->PlayFlyExpToExpUIEffect();
    CameraFocusMgr::instance->ResumeCamera();
    ui.UnlockFullScreen();
    ui.CloseFocusMask();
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
    DataHandlerCallResult result = BuildingDataHandler::instance->TryUpgrade(building, property);
    if (!result) {
        AudioMgr::instance->PlayEffectSound(EffectSoundEnum::NoEnoughResWhenUpgrade);
        LogError("建筑升级失败!");
        WindowMgr::instance->ShowToast(result.GetText());
        return;
    }
    EventMgr::onShowUpgradeEffect.Raise();
    ShowBuilding(*GameUI::instance, building, property);
}

std::vector<Lift> LiftBuilding(parkObjIdEnum building)
{
    std::vector<Lift> lifted;
    // Parts are numbered from 0 without gaps: the first number that finds nothing ends the search.
    for (int part = 0; ParkObject* object = FindParkObject(building, part); part++)
        lifted.emplace_back(object->GetNode(), UIOrder::Park);
    return lifted;
}

void ShowStars(Node& parent, parkObjIdEnum building, PropertyIdEnum property)
{
    Node& show = parent.AddChild("stars");
    show.position.y = 200;                              // above the building
    show.takesTaps = false;
    show.sorting = On(Layer::UI, UIOrder::OverPark);
    Node& rays = PutImage(show, "rays_gold", {0, -120}, .5f).GetNode();
    TurnBy(rays, 60, StarsSeconds);
    Node& icon = PutPicture(show, PictureFor(PathConfig::PropertyIconImageLoadPath + ("icon_" + GetPropertyIconName(property))),
                            {0, -100}, 120);
    Node& rose = PutPicture(show, "rose", {66, -64}, 56);
    for (Node* node : {&rays, &icon, &rose})
        Pop(*node);
    for (Node* node : {&icon, &rose})
        MoveLocalBy(*node, {0, 30}, StarsSeconds);
    int stars = BuildingDataHandler::instance->GetBuildingStarNum(building);
    if (stars == 0)
        stars = 5;                                      // the row is full: the building looks new, and begins another
    // Steps of 84 around the middle give -168 to 168. With 3 stars, i == 2 is the new one and pops
    // with .5, while the others get .04 times their index, at most .16.
    for (int i = 0; i < 5; i++) {
        Node& star = PutImage(show, i < stars ? "icon_star" : "icon_star_off", {float(i - 2) * 84, 0}, 1.25f).GetNode();
        Pop(star, i == stars - 1 ? .5f : .04f * float(i));
    }
    // Starts .3 seconds before the end, so the fade is over, and the node gone, just at
    // StarsSeconds.
    FadeTo(show, 0, .3f, {.delay = StarsSeconds - .3f, .then = [&show] { show.Destroy(); }});
}
