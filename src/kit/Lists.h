#pragma once

#include "engine/ScrollView.h"
#include "kit/Blocks.h"

// Lists and what stands in them: rows that say and do something, slots of which many fit on a page, cards with a price.

// As high as its entries, but not higher than the screen allows: then it scrolls, and a bit of the next entry shows.
struct ListOptions
{
    int columns = 1;
    float height = 0;                                   // keeps it, however few the entries are
    float space = 12;                                   // between rows
};
struct List { Node& block; Node& content; ScrollView& scroll; };        // entries go into the content, a column
List AddList(Node& column, const ListOptions& options = {});

void ScrollTo(const List& list, const Node& entry, float seconds = 0);  // brings it to the top, as far as there is room

Node& AddGrid(Node& column, int columns, Vec2 space = {8, 8});          // the same without scrolling

struct RowOptions
{
    std::string picture = "", title = "", text = "";
    Chip capsule = {}, gain = {};                       // in a third line: a dark capsule, an icon with a value
    std::optional<ButtonLook> action = {};              // at the right
    bool locked = false;                                // only the outline of the picture
    std::string sticker = "";                           // icon on its corner: the recommended one
    float height = 148;
};
struct Row { Node& node; Text &title, &text; Caption *capsule, *gain; Button* action; };
Row AddRow(Node& list, const RowOptions& options);
void WidenToRow(Button& action);                        // a tap anywhere on its row or banner means it

enum class SlotState { Open, Using, Locked };
struct SlotOptions
{
    std::string picture = "", text = "", icon = "";     // the icon stands before the text
    SlotState state = SlotState::Open;
    Colour colour = Tone::Price;
    bool isNew = false, isInReach = false;              // an arrow in the corner: it can be bought now
    float height = 188;
    float above = 0;                                    // free above the picture: for a capsule in the corner
};
Button& AddSlot(Node& grid, const SlotOptions& options);
void SetSlot(Button& slot, const SlotOptions& options);                 // when its state changes
std::vector<Button*> AddStacks(Node& grid, const std::string& picture, int number);    // slots for so many of a kind

// Something to buy.
struct CardOptions { std::string picture, title, text = "", sticker = ""; ButtonLook price = {}; bool point = false; };
Button& AddCard(Node& grid, const CardOptions& options);

// A large offer across the column: violet for VIP, else blue.
struct BannerOptions { std::string picture, title, text = "", action; bool violet = false; };
Button& AddBanner(Node& column, const BannerOptions& options);
