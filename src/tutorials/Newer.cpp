/*
 * Teaches the game in four lessons, Newer1 to Newer4: a guest is served up to the closed slope,
 * the slope is opened, its belt is bought and ridden, and the mascot calls guests before the tasks
 * are shown. No variable is handed from one lesson to the next; Newer2 and Newer3 ask the game's
 * state what is done already and put a guest in place themselves if they need one. Inside a
 * lesson, Guide shows words and waits for taps, while local objects hold the camera, the belts and
 * the lifted nodes and let go of them at the end of their scope.
 */
#include "core/EventMgr.h"
#include "core/GameConfig.h"
#include "core/ItemData.h"
#include "core/LocalizationMgr.h"
#include "engine/Input.h"
#include "guests/GuestGenMgr.h"
#include "guests/LineUp.h"
#include "guests/Visit.h"
#include "kit/Lift.h"
#include "park/CameraFocusMgr.h"
#include "park/DeviceMascot.h"
#include "park/InputTargetCamera.h"
#include "park/LeaseZoneMgr.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "park/SkiLowZoneMgr.h"
#include "park/TicketZoneMgr.h"
#include "state/AnalysisMgr.h"
#include "state/DeviceDataHandler.h"
#include "state/GamePropertyMgr.h"
#include "state/GuestDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "state/ZoneDataHandler.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"
#include "ui/BottomButtonBar.h"
#include "ui/MainTaskButton.h"
#include "ui/UpgradeWindow.h"
#include "walkers/WalkGraph.h"

// A newcomer's first minutes.

