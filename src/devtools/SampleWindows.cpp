#include "devtools/SampleWindows.h"

#include "ui/Motions.h"

#include <algorithm>

std::string Say(const char* english, const char* simplified, const char* traditional)
{
    LanguageEnum language = LocalizationMgr::instance->GetLanguage();
    return language == LanguageEnum::en ? english : language == LanguageEnum::cn ? simplified : traditional;
}

namespace {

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

const struct { const char* key; void (*fill)(SampleWindow&); } Samples[] = {
    {"parts", FillParts},
    {"BiddingWindow", FillBidding},
};

}

void AddSampleWindows()
{
    for (auto& sample : Samples)
        WindowMgr::GetTemplates().try_emplace(
            sample.key, [&sample](Node& node) -> WindowBase& { return node.Add<SampleWindow>(sample.fill); });
}
