/*
 * Turns points measured from a parent's upper left corner, y down, into nodes whose own positions
 * run y up. Pictures, plates, heads and texts all go through Put, where that turn is made; code
 * that moves such a node afterwards has to count y upwards. A picture's name is first resolved to
 * a drawing, the frame that Art knows for it then decides the scale, and the scale decides which
 * pixels are asked for. Art, Camera and Clock are reached through shared instances, which must
 * exist before the functions that use them are called.
 */
#include "kit/Place.h"

#include "core/FixScreenUtil.h"
#include "core/ItemConfigMgr.h"
#include "core/Layers.h"
#include "core/Names.h"
#include "core/ParkIds.h"
#include "core/Pictures.h"
#include "core/Seasons.h"
#include "engine/Art.h"
#include "engine/Camera.h"
#include "engine/Clock.h"

#include <algorithm>
#include <cmath>
#include <map>
#include <utility>

Node& Put(Node& parent, Vec2 at, Vec2 size, const std::string& name)
{
    Node& node = parent.AddChild(name);
    node.anchorMin = node.anchorMax = {0, 1};
    node.position = {at.x, -at.y};
    node.size = size;
    return node;
}

// The anchors lie in opposite corners of the parent, so the node follows when the parent changes
// size.
Node& Cover(Node& parent, const std::string& name)
{
    Node& node = parent.AddChild(name);
    node.anchorMin = {0, 0};
    node.anchorMax = {1, 1};
    return node;
}

// At this scale, 100 units of the interface take up one unit of the parent. `at` is used as it is,
// without the turn of y that Put makes.
Node& PutInPark(Node& parent, Vec2 at, const std::string& name, int order)
{
    Node& node = parent.AddChild(name);
    node.position = at;
    node.scale = {.01f, .01f};
    node.sorting = On(Layer::GameSceneTop, order);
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
    // Put wants the middle, so half the size is added: corner (10, 20) with size (100, 40) gives
    // (60, 40).
    return Put(parent, corner + size / 2, size, drawing).Add<Image>("ui/" + drawing);
}

namespace {

bool IsIcon(const std::string& picture)
{
    return picture.find('/') == std::string::npos;
}

// "coin" becomes "ui/icon_coin", "coins_2" becomes "ui/coins_2", and a name with a slash stays as
// it is. Heaps have no slash, so the callers still size them as icons.
std::string DrawingOf(const std::string& picture)
{
    bool isHeap = picture.starts_with("coins") || picture.starts_with("gems");
    return !IsIcon(picture) ? picture : (isHeap ? "ui/" : "ui/icon_") + picture;
}

// A drawing has the pixels for its own size: much larger it would be blurred, much smaller its lines would break up.
// Then it gets pixels for the size at which it is shown.
std::string Sharp(const std::string& drawing, float scale)
{
    constexpr float Step = 5;
    bool isNear = scale > .7f && scale < 1.2f;
    // Rounds up to steps of 5 percent, so nearly equal sizes share one set of pixels and none gets
    // fewer than it needs: .52 gives "~55".
    return isNear ? drawing : drawing + "~" + std::to_string(int(std::ceil(scale * 100 / Step) * Step));
}

// Callers divide by the longer side, so an empty frame is replaced by the common icon size.
Vec2 FrameOf(const std::string& drawing)
{
    Vec2 size = Art::instance->GetFrame(drawing).Size();
    return size == Vec2() ? Vec2{64, 64} : size;
}

}

// Takes off the prefix that DrawingOf puts back. With its slash left in, the name would no longer
// count as an icon and would be sized as a drawing.
std::string PictureFor(const std::string& address)
{
    constexpr std::string_view Icon = "ui/icon_";
    std::string drawing = Pictures::Find(address);
    return drawing.starts_with(Icon) ? drawing.substr(Icon.size()) : drawing;
}

std::string PictureOfItem(int itemId)
{
    const ItemConfig* item = ItemConfigMgr::instance->GetItemConfigById(itemId);
    return item ? PictureFor(PathConfig::itemImageLoadPath + item->img) : "";
}

std::string PictureOfProperty(PropertyIdEnum property)
{
    return PictureFor(PathConfig::PropertyIconImageLoadPath + ("icon_" + GetPropertyIconName(property)));
}

Node& PutPicture(Node& parent, const std::string& picture, Vec2 at, float size)
{
    if (picture.starts_with("head/"))
        return PutHead(parent, picture.substr(5), at, size, "");
    std::string drawing = DrawingOf(picture);
    Node& node = Put(parent, at, {}, picture);
    if (IsIcon(picture)) {                              // icons have a common size, and (0, 0) in the middle
        Vec2 frame = FrameOf(drawing);
        // Icons up to 76 on their longer side are scaled by size alone; larger ones are held to
        // that limit. At size 64, a frame of 95 gets .8 and is shown 76 long.
        float scale = size / 64 * std::min(1.f, 76 / std::max(frame.x, frame.y));
        node.scale = {scale, scale};
        node.Add<Image>(Sharp(drawing, scale));
    } else {
        Vec2 frame = FrameOf(drawing);
        if (drawing.starts_with("park/"))               // a piggy bank stays smaller than a stall, and its outline as fine
            size = std::min(size, std::max(frame.x, frame.y) * .85f);
        node.size = {size, size};
        node.Add<Image>(Sharp(drawing, size / std::max(frame.x, frame.y)));
    }
    return node;
}

