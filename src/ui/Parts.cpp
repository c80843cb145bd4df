/*
 * Builds the small ready-made parts of windows and the main page out of nodes, images, texts and
 * buttons. The functions mostly follow one path: put a node at a point of its parent, add its
 * drawing, put the texts and icons inside, and return what the caller may change or listen to.
 * Where the size depends on the text, the text is made first, measured, and the node then fitted
 * around it. Pair does such centring lastingly, for an icon beside a text that may change.
 */
#include "ui/Parts.h"

#include "engine/Clock.h"
#include "engine/Moves.h"

#include <algorithm>

namespace {

// Keeps an icon and a text centred together, also when the text changes.
class Pair final : public Component
{
public:
    Pair(Node& icon, float iconWidth, Text& text, float gap) : icon(icon), text(text), iconWidth(iconWidth), gap(gap) {}

    void Woken() override
    {
        // Checked at each layout, since nothing here tells when the text changes; Arrange returns
        // at once while it is the same.
        Clock::instance->layout.Add(*this, [this](float) { Arrange(); });
        Arrange();
    }

private:
    void Arrange()
    {
        if (arranged == text.Get())
            return;
        arranged = text.Get();
        // Both positions are middles. In a node 300 wide, a text of 100, an icon of 40 and a gap
        // of 8 make 148: the icon goes to 96 and the text to 174, which leaves 76 free on both
        // sides.
        float width = text.GetTextSize().x, all = width + iconWidth + gap, middle = GetNode().size.x / 2;
        icon.position.x = middle - all / 2 + iconWidth / 2;
        text.GetNode().position.x = middle + all / 2 - width / 2;
    }

    Node& icon;
    Text& text;
    float iconWidth, gap;
    // Differs from an empty text, so that the first Arrange places the icon beside one too.
    std::string arranged = "\x01";
};

}

Button& PutButton(Node& parent, const std::string& text, const std::string& tone, Vec2 at, float width,
                  const std::string& icon, float height, float size)
{
    Node& node = Put(parent, at, {width, height}, "button");
    node.Add<Image>("ui/btn_" + tone);
    // A height of 88 gives an icon of 44 and a gap of 8, so at width 300 the label keeps 208.
    // Without an icon both are 0 and the label may take 260.
    float iconSize = icon.empty() ? 0 : height * .5f, gap = icon.empty() ? 0 : 8;
    Vec2 middle{width / 2, height / 2 - 3};
    Text& label = PutText(node, text, middle, width - 40 - iconSize - gap, OnColour(size, tone));
    if (!icon.empty()) {
        Image& image = PutIcon(node, icon, middle, iconSize * 1.05f);
        node.Add<Pair>(image.GetNode(), iconSize, label, gap);
    }
    return node.Add<Button>();
}

Maker MakeButton(const std::string& text, const std::string& tone, const std::string& icon, float height, float size)
{
    // Captures copies, as the strings given to MakeButton may be gone when the button is put.
    return [=](Node& parent, Vec2 at, float width) -> Button& {
        return PutButton(parent, text, tone, at, width, icon, height, size);
    };
}

Button& PutLack(Node& parent, const std::string& icon, const std::string& text, Vec2 at, float width)
{
    Node& node = Put(parent, at, {width, 84}, "lack");
    node.Add<Image>("ui/btn_white");
    Text& label = PutText(node, text, {width / 2, 39}, width - 60, {.size = 27, .colour = Colour::Hex(0xff6c4a)});
    node.Add<Pair>(PutIcon(node, icon, {40, 39}, 40).GetNode(), 40, label, 6);
    return node.Add<Button>();
}

Button& PutOffer(Node& parent, const std::string& text, OfferState state, Vec2 at, float width, int cards, const std::string& tag)
{
    // Indexed by OfferState, so it must keep the order of the enum. Vip has no icon.
    static const char* const Icons[] = {"ad", "card", ""};
    Button& button = PutButton(parent, text, state == OfferState::Vip ? "violet" : "blue", at, width, Icons[int(state)]);
    if (state == OfferState::Card)
        PutCount(button.GetNode(), std::to_string(cards), {width - 16, 6}, "yellow");
    if (!tag.empty())
        PutSticker(button.GetNode(), tag, {width - 14, 4});
    return button;
}

