#pragma once

#include "engine/Geometry.h"

#include <memory>

constexpr float DrawingUnit = .01f;                     // size of a drawing's unit in the world; in the interface it is 1

// A drawing, or a group of one, on a page of the atlas. Made and kept by Art; its pixels may arrive a little later.
// Coordinates are those of the drawing: y down, (0, 0) is the point that is placed.
struct Picture
{
    Box frame;                                          // all of the drawing
    Box area;                                           // the part that has pixels
    float left = 0, top = 0, right = 0, bottom = 0;     // borders that keep their size when it is stretched
    bool stretches = false;

    int page = -1;                                      // none until the pixels are there
    Box texels;                                         // 0..1 on the page

    Vec2 Size() const { return frame.Size(); }
};

// Hold it as long as the picture shows: pixels that nobody holds make room for others.
using PictureRef = std::shared_ptr<const Picture>;
