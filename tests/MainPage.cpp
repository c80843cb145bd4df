// Whose turn it is on the main page: lessons, shows and new buttons wait for each other.

#include "GameTest.h"

#include "core/EventMgr.h"
#include "core/PageHold.h"
#include "core/ZoneConfigMgr.h"
#include "state/BiddingTaskDataHandler.h"
#include "state/ResidentAdDataHandler.h"
#include "ui/BottomButtonBar.h"
#include "ui/DynamicBubbleVessel.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/PraiseAndProfitStateMgr.h"
#include "ui/RightBottomButtonMgr.h"
#include "ui/TopBar.h"

namespace {

// Plays the launched game through its singletons and checks that lessons, windows and button
// effects on the main page don't run into each other. Tests queue actions at MainPageOccupyMgr or
// tap buttons, let time pass with Run, and look at what has happened by then. A PageHold, a
// full-screen lock or an open list keeps queued actions back. The waiting times are part of what
// is tested, so changing one can make a check meaningless.
class MainPage : public GameTest {};

TEST_F(MainPage, WhatWaitsForThePageComesInItsOrder)
{
    std::string order;
    auto wait = [&](MainPageOccupyActionType type, char sign, bool isDelayed = false) {
        MainPageOccupyMgr::instance->AddActionToQueue(type, [&order, sign] { order += sign; }, isDelayed);
    };
    PageHold first(GameUI::instance->GetNode()), second(GameUI::instance->GetNode());
    // Queued first, but expected last: the order of coming isn't the order of running.
    wait(MainPageOccupyActionType::Tutorial, 't', true);
    wait(MainPageOccupyActionType::NoOccupy, 'n');
    wait(MainPageOccupyActionType::UnlockRightBottomBtnEffect, 'b');
    Run(1);
    first.Release();
    Run(1);
    EXPECT_EQ(order, "") << "who holds the page twice lets go twice";

    // During a hot sell only the NoOccupy action may run, and not at once: it comes between .4 and
    // .6 s after the page is free. The other two wait for the sale to end.
    isInHotSell = true;
    second.Release();
    Run(.4);
    EXPECT_EQ(order, "");
    Run(.2);
    EXPECT_EQ(order, "n");
    // The flag goes first, so that whoever hears the event already reads the new state.
    isInHotSell = false;
    EventMgr::hotSellStateChange.Raise(false);
    Run(.2);
    EXPECT_EQ(order, "nbt");

    // An action that takes the page stops the others.
    PageHold taken;
    // The hold is stored outside the action and so outlasts it. "T" has to wait until it is
    // released, although the action itself has long returned.
    MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::UnlockRightBottomBtnEffect, [&] {
        taken = PageHold(GameUI::instance->GetNode());
    });
    wait(MainPageOccupyActionType::Tutorial, 'T');
    Run(1);
    EXPECT_EQ(order, "nbt");
    taken.Release();
    Run(1);
    EXPECT_EQ(order, "nbtT");
}

TEST_F(MainPage, NothingBeginsBeforeTheLastShowHasEnded)
{
    bool isTaught = false;
    Prop first = GameUI::instance->LockFullScreen(), second = GameUI::instance->LockFullScreen();
    MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::Tutorial, [&] { isTaught = true; });
    // Gives back one lock of two. The second still swallows the tap and keeps the lesson waiting.
    first = {};
    Run(2);
    Tap(TopBar::instance->GetEvaluationBtn());
    Run(1);
    EXPECT_FALSE(WindowMgr::instance->GetFront());
    EXPECT_FALSE(isTaught);
    Run(10);                                            // a forgotten lock ends by itself
    EXPECT_TRUE(isTaught);
    Tap(TopBar::instance->GetEvaluationBtn());
    Run(1);
    EXPECT_TRUE(WindowMgr::instance->GetFront());
}

