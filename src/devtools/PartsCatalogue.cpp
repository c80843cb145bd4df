// All parts of windows with their states, to look at and to press.

#include "kit/Lights.h"
#include "kit/Lists.h"
#include "kit/Motions.h"
#include "ui/WindowBase.h"

namespace {

// A sample text in the player's language.
std::string Say(const char* english, const char* simplified, const char* traditional)
{
    // Every language other than en and cn gets the traditional text.
    LanguageEnum language = LocalizationMgr::instance->GetLanguage();
    return language == LanguageEnum::en ? english : language == LanguageEnum::cn ? simplified : traditional;
}

// Fills the first tab. Apart from the row at the end, the buttons have no action of their own here
// and only show their looks.
void FillButtons(Node& page)
{
    AddButtons(page, {{.text = Say("Buy", "买下", "買下"), .icon = "coin"},
                      {.text = Say("Collect", "收下", "收下"), .tone = "yellow"}});
    AddButtons(page, {{.text = Say("Go there", "去看看", "去看看"), .tone = "blue"}, {.text = "VIP", .tone = "violet"}});
    AddButtons(page, {{.text = Say("Start over", "重新开始", "重新開始"), .tone = "red"},
                      {.text = Say("Not yet", "还差一点", "還差一點"), .tone = "grey"}});

    // Each button is given by its middle and its width, so these four span 0 to 118, 122 to 290,
    // 294 to 450 and 454 to 638, with gaps of 4. A change of one width moves both its edges and
    // calls for new middles.
    Node& offers = AddBlock(page, 92);
    std::string text = Say("Double", "翻倍", "加倍");
    PutButton(offers, Price("420", "exp"), {59, 46}, 118);
    PutButton(offers, OfferLook(text), {206, 46}, 168);
    PutButton(offers, OfferLook(text, OfferState::Card, 3), {372, 46}, 156);
    PutButton(offers, OfferLook(Say("Free", "免费", "免費"), OfferState::Vip, 0, "×2"), {546, 46}, 184);

    Node& rounds = AddBlock(page, 104);
    // Goes with Icons by index: both need six entries, as the loop below counts to 6. The middles
    // run from 50 to 600 in steps of 110.
    const RoundOptions Rounds[] = {{.point = true}, {.plate = "round_yellow"}, {.plate = "round_violet"},
                                   {.plate = "round_red"}, {.plate = "round_grey", .text = "90"}, {.text = "01:52:07"}};
    const char* const Icons[] = {"hunt", "bus", "crown", "mark", "theme", "deal"};
    for (int i = 0; i < 6; i++)
        PutRound(rounds, Icons[i], {50 + 110 * float(i), 46}, Rounds[i]);

    // The switches get no action, one starting on and the other off. The stepper reaches from 280
    // to 650, clear of the second switch.
    Node& controls = AddBlock(page, 76);
    PutSwitch(controls, {60, 38}, true, nullptr);
    PutSwitch(controls, {190, 38}, false, nullptr);
    PutStepper(controls, Say("Christmas", "圣诞", "聖誕"), {465, 38}, 370);

    Row row = AddRow(page, {.picture = "speed", .title = Say("Carpet speed", "魔毯速度", "魔毯速度"),
                            .text = Say("Up the hill sooner", "上坡更快", "上坡更快"),
                            .capsule = {"", "Lv.3 → 4"}, .gain = {"exp", "+3", Tone::Good}, .action = Price("860")});
    // The row is copied into the handler, because the local one is gone by the time of the tap.
    // The handler is tied to the row's node, and the tap changes the button to its done look,
    // which shows both states in one place.
    row.action->click.Add(row.node, [row] {
        Flash(row.node);
        SetLook(*row.action, Done());
    });
}

// Fills the second tab, with one sample for each state that a plate, slot or tile is shown in; the
// texts and numbers are made up and aren't read from the park.
void FillPlates(Node& page)
{
    AddChips(page, {{"people", "84"}, {"speed", "1.4"}, {"price", "48"}});
    AddFacts(page, {{"price", Say("Price of a snack", "零食价格", "零食價格"), "24 → 31"},
                    {"exp", Say("Experience needed", "需要经验", "需要經驗"), ">260", Tone::Lack}});
    // The four slots fill one line of the grid: a plain one, a new one with its price in the
    // colour of lack, one in use and one locked.
    Node& slots = AddGrid(page, 4);
    AddSlot(slots, {.picture = "park/vending_1", .text = "4.2k", .icon = "coin"});
    AddSlot(slots, {.picture = "park/vending_2", .text = "5200", .icon = "exp", .colour = Tone::Lack, .isNew = true});
    AddSlot(slots, {.picture = "park/vending_3", .text = Say("In use", "使用中", "使用中"), .state = SlotState::Using});
    AddSlot(slots, {.picture = "park/vending_4", .state = SlotState::Locked});

    Node& small = AddBlock(page, 92);
    // Made empty and filled afterwards, so that changing a finished bar is tried too; the one
    // below gets its .35 at once.
    PutBar(small, {0, 22}, 250, 0, {.text = "10/10"}).Set(1);
    PutBar(small, {0, 68}, 250, .35f, {.tone = "red"});
    PutPill(small, "00:24", {330, 22}, {.icon = "clock"});
    PutPill(small, "Lv.3", {330, 68});
    PutCount(small, "7", {420, 22});
    PutRedPoint(small, {420, 68});
    PutSticker(small, "-10%", {490, 46});
    PutStars(small, 2, 3, {592, 46}, .56f);

    // The tiles stand 142 apart, at 66, 208 and 350; the head and the amount share the rest of the
    // block.
    Node& tiles = AddBlock(page, 140);
    PutTile(tiles, {"coin", "8.4k"}, {66, 70});
    PutTile(tiles, {"crystal", "1", "green"}, {208, 70});
    PutTile(tiles, {"card", "0", "grey"}, {350, 70});
    PutHead(tiles, "60004", {476, 76});
    PutAmount(tiles, "390", {588, 70}, "coin", 42);
    AddEmpty(page, "bag", Say("Your bag is empty. Cards and materials from the ice hunt land here.",
                              "背包还是空的，冰下寻宝找到的卡和材料都放这里。", "背包還是空的，冰下尋寶找到的卡和材料都放這裡。"));
}

// Fills the third tab with all that talks or points: speeches, lessons, bubbles, steps and lamps.
void FillWords(Node& page)
{
    std::string name = Say("Scoop", "灵灵", "靈靈"), words = Say("Breaking news: it’s white up here.", "前方记者报道：前方，全是雪。",
                                                             "記者現場連線：現場，都是雪。");
    // The two speeches mirror each other on a page 650 wide: the heads are at 46 and 604, the
    // texts from 100 to 640 and from 10 to 550. Move one and the other has to follow.
    Node& left = AddBlock(page, 128);
    PutHead(left, "60006", {46, 52});
    PutSpeech(left, words, {100, 0}, 540, {.name = name});
    Node& right = AddBlock(page, 128);
    PutHead(right, "60006", {604, 52});
    PutSpeech(right, words, {10, 0}, 540, {.name = name, .right = true});

    Node& tutorial = AddBlock(page, 210);
    PutWords(tutorial, Say("Tap the flag: tasks show you what to build next.", "点小旗子，任务会告诉你接着盖什么。",
                           "點小旗子，任務會告訴你接著蓋什麼。"), {325, 130});
    PutFinger(tutorial, {600, 150}, .7f);
    Node& plain = AddBlock(page, 132);
    PutWords(plain, Say("First, a ticket. I could watch people pay all day.", "先买票。看人付钱，我能看一整天。", "先買票。看人付錢，我可以看一整天。"),
             {325, 66}, 640, false);

    // The bubbles stand at 70, 180, 290 and 400, which leaves room for the label at 560.
    Node& bubbles = AddBlock(page, 120);
    const char* const Icons[] = {"coin", "praise", "exp", "gift"};
    for (int i = 0; i < 4; i++) {
        Bubble bubble = PutBubble(bubbles, Icons[i], {70 + 110 * float(i), 112});
        // The fills go to 0, .3, .6 and .9, so the first stays empty and none gets quite full. A
        // fifth bubble would ask for 1.2.
        FillTo(bubble.fill, .3f * float(i), 2);
        Bob(bubble.node, .2f * float(i));
    }
    PutLabel(bubbles, "6 / 10", {560, 60});
    Node& steps = AddBlock(page, 80);
    PutSteps(steps, {30, 40}, 590, {{"×2"}, {"×2.5"}, {"×3"}, {"×3.5"}, {"×4"}}, {2});
    PutLamps(AddBlock(page, 40), {30, 20}, 590, 15, .8f);
}

class PartsWindow final : public WindowBase
{
    void Build() override
    {
        // The frame comes first, because the tabs are put into its column.
        Node& column = MakeFrame({.title = Say("Parts", "零件", "零件"), .width = WideWindow});
        Tabs tabs = AddTabs(column, {Say("Buttons", "按钮", "按鈕"), Say("Plates", "面板", "面板"), Say("Words", "对话", "對話")});
        // Pages are in the order of the names given to AddTabs; a new tab in the middle shifts
        // these numbers.
        FillButtons(*tabs.pages[0]);
        FillPlates(*tabs.pages[1]);
        FillWords(*tabs.pages[2]);
    }
};

// A global object, so nothing has to call for it; "parts" is the key that goes with the window.
const WindowTemplate<PartsWindow> Template("parts");

}
