/*
 * Shows the player the garden's first pedestal, the hunt window that sculptures come from, and a
 * snowman as a present. With a sculpture on the pedestal the window is opened directly; with none,
 * the player's tap on the pedestal has to open it. Both ways meet at the wait for the window, and
 * after it closes the camera returns to the pedestal for the last words. The steps are reported in
 * rising order, and the later ones count even when their present or text is skipped.
 */
#include "kit/Lift.h"
#include "park/CameraFocusMgr.h"
#include "park/ParkObject.h"
#include "park/SnowSculptureZoneMgr.h"
#include "state/ItemDataHandler.h"
#include "state/SnowSculptureDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"
#include "ui/WindowMgr.h"

// Where sculptures come from, and a snowman to begin with. A player who has found a sculpture already sees it on the
// garden's first pedestal; otherwise the pedestal is empty and leads to the hunt.
Routine SnowSculpture(Guide& guide)
{
    constexpr int Snowman = 53101;
    const Lines Word{"tutorialSnowSculpture", "TutorialSnowSculpture"};
    const char* const Window = "GoTreasureHuntWindow";
    LockedView still;
    SnowSculptureZoneMgr& garden = *SnowSculptureZoneMgr::instance;
    Node& pedestal = garden.GetSnowSculptureBaseById(parkObjIdEnum::SnowSculptureBase1)->GetNode();
    Vec2 place = pedestal.GetWorldPosition() + Vec2{0, .4f};
    co_await CameraFocusMgr::instance->FocusByPos(place, FocusLevelEnum::DoNotChange);
    SnowSculptureDataHandler& sculptures = *SnowSculptureDataHandler::instance;
    // An id of 0 means that the pedestal is empty.
    if (sculptures.GetSnowSculptureOnPedestal(parkObjIdEnum::SnowSculptureBase1) != 0) {
        WindowMgr::instance->ShowAsync(Window);
    } else {
        Lift shown(pedestal, UIOrder::Explained);
        co_await guide.Explain(Word(1), Guide::HeightOf(place) + 250);
        Word.Passed(1);
        const Guide::Place wide{place, 400};
        // The tap is passed on to the pedestal's own TapArea, and the lesson goes on when the
        // garden raises onClick in answer.
        auto tap = [&pedestal] { pedestal.Get<TapArea>()->click.Raise(); };
        co_await guide.LetTap(wide, tap, Raised(garden.onClick), Word(2), Guide::HeightOf(place) + 250);
    }
    Word.Passed(2);
    co_await guide.Expect(Window);
    co_await guide.Show(FindPart(Window, "snowSculptureBtn"), Word(3), -320);
    Word.Passed(3);
    if (TutorialDataHandler::instance->GivePresent("snowSculpture", {ItemId::HuntCard, 1}))
        co_await guide.Show(FindPart(Window, "start"), Word(4), -180);         // the button in it may be replaced at any time
    Word.Passed(4);
    // The wait is set up before the press, because the window may close during it; a wait begun
    // afterwards could miss that.
    Wait<> left = Closed(Window);
    co_await guide.Press(FindButton(Window, "closeBtn"));
    Word.Passed(5);
    co_await left;

    Items resolved;
    if (TutorialDataHandler::instance->GivePresent("snowSculpture", {Snowman, 1}))
        sculptures.TryUseSnowSculpture({Snowman, 1}, resolved);
    co_await CameraFocusMgr::instance->FocusByPos(place, FocusLevelEnum::DoNotChange);
    // Only the snowman itself counts here. If another sculpture holds the pedestal, the player
    // gets text 7 alone instead of texts 5 and 6.
    bool isOnShow = sculptures.GetSnowSculptureOnPedestal(parkObjIdEnum::SnowSculptureBase1) == Snowman;
    Lift shown(pedestal, UIOrder::Explained);
    co_await guide.Explain(Word(isOnShow ? 5 : 7), Guide::HeightOf(place) - 250);
    Word.Passed(6);
    if (isOnShow)
        co_await guide.Explain(Word(6), Guide::HeightOf(place) - 250);
    Word.Passed(7);
}
