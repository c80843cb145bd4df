#pragma once

#include "engine/Image.h"
#include "engine/Node.h"
#include "engine/Text.h"

#include <functional>
#include <string>

enum class PropertyIdEnum : int;

// Putting things onto a plate. Points count from the upper left corner of the parent, y down, as on a drawing board;
// what is put there has its middle at the point.

Node& Put(Node& parent, Vec2 at, Vec2 size = {}, const std::string& name = "");
Node& Cover(Node& parent, const std::string& name);     // all of it, whatever size it has

// A drawing of the interface at its own size and its own (0, 0), or stretched over a size.
Image& PutImage(Node& parent, const std::string& drawing, Vec2 at, float scale = 1);
Image& PutPlate(Node& parent, const std::string& drawing, Vec2 corner, Vec2 size);

// Whatever a picture can be: "coin" is an icon, "park/tent_1" any drawing, as large as fits, and "head/60004" the head
// of a guest.
Node& PutPicture(Node& parent, const std::string& picture, Vec2 at, float size = 64);
std::string PictureFor(const std::string& address);     // for an address key, as "Texture/Device/vending_3"
std::string PictureOfItem(int itemId);
std::string PictureOfProperty(PropertyIdEnum property);
// As large as fits above the point, with at most `floor` below it.
Node& Stand(Node& parent, const std::string& picture, Vec2 foot, Vec2 room, float floor = 1000);
Node& PutHead(Node& parent, const std::string& guest, Vec2 at, float size = 84, const std::string& plate = "well");

// Drawings that end in the name of a season, as "window_Christmas", change to another one.
void SetStyle(Image& image, const std::string& style);

// Text in the house colours. `at` is the middle of its line; left and right aligned text begins and ends there. `width`
// is the room it has before it shrinks.
Text& PutText(Node& parent, const std::string& text, Vec2 at, float width = 0, TextStyle style = {});

// A place for all this in the park, over what stands there. What is put there counts from its (0, 0), y down.
Node& PutInPark(Node& parent, Vec2 at, const std::string& name, int order = 0);

void Empty(Node& node);                                 // of all its children

// Long screens have round corners, and a bar of the phone at the bottom: what stands there keeps so far away from them.
float GetTopGap();
float GetBottomGap();
void FitToScreen(Node& node, std::function<void()> fit);         // now, and whenever the window changes its shape
void FillLongScreen(Node& pictures);                    // which are as high as most screens, and grow for longer ones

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
Colour DarkOf(const std::string& tone);                 // of green, blue, yellow, red, grey, violet; else ink
