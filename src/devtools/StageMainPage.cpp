/*
 * Builds the main page that lies over the park. AddStageMainPage makes three areas, held to the
 * top, the middle and the bottom of the screen, and hands them to helpers that place things by the
 * coordinates of a 750 by 1334 screen. Buttons that open a window call the one Open callback with
 * the window's name, so nothing here depends on how windows are made. The returned TopBar gives
 * the caller the texts of the amounts, to change them later.
 */
#include "devtools/StageParts.h"
#include "engine/Camera.h"
#include "ui/Motions.h"
#include "ui/Parts.h"

// The amounts are read once, when the bar is built. Later changes have to be written into the
// texts of the returned bar, as AddStageBubbles does.
TopBar AddStageTopBar(Node& page)
{
    TopBar bar = AddTopBar(page);
    bar.rating.Set("3");
    bar.coins.Set(WriteAmount(StageAmount("coin")));
    bar.exp.Set(WriteAmount(StageAmount("exp")));
    bar.diamonds.Set(WriteAmount(StageAmount("diamond")));
    return bar;
}

namespace {

using Open = std::function<void(const std::string&)>;

// Too short for all that can stand at its sides
bool IsShortScreen() { return Camera::instance->GetCanvasSize().y < 1250; }

// Part of the page that keeps its distance to the top (1), the middle or the bottom (0) of the screen; its places are
// those of a usual screen.
Node& AddArea(Node& page, float height)
{
    Node& area = page.AddChild("area");
    area.size = {750, 1334};
    // Anchor and pivot are the same point, so the area's edge lies on the same edge of the page.
    // On a screen 1600 high the bottom area covers the lower 1334 and the top area the upper 1334.
    area.anchorMin = area.anchorMax = area.pivot = {.5f, height};
    return area;
}

Button& PutOpener(Node& area, const Open& open, const std::string& window, const std::string& icon, Vec2 at,
                  const RoundOptions& options = {})
{
    Button& button = PutRound(area, icon, at, options);
    // open and window are copied, as the references may be gone when the tap comes.
    button.click.Add(button, [open, window] { open(window); });
    return button;
}

void AddPraise(Node& area)
{
    PutImage(area, "round", {92, 94}, .46f);
    Bob(PutPicture(area, "rose", {92, 92}, 29));
    PutBar(area, {150, 146}, 262, .78f, {.height = 40});
    for (int i : {1, 2})
        PutImage(area, "notch", {150 + 262 * float(i) / 3, 146});
    PutText(area, Say("120% Popular", "120% 火爆", "120% 超人氣"), {292, 145}, 200, OnColour(21, "green"));
    PutPicture(area, "star", {148, 144}, 62);
}

void AddOffers(Node& area, const Open& open)
{
    PutOpener(area, open, "shop", "shop", {694, 196}, {.point = true});
    PutOpener(area, open, "parts", "crown", {694, 298}, {.plate = "round_violet"});
    Node& bonus = Put(area, {694, 408}, {96, 96}, "bonus");
    PutImage(bonus, "round_yellow", {48, 48}, 1.12f);
    PutPicture(bonus, "coin", {48, 26}, 42);
    PutText(bonus, "250%", {48, 58}, 0, OnColour(25, "yellow"));
    PutPill(bonus, "00:09:41", {48, 92}, {.size = 18});
    bonus.Add<Button>().click.Add(bonus, [open] { open("bonus"); });
    PutOpener(area, open, "bidding", "deal", {694, 528}, {.text = "01:52:07"});

    bool isShort = IsShortScreen();                     // there the places of events come further up
    PutOpener(area, open, "offline", "star", isShort ? Vec2{168, 224} : Vec2{62, 236}, {.plate = "round_yellow"});
    PutOpener(area, open, "celebrate", "bus", isShort ? Vec2{168, 326} : Vec2{62, 342}, {.plate = "round_yellow"});
}

// Places of events at the left edge: the plate fills from below.
struct Event { const char* icon; float filled; std::string tone, text; bool counts; };

void AddEvent(Node& area, float y, const Event& event)
{
    // Begins left of the screen, from -113 to -17, and slides in at the end of this function.
    Node& node = Put(area, {-65, y}, {96, 96}, event.icon);
    PutImage(node, "round", {48, 48}, 1.12f);
    if (event.filled > 0) {
        Image& water = PutImage(node, "round_" + event.tone, {48, 48}, 1.12f);
        water.fill = Fill::Up;
        water.amount = 0;
        // For filled from 0 to 1 the water stands between .13 and .87 of the picture; 6 of 10
        // gives .574.
        FillTo(water, .13f + .74f * event.filled, 1, {.delay = 1});
    }
    PutPicture(node, event.icon, {48, event.text.empty() ? 48.f : 42.f}, 62);
    if (!event.text.empty())
        event.counts ? PutLabel(node, event.text, {48, 93}) : PutPill(node, event.text, {48, 93}, {.size = 18});
    node.Add<Button>();
    // The delay grows with y, about .53 s at 457 and .74 s at 877, so the places come in from top
    // to bottom.
    MoveXTo(node, 70, .6f, {.ease = Ease::OutBack, .delay = .3f + y / 2000});
    Bob(node, y / 700);
}

// The column folds into its foot, so that only the cap with its arrow looks out.
void AddColumn(Node& area, const Open& open)
{
    const char* const Buttons[][2] = {{"material", "wish"}, {"hunt", "hunt"}, {"bag", "device"}, {"book", "book"},
                                      {"setting", "settings"}};
    Node& column = Put(area, {694, 947}, {104, 600}, "column");
    PutPlate(column, "dock", {0, 0}, {104, 640});
    // Counted from below: the first pair stands at 515 and the fifth at 115. Each pair holds the
    // picture and then the window, the reverse of what PutOpener takes.
    for (int i = 0; i < 5; i++)
        PutOpener(column, open, Buttons[i][1], Buttons[i][0], {52, 515 - float(i) * 100}, {.point = i < 2});
    Node& cap = Put(column, {52, 39}, {104, 70}, "cap");
    Node& arrow = PutImage(cap, "icon_more", {52, 35}, .85f).GetNode();
    Button& fold = cap.Add<Button>(false);
    // Both places are reckoned from the unfolded one kept in the lambda, not from where the column
    // is, so a tap during the move can't make it drift. mutable lets folded change from tap to
    // tap.
    fold.click.Add(column, [&column, &arrow, unfolded = column.position.y, folded = false]() mutable {
        folded = !folded;
        arrow.scale.y *= -1;
        MoveYTo(column, unfolded - (folded ? 490.f : 0), .5f, {.ease = Ease::OutCubic});
    });
    // Folds through the same listener as a tap, so it has to come after click.Add.
    if (IsShortScreen())
        fold.click.Raise();
    PutPlate(area, "dock_foot", {638, 1210}, {112, 190}).GetNode().Add<Touchable>();
    // Belongs to the area and not to the column, and so stays in reach when the column folds.
    PutOpener(area, open, "orders", "order", {694, 1266}, {.point = true});
}

void AddTask(Node& area, const Open& open)
{
    Node& task = Put(area, {201, 1100}, {402, 92}, "task");
    // Starts 30 left of the task, whose own left edge is at 201 - 402 / 2 = 0, so this end lies
    // beyond the area.
    PutPlate(task, "row_ink", {-30, 0}, {432, 92});
    PutImage(task, "round_yellow", {54, 46}, 1.02f);
    PutPicture(task, "task", {54, 43}, 58);
    PutText(task, Say("Open a second line at the ticket office", "售票处开通第二条闸口", "售票處開放第二個閘門"), {112, 44}, 202,
            Plain(21, Tone::Body, Align::Left, 2));
    PutText(task, "<color=#fe8c48>0</color>/1", {358, 44}, 0, {.size = 24});
    task.Add<Button>().click.Add(task, [open] { open("task"); });
}

void AddActions(Node& area, const Open& open)
{
    Node& upgrade = Put(area, {92, 1240}, {132, 132}, "upgrade");
    PutImage(upgrade, "round_big", {66, 66});
    PutImage(upgrade, "icon_upgrade", {66, 54}, 1.35f);
    PutText(upgrade, Say("Upgrade", "升级", "升級"), {66, 114}, 120, OnColour(25, "yellow"));
    PutRedPoint(upgrade, {114, 18});
    upgrade.Add<Button>().click.Add(upgrade, [open] { open("upgrade"); });
    PutOpener(area, open, "building", "quick", {222, 1266});
    PutOpener(area, open, "rating", "theme", {328, 1266}, {.point = true});
}

}

TopBar AddStageMainPage(Node& canvas, const Open& open)
{
    Node& page = canvas.AddChild("MainPage");
    page.anchorMin = {0, 0};
    page.anchorMax = {1, 1};
    Node &middle = AddArea(page, .5f), &bottom = AddArea(page, 0);
    TopBar bar = AddStageTopBar(page);
    Node& top = AddArea(page, 1);
    top.position.y = -GetTopGap();
    middle.position.y = IsShortScreen() ? 40 : 0;

    AddEvent(middle, 457, {"deer", .6f, "blue", "6 / 10", true});
    AddEvent(middle, 597, {"megaphone", 1, "green", "<color=#6aa95a>" + Say("Collect", "收下", "收下") + "</color>", true});
    AddEvent(middle, 737, {"deer", 0, "", "00:24", false});
    AddEvent(middle, 877, {"mark", .45f, "red", "", false});
    AddColumn(bottom, open);
    AddTask(bottom, open);
    AddActions(bottom, open);
    PutFinger(bottom, {364, 1122}, .8f);
    AddOffers(top, open);
    AddPraise(top);
    return bar;
}
