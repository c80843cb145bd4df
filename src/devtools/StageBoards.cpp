// Windows with a board to play on.

#include "devtools/StageParts.h"
#include "engine/Camera.h"
#include "ui/Blocks.h"
#include "ui/Motions.h"

#include <algorithm>
#include <memory>

namespace {

// at is the upper left corner of the note, and guest names both its node and the head on it. Empty
// coins make it the free order, which NoteOf and ShowOrder test before they look at isReady.
struct Order { Vec2 at; const char *guest, *coins; bool isReady; };
const Order Orders[] = {{{66, 84}, "60000", "1.2k", false}, {{262, 40}, "60008", "2.9k", true},
                        {{470, 92}, "60004", "3.6k", false}, {{30, 270}, "60006", "940", false},
                        {{232, 232}, "waiterGirl", "", false}, {{430, 300}, "60005", "2.1k", true},
                        {{170, 405}, "60003", "5.4k", false}};

std::string NoteOf(const Order& order, bool chosen)
{
    std::string kind = !*order.coins ? "ad" : order.isReady ? "ready" : "open";
    return "ui/note_" + kind + (chosen ? "_on" : "");
}

Button& PutNote(Node& board, const Order& order)
{
    // Put takes the middle, so half the size is added to the corner: {66, 84} becomes {126, 149}.
    Node& note = Put(board, order.at + Vec2{60, 65}, {120, 130}, order.guest);
    note.Add<Image>(NoteOf(order, false));
    PutHead(note, order.guest, {60, 56}, 68, "");
    if (*order.coins) {
        Node& line = Put(note, {60, 102}, {110, 30});
        AddCaption(line, {.text = order.coins, .icon = "coin", .style = Plain(20, Tone::Heading), .iconSize = 26,
                          .gap = 3, .side = 2});
    } else {
        PutPicture(note, "ad", {60, 101}, 36);
    }
    if (order.isReady)
        PutPicture(note, "ok", {104, 22}, 44);
    return note.Add<Button>(false);
}

// The plate below the board tells about the chosen order.
void ShowOrder(Node& plate, const Order& order)
{
    Empty(plate);
    float width = plate.size.x;
    PutHead(plate, order.guest, {62, 58});
    Text& title = PutText(plate, Say("A big order", "一张大单", "一張大單"), {120, 42}, 330,
                          Plain(25, Tone::Heading, Align::Left));
    PutText(plate, Say("Brings 30 experience, too", "还会带来 30 点经验", "還會帶來 30 點經驗"), {120, 76}, 330,
            Plain(20, Tone::Soft, Align::Left));
    if (*order.coins)
        PutAmount(plate, order.coins, {width - 104, 56}, "coin", 36);
    else
        title.Set(Say("A free order", "免费订单", "免費訂單"));

    struct Need { const char* icon; int has, wants; };
    // Only the fish depends on the order, 9 of 8 when it is ready and 3 of 8 otherwise. Logs and
    // crystals suffice for each order, so the missing fish agrees with the button that sends the
    // player fishing.
    const Need Needs[] = {{"log", 24, 12}, {"fish", order.isReady ? 9 : 3, 8}, {"crystal", 6, 5}};
    float x = 18;
    for (const Need& need : Needs) {
        Node& well = PutPlate(plate, "well_dark", {x, 112}, {126, 70}).GetNode();
        Colour colour = Colour::Hex(need.has >= need.wants ? 0x7ab921 : 0xdb7451);
        AddCaption(well, {.text = std::to_string(need.has) + "/" + std::to_string(need.wants), .icon = need.icon,
                          .style = Plain(21, colour),
                          .iconSize = 46, .gap = 3, .side = 6});
        x += 136;
    }
    ButtonLook go{.text = Say("Go fishing", "去钓鱼", "去釣魚"), .tone = "blue"}, deliver{.text = Say("Deliver", "交货", "交貨")};
    // The free order comes first here as in NoteOf: it isn't ready and lacks fish, and still gets
    // the button Free.
    ButtonLook look = !*order.coins ? OfferLook(Say("Free", "免费", "免費")) : order.isReady ? deliver : go;
    PutButton(plate, look, {width - 112, 146}, 196, 84);
}

}

StageWindow MakeOrders(Node& window)
{
    Frame frame = AddFrame(window, {.title = Say("Orders", "订单", "訂單"), .width = WideWindow});
    Node& board = AddBlock(frame.column, 572, "board");
    PutImage(board, "board", {});
    Node& plate = AddBlock(frame.column, 204, "order");
    plate.Add<Image>("ui/row");

    std::vector<Button*> notes;
    for (const Order& order : Orders)
        notes.push_back(&PutNote(board, order));
    // notes is copied, since the vector is gone by the time a note is tapped, and so has to be
    // full before this line. plate is a node of the window and is held by reference.
    auto choose = [notes, &plate](size_t chosen) {
        // Goes over all notes instead of remembering the last one, so the note chosen before falls
        // back to its plain picture and to scale 1. notes[i] belongs to Orders[i], as both keep
        // the same order.
        for (size_t i = 0; i < notes.size(); i++) {
            Node& note = notes[i]->GetNode();
            note.Get<Image>()->Set(NoteOf(Orders[i], i == chosen));
            ScaleTo(note, i == chosen ? 1.12f : 1, .2f, {.ease = Ease::OutBack});
        }
        ShowOrder(plate, Orders[chosen]);
    };
    for (size_t i = 0; i < notes.size(); i++)
        notes[i]->click.Add(plate, [choose, i] { choose(i); });
    choose(2);
    return {frame.body, frame.close};
}

