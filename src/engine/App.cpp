#include "engine/App.h"

#include "engine/Log.h"
#include "engine/Painter.h"

#include <SDL.h>
#include <SDL_image.h>

#include <cstring>

App::App(const AppOptions& options)
    : camera({float(options.width), float(options.height)}), scene(clock), input(clock, camera), options(options), art(options.assets + "/art"),
      figures(clock, options.assets + "/motion"), sound(options.assets + "/sound")
{
    instance = this;
    font.Load(options.fonts + "/latin.ttf", options.fonts + "/chinese.ttc");
    if (!options.script.empty())
        script = std::make_unique<Script>(*this, options.script);
    if (!options.offscreen && !OpenWindow())
        this->options.offscreen = true;
    if (!this->options.offscreen)
        sound.Open();
}

App::~App()
{
    sound.Close();
    atlas.reset();
    if (renderer)
        SDL_DestroyRenderer(renderer);
    if (window)
        SDL_DestroyWindow(window);
    SDL_Quit();
    instance = nullptr;
}

// Also for pictures off screen: the first shot opens a window that nobody sees.
bool App::OpenWindow()
{
    if (renderer)
        return true;
    if (options.offscreen)
        SDL_setenv("SDL_VIDEODRIVER", "offscreen", 1);
    if (SDL_Init(SDL_INIT_VIDEO) != 0) {
        Notice(std::string("No display: ") + SDL_GetError() + ". The game goes on without pictures.");
        return false;
    }
    const char* driver = SDL_GetCurrentVideoDriver();
    if (!options.offscreen && (!strcmp(driver, "offscreen") || !strcmp(driver, "dummy"))) {
        // Without a display this driver is chosen silently.
        Notice("There is no display here: the park plays off screen for a minute and leaves park.png.");
        options.offscreen = true;
        if (!options.seconds)
            options.seconds = 60;
        if (options.shot.empty())
            options.shot = "park.png";
    }
    SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengl,opengles2,metal,direct3d11");
    SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");         // off as soon as a driver is asked for
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    Uint32 flags = options.offscreen ? SDL_WINDOW_HIDDEN : SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI;
    window = SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, options.width, options.height, flags);
    renderer = window ? SDL_CreateRenderer(window, -1, 0) : nullptr;
    if (!renderer) {
        Notice(std::string("Nothing can be drawn: ") + SDL_GetError() + ". The game goes on without pictures.");
        return false;
    }
    SDL_DisableScreenSaver();
    int width, height;
    SDL_GetRendererOutputSize(renderer, &width, &height);
    camera.SetPixels({float(width), float(height)});
    atlas = std::make_unique<Atlas>(renderer);
    float scale = float(width) / Camera::CanvasWidth;
    art.Show(*atlas, scale);
    font.Show(*atlas, scale);
    return true;
}

void App::QuitAfter(float seconds)
{
    clock.After(keeper, seconds, [this] { Quit(); });
}

void App::Run()
{
    Uint64 last = SDL_GetPerformanceCounter();
    while (!quits) {
        if (script)
            script->Frame(clock.Now());
        if (options.offscreen) {
            clock.Frame();
        } else {
            ReadEvents();
            Uint64 now = SDL_GetPerformanceCounter();
            clock.Frame(double(now - last) / double(SDL_GetPerformanceFrequency()));
            last = now;
            Show();
            double used = double(SDL_GetPerformanceCounter() - now) / double(SDL_GetPerformanceFrequency());
            if (used < Clock::FrameSeconds)
                SDL_Delay(Uint32((Clock::FrameSeconds - used) * 1000));
        }
        if (options.seconds && clock.Now() >= *options.seconds)
            Quit();
    }
    if (!options.shot.empty())
        Shoot(options.shot);
    quitting.Raise();
}

void App::ReadEvents()
{
    SDL_Event event;
    float density = 1;
    int width, height;
    SDL_GetWindowSize(window, &width, &height);
    if (width > 0)
        density = camera.GetPixels().x / float(width);
    auto place = [&](auto& e) { return Vec2{float(e.x), float(e.y)} * density; };
    auto touch = [&](auto& e) { return Vec2{e.x, e.y} * camera.GetPixels(); };
    while (SDL_PollEvent(&event)) {
        switch (event.type) {
        case SDL_QUIT: Quit(); break;
        case SDL_MOUSEBUTTONDOWN:
            if (event.button.button == SDL_BUTTON_LEFT && event.button.which != SDL_TOUCH_MOUSEID)
                input.Press(0, place(event.button));
            break;
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT && event.button.which != SDL_TOUCH_MOUSEID)
                input.Release(0, place(event.button));
            break;
        case SDL_MOUSEMOTION:
            if (event.motion.state & SDL_BUTTON_LMASK && event.motion.which != SDL_TOUCH_MOUSEID)
                input.Move(0, place(event.motion));
            break;
        case SDL_MOUSEWHEEL: {
            int x, y;
            SDL_GetMouseState(&x, &y);
            input.Wheel(event.wheel.preciseY, Vec2{float(x), float(y)} * density);
            break;
        }
        case SDL_FINGERDOWN: input.Press(int(event.tfinger.fingerId) + 1, touch(event.tfinger)); break;
        case SDL_FINGERMOTION: input.Move(int(event.tfinger.fingerId) + 1, touch(event.tfinger)); break;
        case SDL_FINGERUP: input.Release(int(event.tfinger.fingerId) + 1, touch(event.tfinger)); break;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
                SDL_GetRendererOutputSize(renderer, &width, &height);
                camera.SetPixels({float(width), float(height)});
            }
            break;
        }
    }
}

const DrawList& App::Paint()
{
    art.Update();
    list.Begin(camera.GetView(), camera.GetPixels());
    Painter::Paint(scene.GetRoot(), list);
    Painter::Paint(scene.GetLasting(), list);
    list.Sort();
    return list;
}

void App::Show()
{
    Paint();
    SDL_SetRenderDrawColor(renderer, 0xe3, 0xef, 0xfc, 255);
    SDL_RenderClear(renderer);
    list.Render(renderer, atlas->GetPages());
    SDL_RenderPresent(renderer);
}

bool App::Shoot(const std::string& file)
{
    if (!OpenWindow())
        return false;
    Paint();                                            // asks for what is seen for the first time
    art.Finish();
    Paint();
    SDL_SetRenderDrawColor(renderer, 0xe3, 0xef, 0xfc, 255);
    SDL_RenderClear(renderer);
    list.Render(renderer, atlas->GetPages());
    Vec2 size = camera.GetPixels();
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, int(size.x), int(size.y), 24, SDL_PIXELFORMAT_RGB24);
    SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_RGB24, surface->pixels, surface->pitch);
    SDL_RenderPresent(renderer);
    bool written = IMG_SavePNG(surface, file.c_str()) == 0;
    SDL_FreeSurface(surface);
    if (!written)
        Notice("The picture " + file + " can't be written: " + SDL_GetError() + ". The game goes on.");
    return written;
}
