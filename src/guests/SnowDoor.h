#pragma once

#include "engine/Component.h"

class ParkObject;

// The low door between changing room and snow: it opens for approaching guests, and shuts a second after the last one.
class SnowDoor final : public Component
{
public:
    SnowDoor();

private:
    void Swing();

    ParkObject &left, &right;
    float open = 0;                                     // seconds until it shuts
};
