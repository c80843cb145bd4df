// Seasons: the way through them, and what the park wears.

#include "GameTest.h"
#include "StateTest.h"

#include "core/EventMgr.h"
#include "core/Seasons.h"
#include "devtools/Newcomer.h"
#include "kit/DisplayStyleMgr.h"
#include "park/CameraFocusMgr.h"
#include "park/InputTargetCamera.h"
#include "park/ParkObject.h"
#include "park/ParkScene.h"
#include "state/DayCounter.h"
#include "themes/ThemeMgr.h"
#include "themes/ThemeSystemObjMgr.h"
#include "ui/BottomButtonBar.h"
#include "ui/MainPageOccupyMgr.h"

namespace {

// Runs the theme rules on the bare game state, without scene or windows. The constructor makes the
// first launch. A test that calls Start() again gets what is on disk, so it must call SaveNow()
// first or lose its progress.
class ThemeRules : public StateTest
{
protected:
    ThemeRules() { Start(); }

    static constexpr ThemeTypeEnum Christmas = ThemeTypeEnum::Christmas;

    // Reads the task anew on each call, so a test sees the numbers after its last step.
    // isChallenge picks the list to search. A task that isn't in that list comes back with nothing
    // but its name set, so that its other fields have their defaults.
    ThemeTaskDTO Get(ThemeTask wanted)
    {
        for (const ThemeTaskDTO& task : state->theme.GetThemeTaskDTOs(Christmas, wanted.isChallenge))
            if (task.task.Is(wanted))
                return task;
        return {.task = wanted};
    }

    // Fulfils the conditions for playing the theme: experience first, since TryUnlockTheme() comes
    // right after it, then the two systems that some tasks belong to, and the tutorial.
    void Unlock()
    {
        state->item.GainItem(ItemId::Exp, 210);
        state->theme.TryUnlockTheme();
        state->gamePlay.file.record.isUnlockOrderSystem = state->gamePlay.file.record.isUnlockTreasureHunt = true;
        state->tutorial.RecordTutorialPass("airPlane");
    }

