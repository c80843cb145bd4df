/*
 * Builds the small parts of the interface out of pictures and captions: buttons, bars, pills,
 * stickers, speech, the top bar and toasts. A button's look lives in its plate and its children:
 * SetLook replaces them, and a tap reads the plate's name to see whether the button should shake.
 * Bars build on one another, from PutGauge through PutBar to PutSteps, and RunToStep finds their
 * pieces again by name. Where a text decides the size, it is created first and measured, and the
 * plate is then fitted round it.
 */
#include "kit/Parts.h"

#include "core/FixScreenUtil.h"
#include "kit/Motions.h"

#include <algorithm>
#include <cmath>

namespace {

// Whether it shows a price that can't be paid.
bool IsLacking(const Button& button) { return button.GetNode().Get<Image>()->GetName() == "ui/btn_white"; }

}

// ---- buttons

ButtonLook OfferLook(const std::string& text, OfferState state, int cards, const std::string& sticker)
{
    // Indexed by the value of OfferState, so a state that is added or moved there needs its place
    // here too.
    static const char* const Icons[] = {"ad", "card", "", ""};
    return {.text = text, .tone = state == OfferState::Vip ? "violet" : "blue", .icon = Icons[int(state)],
            .count = state == OfferState::Card ? std::to_string(cards) : "", .sticker = sticker, .breathes = true};
}

// `lacks` is the icon of what is missing, and empty if the price can be paid. The white tone is
// more than a colour: IsLacking recognises it, and the button then shakes when tapped.
ButtonLook Price(const std::string& price, const std::string& lacks)
{
    return {.text = price, .tone = lacks.empty() ? "green" : "white", .icon = lacks.empty() ? "coin" : lacks};
}

// Without a tone, SetLook hides the plate and the button takes no taps, so only the icon remains.
ButtonLook Done()
{
    return {.text = "", .tone = "", .icon = "ok"};
}

// Image and Button must be on the node before SetLook, which uses both. Breathing is started here
// alone: a later SetLook neither starts nor stops it.
Button& PutButton(Node& parent, const ButtonLook& look, Vec2 at, float width, float height)
{
    Node& node = Put(parent, at, {width, height}, "button");
    node.Add<Image>();
    Button& button = node.Add<Button>();
    SetLook(button, look);
    if (look.breathes)
        Breathe(node);
    // The plate is looked at when the tap comes, so the answer follows a look that was changed
    // later. The click reaches the caller's own listeners even when the price can't be paid, so
    // they must check that themselves.
    button.click.Add(button, [&button, &node] {
        if (IsLacking(button))
            Shake(node);
    });
    return button;
}

// Can be called again at any time. It removes all children, so nothing of a caller's own should be
// put on a button whose look may change.
void SetLook(Button& button, const ButtonLook& look)
{
    Node& node = button.GetNode();
    Image& plate = *node.Get<Image>();
    plate.shown = !look.tone.empty();
    if (plate.shown)
        plate.Set("ui/btn_" + look.tone);
    button.takes = plate.shown;

    Empty(node);
    // An icon without a text may fill most of the button: at a height of 84 it is 72 high, beside
    // a text 42.
    float width = node.size.x, height = node.size.y, icon = look.text.empty() ? height * .86f : height * .5f;
    TextStyle style = OnColour(std::floor(height * .32f), look.tone);
    // These two tones replace the colours but keep the size that was worked out from the height.
    if (look.tone == "white")
        style = Plain(style.size, Tone::Lack);
    if (look.tone == "pale")
        style = Plain(style.size, Tone::Ink);
    Node& face = Put(node, {width / 2, height / 2 - 3}, {width, height}, "face");
    AddCaption(face, {.text = look.text, .icon = look.icon, .style = style, .iconSize = icon,
                      .side = std::min(20.f, width * .08f)});
    if (look.tone.empty())
        Pop(face);
    // The count stands at the right corner, but gives way to the left one if there is a sticker.
    if (!look.count.empty())
        PutCount(node, look.count, {look.sticker.empty() ? width - 16 : 16, 6}, "yellow");
    if (!look.sticker.empty()) {                        // half of it lies outside the button, and takes taps for it
        Touchable& sticker = PutSticker(node, look.sticker, {width - 14, 4}).Add<Touchable>();
        sticker.margin = 36;
        sticker.click.Add(button, [&button] { button.Tap(); });
    }
}

