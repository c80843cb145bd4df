// Address keys and the drawings behind them.

#include "core/Names.h"
#include "core/ParkIds.h"
#include "core/Pictures.h"
#include "engine/Art.h"
#include "engine/Enum.h"

#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

#include <fstream>

namespace {

// Checks that the keys by which tables and code ask for pictures lead to drawings. Pictures::Find
// turns a key, made of a folder and a name, into the name of a drawing, or into an empty text if
// there is none. The tests go from the columns of the tables to names written in the code, then to
// single keys with their exact results. The last one asks the art itself for the sizes of frames.
struct PicturesTest : testing::Test
{
    Art art{"assets/art"};
};

// A column that names pictures, and the folders in which the game looks for them.
struct Column
{
    // The table is the name of its file without folder and ending, and the name is that of the
    // column in each row.
    std::string table, name;
    std::vector<std::string> folders;
};

using namespace PathConfig;
// Defined before the list below, because globals of one file are initialised from top to bottom
// and the list copies these texts.
const std::string InDoor = "Texture/ParkObjTexInScene/InDoor/", OutDoor = "Texture/ParkObjTexInScene/OutDoor/";

// Where a column has several folders, its names must be found in each of them, not just in one: a
// phase of a building needs its drawing under InDoor and under OutDoor.
const std::vector<Column> Columns = {
    {"building_config", "img", {buildingUIImageLoadPath}},
    {"building_phase_config", "img", {InDoor, OutDoor}},
    {"device_config", "img", {deviceUIImageLoadPath}},
    {"device_config", "imgInScene", {InDoor, OutDoor}},
    {"guest_config", "skin", {guestBodyImageLoadPath, illustratedBookImgPath}},
    {"evaluation_system_config", "img", {evaluationSystemPath}},
    {"item_config", "img", {itemImageLoadPath, treasureHuntAwardPath}},
    {"material_config", "img", {gatherMaterialImagePath}},
    {"material_pit_config", "img", {gatherMaterialImagePath}},
    {"bidding_task_config", "img", {biddingIconImage}},
    {"snow_sculpture_config", "img", {illustratedBookImgPath, treasureHuntAwardPath}},
    {"snow_sculpture_config", "imgInScene", {OutDoor}},
    {"treasure_hunt_function_piece_config", "img", {treasureHuntAwardPath}},
    {"treasure_hunt_reward_piece_config", "img", {treasureHuntAwardPath}},
    {"treasure_hunt_clearance_reward_config", "img", {treasureHuntAwardPath}},
    {"theme_stage_config", "stageImg", {themeSystemPath}},
    {"theme_stage_config", "levelImg", {themeSystemPath}},
    {"theme_stage_config", "finalRewardImg", {themeSystemPath}},
    {"theme_every_day_task_config", "img", {themeSystemPath}},
    {"theme_challenge_task_config", "img", {themeSystemPath}},
    {"shop_coin_config", "img", {shopSystemPath}},
    {"shop_diamond_config", "img", {shopSystemPath}},
    {"shop_vip_config", "img", {shopSystemPath}},
    {"shop_no_ad_card_config", "img", {treasureHuntAwardPath}},
};

TEST_F(PicturesTest, EveryNameInATableHasItsDrawing)
{
    for (const Column& column : Columns) {
        // The path is relative, so the tests have to run where the assets folder is. A file that
        // can't be opened reads as empty, which makes the parser throw and the test fail.
        std::ifstream file("assets/config/" + column.table + ".json");
        for (auto& row : nlohmann::json::parse(file)) {
            // A row without this column throws here. The cell is a copy, so wrapping it below
            // leaves the row as it was.
            auto cell = row.at(column.name);
            // A single name becomes a list of one, "x" turning into ["x"], so that one loop serves
            // both forms.
            if (!cell.is_array())
                cell = nlohmann::json::array({cell});
            // An empty list would slip through the loop below without a single check.
            EXPECT_FALSE(cell.empty()) << column.table << "." << column.name;
            for (std::string name : cell) {
                // This is the text "null" in a list of names, not the null of JSON, which would
                // throw when turned into a string.
                if (name == "null")                     // a shelf that is not there yet
                    continue;
                for (auto& folder : column.folders)
                    EXPECT_NE(Pictures::Find(folder + name), "") << column.table << "." << column.name << ": " << folder << name;
            }
        }
    }
}

TEST_F(PicturesTest, EveryNameInTheCodeHasItsDrawing)
{
    std::vector<std::string> addresses;
    // Nothing is put between folder and name, so each folder has to end with its own slash.
    auto add = [&](const std::string& folder, std::initializer_list<const char*> names) {
        for (const char* name : names)
            addresses.push_back(folder + name);
    };
    // Both ends belong to the range, which makes eight zones.
    for (int zone = 10000; zone <= 10007; zone++)
        addresses.push_back(zoneUIImageLoadPath + GetZoneIconName(parkObjIdEnum(zone)));
    // Each property is asked for twice, since its icon is needed in two folders.
    for (auto id : AllOf<PropertyIdEnum>())
        for (std::string folder : {PropertyIconImageLoadPath, QuickUpdateBuildingPropertyIconImageLoadPath})
            addresses.push_back(folder + "icon_" + GetPropertyIconName(id));
    add(evaluationSystemPath, {"Exp", "HotSell", "SchoolBus", "TreasureHunt", "Airplane", "Mascot", "Order", "Ad", "Coin"});
    add("Texture/GuestBubble/", {"Word", "PraiseValue", "Coin", "AirPlane", "Publicity", "Happy", "Sos", "task_order", "hourglass"});
    add(treasureHuntAwardPath, {"ad_card", "bomb", "bomb1", "card_red", "earnings", "Coin", "coinBag"});
    add(shopSystemPath, {"Ad", "ad_card", "gold", "gold_3", "diamond_1", "diamond_2", "diamond_icon"});
    add("Texture/ParkObjTexInScene/OutDoor/", {"zhaoshang0", "zhaoshang1"});

    // Goes on after a miss, so one run names every address that lacks a drawing.
    for (auto& address : addresses)
        EXPECT_NE(Pictures::Find(address), "") << address;
}

TEST_F(PicturesTest, KeysLeadToDrawingsTheirLayersOrNothing)
{
    // The folder becomes a group such as "park", and the ending .png is dropped; other keys come
    // without one.
    EXPECT_EQ(Pictures::Find("Texture/Device/vending_3.png"), "park/vending_3");
    EXPECT_EQ(Pictures::Find("Texture/GuestBody/60003"), "guest/60003_front");
    // The layer stands in the middle of the key but behind a # in the result, while the number
    // stays with the drawing: food_burger_bottom_2 gives food_burger_2 and its layer bottom.
    EXPECT_EQ(Pictures::Find("Texture/ParkObjTexInScene/OutDoor/food_burger_bottom_2.png"), "park/food_burger_2#bottom");
    EXPECT_EQ(Pictures::Find("Texture/ShopSystem/diamond_icon"), "ui/icon_diamond");
    EXPECT_EQ(Pictures::Find("Texture/ThemeSystem/task_order"), "ui/icon_order");      // not the bubble of that name
    // An unknown number, a folder without a name and an empty key all give an empty text instead
    // of an error.
    EXPECT_EQ(Pictures::Find("Texture/Device/vending_99"), "");
    EXPECT_EQ(Pictures::Find("Texture/Item/"), "");
    EXPECT_EQ(Pictures::Find(""), "");
}

TEST_F(PicturesTest, EndingsOfANameNeverChangeItsSize)
{
    // A drawing from each of three groups; the third is a layer of one, and the endings go behind
    // the layer's name.
    for (std::string name : {"park/food_burger_1", "ui/icon_star", "guest/60003_front#head"}) {
        Vec2 size = art.GetFrame(name).Size();
        // A missing frame has size zero, so without this check two missing frames would pass as
        // equal.
        EXPECT_GT(size.x, 0) << name;
        // Two endings may be combined in either order.
        for (const char* ending : {"~25", "~flat", "~flat~200", "~200~flat"})
            EXPECT_EQ(art.GetFrame(name + ending).Size(), size) << name << ending;
    }
    // A drawing that doesn't exist gives size zero with an ending too.
    EXPECT_EQ(art.GetFrame("park/nothing~25").Size(), Vec2());
}

}
