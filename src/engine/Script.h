#pragma once

#include "engine/Geometry.h"

#include <string>
#include <vector>

class App;

// Plays input from a text file. Each line begins with its time, in seconds of game time; x and y are on a screen 750
// wide, from the top left. Text after a # is a comment.
//
//     1.5 tap 375 1240
//     2 drag 375 900 375 500 0.4
//     3 shot window.png
//     4 open UpgradeWindow
//     5 look 13 -19.5 11.25                            a place in the world, and the width of the view in units
//     6 wheel 375 600 -1.5                             notches; away from the player zooms in
//     7 pinch 375 600 100 300 0.4                      two fingers, side by side, from one distance to another
//     8 watch coin                                     the motion log has all nodes of this name from here on;
//                                                      "figures" has all figures and what they play
//     9 follow 375 600                                 the same for the figure nearest to a place
class Script
{
public:
    Script(App& app, const std::string& file);          // throws when a line can't be understood

    void Frame(double now);

private:
    struct Step { double time; std::string what, text; Vec2 from, to; float seconds = 0; };
    struct Drag { double begin; int finger; Vec2 from, to; float seconds; };

    void Play(const Step& step);
    void Begin(const Drag& drag);

    App& app;
    std::vector<Step> steps;
    size_t next = 0;
    std::vector<Drag> drags;
};
