#pragma once

#include "engine/ScrollView.h"
#include "kit/Blocks.h"

// Lists and what stands in them: rows with a text and a button, small slots of which many fit on a page, cards with a price.

// A list is as high as its entries, up to what the screen allows: then it scrolls, and a part of the next entry shows.
struct ListOptions
{
    int columns = 1;
    float height = 0;                                   // fixed, however few the entries are; 0: as high as they are
    float space = 12;                                   // between rows
};
struct List { Node& block; Node& content; ScrollView& scroll; };        // entries go into the content, a column
List AddList(Node& column, const ListOptions& options = {});

void ScrollTo(const List& list, const Node& entry, float seconds = 0);  // brings the entry to the top, or as near as it gets

Node& AddGrid(Node& column, int columns, Vec2 space = {8, 8});          // like a list, but without scrolling

struct RowOptions
{
    std::string picture = "", title = "", text = "";
    Chip capsule = {}, gain = {};                       // on a third line: a dark capsule, an icon with a value
    std::optional<ButtonLook> action = {};              // on the right
    bool locked = false;                                // shows only the picture's silhouette
    std::string sticker = "";                           // icon on the corner of a recommended row
    float height = 148;
};
struct Row { Node& node; Text &title, &text; Caption *capsule, *gain; Button* action; };
Row AddRow(Node& list, const RowOptions& options);
void WidenToRow(Button& action);                        // a tap anywhere on its row or banner counts as one on the button

enum class SlotState { Open, Using, Locked };
struct SlotOptions
{
    std::string picture = "", text = "", icon = "";     // the icon stands before the text
    SlotState state = SlotState::Open;
    Colour colour = Tone::Price;
    bool isNew = false, isInReach = false;              // a red point in the corner; an arrow there: it can be bought now
    float height = 188;
    float above = 0;                                    // room above the picture, for a capsule in the corner
};
Button& AddSlot(Node& grid, const SlotOptions& options);
void SetSlot(Button& slot, const SlotOptions& options);                 // when its state changes
std::vector<Button*> AddStacks(Node& grid, const std::string& picture, int number);    // as many slots as `number` items fill

// Something to buy.
struct CardOptions { std::string picture, title, text = "", sticker = ""; ButtonLook price = {}; bool point = false; };
Button& AddCard(Node& grid, const CardOptions& options);

// A large offer across the column: violet for VIP, otherwise blue.
struct BannerOptions { std::string picture, title, text = "", action; bool violet = false; };
Button& AddBanner(Node& column, const BannerOptions& options);
