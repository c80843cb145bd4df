#include "devtools/StageParts.h"
#include "engine/Moves.h"
#include "ui/Blocks.h"

#include <map>

namespace {

using Builder = std::function<Frame(Node& window)>;

void AddVip(Frame& frame)
{
    AddVipStrip(frame.body, Say("VIP: no adverts, and double coins all day", "VIP：免广告，全天双倍金币", "VIP：免廣告，全天雙倍金幣"),
                Say("See", "看看", "看看"), {0, 0}, frame.column.size.x);
}

Frame MakeOffline(Node& window)
{
    Frame frame = AddFrame(window, {.title = Say("Welcome back!", "欢迎回来！", "歡迎回來！"), .closes = false});
    PutIcon(AddStage(frame.column, 250), "coins_3", {0, -40}, 110);
    AddPara(frame.column, Say("We stayed open. I only napped twice.", "雪场照常营业，我就打了两个盹。", "雪場照常營業，我只打了兩次瞌睡。"));
    Node& amount = AddBlock(frame.column, 88);
    PutAmount(amount, "18.42k", amount.size / 2, "coin", 64);
    Node& time = AddBlock(frame.column, 40);
    PutPill(time, Say("02:00 of 2 hours at most", "02:00，最多 2 小时", "02:00，最多 2 小時"), {time.size.x / 2, 18}, "clock");
    AddButtons(frame.column, {MakeButton(Say("Collect", "收下", "收下"), "yellow"), [](Node& parent, Vec2 at, float width) -> Button& {
        return PutOffer(parent, Say("Double it", "翻倍", "加倍"), OfferState::Advert, at, width, 0, "×2");
    }}, .42f);
    AddVip(frame);
    return frame;
}

Frame MakeDevice(Node& window)
{
    Frame frame = AddFrame(window, {.title = Say("Snack machine", "零食机", "零食機")});
    AddStage(frame.column, 270, "park/vending_3", 1, {.level = "Lv.3"});
    AddPara(frame.column, Say("Give it a coin and it says thank you. Sometimes with biscuits.", "投一枚币，它会说谢谢，有时还掉包饼干。", "投一枚硬幣，它會說謝謝，偶爾還掉包餅乾。"));
    AddFacts(frame.column, {{"price", Say("Price of a snack", "零食价格", "零食價格"), "24 → 31", Colour::Hex(0x7ab822)},
                            {"store", Say("Coins it can hold", "可存金币", "可存金幣"), "3100", Colour::Hex(0xc6c1b3)},
                            {"exp", Say("Experience gained", "获得经验", "獲得經驗"), "+3", Colour::Hex(0x7ab822)},
                            {"exp", Say("Experience needed", "需要经验", "需要經驗"), ">260", Colour::Hex(0x7ab822)}}, true);
    AddButtons(frame.column, {MakeButton("4.2k", "green", "coin", 96, 34)});
    return frame;
}

Frame MakeBuilding(Node& window)
{
    Frame frame = AddFrame(window, {.title = Say("Carpet hut", "魔毯小站", "魔毯小站"), .width = WideWindow, .space = 14});
    AddStage(frame.column, 220, "park/slope_house_2", .62f, {.level = "Lv.2", .stars = 3});
    AddChips(frame.column, {{"people", "", "6"}, {"speed", "", "1.4"}, {"price", "", "48"}, {"store", "", "1200"}});
    List list = AddList(frame.column, 520);
    struct Property { const char* icon; std::string name, levels, text, gain; const char *exp, *lacks, *price; };
    const Property Properties[] = {
        {"speed", Say("Carpet speed", "魔毯速度", "魔毯速度"), "Lv.3 → 4", Say("Up the hill sooner", "上坡更快", "上坡更快"), "+0.2", "+3", "", "860"},
        {"seat", Say("Places", "魔毯位置", "魔毯位子"), "Lv.4 → 5", Say("More riders at once", "一次多坐几位", "一次多坐幾位"), "+1", "+3", "coin", "14.5k"},
        {"price", Say("Price of a run", "单趟价格", "單趟價格"), "Lv.6 → 7", Say("Every run pays more", "每趟多收一点", "每趟多收一點"), "+12", "+4", "exp", "420"},
        {"store", Say("Coin box", "钱箱", "錢箱"), "Lv.2 → 3", Say("Holds more coins", "装得下更多金币", "裝得下更多金幣"), "+600", "+3", "", "1.1k"}};
    for (const Property& p : Properties) {
        std::string lacks = p.lacks, price = p.price, levels = p.levels, exp = p.exp;
        AddRow(list.content, {.icon = p.icon, .title = p.name, .text = p.text + "  <color=#3f8a35>" + p.gain + "</color>",
            .action = [=](Node& row, Vec2 at, float width) -> Button& {
                return lacks.empty() ? PutButton(row, price, "green", at, width, "coin", 84, 26) : PutLack(row, lacks, price, at, width);
            },
            .line = [=](Node& row, Vec2 at) {
                Node& pill = PutPill(row, levels, at + Vec2{50, 0}, "", 19);
                pill.position.x = at.x + pill.size.x / 2;
                PutIcon(row, "exp", {at.x + pill.size.x + 24, at.y}, 32);
                PutText(row, exp, {at.x + pill.size.x + 44, at.y}, 0, {.size = 21, .colour = Tone::Good, .align = Align::Left});
            }});
    }
    return frame;
}

Frame MakeUpgrade(Node& window)
{
    Frame frame = AddFrame(window, {.title = Say("Upgrade", "升级", "升級"), .width = WideWindow, .space = 14});
    auto pages = std::make_shared<std::vector<Node*>>();
    AddTabs(frame.column, {Say("Devices", "设备", "設備"), Say("Buildings", "建筑", "建築"), Say("Areas", "区域", "區域")}, 2, [pages](int chosen) {
        for (size_t i = 0; i < pages->size(); i++)
            (*pages)[i]->SetOn(int(i) == chosen);
    });
    List devices = AddList(frame.column, 640, 8, 4);
    for (int i = 0; i < 20; i++) {
        auto state = i % 7 == 3 ? SlotState::Using : i % 7 > 4 ? SlotState::Locked : SlotState::Open;
        AddSlot(devices.content, {.drawing = "park/vending_" + std::to_string(1 + i % 4), .icon = state == SlotState::Open ? "coin" : "",
                                  .text = state == SlotState::Using ? Say("In use", "使用中", "使用中") : std::to_string(120 * (i + 2)), .state = state});
    }
    struct Area { const char* drawing; std::string name, text; const char *price, *lacks; };
    auto fill = [](List& list, const std::vector<Area>& areas) {
        for (const Area& area : areas) {
            std::string price = area.price, lacks = area.lacks;
            AddRow(list.content, {.drawing = area.drawing, .drawingScale = .3f, .title = area.name, .text = area.text,
                .action = [=](Node& row, Vec2 at, float width) -> Button& {
                    if (!price.empty())
                        return lacks.empty() ? PutButton(row, price, "green", at, width, "coin", 84, 26) : PutLack(row, lacks, price, at, width);
                    Node& done = Put(row, at, {72, 72});
                    PutIcon(done, "ok", {36, 36}, 72);
                    return done.Add<Button>();
                }});
        }
    };
    List buildings = AddList(frame.column, 640), areas = AddList(frame.column, 640);
    fill(buildings, {{"park/ticket_1", Say("Ticket office", "售票处", "售票處"), Say("Two lines, ten seconds a guest", "两条队，每位十秒", "兩條隊伍，每位十秒"), "640", ""},
                     {"park/rental_1", Say("Ski rental", "雪具租借处", "雪具租借處"), Say("One line", "一个窗口", "一個櫃檯"), "900", ""}});
    fill(areas, {{"park/slope_house_1", Say("Bunny slope", "新手雪道", "新手雪道"), Say("Two belts, ten runs", "两条魔毯，十条雪道", "兩條魔毯，十條雪道"), "", ""},
                 {"park/food_ramen_1", Say("Food court", "美食街", "美食街"), Say("Ticket price +6", "票价 +6", "票價 +6"), "820", ""},
                 {"park/tent_1", Say("Shopping street", "购物街", "商店街"), Say("Ticket price +10", "票价 +10", "票價 +10"), "3.1k", "coin"},
                 {"park/arcade_1", Say("Arcade", "电玩城", "電玩館"), Say("Ticket price +14", "票价 +14", "票價 +14"), "74", "exp"},
                 {"park/cabin_1", Say("Summit run", "高手雪道", "高手雪道"), Say("Ticket price +20", "票价 +20", "票價 +20"), "114", "exp"}});
    *pages = {&devices.block, &buildings.block, &areas.block};
    devices.block.SetOn(false);
    buildings.block.SetOn(false);
    return frame;
}

}

void OpenStageWindow(Node& canvas, const std::string& name)
{
    static const std::map<std::string, Builder> Builders = {
        {"offline", MakeOffline}, {"device", MakeDevice}, {"building", MakeBuilding}, {"upgrade", MakeUpgrade}};
    auto builder = Builders.find(name);
    if (builder == Builders.end()) {
        ShowToast(canvas, Say("Not built yet. Mitten is on it", "还没盖好，绒绒在忙了", "還沒蓋好，絨絨在忙了"));
        return;
    }
    Node& window = canvas.AddChild(name);
    window.anchorMin = {0, 0};
    window.anchorMax = {1, 1};
    AddVeil(window);
    Frame frame = builder->second(window);
    frame.body.scale = {0, 0};
    ScaleTo(frame.body, 1, .4f, {.ease = Ease::OutBack});
    auto close = [&window, &body = frame.body] {
        window.takesTaps = false;
        FadeTo(window, 0, .23f);
        ScaleTo(body, 0, .23f, {.ease = Ease::InBack, .then = [&window] { window.Destroy(); }});
    };
    if (frame.close)
        frame.close->click.Add(window, close);
    else
        for (Button* button : frame.column.GetAllBelow<Button>())
            button->click.Add(window, close);
}
