/*
 * Builds windows out of nodes: a frame supplies a column, and the Add functions append blocks as
 * wide as the column's inside, returning the parts that callers change later. They all size their
 * block through AddBlock, so a column needs its width and its Layout before the first block. A
 * FramePlace on the frame's body measures the column and the strips under it in each Arrange and
 * sets scale and position from that, so blocks may grow, hide or be filled again afterwards.
 * GetRoomOnScreen finds the same arranger by walking up the parents.
 */
#include "kit/Blocks.h"

#include "engine/Camera.h"
#include "engine/Figure.h"
#include "engine/Input.h"
#include "engine/Layout.h"
#include "engine/TextField.h"
#include "kit/Beside.h"
#include "kit/Lights.h"
#include "kit/Motions.h"
#include "kit/QuickFingers.h"

#include <algorithm>

namespace {

constexpr float Highest = 164;                          // from the top of the screen to the highest frame
constexpr float BelowFrame = 16;                        // gap between a frame and the strip below it

// Keeps a frame a little above the middle of the screen, below the top bar, whatever its height. A frame that is too
// high even with its lists cut short is scaled down.
class FramePlace final : public Arranger
{
public:
    FramePlace(Node& column, bool isLow) : column(column), isLow(isLow) {}

    // What remains of the canvas height after the top limit and the gaps at both ends; at least 8
    // stays free at the bottom even where the bottom gap is smaller. A canvas of 1334 without gaps
    // leaves 1334 - 164 - 8 = 1162.
    static float GetRoom() { return Camera::instance->GetCanvasSize().y - Highest - GetTopGap() - std::max(8.f, GetBottomGap()); }

    // The height before scaling. Arrange divides the room by it, so a scaled value here would feed
    // back into the next scale.
    float GetHeight() const
    {
        float height = column.size.y;
        for (auto& child : GetNode().GetChildren())     // a strip under the frame belongs to it
            if (child.get() != &column && child->IsOn())
                height += child->size.y + BelowFrame;
        return height;
    }

    void Arrange() override
    {
        float screen = Camera::instance->GetCanvasSize().y, height = GetHeight();
        // Shrinks but never enlarges: with a room of 1162, a height of 1400 gives .83 and a height
        // of 800 stays at 1.
        float scale = std::min(1.f, GetRoom() / height);
        float free = screen - height * scale;
        // The distance from the top of the screen, never less than the top limit. On a canvas of
        // 1334 without gaps, a height of 800 leaves 534 free: the usual frame starts at 534 / 2 -
        // 10 = 257, a low one at 534 - 24 = 510.
        float top = std::max(Highest + GetTopGap(), isLow ? free - 24 - GetBottomGap() : free / 2 - 10);
        Node& node = GetNode();
        node.size = Vec2{column.size.x, height} * scale;
        node.position = {0, screen / 2 - top - node.size.y / 2};
        float below = column.size.y + BelowFrame;
        for (auto& child : node.GetChildren()) {
            child->scale = {scale, scale};
            child->position.x = node.size.x / 2;
            // The column takes part in scale and x only; its y stays where AddFrame put it, and
            // the strips are stacked from its lower edge.
            if (child.get() == &column)
                continue;
            // Negative because y grows upwards. Under a column of 600, a strip 80 high has its
            // middle at 600 + 16 + 40 = 656 below the top, times the scale.
            child->position.y = -(below + child->size.y / 2) * scale;
            below += child->size.y + BelowFrame;
        }
    }

private:
    Node& column;
    bool isLow;
};

TextStyle TitleStyle(const std::string& style)
{
    return OnColour(40, style == "Ordinary" ? "red" : "ink");
}

// The width between the side margins: 650 with margins of 36 and 36 gives 578. A column without a
// Layout counts in full.
float InnerWidth(const Node& column)
{
    auto layout = column.Get<Layout>();
    return column.size.x - (layout ? layout->options.left + layout->options.right : 0);
}

}