namespace {

// Shared by all four lessons, so the numbers run on from one to the next. Lines and passed steps
// are counted separately: they agree up to 8, but Passed(9) stands for the closed windows in
// Newer2, and so Word(9) is followed by Passed(10).
const Lines Word{"tutorialNewer_word", "TutorialNewer"};
constexpr float Thin = .25f;                            // a veil thin enough to see guests coming

// Holds the camera on a node for as long as the object lives, so the lock also ends when a
// coroutine is left early or by an exception.
struct Followed
{
    explicit Followed(Node& node) { CameraFocusMgr::instance->LockCameraAtSth(node); }
    ~Followed()
    {
        // The destructor can run while the game is closing, when the manager may be gone before
        // the coroutine is.
        if (CameraFocusMgr::instance)
            CameraFocusMgr::instance->ResumeCameraLocking();
    }
};

struct ShownService                                     // the guest, and his progress bar in front of gates and desks
{
    // The bar sits in the guest's own node, but needs a lift of its own: gate and desk are raised
    // to the same order as the guest, and only the extra 10000 puts the bar above them.
    explicit ShownService(Guest& guest)
        : guest(guest.GetNode(), UIOrder::Explained)
        , bar(*guest.GetNode().Find("canvas"), UIOrder::Explained + 10000)
    {
    }
    // Lifted in this order and put down in reverse, so the bar is let go before the guest it
    // belongs to.
    Lift guest, bar;
};

// The reply is taken by value and lives in the coroutine while the caller shows its words. The
// guest is only a reference and must outlive the service. The reply is completed last, when the
// time of serving is over.
Routine BeServed(Guest& guest, ServeReply reply, float seconds)
{
    co_await guest.BeServed(seconds, "stand2");
    reply.complete();
}

Vec2 FrontOfBelt() { return FirstBelt().queue.GetFirstPointPos(); }

// The guest of the first tutorial, who goes skiing when the slope is open.
void StandBeforeSlope(Guest& guest)
{
    // A fade that is still running would go on writing alpha, so the tweens are stopped before it
    // is set to 1.
    Clock::instance->StopTweens(guest.GetNode());
    guest.GetNode().alpha = 1;
    guest.SetWalkAnimState(WalkAnimState::WalkOutsideUseFoot);
    guest.SwitchState(GuestStateEnum::Idle);
    guest.FaceByDirection(Direction::Up);
}

// Gives the guest the rest of his visit, from the slope to the way out. Newer3 lets go of its
// Actor right after this call, so nothing here may count on the Actor staying.
void GoSkiing(Actor& actor)
{
    using enum GuestBehaviorEnum;
    actor.GoOn({SkiLow, DoSkiingLow, DressingLeave, LeavePark, FinalLeaveAndComplete});
}

struct FastBelt                                         // nobody wants to watch the first ride for half a minute
{
    FastBelt() { FirstBelt().SetSpeed(2.5f); }
    ~FastBelt()
    {
        if (SkiLowZoneMgr::instance)
            FirstBelt().SetSpeed(before);
    }
    const float before = GamePropertyMgr::instance->TryGetPropertyValue(        // read now: at the end the game may be closing
        parkObjIdEnum::BuildingSkiLowBelt, PropertyIdEnum::BeltSpeed, 1.f);
};

// The first ride, in full light: up the slope, and down again. One tap ends the words, another one the watching.
Routine WatchRide(Guide& guide, Ref<Guest> rider)
{
    // Upper limit for the watching, in seconds after the words are gone, in case neither a tap nor
    // the end of the ride comes.
    constexpr float Longest = 30;
    FastBelt fast;
    rider->SetMoveSpeed(3 * GameConfig::guestDefaultMoveSpeed);
    // Begun before the camera moves and the words appear: with a fast belt and a tripled pace the
    // guest may be down before the player has read them, and the moment would be missed.
    Wait<> down = Raised(rider->guestMomentEvent, [](GuestEmojiMoment moment) { return moment == GuestEmojiMoment::SkiLowFinish; });
    co_await CameraFocusMgr::instance->FocusByPos(rider->GetPosition(), FocusLevelEnum::DoNotChange);
    Followed followed(rider->GetNode());
    co_await guide.Explain(Word(11), -230, Guide::Clear);
    Word.Passed(15);
    co_await Seconds(.5f);                              // so that a double tap doesn't skip the ride
    Wait<> tap = Raised(Input::instance->anyPress), over = Seconds(Longest);
    co_await First(std::move(down), std::move(tap), std::move(over));
    // The guest may have gone during the ride, so the Ref is tested again before he gets his usual
    // pace back.
    if (rider)
        rider->SetMoveSpeed(GameConfig::guestDefaultMoveSpeed);
}

// Searches for the window anew at each call, so it may be used only after guide.Expect has seen
// it. The cast is unchecked: the window of this name must be an UpgradeWindow.
UpgradeWindow& Upgrades() { return static_cast<UpgradeWindow&>(FindWindow("UpgradeWindow")); }

Routine BuyTicket(Guide& guide, Guest& guest)
{
    guest.SetMoveSpeed(3 * GameConfig::guestDefaultMoveSpeed);
    TicketZoneMgr& gates = *TicketZoneMgr::instance;
    ServeReply ticket = co_await LineUp(guest, *gates.queueList[0]);
    Routine buying = BeServed(guest, std::move(ticket), 2);
    {
        // Guest, bar and gate stay lifted until the words are tapped away and the two seconds of
        // service are over, whichever takes longer. They are put down before the gate opens.
        ShownService shown(guest);
        Lift gate(FindParkObject(parkObjIdEnum::BuildingTicket)->GetNode(), UIOrder::Explained);
        co_await guide.Explain(Word(2), Guide::HeightOf(guest.GetPosition()) - 150);
        Word.Passed(2);
        co_await buying;
    }
    // Gate 0 goes with queue 0, where he has lined up. The walk behind it is awaited, because
    // RentSkis reports him as being in the park.
    gates.OpenGate(0);
    co_await guest.Walk(gates.GetPointBehindGate(*gates.queueList[0]));
}

Routine RentSkis(Guide& guide, Guest& guest)
{
    EventMgr::guestEnterPark.Raise(guest);
    ServeReply skis = co_await LineUp(guest, *LeaseZoneMgr::instance->queueList[0]);
    guest.FaceByDirection(Direction::Up);
    Routine renting = BeServed(guest, std::move(skis), 2);
    {
        ShownService shown(guest);
        // How many objects have these drawings is known only at run time, hence a vector, which
        // puts them all down at the end of the block. It moves its elements when it grows, so Lift
        // must stay movable.
        std::vector<Lift> desk;
        for (const ParkObject* object : ParkObject::GetAll())
            if (std::string drawing = object->GetThing().drawing; drawing == "rental" || drawing == "waiter")
                desk.emplace_back(object->GetNode(), UIOrder::Explained);
        co_await guide.Explain(Word(3), -200);
        Word.Passed(3);
        co_await renting;
    }
}

Routine PutOnSkiSuit(Guide& guide, Guest& guest)
{
    guest.SetMoveSpeed(2 * GameConfig::guestDefaultMoveSpeed);
    co_await guest.Walk(NodeOf("DressEnter", "nodeInFrontOfDoor"));
    co_await guest.Walk(WalkGraph::Get()["in.dress"].nodeId);
    guest.FaceByDirection(Direction::Down);
    // No queue here, and so no reply to complete: the guest's own wait is enough, and it is
    // awaited after the words.
    Wait<> dressing = guest.BeServed(1, "dress1");
    {
        Lift shown(guest.GetNode(), UIOrder::Explained);
        co_await guide.Explain(Word(4), -400);
        Word.Passed(4);
        co_await dressing;
    }
}

}

