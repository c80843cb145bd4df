#include "engine/App.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Painter.h"

#include <SDL_timer.h>

#include <algorithm>
#include <atomic>
#include <cmath>
#include <csignal>

namespace {

std::atomic<bool> isToldToEnd = false;

// Ctrl+C, a system shutdown and a closed terminal end the game in an orderly way, just as closing its window does.
void EndOnSignals()
{
    isToldToEnd = false;
    for (int signal : {SIGINT, SIGTERM, SIGHUP})
        if (std::signal(signal, [](int) { isToldToEnd = true; }) == SIG_IGN)
            std::signal(signal, SIG_IGN);               // was ignored before, as under nohup: leave it so
}

// Frames are shown evenly, but the time measured between them varies by a millisecond or two, which would make movement
// jitter. So a step takes as long as usual and makes up for the difference bit by bit; a dropped frame counts at once.
class EvenSteps
{
public:
    double After(double passed)
    {
        behind += passed;
        bool isUsual = std::abs(passed - usual) < .3 * usual;
        usual += .05 * (std::min(passed, Clock::LongestFrame) - usual);
        double step = isUsual ? usual + .1 * (behind - usual) : behind;
        behind -= step;
        return step;
    }

private:
    double usual = Clock::FrameSeconds, behind = 0;
};

}

App::App(const AppOptions& options)
    : camera(Display::PartOf({float(options.width), float(options.height)}).Size()), options(options), art(options.assets + "/art"),
      figures(clock, options.assets + "/motion"), sound(options.assets + "/sound"), scene(clock), input(clock, camera)
{
    instance = this;
    std::signal(SIGPIPE, SIG_IGN);                      // whatever reads our output may be gone
    std::signal(SIGXFSZ, SIG_IGN);                      // a save over the file-size limit fails with a message
    font.Load(options.fonts + "/latin.ttf", options.fonts + "/chinese.ttc");
    if (!options.script.empty())
        script = std::make_unique<Script>(*this, options.script);
    if (!options.log.empty())
        log = std::make_unique<MotionLog>(options.log, sound);
    if (options.offscreen)
        return;
    if (!OpenDisplay(false) || display->IsOffscreen()) {
        PlayWithoutDisplay();
        return;
    }
    display->SetIcon(options.icon);
    sound.Open();
}

App::~App()
{
    sound.Close();
    instance = nullptr;
}

void App::PlayWithoutDisplay()
{
    options.offscreen = true;
    options.seconds = options.seconds.value_or(60);
    if (options.shot.empty())
        options.shot = "park.png";
    Notice("There is no display here: the park plays off screen for " + NumberText(*options.seconds)
        + " seconds and leaves " + options.shot + ".");
}

bool App::OpenDisplay(bool offscreen)
{
    if (!display)
        display = Display::Open(options.title, options.width, options.height, offscreen);
    if (display)
        FitToWindow();
    return display != nullptr;
}

// Drawings and letters are made for the size of the window, and again once that has changed a lot and settled: while the
// window's edge is dragged, the old ones are stretched.
void App::FitToWindow()
{
    Vec2 pixels = display->GetPixels();
    if (pixels.x <= 0 || pixels.y <= 0)                 // on some systems a minimised window has no size
        return;
    if (pixels != camera.GetPixels()) {
        camera.SetPixels(pixels);
        resized = clock.Now();
    }
    float scale = pixels.x / Camera::CanvasWidth;
    bool isFirst = shownScale == 0;
    if (!isFirst && (std::abs(scale / shownScale - 1) < .1f || clock.Now() < resized + .3))
        return;
    if (!isFirst)
        display->GetAtlas().Renew();
    shownScale = scale;
    art.Show(display->GetAtlas(), scale);
    font.Show(display->GetAtlas(), scale);
}

void App::QuitAfter(float seconds)
{
    clock.After(keeper, seconds, [this] { Quit(); });
}

bool App::Run()
{
    quits = startsAgain = false;
    auto seconds = [] { return double(SDL_GetPerformanceCounter()) / double(SDL_GetPerformanceFrequency()); };
    double last = seconds(), due = last;
    EvenSteps steps;
    const double begin = clock.Now() - played;          // not always 0: a scene may have run ahead before it is shown
    EndOnSignals();
    while (!quits && !isToldToEnd) {
        double start = seconds(), passed = options.offscreen ? Clock::FrameSeconds : steps.After(start - last);
        last = start;
        if (script)
            Guarded("the script", [&] { script->Frame(clock.Now() - begin); });
        if (!options.offscreen) {
            if (!display->ReadEvents(input))
                Quit();
            FitToWindow();
        }
        clock.Frame(passed);
        bool draws = !options.offscreen && display->IsSeen();
        if (draws)
            Guarded("drawing", [&] { display->Submit(Paint()); });
        if (log)
            log->Frame(clock.Now() - begin, passed, seconds() - start);
        if (draws)
            display->Present();
        if (!options.offscreen) {                       // where the display doesn't set the pace, pauses do
            double frame = display->GetShortestFrame();
            due = std::max(due, start - frame) + frame;
            if (double rest = due - seconds(); rest > 0)
                SDL_Delay(Uint32(rest * 1000));
        }
        if (options.seconds && clock.Now() - begin >= *options.seconds)
            Quit();
    }
    played = clock.Now() - begin;
    if (!options.shot.empty() && !startsAgain)
        Shoot(options.shot);
    quitting.Raise();
    return startsAgain;
}

const DrawList& App::Paint()
{
    art.Update();
    list.Begin(camera.GetView(), camera.GetPixels());
    Painter::Paint(scene.GetRoot(), list);
    list.Sort();
    return list;
}

bool App::Shoot(const std::string& file)
{
    if (!OpenDisplay(true))
        return false;
    Paint();                                            // requests drawings that show for the first time
    art.Finish();
    display->Submit(Paint());
    bool written = display->Save(file);
    display->Present();
    return written;
}