// Takes the rest of the frame out of the room and leaves the block's own share in: a room of 1162,
// a frame of 900 and a block of 300 give 562. Outside a frame there is no limit, hence the huge
// number.
float GetRoomOnScreen(const Node& block)
{
    for (const Node* node = &block; node; node = node->GetParent())
        if (auto frame = node->Get<FramePlace>())
            return FramePlace::GetRoom() - frame->GetHeight() + block.size.y;
    return 1e9f;
}

Node& AddVeil(Node& parent, const Colour& colour)
{
    Node& veil = Cover(parent, "veil");
    veil.Add<Image>("", colour);
    veil.alpha = 0;
    FadeTo(veil, 1, .4f);
    TapOnEscape(veil.Add<Touchable>());
    return veil;
}

void TapOnEscape(Touchable& beside)
{
    Input::instance->typed.Add(beside, [&beside](const std::string& key) {
        // A point one unit inside the left edge at half height, where a window in the middle
        // doesn't reach. If the topmost widget there is not `beside`, something else covers it and
        // Escape is left to that.
        Vec2 edge{1 - Camera::CanvasWidth / 2, 0};
        if (key == Input::Escape && Input::instance->FindWidget(edge) == &beside)
            beside.Tap();
    });
}

// The node must already have a parent, because the mask that catches the tap becomes its sibling.
// The node is destroyed at the end, so callers must not keep references to it beyond the tap.
void PopUntilTap(Node& node)
{
    IgnoreQuickTaps();
    Node& mask = node.GetParent()->AddChild("mask");
    mask.size = {2000, 4000};
    // The mask was added last and would lie over the node without this.
    node.MoveToFront();
    Pop(node);
    Touchable& beside = mask.Add<Touchable>();
    TapOnEscape(beside);
    beside.click.Add(mask, [&mask, &node, shownAt = Clock::instance->Now()] {
        if (Clock::instance->Now() < shownAt + TapTime::Double)     // ignores the second half of a double tap
            return;
        IgnoreQuickTaps();
        // The mask goes before the node has shrunk, so that further taps don't start the shrinking
        // again; the node itself has to live until the animation ends.
        mask.Destroy();
        ScaleTo(node, 0, .25f, {.ease = Ease::InBack})->then = [&node] { node.Destroy(); };
    });
}

// Makes the body, then the column with its Layout, then the parts on its upper edge, and last the
// FramePlace that needs the column. `close` in the result is null if the options ask for no
// closing button.
Frame AddFrame(Node& parent, const FrameOptions& options)
{
    Node& body = parent.AddChild("body");
    body.size.x = options.width;
    Node& column = Put(body, {options.width / 2, 0}, {options.width, 0}, "column");
    // With the pivot at the top, a column that gets taller extends downwards and its upper edge
    // stays put.
    column.pivot = {.5f, 1};
    column.Add<Image>("ui/window_" + options.style);
    Touchable& ground = column.Add<Touchable>();        // taps between its parts do not go through
    column.Add<Layout>(Layout::Options{.direction = Layout::Down, .space = {0, options.space},
                                       .left = 36, .top = 96, .right = 36, .bottom = 58, .widens = true});
    Node& ribbon = PutRibbon(column, options.title, {options.width / 2, 16}, options.width - 130, options.style);
    ribbon.Add<Touchable>().click.Add(ribbon, [&ground] { ground.Tap(); });      // nor taps on the ribbon above the frame

    Button* close = nullptr;
    if (options.closes) {
        Node& button = Put(column, {options.width - 34, 16}, {72, 72}, "closeBtn");
        // The Layout would otherwise line the button up as a block; this way it stays on the
        // corner, in a slim window at x = 650 - 34 = 616.
        button.ignoresLayout = true;
        PutImage(button, "close", {36, 36}, 1.05f);
        close = &button.Add<Button>();
        close->margin = 12;
    }
    body.Add<FramePlace>(column, options.isLow);
    return {body, column, close, *ribbon.GetBelow<Text>()};
}

