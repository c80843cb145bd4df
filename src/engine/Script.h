#pragma once

#include "engine/Geometry.h"

#include <string>
#include <vector>

class App;

// Plays input from a text file, one line each, in seconds of game time; x and y on a screen 750 wide, from the top
// left. What follows a # is a remark.
//
//     1.5 tap 375 1240
//     2 drag 375 900 375 500 0.4
//     3 shot window.png
//     4 open UpgradeWindow
//     5 look 13 -19.5 11.25                            a place of the world, and how many units are seen across
class Script
{
public:
    Script(App& app, const std::string& file);          // throws when a line can't be understood

    void Frame(double now);

private:
    struct Step { double time; std::string what, text; Vec2 from, to; float seconds = 0; };

    App& app;
    std::vector<Step> steps;
    size_t next = 0;
    std::vector<Step> drags;
};
