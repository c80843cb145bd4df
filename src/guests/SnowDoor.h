#pragma once

#include "engine/Component.h"

class ParkObject;

// The low door between changing room and snow: it opens for whoever comes, and shuts a second after the last one.
class SnowDoor final : public Component
{
public:
    SnowDoor();

private:
    void Swing();

    ParkObject &left, &right;
    float open = 0;                                     // for so many seconds more
};