Node& Stand(Node& parent, const std::string& picture, Vec2 foot, Vec2 room, float floor)
{
    std::string drawing = DrawingOf(picture);
    Node& node = Put(parent, foot, {}, picture);
    Box frame = Art::instance->GetFrame(drawing);
    if (frame.Size() == Vec2())
        return node;
    if (IsIcon(picture))                                // icons have their (0, 0) in the middle
        floor = 0;
    // The first limit keeps the part above the foot within the room, the second the whole height
    // within room and floor together, which still holds after the picture is raised below. An icon
    // reaching from -32 to 32, in a room 128 high, gets min(4, 2) = 2.
    float high = std::min(room.y / -frame.min.y, (room.y + floor) / frame.Size().y);
    float scale = std::min({high, room.x / frame.Size().x, IsIcon(picture) ? 2.2f : 1.9f});     // outlines stay fine
    node.scale = {scale, scale};
    // Raises what would hang deeper than `floor`; position runs y up, so adding lifts. The icon
    // above, at scale 2 and floor 0, goes up by 64 and ends exactly on the foot.
    node.position.y += std::max(0.f, frame.max.y * scale - floor);
    if (float aside = frame.Middle().x; std::abs(aside) > frame.Size().x * .2f)
        node.position.x -= aside * scale;               // centres a drawing that has its (0, 0) at one end, such as a belt
    node.Add<Image>(Sharp(drawing, scale));
    return node;
}

// Only the drawings of the head, with nothing cut off: caps rise above the plate, and plaits hang over it.
Node& PutHead(Node& parent, const std::string& guest, Vec2 at, float size, const std::string& plate)
{
    Node& node = Put(parent, at, {size, size}, "head");
    if (!plate.empty())
        node.Add<Image>("ui/" + plate);
    constexpr float Middle = 80;                        // of the head, above the guest's feet
    float scale = size / 68;
    // The figure's (0, 0) is at its feet, so it is put below the middle of the node to bring the
    // head there: at size 68 the feet are at y = 34 + 80 = 114.
    Node& figure = Put(node, {size / 2, size / 2 + Middle * scale}, {}, guest);
    figure.scale = {scale, scale};
    // From back to front, so the order matters. Parts that this guest has no drawing for are left
    // out.
    for (const char* part : {"hair_back", "face", "eyes", "mouth", "hair", "head"})
        if (std::string drawing = "guest/" + guest + "_front#" + part; Art::instance->Has(drawing))
            Put(figure, {}).Add<Image>(Sharp(drawing, scale));
    return node;
}

void SetStyle(Image& image, const std::string& style)
{
    const std::string& name = image.GetName();
    // For "window_Christmas" this is 7, just behind the underscore. Without an underscore, npos +
    // 1 wraps to 0 and the whole name is tested. A name that doesn't end in a season is left
    // alone.
    size_t season = name.rfind('_') + 1;
    if (FromName<DisplayStyleEnum>(name.substr(season)))
        image.Set(name.substr(0, season) + style);
}

Text& PutText(Node& parent, const std::string& text, Vec2 at, float width, TextStyle style)
{
    Node& node = Put(parent, at, {width, 0}, "text");
    // The pivot decides which end of the line stays at the point when the width differs.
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

float GetBottomGap()
{
    return FixScreenUtil::IsLongScreen() ? FixScreenUtil::FIX_LONG_SCREEN_BOTTOM_DIFF_HEIGHT : 0;
}

// `fit` runs once before it is moved into the listener, which then compares canvas sizes and calls
// it only after a change. Whatever `fit` refers to has to live as long as that listener.
void FitToScreen(Node& node, std::function<void()> fit)
{
    fit();
    Clock::instance->layout.Add(node, [fit = std::move(fit), before = Camera::instance->GetCanvasSize()](float) mutable {
        Vec2 size = Camera::instance->GetCanvasSize();
        if (std::exchange(before, size) != size)
            fit();
    });
}

void FillLongScreen(Node& pictures)
{
    constexpr float Height = 1760;                      // of the drawings
    FitToScreen(pictures, [&pictures] {
        // Never shrinks: a canvas 2112 high gives 1.2, one of 1600 stays at 1.
        float scale = std::max(1.f, Camera::instance->GetCanvasSize().y / Height);
        pictures.scale = {scale, scale};
    });
}

// Tones not in the table, "ink" among them, fall back to Tone::Ink, so OnColour can take any name.
Colour DarkOf(const std::string& tone)
{
    static const std::map<std::string, uint32_t> Dark = {
        {"green", 0x2c7a36}, {"blue", 0x215ba8}, {"yellow", 0xa85f12},
        {"red", 0xa3303d}, {"grey", 0x66728c}, {"violet", 0x4c3399}};
    auto found = Dark.find(tone);
    return found == Dark.end() ? Tone::Ink : Colour::Hex(found->second);
}

// Expects channels from 0 to 1, each becoming two hex digits: .5 gives 128, written 80. The
// colour's alpha is not passed on.
std::string Tinted(const std::string& text, const Colour& colour)
{
    char tag[16];
    auto part = [](float value) { return int(std::lround(value * 255)); };
    std::snprintf(tag, sizeof tag, "%02x%02x%02x", part(colour.r), part(colour.g), part(colour.b));
    return "<color=#" + std::string(tag) + ">" + text + "</color>";
}

TextStyle Plain(float size, const Colour& colour, Align align, int lines)
{
    return {.size = size, .colour = colour, .align = align, .lines = lines};
}

TextStyle OnColour(float size, const std::string& tone, Align align, int lines)
{
    return {.size = size, .colour = Tone::White, .outline = DarkOf(tone), .align = align, .lines = lines};
}
