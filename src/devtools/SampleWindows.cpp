#include "devtools/SampleWindows.h"

#include "engine/Camera.h"
#include "ui/Motions.h"

#include <algorithm>

std::string Say(const char* english, const char* simplified, const char* traditional)
{
    LanguageEnum language = LocalizationMgr::instance->GetLanguage();
    return language == LanguageEnum::en ? english : language == LanguageEnum::cn ? simplified : traditional;
}

namespace {

constexpr int Side = 4;                                 // tiles of the hunt board
constexpr float TileStep = 105;

void PutTiles(Node& page, Vec2 middle)
{
    float board = 150 * Side, pit = TileStep * Side + 30;
    PutPlate(page, "hunt_board", middle - Vec2{board, board} / 2, {board, board});
    PutPlate(page, "hunt_pit", middle - Vec2{pit, pit} / 2, {pit, pit});
    const char* const Finds[Side * Side] = {"", "coin", "berry", "", "fish", "", "", "bomb", "coin", "", "crystal", "",
                                            "log", "gift", "", "coin"};
    for (int i = 0; i < Side * Side; i++) {
        Vec2 place{float(i % Side) - 1.5f, float(i / Side) - 1.5f};
        Node& tile = Put(page, middle + place * TileStep, {90, 90}, "tile");
        Image& ice = tile.Add<Image>("ui/tile_hunt_ice");
        std::string found = Finds[i];
        auto open = [&tile, &ice, found] {
            if (ice.GetName() != "ui/tile_hunt_ice")
                return;
            std::string ground = found.empty() ? "blank" : found == "coin" ? "coin" : found == "bomb" ? "red" : "up";
            ice.Set("ui/tile_hunt_" + ground);
            if (!found.empty())
                Pop(PutPicture(tile, found, {45, 41}, 60));
        };
        tile.Add<Button>().click.Add(tile, open);
        if (i == 1 || i == 10 || i == 12)
            open();
    }
}

void FillHunt(SampleWindow& window)
{
    Node& page = window.MakePage(false);
    float cover = std::max(1.f, Camera::instance->GetCanvasSize().y / 1334) / page.scale.x;
    PutImage(page, "hunt_back", Vec2{375, 667} * (1 - cover), cover);

    PutSteps(page, {95, 64}, 560, {{"", "ok", "100%"}, {"", "ok", "150%"}, {"", "hunt", "200%"},
                                   {"", "lock", "300%"}, {"", "lock", "400%"}}, 2);
    Node& level = PutPlate(page, "toast", {145, 152}, {460, 92}).GetNode();
    PutText(level, Say("Level 3/5", "第 3/5 关", "第 3/5 關"), {26, 32}, 300, OnColour(30, "ink", Align::Left));
    PutText(level, Say("Clear it to win", "过关就有奖", "過關就有獎"), {26, 66}, 300,
            Plain(20, Colour::Hex(0xcfe0ff), Align::Left));
    PutImage(level, "rays", {395, 46}, .34f);
    PutRound(level, "coinbag", {395, 46}, {.scale = .84f});

    Node& mascot = Put(page, {196, 480}, {}, "mascot");
    mascot.scale = {1.1f, 1.1f};
    mascot.Add<Image>("guest/mascot");
    PutTiles(page, {375, 620});

    Node& bag = PutPlate(page, "toast", {24, 1040}, {702, 152}).GetNode();
    PutImage(bag, "round", {68, 54}, .9f);
    PutPicture(bag, "material", {68, 52}, 58);
    PutText(bag, "<color=#ffda82>3</color>/6", {68, 114}, 0, Plain(32, Tone::White));
    const TileOptions Found[] = {{"coin", "8.4k"}, {"crystal", "1", "green"}, {"log", "1", "green"},
                                 {"card", "0", "grey"}};
    for (int i = 0; i < 4; i++)
        PutTile(bag, Found[i], {208 + 134 * float(i), 76}, {124, 126});
    ButtonLook leave{.text = Say("Leave with this", "见好就收", "見好就收"), .tone = "yellow"};
    PutButton(page, leave, {375, 1262}, 420).click.Add(window, [&window] { window.CloseWindow(); });
}

void FillBidding(SampleWindow& window)
{
    Node& column = window.MakeFrame({.title = Say("Stall to let", "摊位招租", "攤位招租"), .width = WideWindow});
    AddPara(column, Say("One merchant can rent the empty stall. Longer stays pay more in the end.",
                        "空摊位只能租给一家。租得越久，赚得越多。", "空攤位只能租給一家。租得越久，賺得越多。"));
    Node& list = AddList(column).content;
    auto add = [&](const char* icon, const std::string& name, const std::string& text, const std::string& time,
                   const char* coins, bool isBest) {
        AddRow(list, {.picture = icon, .title = name, .text = text, .capsule = {"clock", time}, .gain = {"coin", coins},
                      .action = ButtonLook{.text = Say("Sign", "签约", "簽約"), .tone = isBest ? "green" : "yellow"},
                      .sticker = isBest ? "star" : ""});
    };
    add("berry", Say("Jam and tea", "果酱茶铺", "果醬茶舖"), Say("Warm, sweet, quick", "又暖又甜又快", "又暖又甜又快"),
        Say("2 h", "2小时", "2小時"), "4.8k", false);
    add("candy", Say("Candy corner", "糖果角", "糖果角"), Say("Children drag their parents in", "孩子拽着爸妈就来了", "小朋友拉著爸媽就來了"),
        Say("8 h", "8小时", "8小時"), "24k", true);
    add("fish", Say("Fish bar", "炸鱼摊", "炸魚攤"), Say("Fresh from the frozen lake", "刚从冰湖里钓的", "剛從冰湖釣上來"),
        Say("12 h", "12小时", "12小時"), "30k", false);
}

void FillBook(SampleWindow& window)
{
    Node& column = window.MakeFrame({.title = Say("Guest book", "客人图鉴", "客人圖鑑"), .width = WideWindow});
    AddBar(column, 0, {.text = "6/9", .height = 44}, "people").Set(6 / 9.f);
    Node& guests = AddList(column, {.columns = 3}).content;
    const std::string Names[] = {Say("Theo", "小泽", "阿澤"), Say("Poppy", "朵朵", "朵朵"), Say("Zeke", "阿韵", "阿韻"),
                                 Say("Owen", "小方", "小方"), Say("Dev", "阿码", "阿碼"), Say("Paige", "阿墨", "阿墨")};
    for (size_t i = 0; i < 9; i++)
        AddSlot(guests, {.picture = "guest/6000" + std::to_string(i) + "_front", .text = i < 6 ? Names[i] : "",
                         .state = i < 6 ? SlotState::Open : SlotState::Locked, .isNew = i == 5, .height = 214});
}

const struct { const char* key; void (*fill)(SampleWindow&); } Samples[] = {
    {"parts", FillParts},
    {"GoTreasureHuntWindow", FillHunt},
    {"BiddingWindow", FillBidding},
    {"IllustratedBookWindow", FillBook},
};

}

void AddSampleWindows()
{
    for (auto& sample : Samples)
        WindowMgr::GetTemplates().try_emplace(
            sample.key, [&sample](Node& node) -> WindowBase& { return node.Add<SampleWindow>(sample.fill); });
}
