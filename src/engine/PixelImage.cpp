/*
 * Keeps an editable copy of a drawing and hands it to Art while drawing, if it changed or has no
 * page.
 */
#include "engine/PixelImage.h"

#include "engine/Art.h"

PixelImage::PixelImage(const std::string& drawing)
{
    pixels = Art::instance->Copy(drawing, picture);
}

PixelImage::~PixelImage()
{
    if (Art::instance)
        Art::instance->Remove(picture);
}

void PixelImage::Draw(DrawList& list, const Transform& world, float alpha)
{
    if (std::exchange(changed, false) || picture.page < 0)
        Art::instance->Put(picture, pixels);
    // The drawing's y points down, so it is flipped.
    list.Add(picture, world * Transform{1, 0, 0, -1, 0, 0}, Colour().WithAlpha(alpha));
}