Button& PutRound(Node& parent, const std::string& icon, Vec2 at, const RoundOptions& options)
{
    Node& node = Put(parent, at, {86, 86}, icon);
    node.scale = {options.scale, options.scale};
    Vec2 middle{43, 43};
    PutImage(node, options.plate, middle);
    PutPicture(node, icon, middle - Vec2{0, options.text.empty() ? 2.f : 6.f}, options.icon);
    if (!options.text.empty())
        PutPill(node, options.text, middle + Vec2{0, 40}, {.size = 18});
    if (options.point)
        PutRedPoint(node, middle + Vec2{32, -32});
    Button& button = node.Add<Button>();
    // The pill's middle lies at 43 + 40 = 83 and it is 34 high, so it ends at 100, which is 14
    // below the node.
    if (!options.text.empty())
        button.margin = 14;                             // covers all of its pill
    return button;
}

Button& PutSwitch(Node& parent, Vec2 at, bool on, std::function<void(bool)> changed)
{
    Node& node = Put(parent, at, {116, 60}, "switch");
    Image& image = node.Add<Image>(on ? "ui/switch_on" : "ui/switch_off");
    Button& button = node.Add<Button>(false);
    button.margin = 12;
    // The state is kept in the listener's own copy of `on`, so setting the image from elsewhere
    // would not change it. The picture is switched before `changed` is called, which may be empty.
    button.click.Add(button, [&image, on, changed]() mutable {
        on = !on;
        image.Set(on ? "ui/switch_on" : "ui/switch_off");
        if (changed)
            changed(on);
    });
    return button;
}

Stepper PutStepper(Node& parent, const std::string& value, Vec2 at, float width)
{
    Node& node = Put(parent, at, {width, 76}, "stepper");
    node.Add<Image>("ui/well");
    // The 150 leaves 75 for an arrow on either side: one is 86 * .76 = 65 wide with its middle 36
    // from the edge, so it ends about 69 inside.
    Text& text = PutText(node, value, {width / 2, 38}, width - 150, Plain(24, Tone::Heading));
    auto arrow = [&](float x, float side) -> Button& {
        Button& button = PutRound(node, "right", {x, 38}, {.scale = .76f});
        // There is only a picture of an arrow to the right. For the left one just the picture is
        // mirrored, not the button.
        button.GetNode().Find("right")->scale.x *= side;
        button.margin = 10;
        return button;
    };
    return {text, arrow(36, -1), arrow(width - 36, 1)};
}

// ---- bars

void Bar::Set(float amount, const std::string& newText)
{
    // An empty text leaves the old one standing.
    if (!newText.empty())
        text.Set(newText);
    // Must be decided before the movement starts, as that changes the amount. The bar swells only
    // when it becomes full, not when a full bar is set again.
    bool fills = amount >= 1 && fill.amount < 1;
    FillTo(fill, amount, .5f, {.ease = Ease::OutCubic})->then = [this, fills] {
        if (fills)
            Swell(GetNode());
    };
}

// At an even pace, and without a swell at the end.
void Bar::Fill(float amount, float seconds) { FillTo(fill, amount, seconds, {.ease = Ease::Linear}); }

Image& PutGauge(Node& parent, Vec2 leftMiddle, Vec2 size, const std::string& tone)
{
    Node& node = Put(parent, leftMiddle + Vec2{size.x / 2, 0}, size, "bar");
    node.Add<Image>("ui/bar_track");
    // The track shows as a rim round the fill, 13% of the height on all four sides: 5.2 for a bar
    // that is 40 high.
    Vec2 edge = Vec2{1, 1} * (size.y * .13f);
    Image& fill = PutPlate(node, "bar_" + tone, edge, size - edge * 2);
    fill.fill = Fill::Right;
    fill.amount = 0;
    return fill;
}

Bar& PutBar(Node& parent, Vec2 leftMiddle, float width, float amount, const BarOptions& options)
{
    float height = options.height;
    Image& fill = PutGauge(parent, leftMiddle, {width, height}, options.tone);
    Node& node = *fill.GetNode().GetParent();
    // An amount of 0 stays empty. A bar of 300 by 30 shows at least a tenth as soon as anything is
    // reached.
    if (amount > 0)
        fill.amount = std::max(amount, height / width); // long enough to be round at both ends
    Text& text = PutText(node, options.text, {width / 2, height / 2 - 1}, width - 20, OnColour(height < 40 ? 20 : 22));
    return node.Add<Bar>(fill, text);
}

