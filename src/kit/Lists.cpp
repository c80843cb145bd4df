/*
 * Builds scrolling lists, plain grids, and the rows, slots, cards and banners that stand in them.
 * A list is three nested nodes: a block that takes its place in the column, a view that reaches a
 * little beyond it, and the content, whose Layout arranges the entries. ListHeight sits on the
 * block and fits block and view to the content and to the room on the screen. Slots and cards take
 * their width from the grid's Layout, so the grid needs its width and its Layout before the first
 * of them is added.
 */
#include "kit/Lists.h"

#include "engine/Layout.h"
#include "kit/Beside.h"
#include "kit/Motions.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr Vec2 Over{20, 10};                            // room for stickers and shadows that reach beyond the entries
constexpr float NextShows = 44;                         // at least this much of the last entry shows, and as much is cut off

// Sets the height of the block and the view whenever it is arranged, and shows the fades by how
// much is hidden. It reads the content's height and scroll position, but changes neither.
class ListHeight final : public Arranger
{
public:
    ListHeight(Node& content, Node& view, Node& above, Node& below, float wanted)
        : content(content), view(view), above(above), below(below), wanted(wanted)
    {
    }

    void Arrange() override
    {
        float all = content.size.y - 2 * Over.y, room = GetRoomOnScreen(GetNode());
        float height = std::min(wanted > 0 ? wanted : all, room);
        bool isCut = all > height + 1;
        // A fixed height that fits the screen is kept exactly, even if it ends between two
        // entries. Only a height that the screen has limited is moved to cut through one.
        if (isCut && height != wanted)
            height = CutInsideEntry(height);
        GetNode().size.y = std::max(height, 120.f);
        view.size.y = GetNode().size.y + (isCut ? 1 : 2) * Over.y;         // otherwise a list that fits could scroll a little
        // What is hidden on either side counts in full after Over.y units, so a fade comes in
        // gradually over the first 10 units of scrolling.
        float hiddenAbove = content.position.y, hiddenBelow = content.size.y - view.size.y - hiddenAbove;
        above.alpha = std::clamp(hiddenAbove / Over.y, 0.f, 1.f);
        below.alpha = std::clamp(hiddenBelow / Over.y, 0.f, 1.f);
    }

private:
    // Cuts through the last entry, so that everyone sees that the list goes on: never between two, if all are equally high.
    float CutInsideEntry(float height) const
    {
        std::vector<const Node*> entries;
        for (auto& child : content.GetChildren())
            if (child->IsOn() && !child->ignoresLayout)
                entries.push_back(child.get());
        // Only the first and the last entry are compared. If they differ, or there is just one,
        // there is no common step to reckon with and the height stays.
        if (entries.size() < 2 || entries.front()->size.y != entries.back()->size.y)
            return height;
        float step = entries.front()->size.y + content.Get<Layout>()->options.space.y, shows = std::fmod(height, step);
        // Rows of 148 with 12 between them give a step of 160. A height of 660 shows 20 of the
        // last row, too little, and shrinks to 596; 790 shows 150, almost all, and shrinks to 756;
        // 700 shows 60 and stays. The result is never more than the height given.
        return shows < NextShows ? height - shows - NextShows : std::min(height, height - shows + step - NextShows);
    }

    Node &content, &view, &above, &below;
    float wanted;
};

Layout::Options Cells(int columns, Vec2 space)
{
    return {.direction = columns > 1 ? Layout::Grid : Layout::Down, .space = space, .columns = columns};
}