Image& PutBar(Node& parent, Vec2 leftMiddle, float width, float amount, const std::string& tone, const std::string& text, float height)
{
    Node& bar = Put(parent, leftMiddle + Vec2{width / 2, 0}, {width, height}, "bar");
    bar.Add<Image>("ui/bar_track");
    float edge = height * .13f;
    // The fill has its full size from the start and amount decides how much of it is seen; with
    // height 34 it leaves an edge of 4.42 all round.
    Image& fill = PutPlate(bar, tone == "green" ? "bar_fill" : "bar_" + tone, {edge, edge}, {width - 2 * edge, height - 2 * edge});
    fill.fill = Fill::Right;
    fill.amount = amount;
    PutText(bar, text, {width / 2, height / 2 - 1}, width - 20, OnColour(height < 40 ? 20 : 22));
    return fill;
}

Node& PutPill(Node& parent, const std::string& text, Vec2 at, const std::string& icon, float size)
{
    // The width of 100 holds just until the text is measured. A text of 80 with an icon makes the
    // pill 130 wide and moves the label to 78, so that it ends 12 before the right end and stays
    // clear of the icon at 5 to 35.
    Node& pill = Put(parent, at, {100, 34}, "pill");
    pill.Add<Image>("ui/pill");
    Text& label = PutText(pill, text, {50, 17}, 0, {.size = size, .colour = Tone::White});
    pill.size.x = label.GetTextSize().x + 24 + (icon.empty() ? 0 : 26);
    label.GetNode().position.x = pill.size.x / 2 + (icon.empty() ? 0 : 13);
    if (!icon.empty())
        PutIcon(pill, icon, {20, 17}, 30);
    return pill;
}

Node& PutLabel(Node& parent, const std::string& text, Vec2 at)
{
    Node& node = Put(parent, at, {60, 34}, "label");
    node.Add<Image>("ui/label");
    Text& label = PutText(node, text, {30, 17}, 0, {.size = 19});
    node.size.x = label.GetTextSize().x + 26;
    label.GetNode().position.x = node.size.x / 2;
    return node;
}

void PutStars(Node& parent, int count, int of, Vec2 at, float scale)
{
    // For 5 stars the factor runs from -2 to 2, for 4 from -1.5 to 1.5, so the row is centred on
    // its point either way.
    for (int i = 0; i < of; i++)
        PutImage(parent, i < count ? "icon_star" : "icon_star_off", at + Vec2{(float(i) - float(of - 1) / 2) * 66 * scale, 0}, scale);
}

Node& PutRedPoint(Node& parent, Vec2 at)
{
    Node& node = PutImage(parent, "redpoint", at, 1.15f).GetNode();
    PunchScale(node, {.4f, .4f}, .4f, 5);
    return node;
}

Node& PutCount(Node& parent, const std::string& text, Vec2 at, const std::string& tone)
{
    Node& node = Put(parent, at, {34, 34}, "count");
    node.Add<Image>("ui/bar_track");
    Text& label = PutText(node, text, {17, 16}, 0, OnColour(20, tone));
    // At least as wide as it is high; a text of 40 makes it 60.
    node.size.x = std::max(34.f, label.GetTextSize().x + 20);
    Image& fill = PutPlate(node, "bar_" + tone, {3.5f, 3.5f}, {node.size.x - 7, 27});
    label.GetNode().position.x = node.size.x / 2;
    // The fill can be made only after measuring, so it would otherwise cover the label.
    label.GetNode().MoveToFront();
    fill.colour = {};
    return node;
}

Node& PutSticker(Node& parent, const std::string& text, Vec2 at, float size)
{
    Node& node = PutImage(parent, "sticker", at).GetNode();
    PutText(node, text, {0, -1}, 0, OnColour(size, "red"));
    return node;
}

Node& PutAmount(Node& parent, const std::string& value, Vec2 at, const std::string& icon, float size)
{
    Node& node = Put(parent, at, {400, size * 1.4f}, "amount");
    Text& text = PutText(node, value, {200, size * .7f}, 0, {.size = size, .colour = Tone::Gold, .outline = Tone::GoldEdge});
    node.Add<Pair>(PutIcon(node, icon, {100, size * .7f}, size * 1.35f).GetNode(), size * 1.3f, text, size * .2f);
    return node;
}

