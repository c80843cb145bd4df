#pragma once

#include "Game.h"

// The game in its finished state, for trying things out and for the benchmark. Everything is bought, the park is full of
// guests from the first picture on and stays so, and nothing opens by itself over it.
//
// It has saves of its own, which are deleted at its end.
class Stage final : public Owner
{
public:
    Stage(App& app, GameOptions options);
    ~Stage() override;

    // Writes the finished park as a save into the folder of Files.
    static void SaveFinishedPark(const std::string& assets);

private:
    std::string folder;
    std::optional<Game> game;
};