// The first guest buys a ticket, rents skis, changes, and stands before a closed slope.
Routine Newer1(Guide& guide)
{
    // Declared first and therefore undone last, after the camera lock and the lifts of this
    // lesson.
    QuietPark quiet;
    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialMainMenuEnter);
    TutorialDataHandler::instance->GivePresent("Newer1", {ItemId::Coin, GameConfig::initGiveCoin});

    Vec2 stairs = GuestGenMgr::instance->GetBornPlace(2);
    InputTargetCamera::instance->SetPos(stairs);
    // He starts a short step away, .4 to the left and .2 below, and is seen walking to the spot
    // where the camera already is.
    Actor actor(stairs - Vec2{.4f, .2f});
    Guest& guest = *actor.guest;
    co_await guest.Walk(stairs);
    guest.FaceByDirection(Direction::Down);
    {
        Lift shown(guest.GetNode(), UIOrder::Explained);
        co_await guide.Explain(Word(1), Guide::HeightOf(guest.GetPosition()) + 270);
    }
    Word.Passed(1);
    co_await CameraFocusMgr::instance->FocusByPos(guest.GetPosition(), FocusLevelEnum::DoNotChange, FocusSpeedEnum::Slow);
    co_await Seconds(.2f);
    // Locked only when the slow move of the camera is over, and kept through all the errands to
    // the end of the lesson.
    Followed followed(guest.GetNode());

    co_await BuyTicket(guide, guest);
    co_await RentSkis(guide, guest);
    co_await PutOnSkiSuit(guide, guest);

    guest.SetWalkAnimState(WalkAnimState::WalkOutsideUseFoot);
    co_await guest.Walk(NodeOf("DressEnter", "nodeBehindSkiZoneDoor"));
    SkiLowZoneBelt& belt = SkiLowZoneMgr::instance->conveyorBelt[0];
    co_await guest.Walk(belt.queueEnterNode);
    co_await guest.Walk(belt.lift->queue.GetFirstPointPos());
    Lift shown(guest.GetNode(), UIOrder::Explained);
    co_await guide.Explain(Word(5), -100);
    Word.Passed(5);
}

