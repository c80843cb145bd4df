#pragma once

#include "engine/App.h"

#include <SDL_filesystem.h>

#include <string>

// For tests that play the real game, without a screen.

inline const std::string GameAssets = "assets";

inline AppOptions Offscreen()
{
    char* base = SDL_GetBasePath();
    AppOptions options{.assets = GameAssets, .fonts = std::string(base) + "fonts", .offscreen = true};
    SDL_free(base);
    return options;
}