// Entries fade where the list goes on, and an arrow at the bottom says so even when it is cut between two entries. A
// clipped area ends on whole pixels, so the fade reaches a little further.
Node& AddFade(Node& block, bool isAbove)
{
    constexpr float Further = 2;
    Node& fade = block.AddChild("fade");
    fade.anchorMin = {0, isAbove ? 1.f : 0.f};
    fade.anchorMax = {1, fade.anchorMin.y};
    // The view starts Over.y above the block but, when the list is cut, ends level with it. So
    // only the upper fade has to be moved by Over.y as well.
    fade.position.y = isAbove ? Over.y + Further : -Further;
    fade.size = {Over.x, NextShows};
    // With the pivot on its lower edge, the lower fade reaches up into the list, and the upper
    // one, mirrored by its negative scale, reaches down into it.
    fade.pivot = {.5f, 0};
    fade.scale.y = isAbove ? -1 : 1;
    // It lies over the entries, which must still get their taps.
    fade.takesTaps = false;
    fade.Add<Image>("ui/fade");
    if (!isAbove) {
        Node& arrow = PutPicture(fade, "more", {}, 30);
        arrow.anchorMin = arrow.anchorMax = {.5f, 0};
        arrow.position.y = -10;
    }
    return fade;
}

// The width of an entry in a grid or a list
float CellWidth(const Node& grid)
{
    auto& options = grid.Get<Layout>()->options;
    float inside = grid.size.x - options.left - options.right, space = options.space.x;
    // n cells have n - 1 spaces between them, so one space is added before dividing. With 690
    // inside, 4 columns and spaces of 8, a cell is 698 / 4 - 8 = 166.5 wide.
    return options.direction == Layout::Grid ? (inside + space) / float(options.columns) - space : inside;
}

}

List AddList(Node& column, const ListOptions& options)
{
    Node& block = AddBlock(column, options.height, "list");
    float width = block.size.x;
    Node& view = Put(block, {width / 2, -Over.y}, {width + 2 * Over.x, options.height + Over.y}, "view");
    // Hung from its top edge, so that a height set later by ListHeight changes only where the view
    // ends.
    view.pivot.y = 1;
    Node& content = view.AddChild("content");
    // As wide as the view. The Layout's margins take the extra width off again, so entries are
    // exactly as wide as the column's block.
    content.size.x = width + 2 * Over.x;
    Layout::Options cells = Cells(options.columns, {8, options.columns > 1 ? 8 : options.space});
    cells.left = cells.right = Over.x;
    cells.top = cells.bottom = Over.y;
    content.Add<Layout>(cells);
    ScrollView& scroll = view.Add<ScrollView>(content);

    block.Add<ListHeight>(content, view, AddFade(block, true), AddFade(block, false), options.height);
    return {block, content, scroll};
}

void ScrollTo(const List& list, const Node& entry, float seconds)
{
    list.content.Get<Layout>()->Arrange();              // a hidden page is not arranged by itself
    Clock::instance->layout.Raise(0);                   // one that has just appeared doesn't know its room yet
    Transform place;                                    // not through world coordinates: a window that opens has no size yet
    // Collects the local transforms from the entry up to the content, which gives the entry's
    // upper edge in the content's own coordinates. The entry may be nested deeper, but must lie
    // inside this list, as the walk ends only at its content.
    for (const Node* node = &entry; node != &list.content; node = node->GetParent())
        place = node->GetLocal() * place;
    float top = (place * entry.GetRectangle().max).y;
    list.scroll.ScrollTo(list.content.GetRectangle().max.y - top - NextShows, seconds);       // below the fade
}

Node& AddGrid(Node& column, int columns, Vec2 space)
{
    Node& grid = AddBlock(column, 0, "grid");
    grid.anchorMin = grid.anchorMax = grid.pivot = {0, 1};
    grid.Add<Layout>(Cells(columns, space));
    return grid;
}

