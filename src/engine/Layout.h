#pragma once

#include "engine/Arranger.h"
#include "engine/Geometry.h"

// Places the children of its node one after another and sizes the node around them. Hidden children take no room, and a
// child that changes its height moves the rest. Once the layout is removed or off, the children stay where they are.
class Layout final : public Arranger
{
public:
    enum Direction { Down, Right, Grid };

    struct Options
    {
        Direction direction = Down;
        Vec2 space;                                     // between children
        float left = 0, top = 0, right = 0, bottom = 0; // around the children
        int columns = 1;                                // of a grid, whose children must all have the same size
        bool centres = false;                           // centres the last row of a grid if it isn't full
        bool fits = true;                               // the node takes the size that its children need
        bool widens = false;                            // children take the whole width
    };

    explicit Layout(Options options) : options(options) {}

    Options options;
    bool works = true;

    void Arrange() override;                            // nested layouts first
};
