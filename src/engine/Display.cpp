#include "engine/Display.h"

#include "engine/Device.h"
#include "engine/Log.h"

#include <SDL.h>
#include <SDL_image.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <cstring>

namespace {

constexpr int TitleBar = 40, Panel = 40;                // approximate heights
constexpr float Widest = .75f;                          // the game at its widest: width divided by height

// The size of a window's frame is known only once it is shown.
void KeepFrameOnScreen(SDL_Window* window, const SDL_Rect& room)
{
    SDL_PumpEvents();
    int width, height, left, top, above, below;
    if (SDL_GetWindowFlags(window) & SDL_WINDOW_MAXIMIZED
        || SDL_GetWindowBordersSize(window, &above, nullptr, &below, nullptr) != 0)
        return;
    SDL_GetWindowSize(window, &width, &height);
    SDL_GetWindowPosition(window, &left, &top);
    int highest = room.h - above - below;
    if (height > highest)
        SDL_SetWindowSize(window, width, height = highest);
    if (top - above < room.y || top + height + below > room.y + room.h)
        SDL_SetWindowPosition(window, left, room.y + above + (highest - height) / 2);
}

}

std::unique_ptr<Display> Display::Open(const std::string& title, int width, int height, bool offscreen)
{
    if (offscreen)
        SDL_setenv("SDL_VIDEODRIVER", "offscreen", 1);
    SDL_setenv("SDL_VIDEO_X11_WMCLASS", title.c_str(), 0);              // the name in docks; by default the program's file name
    SDL_setenv("SDL_VIDEO_WAYLAND_SCALE_TO_DISPLAY", "0", 0);           // else newer SDL misjudges scaled screens
    bool hasSession = SDL_getenv("XDG_RUNTIME_DIR");    // without it, a library prints a complaint of its own
    SDL_setenv("XDG_RUNTIME_DIR", "/", 0);
    int failed = SDL_Init(SDL_INIT_VIDEO);
    if (!hasSession)
        unsetenv("XDG_RUNTIME_DIR");
    if (failed) {
        Notice(std::string("No display: ") + SDL_GetError() + ". The game goes on without pictures.");
        return nullptr;
    }
    const char* driver = SDL_GetCurrentVideoDriver();   // SDL silently falls back to one without a screen
    offscreen |= !strcmp(driver, "offscreen") || !strcmp(driver, "dummy");

    SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");         // otherwise off when the player has chosen a driver
    int left = SDL_WINDOWPOS_CENTERED, top = SDL_WINDOWPOS_CENTERED;
    SDL_Rect room;
    bool isPlaced = !offscreen && SDL_GetDisplayUsableBounds(0, &room) == 0;
    if (isPlaced) {
        if (!strcmp(driver, "wayland"))
            room.h -= Panel;                            // there, the bounds include panels
        float fit = std::min({1.f, float(room.w) / float(width), float(room.h - TitleBar) / float(height)});
        width = int(float(width) * fit);
        height = int(float(height) * fit);
        left = room.x + (room.w - width) / 2;           // centred on the whole screen, it might reach under a panel
        top = room.y + (room.h - height) / 2;
    }
    Uint32 flags = SDL_WINDOW_HIDDEN | (offscreen ? 0 : SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    SDL_Window* window = SDL_CreateWindow(title.c_str(), left, top, width, height, flags);
    SDL_Renderer* renderer = window ? SDL_CreateRenderer(window, -1, offscreen ? 0 : SDL_RENDERER_PRESENTVSYNC) : nullptr;
    if (!renderer) {
        Notice(std::string("Nothing can be drawn: ") + SDL_GetError() + ". The game goes on without pictures.");
        if (window)
            SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        return nullptr;
    }
    if (!offscreen)
        SDL_ShowWindow(window);                         // not before: the renderer may replace it by one that lies higher
    if (isPlaced)
        KeepFrameOnScreen(window, room);
    SDL_DisableScreenSaver();
    return std::unique_ptr<Display>(new Display(window, renderer, offscreen));
}

Display::Display(SDL_Window* window, SDL_Renderer* renderer, bool offscreen)
    : window(window), renderer(renderer), offscreen(offscreen)
{
    SDL_RendererInfo info;
    waitsForScreen = SDL_GetRendererInfo(renderer, &info) == 0 && info.flags & SDL_RENDERER_PRESENTVSYNC;
    FitToWindow();
    atlas = std::make_unique<Atlas>(renderer);
}

Display::~Display()
{
    atlas.reset();
    SDL_DestroyRenderer(renderer);
    SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

bool Display::IsSeen() const
{
    return !(SDL_GetWindowFlags(window) & (SDL_WINDOW_MINIMIZED | SDL_WINDOW_HIDDEN));
}

// A driver may promise to wait for the screen and not do so: then frames are only a little quicker than the screen.
double Display::GetShortestFrame() const
{
    if (!IsSeen())
        return .1;                                      // the park goes on, and the processor rests
    SDL_DisplayMode mode;
    bool isKnown = SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window), &mode) == 0 && mode.refresh_rate > 0;
    double frame = isKnown ? 1. / mode.refresh_rate : Clock::FrameSeconds;
    return waitsForScreen ? .8 * frame : frame;
}

