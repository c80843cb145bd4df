/*
 * Translates an address key into the name of a drawing by trying a list of patterns from top to
 * bottom. Find strips folder and ending from the key, Match compares the rest with a pattern and
 * returns what the star stood for, that text goes into the name of the drawing, and Layered
 * rewrites names that contain a layer. A name is returned only if Art has it, so Art::instance
 * must be set before the first call.
 */
#include "core/Pictures.h"

#include "engine/Art.h"

#include <optional>
#include <string_view>

namespace {

// Keys without "Texture/" and the drawings they may lead to. The first line that fits and whose drawing exists counts;
// a star stands for any text, the same on both sides.
constexpr struct { std::string_view key, drawing; } Lines[] = {
    // icons that serve in many places, by the names they have there
    {"*/one_gold", "ui/icon_coin"}, {"*/gold", "ui/icon_coin"}, {"*/Coin", "ui/icon_coin"}, {"*/earnings", "ui/icon_coin"},
    {"*/coinBag", "ui/icon_coinbag"}, {"*/exp", "ui/icon_exp"}, {"*/Exp", "ui/icon_exp"},
    {"*/diamond", "ui/icon_diamond"}, {"*/diamond_icon", "ui/icon_diamond"}, {"*/Ad", "ui/icon_ad"},
    {"*/bomb", "ui/icon_bomb"}, {"*/card_red", "ui/tile_hunt_red"},
    {"*/HotSell", "ui/icon_balloon"}, {"*/SchoolBus", "ui/icon_bus"}, {"*/TreasureHunt", "ui/icon_hunt"},
    {"*/Airplane", "ui/icon_deer"}, {"*/AirPlane", "ui/icon_deer"}, {"*/Mascot", "ui/icon_mascot"}, {"*/Order", "ui/icon_order"},
    {"*/Word", "ui/icon_word"}, {"*/PraiseValue", "ui/icon_praise"}, {"*/Publicity", "ui/icon_megaphone"},
    {"*/Happy", "emoji/Happy"}, {"*/Sos", "ui/icon_sos"}, {"*/hourglass", "ui/icon_hourglass"},
    {"GuestBubble/task_order", "ui/icon_deal"},

    // properties, in windows and in the quick-upgrade ring
    {"*/icon_queue_speed", "ui/icon_clock"}, {"*/icon_queue", "ui/icon_queue"}, {"*/icon_number", "ui/icon_people"},
    {"*/icon_conveyor_speed", "ui/icon_speed"}, {"*/icon_conveyor", "ui/icon_seat"}, {"*/icon_unit_price", "ui/icon_price"},
    {"*/icon_storage", "ui/icon_store"}, {"*/icon_cable car_speed", "ui/icon_speed"}, {"*/icon_cable_car", "ui/icon_cabin"},
    {"*/icon_prompt", "ui/icon_exp"}, {"*/icon_prompt2", "ui/icon_exp"}, {"*/icon_experience", "ui/icon_exp"},
    {"*/icon_ceiling", "ui/icon_limit"},

    // what stands in the park is shown as it stands there
    {"Device/horse_*", "movers/horse_*"}, {"Device/mascot*", "guest/mascot*"}, {"Device/*", "park/*"}, {"Building/*", "park/*"},
    {"ParkObjTexInScene/InDoor/horse_*", "movers/horse_*"}, {"ParkObjTexInScene/OutDoor/horse_*", "movers/horse_*"},
    {"ParkObjTexInScene/InDoor/mascot*", "guest/mascot*"}, {"ParkObjTexInScene/OutDoor/mascot*", "guest/mascot*"},
    {"ParkObjTexInScene/InDoor/*", "park/*"}, {"ParkObjTexInScene/OutDoor/*", "park/*"},
    {"ParkObjTexInScene/Christmas/*", "park/*_christmas"}, {"ParkObjTexInScene/Christmas/*", "park/*"},
    {"ParkObjTexInScene/Ordinary/*", "park/*"},
    {"Item/53*", "park/53*"}, {"IllustratedBook/53*", "park/53*"}, {"TreasureHuntAward/53*", "park/53*"},

    // people
    {"GuestBody/*", "guest/*_front"}, {"IllustratedBook/*", "guest/*_front"},

    // drawings made for their windows
    {"GatherMaterial/pit_*", "pits/pit_*"}, {"GatherMaterial/*", "items/*"}, {"Item/*", "items/*"},
    {"TreasureHuntAward/*", "items/*"}, {"Bidding/*", "signs/*"}, {"Zone/*", "zones/*"}, {"EvaluationSystem/*", "rating/*"},
    {"ShopSystem/gold_*", "ui/coins_*"}, {"ShopSystem/diamond_*", "ui/gems_*"}, {"ShopSystem/vip_*", "vip/vip_*"},
    {"ShopSystem/*", "items/*"},
    {"ThemeSystem/task_airplane", "ui/icon_deer"}, {"ThemeSystem/task_mishap", "ui/icon_sos"},
    {"ThemeSystem/task_order", "ui/icon_order"}, {"ThemeSystem/task_hunt", "ui/icon_hunt"},
    {"ThemeSystem/task_advert", "ui/icon_ad"}, {"ThemeSystem/task_hunt_win", "ui/icon_cup"},
    {"ThemeSystem/*", "theme/*"},                       // of every season
};

// What the star of a pattern stands for.
std::optional<std::string_view> Match(std::string_view text, std::string_view pattern)
{
    size_t star = pattern.find('*');
    // A match without a star gives an empty text, which is not the same as nullopt, the sign for
    // no match.
    if (star == std::string_view::npos)
        return text == pattern ? std::optional(std::string_view()) : std::nullopt;
    std::string_view start = pattern.substr(0, star), end = pattern.substr(star + 1);
    // The length is checked so that start and end cannot overlap in a short text, which would make
    // the subtraction in the last line wrap around.
    if (text.size() < start.size() + end.size() || !text.starts_with(start) || !text.ends_with(end))
        return std::nullopt;
    return text.substr(start.size(), text.size() - start.size() - end.size());
}

// "slope_house_top_2" is the layer "top" of the drawing "slope_house_2".
std::string Layered(std::string drawing)
{
    // Erases "_top" but leaves the underscore after it: "park/slope_house_top_2" becomes
    // "park/slope_house_2#top". Looking for both underscores keeps "_stop_" from being taken for a
    // layer.
    for (std::string layer : {"top", "bottom"})
        if (size_t at = drawing.find("_" + layer + "_"); at != std::string::npos)
            return drawing.erase(at, layer.size() + 1) + "#" + layer;
    return drawing;
}

}

std::string Pictures::Find(const std::string& address)
{
    std::string_view key = address;
    if (key.starts_with("Texture/"))
        key.remove_prefix(8);
    // Checked in this order, so "a.prefab.png" loses both endings and "a.png.prefab" only the
    // last.
    for (std::string_view ending : {".png", ".prefab"})
        if (key.ends_with(ending))
            key.remove_suffix(ending.size());

    for (auto& line : Lines) {
        auto name = Match(key, line.key);
        if (!name)
            continue;
        std::string drawing(line.drawing);
        // A drawing without a star, such as "ui/icon_coin", is the same whatever the star of the
        // key stood for.
        if (size_t star = drawing.find('*'); star != std::string::npos)
            drawing.replace(star, 1, *name);
        drawing = Layered(drawing);
        // A line that fits but has no drawing does not end the search:
        // "ParkObjTexInScene/Christmas/tree_1" tries "park/tree_1_christmas" and, failing that,
        // "park/tree_1".
        if (Art::instance->Has(drawing))
            return drawing;
    }
    return "";
}
