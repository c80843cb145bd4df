/*
 * Puts nodes, images, pictures and texts into a parent by points measured from its upper left
 * corner, with y counting down. The other putting functions here go through Put, which translates
 * to the engine's upward y. The rest clears a node, finds the gap at the top of long screens and
 * picks text colours.
 */
#include "ui/Place.h"

#include "core/FixScreenUtil.h"

#include <map>

Node& Put(Node& parent, Vec2 at, Vec2 size, const std::string& name)
{
    Node& node = parent.AddChild(name);
    node.anchorMin = node.anchorMax = {0, 1};
    // A point {100, 50} becomes position {100, -50} from the anchor at the corner.
    node.position = {at.x, -at.y};
    node.size = size;
    return node;
}

Image& PutImage(Node& parent, const std::string& drawing, Vec2 at, float scale)
{
    Node& node = Put(parent, at, {}, drawing);
    node.scale = {scale, scale};
    return node.Add<Image>("ui/" + drawing);
}

Image& PutPlate(Node& parent, const std::string& drawing, Vec2 corner, Vec2 size)
{
    return Put(parent, corner + size / 2, size, drawing).Add<Image>("ui/" + drawing);
}

Node& PutPicture(Node& parent, const std::string& picture, Vec2 at, float size)
{
    if (picture.starts_with("head/"))
        return PutHead(parent, picture.substr(5), at, size, "");
    // A bare name is a drawing of the ui folder, taken as an icon unless it is a heap; dividing by
    // 64 turns size into a scale, so 120 gives 1.875. With a slash it is a whole path.
    if (picture.find('/') == std::string::npos) {
        bool heap = picture.starts_with("coins") || picture.starts_with("gems");
        return PutImage(parent, heap ? picture : "icon_" + picture, at, size / 64).GetNode();
    }
    Node& node = Put(parent, at, {size, size}, picture);
    node.Add<Image>(picture);
    return node;
}

// The head may rise over its plate, the rest of the figure stays behind its lower edge.
Node& PutHead(Node& parent, const std::string& guest, Vec2 at, float size, const std::string& plate)
{
    Node& node = Put(parent, at, {size, size}, "head");
    if (!plate.empty())
        node.Add<Image>("ui/" + plate);
    float scale = size / 68;
    Node& window = Put(node, {size / 2, (size * .75f - 4) / 2}, {size + 8, size * 1.25f - 4});
    window.clips = true;
    // Puts the point 73 * scale above the figure's middle onto the middle of the plate.
    Node& figure = Put(window, {size / 2 + 4, size * .75f + 73 * scale}, {}, guest);
    figure.scale = {scale, scale};
    figure.Add<Image>("guest/" + guest + "_front");
    return node;
}

Text& PutText(Node& parent, const std::string& text, Vec2 at, float width, TextStyle style)
{
    Node& node = Put(parent, at, {width, 0}, "text");
    // The given point is the left end, the right end or the middle of the text, as it is aligned.
    node.pivot.x = style.align == Align::Left ? 0 : style.align == Align::Right ? 1 : .5f;
    return node.Add<Text>(text, style);
}

void Empty(Node& node)
{
    for (auto& child : node.GetChildren()) {
        child->SetOn(false);
        child->Destroy();
    }
}

float GetTopGap()
{
    return FixScreenUtil::IsLongScreen() ? FixScreenUtil::FIX_LONG_SCREEN_TOP_DIFF_HEIGHT : 0;
}

Colour DarkOf(const std::string& tone)
{
    static const std::map<std::string, uint32_t> Dark = {
        {"green", 0x2c7a36}, {"blue", 0x215ba8}, {"yellow", 0xa85f12}, {"red", 0xa3303d}, {"grey", 0x6d7a95}, {"violet", 0x4c3399}};
    auto found = Dark.find(tone);
    // An unknown tone gets Ink rather than an error.
    return found == Dark.end() ? Tone::Ink : Colour::Hex(found->second);
}

TextStyle OnColour(float size, const std::string& tone, Align align, int lines)
{
    return {.size = size, .colour = Tone::White, .outline = DarkOf(tone), .align = align, .lines = lines};
}
