// Windows about what the player builds and raises.

#include "devtools/StageParts.h"
#include "ui/Lists.h"

StageWindow MakeDevice(Node& window)
{
    AddStageTopBar(window);
    Frame frame = AddFrame(window, {.title = Say("Snack machine", "零食机", "零食機")});
    Node& column = frame.column;
    AddStage(column, 270, "park/vending_3", {.level = "Lv.3"});
    AddPara(column, Say("Give it a coin and it says thank you. Sometimes with biscuits.", "投一枚币，它会说谢谢，有时还掉包饼干。",
                        "投一枚硬幣，它會說謝謝，偶爾還掉包餅乾。"));
    constexpr Colour Better = Colour::Hex(0x7ab822);
    // Green goes to the values that rise and to the needed experience, which the 386 that
    // StageAmount starts with covers. The store has no step here and stays grey.
    AddFacts(column, {{"price", Say("Price of a snack", "零食价格", "零食價格"), "24 → 31", Better},
                      {"store", Say("Coins it can hold", "可存金币", "可存金幣"), "3100", Colour::Hex(0xc6c1b3)},
                      {"exp", Say("Experience gained", "获得经验", "獲得經驗"), "+3", Better},
                      {"exp", Say("Experience needed", "需要经验", "需要經驗"), ">260", Better}}, true);
    AddButtons(column, {Price("4.2k")});
    return {frame.body, frame.close};
}

StageWindow MakeBuilding(Node& window)
{
    AddStageTopBar(window);
    Frame frame = AddFrame(window, {.title = Say("Carpet hut", "魔毯小站", "魔毯小站"), .width = WideWindow, .space = 14});
    AddStage(frame.column, 220, "park/slope_house_2", {.level = "Lv.2", .stars = 3});
    AddChips(frame.column, {{"people", "6"}, {"speed", "1.4"}, {"price", "48"}, {"store", "1200"}});
    List list = AddList(frame.column, {.height = 520});
    auto add = [&](const char* icon, const std::string& title, const std::string& text, const char* gain,
                   const char* levels, const char* exp, const ButtonLook& action) {
        // The gain is joined to the text in green, so Up the hill sooner and +0.2 become one line.
        // An empty gain leaves just the bare colour marks, as for the coin box.
        Row row = AddRow(list.content, {.picture = icon, .title = title,
                                        .text = text + "  <color=#3f8a35>" + gain + "</color>",
                                        .capsule = {"", levels}, .gain = {"exp", exp, Tone::Good}, .action = action});
        // The button is dereferenced, so a row that comes through here needs an action; the coin
        // box, which has no step left, passes Done() for it.
        LetBuy(row.node, *row.action);
    };
    add("speed", Say("Carpet speed", "魔毯速度", "魔毯速度"), Say("Up the hill sooner", "上坡更快", "上坡更快"), "+0.2", "Lv.3 → 4",
        "+3", Price("860"));
    add("seat", Say("Places", "魔毯位置", "魔毯位子"), Say("More riders at once", "一次多坐几位", "一次多坐幾位"), "+1", "Lv.4 → 5", "+3",
        Price("14.5k", "coin"));
    add("price", Say("Price of a run", "单趟价格", "單趟價格"), Say("Every run pays more", "每趟多收一点", "每趟多收一點"), "+12",
        "Lv.6 → 7", "+4", Price("420", "exp"));
    add("store", Say("Coin box", "钱箱", "錢箱"), Say("As full as it gets", "装到顶了", "裝到頂了"), "", "Max", "", Done());
    return {frame.body, frame.close};
}

