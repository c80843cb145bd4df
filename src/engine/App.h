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
    bool offscreen = false;                             // no window; frames of fixed length as fast as they go
    std::optional<double> seconds = {};                 // of game time, then an orderly end
    std::string shot = {};                              // file for the last frame
    std::string script = {};                            // file with taps to play
    std::string log = {};                               // file for what moves and sounds
};

// The engine in one piece, around one clock. Frames go round until Quit or StartAgain.
class App
{
public:
    static inline App* instance = nullptr;

    explicit App(const AppOptions& options);
    ~App();

    bool Run();                                         // true: what ran is to begin anew, in the same window
    void Quit() { quits = true; }
    void StartAgain() { quits = startsAgain = true; }
    void QuitAfter(float seconds);
    bool IsOffscreen() const { return options.offscreen; }      // as asked for, or for want of a display

    Signal<> quitting;                                  // the orderly end: the place to save
    std::function<void(const std::string& key)> open;   // what "open" in a script does

    // Draws the present frame with all its pictures, off screen too; true when the file could be written.
    bool Shoot(const std::string& file);
    const DrawList& Paint();                            // only the list
    Display* GetDisplay() const { return display.get(); }

    Clock clock;
    Camera camera;
    std::unique_ptr<MotionLog> log;                     // if asked for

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
    Scene scene;                                        // goes first, while all that it uses is still there
    Input input;

private:
    DrawList list;
    std::unique_ptr<Script> script;
    Owner keeper;
    float shownScale = 0;                               // pixels for a unit of the interface, as pictures are made
    double resized = 0;                                 // when the window last got another size
    double played = 0;                                  // seconds of game time, in all runs
    bool quits = false, startsAgain = false;
};