// Can be called again at any time: the old garland goes first, so garlands don't pile up. The
// column must have an Image and a child named "ribbon", as AddFrame makes them.
void SetStyle(Frame& frame, const std::string& style)
{
    SetStyle(*frame.column.Get<Image>(), style);
    SetStyle(*frame.column.Find("ribbon")->Get<Image>(), style);
    frame.title.SetStyle(TitleStyle(style));
    if (Node* garland = frame.column.Find("garland"))
        garland->Destroy();
    if (style == "Ordinary")
        return;
    // Fits the garland between 20 units at either side: a column of 650 gives 610 / 750 = .81.
    float scale = (frame.column.size.x - 40) / 750;
    Node& garland = PutGarland(frame.column, {20, 26}, scale, style);
    // The name is what the next SetStyle looks for to take this garland away.
    garland.name = "garland";
    garland.ignoresLayout = true;
    garland.MoveToBack();                               // behind the ribbon and the buttons on the edge
}

Node& AddPage(Node& parent)
{
    Node& page = parent.AddChild("body");
    page.size = {750, 1334};
    FitToScreen(page, [&page] {
        // Only the height decides, and the page never grows: a canvas of 1200 gives 1200 / 1334 =
        // .9, a taller one 1.
        float scale = std::min(1.f, Camera::instance->GetCanvasSize().y / page.size.y);
        page.scale = {scale, scale};
    });
    return page;
}

Node& PutRibbon(Node& parent, const std::string& title, Vec2 at, float most, const std::string& style)
{
    Node& ribbon = Put(parent, at, {380, 104}, "ribbon");
    ribbon.ignoresLayout = true;
    ribbon.Add<Image>("ui/ribbon_" + style);
    Text& text = PutText(ribbon, title, {0, 40}, most - 150, TitleStyle(style));
    // The ribbon fits its title within limits: a text of 300 gives 490, one of 100 gives the least
    // width of 380, and `most` wins over both. The text is centred afterwards because this changes
    // the width.
    ribbon.size.x = std::min(most, std::max(380.f, text.GetTextSize().x + 190));
    text.GetNode().position.x = ribbon.size.x / 2;
    return ribbon;
}

Node& AddBlock(Node& column, float height, const std::string& name)
{
    Node& block = column.AddChild(name);
    block.size = {InnerWidth(column), height};
    return block;
}

Text& AddPara(Node& column, const std::string& text, float size, const Colour& colour, Align align)
{
    // The block starts without height, since the text has to exist before it can be measured. The
    // measured height then goes to the block, and the text moves to its middle.
    Node& block = AddBlock(column, 0, "para");
    float width = block.size.x - 24;
    Text& para = PutText(block, text, {align == Align::Left ? 6 : block.size.x / 2, 0}, width,
                         {.size = size, .colour = colour, .align = align, .lines = 9});
    block.size.y = para.HeightFor(width);
    para.GetNode().position.y = -block.size.y / 2;
    return para;
}

Text& AddHeading(Node& column, const std::string& text)
{
    Node& block = AddBlock(column, 44, "heading");
    return PutText(block, text, {8, 22}, block.size.x - 16, Plain(25, Tone::Heading, Align::Left));
}

// ---- the stage

Node& AddStage(Node& column, float height, const std::string& picture, const StageOptions& options)
{
    // Zero stars still shows the row of empty places; only a negative number leaves it out.
    bool hasStars = options.stars >= 0;
    Node& block = AddBlock(column, height + (hasStars ? 26 : 0), "stage");
    // Stars need more room below the figure. A height of 270 puts the ground at 188 with stars and
    // at 220 without; the block itself is 296 or 270 high, as the stars hang over the plate's
    // lower edge.
    float width = block.size.x, ground = height - (hasStars ? 82 : 50);
    PutPlate(block, "stage", {0, 0}, {width, height});
    if (options.rays) {
        Node& sky = Put(block, {width / 2, (height - 62) / 2}, {width, height - 62});
        // Keeps the rays inside the upper part of the plate, which they would otherwise overlap.
        sky.clips = true;
        PutRays(sky, {width / 2, height / 2}, 1.15f, "rays");
    }
    Node& place = Put(block, {width / 2, ground}, {}, "place");
    if (!picture.empty()) {
        PutImage(place, "shade", {8, 0}, 1.4f);
        Settle(Stand(place, picture, {}, {width * .6f, ground + (hasStars ? 36.f : 8.f)}, height - ground - 8), .2f);
    }
    if (!options.level.empty())
        PutPill(block, options.level, {16, 32}, {.size = 22, .align = Align::Left});
    if (hasStars) {
        PutPlate(block, "pill", {width / 2 - 116, height - 24}, {232, 48});
        PutStars(block, options.stars, 5, {width / 2, height - 1});
    }
    return place;
}