Node& PutSteps(Node& parent, Vec2 leftMiddle, float width, const std::vector<Mark>& marks, const StepsOptions& options)
{
    // Five marks on a width of 600 stand 150 apart, and with mark 2 as the present one the bar is
    // filled to 300 / 600 = .5. The lower limit of 1 avoids a division by zero when there is only
    // one mark.
    float step = width / std::max(1.f, float(marks.size()) - 1);
    float reachedWay = float(options.present) * step / width;
    Node& node = PutBar(parent, leftMiddle, width, reachedWay, {.tone = "yellow"}).GetNode();
    // If the next mark is called, it is the large one and already yellow, although the bar still
    // ends at the present mark.
    int large = options.present + options.callsNext;
    for (int i = 0; i < int(marks.size()); i++) {
        const Mark& mark = marks[size_t(i)];
        bool reached = i <= large;
        float scale = i == large ? .8f : .64f;
        Node& place = Put(node, {float(i) * step, 17}, {}, "step" + std::to_string(i));
        PutImage(place, reached ? "round_yellow" : "round_grey", {}, scale);
        if (!mark.icon.empty())
            PutPicture(place, mark.icon, {0, -2}, 64 * scale);
        PutText(place, mark.text, {0, -2}, 0, OnColour(i == large ? 24 : 20, reached ? "yellow" : "grey"));
        PutText(place, mark.below, {0, 48}, 0, options.below);
    }
    return node;
}

// Works on what PutSteps returns, as it relies on the yellow bar and on the names of the marks.
// The step must exist. A mark at 450 of 600 fills the bar to .75.
TweenPtr RunToStep(Node& steps, int step, float seconds)
{
    Image& fill = *steps.Find("bar_yellow")->Get<Image>();
    float amount = steps.Find("step" + std::to_string(step))->position.x / steps.size.x;
    return FillTo(fill, amount, seconds, {.ease = Ease::InOutSine});
}

// ---- plates with something on them

namespace {

Caption& PutCapsule(Node& parent, const std::string& plate, Vec2 at, const CaptionOptions& options)
{
    // The width starts at 0 because the caption hugs its text and so decides how wide the plate
    // becomes.
    Node& node = Put(parent, at, {0, 34}, plate);
    node.Add<Image>("ui/" + plate);
    return AddCaption(node, options);
}

}

Caption& PutPill(Node& parent, const std::string& text, Vec2 at, const PillOptions& options)
{
    Caption& pill = PutCapsule(parent, "pill", at, {.text = text, .icon = options.icon,
                                                    .style = Plain(options.size, Tone::White),
                                                    .iconSize = 28, .gap = 6, .side = 12, .hugs = true,
                                                    .least = options.least});
    // The pivot decides which end stays in place when the pill's width follows its text: the left
    // end for Left, the right end for Right, otherwise the middle.
    pill.GetNode().pivot.x = options.align == Align::Left ? 0 : options.align == Align::Right ? 1 : .5f;
    return pill;
}

Caption& PutLabel(Node& parent, const std::string& text, Vec2 at)
{
    return PutCapsule(parent, "label", at, {.text = text, .style = {.size = 19}, .side = 13, .hugs = true});
}

Caption& PutCount(Node& parent, const std::string& text, Vec2 at, const std::string& tone)
{
    Node& node = Put(parent, at, {34, 34}, "count");
    node.Add<Image>("ui/bar_track");
    Node& fill = Cover(node, "fill");
    // Relative to the node, so the fill is 3.5 smaller on each side and the track shows as a rim,
    // however wide the text makes it.
    fill.size = {-7, -7};
    fill.Add<Image>("ui/bar_" + tone);
    Pop(node);
    return AddCaption(node, {.text = text, .style = OnColour(20, tone), .side = 10, .lift = 1, .hugs = true,
                             .least = 34});
}

Caption& PutAmount(Node& parent, const std::string& value, Vec2 at, const std::string& icon, float size)
{
    Node& node = Put(parent, at, {0, size * 1.4f}, "amount");
    return AddCaption(node, {.text = value, .icon = icon,
                             .style = {.size = size, .colour = Tone::Gold, .outline = Tone::GoldEdge},
                             .iconSize = size * 1.35f, .gap = size * .12f, .side = 0, .hugs = true});
}

Node& PutSticker(Node& parent, const std::string& text, Vec2 at, float scale)
{
    Node& node = PutImage(parent, "sticker", at, scale).GetNode();
    // The length is counted in bytes: "-50%" has 4 and stays large, while two Chinese characters
    // have 6 and are written smaller.
    PutText(node, text, {0, -1}, 0, OnColour(text.size() > 4 ? 20 : 26, "red"));
    return node;
}

