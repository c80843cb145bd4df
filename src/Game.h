#pragma once

#include "engine/App.h"
#include "kit/AudioMgr.h"
#include "state/GameState.h"
#include "state/Outside.h"

#include <optional>
#include <string>
#include <vector>

struct GameOptions
{
    std::string assets = {}, data = {};                 // folders
    std::optional<LanguageEnum> language = {};          // instead of the player's
    bool knowsTheGame = false;                          // a new player is spared story and tutorials
    bool debugs = false;                                // with the debug panel, but never in a release
};

// Puts the game together. Besides main.cpp, this is the only place that knows every part of the source: how the game
// starts, and in which order the park's managers are set up, is read here from top to bottom.
class Game : public Owner
{
public:
    Game(App& app, const GameOptions& options);
    ~Game() override;

    // Reads tables, texts and map. Throws when one is missing or damaged: otherwise the park would lose saved progress.
    static void ReadAssets(const std::string& assets);

private:
    Routine Start();
    Routine BringWhatWaited();
    Routine MeetServices();
    Routine TellStory();
    void BuildInitScene(Node& root);
    void BuildGameScene(Node& root);

    App& app;
    GameOptions options;
    std::vector<Mishap> mishaps;                        // told as soon as there is a screen for it
    GameState state;
    AudioMgr audio;
};
