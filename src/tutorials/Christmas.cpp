/*
 * Leads the player to the Christmas theme, then to the tasks that come with it. From the original
 * theme he is first taken through the choice window and the switch; if Christmas is worn already,
 * the lesson starts at the tree. Both ways end at the theme's own page, opened with the same
 * button.
 */
#include "core/EventMgr.h"
#include "effects/EffectMgr.h"
#include "park/CameraFocusMgr.h"
#include "state/ThemeDataHandler.h"
#include "state/TutorialDataHandler.h"
#include "themes/ThemeSystemObjMgr.h"
#include "tutorials/Guide.h"
#include "tutorials/Staging.h"
#include "tutorials/Tutorials.h"
#include "ui/BottomButtonBar.h"
#include "ui/WindowMgr.h"

// The park dresses up for Christmas, and there is still a lot to do for it.
Routine Christmas(Guide& guide)
{
    const Lines Word{"tutorialChristmas", "TutorialChristmas"};
    const char *const Choice = "ThemeSystemWindow", *const Page = "ThemeSystemChristmasStyleWindow";
    ThemeTypeEnum worn = ThemeDataHandler::instance->GetCurThemeType();
    if (worn > ThemeTypeEnum::Christmas)                // a player who has found the next season needs no help
        co_return;
    LockedView still;
    Ref<Touchable> themes = &BottomButtonBar::instance->GetThemeBtnForTutorial();
    if (worn == ThemeTypeEnum::Original) {
        co_await guide.Press(themes, Word(1), 200);
        Word.Passed(1);
        co_await guide.Expect(Choice);
        co_await guide.Show(FindPart(Choice, "stages"), Word(2), -320);
        Word.Passed(2);
        // The wait exists before the button is pressed, so a switch that completes at once still
        // counts.
        Wait<> switched = Raised(EventMgr::switchStyleComplete);
        co_await guide.Press(FindButton(Choice, "Christmas"));
        co_await guide.Expect(std::move(switched));
        // Recorded as soon as the switch is complete, so breaking off in the second half doesn't
        // lose it.
        TutorialDataHandler::instance->RecordTutorialPass("christmas");
    }
    if (Ref<ChristmasTree> tree = ThemeSystemObjMgr::instance->GetTree()) {
        Vec2 place = tree->GetNode().GetWorldPosition() + Vec2{0, 1.5f};
        co_await CameraFocusMgr::instance->FocusByPos(place, FocusLevelEnum::DoNotChange);
        EffectMgr::instance->PlayDeviceUnlockEffect(place);
    }
    co_await Seconds(.5f);
    co_await guide.Press(themes, Word(3), 200);
    co_await guide.Expect(Page);
    co_await guide.Show(FindPart(Page, "task"), Word(4), 300);
    Word.Passed(5);
    co_await guide.Show(FindPart(Page, "schedule"), Word(5), -400);
    Word.Passed(5);
}
