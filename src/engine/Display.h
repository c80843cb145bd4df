#pragma once

#include "engine/Atlas.h"
#include "engine/DrawList.h"
#include "engine/Input.h"

#include <memory>
#include <string>

struct SDL_Window;

// A window, or an unseen one off screen, with the pictures that it has taken over.
class Display
{
public:
    // None when nothing can be drawn here; one line says why. Where there is no screen an unseen one opens. The window
    // gets smaller where the screen has no room for it.
    static std::unique_ptr<Display> Open(const std::string& title, int width, int height, bool offscreen);
    ~Display();

    // Where the game stands in a window: all of it, or the middle of a wide one.
    static Box PartOf(Vec2 window);

    bool IsOffscreen() const { return offscreen; }
    bool IsSeen() const;                                // false while the window is minimised
    double GetShortestFrame() const;                    // in seconds; presenting waits for the screen where it can
    Vec2 GetPixels() const { return part.Size(); }      // of the game's part of the window
    Atlas& GetAtlas() { return *atlas; }

    void SetIcon(const std::string& drawing);           // an SVG file, for title bars and lists of windows
    bool ReadEvents(Input& input);                      // false when the player closes the window

    void Submit(const DrawList& list);                  // hands all triangles to the graphics library
    void Present();
    bool Save(const std::string& file);                 // as PNG what was submitted; an empty name only reads it

private:
    Display(SDL_Window* window, SDL_Renderer* renderer, bool offscreen);
    void FitToWindow();

    SDL_Window* window;
    SDL_Renderer* renderer;
    bool offscreen, waitsForScreen;
    Box part;                                           // of the window that the game takes
    std::unique_ptr<Atlas> atlas;
};
