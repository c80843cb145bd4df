#pragma once

#include "engine/Art.h"
#include "engine/Camera.h"
#include "engine/Clock.h"
#include "engine/Display.h"
#include "engine/Figure.h"
#include "engine/Font.h"
#include "engine/Input.h"
#include "engine/MotionLog.h"
#include "engine/Scene.h"
#include "engine/Script.h"
#include "engine/Sound.h"

#include <memory>
#include <optional>
#include <string>

struct AppOptions
{
    std::string title = {};
    std::string icon = {};                              // a drawing for the window
    std::string assets = {}, fonts = {};                // folders
    int width = 750, height = 1334;
    bool offscreen = false;                             // no window; frames of fixed length, as fast as possible
    std::optional<double> seconds = {};                 // of game time, after which the game quits
    std::string shot = {};                              // file for the last frame
    std::string script = {};                            // file with taps to play
    std::string log = {};                               // file for the log of movements and sounds
};

// The whole engine, around one clock. Frames run until Quit or StartAgain.
class App
{
public:
    static inline App* instance = nullptr;

    explicit App(const AppOptions& options);
    ~App();

    bool Run();                                         // true: start the game again, in the same window
    void Quit() { quits = true; }
    void StartAgain() { quits = startsAgain = true; }
    void QuitAfter(float seconds);
    bool IsOffscreen() const { return options.offscreen; }      // on request, or because there is no display

    Signal<> quitting;                                  // at every orderly end: the place to save
    std::function<void(const std::string& key)> open;   // what "open" in a script does

    // Draws the current frame with all its pictures, off screen too, and saves it; false when that fails.
    bool Shoot(const std::string& file);
    const DrawList& Paint();                            // makes only the draw list
    Display* GetDisplay() const { return display.get(); }

    Clock clock;
    Camera camera;
    std::unique_ptr<MotionLog> log;                     // none unless asked for

private:
    void PlayWithoutDisplay();
    bool OpenDisplay(bool offscreen);
    void FitToWindow();

    AppOptions options;
    Art art;
    Font font;
    Figures figures;
    Sound sound;
    std::unique_ptr<Display> display;

public:
    Scene scene;                                        // destroyed before the members above, which it uses
    Input input;

private:
    DrawList list;
    std::unique_ptr<Script> script;
    Owner keeper;
    float shownScale = 0;                               // pixels per canvas unit, for which pictures were last made
    double resized = 0;                                 // when the window last changed its size
    double played = 0;                                  // seconds of game time, in all runs
    bool quits = false, startsAgain = false;
};