Figure& PutActor(Node& stage, const std::string& skeleton, const std::string& skin, const std::string& animation,
                 float size, Vec2 foot)
{
    // The shadow belongs to the stage and not to the figure's node, so `size` and `foot` don't
    // affect it.
    PutImage(stage, "shade", {8, 0}, 1.4f);
    Node& node = Put(stage, foot);
    node.scale = {size, size};
    Figure& figure = node.Add<Figure>(skeleton, skin);
    figure.Play(animation);
    return figure;
}

// ---- pages

Tabs AddTabs(Node& column, const std::vector<std::string>& names, const TabsOptions& options)
{
    Node& block = AddBlock(column, options.small ? 60 : 80, "tabs");
    // Equal shares after the gaps of 8: three names in 578 get (578 - 16) / 3 = 187 each.
    float width = (block.size.x - 8 * float(names.size() - 1)) / float(names.size());
    Tabs tabs;
    for (size_t i = 0; i < names.size(); i++) {
        Node& tab = Put(block, {width / 2 + float(i) * (width + 8), block.size.y / 2},
                        {width, options.small ? 52.f : 80.f}, names[i]);
        tab.Add<Image>();
        PutText(tab, names[i], tab.size / 2 - Vec2{0, 2}, width - 24);
        tabs.buttons.push_back(&tab.Add<Button>(false));
        tabs.buttons.back()->margin = options.small ? 14 : 0;

        Node& page = AddBlock(column, 0, "page");
        // A page is a column inside the column, so it takes over the same spacing and its blocks
        // look as if they stood in the window directly.
        float space = column.Get<Layout>() ? column.Get<Layout>()->options.space.y : 0;
        page.Add<Layout>(Layout::Options{.space = {0, space}, .widens = true});
        tabs.pages.push_back(&page);
    }
    // Captures copies of the two lists, because `tabs` is a local that is returned while the click
    // handlers live on. The copied pointers stay usable only as long as the tabs and pages exist.
    tabs.choose = [buttons = tabs.buttons, pages = tabs.pages, small = options.small,
                   changed = options.changed](int chosen) {
        for (int i = 0; i < int(buttons.size()); i++) {
            bool on = i == chosen;
            Node& tab = buttons[size_t(i)]->GetNode();
            tab.Get<Image>()->Set(small ? on ? "ui/well_dark" : "ui/slot" : on ? "ui/tab_on" : "ui/tab_off");
            TextStyle dark = Plain(small ? 23 : 26, Tone::Heading);
            // The two sizes are opposites: among large tabs the ones not chosen have pale text on
            // blue, among small ones the chosen tab has pale text on a dark ground.
            tab.GetBelow<Text>()->SetStyle(on == small ? OnColour(dark.size, small ? "ink" : "blue") : dark);
            pages[size_t(i)]->SetOn(on);
        }
        if (changed)
            changed(chosen);
    };
    for (int i = 0; i < int(names.size()); i++)
        tabs.buttons[size_t(i)]->click.Add(*tabs.buttons[size_t(i)], [choose = tabs.choose, i] { choose(i); });
    // Runs after all pages exist and calls `changed` too, before the caller has the result. A
    // `changed` that uses the returned Tabs must allow for this first call.
    tabs.choose(options.chosen);
    return tabs;
}

// ---- values

