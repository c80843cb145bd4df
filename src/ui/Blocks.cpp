/*
 * Builds the parts that windows are stacked from. AddFrame makes a column with a vertical Layout,
 * and most of the other functions append a block as wide as the column's inside and return the
 * nodes, texts or buttons that the caller goes on working with. Inside a block, the Put functions
 * take places from the top left with y growing downward, while a node's own position.y is negative
 * below the top. Several widths depend on the size of a text, so the text is made first and its
 * neighbours are fitted to it.
 */
#include "ui/Blocks.h"

#include "engine/Camera.h"
#include "engine/Clock.h"
#include "engine/Layout.h"
#include "engine/Moves.h"

#include <algorithm>
#include <cmath>

namespace {

// Keeps a frame a little above the middle of the screen, below the top bar, whatever its height becomes.
class FramePlace final : public Component
{
public:
    explicit FramePlace(Node& column) : column(column) {}

    void Woken() override
    {
        // The column starts with height 0 and gets its real height from its Layout, so the frame
        // is placed again whenever a layout is reported.
        Clock::instance->layout.Add(*this, [this](float) { Arrange(); });
        Arrange();
    }

private:
    void Arrange()
    {
        // Stays 0 without a visible strip; otherwise it is the tallest strip and the gap of 16
        // above it.
        float below = 0;                                // a strip under the frame belongs to it
        for (auto& child : GetNode().GetChildren())
            if (child.get() != &column && child->IsOn())
                below = std::max(below, child->size.y + 16);
        float screen = Camera::instance->GetCanvasSize().y, all = column.size.y + below;
        // On a screen of 1600 a frame of 1000 gets top 290, and its middle lies 10 above the
        // screen's. A frame of 1400 would get 90, so the limit of 170 holds and it moves down,
        // clear of the top bar.
        float top = std::max(170.f, (screen - all) / 2 - 10);
        GetNode().size = {column.size.x, all};
        GetNode().position = {0, screen / 2 - top - all / 2};
        // Strips that are switched off are placed too, so that they are right when they come on.
        for (auto& child : GetNode().GetChildren())
            if (child.get() != &column)
                child->position.y = -(column.size.y + 16 + child->size.y / 2);
    }

    Node& column;
};

float InnerWidth(const Node& column)
{
    // A column without a Layout has no padding and gives its full width. A frame 700 wide with 36
    // on both sides leaves 628.
    auto layout = column.Get<Layout>();
    return column.size.x - (layout ? layout->options.left + layout->options.right : 0);
}

}

Node& AddVeil(Node& parent, const Colour& colour)
{
    Node& veil = parent.AddChild("veil");
    veil.anchorMin = {0, 0};
    veil.anchorMax = {1, 1};
    veil.Add<Image>("", colour);
    // Takes the taps that would otherwise reach what lies under the veil.
    veil.Add<Touchable>();
    veil.alpha = 0;
    FadeTo(veil, 1, .4f);
    return veil;
}

Frame AddFrame(Node& parent, const FrameOptions& options)
{
    Node& body = parent.AddChild("body");
    Node& column = Put(body, {options.width / 2, 0}, {options.width, 0}, "column");
    // With the pivot at its top edge the column grows downward as blocks are added, and the ribbon
    // stays where it is.
    column.pivot = {.5f, 1};
    column.Add<Image>("ui/window_" + options.style);
    column.Add<Touchable>();                            // taps beside its parts do not go through
    column.Add<Layout>(Layout::Options{.direction = Layout::Down, .space = {0, options.space},
                                       .left = 36, .top = 96, .right = 36, .bottom = 58, .widens = true});

    TextStyle style = OnColour(40, options.style == "Ordinary" ? "red" : "ink");
    Node& ribbon = Put(column, {options.width / 2, 16}, {380, 104}, "ribbon");
    // The ribbon sits across the upper edge, so the Layout must not stack it among the blocks. The
    // same goes for the close button.
    ribbon.ignoresLayout = true;
    ribbon.Add<Image>("ui/ribbon_" + options.style);
    Text& title = PutText(ribbon, options.title, {0, 40}, options.width - 130 - 150, style);
    // The ribbon follows the measured title within limits. In a frame 700 wide, a title of 150
    // gets the least width, 380; one of 300 gets 490; one of 420 would need 610 and gets 570.
    ribbon.size.x = std::min(options.width - 130, std::max(380.f, title.GetTextSize().x + 190));
    title.GetNode().position.x = ribbon.size.x / 2;

    // Stays nullptr in a frame that can't be closed this way, so users of Frame must check it.
    Button* close = nullptr;
    if (options.closes) {
        Node& button = Put(column, {options.width - 34, 16}, {72, 72}, "closeBtn");
        button.ignoresLayout = true;
        PutImage(button, "close", {36, 36}, 1.05f);
        close = &button.Add<Button>();
        close->margin = 12;
    }
    body.Add<FramePlace>(column);
    return {body, column, close, title};
}