    // Does all that a day allows, and returns the candy that it brought.
    int LiveADay()
    {
        // Candy is added up from the rewards that were granted, not read from the theme, whose own
        // count belongs to the current stage.
        int candy = 0;
        for (bool isChallenge : {false, true})
            for (const ThemeTaskDTO& task : state->theme.GetThemeTaskDTOs(Christmas, isChallenge))
                for (int i = 0; i < 40; i++) {
                    // One count at a time, 40 for each task, with an attempt to collect after
                    // each. The state comes from Get(), as the listed task dates from before the
                    // counting.
                    state->theme.AddThemeTaskCurNum(Christmas, task.task);
                    if (Get(task.task).state == ThemeTaskStateEnum::Reward && state->theme.TryRewardThemeTask(Christmas, task.task))
                        candy += ThemeDataHandler::GetCandyOfTask(isChallenge);
                    // Tried after each count, so that a level is taken as soon as the candy is
                    // enough and later rewards already count for what follows.
                    state->theme.TryUpdateThemeLevel(Christmas);
                }
        return candy;
    }
};

TEST_F(ThemeRules, TasksStartAgainOrGoOn)
{
    ThemeTask mishap = ThemeEveryDayTaskTypeEnum::BadBehaviour, advert = ThemeChallengeTaskTypeEnum::Ad;
    EXPECT_EQ(Get(mishap).state, ThemeTaskStateEnum::Locked);
    // The tutorial alone must not open the Airplane task while the theme itself is still closed.
    // Unlock() comes after these checks for that reason.
    state->tutorial.RecordTutorialPass("airPlane");
    EXPECT_EQ(Get(ThemeEveryDayTaskTypeEnum::Airplane).state, ThemeTaskStateEnum::Locked) << "it doesn't come yet";
    EXPECT_FALSE(state->theme.IsThemeArriveLevel(Christmas, 1, 0));
    Unlock();
    struct Step { int counts, curNum, needNum; bool canReward; };
    // A daily reward uses up its counts while the target stays at 3: 5 counts less 3 leave 2, two
    // more make 4, less 3 leaves 1, and one more makes 2, which is too few.
    const Step Daily[] = {{2, 2, 3, false}, {3, 5, 3, true}, {2, 4, 3, true}, {1, 2, 3, false}};
    // A challenge keeps its counts and moves its target instead: 7 reaches 5, the next target is
    // 10, reached with 3 more, and then 11 falls short of 15.
    const Step Challenge[] = {{4, 4, 5, false}, {3, 7, 5, true}, {3, 10, 10, true}, {1, 11, 15, false}};
    auto play = [&](ThemeTask task, auto& steps) {
        for (auto& step : steps) {
            SCOPED_TRACE(&step - steps);
            for (int i = 0; i < step.counts; i++)
                state->theme.AddThemeTaskCurNum(Christmas, task);
            // Both numbers are compared before the attempt to collect, so a step shows what the
            // reward of the step before has left behind.
            EXPECT_EQ(Get(task).curNum, step.curNum);
            EXPECT_EQ(Get(task).needNum, step.needNum);
            EXPECT_EQ(state->theme.TryRewardThemeTask(Christmas, task).result, step.canReward);
        }
    };
    play(mishap, Daily);
    play(advert, Challenge);
    // The level rises on this call, not by collecting. The six candies so far are enough for level
    // 1, which the end of the test expects to find again.
    EXPECT_TRUE(state->theme.TryUpdateThemeLevel(Christmas));
    // Two daily rewards of 1 candy and two challenge rewards of 2 were granted above, which makes
    // 6.
    EXPECT_EQ(state->theme.GetCurThemeCandyNum(Christmas), 2 * 1 + 2 * 2);

    // The steps above left 2 counts, so these four make 6, enough for two more rewards at 3 each.
    // Just one will be handed over, because two were taken by hand that day.
    for (int i = 0; i < 4; i++)
        state->theme.AddThemeTaskCurNum(Christmas, mishap);
    state->main.SaveNow();
    Start();
    EXPECT_EQ(Get(mishap).curNum, 6) << "still the same day";
    // A launch on the same day hands nothing over, so there is no news to tell.
    EXPECT_EQ(state->theme.TakeNewsOfCandy(), 0);
    int told = 0;
    // Must be in place before the next Start(), as the hand-over, and with it the event, happens
    // during the launch.
    AnalysisMgr::sink = [&told](const std::string& event, auto&&) { told += event == "GamePlay_ThemeEverydayTask_Christmas_BadBehaviour"; };
    // The clock moves before the launch, so that the launch itself finds the new day.
    WallClock::Set(Noon + 24 * 3600000);
    Start();
    EXPECT_EQ(told, 1) << "as when it is collected by hand";
    EXPECT_EQ(Get(mishap).curNum, 0);
    EXPECT_EQ(state->theme.TakeNewsOfCandy(), 1) << "earned yesterday and not collected; more a day there is not";
    EXPECT_EQ(state->theme.GetCurThemeCandyNum(Christmas), 2 * 1 + 2 * 2 + 1);
    EXPECT_EQ(state->theme.GetCurThemeLevel(Christmas), 1) << "but the theme keeps its level";
}

TEST_F(ThemeRules, ChristmasComesInTwoWeeks)
{
    Unlock();
    int days = 0, all = 0;
    float last = 0;
    // Ends when the theme is complete. The limit of 40 days keeps a theme that can't be completed
    // from looping forever; the check for 16 days then fails.
    for (; !state->theme.IsThemeAllMax(Christmas) && days < 40; days++) {
        int stage = state->theme.GetCurThemeStage(Christmas);
        all += LiveADay();
        // Within a stage the dial may not fall from one day to the next. When the day began a new
        // stage it may, since the dial starts again there.
        EXPECT_TRUE(stage != state->theme.GetCurThemeStage(Christmas) || state->theme.GetSchedule(Christmas) >= last);
        last = state->theme.GetSchedule(Christmas);
        state->main.SaveNow();
        // The day is counted up after the body, hence the + 1. The ll makes the product 64 bits
        // wide: from 25 days on, the milliseconds exceed what a 32-bit int holds.
        WallClock::Set(Noon + (days + 1) * 24 * 3600000ll);
        Start();
    }
    EXPECT_GE(days, 7);
    EXPECT_LE(days, 16);
    // Together 160 candies, the price of the four stages. Tests below rely on the first and the
    // last figure: 28 ends stage 1, and 52 completes stage 4.
    EXPECT_GE(all, 28 + 36 + 44 + 52);
    // No stage follows the fourth, so a finished theme stays there.
    EXPECT_EQ(state->theme.GetCurThemeStage(Christmas), 4);
    EXPECT_EQ(LiveADay(), 0) << "there is nothing more to earn";
}

// Plays the themes in the running game, through windows and taps. Reach() sets the progress,
// TapThemes() and PutOn() go the player's way through the windows, and ListPark() tells whether
// the park has changed.
class Seasons : public GameTest
{
protected:
    // Bound once, when the test is set up. After a restart the tests ask
    // ThemeDataHandler::instance again instead of using this.
    ThemeDataHandler& data = *ThemeDataHandler::instance;