std::vector<Text*> AddFacts(Node& column, const std::vector<Fact>& facts, bool dark)
{
    // Rows are 58 apart with 6 to spare at top and bottom: three facts give 186, with middles at
    // 35, 93 and 151.
    Node& block = AddBlock(column, float(facts.size()) * 58 + 12, "facts");
    float width = block.size.x;
    PutPlate(block, dark ? "well_dark" : "well", {0, 0}, block.size);
    std::vector<Text*> values;
    for (size_t i = 0; i < facts.size(); i++) {
        const Fact& fact = facts[i];
        float y = 35 + float(i) * 58;
        PutPicture(block, fact.icon, {38, y}, 42);
        Text& value = PutText(block, fact.value, {width - 24, y}, 0,
                              Plain(24, fact.colour, Align::Right));
        // Half the width is only a start; EndBefore then lets the label reach up to its value, so
        // a longer value shortens the label.
        EndBefore(PutText(block, fact.label, {70, y}, width / 2,
                          {.size = 22, .colour = dark ? fact.colour : Tone::Body, .align = Align::Left}),
                  value.GetNode());
        if (i > 0)
            PutPlate(block, dark ? "line_dark" : "line", {20, y - 31}, {width - 40, 4});
        values.push_back(&value);
    }
    return values;
}

std::vector<Caption*> AddChips(Node& column, const std::vector<Chip>& chips)
{
    Node& block = AddBlock(column, 60, "chips");
    // Three chips in 578 get (578 - 20) / 3 = 186 each.
    float width = (block.size.x - 10 * float(chips.size() - 1)) / float(chips.size());
    std::vector<Caption*> captions;
    for (size_t i = 0; i < chips.size(); i++) {
        Node& plate = PutPlate(block, "well", {float(i) * (width + 10), 0}, {width, 60}).GetNode();
        captions.push_back(&AddCaption(plate, {.text = chips[i].text, .icon = chips[i].icon,
                                               .style = Plain(23, chips[i].colour),
                                               .iconSize = 40, .side = 12}));
    }
    return captions;
}

Caption& AddAmount(Node& column, const std::string& coins)
{
    Node& block = AddBlock(column, 88, "amount");
    return PutAmount(block, coins, block.size / 2, "coin", 64);
}

Caption& AddPill(Node& column, const std::string& time)
{
    Node& block = AddBlock(column, 40, "pill");
    return PutPill(block, time, {block.size.x / 2, 18}, {.icon = "clock"});
}

Bar& AddBar(Node& column, float amount, const BarOptions& options, const std::string& icon)
{
    Node& block = AddBlock(column, options.height, "bar");
    // An icon takes the left end and the bar runs to the right edge; without one the bar is
    // centred. In 578 that gives 512 or 498.
    float left = icon.empty() ? 40 : 66, right = icon.empty() ? 40 : 0;
    if (!icon.empty())
        PutPicture(block, icon, {30, options.height / 2}, 52);
    return PutBar(block, {left, options.height / 2}, block.size.x - left - right, amount, options);
}

std::vector<Node*> AddTiles(Node& column, const std::vector<TileOptions>& tiles, float delay)
{
    constexpr int Most = 4;
    constexpr Vec2 Size{132, 140};
    // Rounds the rows up: six tiles make two rows and a height of 2 * 150 - 10 = 290. No tiles
    // give no rows and a height of 0, and the clamp keeps `columns` from being 0 as a divisor.
    int count = int(tiles.size()), columns = std::clamp(count, 1, Most), rows = (count + Most - 1) / Most;
    Node& block = AddBlock(column, std::max(0.f, float(rows) * (Size.y + 10) - 10), "tiles");
    // Tiles move closer when four don't fit with the usual gap: 578 gives a step of 588 / 4 = 147
    // instead of 152.
    float width = block.size.x, step = std::min(Size.x + 20, (width + 10) / float(columns));
    std::vector<Node*> result;
    for (int i = 0; i < count; i++) {
        // Counts the tiles of this row so that a short last row is centred: of six, the last two
        // stand half a step left and right of the middle.
        int inRow = std::min(Most, count - i / Most * Most);
        float x = width / 2 + (float(i % Most) - float(inRow - 1) / 2) * step;
        result.push_back(&PutTile(block, tiles[size_t(i)], {x, Size.y / 2 + float(i / Most) * (Size.y + 10)}, Size));
        Pop(*result.back(), delay + .06f * float(i));
    }
    return result;
}