namespace {

void FillAreas(Node& page)
{
    AddChips(page, {{"price", Say("30 a ticket", "每票 30", "每票 30")},
                    {"people", Say("12 a minute", "每分钟 12 位", "每分鐘 12 位")}});
    // The three pages of the catalogue share one frame, so each list is as high as what stands
    // above it allows: 760 below the chips here, 764 below the small tabs in FillDevices, 834 in
    // FillBuildings with nothing above.
    List list = AddList(page, {.height = 760});
    auto add = [&](const char* picture, const std::string& title, const std::string& text, const ButtonLook& action) {
        Row row = AddRow(list.content, {.picture = picture, .title = title, .text = text, .action = action,
                                        .height = 168});
        LetBuy(row.node, *row.action);
    };
    std::string ticket = Say("Ticket price", "票价", "票價");
    add("park/slope_house_1", Say("Bunny slope", "新手雪道", "新手雪道"), Say("Two belts, ten runs", "两条魔毯，十条雪道", "兩條魔毯，十條雪道"),
        Done());
    add("park/food_ramen_1", Say("Food court", "美食街", "美食街"), ticket + " +6", Price("820"));
    add("park/shelf_2", Say("Shopping street", "购物街", "商店街"), ticket + " +10", Price("3.1k", "coin"));
    add("park/arcade_1", Say("Arcade", "电玩城", "電玩館"), ticket + " +14", Price("74", "exp"));
    // add hands the button of its row to LetBuy. This row is locked and has no action, so it is
    // added directly.
    AddRow(list.content, {.picture = "park/cable_house_1", .title = Say("Summit run", "高手雪道", "高手雪道"),
                          .text = Say("Opens after the arcade", "电玩城开张后开放", "電玩館開張後開放"), .locked = true,
                          .height = 168});
}

void FillDevices(Node& page)
{
    Tabs kinds = AddTabs(page, {Say("Sweet", "甜的", "甜的"), Say("Warm", "热的", "熱的"), Say("Loud", "吵的", "吵的")},
                         {.small = true});
    const char* const Devices[] = {"park/vending_", "park/table_", "park/arcade_"};
    for (int kind = 0; kind < 3; kind++) {
        List list = AddList(*kinds.pages[size_t(kind)], {.columns = 4, .height = 764});
        // Gives 20, 12 and 4 slots. The last page therefore ends before the new slot, the prices
        // in experience and the locked ones, and shows one slot in use and three for coins.
        for (int i = 0; i < 20 - kind * 8; i++) {
            // Four pictures of each kind are used in turn: slot 5 of the first page takes
            // park/vending_2.
            std::string picture = Devices[kind] + std::to_string(1 + i % 4);
            // Has to be asked before i < 8, which would take this slot too and give it a price of
            // 480. The other prices run from 240 at slot 0 to 1080 at slot 7, in coins up to slot
            // 5 and in experience after it.
            if (i == 2)
                AddSlot(list.content, {.picture = picture, .text = Say("In use", "使用中", "使用中"),
                                       .state = SlotState::Using});
            else if (i < 8)
                AddSlot(list.content, {.picture = picture, .text = std::to_string(120 * (i + 2)),
                                       .icon = i < 6 ? "coin" : "exp",
                                       .colour = i < 6 ? Tone::Price : Tone::Lack, .isNew = i == 4});
            else
                AddSlot(list.content, {.picture = picture, .state = SlotState::Locked});
        }
    }
}

void FillBuildings(Node& page)
{
    List list = AddList(page, {.height = 834});
    AddRow(list.content, {.picture = "park/ticket_1", .title = Say("Ticket office", "售票处", "售票處"),
                          .text = Say("Two lines, ten seconds a guest", "两条队，每位十秒", "兩條隊伍，每位十秒"),
                          .action = Price("640")});
    AddRow(list.content, {.picture = "park/rental_1", .title = Say("Ski rental", "雪具租借处", "雪具租借處"),
                          .text = Say("One line, and it knows everyone by name", "一个窗口，排着排着全认识了", "一個櫃檯，排到前後都變朋友了"),
                          .action = Price("900")});
}

// page is the index of the tab open at first, from 0 to 2 in the order of the titles below.
// MakeUpgrade and MakeAreas differ only in it, so a new tab put before Areas shifts the number
// that MakeAreas has to pass.
StageWindow MakeCatalogue(Node& window, int page)
{
    AddStageTopBar(window);
    Frame frame = AddFrame(window, {.title = Say("Upgrade", "升级", "升級"), .width = WideWindow, .space = 14});
    Tabs tabs = AddTabs(frame.column, {Say("Devices", "设备", "設備"), Say("Buildings", "建筑", "建築"),
                                       Say("Areas", "区域", "區域")}, {.chosen = page});
    // All pages are filled, not only the chosen one, and in the order of the titles, so that a
    // change of tab finds its content there.
    FillDevices(*tabs.pages[0]);
    FillBuildings(*tabs.pages[1]);
    FillAreas(*tabs.pages[2]);
    return {frame.body, frame.close};
}

}