namespace {

constexpr int Side = 4;                                 // tiles of the hunt board
constexpr float TileStep = 105;

// With four tiles a side the board is 600 across and the pit 450. The tiles span 3 * 105 + 90 =
// 405, which leaves 22.5 of the pit around them.
void PutTiles(Node& page, Vec2 middle)
{
    float board = 150 * Side, pit = TileStep * Side + 30;
    PutPlate(page, "hunt_board", middle - Vec2{board, board} / 2, {board, board});
    PutPlate(page, "hunt_pit", middle - Vec2{pit, pit} / 2, {pit, pit});
    const char* const Finds[Side * Side] = {"", "coin", "berry", "", "fish", "", "", "bomb", "coin", "", "crystal", "",
                                            "log", "gift", "", "coin"};
    for (int i = 0; i < Side * Side; i++) {
        // Column and row counted from the middle of the board, where 1.5 is half of Side - 1 and
        // has to change with it. Tile 6 gets {.5, -.5} and lies at {427.5, 567.5} for the middle
        // {375, 620}.
        Vec2 place{float(i % Side) - 1.5f, float(i / Side) - 1.5f};
        Node& tile = Put(page, middle + place * TileStep, {90, 90}, "tile");
        Image& ice = tile.Add<Image>("ui/tile_hunt_ice");
        std::string found = Finds[i];
        // The name of the picture is the only record of whether a tile is open: once the ice is
        // gone, another tap returns at once and puts no second find on it.
        auto open = [&tile, &ice, found] {
            if (ice.GetName() != "ui/tile_hunt_ice")
                return;
            std::string ground = found.empty() ? "blank" : found == "coin" ? "coin" : found == "bomb" ? "red" : "up";
            ice.Set("ui/tile_hunt_" + ground);
            if (!found.empty())
                Pop(PutPicture(tile, found, {45, 41}, 60));
        };
        tile.Add<Button>().click.Add(tile, open);
        // A coin, a crystal and a log lie open from the start, in line with the bag in MakeHunt,
        // whose amounts are fixed and don't follow further taps.
        if (i == 1 || i == 10 || i == 12)
            open();
    }
}

}

StageWindow MakeHunt(Node& window)
{
    Node& page = AddPage(window);
    float cover = std::max(1.f, Camera::instance->GetCanvasSize().y / 1334) / page.scale.x;
    // The shift keeps the picture's middle in place while it grows on tall screens: with cover 1.2
    // it starts at {-75, -133.4}, and 375 * 1.2 - 75 is 375 again.
    PutImage(page, "hunt_back", Vec2{375, 667} * (1 - cover), cover);

    PutSteps(page, {95, 64}, 560, {{"", "ok", "100%"}, {"", "ok", "150%"}, {"", "hunt", "200%"},
                                   {"", "lock", "300%"}, {"", "lock", "400%"}}, 2);
    Node& level = PutPlate(page, "toast", {145, 152}, {460, 92}).GetNode();
    PutText(level, Say("Level 3/5", "第 3/5 关", "第 3/5 關"), {26, 32}, 300, OnColour(30, "ink", Align::Left));
    PutText(level, Say("Clear it to win", "过关就有奖", "過關就有獎"), {26, 66}, 300,
            Plain(20, Colour::Hex(0xcfe0ff), Align::Left));
    PutImage(level, "rays", {395, 46}, .34f);
    PutRound(level, "coinbag", {395, 46}, {.scale = .84f});

    Node& mascot = Put(page, {196, 480}, {}, "mascot");
    mascot.scale = {1.1f, 1.1f};
    mascot.Add<Image>("guest/mascot");
    PutTiles(page, {375, 620});

    Node& bag = PutPlate(page, "toast", {24, 1040}, {702, 152}).GetNode();
    PutImage(bag, "round", {68, 54}, .9f);
    PutPicture(bag, "material", {68, 52}, 58);
    PutText(bag, "<color=#ffda82>3</color>/6", {68, 114}, 0, Plain(32, Tone::White));
    const TileOptions Found[] = {{"coin", "8.4k"}, {"crystal", "1", "green"}, {"log", "1", "green"},
                                 {"card", "0", "grey"}};
    for (int i = 0; i < 4; i++)
        PutTile(bag, Found[i], {208 + 134 * float(i), 76}, {124, 126});
    ButtonLook leave{.text = Say("Leave with this", "见好就收", "見好就收"), .tone = "yellow"};
    // There is no frame here, so the button to leave takes the place that frame.close has in the
    // other windows.
    return {page, &PutButton(page, leave, {375, 1262}, 420)};
}