TEST_F(MainPage, ANewGuestWaitsForWhatThePlayerIsLookingAt)
{
    const char *rating = "EvaluationSystemWindow", *guest = "UnlockNewGuestWindow";
    const Node& arrow = *GameUI::instance->page.FindBelow("canUpgradeBubble");
    auto moveUp = [&] {
        // Tries a limited number of times, so a window that never opens fails the test instead of
        // hanging it.
        for (int i = 0; i < 50 && !WindowMgr::instance->Find(rating); i++)
            TapAt(arrow.ToWorld({18, -10}));            // the arrow sticks out of the badge
        Run(.5);
        Tap(*GetAnswers(rating).at(0));
    };
    Give(ItemId::Exp, 110);
    GamePlayDataHandler::instance->file.record.mascotTotalSuccGenerateGuestNum = 60;
    Run(8);
    moveUp();
    Run(3);                                             // the badge has landed, and the coins are on their way
    moveUp();
    Run(2);
    EXPECT_FALSE(WindowMgr::instance->Find(guest)) << "over the show of the next rating";
    for (int guests = 0; guests < 2; guests++) {
        Run(4);
        // Stops the test here if the window is missing, since the next line uses it. Closing the
        // first window makes room for the second guest.
        ASSERT_TRUE(WindowMgr::instance->Find(guest)) << guests;
        WindowMgr::instance->Find(guest)->CloseWindow();
    }
}

TEST_F(MainPage, ANewGuestIsMetOnceWheneverThePlayerLeaves)
{
    Give(ItemId::Exp, 110);
    GamePlayDataHandler::instance->file.record.mascotTotalSuccGenerateGuestNum = 60;
    ASSERT_TRUE(EvaluationSystemDataHandler::instance->TryUpgradeLevelOfEvaluationSystem());
    // The window isn't closed before the second restart, so having been shown once is enough for
    // the guest to count as met.
    for (bool isMet : {false, true}) {
        Restart();
        EXPECT_EQ(WindowMgr::instance->Find("UnlockNewGuestWindow") != nullptr, !isMet);
    }
}

// Lists over the park aren't windows, but a lesson that begins under them would move the park away all the same.
TEST_F(MainPage, LessonsWaitForTheListsOverThePark)
{
    for (Button* opens : {&BottomButtonBar::instance->GetQuickUpgradeBtnForTutorial(),
                          &PraiseAndProfitStateMgr::instance->GetButton()}) {
        // The queued action refers to this variable, so it has to run before the pass ends. The
        // last check makes sure of that.
        bool isTaught = false;
        opens->click.Raise();
        Run(1);
        MainPageOccupyMgr::instance->AddActionToQueue(MainPageOccupyActionType::Tutorial, [&] { isTaught = true; });
        Run(2);
        EXPECT_FALSE(isTaught);
        // Closes the list, which lets the lesson begin and leaves the page free for the next
        // button.
        app->input.typed.Raise(Input::Escape);
        Run(1);
        EXPECT_TRUE(isTaught);
    }
}

TEST_F(MainPage, RoundButtonsTakeTapsWithAllOfTheirWords)
{
    ResidentAdDataHandler::instance->ProcessWatchAdSucc();
    BiddingTaskDataHandler::instance->SignUp(BiddingTaskDataHandler::instance->GetThreeConfigs()[0].biddingConfig->id);
    DynamicBubbleVessel::instance->Get(DynamicBubbleType::AirplaneBubble).SetProAndNeedNum(5, 5);
    DynamicBubbleVessel::instance->SetBubbleOutView(DynamicBubbleType::AirplaneBubble, false, false);
    Run(2);
    for (auto [name, words] : {std::pair("deal", "pill"), {"residentAd", "pill"}, {"deer", "label"}}) {
        const Node& node = *GameUI::instance->page.FindBelow(name)->FindBelow(words);
        // Aims near the edge of the words, where a button sized for its picture alone would miss:
        // with a height of 50 it is 20 from the middle, 5 inside the edge.
        Vec2 foot = node.ToWorld(node.GetRectangle().Middle() - Vec2{0, .4f * node.GetSize().y});
        Touchable* hit = app->input.FindWidget(app->camera.WorldToCanvas(foot));
        // Asks for a hit first, because two null pointers would also be equal.
        EXPECT_TRUE(hit && hit == node.GetParent()->Get<Button>()) << name;
    }
}

// The button of the book also comes without a lesson.
TEST_F(MainPage, TheBookComesWithTheSculptureGarden)
{
    const Node& book = RightBottomButtonMgr::instance->GetBtnByType(RightBottomButtonType::IllustratedBook)->GetNode();
    Give(ItemId::Exp, 300);
    Give(ItemId::Coin, 9e7);
    // Experience and coins alone must not bring the button, even after a long wait. Only unlocking
    // the zones does.
    Run(20);
    EXPECT_FALSE(book.IsOn());
    for (const ZoneConfig& zone : ZoneConfigMgr::instance->GetAllConfigs())
        ZoneDataHandler::instance->TryUnlockZone(zone.id);
    Run(20);
    EXPECT_TRUE(book.IsOn());
}

}
