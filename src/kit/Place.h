#pragma once

#include "engine/Image.h"
#include "engine/Node.h"
#include "engine/Text.h"

#include <functional>
#include <string>

enum class PropertyIdEnum : int;

// Puts things onto a plate. Points are measured from the upper left corner of the parent, y down, as on a drawing
// board; the middle of each thing lies at its point.

Node& Put(Node& parent, Vec2 at, Vec2 size = {}, const std::string& name = "");
Node& Cover(Node& parent, const std::string& name);     // covers all of the parent, whatever its size

// A drawing of the interface. PutImage keeps its size and puts its own (0, 0) at the point; PutPlate stretches it.
Image& PutImage(Node& parent, const std::string& drawing, Vec2 at, float scale = 1);
Image& PutPlate(Node& parent, const std::string& drawing, Vec2 corner, Vec2 size);

// Any kind of picture: "coin" is an icon, "park/tent_1" a drawing, as large as fits, and "head/60004" the head of a guest.
Node& PutPicture(Node& parent, const std::string& picture, Vec2 at, float size = 64);
std::string PictureFor(const std::string& address);     // for an address key, such as "Texture/Device/vending_3"
std::string PictureOfItem(int itemId);
std::string PictureOfProperty(PropertyIdEnum property);
// Stands a picture on a point: as large as fits above it, with at most `floor` below it.
Node& Stand(Node& parent, const std::string& picture, Vec2 foot, Vec2 room, float floor = 1000);
Node& PutHead(Node& parent, const std::string& guest, Vec2 at, float size = 84, const std::string& plate = "well");

// Changes a drawing whose name ends in a season, such as "window_Christmas", to that of another season.
void SetStyle(Image& image, const std::string& style);

// Text in the house colours. `at` is the middle of its line; for left- and right-aligned text, the end at which it is
// aligned. `width` is the room it has before it shrinks; 0: no limit.
Text& PutText(Node& parent, const std::string& text, Vec2 at, float width = 0, TextStyle style = {});

// A node in the park to put all this on, drawn over what stands there. Points are measured from its (0, 0), y down.
Node& PutInPark(Node& parent, Vec2 at, const std::string& name, int order = 0);

void Empty(Node& node);                                 // removes all its children

// Long screens have round corners, and a bar of the phone at the bottom: parts at the edges keep this far away from them.
float GetTopGap();
float GetBottomGap();
void FitToScreen(Node& node, std::function<void()> fit);         // calls `fit` now, and whenever the screen changes size
void FillLongScreen(Node& pictures);                    // for pictures as high as most screens: they grow on longer ones

// Colours of the interface. The dark ones can be read on every light plate.
namespace Tone
{
    inline constexpr Colour White{};
    inline constexpr Colour Ink = Colour::Hex(0x3d4275);
    inline constexpr Colour Heading = Colour::Hex(0x7a5a44);
    inline constexpr Colour Body = Colour::Hex(0x6f5b46);
    inline constexpr Colour Soft = Colour::Hex(0x746250);
    inline constexpr Colour Price = Colour::Hex(0x73624a);
    inline constexpr Colour Lack = Colour::Hex(0xab422e);
    inline constexpr Colour Good = Colour::Hex(0x316c29);
    inline constexpr Colour Gold = Colour::Hex(0xffc531);
    inline constexpr Colour GoldEdge = Colour::Hex(0x7a4a1a);
    inline constexpr Colour Locked = Colour::Hex(0xc1ae9d);
    inline constexpr Colour Veil = Colour::Hex(0x262a5a, .65f);
}

// Dark text on cream or white.
TextStyle Plain(float size, const Colour& colour = Tone::Body, Align align = Align::Centre, int lines = 1);

// White text on colour, with an outline in the colour's own dark tone.
TextStyle OnColour(float size, const std::string& tone = "ink", Align align = Align::Centre, int lines = 1);
std::string Tinted(const std::string& text, const Colour& colour);         // for a part of a text
Colour DarkOf(const std::string& tone);                 // of green, blue, yellow, red, grey, violet; otherwise ink