StageWindow MakeUpgrade(Node& window)
{
    return MakeCatalogue(window, 0);
}

StageWindow MakeAreas(Node& window)
{
    return MakeCatalogue(window, 2);
}

StageWindow MakeRating(Node& window)
{
    Frame frame = AddFrame(window, {.title = Say("Resort rating", "雪场评级", "雪場評級"), .width = WideWindow});
    Node& column = frame.column;
    Node& levels = AddBlock(column, 176);
    // Half the width less half the gap of 18. On a block of 600 each plate is 291 wide, and the
    // second reaches from 309 to 600.
    float half = levels.size.x / 2 - 9;
    // The first plate is the rating held, the second the one to come. The 3 on the first agrees
    // with the one AddStageTopBar writes.
    for (int i = 0; i < 2; i++) {
        Node& plate = PutPlate(levels, i == 0 ? "well" : "tile_gold", {float(i) * (half + 18), 0},
                               {half, 176}).GetNode();
        PutImage(plate, "badge", {60, 90}, 1.05f);
        PutText(plate, std::to_string(3 + i), {60, 79}, 0, OnColour(34, "blue"));
        PutText(plate, i == 0 ? Say("Cosy resort", "暖心雪场", "暖心雪場") : Say("Local favourite", "街坊最爱", "街坊最愛"), {122, 50},
                half - 136, Plain(24, Tone::Heading, Align::Left, 2));
        // The next rating has a caption where the present one has its lines of guests and coins,
        // so the rest of the pass is left out.
        if (i == 1) {
            PutText(plate, Say("next rating", "下一级", "下一級"), {122, 112}, 0, Plain(20, Tone::Price, Align::Left));
            continue;
        }
        for (int line = 0; line < 2; line++) {
            PutPicture(plate, line == 0 ? "people" : "coin", {138, 96 + 38 * float(line)}, 32);
            PutText(plate, line == 0 ? "84" : "2.1k/min", {162, 96 + 38 * float(line)}, 0,
                    Plain(20, Tone::Body, Align::Left));
        }
    }
    AddHeading(column, Say("For the next rating", "升到下一级需要", "升到下一級需要"));
    // Two needs are met and the orders stand at 2 of 5, in line with the grey button at the end
    // that says Not yet. The colour inside the text marks only the 2; the rest keeps Tone::Body.
    AddFacts(column, {{"exp", Say("Experience", "经验", "經驗"), "150/150"},
                      {"speed", Say("Rush minutes", "疯狂一分钟", "瘋狂一分鐘"), "3/3"},
                      {"order", Say("Orders delivered", "交货订单", "交貨訂單"), "<color=#dd6e57>2</color>/5", Tone::Body}});
    AddHeading(column, Say("You will get", "你会得到", "你會得到"));
    AddTiles(column, {{"coin", "21k"}, {"head/60002", Say("New guest", "新客人", "新客人"), "green"}});
    AddButtons(column, {{.text = Say("Not yet", "还差一点", "還差一點"), .tone = "grey"}});
    return {frame.body, frame.close};
}
