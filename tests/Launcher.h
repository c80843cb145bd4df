#pragma once

#include "DataFolder.h"
#include "Game.h"
#include "Offscreen.h"

#include <memory>

// The real game, which can be left and launched again. Its clock is driven by hand.
class Launcher : protected DataFolder
{
protected:
    void Launch(bool knowsTheGame = false)
    {
        app = std::make_unique<App>(Offscreen());
        game = std::make_unique<Game>(
            *app, GameOptions{.assets = GameAssets, .data = folder, .language = LanguageEnum::en, .knowsTheGame = knowsTheGame});
    }

    void Leave()                                        // saves, as closing the window does
    {
        if (app)
            app->quitting.Raise();
        game.reset();
        app.reset();
    }

    std::unique_ptr<App> app;
    std::unique_ptr<Game> game;
};
