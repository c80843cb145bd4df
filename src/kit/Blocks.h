#pragma once

#include "engine/Signal.h"
#include "kit/Parts.h"

#include <functional>
#include <initializer_list>
#include <string>
#include <vector>

class Figure;
class TextField;

// A window is a column of blocks, made one after another:
//
//     Node& column = AddFrame(window, {.title = "Snack machine"}).column;
//     AddStage(column, 270, "park/vending_3", {.level = "Lv.3"});
//     AddPara(column, "Warm cocoa, cold hands, happy guests.");
//     AddButtons(column, {Price("4.2k")});
//
// A block has its own height and the width of the column. Hidden blocks take no room, and the frame adapts. Lists and
// their entries are in Lists.h.

// ---- the window itself

inline constexpr float SlimWindow = 650, WideWindow = 722;

struct FrameOptions
{
    std::string title = "";
    float width = SlimWindow;
    bool closes = true;                                 // has a closing button
    std::string style = "Ordinary";
    float space = 18;                                   // between blocks
    bool isLow = false;                                 // at the bottom of the screen, so that what it is about stays in sight
};

struct Frame
{
    Node& body;                                         // all of it; grows open and shrinks away
    Node& column;                                       // where the blocks go
    Button* close;                                      // or none
    Text& title;
};

Node& AddVeil(Node& parent, const Colour& colour = Tone::Veil);         // takes the taps beside a window, and Escape
void TapOnEscape(Touchable& beside);                    // Escape counts as a tap on `beside`, unless something covers it
void PopUntilTap(Node& node);                           // shows a node over a window until the next tap anywhere
Frame AddFrame(Node& parent, const FrameOptions& options);
void SetStyle(Frame& frame, const std::string& style);                  // a season's, or "Ordinary"
Node& PutRibbon(Node& parent, const std::string& title, Vec2 at, float most = 620,
                const std::string& style = "Ordinary");

// A page instead of a frame: as large as the usual screen, centred on larger screens and scaled down on short ones.
Node& AddPage(Node& parent);

// The height that a block of a frame can have before the frame leaves the screen.
float GetRoomOnScreen(const Node& block);

// ---- blocks: each is a child of a column and can be hidden

Node& AddBlock(Node& column, float height, const std::string& name = "");
Text& AddPara(Node& column, const std::string& text, float size = 22, const Colour& colour = Tone::Body,
              Align align = Align::Centre);
Text& AddHeading(Node& column, const std::string& text);

// The one thing a window is about, on lit snow. Returns the place where it stands, so that more can be put there.
struct StageOptions
{
    std::string level = "";                             // capsule in the upper left corner
    int stars = -1;                                     // out of five, on the lower edge; -1: none
    bool rays = true;
};
Node& AddStage(Node& column, float height, const std::string& picture = "", const StageOptions& options = {});
// An animated figure on a stage, with a shadow.
Figure& PutActor(Node& stage, const std::string& skeleton, const std::string& skin, const std::string& animation,
                 float size, Vec2 foot = {0, 4});

// Pages of a window: a column for each name, one of which shows.
struct Tabs
{
    std::vector<Node*> pages;
    std::vector<Button*> buttons;
    std::function<void(int)> choose;                    // what a tap on a tab does
};
struct TabsOptions { int chosen = 0; bool small = false; std::function<void(int)> changed = {}; };
Tabs AddTabs(Node& column, const std::vector<std::string>& names, const TabsOptions& options = {});

struct Fact { std::string icon, label, value; Colour colour = Tone::Good; };
std::vector<Text*> AddFacts(Node& column, const std::vector<Fact>& facts, bool dark = false);   // for pale text

struct Chip { std::string icon, text; Colour colour = Tone::Heading; };
std::vector<Caption*> AddChips(Node& column, const std::vector<Chip>& chips);

Caption& AddAmount(Node& column, const std::string& coins);
Caption& AddPill(Node& column, const std::string& time);
Bar& AddBar(Node& column, float amount, const BarOptions& options = {.height = 44}, const std::string& icon = "");
std::vector<Node*> AddTiles(Node& column, const std::vector<TileOptions>& tiles, float delay = .2f);    // four to a row
Node& AddEmpty(Node& column, const std::string& picture, const std::string& text);

// One large button in the middle, or two side by side; an offer is the wider one.
std::vector<Button*> AddButtons(Node& column, const std::vector<ButtonLook>& looks);

// Blocks that are built again whenever one of the `changes` happens: a new day, say, brings back what the adverts offer.
void AddChanging(Node& column, std::initializer_list<Signal<>*> changes, std::function<void(Node& column)> fill);

// Lines of settings: a label on the left, its control on the right.
Button& AddSwitch(Node& column, const std::string& label, bool on, std::function<void(bool)> changed = {});
Stepper AddStepper(Node& column, const std::string& label, const std::string& value);

// A place to write in; the hint shows until something is written.
TextField& AddTextField(Node& column, const std::string& hint, int lines = 1);
