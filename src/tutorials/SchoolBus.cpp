/*
 * Leads the player from the first bus to the window that rewards children with cards. The routine
 * gives the cards, starts the event and keeps the bus it returns, then moves the camera to it and
 * explains it. It raises the bus's click itself and waits for the window, where it shows the
 * cards, plays their effect and has the accept button pressed. The camera lock is a local guard,
 * so it ends with the routine on whichever way out.
 */
#include "core/GameConfig.h"
#include "core/LocalizationMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Scene.h"
#include "events/SchoolBus.h"
#include "events/SchoolGuestMgr.h"
#include "kit/Lift.h"
#include "park/CameraFocusMgr.h"
#include "state/AnalysisMgr.h"
#include "state/ItemDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"
#include "ui/WindowMgr.h"

// A bus full of children stops outside, and there are cards that skip adverts.
Routine FirstSchoolBus(Guide& guide)
{
    const char* const Window = "SchoolGuestAdWindow";
    LockedView still;
    ItemDataHandler::instance->GainItem(ItemId::AdCard, GameConfig::initAdCard);
    // Nothing is awaited between the gift and this record, so the lesson can't be broken off with
    // the cards given but not recorded.
    TutorialDataHandler::instance->RecordTutorialPass("schoolBus");     // the cards are given only once
    Ref<SchoolBus> bus = &SchoolGuestMgr::instance->StartSchoolGuestEventNowForTutorial();
    co_await guide.Explain(GetText("tutorialSchoolBus1"));
    Vec2 middle = bus->GetNode().GetWorldPosition() + Vec2{0, .4f};
    co_await CameraFocusMgr::instance->FocusByPos(middle, FocusLevelEnum::DoNotChange);
    {
        // The braces end the lifts before the click below: the cars are back in their own order by
        // the time the window opens.
        std::vector<Lift> passing;                      // the cars in front of the bus
        for (Node* car : Scene::instance->FindAll("Car"))
            passing.emplace_back(*car, UIOrder::Explained);
        std::string children = GetText("tutorialSchoolBus2", {std::to_string(GameConfig::schoolGuestNum)});
        co_await guide.Show(&bus->GetNode(), children, -250, middle);
    }
    bus->click.Raise();
    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialTouristBusClick);
    co_await guide.Expect(Window);

    std::string present = GetText("tutorialSchoolBus3", {std::to_string(GameConfig::initAdCard)});
    co_await guide.Show(FindPart(Window, "body"), present, -200);
    co_await EffectMgr::instance->PlayTutorialSchoolBusGetAdTicketEffect(GameConfig::initAdCard);
    co_await guide.Press(FindButton(Window, "accept"));
    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialEnd);
}
