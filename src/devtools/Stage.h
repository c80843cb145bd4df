#pragma once

#include "Game.h"

// The game in its finished state, for trying things out and for the benchmark. Everything is bought, the park is full of
// guests from the first picture on and stays so, and nothing opens by itself over it.
//
// It plays on records of its own, which go with it.
class Stage final : public Owner
{
public:
    Stage(App& app, GameOptions options);
    ~Stage() override;

    // As a save in the folder where files lie
    static void SaveFinishedPark(const std::string& assets);

private:
    std::string folder;
    std::optional<Game> game;
};