    Seasons()
    {
        GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
        Give(ItemId::Exp, 300);
        EventMgr::expChange.Raise();
        park.isUnlockOrderSystem = true;
        TutorialDataHandler::instance->RecordTutorialPass("airPlane");
        Run(12);                                        // the main page shows its new buttons
    }

    // Writes the progress straight into the record, past the rules for earning it, and wears the
    // theme. The three counts then make one daily reward ready, worth 1 candy. So a test that
    // passes a number one short of a level reaches it with a single tap on Collect.
    void Reach(ThemeTypeEnum theme, int stage, int level, int candy)
    {
        GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
        park.curThemeStage[size_t(theme)] = stage;
        park.curThemeLevel[size_t(theme)] = level;
        park.curThemeCandyNum[size_t(theme)] = candy;
        ThemeDataHandler::instance->Wear(theme);
        for (int i = 0; i < 3; i++)
            data.AddThemeTaskCurNum(theme, ThemeEveryDayTaskTypeEnum::BadBehaviour);
        Run(.2);
    }

    void TapThemes()
    {
        Tap(BottomButtonBar::instance->GetThemeBtnForTutorial());
        Run(.6);
    }

    void PutOn(ThemeTypeEnum theme)
    {
        // Hides the member of the same name on purpose of use: PutOn() is also called after a
        // restart, and this asks for the present instance.
        const ThemeDataHandler& data = *ThemeDataHandler::instance;
        float zoom = InputTargetCamera::instance->GetOrthoSize();
        TapThemes();
        // The theme button leads to the page of the current season if it has one, and the list of
        // themes is one tap further. Otherwise, as with Original, the list opens directly.
        if (!WindowMgr::instance->Find("ThemeSystemWindow")) {
            const char* page = GetSeason(data.GetCurThemeType()).page;
            Tap(*WindowMgr::instance->Find(page)->GetNode().FindBelow("theme")->Get<Button>());
            Run(.6);
        }
        Node* row = WindowMgr::instance->Find("ThemeSystemWindow")->GetNode().FindBelow(NameOf(theme));
        // A failed ASSERT leaves just this helper; the test that called it goes on.
        ASSERT_TRUE(row);
        Tap(*row->GetBelow<Button>());
        Run(3);
        EXPECT_EQ(WindowMgr::instance->GetCurShowingWindowNum(), 0) << "the page of the theme that was left has gone, too";
        EXPECT_GE(InputTargetCamera::instance->GetOrthoSize(), zoom) << "nobody has to zoom out again";
    }

