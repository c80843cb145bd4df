// What the player changes in the settings takes effect once he has confirmed it.

#include "CloudService.h"
#include "GameTest.h"
#include "WaitFor.h"

#include "engine/TextField.h"
#include "state/Outside.h"

namespace {

class Settings : public GameTest {};

TEST_F(Settings, AnotherLanguageStartsTheGameAgain)
{
    int starts = 0;
    Outside::startAgain = [&] { starts++; };
    // Declines first and agrees second. The check at the top of the second round therefore also
    // proves that declining changed nothing.
    for (size_t answer : {0, 1}) {
        EXPECT_EQ(UserDataHandler::instance->GetCurLanguage(), LanguageEnum::en) << "only asked";
        ASSERT_TRUE(Open<WindowBase>("LanguageSettingWindow"));
        std::vector<Button*> languages = WindowMgr::instance->GetFront()->GetNode().GetAllBelow<Button>();
        // The language is found by its written name. Buttons without a text are passed over, hence
        // the test for null.
        for (Button* language : languages)
            if (Text* name = language->GetNode().GetBelow<Text>(); name && name->Get() == "繁體中文")
                Tap(*language);
        Run(1);
        Tap(*GetAnswers("LanguageChangeWindow").at(answer));
        Run(1);
    }
    EXPECT_EQ(starts, 1);
    EXPECT_EQ(UserDataHandler::instance->GetCurLanguage(), LanguageEnum::tc);
}

TEST_F(Settings, StartingOverLeavesNothing)
{
    // Makes sure that there is a saved file, or its absence at the end would prove nothing.
    MainDataHandler::instance->SaveNow();
    ASSERT_TRUE(Files::Exists("Storage/svr"));
    int starts = 0;
    Outside::startAgain = [&] { starts++; };
    ASSERT_TRUE(Open<WindowBase>("MainSettingWindow"));
    const Node& button = FindButton("MainSettingWindow", "Common_StartOver")->GetNode();
    // A point 30 left of and 15 below the upper right corner of the button, where the confirming
    // button will appear.
    Vec2 corner = app->camera.WorldToCanvas(button.ToWorld(button.GetRectangle().max - Vec2{30, 15}));
    // Finger 1 stays down for the whole series, while finger 0 does the tapping.
    app->input.Press(1, {2, 640});                      // the other hand rests on the edge of the screen
    for (int taps = 0; taps < 6; taps++) {              // the button that confirms comes under the finger
        app->input.Press(0, app->camera.CanvasToPixels(corner));
        Run(taps % 2 ? .04 : .44);                      // slow taps, too
        app->input.Release(0, app->camera.CanvasToPixels(corner));
        Run(.5);
    }
    // Six taps on the same spot may open the question but must not answer it.
    EXPECT_EQ(starts, 0);
    Run(.5);
    Tap(*GetAnswers("GameDataResetConfirmWindow").at(0));
    Run(3);
    EXPECT_TRUE(Files::Exists("Storage/svr")) << "thought better of it";

    ASSERT_TRUE(Open<WindowBase>("GameDataResetConfirmWindow"));
    Tap(*GetAnswers("GameDataResetConfirmWindow").at(1));
    // Leaving the game is a moment at which progress could be written again, so it comes before
    // the look at the file.
    app->quitting.Raise();
    EXPECT_FALSE(Files::Exists("Storage/svr"));
    EXPECT_EQ(starts, 1);
}

TEST_F(Settings, ALetterIsSentOnceAndKeptUntilItArrives)
{
    CloudService cloud;
    // Opens the window and hands out its text field. It is used twice, as the first window is
    // closed with Escape and the second must bring the draft back.
    auto open = [this]() -> TextField& { return *Open<WindowBase>("CustomerServiceWindow")->GetNode().GetBelow<TextField>(); };
    open().Set("More snow, please");
    app->input.typed.Raise(Input::Escape);
    Run(1);
    TextField& letter = open();
    Button& send = *GetAnswers("CustomerServiceWindow").at(1);
    // The text is checked at the start of each round, so the rounds after Failing and Refusing
    // prove that the letter was kept. The last mood is Late, where an answer does arrive and the
    // field is empty afterwards.
    for (auto mood : {CloudService::Failing, CloudService::Refusing, CloudService::Late}) {
        EXPECT_EQ(letter.Get(), "More snow, please");
        cloud.mood = mood;
        TapQuickly(send, 3);
        // Waits until a touch at the place of the button finds the button again, with nothing
        // lying over it.
        WaitFor([&] { return app->input.FindWidget(app->camera.PixelsToCanvas(PixelsOf(send))) == &send; });
        Run(.5);                                        // until the finger has rested
    }
    EXPECT_EQ(letter.Get(), "");
    // Nine taps in three rounds make three requests, one for each round.
    EXPECT_EQ(cloud.Asked("report_err").size(), 3);
}

}
