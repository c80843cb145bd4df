#include "devtools/StageParts.h"
#include "engine/Camera.h"
#include "engine/Moves.h"
#include "ui/Parts.h"

namespace {

void AddMoney(Node& page)
{
    PutImage(page, "topbar_Ordinary", {0, 0});
    struct Purse { float x, width; const char *icon, *value; bool plus; };
    for (const Purse& p : {Purse{132, 170, "coin", "12.48k", true}, {346, 164, "exp", "386", false}, {560, 172, "diamond", "245", true}}) {
        PutPlate(page, "property_Ordinary", {p.x, 19}, {p.width, 46});
        PutIcon(page, p.icon, {p.x, 42}, 60);
        PutText(page, p.value, {p.x + (p.width + 28 - (p.plus ? 30 : 0)) / 2, 42}, 100, {.size = 25, .colour = Tone::Ink}).GetNode().name = p.icon;
        if (p.plus)
            PutImage(page, "add", {p.x + p.width - 10, 42}, .95f);
    }
    PutImage(page, "badge", {54, 54});
    PutText(page, "3", {54, 43}, 0, {.size = 34, .colour = {}, .outline = Colour::Hex(0x2b57a8)});
}

void AddPraise(Node& page)
{
    PutImage(page, "round", {92, 94}, .46f);
    Node& arrow = PutIcon(page, "rose", {92, 92}, 29).GetNode();
    MoveLocalBy(arrow, {0, 5}, .6f, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
    PutBar(page, {150, 146}, 262, .78f, "green", "", 40);
    for (int i : {1, 2})
        PutImage(page, "notch", {150 + 262 * float(i) / 3, 146});
    PutText(page, Say("120% Popular", "120% 火爆", "120% 超人氣"), {292, 145}, 200, OnColour(21, "green"));
    PutIcon(page, "star", {148, 144}, 62);
}

// Places of events at the left edge: the plate fills from below.
void AddEvent(Node& page, float y, const std::string& icon, float filled, const std::string& tone, const std::string& text, bool counts)
{
    Node& node = Put(page, {-65, y}, {96, 96}, icon);
    PutImage(node, "round", {48, 48}, 1.12f);
    if (filled > 0) {
        float height = 96 * (.13f + .74f * filled) + 6;
        Node& water = Put(node, {48, 102 - height / 2}, {140, height});
        water.clips = true;
        PutImage(water, "round_" + tone, {70, height - 54}, 1.12f);
    }
    PutIcon(node, icon, {48, text.empty() ? 48.f : 42.f}, 62);
    if (!text.empty())
        counts ? PutLabel(node, text, {48, 93}) : PutPill(node, text, {48, 93});
    node.Add<Button>();
    MoveXTo(node, 70, .6f, {.ease = Ease::OutBack, .delay = .3f + y / 2000});
    MoveLocalBy(node, {0, 6}, 1.2f, {.ease = Ease::InOutSine, .delay = y / 700, .repeat = Repeat::BackAndForth});
}

}

void AddStageMainPage(Node& canvas, const std::function<void(const std::string&)>& open)
{
    Node& page = canvas.AddChild("MainPage");
    page.anchorMin = {0, 0};
    page.anchorMax = {1, 1};
    AddMoney(page);
    AddPraise(page);

    auto round = [&](const char* icon, Vec2 at, RoundOptions options, const char* window) -> Button& {
        Button& button = PutRound(page, icon, at, options);
        button.click.Add(button, [=] { open(window); });
        return button;
    };
    round("shop", {694, 196}, {.point = true}, "shop");
    round("crown", {694, 298}, {.plate = "round_violet"}, "bonus");
    Node& bonus = Put(page, {694, 408}, {96, 96}, "bonus");
    PutImage(bonus, "round_yellow", {48, 48}, 1.12f);
    PutIcon(bonus, "coin", {48, 26}, 42);
    PutText(bonus, "250%", {48, 58}, 0, OnColour(25, "yellow"));
    PutPill(bonus, "00:09:41", {48, 92}, "", 18);
    bonus.Add<Button>().click.Add(bonus, [=] { open("bonus"); });
    round("deal", {694, 528}, {.text = "01:52:07"}, "bidding");

    // The column that folds into its foot
    Node& dock = PutPlate(page, "dock", {642, 647}, {104, 640}).GetNode();
    PutImage(dock, "icon_more", {52, 39}, .85f);
    const char* const Column[][2] = {{"material", "wish"}, {"hunt", "hunt"}, {"bag", "device"}, {"book", "book"}, {"setting", "settings"}};
    for (int i = 0; i < 5; i++)
        round(Column[i][0], {694, 1162 - float(i) * 100}, {.point = i < 2}, Column[i][1]);
    PutPlate(page, "dock_foot", {638, 1210}, {112, 190});
    round("order", {694, 1266}, {.point = true}, "orders");

    round("star", {62, 236}, {.plate = "round_yellow"}, "offline");
    round("bus", {62, 342}, {.plate = "round_yellow"}, "celebrate");
    AddEvent(page, 457, "deer", .6f, "blue", "6 / 10", true);
    AddEvent(page, 597, "megaphone", 1, "green", Say("<color=#6aa95a>Collect</color>", "<color=#6aa95a>收下</color>", "<color=#6aa95a>收下</color>"), true);
    AddEvent(page, 737, "deer", 0, "", "00:24", false);
    AddEvent(page, 877, "mark", .45f, "red", "", false);

    // The task, and the three buttons at the bottom
    Node& task = Put(page, {201, 1100}, {402, 92}, "task");
    PutPlate(task, "row_ink", {-30, 0}, {432, 92});
    PutImage(task, "round_yellow", {54, 46}, 1.02f);
    PutIcon(task, "task", {54, 43}, 58);
    PutText(task, Say("Open a second line at the ticket office", "售票处开通第二条闸口", "售票處開放第二個閘門"), {112, 44}, 202,
            {.size = 21, .align = Align::Left, .lines = 2});
    PutText(task, "<color=#fe8c48>0</color>/1", {358, 44}, 0, {.size = 24});
    task.Add<Button>().click.Add(task, [=] { open("task"); });

    Node& upgrade = Put(page, {92, 1240}, {132, 132}, "upgrade");
    PutImage(upgrade, "round_big", {66, 66});
    PutImage(upgrade, "icon_upgrade", {66, 54}, 1.35f);
    PutText(upgrade, Say("Upgrade", "升级", "升級"), {66, 114}, 120, OnColour(25, "yellow"));
    PutRedPoint(upgrade, {114, 18});
    upgrade.Add<Button>().click.Add(upgrade, [=] { open("upgrade"); });
    round("quick", {222, 1266}, {}, "building");
    round("theme", {328, 1266}, {.point = true}, "rating");
    PutFinger(page, {364, 1122}, .8f);
}