Node& AddBlock(Node& column, float height, const std::string& name)
{
    Node& block = column.AddChild(name);
    block.size = {InnerWidth(column), height};
    return block;
}

Text& AddPara(Node& column, const std::string& text, float size, const Colour& colour, Align align)
{
    // The height is unknown until the text has been wrapped to the width, so the block starts at 0
    // and is corrected below, and the text is then centred in it.
    Node& block = AddBlock(column, 0, "para");
    float width = block.size.x - 24;
    Text& para = PutText(block, text, {align == Align::Left ? 6 : block.size.x / 2, 0}, width,
                         {.size = size, .colour = colour, .align = align, .lines = 9});
    block.size.y = para.HeightFor(width);
    para.GetNode().position.y = -block.size.y / 2;
    return para;
}

Text& AddHeading(Node& column, const std::string& text, const std::string& right)
{
    Node& block = AddBlock(column, 44, "heading");
    if (!right.empty())
        PutText(block, right, {block.size.x - 8, 20}, 0, {.size = 20, .colour = Tone::Soft, .align = Align::Right});
    return PutText(block, text, {8, 20}, block.size.x * .66f, {.size = 25, .colour = Tone::Heading, .align = Align::Left});
}

Node& AddStage(Node& column, float height, const StageOptions& options)
{
    bool hasStars = options.stars >= 0;
    Node& block = AddBlock(column, height + (hasStars ? 26 : 0), "stage");
    // Stars need room at the bottom, so the ground rises: at height 200 it lies at 118 instead of
    // 150, and the block grows to 226. A negative number of stars means none; 0 shows a row of
    // empty ones.
    float width = block.size.x, ground = height - (hasStars ? 82 : 50);
    PutPlate(block, "stage", {0, 0}, {width, height});
    if (options.rays) {
        Node& sky = Put(block, {width / 2, (height - 62) / 2}, {width, height - 62});
        // The rays are larger than the sky and turn, so they have to be cut off at its edges.
        sky.clips = true;
        TurnBy(PutImage(sky, "rays", {width / 2, height / 2}, 1.15f).GetNode(), -360, 24, {.repeat = Repeat::FromStart});
    }
    Node& snow = Put(block, {width / 2, height / 2}, {width, height});
    snow.clips = true;
    PutImage(snow, "shade", {width / 2 + 8, ground}, 1.4f);
    // An empty node on the ground line. Callers add their drawing to it and needn't know the
    // stage's measures.
    Node& place = Put(block, {width / 2, ground}, {}, "thing");
    if (!options.level.empty()) {
        Node& level = PutPill(block, options.level, {0, 32}, "", 22);
        // The pill's width depends on its text, so it is moved afterwards to keep its left edge at
        // 28.
        level.position.x = 28 + level.size.x / 2;
    }
    if (hasStars) {
        PutPlate(block, "pill", {width / 2 - 116, height - 24}, {232, 48});
        PutStars(block, options.stars, 5, {width / 2, height - 1});
    }
    return place;
}

// What is shown drops a little and settles when the window opens.
Node& AddStage(Node& column, float height, const std::string& drawing, float scale, const StageOptions& options)
{
    Node& place = AddStage(column, height, options);
    Node& thing = place.AddChild(drawing);
    thing.scale = {scale, scale};
    thing.Add<Image>(drawing);
    thing.position.y = 12;
    MoveYTo(thing, 0, .35f, {.ease = Ease::OutBack, .delay = .2f});
    return place;
}

Tabs AddTabs(Node& column, const std::vector<std::string>& names, int chosen, std::function<void(int)> changed)
{
    Node& block = AddBlock(column, 80, "tabs");
    // The tabs share the width with gaps of 8 between them: three in 628 get 204 each. There must
    // be at least one name.
    float width = (block.size.x - 8 * float(names.size() - 1)) / float(names.size());
    std::vector<Button*> buttons;
    for (size_t i = 0; i < names.size(); i++) {
        Node& tab = Put(block, {width / 2 + float(i) * (width + 8), 40}, {width, 80}, names[i]);
        tab.Add<Image>();
        PutText(tab, names[i], {width / 2, 38}, width - 24);
        buttons.push_back(&tab.Add<Button>(false));
    }
    // The lambda holds copies of the buttons and the callback, since it is still called from taps
    // after this function has returned.
    auto choose = [buttons, changed](int index) {
        for (size_t i = 0; i < buttons.size(); i++) {
            bool on = int(i) == index;
            buttons[i]->GetNode().Get<Image>()->Set(on ? "ui/tab_on" : "ui/tab_off");
            buttons[i]->GetNode().GetBelow<Text>()->SetStyle(on ? TextStyle{.size = 26, .colour = Tone::Heading} : OnColour(26, "blue"));
        }
        if (changed)
            changed(index);
    };
    for (size_t i = 0; i < buttons.size(); i++)
        buttons[i]->click.Add(*buttons[i], [choose, i] { choose(int(i)); });
    // This already calls `changed`, before the caller has the returned Tabs. The callback must not
    // use them, and whatever it fills has to exist by now.
    choose(chosen);
    return {buttons, choose};
}

