#pragma once

#include "engine/Atlas.h"
#include "engine/Picture.h"
#include "engine/Visual.h"

#include <string>

// A copy of a drawing whose pixels can be read and changed, for what is rubbed away under a finger. It has one pixel for
// each unit of the drawing and stands at its own size, with its own (0, 0) on the node.
class PixelImage final : public Visual
{
public:
    explicit PixelImage(const std::string& drawing);
    ~PixelImage() override;

    Pixels& GetPixels() { return pixels; }              // from the upper left; none if there is no such drawing
    void Apply() { changed = true; }                    // shows the changed pixels

    // The pixel at a point of the node; it may lie outside the drawing.
    Vec2 ToPixel(Vec2 local) const { return Vec2{local.x, -local.y} - picture.area.min; }

    void Draw(DrawList& list, const Transform& world, float alpha) override;

private:
    Pixels pixels;
    Picture picture;
    bool changed = true;
};