Node& PutTile(Node& parent, const std::string& icon, const std::string& text, Vec2 at, const std::string& tone, Vec2 size)
{
    Node& tile = Put(parent, at, size, "tile");
    tile.Add<Image>("ui/tile_" + tone);
    PutIcon(tile, icon, {size.x / 2, size.y * .38f}, size.x * .56f);
    Colour colour = tone == "gold" ? Colour::Hex(0x8a5a14) : tone == "green" ? Tone::Good : Colour::Hex(0x5c6a8c);
    PutText(tile, text, {size.x / 2, size.y - 32}, size.x - 16, {.size = 24, .colour = colour});
    return tile;
}

Node& PutHead(Node& parent, const std::string& skin, Vec2 at, float size, const std::string& plate)
{
    Node& node = Put(parent, at, {size, size}, "head");
    if (!plate.empty())
        node.Add<Image>("ui/" + plate);
    // The head may rise over its plate, the rest of the figure stays behind its lower edge.
    float scale = size / 68;
    // Reaches a quarter of size above the plate and ends 4 before its lower edge: for 84, from -21
    // to 80.
    Node& window = Put(node, {size / 2, (size * .75f - 4) / 2}, {size + 8, size * 1.25f - 4});
    window.clips = true;
    Node& figure = Put(window, {size / 2 + 4, size * .75f + 73 * scale}, {}, skin);
    figure.scale = {scale, scale};
    figure.Add<Image>("guest/" + skin + "_front");
    return node;
}

Node& PutSpeech(Node& parent, const std::string& text, Vec2 corner, float width, const std::string& name, float size)
{
    Node& plate = Put(parent, corner, {width, 92}, "speech");
    // Hangs from its upper left corner, so a longer text makes it grow downwards.
    plate.pivot = {0, 1};
    plate.Add<Image>("ui/speech_left");
    float extra = name.empty() ? 0 : 30;
    Text& words = PutText(plate, text, {48, 46}, width - 76, {.size = size, .colour = Tone::Ink, .align = Align::Left, .lines = 9});
    plate.size.y = std::max(92.f, words.HeightFor(width - 76) + 44 + extra);
    // Written to position directly, where down is negative, unlike the points given to Put. With a
    // name and a text 60 high, the plate is 134 high and the middle of the text lies at -81, below
    // the name.
    words.GetNode().position.y = -plate.size.y / 2 - extra / 2 + (name.empty() ? 0 : 1);
    if (!name.empty())
        PutText(plate, name, {48, 34}, width - 76, {.size = 20, .colour = Tone::Soft, .align = Align::Left});
    return plate;
}

Button& PutSwitch(Node& parent, Vec2 at, bool on, std::function<void(bool)> changed)
{
    Node& node = Put(parent, at, {116, 60}, "switch");
    Image& image = node.Add<Image>(on ? "ui/switch_on" : "ui/switch_off");
    Button& button = node.Add<Button>(false);
    button.margin = 12;
    // The handler's own copy of on is the state of the switch, hence mutable; callers learn of it
    // through changed.
    button.click.Add(button, [&image, on, changed]() mutable {
        on = !on;
        image.Set(on ? "ui/switch_on" : "ui/switch_off");
        changed(on);
    });
    return button;
}

Stepper PutStepper(Node& parent, const std::string& value, Vec2 at, float width)
{
    Node& node = Put(parent, at, {width, 76}, "stepper");
    node.Add<Image>("ui/well");
    Text& text = PutText(node, value, {width / 2, 38}, width - 150, {.size = 24, .colour = Tone::Heading});
    Button& back = PutRound(node, "right", {36, 38}, {.scale = .76f});
    // Turns the arrow round but not its plate; the name has to match the node that PutIcon makes
    // for "right".
    back.GetNode().Find("icon_right")->scale.x *= -1;
    Button& next = PutRound(node, "right", {width - 36, 38}, {.scale = .76f});
    return {text, back, next};
}