Row AddRow(Node& list, const RowOptions& options)
{
    Node& row = AddBlock(list, options.height, "row");
    float width = row.size.x, height = options.height, tile = height - 50, middle = height / 2;
    row.Add<Image>(options.locked ? "ui/slot_locked" : "ui/row");
    Node& well = PutPlate(row, "well", {14, 22}, {tile, tile}).GetNode();
    bool isDrawing = options.picture.starts_with("park/");
    Node& picture = PutPicture(well, options.picture + (options.locked && isDrawing ? "~flat" : ""),
                               {tile / 2, tile / 2}, tile * (isDrawing ? 1.06f : .7f));
    if (options.locked && isDrawing)
        picture.Get<Image>()->colour = Tone::Locked;

    bool hasLine = !options.capsule.text.empty() || !options.gain.text.empty();
    // The texts end at width - 20, or at width - 204 if there is a button, whose left edge lies at
    // width - 96 - 82 = width - 178.
    float x = tile + 30, room = width - tile - 50 - (options.action ? 184 : 0);
    Text& title = PutText(row, options.title, {x, 0}, room, Plain(24, Tone::Heading, Align::Left));
    Text& text = PutText(row, options.text, {x, 0}, room, {.size = 21, .align = Align::Left, .lines = hasLine ? 1 : 2});
    // A text higher than 30 has wrapped to a second line, so the title has to move up to make
    // room.
    bool isLong = !hasLine && text.HeightFor(room) > 30;
    // With a third line the places are fixed and suit the default height of 148. Otherwise they go
    // by the middle: at 148 the title stands at -53 above a single line at -88, or at -40 above
    // two lines at -90. A title alone stands at -70.
    title.GetNode().position.y = hasLine ? -35 : -middle + (isLong ? 34 : options.text.empty() ? 4 : 21);
    text.GetNode().position.y = hasLine ? -69 : -middle - (isLong ? 16 : 14);

    // Capsule, gain and action stay null when the options have none, so callers must check them.
    Row result{row, title, text, nullptr, nullptr, nullptr};
    if (!options.capsule.text.empty()) {
        result.capsule = &PutPill(row, options.capsule.text, {x, 108},
                                  {.icon = options.capsule.icon, .size = 19, .align = Align::Left});
    }
    if (!options.gain.text.empty()) {
        Node& gain = Put(row, {x, 108}, {0, 34}, "gain");
        gain.pivot.x = 0;
        result.gain = &AddCaption(gain, {.text = options.gain.text, .icon = options.gain.icon,
                                         .style = Plain(21, options.gain.colour),
                                         .gap = 4, .side = 0, .hugs = true});
        // The capsule is as wide as its text, so the gain can't have a fixed x beside it.
        if (result.capsule)
            StandBeside(gain, Side::Right, result.capsule->GetNode());
    }
    if (options.action)
        result.action = &PutButton(row, *options.action, {width - 96, middle - 3}, 164, 84);
    // The sticker is put without a text of its own and serves as a plate for the icon.
    if (!options.sticker.empty())
        PutPicture(PutSticker(row, "", {16, 24}, .8f), options.sticker, {0, -2}, 42);
    return result;
}

// ---- slots

Button& AddSlot(Node& grid, const SlotOptions& options)
{
    Node& slot = grid.AddChild("slot");
    slot.size = {CellWidth(grid), options.height};
    // SetSlot fetches this image from the node and reads the node's size, so both must be there
    // before it is called.
    slot.Add<Image>();
    Button& button = slot.Add<Button>();
    SetSlot(button, options);
    return button;
}

