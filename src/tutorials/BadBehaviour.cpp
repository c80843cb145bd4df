/*
 * Two lessons, run as coroutines on a shared Guide. The first stages a fall, has the player find
 * the guest, shows what the fall costs in praise and lets taps help him up before he is sent home.
 * The second explains the praise strip and its profit dialog, then fills the mailbox and opens it,
 * waiting for the thank-you window to close. Both draw on the same Word, so the second goes on
 * with text 5 where the first ended with 4.
 */
#include "core/GuestBadBehaviourConfigMgr.h"
#include "core/LocalizationMgr.h"
#include "effects/EffectMgr.h"
#include "engine/Numbers.h"
#include "guests/BadBehaviourObj.h"
#include "kit/Lift.h"
#include "kit/Motions.h"
#include "kit/Parts.h"
#include "park/CameraFocusMgr.h"
#include "park/DeviceMailBox.h"
#include "park/SceneProgressBubble.h"
#include "state/AnalysisMgr.h"
#include "state/PraiseDataHandler.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"
#include "ui/DynamicBubbleVessel.h"
#include "ui/PraiseAndProfitStateMgr.h"
#include "ui/ProfitDialog.h"
#include "ui/WindowMgr.h"
#include "walkers/Guest.h"
#include "walkers/HeadSign.h"

static const Lines Word{"tutorialBadBehaviour_word", "TutorialBadBehaviour"};

// A guest has fallen. The exclamation mark leads to him, and many taps help him up.
Routine BadBehaviour(Guide& guide)
{
    LockedView still;
    Actor actor(ParkMap::Get().Place<MapPoint>("SkiLowZone", "stagedFall"), {GuestBehaviorEnum::Fall});
    Guest& guest = *actor.guest;
    guest.SetWalkAnimState(WalkAnimState::WalkOutsideUseFoot);
    guest.FaceByDirection(Direction::Down);
    guest.PlayAnim("skiing3", false);
    BadBehaviourObj* marker = guest.GetNode().GetBelow<BadBehaviourObj>();
    if (!marker)
        throw Guide::Missing();
    // The marker stays paused until the fall has been explained and its cost shown; Resume below
    // sets it going again before taps are let through.
    marker->spreadsNews = false;
    marker->Pause();
    Prop call = PutOverHead(guest, "Sos");
    Bob(PutBubble(*call, "sos", {0, -44}, 1).node);     // above the marker
    co_await guide.Press(&DynamicBubbleVessel::instance->Get(DynamicBubbleType::ExclamationMarks).btn, Word(1), -350);
    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialSatisfactionClick);
    co_await CameraFocusMgr::instance->FocusByPos(guest.GetPosition(), FocusLevelEnum::VeryBig);
    co_await Seconds(.5f);

    Lift shown(guest.GetNode(), UIOrder::Explained);
    // Worked out only after the camera has come to rest, as a height on the screen depends on the
    // view. A guest at 50 gives -150 here, and -100 for the last words.
    float below = Guide::HeightOf(guest.GetPosition()) - 200;
    co_await guide.Explain(Word(2), below);
    Word.Passed(1);
    call = {};
    float loss = GuestBadBehaviourConfigMgr::instance->GetGuestBadBehaviourConfig(GuestBehaviorEnum::Fall)->subtractPraiseValue;
    EffectMgr::instance->PlayReducePraiseValueTextEffect(guest.GetPosition(), loss);
    marker->Resume();
    // Keeps a Ref, as the marker may be gone by the time of a tap. HasClicked is asked before
    // OnClick, so that step 2 is passed on the first tap and not again on later ones.
    auto help = [marker = Ref(marker)] {
        if (!marker)
            return;
        if (!marker->HasClicked())
            Word.Passed(2);
        marker->OnClick();
    };
    const Guide::Place place{guest.GetPosition() + Vec2{0, .4f}};
    co_await guide.LetTap(place, help, Raised(marker->completed), Word(3), below);
    co_await Seconds(2);
    Word.Passed(3);
    co_await guide.Explain(Word(4), below + 50);
    Word.Passed(4);
    actor.GoOn({GuestBehaviorEnum::DressingLeave, GuestBehaviorEnum::LeavePark, GuestBehaviorEnum::FinalLeaveAndComplete});
}

// Praise is worth money, and letters bring it back.
Routine Praise(Guide& guide)
{
    LockedView still;
    std::string most = NumberText(PraiseDataHandler::instance->GetMaxPraiseValueParkProfitPercent());
    Button& strip = PraiseAndProfitStateMgr::instance->GetButton();
    std::string praisePays = FillPattern(Word(5), {most}), praiseIsUp = FillPattern(Word(9), {most});
    guide.PointAt(strip.GetNode());
    co_await guide.Show(&strip.GetNode(), praisePays, -400);
    guide.StopPointing();
    Word.Passed(5);
    // Raises the strip's click in the player's place. If no dialog is there after the pause, its
    // explanation is skipped and the lesson goes on.
    strip.click.Raise();
    co_await Seconds(.4f);
    if (ProfitDialog* dialog = ProfitDialog::instance) {
        Lift shown(dialog->GetNode(), UIOrder::Explained);
        co_await guide.Explain(Word(6), -100, Guide::Dark, 0, dialog->GetNode().Find("body"));
        dialog->Close();
    }
    Word.Passed(6);
    co_await guide.Show(&strip.GetNode(), Word(7), -400);
    Word.Passed(7);

    DeviceMailBox& mailBox = *DeviceMailBox::instance;
    PraiseDataHandler::instance->SetMailBoxPraiseValueStorageForTutorial();
    mailBox.RefreshByTutorial();
    co_await CameraFocusMgr::instance->FocusByParkObjId(parkObjIdEnum::MailBox);
    co_await Seconds(1);
    Vec2 letters = mailBox.GetTips().GetNode().GetWorldPosition();
    guide.PointAt(letters + Vec2{0, .6f});
    co_await guide.Explain(Word(8), Guide::HeightOf(letters) + 240, Guide::Clear);      // above: the task button is below
    guide.StopPointing();
    AnalysisMgr::LogTarvikTutorial(TarvikLogEnum::tutorialMailClick);
    const char* const Thanks = "CongratulateGainPraiseWindow";
    // Set up before the click, so that the window's closing can't slip by while the lesson is
    // still waiting for it to open.
    Wait<> closed = Closed(Thanks);
    mailBox.OnClick();
    Word.Passed(8);
    co_await guide.Expect(Thanks);
    // The guide lets go of the screen here so that the player can use the window himself; the Veil
    // call after it has closed takes the taps back for the pause.
    guide.StepBack();
    co_await closed;
    Word.Passed(9);
    guide.Veil(Guide::Clear);
    co_await Seconds(2);

    co_await guide.Show(&strip.GetNode(), praiseIsUp, -300);
    Word.Passed(10);
    co_await guide.Explain(Word(10));
    Word.Passed(11);
}