// The slope is opened with the upgrade window.
Routine Newer2(Guide& guide)
{
    QuietPark quiet;
    InputTargetCamera::instance->SetPos(FrontOfBelt());
    StoppedBelts belts;
    Actor skier(FrontOfBelt());
    StandBeforeSlope(*skier.guest);
    // The skier is made before this question, so the slope gets its guest on this path too. Steps
    // 6 to 9 and the present are left out.
    if (ZoneDataHandler::instance->IsZoneUnlock(parkObjIdEnum::SkiLowZone)) {       // opened before the lesson was broken off
        GoSkiing(skier);
        co_return;
    }

    {
        Lift shown(skier.guest->GetNode(), UIOrder::Explained);
        co_await guide.Press(&BottomButtonBar::instance->GetUpgradeBtnForTutorial(), Word(6), 300);
    }
    Word.Passed(6);
    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialBuildClick);
    co_await guide.Expect("UpgradeWindow");

    co_await guide.Press(&Upgrades().GetTagBtn(UpgradeWindow::Areas), Word(7), -250);
    Word.Passed(7);
    co_await Seconds(.1f);

    // Given before the unlock button is pointed out, so that the coins are there when it is
    // tapped.
    TutorialDataHandler::instance->GivePresent("Newer2", {ItemId::Coin, 30});
    co_await guide.Press(Upgrades().GetUnlockBtnOfZone(parkObjIdEnum::SkiLowZone), Word(8), -250);
    Word.Passed(8);
    co_await guide.Expect("CongratulateUnlockZoneWindow");
    guide.StepBack();
    GoSkiing(skier);
    while (WindowMgr::instance->GetFront())             // the last window may still fade when the veil comes back
        co_await NextFrame();
    Word.Passed(9);
    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialExtensionLearning);
}

// The slope gets its first magic carpet.
Routine Newer3(Guide& guide)
{
    QuietPark quiet;
    StoppedBelts belts;
    if (FirstBelt().queue.GetLineUpPeopleNum() == 0) {   // the lesson was broken off: nobody waits there
        Actor skier(FrontOfBelt());
        StandBeforeSlope(*skier.guest);
        GoSkiing(skier);
    }
    co_await CameraFocusMgr::instance->FocusByPos(FrontOfBelt(), FocusLevelEnum::DoNotChange);
    {
        // The queue may still be empty, as a guest sent off just above has yet to arrive. An empty
        // Lift then takes the place, and the words are shown without him.
        Queued first = FirstBelt().queue.GetFirstObj();
        Lift shown = first ? Lift(first->GetGuest()->GetNode(), UIOrder::Explained) : Lift();
        float height = Guide::HeightOf(FrontOfBelt()) - 150;    // below the guest who waits there
        co_await guide.Explain(Word(9), height);
        Word.Passed(10);
        co_await guide.Explain(Word(10), height);
        Word.Passed(11);
    }
    // Only the shopping and the ride are left out; the two explanations above are told again.
    if (DeviceDataHandler::instance->IsDeviceUnlock(parkObjIdEnum::DeviceBelt1))
        co_return;                                      // it was bought before the lesson was broken off

    // Without words from here on, since Newer2 has explained this button already.
    co_await guide.Press(&BottomButtonBar::instance->GetUpgradeBtnForTutorial());
    Word.Passed(12);
    co_await guide.Expect("UpgradeWindow");

    TutorialDataHandler::instance->GivePresent("Newer3", {ItemId::Coin, 168});
    co_await guide.Press(Upgrades().GetFirstItemOfDevice(parkObjIdEnum::DeviceBelt1));
    Word.Passed(13);
    co_await guide.Expect("DeviceDetailWindow");
    co_await guide.Press(FindButton("DeviceDetailWindow", "answer"));
    Word.Passed(14);

    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialConveyorBuy);
    // Asked again, because the queue may have changed during the shopping, and before the belts
    // are released, because then the guest leaves the head of the queue.
    Queued first = FirstBelt().queue.GetFirstObj();
    Ref<Guest> rider = first ? first->GetGuest() : nullptr;
    co_await Seconds(1.5f);                             // while the camera shows how the carpet is unrolled
    co_await CameraFocusMgr::instance->CameraFocusComplete();
    belts.Release();
    if (rider)
        co_await WatchRide(guide, rider);
}