Node& AddEmpty(Node& column, const std::string& picture, const std::string& text)
{
    Node& block = AddBlock(column, 300, "empty");
    float middle = block.size.x / 2;
    PutImage(block, "rays", {middle, 120}, .7f);
    PutPicture(block, picture, {middle, 120}, 130).alpha = .75f;
    PutText(block, text, {middle, 256}, block.size.x - 80, {.size = 22, .colour = Tone::Soft, .lines = 2});
    return block;
}

// ---- controls

std::vector<Button*> AddButtons(Node& column, const std::vector<ButtonLook>& looks)
{
    // Needs one or two looks; the second is read whenever there isn't exactly one, and further
    // ones are ignored.
    Node& block = AddBlock(column, looks.size() == 1 ? 96 : 92, "buttons");
    float width = block.size.x, middle = block.size.y / 2;
    if (looks.size() == 1)
        return {&PutButton(block, looks[0], {width / 2, middle}, std::min(340.f, width), 96)};
    // A breathing second button gets the larger share: of 578 - 18 = 560 the first takes 235 and
    // the second 325; otherwise both get 280.
    float first = (width - 18) * (looks[1].breathes ? .42f : .5f), second = width - 18 - first;
    return {&PutButton(block, looks[0], {first / 2, middle}, first),
            &PutButton(block, looks[1], {width - second / 2, middle}, second)};
}

// Runs `fill` at once and again after each signal, on an emptied part. Nothing outside should hold
// on to blocks that `fill` made, and whatever `fill` captures has to last as long as the part.
void AddChanging(Node& column, std::initializer_list<Signal<>*> changes, std::function<void(Node&)> fill)
{
    Node& part = AddBlock(column, 0, "part");
    part.Add<Layout>(Layout::Options{.space = {0, 18}, .widens = true});
    fill(part);
    for (Signal<>* change : changes)
        change->Add(part, [&part, fill] {
            Empty(part);
            fill(part);
        });
}

namespace {

// `control` is the width kept free on the right, so that a long label doesn't run under the
// control that the caller puts there.
Node& AddSetting(Node& column, const std::string& label, float control)
{
    Node& block = AddBlock(column, 76, "setting");
    PutText(block, label, {10, 38}, block.size.x - control - 20, Plain(25, Tone::Heading, Align::Left));
    return block;
}

}

Button& AddSwitch(Node& column, const std::string& label, bool on, std::function<void(bool)> changed)
{
    Node& block = AddSetting(column, label, 116);
    return PutSwitch(block, {block.size.x - 62, 38}, on, std::move(changed));
}

Stepper AddStepper(Node& column, const std::string& label, const std::string& value)
{
    Node& block = AddSetting(column, label, 360);
    return PutStepper(block, value, {block.size.x - 180, 38});
}

TextField& AddTextField(Node& column, const std::string& hint, int lines)
{
    Node& block = AddBlock(column, 44 + 33 * float(lines), "field");
    block.Add<Image>("ui/well");
    constexpr float Edge = 22;
    Text& text = PutText(block, hint, {24, block.size.y / 2}, block.size.x - 48,
                         {.size = 25, .colour = Tone::Heading, .align = Align::Left, .lines = lines, .top = true,
                          .typed = true});
    // Leaves 33 per line for the text, 22 less than the block at top and bottom. The field's
    // margin of the same size makes up for it, so taps near the rim count too.
    text.GetNode().size.y = block.size.y - 2 * Edge;
    TextField& field = text.GetNode().Add<TextField>();
    field.margin = Edge;
    return field;
}