// Can be called again and again: the children are removed and built anew, while the node, its
// image and its button stay, and with them what listens to the click.
void SetSlot(Button& button, const SlotOptions& options)
{
    static const char* const Plates[] = {"ui/slot", "ui/slot_using", "ui/slot_locked"};
    Node& slot = button.GetNode();
    bool isLocked = options.state == SlotState::Locked, isUsed = options.state == SlotState::Using;
    Empty(slot);
    // The plates stand in the order of SlotState.
    slot.Get<Image>()->Set(Plates[int(options.state)]);
    Vec2 size = slot.size;
    // Room above is taken from the picture's upper side only. At a height of 188 its box reaches
    // from 7 to 139; with 20 above, from 27 to 139.
    Node& picture = PutPicture(slot, options.picture + (isLocked ? "~flat" : ""), {size.x / 2, (size.y - 42 + options.above) / 2},
                               size.y - 56 - options.above);
    if (isLocked)
        picture.Get<Image>()->colour = Tone::Locked;
    if (isUsed)
        Pop(PutPicture(slot, "ok", {size.x - 15, 13}, 46));
    if (options.isInReach)
        PutPicture(slot, "rose", {size.x - 17, 17}, 42);
    if (options.isNew)
        PutRedPoint(slot, {size.x - 14, 14});
    // The lock takes the place of the caption, so a locked slot shows neither text nor icon.
    if (isLocked) {
        PutPicture(slot, "lock", {size.x / 2, size.y - 28}, 46);
        return;
    }
    Node& line = Put(slot, {size.x / 2, size.y - 28}, {size.x, 32}, "line");
    AddCaption(line, {.text = options.text, .icon = options.icon,
                      .style = {.size = 22, .colour = isUsed ? Tone::Good : options.colour}, .gap = 4, .side = 8});
}

std::vector<Button*> AddStacks(Node& grid, const std::string& picture, int number)
{
    constexpr int Size = 9999;
    std::vector<Button*> stacks;
    // 25000 items make slots of 9999, 9999 and 5002. A number of 0 or less makes none.
    for (int left = number; left > 0; left -= Size)
        stacks.push_back(&AddSlot(grid, {.picture = picture, .text = std::to_string(std::min(left, Size)),
                                         .colour = Tone::Heading}));
    return stacks;
}

// ---- things to buy

Button& AddCard(Node& grid, const CardOptions& options)
{
    Node& card = grid.AddChild("card");
    card.size = {CellWidth(grid), 292};
    card.Add<Image>("ui/row");
    float width = card.size.x, middle = width / 2;
    // A second line of text takes its room from the well, so the card's height and the place of
    // the price stay the same.
    float well = options.text.empty() ? 136 : 122, under = 10 + well;
    PutPlate(card, "well", {10, 10}, {width - 20, well});
    PutImage(card, "rays_gold", {middle, 10 + well / 2}, well / 400);
    PutPicture(card, options.picture, {middle, 12 + well / 2}, options.picture.starts_with("coins") ? 70 : 96);
    PutText(card, options.title, {middle, under + (options.text.empty() ? 32.f : 24.f)}, width - 18, Plain(26, Tone::Heading));
    PutText(card, options.text, {middle, under + 54}, width - 18, Plain(18, Tone::Soft));
    Button& price = PutButton(card, options.price, {middle, 246}, width - 24, 70);
    if (!options.sticker.empty())
        PutSticker(card, options.sticker, {width - 28, 24}, .95f);
    if (options.point)
        PutRedPoint(card, {width - 18, 220});
    return price;
}

// The button must be a direct child of its row, as AddRow and AddBanner put it. The row gets a
// button of its own, which raises the click of the inner one, so what listens there hears both.
void WidenToRow(Button& action)
{
    Button& row = action.GetNode().GetParent()->Add<Button>(false);
    row.click.Add(row, [&action] { action.click.Raise(); });
}

Button& AddBanner(Node& column, const BannerOptions& options)
{
    Node& banner = AddBlock(column, 150, "banner");
    float width = banner.size.x;
    std::string tone = options.violet ? "violet" : "blue";
    banner.Add<Image>(options.violet ? "ui/vip_box" : "ui/blue_box");
    PutPicture(banner, options.picture, {88, 75}, 119);
    // The title may reach as far as the button's left edge: 168 + width - 350 = width - 100 - 164
    // / 2.
    PutText(banner, options.title, {168, 46}, width - 350, OnColour(30, tone, Align::Left));
    PutText(banner, options.text, {168, 94}, width - 360, OnColour(20, tone, Align::Left, 2));
    return PutButton(banner, {.text = options.action, .tone = "yellow"}, {width - 100, 72}, 164, 84);
}