Node& PutRedPoint(Node& parent, Vec2 at)
{
    Node& node = PutImage(parent, "redpoint", at, 1.15f).GetNode();
    Pop(node);
    return node;
}

void PutStars(Node& parent, int count, int of, Vec2 at, float scale)
{
    // The row is centred on `at`: three stars at scale 1 stand at -66, 0 and 66.
    for (int i = 0; i < of; i++)
        PutImage(parent, i < count ? "icon_star" : "icon_star_off",
                 at + Vec2{(float(i) - float(of - 1) / 2) * 66 * scale, 0}, scale);
}

Node& PutTile(Node& parent, const TileOptions& options, Vec2 at, Vec2 size)
{
    Node& tile = Put(parent, at, size, "tile");
    tile.Add<Image>("ui/tile_" + options.tone);
    PutPicture(tile, options.picture, {size.x / 2, size.y * .38f}, size.x * .56f);
    Colour colour = options.tone == "green" ? Tone::Good : Colour::Hex(options.tone == "gold" ? 0x805210 : 0x4f5c7c);
    PutText(tile, options.text, {size.x / 2, size.y - 32}, size.x - 28, Plain(24, colour));
    return tile;
}

// ---- people and their words

Node& PutSpeech(Node& parent, const std::string& text, Vec2 corner, float width, const SpeechOptions& options)
{
    Node& node = Put(parent, corner, {width, 92}, "speech");
    // Placed by its upper left corner, so a longer text makes it grow downwards.
    node.pivot = {0, 1};
    Node& plate = Cover(node, "plate");
    // Only the plate is mirrored, so that the words stay readable.
    plate.scale.x = options.right ? -1 : 1;
    plate.Add<Image>("ui/speech_left");
    // The margins are 48 on the side of the speaker and 28 on the other, 76 together, whichever
    // side that is.
    float left = options.right ? 28 : 48, room = width - 76, above = options.name.empty() ? 0 : 30;
    Text& words = PutText(node, text, {left, 0}, room, Plain(options.size, Tone::Ink, Align::Left, 9));
    // Words 100 high under a name give 100 + 44 + 30 = 174. Their middle then goes to -(174 + 30)
    // / 2 = -102, the middle of what is left below the name.
    node.size.y = std::max(92.f, words.HeightFor(room) + 44 + above);
    words.GetNode().position.y = -(node.size.y + above) / 2;
    PutText(node, options.name, {left, 34}, room, Plain(20, Tone::Soft, Align::Left));
    return node;
}

Node& PutWords(Node& parent, const std::string& text, Vec2 at, float width, bool hasMascot)
{
    Node& node = Put(parent, at, {width, 132}, "words");
    float left = hasMascot ? 118 : 0, room = width - left - 76;
    Node& plate = Put(node, {left + (width - left) / 2, 66}, {width - left, 132});
    plate.Add<Image>(hasMascot ? "ui/speech_left" : "ui/speech_plain");
    Text& words = PutText(node, text, {left + 48, 66}, room,
                          {.size = 26, .colour = Tone::Ink, .align = Align::Left, .lines = 6, .lead = 1.35f});
    // The height is known only once the words exist, so node, plate and words, first put for 132,
    // are corrected afterwards.
    float height = std::max(132.f, words.HeightFor(room) + 56);
    node.size.y = plate.size.y = height;
    plate.position.y = words.GetNode().position.y = -height / 2;
    if (hasMascot) {
        // The window ends level with the plate's lower edge and reaches 140 above its middle, so a
        // higher plate shows more of the mascot. What hangs below that edge is clipped.
        float seen = 140 + height / 2;
        Node& window = Put(node, {70, height - seen / 2}, {200, seen});
        window.clips = true;
        Node& mascot = Put(window, {86, seen + 48}, {}, "mascot");
        mascot.scale = {.95f, .95f};
        mascot.Add<Image>("guest/mascot");
        PutPicture(node, "park/drift_1", {64, height - 4}, 170);        // it stands in the snow
    }
    return node;
}

