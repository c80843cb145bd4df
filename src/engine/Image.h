#pragma once

#include "engine/Visual.h"

#include <string>

enum class Fill { Whole, Right, Left, Up, Down, Ring };   // the direction in which it grows; a ring grows clockwise from the top

// A picture on a node. In a node with a size it fills that rectangle: stretched between its borders if the drawing has
// any, otherwise as large as fits. Without a size it stands at its own size with its own (0, 0) on the node. Without a
// name it is a plain rectangle of its colour.
class Image : public Visual
{
public:
    explicit Image(const std::string& name = "", const Colour& colour = {});

    // The old picture stays until the new one has pixels, or for good if there is no such drawing; an empty name clears it.
    void Set(const std::string& name);
    const std::string& GetName() const { return name; }
    const Picture* GetPicture() const { return picture.get(); }
    Box GetSeen() override;

    Colour colour;
    Fill fill = Fill::Whole;
    float amount = 1;                                   // of the fill, 0 to 1
    Box part{{0, 0}, {1, 1}};                           // the part that shows, from the lower left; for wipes
    bool shines = false;                                // adds its light instead of covering

    void Draw(DrawList& list, const Transform& world, float alpha) override;

protected:
    float unit = 1;                                     // size of a drawing's unit on the node

private:
    const Picture* GetReady();
    Box PlaceOf(const Picture& shown) const;
    Box Filled(Box box) const;
    void DrawRing(DrawList& list, const Picture& ready, const Box& to, const Transform& place, const Colour& tint);

    std::string name;
    PictureRef picture;
    PictureRef old;                                     // shown until the picture has its pixels
};

// The same for the park, where 100 units of a drawing are one of the world.
class Sprite : public Image
{
public:
    explicit Sprite(const std::string& name = "", const Colour& colour = {}) : Image(name, colour) { unit = DrawingUnit; }
};
