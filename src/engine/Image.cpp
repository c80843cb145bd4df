/*
 * Shows a picture, or a plain rectangle, on a node. Set chooses the picture, and Draw asks
 * GetReady which one can be shown and PlaceOf where it goes, then draws it stretched, as a ring or
 * as a cut piece. Nodes have y up and drawings y down, so boxes are flipped on the way between
 * them, swapping min and max.
 */
#include "engine/Image.h"

#include "engine/Art.h"
#include "engine/Node.h"

#include <cmath>

Image::Image(const std::string& name, const Colour& colour)
    : colour(colour)
{
    Set(name);
}

void Image::Set(const std::string& newName)
{
    PictureRef found = Art::instance->Get(newName);
    if (!found && !newName.empty())
        return;
    name = newName;
    // Only a picture with pixels becomes the old one. If B and then C are set before B is ready, A
    // goes on showing.
    if (picture && picture->page >= 0)
        old = picture;
    picture = std::move(found);
    if (!picture)
        old = nullptr;
}

const Picture* Image::GetReady()
{
    // The result may still lack pixels if there is no old picture, and is null if there is no
    // picture at all.
    if (picture && picture->page >= 0)
        old = nullptr;
    return old ? old.get() : picture.get();
}

// Where a picture is drawn, in the drawing's coordinates
Box Image::PlaceOf(const Picture& shown) const
{
    Box own = GetNode().GetRectangle();
    if (own.Size().x <= 0 || own.Size().y <= 0)
        return shown.area;
    Box room{{own.min.x / unit, -own.max.y / unit}, {own.max.x / unit, -own.min.y / unit}};
    if (shown.stretches)
        return room;
    // As large as fits, in the middle; the area keeps its place inside the frame.
    Vec2 frame = shown.frame.Size(), size = room.Size();
    // The tighter direction decides: a frame of 100 by 50 in a room of 200 by 200 gets k = 2, and
    // 50 stay free above and below.
    float k = std::min(size.x / frame.x, size.y / frame.y);
    Vec2 corner = room.Middle() - frame * k / 2;
    return {corner + (shown.area.min - shown.frame.min) * k, corner + (shown.area.max - shown.frame.min) * k};
}

Box Image::GetSeen()
{
    if (!picture)
        return GetNode().GetRectangle();
    // Measures the newly set picture, even while the old one is still drawn.
    Box place = PlaceOf(*picture);
    return {{place.min.x * unit, -place.max.y * unit}, {place.max.x * unit, -place.min.y * unit}};
}

// The part of a box that the fill shows, with y running down
Box Image::Filled(Box box) const
{
    // With y down, Up keeps the max edge: 0..10 at amount 0.3 becomes 7..10. Whole and Ring leave
    // the box as it is.
    Vec2 size = box.Size() * amount;
    switch (fill) {
    case Fill::Right: box.max.x = box.min.x + size.x; break;
    case Fill::Left: box.min.x = box.max.x - size.x; break;
    case Fill::Up: box.min.y = box.max.y - size.y; break;
    case Fill::Down: box.max.y = box.min.y + size.y; break;
    default: break;
    }
    return box;
}

void Image::Draw(DrawList& list, const Transform& world, float alpha)
{
    Colour tint = colour.WithAlpha(colour.a * alpha);
    if (tint.a <= 0 || amount <= 0)
        return;
    Vec2 size = GetNode().GetSize();
    const Picture* ready = GetReady();
    list.SetShining(shines);
    if (!ready) {
        if (!name.empty() || size.x <= 0)
            return;
        // All corners use the same white texel, so the tint alone gives the colour.
        Box b = GetNode().GetRectangle();
        Vec2 white = Atlas::WhiteTexel;
        list.AddQuad(Atlas::White, {{{world * b.min, white, tint}, {world * Vec2{b.max.x, b.min.y}, white, tint},
                                     {world * b.max, white, tint}, {world * Vec2{b.min.x, b.max.y}, white, tint}}});
        return;
    }

    Transform place = world * Transform{unit, 0, 0, -unit, 0, 0};           // from the drawing's coordinates
    Box to = PlaceOf(*ready);
    if (!list.IsInView(place, to))
        return;

    if (ready->stretches && size.x > 0 && size.y > 0) {
        // The fill shortens the target instead of cutting the picture. At 10 wide and 30 high, low
        // is 10 and the bar shrinks to 10 by 10 around its middle line.
        Box filled = Filled(to);
        if (float low = (filled.Size().y - filled.Size().x) / 2; fill == Fill::Right && low > 0)     // a short one stays round
            filled = {filled.min + Vec2{0, low}, filled.max - Vec2{0, low}};
        list.AddStretched(*ready, filled, place, tint);
        return;
    }
    if (fill == Fill::Ring) {
        DrawRing(list, *ready, to, place, tint);
        return;
    }
    // Part counts from below and this box from above, so the lowest quarter, 0..0.25, becomes
    // 0.75..1. The same fractions then cut picture and target, which keeps the picture from being
    // squeezed.
    Box from = Filled({{part.min.x, 1 - part.max.y}, {part.max.x, 1 - part.min.y}});
    Vec2 all = to.Size();
    Box piece{to.min + all * from.min, to.min + all * from.max};
    list.AddPiece(*ready, from, piece, place, tint);
}

// Eight wedges around the middle, the last one cut where the fill ends.
void Image::DrawRing(DrawList& list, const Picture& ready, const Box& to, const Transform& place, const Colour& tint)
{
    auto edge = [](float turn) {                        // a point on the square's edge, clockwise from the top
        float angle = turn * 2 * Pi, x = std::sin(angle), y = -std::cos(angle);
        // Pushes the point out until its larger coordinate is half a side: turn 0 gives (0.5, 0),
        // turn 1/8 the corner (1, 0). Steps of an eighth therefore never cut across a corner.
        float k = .5f / std::max(std::abs(x), std::abs(y));
        return Vec2{.5f + x * k, .5f + y * k};
    };
    auto corner = [&](Vec2 p) {
        return DrawList::Corner{place * (to.min + to.Size() * p), ready.texels.min + ready.texels.Size() * p, tint};
    };
    // An amount of 0.3 draws three wedges, the third from 0.25 to 0.3. Each is a quad with the
    // middle used twice, which makes a triangle.
    for (int i = 0; i < 8 && amount * 8 > float(i); i++) {
        Vec2 a = edge(float(i) / 8), b = edge(std::min(amount, float(i + 1) / 8));
        auto middle = corner({.5f, .5f});
        list.AddQuad(ready.page, {middle, corner(a), corner(b), middle});
    }
}
