#pragma once

#include "engine/ScrollView.h"
#include "ui/Parts.h"

#include <vector>

// A window is a column of blocks, made one after another:
//
//     Node& column = AddFrame(window, {.title = "Snack machine"}).column;
//     AddStage(column, 270, "park/vending_3", {.level = "Lv.3"});
//     AddPara(column, "Warm cocoa, cold hands, happy guests.");
//     AddButtons(column, {MakeButton("Buy", "green", "coin")});
//
// A block knows its height and takes the width of the column; hidden blocks take no room, and the frame follows.

// ---- the window itself

inline constexpr float SlimWindow = 650, WideWindow = 722;

struct FrameOptions
{
    std::string title = "";
    float width = SlimWindow;
    bool closes = true;                                 // has a closing button
    std::string style = "Ordinary";
    float space = 18;                                   // between blocks
};

struct Frame
{
    Node& body;                                         // all of it; grows open and shrinks away
    Node& column;                                       // where the blocks go
    Button* close;                                      // or none
    Text& title;
};

Node& AddVeil(Node& parent, const Colour& colour = Tone::Veil);         // takes the taps beside a window
Frame AddFrame(Node& parent, const FrameOptions& options);

// ---- blocks: each is a child of a column and can be hidden

Node& AddBlock(Node& column, float height, const std::string& name = "");
Text& AddPara(Node& column, const std::string& text, float size = 22, const Colour& colour = Tone::Body, Align align = Align::Centre);
Text& AddHeading(Node& column, const std::string& text, const std::string& right = "");

struct StageOptions
{
    std::string level = "";                             // capsule in the upper left corner
    int stars = -1;                                     // of five, on the lower edge
    bool rays = true;
};
Node& AddStage(Node& column, float height, const StageOptions& options = {});   // answers the place where things stand
Node& AddStage(Node& column, float height, const std::string& drawing, float scale, const StageOptions& options = {});

struct Tabs { std::vector<Button*> buttons; std::function<void(int)> choose; };
Tabs AddTabs(Node& column, const std::vector<std::string>& names, int chosen, std::function<void(int)> changed);

struct Fact { std::string icon, label, value; Colour colour = Tone::Good; };
std::vector<Text*> AddFacts(Node& column, const std::vector<Fact>& facts, bool dark = false);
std::vector<Text*> AddChips(Node& column, const std::vector<Fact>& values);

// A list that scrolls when it is longer than its block; rows go into what it answers.
struct List { Node& block; Node& content; ScrollView& scroll; };
List AddList(Node& column, float height, float space = 12, int columns = 1);

Node& AddEmpty(Node& column, const std::string& icon, const std::string& text);

std::vector<Button*> AddButtons(Node& column, const std::vector<Maker>& buttons, float share = .5f);

// ---- entries of lists

struct RowOptions
{
    std::string icon = "", drawing = "";                // one of them in the tile at the left
    float drawingScale = .3f;
    std::string title = "", text = "";
    float height = 148;
    std::string plate = "row";
    Maker action = {};                                  // at the right
    std::function<void(Node& row, Vec2 at)> line = {};  // small things in a third line
};
Node& AddRow(Node& list, const RowOptions& options);

enum class SlotState { Open, Using, Locked };
struct SlotOptions
{
    std::string drawing = "", icon = "";                // what it shows, and before its caption
    float scale = .5f, drop = 40;                       // how far the drawing's foot stands under the middle
    std::string text = "";
    SlotState state = SlotState::Open;
    Colour colour = Tone::Price;
    Vec2 size{156, 188};
};
Node& AddSlot(Node& grid, const SlotOptions& options);