Node& PutFinger(Node& parent, Vec2 at, float scale)
{
    Node& node = PutImage(parent, "finger", at, scale).GetNode();
    MoveLocalBy(node, {7, -7}, .4f, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
    return node;
}

Bubble PutBubble(Node& parent, const std::string& icon, Vec2 at, float scale)
{
    Node& node = PutImage(parent, "bubble", at, scale).GetNode();
    // Starts empty and fills upwards as the caller raises its amount. The icon is put after it, so
    // that the fill doesn't cover it.
    Image& fill = PutImage(node, "bubble_fill", {});
    fill.fill = Fill::Up;
    fill.amount = 0;
    PutPicture(node, icon, {0, -60}, 62);
    return {node, fill};
}

// ---- over everything

TopBarParts AddTopBar(Node& page)
{
    constexpr float Above = FixScreenUtil::FIX_LONG_SCREEN_TOP_DIFF_HEIGHT;
    Node& bar = Put(page, {375, 53}, {750, 107}, "topBar");
    // The gap is taken off the first position, not the current one, so being called again doesn't
    // push the bar further down.
    FitToScreen(bar, [&bar, highest = bar.position.y] { bar.position.y = highest - GetTopGap(); });
    PutPlate(bar, "topbar_above_Ordinary", {0, -Above}, {750, Above + 2});              // up to the edge of a long screen
    PutImage(bar, "topbar_Ordinary", {0, 0});
    struct Purse { Text& value; Button* add; };
    auto purse = [&](const char* icon, float x, float width, bool grows) {
        PutPlate(bar, "property_Ordinary", {x, 19}, {width, 46});
        PutPicture(bar, icon, {x, 42}, 60).name = icon;
        // Centres the value between the icon and the plus. For the coins it may reach from 167 to
        // 265, while the icon ends at 162 and the plus begins at 270.
        Text& value = PutText(bar, "", {x + (width + 28 - (grows ? 30 : 0)) / 2, 42}, width - (grows ? 72 : 44),
                              Plain(25, Tone::Ink));
        if (!grows)
            return Purse{value, nullptr};
        Node& add = Put(bar, {x + width - 10, 42}, {44, 44}, "add");
        PutImage(add, "add", {22, 22}, .95f);
        Button& button = add.Add<Button>();
        button.margin = 18;
        return Purse{value, &button};
    };
    Purse coins = purse("coin", 132, 170, true), exp = purse("exp", 346, 164, false);
    Purse diamonds = purse("diamond", 560, 172, true);
    PutImage(bar, "badge", {54, 54});
    // Only the purses that grow have a button, so the add of coins and diamonds may be
    // dereferenced, but not that of exp.
    return {bar, coins.value, exp.value, diamonds.value, *coins.add, *diamonds.add};
}

Button& AddVipStrip(Node& frame, const std::string& text, const std::string& action)
{
    float width = frame.size.x;
    Node& strip = Put(frame, {width / 2, 46}, {width, 92}, "vip");
    strip.Add<Image>("ui/vip");
    PutPicture(strip, "crown", {52, 40}, 60);
    PutText(strip, text, {96, 42}, width - 270, OnColour(23, "violet", Align::Left, 2));
    // The inner button is only there to be seen: it takes no taps, so that they go to the strip.
    PutButton(strip, {.text = action, .tone = "yellow"}, {width - 82, 43}, 140, 64).takes = false;
    return strip.Add<Button>();                         // the whole strip is the button
}

Node& ShowToast(Node& canvas, const std::string& text, float seconds)
{
    Node& toast = canvas.AddChild("toast");
    toast.anchorMin = toast.anchorMax = {.5f, 1};
    toast.pivot = {.5f, 0};
    toast.position = {0, -485 - GetTopGap()};
    // What lies beneath stays usable while the toast is shown.
    toast.takesTaps = false;
    toast.Add<Image>("ui/toast");
    Text& words = PutText(toast, text, {}, 572, {.size = 24, .colour = Tone::White, .lines = 3});
    Vec2 seen = words.GetTextSize();
    // Words of 300 by 30 get a plate of 372 by 70. At the full 572 the limit of 620 leaves 24 on
    // either side instead of 36.
    toast.size = {std::min(620.f, seen.x + 72), 40 + seen.y};
    words.GetNode().position = {toast.size.x / 2, -toast.size.y / 2};
    toast.alpha = 0;
    FadeTo(toast, 1, .15f);
    MoveLocalBy(toast, {0, 20}, .15f);
    constexpr float PerLetter = .05f;                   // seconds a byte: a Chinese character has three, and takes longer
    // With 1 second and a text of 20 bytes, fading begins after .15 + 1 + 1 = 2.15 seconds and
    // takes another half. The toast then destroys itself, so the node returned must not be used
    // after that.
    FadeTo(toast, 0, .5f, {.delay = .15f + seconds + PerLetter * float(text.size())})->then = [&toast] { toast.Destroy(); };
    return toast;
}
