#pragma once

#include "engine/Geometry.h"
#include "engine/Owner.h"

#include <fstream>
#include <set>
#include <string>
#include <vector>

class Sound;

// A log of all that moves and sounds, frame by frame, for work without a screen or loudspeaker, or with exact numbers.
// Each line begins with the time in the script, in seconds:
//
//     2.500 frame 16.7 1.2                             milliseconds since the last frame, and of work in this one
//     2.500 camera 3.1 -14.2 11.25                     the middle of the view, and its width in units
//     2.500 coin#1203 2.2 -13.1 301.4 655.0            in the world, and on a screen 750 wide, from the top left
//     2.500 figure 60001#81 2.2 -13.1 guest_front walk1 left 1.0 1 13100
//                                                      the skeleton, what it plays, where it looks, alpha, layer, order
//     2.500 sound coin-pop                             a sound that is asked for in this frame
class MotionLog
{
public:
    MotionLog(const std::string& file, Sound& sound);   // throws when it can't be written

    void Watch(const std::string& name) { names.insert(name); }     // all nodes of this name, or all "figures"
    void Follow(Vec2 pixels);                           // the figure that is nearest to a place

    void Frame(double now, double seconds, double work);

private:
    std::ofstream file;
    std::set<std::string> names;
    std::set<int> ids;
    std::vector<std::string> sounds;
    Owner keeper;
};