namespace {

// The player calls three guests by tapping the mascot. After a while the mascot waves by himself.
Routine TapMascot(Guide& guide, Vec2 mascot, float height)
{
    constexpr double Patience = 15;
    QuietPage quiet;
    AnalysisMgr::LogEvent("DebugTag_1");
    Wait<> touch = Raised(Input::instance->anyPress);
    // Nobody awaits this one: it only logs that the screen was touched, whether or not the mascot
    // was hit.
    touch.Then([] { AnalysisMgr::LogEvent("tutorial4Touch"); });

    guide.Veil(Thin, false);
    guide.PointAt(mascot);
    guide.Say(Word(12), height);
    // One deadline for all three taps, not 15 seconds for each: after taps at 4 and 9 seconds, the
    // third has 6 seconds left.
    double end = Clock::instance->Now() + Patience;
    for (int left = 3; left > 0; left--) {
        if (left < 3) {
            std::string again = FillPattern(Word(13), {std::to_string(left)});
            guide.Say(again, height);
        }
        Wait<> tapped = Raised(DeviceMascot::instance->onClick), over = Seconds(float(end - Clock::instance->Now()));
        int first = co_await First(std::move(tapped), std::move(over));
        // Index 1 is the second wait, the clock. The mascot then makes up for the missing taps:
        // after one tap left is 2, and he waves twice.
        if (first == 1) {
            AnalysisMgr::LogEvent("tutorialMascotError");
            for (; left > 0; left--)
                DeviceMascot::instance->Wave();
            Word.Passed(17);
            co_return;
        }
    }
    Word.Passed(17);
    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialTouristSolicitation);
}

// The list of tasks appears in the park and flies into its button.
Routine ShowTasks(Guide& guide)
{
    MainTaskButton& tasks = *MainTaskButton::instance;
    {
        Lift shown(tasks.GetBtnForTutorial().GetNode(), UIOrder::Explained);
        tasks.SetFlyTaskImgToCenter(InputTargetCamera::instance->GetPos() + Vec2{0, 1.5f});
        co_await guide.Explain(Word(16), -250);
        co_await tasks.SetFlyTaskToTargetPos();
    }
    tasks.ShowBtn();
    co_await Seconds(.1f);
    Word.Passed(21);
    co_await guide.Press(&tasks.GetBtnForTutorial(), Word(17), 200);
    Word.Passed(22);
    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialTaskClick);
    co_await guide.Expect("MainTaskWindow");
    TutorialDataHandler::instance->RecordTutorialPass("Newer4");        // a player who takes the coins and quits has learnt it
    // Set up before the guide steps back, so that a window closed at once is still noticed.
    Wait<> closed = Closed("MainTaskWindow");
    guide.StepBack();
    co_await closed;
}

}

// The mascot waves for guests, and the tasks say what comes next.
Routine Newer4(Guide& guide)
{
    QuietPark quiet;
    DeviceMascot& mascot = *DeviceMascot::instance;
    Node& figure = mascot.object.GetNode();
    guide.Veil(Guide::Clear);
    co_await CameraFocusMgr::instance->FocusByParkObjId(parkObjIdEnum::Mascot);
    // The same 3 as in the countdown of TapMascot; change both together.
    mascot.SetRemainClickChanceForTutorial(3);
    co_await Seconds(1.3f);

    // Worked out only now that the camera has reached the mascot, and used for the later words as
    // well.
    float height = Guide::HeightOf(figure.GetWorldPosition()) + 330;                // above the mascot: guests come from below
    {
        Lift shown(figure, UIOrder::Explained);
        Vec2 cheek = figure.GetWorldPosition() + Vec2{.35f, 1.35f};        // the finger doesn't cover the mascot's number
        co_await TapMascot(guide, cheek, height);
        guide.PointAt(cheek);
        co_await guide.Explain(Word(14), height, Thin);
        guide.StopPointing();
        Word.Passed(18);
    }
    // The lesson opens this window itself and doesn't wait for the call; Expect makes sure that it
    // is there before its button is looked up.
    WindowMgr::instance->ShowAsync("DeviceMascotHandFlushWindow");
    co_await guide.Expect("DeviceMascotHandFlushWindow");
    co_await guide.Press(FindButton("DeviceMascotHandFlushWindow", "free"));
    Word.Passed(19);
    co_await guide.Explain(Word(15), height, Guide::Clear);
    Word.Passed(20);

    co_await ShowTasks(guide);
    co_await guide.Explain(Word(18), height, Guide::Clear);
    co_await CameraFocusMgr::instance->FocusByPos(figure.GetWorldPosition(), FocusLevelEnum::Big);
    InputTargetCamera::instance->taken.Raise(true);     // from now on that is the player's own zoom
}