std::vector<Text*> AddFacts(Node& column, const std::vector<Fact>& facts, bool dark)
{
    // Each fact takes 58: three make a block of 186, with their middles at 35, 93 and 151.
    Node& block = AddBlock(column, float(facts.size()) * 58 + 12, "facts");
    float width = block.size.x;
    PutPlate(block, dark ? "well_dark" : "well", {0, 0}, block.size);
    std::vector<Text*> values;
    for (size_t i = 0; i < facts.size(); i++) {
        const Fact& fact = facts[i];
        float y = 35 + float(i) * 58;
        PutIcon(block, fact.icon, {38, y}, 42);
        // The value comes first because the label gets what it leaves: with a width of 628 and a
        // value of 80, the label may take 438.
        Text& value = PutText(block, fact.value, {width - 24, y}, 0, {.size = 24, .colour = fact.colour, .align = Align::Right});
        PutText(block, fact.label, {70, y}, width - 110 - value.GetTextSize().x,
                {.size = 22, .colour = dark ? fact.colour : Tone::Body, .align = Align::Left});
        if (i > 0)
            PutPlate(block, dark ? "line_dark" : "line", {20, y - 31}, {width - 40, 4});
        // The texts are returned in the order of the facts, so that a caller can change a value
        // later. The labels' room isn't measured again then.
        values.push_back(&value);
    }
    return values;
}

std::vector<Text*> AddChips(Node& column, const std::vector<Fact>& facts)
{
    Node& block = AddBlock(column, 60, "chips");
    // Equal shares with gaps of 10: two chips in 628 get 309 each.
    float width = (block.size.x - 10 * float(facts.size() - 1)) / float(facts.size());
    std::vector<Text*> values;
    for (size_t i = 0; i < facts.size(); i++) {
        Node& chip = PutPlate(block, "well", {float(i) * (width + 10), 0}, {width, 60}).GetNode();
        Text& value = PutText(chip, facts[i].value, {0, 30}, width - 72, {.size = 23, .colour = Tone::Heading});
        float text = value.GetTextSize().x;
        // Icon and text are centred as a pair. In a chip 200 wide with a text of 60, the text's
        // middle is at 120 and the icon's at 62, which leaves 8 between them.
        value.GetNode().position.x = width / 2 + 20;
        PutIcon(chip, facts[i].icon, {width / 2 - text / 2 - 8, 30}, 40);
        values.push_back(&value);
    }
    return values;
}

List AddList(Node& column, float height, float space, int columns)
{
    Node& block = AddBlock(column, height, "list");
    Node& view = Put(block, block.size / 2, block.size, "view");
    Node& content = view.AddChild("content");
    // Only the width is set here; the height follows from the Layout as rows are added, and the
    // view scrolls what doesn't fit.
    content.size.x = block.size.x;
    content.Add<Layout>(Layout::Options{.direction = columns > 1 ? Layout::Grid : Layout::Down, .space = {columns > 1 ? 8.f : 0.f, space},
                                        .bottom = 16, .columns = columns});
    ScrollView& scroll = view.Add<ScrollView>(content);
    // The last row fades, so that everyone sees that it goes on.
    Node& fade = PutPlate(block, "fade", {-8, height - 43}, {block.size.x + 16, 44}).GetNode();
    // The fade lies over the last visible row, which must still get its taps.
    fade.takesTaps = false;
    return {block, content, scroll};
}

Node& AddEmpty(Node& column, const std::string& icon, const std::string& text)
{
    Node& block = AddBlock(column, 300, "empty");
    float middle = block.size.x / 2;
    PutImage(block, "rays", {middle, 120}, .7f);
    PutIcon(block, icon, {middle, 120}, 130);
    PutText(block, text, {middle, 256}, block.size.x - 80, {.size = 22, .colour = Tone::Soft, .lines = 2});
    return block;
}