Node& PutBubble(Node& parent, const std::string& icon, Vec2 at, float scale)
{
    Node& node = PutImage(parent, "bubble", at, scale).GetNode();
    PutIcon(node, icon, {0, -60}, 62);
    return node;
}

Node& PutFinger(Node& parent, Vec2 at, float scale)
{
    Node& node = PutImage(parent, "finger", at, scale).GetNode();
    MoveLocalBy(node, {-7, 7}, .4f, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
    return node;
}

Button& PutRound(Node& parent, const std::string& icon, Vec2 at, const RoundOptions& options)
{
    Node& node = Put(parent, at, {86, 86}, icon);
    node.scale = {options.scale, options.scale};
    Vec2 middle{43, 43};
    PutImage(node, options.plate, middle);
    PutIcon(node, icon, middle - Vec2{0, options.text.empty() ? 2.f : 6.f}, options.icon);
    // The middle of the pill lies at 83 of 86, so it hangs over the lower edge, and the icon sits
    // 4 higher to make room.
    if (!options.text.empty())
        PutPill(node, options.text, middle + Vec2{0, 40}, "", 18);
    if (options.point)
        PutRedPoint(node, middle + Vec2{32, -32});
    return node.Add<Button>();
}

Node& AddVipStrip(Node& parent, const std::string& text, const std::string& action, Vec2 corner, float width)
{
    Node& strip = Put(parent, corner + Vec2{width / 2, 46}, {width, 92}, "vip");
    strip.Add<Image>("ui/vip");
    PutIcon(strip, "crown", {52, 40}, 60);
    PutText(strip, text, {96, 42}, width - 270, OnColour(23, "violet", Align::Left, 2));
    Button& see = PutButton(strip, action, "yellow", {width - 82, 43}, 140, "", 64, 22);
    see.takes = false;                                  // the whole strip is the button
    strip.Add<Button>();
    return strip;
}

Node& ShowToast(Node& canvas, const std::string& text)
{
    Node& toast = canvas.AddChild("toast");
    toast.anchorMin = toast.anchorMax = {.5f, 1};
    toast.position = {0, -430};
    toast.size = {620, 72};
    toast.takesTaps = false;
    toast.Add<Image>("ui/toast");
    Text& words = PutText(toast, text, {310, 36}, 572, {.size = 24, .colour = Tone::White, .lines = 3});
    Vec2 seen = words.GetTextSize();
    // The first width of 620 just lets the text wrap at 572. Measured at 300 by 30, it gets a
    // toast of 372 by 70; a full line would want 644 and is held to 620.
    toast.size = {std::min(620.f, seen.x + 72), 40 + seen.y};
    words.GetNode().position = {toast.size.x / 2, -toast.size.y / 2};
    toast.alpha = 0;
    FadeTo(toast, 1, .15f);
    MoveLocalBy(toast, {0, 20}, .15f);
    // Gone after 1.45 seconds: 1.2 of waiting and .25 of fading.
    FadeTo(toast, 0, .25f, {.delay = 1.2f, .then = [&toast] { toast.Destroy(); }});
    return toast;
}

Node& PutWords(Node& parent, const std::string& text, Vec2 at, float width)
{
    Node& node = Put(parent, at, {width, 132}, "words");
    Node& plate = Put(node, {width / 2 + 59, 66}, {width - 118, 132});
    plate.Add<Image>("ui/speech_left");
    Text& words = PutText(node, text, {166, 66}, width - 200, {.size = 26, .colour = Tone::Ink, .align = Align::Left, .lines = 6, .lead = 1.35f});
    float height = std::max(132.f, words.HeightFor(width - 200) + 56);
    node.size.y = plate.size.y = height;
    plate.position.y = words.GetNode().position.y = -height / 2;
    // Reaches from 140 above the middle of the plate to its lower edge, where it cuts off the
    // mascot, whose own middle lies 48 below. At a height of 132 that is from -74 to 132.
    Node& window = Put(node, {70, height - (140 + height / 2) / 2}, {200, 140 + height / 2});
    window.clips = true;
    Node& mascot = Put(window, {86, 140 + height / 2 + 48}, {}, "mascot");
    mascot.scale = {.95f, .95f};
    mascot.Add<Image>("guest/mascot");
    return node;
}
