#pragma once

#include "park/LiveSprite.h"

#include <string>
#include <vector>

struct ParticleStyle;

// When a part of an object shows. Look 0 is the locked one. An unlocked object may be open or shut, as gates are, or
// look different at odd and even levels.
enum class Shown { Always, Locked, Unlocked, Open, Shut, OddLevel, EvenLevel };

// One of the parts that an object is made of, back to front: a figure, particles, a sign or a picture. If none is given,
// it is the picture with the object's own name.
struct PartLook
{
    std::string picture = {};                           // "*" stands for the look: "table_*", "food_burger_*#top"
    Shown shown = Shown::Always;
    Vec2 at = {};                                       // from the foot of the object
    std::vector<float> rise = {};                       // height by look, where it differs
    Motion motion = Motion::Still;
    bool isRare = false;                                // only some looks have it
    int order = 0;                                      // added to the order of the object
    bool isFlat = false;                                // lies on the ground, under everybody

    struct Somebody
    {
        std::string skeleton;
        std::vector<std::string> skins;                 // by look, or one for all
        std::string animation;
        bool isUneven = false;                          // neighbours play it at slightly different speeds
    } figure = {};
    const ParticleStyle* particles = nullptr;
    float letters = 0;                                  // height of the text on a sign
    bool isStand = false;                               // the game chooses what stands here: a sculpture
};

// The parts of an object, by its name on the map. Null when it is a single picture, "<name>_<look>" or "<name>".
const std::vector<PartLook>* FindPartLooks(const std::string& object);