    // What can be seen of a season, apart from people who walk about
    static std::string ListPark()
    {
        // The text is meant for comparing, not for reading: names of the parts, then the looks of
        // the merrymakers that are there, then the picture of the tree. If a level brings
        // something visible, the text must differ.
        std::string all;
        for (auto& part : ThemeMgr::instance->GetNode().GetChildren())
            all += part->name + " ";
        for (PenguinType type : AllOf<PenguinType>())
            if (Ref<Merrymaker> one = ThemeSystemObjMgr::instance->GetMerrymaker(type))
                all += std::to_string(one->GetLook());
        if (Ref<ChristmasTree> tree = ThemeSystemObjMgr::instance->GetTree())
            all += tree->GetNode().GetBelow<Sprite>()->GetName();
        return all;
    }
};

// From the first sweet or medal to the last gift, by taps.
TEST_F(Seasons, ArePlayedToTheirEnds)
{
    for (const Season& season : GetSeasons()) {
        // A season without a page has no candy to collect and nothing to play.
        if (!season.page)
            continue;
        SCOPED_TRACE(season.page);
        PutOn(season.theme);
        std::string seen = ListPark();
        float zoom = InputTargetCamera::instance->GetOrthoSize();
        int shows = 0, gifts = 0, days = 0;
        for (; !data.IsThemeAllMax(season.theme) && days < 20; days++) {
            // Makes a new day without moving the clock: the daily storage is emptied first, then
            // the theme data is reset.
            EveryDayStorageDataHandler::instance->file.record.storageMap.clear();
            data.ResetThemeData();
            for (bool isChallenge : {false, true})
                for (int round = 0; round < 4; round++)
                    for (const ThemeTaskDTO& task : data.GetThemeTaskDTOs(season.theme, isChallenge)) {
                        // Fills up what is missing, starting from the count in the list. Four
                        // rounds over the same tasks allow for tasks that pay more than once a
                        // day.
                        for (int i = task.curNum; i < task.needNum; i++)
                            data.AddThemeTaskCurNum(season.theme, task.task);
                        // Also skips what is left of the day once the last level is reached, as no
                        // Collect button is to be expected then.
                        if (data.IsThemeAllMax(season.theme) || !data.HaveCanRewardTask(season.theme))
                            continue;
                        // Noted before the tap, since the level may have changed by the time a
                        // failure is reported.
                        int stage = data.GetCurThemeStage(season.theme), level = data.GetCurThemeLevel(season.theme);
                        // The page may have gone for a show, so it is opened again when needed.
                        if (!WindowMgr::instance->Find(season.page))
                            TapThemes();
                        Button* collect = FindButton(season.page, "Common_Collect");
                        ASSERT_TRUE(collect);
                        Tap(*collect);
                        // Most rewards just add candy. Only when they suffice for a level is there
                        // a show to wait for.
                        if (!data.IsLevelDue(season.theme))
                            continue;
                        Run(11);
                        shows++;
                        std::string now = ListPark();
                        EXPECT_NE(now, seen) << "after level " << level << " of stage " << stage;
                        seen = now;
                        if (WindowBase* page = WindowMgr::instance->Find("ThemeSystemStyleUpStageWindow"))
                            page->CloseWindow();
                        // Clicks until the gift is gone, so the number of clicks is measured here
                        // and compared below. More than one step of unwrapping would show up as a
                        // higher count.
                        while (Node* gift = Scene::instance->GetRoot().FindBelow("chickMask")) {
                            gift->Get<Touchable>()->click.Raise();
                            gifts++;
                            Run(2);
                        }
                        Run(1);
                        EXPECT_FALSE(MainPageOccupyMgr::instance->IsMainPageOccupy());
                    }
        }
        EXPECT_TRUE(data.IsThemeAllMax(season.theme));
        EXPECT_GE(days, 7);
        EXPECT_GE(shows, 12);
        EXPECT_EQ(gifts, 2) << "one tap opens it, another one goes on";
        EXPECT_FLOAT_EQ(InputTargetCamera::instance->GetOrthoSize(), zoom) << "the player's own";
        EXPECT_EQ(UserDataHandler::instance->GetCommonBgm(), season.music);
    }
}

// Two thumbs collect two rewards. Their next taps must not press the buttons that take the place of these.
TEST_F(Seasons, KeepUpWithQuickFingers)
{
    constexpr auto Christmas = ThemeTypeEnum::Christmas;
    Reach(Christmas, 1, 0, 0);
    // Reach() has made one daily reward ready, and this count makes the second, so the page has
    // two Collect buttons.
    data.AddThemeTaskCurNum(Christmas, ThemeEveryDayTaskTypeEnum::TreasureHunt);
    TapThemes();
    WindowBase* page = WindowMgr::instance->Find(GetSeason(Christmas).page);
    // Places on the screen, not buttons: the thumbs stay where they are while the rows beneath
    // them change.
    std::vector<Vec2> thumbs;
    for (Button* button : page->GetNode().GetAllBelow<Button>())
        if (Count(button->GetNode(), GetText("Common_Collect")) > 0)
            thumbs.push_back(PixelsOf(*button));
    ASSERT_EQ(thumbs.size(), 2u);
    // The first round collects 1 candy with each thumb. The other three fall on whatever has
    // replaced the buttons and must change nothing, so the sum stays at 2.
    for (int taps = 0; taps < 4; taps++) {
        for (int i : {0, 1})
            app->input.Press(i, thumbs[size_t(i)]);
        Run(.04);
        for (int i : {0, 1})
            app->input.Release(i, thumbs[size_t(i)]);
        Run(.2);
        EXPECT_EQ(data.GetCurThemeCandyNum(Christmas), 2);
    }
    EXPECT_EQ(WindowMgr::instance->GetFront(), page);

    data.AddThemeTaskCurNum(Christmas, ThemeEveryDayTaskTypeEnum::TreasureHunt);
    // With half a second between them taps count again, unlike the .2 seconds above. The last one
    // may therefore open the window of the hunt.
    for (int calmTaps = 0; calmTaps < 2; calmTaps++) {
        TapPixels(thumbs[1]);
        Run(.5);
    }
    EXPECT_TRUE(WindowMgr::instance->Find("GoTreasureHuntWindow")) << "who has rested means what is there";
}

// A player who goes on at once first sees what he has opened himself, and then the page for the finished stage.
TEST_F(Seasons, ShowAFinishedStageAfterWhatWasOpenedMeanwhile)
{
    constexpr auto Christmas = ThemeTypeEnum::Christmas;
    // One candy short: the reward makes 28, which ends stage 1.
    Reach(Christmas, 1, 3, 27);
    TapThemes();
    Tap(*FindButton(GetSeason(Christmas).page, "Common_Collect"));
    // Waits until nothing catches a tap at this point any more, for at most 20 seconds, so that
    // the window below is opened at the first possible moment.
    for (int i = 0; i < 1000 && app->input.FindWidget({0, 100}); i++)
        Run(.02);
    EXPECT_EQ(data.GetCurThemeStage(Christmas), 2);
    WindowBase* opened = Open<WindowBase>("MainTaskWindow", 2);
    // The page for the finished stage must not push itself in front. It follows once this window
    // has been closed.
    EXPECT_EQ(WindowMgr::instance->GetFront(), opened);
    opened->CloseWindow();
    Run(2);
    EXPECT_TRUE(WindowMgr::instance->Find("ThemeSystemStyleUpStageWindow"));
}

// Not even when the second of three quick rewards begins another stage, whose dial is empty.
TEST_F(Seasons, NeverGoBackOnTheirDial)
{
    constexpr auto Christmas = ThemeTypeEnum::Christmas;
    // Three rewards lead from 26 to 29. The second reaches 28 and with it the end of the stage,
    // while the third comes before the show has begun the next one.
    Reach(Christmas, 1, 3, 26);
    for (const ThemeTaskDTO& task : data.GetThemeTaskDTOs(Christmas, false))
        for (int i = task.curNum; i < task.needNum; i++)
            data.AddThemeTaskCurNum(Christmas, task.task);
    TapThemes();
    const char* page = GetSeason(Christmas).page;
    ASSERT_TRUE(WindowMgr::instance->Find(page));
    // The Ref turns false when the page goes and takes the sign along, which ends the loop below.
    Ref<Node> sign = WindowMgr::instance->Find(page)->GetNode().FindBelow("sign");
    float first = sign->position.x, last = first;
    for (int i = 0; i < 3; i++) {
        Tap(*FindButton(page, "Common_Collect"));
        Run(.3);
    }
    EXPECT_TRUE(data.IsLevelDue(Christmas));
    EXPECT_EQ(data.GetCurThemeCandyNum(Christmas), 29) << "nobody has to come back for the last one";
    for (; sign; Run(.02)) {
        EXPECT_GE(sign->position.x, last);
        last = sign->position.x;
    }
    // A dial that stands still would pass the loop, so this makes sure that it has moved at all.
    EXPECT_GT(last, first);
}

TEST_F(Seasons, MoveTheirDialInTheMorningToo)
{
    constexpr auto Christmas = ThemeTypeEnum::Christmas;
    // Leaves a reward ready but not collected. The morning hands it over while the page is open,
    // and the page has to follow.
    Reach(Christmas, 1, 0, 0);
    TapThemes();
    Node& sign = *WindowMgr::instance->Find(GetSeason(Christmas).page)->GetNode().FindBelow("sign");
    float before = sign.position.x;
    NextMorning();
    EXPECT_EQ(data.GetCurThemeCandyNum(Christmas), 1) << "handed over";
    EXPECT_GT(sign.position.x, before);
}

TEST_F(Seasons, KeepWhatTheyHaveReached)
{
    constexpr auto Christmas = ThemeTypeEnum::Christmas, Games = ThemeTypeEnum::WinterOlympics;
    // Progress is kept per theme, so the second call leaves the first theme's numbers alone. Only
    // the theme worn changes.
    Reach(Christmas, 2, 1, 11);
    Reach(Games, 3, 2, 30);
    PutOn(Christmas);
    EXPECT_TRUE(ThemeSystemObjMgr::instance->GetTree());
    EXPECT_FALSE(ThemeSystemObjMgr::instance->GetMerrymaker(PenguinType::Panda));
    PutOn(Games);
    Restart();
    // Asked for again, as the game has been restarted since the member was bound.
    const ThemeDataHandler& data = *ThemeDataHandler::instance;
    EXPECT_EQ(data.GetCurThemeType(), Games);
    EXPECT_TRUE(ThemeSystemObjMgr::instance->GetMerrymaker(PenguinType::Panda));
    EXPECT_TRUE(ThemeMgr::instance->GetNode().FindBelow("flame_stage"));
    EXPECT_FALSE(ThemeMgr::instance->GetNode().FindBelow("soup_flame")) << "that is for the next level";
    EXPECT_FALSE(ThemeSystemObjMgr::instance->GetTree());
    EXPECT_EQ(data.GetCurThemeLevel(Christmas), 1);
    PutOn(ThemeTypeEnum::Original);
    EXPECT_FALSE(ThemeSystemObjMgr::instance->GetMerrymaker(PenguinType::Panda));
    EXPECT_EQ(UserDataHandler::instance->GetCurDisplayStyle(), DisplayStyleEnum::Ordinary);
}

// The last sweet was earned yesterday and not collected. The gift that it brings waits until somebody unwraps it.
TEST_F(Seasons, WaitForWhoWasAway)
{
    constexpr auto Christmas = ThemeTypeEnum::Christmas;
    auto getGift = [] { return Scene::instance->GetRoot().FindBelow("chickMask"); };
    // Learns the style by signing up as a window would. This relies on the callback being called
    // during the sign-up; nothing is run in between.
    auto getStyleOfWindows = [] {
        Owner window;
        DisplayStyleEnum shown{};
        DisplayStyleMgr::instance->AddObjToListAndSetCurStyle(window, StyleRule::WaitsForAll,
                                                              [&shown](DisplayStyleEnum style) { shown = style; });
        return shown;
    };
    // With 0 hours this is a plain restart on the same day. The wait for the gift ends after 20
    // seconds, so it also serves the last check, where no gift may come.
    auto comeBack = [&](int hours) {
        WallClock::Set(WallClock::UtcMilliseconds() + hours * 3600000ll);
        Restart();
        if (WindowBase* coins = WindowMgr::instance->Find("OfflineProfitWindow"))
            coins->CloseWindow();
        for (int seconds = 0; seconds < 20 && !getGift(); seconds++)
            Run(1);
    };
    // The reward left by Reach() is the 52nd candy, which completes the theme as soon as the next
    // day hands it over.
    Reach(Christmas, 4, 2, 51);
    EXPECT_FALSE(data.IsThemeAllMax(Christmas));
    comeBack(24);
    EXPECT_TRUE(ThemeDataHandler::instance->IsThemeAllMax(Christmas));
    ASSERT_TRUE(getGift());
    EXPECT_EQ(getStyleOfWindows(), DisplayStyleEnum::Ordinary) << "the gift brings it";
    comeBack(0);
    EXPECT_EQ(getStyleOfWindows(), DisplayStyleEnum::Ordinary) << "also after a restart";
    Run(1);
    // The four taps after the first come too quickly to mean anything, so they must not put away
    // what the gift has just shown.
    TapQuickly(app->camera.GetPixels() / 2, 5);         // the first one opens it
    Run(1);
    ASSERT_TRUE(getGift()) << "what was in it is still to be seen";
    EXPECT_TRUE(TapAsTold());
    Run(2);
    EXPECT_EQ(getStyleOfWindows(), DisplayStyleEnum::Christmas);
    comeBack(0);
    EXPECT_FALSE(getGift());
}

// The player leaves between a reward and its show.
TEST_F(Seasons, ShowWhatTheyBringAlsoAfterARestart)
{
    constexpr auto Christmas = ThemeTypeEnum::Christmas;
    // One candy less than level 2 needs, taken from the configuration, so the test holds when the
    // table changes.
    Reach(Christmas, 1, 1, ThemeConfigMgr::instance->GetThemeStageConfigByStageAndLevel(Christmas, 1, 2)->needCandy - 1);
    TapThemes();
    std::string before = ListPark();
    Tap(*FindButton(GetSeason(Christmas).page, "Common_Collect"));
    Leave();
    Launch();
    // Looks in small steps for the first moment at which the park exists. A longer wait could miss
    // the old look, as the show starts by itself.
    while (!ThemeMgr::instance)
        Run(.02);
    // The level was earned before leaving, but the park must first appear as the player last saw
    // it, so that the show has something to change.
    EXPECT_EQ(ListPark(), before);
    Run(10);
    EXPECT_EQ(ThemeDataHandler::instance->GetCurThemeLevel(Christmas), 2);
    EXPECT_NE(ListPark(), before);
}

TEST_F(Seasons, AreChosenAltogetherOrNotAtAll)
{
    constexpr auto Games = ThemeTypeEnum::WinterOlympics;
    Reach(Games, 4, 3, 52);
    PutOn(ThemeTypeEnum::Original);
    TapThemes();
    Tap(*WindowMgr::instance->Find("ThemeSystemWindow")->GetNode().FindBelow(NameOf(Games))->GetBelow<Button>());
    Run(.2);
    Restart();                                          // before the curtain is down
    // Either theme would do. What matters is that the style and the theme agree after an
    // interrupted change.
    EXPECT_EQ(UserDataHandler::instance->GetCurDisplayStyle(), GetStyleOfTheme(ThemeDataHandler::instance->GetCurThemeType()));
}

// The view may still be coming back from what was bought just before.
TEST_F(Seasons, BeginWhereTheyCanBeSeen)
{
    constexpr auto Christmas = ThemeTypeEnum::Christmas;
    std::vector<Vec2> places;
    std::vector<float> zooms;
    // The same change of theme twice, the second time with the camera sent elsewhere shortly after
    // the choice. Both must end at the same place and zoom.
    for (bool isMoving : {false, true}) {
        Reach(Christmas, 1, 1, 0);
        PutOn(ThemeTypeEnum::Original);
        TapThemes();
        Tap(*WindowMgr::instance->Find("ThemeSystemWindow")->GetNode().FindBelow(NameOf(Christmas))->GetBelow<Button>());
        Run(.4);
        if (isMoving)
            CameraFocusMgr::instance->FocusByPos({-12, 20}, FocusLevelEnum::Level0);
        Run(3);
        places.push_back(InputTargetCamera::instance->GetPos());
        zooms.push_back(InputTargetCamera::instance->GetOrthoSize());
    }
    EXPECT_LT(Distance(places[0], places[1]), .1);
    EXPECT_FLOAT_EQ(zooms[0], zooms[1]) << "the player's own";
}

TEST_F(Seasons, AreChosenInTheSettingsOnceOneIsComplete)
{
    // Opens the settings and gathers their steppers. A stepper has several buttons, so its node is
    // found repeatedly but listed once.
    auto steppers = [this] {
        std::vector<Node*> found;
        for (Button* button : Open<WindowBase>("MainSettingWindow")->GetNode().GetAllBelow<Button>())
            if (Node* node = button->GetNode().GetParent(); node->name == "stepper" && std::ranges::count(found, node) == 0)
                found.push_back(node);
        return found;
    };
    EXPECT_TRUE(steppers().empty());
    Reach(ThemeTypeEnum::WinterOlympics, 4, 3, 52);
    // Reach() writes the record without telling anybody. The event makes the settings, still open
    // from the check above, show their new rows.
    EventMgr::themeLevelUp.Raise(ThemeTypeEnum::WinterOlympics);
    EXPECT_TRUE(WindowMgr::instance->Find("MainSettingWindow")->GetNode().FindBelow("stepper")) << "at once";
    WindowMgr::instance->Find("MainSettingWindow")->CloseWindow();
    Run(1);
    std::vector<Node*> rows = steppers();               // the tune, then the theme
    ASSERT_EQ(rows.size(), 2u);
    EXPECT_EQ(rows[0]->GetBelow<Text>()->Get(), "Victory lap");
    Tap(*rows[1]->GetAllBelow<Button>().back());
    EXPECT_EQ(data.GetCurThemeType(), ThemeTypeEnum::Original) << "so it still holds after a restart";
    EXPECT_EQ(UserDataHandler::instance->GetCurDisplayStyle(), DisplayStyleEnum::Ordinary);
    EXPECT_EQ(rows[0]->GetBelow<Text>()->Get(), "Lodge morning") << "a theme brings its tune";

    // This time the theme is completed without an event, so the gift has to come from choosing it
    // in the settings.
    GamePlayStorageModel& park = GamePlayDataHandler::instance->file.record;
    park.curThemeStage[1] = 4, park.curThemeLevel[1] = 2, park.curThemeCandyNum[1] = 52;        // complete since this morning
    Tap(*rows[1]->GetAllBelow<Button>().back());
    WindowMgr::instance->Find("MainSettingWindow")->CloseWindow();
    Run(12);
    EXPECT_TRUE(Scene::instance->GetRoot().FindBelow("chickMask")) << "what was due comes now, not after a restart";
}

TEST_F(Seasons, GiveFiveGiftsADay)
{
    constexpr PenguinType Panda = PenguinType::Panda;
    Reach(ThemeTypeEnum::Christmas, 1, 2, 12);
    EXPECT_TRUE(ThemeSystemObjMgr::instance->GetTree()->GetNode().Get<TapArea>()->Covers({0, 4.3f})) << "its star, too";
    auto isThere = [] { return ThemeMgr::instance->GetNode().Find("gift") != nullptr; };
    // Taps until two gifts have been counted and one is lying there. The two count towards the
    // day's five, although the rest comes from another theme.
    for (int i = 0; i < 50 && (EveryDayStorageKey::todayChristmasTreeDropGiftTimes.Get() < 2 || !isThere()); i++) {
        ThemeSystemObjMgr::instance->GetTree()->GetNode().Get<TapArea>()->click.Raise();
        Run(1.7);
    }
    EXPECT_TRUE(isThere());
    Reach(ThemeTypeEnum::WinterOlympics, 1, 2, 12);
    EXPECT_FALSE(isThere()) << "it goes with the tree";
    // Far more taps than five gifts need, to show that the count stops there. The tree and the
    // panda share it.
    for (int i = 0; i < 200; i++) {
        ThemeSystemObjMgr::instance->GetMerrymaker(Panda)->GetNode().Get<TapArea>()->click.Raise();
        Run(1.7);
    }
    EXPECT_EQ(EveryDayStorageKey::todayChristmasTreeDropGiftTimes.Get(), 5);
}

TEST_F(Seasons, GiveGiftsThatCanBeTakenWhereverTheyLie)
{
    Reach(ThemeTypeEnum::WinterOlympics, 1, 2, 12);
    Merrymaker& panda = *ThemeSystemObjMgr::instance->GetMerrymaker(PenguinType::Panda);
    Vec2 piggy = FindParkObject(parkObjIdEnum::PiggyBank)->GetNode().GetWorldPosition();
    Ref<Node> gift;
    for (int i = 0; i < 50 && !gift; i++) {
        // Put back before each tap, as the panda may have moved meanwhile. Its gift then falls
        // close to the piggy bank, which could hide it.
        panda.GetNode().position = piggy + Vec2{-.8f, .5f};
        panda.GetNode().Get<TapArea>()->click.Raise();
        Run(1.7);
        gift = ThemeMgr::instance->GetNode().Find("gift");
    }
    ASSERT_TRUE(gift);
    InputTargetCamera::instance->SetPos(piggy);
    Run(1);
    // A real tap on the screen, unlike click.Raise() above, so anything lying over the gift would
    // catch it. The Ref turns false once the gift is taken.
    TapAt(gift->GetWorldPosition());
    EXPECT_FALSE(gift) << "behind something it can be neither seen nor tapped";
}

}
