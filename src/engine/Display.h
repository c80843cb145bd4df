#pragma once

#include "engine/Atlas.h"
#include "engine/DrawList.h"
#include "engine/Input.h"

#include <memory>
#include <string>

struct SDL_Window;

// A window, or a hidden one off screen, with the atlas of its pictures.
class Display
{
public:
    // Returns none, and logs why, when nothing can be drawn here. Without a screen, a hidden window opens. A window that
    // is too large for the screen is made smaller.
    static std::unique_ptr<Display> Open(const std::string& title, int width, int height, bool offscreen);
    ~Display();

    // The part of a window that the game takes: all of it, or the middle of a wide one.
    static Box PartOf(Vec2 window);

    bool IsOffscreen() const { return offscreen; }
    bool IsSeen() const;                                // false while the window is minimised
    double GetShortestFrame() const;                    // in seconds, for pauses between frames; Present may wait, too
    Vec2 GetPixels() const { return part.Size(); }      // of the game's part of the window
    Atlas& GetAtlas() { return *atlas; }

    void SetIcon(const std::string& drawing);           // an SVG file, for title bars and lists of windows
    bool ReadEvents(Input& input);                      // false when the player closes the window

    void Submit(const DrawList& list);                  // hands all triangles to the graphics library
    void Present();
    bool Save(const std::string& file);                 // the submitted frame, as PNG; an empty name only reads it back

private:
    Display(SDL_Window* window, SDL_Renderer* renderer, bool offscreen);
    void FitToWindow();

    SDL_Window* window;
    SDL_Renderer* renderer;
    bool offscreen, waitsForScreen;
    Box part;                                           // the game's part of the window
    std::unique_ptr<Atlas> atlas;
};
