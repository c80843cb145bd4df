/*
 * Puts the order office on the map and answers its taps. Woken lays the snow, and from then on
 * lockedZoneObj tells whether the office still lies under it: Refresh picks the look and the
 * bubble by that, and OnClick decides between a text on what opens the office, the digging and the
 * board.
 */
#include "materials/OrderSystemZone.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/LocalizationMgr.h"
#include "engine/Assets.h"
#include "engine/Clock.h"
#include "engine/Touchable.h"
#include "guests/Postman.h"
#include "materials/DigOut.h"
#include "park/Knock.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/SceneProgressBubble.h"
#include "state/AnalysisMgr.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/OrderSystemDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "ui/MainPageOccupyMgr.h"

namespace {
OrderSystemDataHandler& Orders() { return *OrderSystemDataHandler::instance; }
}

OrderSystemZone::OrderSystemZone()
    : building(*FindParkObject(parkObjIdEnum::BuildingOrder))
    , canBuild(SceneProgressBubble::Create(building, {0, 3}, "upgrade"))
{
    instance = this;
    building.GetNode().Add<TapArea>(Box{{-2.4f, -1.3f}, {2.5f, 3.5f}}).click.Add(*this, [this] { OnClick(); });
    canBuild.click.Add(*this, [this] { OnClick(); });
}

void OrderSystemZone::Woken()
{
    Orders().RenewDaily();
    EveryDayStorageDataHandler::newDay.Add(*this, [] {                      // an order that is being handed over is paid first
        MainPageOccupyMgr::instance->AddActionToQueue(
            MainPageOccupyActionType::NoOccupy, [] { Orders().RenewDaily(); });
    });
    bool isIntroduced = TutorialDataHandler::instance->CheckHasTutorialPass("Order");       // otherwise the lesson digs it out
    // Snow also lies on an office that is unlocked already, as long as the lesson hasn't been
    // passed.
    if (!Orders().IsUnlockOrderSystem() || !isIntroduced) {
        lockedZoneObj = Assets::Make("NotUnlockZone/NotUnLockOrderSystemZone.prefab", GetNode());
        for (TapArea* lot : lockedZoneObj->GetAllBelow<TapArea>())      // the sign in front of the house, and the snow around it
            lot->click.Add(*this, [this] { OnClick(); });
    }
    Refresh();
    EventMgr::unlockOrderSystemEvent.Add(*this, [this] { Refresh(); });
    // The check is made anew each second, so the updates begin by themselves once the system is
    // unlocked.
    Clock::instance->Every(*this, 1, [] {
        if (Orders().IsUnlockOrderSystem())
            Orders().OnSecUpdate();
    });
}

void OrderSystemZone::Refresh()
{
    building.SetLook(lockedZoneObj ? 0 : 1);
    if (lockedZoneObj && Orders().IsUnlockOrderSystem() && !isBeingBuilt)
        canBuild.Show(0);
    else
        canBuild.Hide();
}

void OrderSystemZone::OnClick()
{
    // The snow may still be there during the digging, and a second tap would start DigOut again.
    if (isBeingBuilt)
        return;
    // This comes before the snow, because UnLockAndViewEffect itself doesn't ask whether the
    // office may be opened.
    if (!Orders().IsUnlockOrderSystem())
        return SayWhatOpens(GetText("UI_UnlockNewFunction_Order"), GameConfig::orderSystemUnlockNeedExp);
    if (lockedZoneObj) {
        UnLockAndViewEffect();
        return;
    }
    onClick.Raise();
    AnalysisMgr::LogEvent("GamePlay_OpenOrderSystemWindow");
    ShowOrderSystem();
}

Routine OrderSystemZone::UnLockAndViewEffect()
{
    if (!lockedZoneObj)
        co_return;
    // Set before Refresh, which reads it and hides the bubble for as long as the digging runs.
    isBeingBuilt = true;
    Refresh();
    co_await DigOut(building, lockedZoneObj);
    isBeingBuilt = false;
    Refresh();
}

Routine OrderSystemZone::CreateCourierAndZoneState()
{
    Postman::Create(GetNode(), ParkMap::Get().Place<MapPoint>("Orders", "couriers"));
    building.SetOpen(true);
    co_await Seconds(3);
    building.SetOpen(false);
}
