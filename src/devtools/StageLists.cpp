// Windows with much to choose from.

#include "devtools/StageParts.h"
#include "ui/Lists.h"

StageWindow MakeShop(Node& window)
{
    AddStageTopBar(window);
    Frame frame = AddFrame(window, {.title = Say("Shop", "商店", "商店"), .width = WideWindow});
    Node& list = AddList(frame.column, {.space = 16}).content;
    AddBanner(list, {.picture = "crown", .title = "VIP",
                     .text = Say("No adverts, double coins, and I carry your skis", "免广告，金币翻倍，雪板我来扛", "免廣告、金幣加倍，雪板我來扛"),
                     .action = Say("See", "看看", "看看"), .violet = true});
    AddBanner(list, {.picture = "head/waiterBoy", .title = Say("Resort manager", "雪场经理", "雪場經理"),
                     .text = Say("All guests pay twice as much", "所有客人付双倍", "所有客人付雙倍"),
                     .action = Say("Hire", "聘用", "聘用")});
    // Only the price differs between the six cards below, so the diamond is given here once.
    auto diamonds = [](const char* price) { return ButtonLook{.text = price, .icon = "diamond"}; };

    AddHeading(list, Say("Skip cards", "免广告卡", "免廣告卡"));
    Node& cards = AddGrid(list, 3, {13, 13});
    AddCard(cards, {.picture = "card", .title = "×1", .text = Say("skips one advert", "跳过一次广告", "跳過一次廣告"),
                    .price = diamonds("8")});
    // The stickers follow from the single card at 8: five would cost 40, and 36 is 10 percent
    // less; twelve would cost 96, and 80 is about 17 percent less. A new price needs a new
    // sticker.
    AddCard(cards, {.picture = "card", .title = "×5", .text = Say("skips five", "跳过五次", "跳過五次"), .sticker = "-10%",
                    .price = diamonds("36")});
    AddCard(cards, {.picture = "card", .title = "×12", .text = Say("skips twelve", "跳过十二次", "跳過十二次"), .sticker = "-17%",
                    .price = diamonds("80")});

    AddHeading(list, Say("Coins", "金币", "金幣"));
    Node& coins = AddGrid(list, 3, {13, 13});
    // The amounts grow with the time: 8.2k for half an hour, four times that for 2 hours (32.8k)
    // and sixteen times for 8 hours (131.2k). The prices grow more slowly, from 10 to 35 and 120.
    AddCard(coins, {.picture = "coins_1", .title = Say("30 min", "30分钟", "30分鐘"), .text = "≈ 8.2k",
                    .price = diamonds("10")});
    AddCard(coins, {.picture = "coins_2", .title = Say("2 h", "2小时", "2小時"), .text = "≈ 33k", .price = diamonds("35")});
    AddCard(coins, {.picture = "coins_3", .title = Say("8 h", "8小时", "8小時"), .text = "≈ 131k",
                    .price = diamonds("120")});
    return {frame.body, frame.close};
}

StageWindow MakeBidding(Node& window)
{
    Frame frame = AddFrame(window, {.title = Say("Stall to let", "摊位招租", "攤位招租"), .width = WideWindow});
    AddPara(frame.column, Say("One merchant can rent the empty stall. Longer stays pay more in the end.",
                              "空摊位只能租给一家。租得越久，赚得越多。", "空攤位只能租給一家。租得越久，賺得越多。"));
    Node& list = AddList(frame.column).content;
    // isBest decides both the green button and the star, so it should be true for one offer only.
    auto add = [&](const char* icon, const std::string& name, const std::string& text, const std::string& time,
                   const char* coins, bool isBest) {
        AddRow(list, {.picture = icon, .title = name, .text = text, .capsule = {"clock", time}, .gain = {"coin", coins},
                      .action = ButtonLook{.text = Say("Sign", "签约", "簽約"), .tone = isBest ? "green" : "yellow"},
                      .sticker = isBest ? "star" : ""});
    };
    add("berry", Say("Jam and tea", "果酱茶铺", "果醬茶舖"), Say("Warm, sweet, quick", "又暖又甜又快", "又暖又甜又快"),
        Say("2 h", "2小时", "2小時"), "4.8k", false);
    // Best by the hour: 24k in 8 hours are 3k an hour, against 2.4k for the tea and 2.5k for the
    // fish bar, though that one brings more in total.
    add("candy", Say("Candy corner", "糖果角", "糖果角"), Say("Children drag their parents in", "孩子拽着爸妈就来了", "小朋友拉著爸媽就來了"),
        Say("8 h", "8小时", "8小時"), "24k", true);
    add("fish", Say("Fish bar", "炸鱼摊", "炸魚攤"), Say("Fresh from the frozen lake", "刚从冰湖里钓的", "剛從冰湖釣上來"),
        Say("12 h", "12小时", "12小時"), "30k", false);
    return {frame.body, frame.close};
}

StageWindow MakeBook(Node& window)
{
    Frame frame = AddFrame(window, {.title = Say("Guest book", "客人图鉴", "客人圖鑑"), .width = WideWindow});
    // The text, the bar and the 6 in the loop below are set separately and must agree. Without the
    // f the division would be one of whole numbers and give 0.
    AddBar(frame.column, 0, {.text = "6/9", .height = 44}, "people").Set(6 / 9.f);
    Node& guests = AddList(frame.column, {.columns = 3}).content;
    const std::string Names[] = {Say("Theo", "小泽", "阿澤"), Say("Poppy", "朵朵", "朵朵"), Say("Zeke", "阿韵", "阿韻"),
                                 Say("Owen", "小方", "小方"), Say("Dev", "阿码", "阿碼"), Say("Paige", "阿墨", "阿墨")};
    // Only six names exist, so the test on i also keeps the loop from reading past their end; the
    // three slots left are locked and nameless. The path takes one digit, from guest/60000_front
    // to guest/60008_front, which holds for up to ten guests.
    for (size_t i = 0; i < 9; i++)
        AddSlot(guests, {.picture = "guest/6000" + std::to_string(i) + "_front", .text = i < 6 ? Names[i] : "",
                         .state = i < 6 ? SlotState::Open : SlotState::Locked, .isNew = i == 5, .height = 214});
    return {frame.body, frame.close};
}

StageWindow MakeSettings(Node& window)
{
    Frame frame = AddFrame(window, {.title = Say("Settings", "设置", "設定"), .space = 12});
    Node& column = frame.column;
    // The values are fixed here, one switch on and one off; this function neither reads nor stores
    // real settings.
    AddSwitch(column, Say("Music", "音乐", "音樂"), true);
    AddSwitch(column, Say("Sounds", "音效", "音效"), false);
    AddStepper(column, Say("Theme", "主题", "主題"), Say("Classic", "经典", "經典"));
    AddStepper(column, Say("Tune", "曲子", "曲子"), Say("Sleigh waltz", "雪橇圆舞曲", "雪橇圓舞曲"));
    AddButtons(column, {{.text = Say("Language", "语言", "語言"), .tone = "blue"},
                        {.text = Say("Help", "玩法说明", "玩法說明"), .tone = "blue"}});
    AddButtons(column, {{.text = Say("Gift code", "兑换码", "兌換碼"), .tone = "blue"},
                        {.text = Say("Start over", "重新开始", "重新開始"), .tone = "red"}});
    AddPara(column, "7f3a-20c1   ·   1.0.2", 18, Tone::Soft);
    return {frame.body, frame.close};
}