void Display::SetIcon(const std::string& drawing)
{
    constexpr int Size = 128;
    SDL_RWops* source = SDL_RWFromFile(drawing.c_str(), "rb");
    if (!source)
        return;
    SDL_SetWindowIcon(window, Surface(IMG_LoadSizedSVG_RW(source, Size, Size)).get());
    SDL_RWclose(source);
}

Box Display::PartOf(Vec2 window)
{
    float width = std::min(window.x, std::floor(window.y * Widest)), left = std::floor((window.x - width) / 2);
    return {{left, 0}, {left + width, window.y}};
}

void Display::FitToWindow()
{
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(renderer, &width, &height);
    part = PartOf({float(width), float(height)});
    SDL_Rect pixels{int(part.min.x), 0, int(part.Size().x), height};
    SDL_RenderSetViewport(renderer, &pixels);
}

bool Display::ReadEvents(Input& input)
{
    int width, height;
    SDL_GetWindowSize(window, &width, &height);
    float density = height > 0 ? part.max.y / float(height) : 1;
    Vec2 whole = Vec2{float(width), float(height)} * density;
    auto mouse = [&](auto& at) { return Vec2{float(at.x), float(at.y)} * density - part.min; };
    auto finger = [&](SDL_TouchFingerEvent& at) { return Vec2{at.x, at.y} * whole - part.min; };
    auto isLeft = [](SDL_MouseButtonEvent& button) {    // touches are also reported as a mouse
        return button.button == SDL_BUTTON_LEFT && button.which != SDL_TOUCH_MOUSEID;
    };

    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        switch (event.type) {
        case SDL_QUIT: return false;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST)
                input.Leave();
            break;
        case SDL_MOUSEBUTTONDOWN: if (isLeft(event.button)) input.Press(0, mouse(event.button)); break;
        case SDL_MOUSEBUTTONUP: if (isLeft(event.button)) input.Release(0, mouse(event.button)); break;
        case SDL_MOUSEMOTION:
            if (event.motion.state & SDL_BUTTON_LMASK && event.motion.which != SDL_TOUCH_MOUSEID)
                input.Move(0, mouse(event.motion));
            break;
        case SDL_MOUSEWHEEL: {
            SDL_Point at;
            SDL_GetMouseState(&at.x, &at.y);
            input.Wheel(event.wheel.preciseY, mouse(at));
            break;
        }
        case SDL_TEXTINPUT: input.typed.Raise(event.text.text); break;
        case SDL_KEYDOWN: {
            SDL_Keycode key = event.key.keysym.sym;
            bool isV = key == SDLK_v || (key > 127 && event.key.keysym.scancode == SDL_SCANCODE_V);     // Greek has no v
            if (key == SDLK_BACKSPACE)
                input.typed.Raise(Input::Backspace);
            else if (key == SDLK_RETURN || key == SDLK_KP_ENTER)
                input.typed.Raise(Input::Enter);
            else if (key == SDLK_ESCAPE)
                input.typed.Raise(Input::Escape);
            else if (isV && event.key.keysym.mod & (KMOD_CTRL | KMOD_GUI)) {
                SDL_FlushEvent(SDL_TEXTINPUT);          // other alphabets also type their letter then
                input.typed.Raise(Device::GetCopiedText());
            }
            break;
        }
        case SDL_FINGERDOWN: input.Press(int(event.tfinger.fingerId) + 1, finger(event.tfinger)); break;
        case SDL_FINGERMOTION: input.Move(int(event.tfinger.fingerId) + 1, finger(event.tfinger)); break;
        case SDL_FINGERUP: input.Release(int(event.tfinger.fingerId) + 1, finger(event.tfinger)); break;
        }
    }
    FitToWindow();                                      // the window may have been resized
    return true;
}

void Display::Submit(const DrawList& list)
{
    SDL_SetRenderDrawColor(renderer, 0x3d, 0x42, 0x75, 255);            // the sides of a wide window
    SDL_RenderClear(renderer);
    SDL_SetRenderDrawColor(renderer, 0xe3, 0xef, 0xfc, 255);
    SDL_RenderFillRect(renderer, nullptr);
    list.Render(renderer, atlas->GetPages(), atlas->IsPlain());
}

// Off screen, presenting waits for nothing and frames would pile up: reading one pixel waits for the frame.
void Display::Present()
{
    if (offscreen) {
        Uint32 pixel;
        SDL_Rect corner{int(part.min.x), 0, 1, 1};
        SDL_RenderReadPixels(renderer, &corner, SDL_PIXELFORMAT_RGBA32, &pixel, 4);
    }
    SDL_RenderPresent(renderer);
}

bool Display::Save(const std::string& file)
{
    Vec2 size = GetPixels();
    Surface surface(SDL_CreateRGBSurfaceWithFormat(0, int(size.x), int(size.y), 24, SDL_PIXELFORMAT_RGB24));
    SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_RGB24, surface->pixels, surface->pitch);
    bool written = file.empty() || IMG_SavePNG(surface.get(), file.c_str()) == 0;
    if (!written)
        Notice("The picture " + file + " can't be written: " + SDL_GetError() + ". The game goes on.");
    return written;
}
