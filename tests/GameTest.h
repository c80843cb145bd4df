/*
 * Brings up the whole game for a test and lets the test play it from outside. Input goes in as
 * presses at pixels, time as frames of .02 seconds, and results are read from the open windows and
 * the data handlers. Windows and animations need frames, so a test calls Run between an action and
 * the look at its outcome. State that lives in statics is put back when the test ends, because the
 * next test in the same process would inherit it.
 */
#pragma once

#include "Launcher.h"

#include "core/RemoteConfig.h"
#include "engine/Button.h"
#include "engine/Camera.h"
#include "engine/Random.h"
#include "platform/AdMgr.h"
#include "platform/TarvikSdkMgr.h"
#include "state/AnalysisMgr.h"
#include "state/EveryDayStorageDataHandler.h"
#include "state/HotSell.h"
#include "state/Outside.h"
#include "ui/GameUI.h"
#include "ui/WindowBase.h"

#include <gtest/gtest.h>

// The real game in its park, past the first tutorials, on a clock that is driven by hand.
class GameTest : public testing::Test, protected Launcher
{
protected:
    GameTest()
    {
        Random::Seed(1);                                // so that a failure can be repeated
        Launch(true);
        // The wait for the UI is limited to 200 frames, 4 seconds of game time, so that a failed
        // start can't hang the test.
        for (int i = 0; i < 200 && !GameUI::instance; i++)
            Run(.02);
        Run(1);
    }

    ~GameTest() override
    {
        // A sink set by a test may hold references to that test's locals, which are gone by now.
        AnalysisMgr::sink = [](auto&&...) {};
        Outside::startAgain = [] {};
        RemoteConfig::Set({});
        WallClock::Reset();
        TarvikSdkMgr::instance->GetBridge().advertsBreakOff = false;
        isInHotSell = false;
        game.reset();
        app.reset();
    }

    void Run(double seconds)
    {
        // A frame that is begun is run whole: Run(.05) takes three frames, .06 seconds.
        for (double left = seconds; left > 0; left -= .02)
            app->clock.Frame(.02);
    }

    void Restart()
    {
        Leave();
        Launch();
        Run(3);
    }

    void NextMorning()
    {
        // The stored date no longer matches today's, which passes for a new day without moving the
        // clock.
        EveryDayStorageDataHandler::instance->file.record.lastSaveYear--;
        Run(2);
    }

    void Tap(const Touchable& button) { TapPixels(PixelsOf(button)); }
    void TapAt(Vec2 world) { TapPixels(app->camera.CanvasToPixels(app->camera.WorldToCanvas(world))); }
    void TapPixels(Vec2 pixels)
    {
        app->input.Press(0, pixels);
        Run(.02);
        app->input.Release(0, pixels);
        Run(.02);
    }

    // Four times a second in one place, whatever comes under the finger
    void TapQuickly(const Touchable& button, int taps) { TapQuickly(PixelsOf(button), taps); }
    void TapQuickly(Vec2 pixels, int taps)
    {
        for (; taps > 0; taps--) {
            TapPixels(pixels);
            Run(.2);
        }
    }

    // The middle goes from the node to the world, the canvas and the screen. A tap there reaches
    // whatever lies on top, not necessarily this button.
    Vec2 PixelsOf(const Touchable& button) const
    {
        const Node& node = button.GetNode();
        return app->camera.CanvasToPixels(app->camera.WorldToCanvas(node.ToWorld(node.GetRectangle().Middle())));
    }

    template <class T>
    T* Open(const std::string& key, double seconds = .6)
    {
        // The result is null if no such window is open after that time, or if it isn't a T.
        WindowMgr::instance->ShowAsync(key);
        Run(seconds);
        return dynamic_cast<T*>(WindowMgr::instance->Find(key));
    }

    static Button* FindButton(const char* window, const char* text)           // by the key of its text
    {
        if (WindowBase* page = WindowMgr::instance->Find(window))
            for (Button* button : page->GetNode().GetAllBelow<Button>())
                if (auto* caption = button->GetNode().GetBelow<Text>(); caption && caption->Get() == GetText(text))
                    return button;
        return nullptr;
    }

    // A window's last row of buttons
    static std::vector<Button*> GetAnswers(const char* window)
    {
        WindowBase* found = WindowMgr::instance->Find(window);
        // Empty without the window; an open one must have a node named buttons.
        return found ? found->GetNode().FindBelow("buttons")->GetAllBelow<Button>() : std::vector<Button*>();
    }

    // How many texts below a node read exactly like this
    static auto Count(const Node& below, const std::string& text)
    {
        return std::ranges::count(below.GetAllBelow<Text>(), text, &Text::Get);
    }

    static double Coins() { return ItemDataHandler::instance->GetOwnCoin().GetDoubleValue(); }
    static void Give(int item, double amount) { ItemDataHandler::instance->GainItem(item, amount); }
};
