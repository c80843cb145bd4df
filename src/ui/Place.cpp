#include "ui/Place.h"

#include <map>

Node& Put(Node& parent, Vec2 at, Vec2 size, const std::string& name)
{
    Node& node = parent.AddChild(name);
    node.anchorMin = node.anchorMax = {0, 1};
    node.position = {at.x, -at.y};
    node.size = size;
    return node;
}

Image& PutImage(Node& parent, const std::string& picture, Vec2 at, float scale)
{
    Node& node = Put(parent, at, {}, picture);
    node.scale = {scale, scale};
    return node.Add<Image>("ui/" + picture);
}

Image& PutPlate(Node& parent, const std::string& picture, Vec2 corner, Vec2 size)
{
    return Put(parent, corner + size / 2, size, picture).Add<Image>("ui/" + picture);
}

Image& PutIcon(Node& parent, const std::string& icon, Vec2 at, float size)
{
    bool own = icon.starts_with("coins") || icon.starts_with("gems");
    return PutImage(parent, own ? icon : "icon_" + icon, at, size / 64);
}

Text& PutText(Node& parent, const std::string& text, Vec2 at, float width, TextStyle style)
{
    Node& node = Put(parent, at, {width, 0}, "text");
    node.pivot.x = style.align == Align::Left ? 0 : style.align == Align::Right ? 1 : .5f;
    return node.Add<Text>(text, style);
}

Colour DarkOf(const std::string& tone)
{
    static const std::map<std::string, uint32_t> Dark = {
        {"green", 0x2c7a36}, {"blue", 0x215ba8}, {"yellow", 0xa85f12}, {"red", 0xa3303d}, {"grey", 0x6d7a95}, {"violet", 0x4c3399}};
    auto found = Dark.find(tone);
    return found == Dark.end() ? Tone::Ink : Colour::Hex(found->second);
}

TextStyle OnColour(float size, const std::string& tone, Align align, int lines)
{
    return {.size = size, .colour = Tone::White, .outline = DarkOf(tone), .align = align, .lines = lines};
}
