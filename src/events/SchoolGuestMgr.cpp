/*
 * Runs the school bus as an endless routine, Live: wait, drive in, wait for an answer, let the
 * pupils off, drive away. The answer reaches it as an event: OnBubbleOrBusClick opens the window,
 * a refusal there raises one event, and Accept raises the other once the camera has arrived. The
 * field bus is set from the moment the bus appears until it is answered, and both the click
 * handler and the tutorial call go by it.
 */
#include "events/SchoolGuestMgr.h"

#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "engine/Prop.h"
#include "events/SchoolBus.h"
#include "guests/GuestGenMgr.h"
#include "kit/AudioMgr.h"
#include "park/CameraFocusMgr.h"
#include "park/MainZoneMgr.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/SchoolGuestDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "ui/GameUI.h"
#include "ui/OfferBubble.h"
#include "ui/WindowMgr.h"
#include "walkers/ParkMap.h"

namespace {

bool HasParkRoom() { return MainZoneMgr::instance->GetGuestFullRate() < GameConfig::schoolGuestAdGuestFullRate; }

}

void SchoolGuestMgr::Woken()
{
    GameUI::instance->GetSchoolGuestBubble().button.click.Add(*this, [this] { OnBubbleOrBusClick(); });
    gate.Watch(GameConfig::schoolGuestNeedExp, [this](Gate::Opening opening) {
        if (TutorialDataHandler::instance->CheckHasTutorialPass("schoolBus"))       // otherwise the lesson brings the first bus
            life = Live(false);
        if (opening == Gate::JustNow)
            EventMgr::schoolBusUnlock.Raise();
    });
}

SchoolBus& SchoolGuestMgr::StartSchoolGuestEventNowForTutorial()
{
    if (!bus) {
        // No bus is up for an answer, so the current round is dropped for a new one. Live(true)
        // has no wait before it sets bus, which is why *bus can be returned right after.
        life.Stop();
        life = Live(true);
    }
    return *bus;
}

Routine SchoolGuestMgr::Live(bool isTutorial)
{
    OfferBubble& bubble = GameUI::instance->GetSchoolGuestBubble();
    for (;; isTutorial = false) {
        // Day limit, pause and room come in this order, so room is tested just before the bus sets
        // off. A tutorial bus skips the three, and the loop header makes the next one an ordinary
        // bus.
        if (!isTutorial) {
            while (!SchoolGuestDataHandler::instance->CanComeToday())
                co_await Raised(EveryDayStorageDataHandler::newDay);
            co_await Seconds(GameConfig::schoolGuestAdCd);
            if (!HasParkRoom())
                co_await Raised(EventMgr::guestInParkNumChange, HasParkRoom);
        }
        SchoolBus& driving = SchoolBus::Create(GetNode());
        Prop keeper(driving.GetNode());                 // removes the bus when a lesson calls another one
        bus = &driving;
        if (isTutorial)
            EventMgr::firstSchoolGuestBusEvent.Raise();
        co_await driving.Come(isTutorial);
        bubble.ShowBubble();
        driving.click.Add(*this, [this] { OnBubbleOrBusClick(); });
        bool isAccepted = co_await First(Raised(EventMgr::schoolGuestAcceptEvent),
                                         Raised(EventMgr::schoolGuestRefuseEvent)) == 0;
        bubble.HideBubble();
        driving.SetCanClick(false);
        bus = nullptr;
        if (isAccepted)
            co_await ReleaseSchoolGuest(ParkMap::Get().Place<MapPoint>("Events", "pupilsGetOff"));
        co_await driving.Leave();
        EventMgr::schoolGuestBusLeave.Raise();
    }
}

Routine SchoolGuestMgr::ReleaseSchoolGuest(Vec2 place)
{
    for (int i = 0; i < GameConfig::schoolGuestNum; i++) {
        co_await GuestGenMgr::instance->ForecourtRoom(.2f);
        GuestGenMgr::instance->GenerateSchoolGuest(place);
    }
}

void SchoolGuestMgr::OnBubbleOrBusClick()
{
    GameUI::instance->GetSchoolGuestBubble().HideBubble();
    // Clicks count once the bus stands and until it is answered; Find keeps a second window from
    // opening over the first.
    if (bus && bus->GetCanClick() && !WindowMgr::instance->Find("SchoolGuestAdWindow"))
        WindowMgr::instance->ShowAsync("SchoolGuestAdWindow");
}

Routine SchoolGuestMgr::Accept()
{
    GuestGenMgr::Expect(GameConfig::schoolGuestNum, GuestType::SchoolGuest);
    SchoolGuestDataHandler::instance->StartSchoolBusEvent();
    AudioMgr::instance->PlayEffectSound(EffectSoundEnum::StudentSound);
    Prop lock = GameUI::instance->LockFullScreen();
    Vec2 place = ParkMap::Get().Place<MapPoint>("Events", "busStops");
    co_await CameraFocusMgr::instance->FocusByPos(place, FocusLevelEnum::DoNotChange);
    lock = {};
    // Raised last: Live lets the pupils off on this event, and by then the camera is there and the
    // lock is gone.
    EventMgr::schoolGuestAcceptEvent.Raise();
}
