#include "core/EventMgr.h"
#include "events/Airplane.h"
#include "guests/GuestBubbleMgr.h"
#include "guests/Visit.h"
#include "park/CameraFocusMgr.h"
#include "state/BubbleLadder.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"
#include "ui/DynamicBubbleVessel.h"
#include "walkers/Guest.h"
#include "walkers/WalkGraph.h"

namespace {

const Lines Word{"tutorialAirPlane", "TutorialAirPlane"};

// A guest carries the bubble that was still missing.
Routine CollectBubble(Guide& guide)
{
    Actor actor(WalkGraph::Get()["in.door"].position, {}, 1);
    Guest& guest = *actor.guest;
    guest.FaceByDirection(Direction::Down);
    co_await CameraFocusMgr::instance->FocusByPos(guest.GetPosition(), FocusLevelEnum::DoNotChange);
    Visit& visit = *guest.GetNode().Get<Visit>();
    visit.data.guestBubble = GuestBubbleEnum::AirPlane;
    GuestBubbleMgr::StartGuestBubble(visit);
    TapArea* bubble = guest.GetNode().GetBelow<TapArea>();
    if (!bubble)
        throw Guide::Missing();
    Vec2 edge = bubble->GetNode().ToWorld({44, 34});    // the finger doesn't cover the deer in it
    co_await guide.Show(&guest.GetNode(), Word(4), -250, edge);
    if (!EveryDayStorageKey::isAirplaneDue.IsMarked())  // otherwise the deer was called before the game was closed
        AirplaneBubbles.Fill();
    bubble->click.Raise();
    actor.GoOn({GuestBehaviorEnum::LeavePark, GuestBehaviorEnum::FinalLeaveAndComplete});
    Word.Passed(1);
    co_await Seconds(2);
}

}

// Bubbles call the lucky deer, and it loses coins when it is tickled.
Routine LuckyDeer(Guide& guide)
{
    LockedView still;
    co_await CollectBubble(guide);

    Ref<Airplane> deer;
    Wait<> came = Raised(EventMgr::airPlaneShow, [&deer](Airplane& shown) {
        deer = &shown;
        shown.SetIsTutorial(true);
        return true;
    });
    co_await guide.Press(&DynamicBubbleVessel::instance->Get(DynamicBubbleType::AirplaneBubble).btn);
    Word.Passed(2);
    if (!deer)
        throw Guide::Missing();
    co_await Raised(deer->jumpCompleteEvent);
    Vec2 belly = deer->GetNode().GetWorldPosition() + Vec2{0, 1.2f};
    co_await guide.Show(&deer->GetNode(), Word(2), -300, belly);
    Word.Passed(3);
    deer->ContinueForTutorial();
    deer->OnClick();                                    // the last tap counts as the first tickle
}