std::vector<Button*> AddButtons(Node& column, const std::vector<Maker>& buttons, float share)
{
    Node& block = AddBlock(column, 92, "buttons");
    float width = block.size.x;
    // Takes one or two makers. A single button is centred, at most 340 wide, and ignores the
    // share.
    if (buttons.size() == 1)
        return {&buttons[0](block, {width / 2, 46}, std::min(340.f, width))};
    // The share divides what the gap of 18 leaves: .4 of a block of 628 gives 244 and 366.
    float first = (width - 18) * share, second = width - 18 - first;
    return {&buttons[0](block, {first / 2, 46}, first), &buttons[1](block, {width - second / 2, 46}, second)};
}

Node& AddRow(Node& list, const RowOptions& options)
{
    Node& row = AddBlock(list, options.height, "row");
    // The tile is a square that leaves 50 of the row's height free, so a row 130 high has a tile
    // of 80. The positions below are derived from it.
    float width = row.size.x, height = options.height, tile = height - 50;
    row.Add<Image>("ui/" + options.plate);
    Node& well = PutPlate(row, "well", {14, 22}, {tile, tile}).GetNode();
    if (!options.icon.empty())
        PutIcon(well, options.icon, {tile / 2, tile / 2}, tile * .7f);
    if (!options.drawing.empty()) {
        Node& thing = Put(well, {tile / 2, tile * .86f}, {}, options.drawing);
        thing.scale = {options.drawingScale, options.drawingScale};
        thing.Add<Image>(options.drawing);
    }
    // In a row 628 wide with a tile of 80, the text starts at 110 and has 314 with a button,
    // ending at 424. The button is 164 wide around 532, so it begins at 450.
    float x = tile + 30, room = width - tile - 50 - (options.action ? 184 : 0), middle = height / 2;
    bool line = bool(options.line);
    TextStyle small{.size = 21, .align = Align::Left, .lines = line ? 1 : 2};
    bool two = false;
    if (!options.text.empty()) {
        Text& text = PutText(row, options.text, {x, 0}, room, small);
        // A height above 30 at this size means that the text has wrapped. It is put at 0 first,
        // because its place depends on this.
        two = !line && text.HeightFor(room) > 30;
        text.GetNode().position.y = -(line ? 69 : middle + (two ? 16 : 14));
    }
    // Title and text are centred together. In a row 130 high the title is at 61 alone, at 44 over
    // one line of text and at 31 over two; with an extra line below, everything has fixed places:
    // 35, 69 and 108.
    float titleY = line ? 35 : middle - (two ? 34 : options.text.empty() ? 4 : 21);
    PutText(row, options.title, {x, titleY}, room, {.size = 24, .colour = Tone::Heading, .align = Align::Left});
    if (line)
        options.line(row, {x, 108});
    if (options.action)
        options.action(row, {width - 96, middle - 3}, 164);
    return row;
}

Node& AddSlot(Node& grid, const SlotOptions& options)
{
    // Indexed by SlotState, so the order must match that of the enum.
    static const char* const Plates[] = {"ui/slot", "ui/slot_using", "ui/slot_locked"};
    Node& slot = grid.AddChild("slot");
    slot.size = options.size;
    slot.Add<Image>(Plates[int(options.state)]);
    Vec2 size = options.size;
    bool locked = options.state == SlotState::Locked;
    Node& thing = Put(slot, {size.x / 2, size.y * .42f + options.drop}, {}, options.drawing);
    thing.scale = {options.scale, options.scale};
    thing.Add<Image>(options.drawing + (locked ? "~flat" : ""), locked ? Colour::Hex(0xc1ae9d) : Colour());
    if (options.state == SlotState::Using)
        PutIcon(slot, "ok", {size.x - 22, 20}, 52);
    if (locked) {
        PutIcon(slot, "lock", {size.x / 2, size.y - 28}, 46);
        // A locked slot shows the lock where the text would be; its text, icon and colour are not
        // used.
        return slot;
    }
    // The slot in use has its own colour, which takes precedence over the one in the options.
    Colour colour = options.state == SlotState::Using ? Tone::Good : options.colour;
    Text& text = PutText(slot, options.text, {size.x / 2, size.y - 28}, size.x - 16, {.size = 22, .colour = colour});
    if (!options.icon.empty()) {
        // The text moves right to make room for the icon. In a slot 150 wide, a text of 60 goes
        // from 75 to 92 and starts at 62; the icon, 32 wide around 41, ends at 57.
        float width = text.GetTextSize().x;
        PutIcon(slot, options.icon, {size.x / 2 - width / 2 - 4, size.y - 28}, 32);
        text.GetNode().position.x += 17;
    }
    return slot;
}
