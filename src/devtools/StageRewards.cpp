// Windows that give something, or ask for it.

#include "devtools/StageParts.h"
#include "ui/Lists.h"
#include "ui/Motions.h"

namespace {

// MakeOffline and MakeBonus call this last. The strip goes into the frame's body, not into the
// column that holds their other parts.
void AddVip(Frame& frame)
{
    AddVipStrip(frame.body, Say("VIP: no adverts, and double coins all day", "VIP：免广告，全天双倍金币", "VIP：免廣告，全天雙倍金幣"),
                Say("See", "看看", "看看"));
}

}

StageWindow MakeOffline(Node& window)
{
    // Made without a closing button, and none is returned below, so OpenStageWindow lets each
    // button in the body close the window.
    Frame frame = AddFrame(window, {.title = Say("Welcome back!", "欢迎回来！", "歡迎回來！"), .closes = false});
    Node& column = frame.column;
    Node& place = AddStage(column, 250, "park/piggy_2");
    PutPicture(place, "coins_2", {-158, -18}, 60);
    PutPicture(place, "coins_1", {152, -10}, 60);
    AddPara(column, Say("We stayed open. I only napped twice.", "雪场照常营业，我就打了两个盹。", "雪場照常營業，我只打了兩次瞌睡。"));
    CountUp(AddAmount(column, "0").GetText(), 0, 18420, [](double coins) {
        // Writes thousands with two decimals, cut off and not rounded. The added 1000 keeps
        // leading zeros: 5070 gives 507, then "1507", "507" and at last "07", so the text is
        // "5.07k". The count ends at "18.42k" for 18420.
        std::string hundredths = std::to_string(1000 + int(coins / 10) % 1000).substr(1);
        return std::to_string(int(coins / 1000)) + "." + hundredths.substr(1) + "k";
    });
    AddPill(column, Say("02:00 of 2 hours at most", "02:00，最多 2 小时", "02:00，最多 2 小時"));
    AddButtons(column, {{.text = Say("Collect", "收下", "收下"), .tone = "yellow"},
                        OfferLook(Say("Double it", "翻倍", "加倍"), OfferState::Advert, 0, "×2")});
    AddVip(frame);
    return {frame.body};
}

StageWindow MakeBonus(Node& window)
{
    Frame frame = AddFrame(window, {.title = Say("Income boost", "收入加成", "收入加成")});
    Node& column = frame.column;
    AddStage(column, 230, "coins_3");
    Node& steps = AddBlock(column, 84);
    // Counted from zero, 2 is the entry "×3", the same multiple that the paragraph and the button
    // below name; change them together. The width is 80 less than the block's, twice the 40 at
    // which the row starts.
    PutSteps(steps, {40, 42}, steps.size.x - 80, {{"×2"}, {"×2.5"}, {"×3"}, {"×3.5"}, {"×4"}}, 2);
    AddPara(column, Say("Everything pays <color=#fe8c48>triple</color> for 8 more minutes.",
                        "接下来 8 分钟，收入都是<color=#fe8c48>三倍</color>。",
                        "接下來 8 分鐘，收入都是<color=#fe8c48>三倍</color>。"), 24, Tone::Heading);
    AddPill(column, "00:09:41");
    AddButtons(column, {OfferLook(Say("×3 for 8 min", "8 分钟三倍", "8 分鐘三倍"), OfferState::Card, 3)});
    AddVip(frame);
    return {frame.body, frame.close};
}

StageWindow MakeWish(Node& window)
{
    Frame frame = AddFrame(window, {.title = Say("A wish", "小心愿", "小心願")});
    Node& column = frame.column;
    Node& place = AddStage(column, 310, "", {.rays = false});
    PutImage(place, "shade", {-158, 4}, .9f);
    Node& guest = Stand(place, "guest/60005_front", {-158, 6}, {240, 292});
    guest.scale.x *= -1;                                // looks at the thought, and breathes
    // Must come after the mirroring, because it reads the scale that is now negative and keeps it.
    // With a positive x here the guest would turn round while breathing. Only the height changes,
    // by 2.5 percent.
    ScaleTo(guest, {guest.scale.x, guest.scale.y * 1.025f}, .9f, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
    Node& thought = PutPlate(place, "speech_left", {-66, -222}, {316, 222}).GetNode();
    PutPicture(thought, "park/food_ramen_1", {168, 106}, 236);
    AddPara(column, Say("“A hot soup would save chapter two.”", "“来碗热汤面，第二章就有救了。”", "「來碗熱湯麵，第二章就有救了。」"), 24, Tone::Ink);
    AddButtons(column, {{.text = Say("Take me there", "带我去", "帶我去"), .tone = "blue"}});
    return {frame.body, frame.close};
}

// Builds on a bare page instead of a frame, so each part is placed by hand.
StageWindow MakeCelebrate(Node& window)
{
    Node& page = AddPage(window);
    // The window needs a node called "veil" by now. OpenStageWindow adds its veil before it calls
    // the maker, which is why it can be darkened here.
    window.Find("veil")->Get<Image>()->colour = Tone::Veil.WithAlpha(.82f);
    // A full turn ends at the angle where it began, so starting over shows no jump.
    TurnBy(PutImage(page, "rays_gold", {375, 440}, 2.1f).GetNode(), -360, 24, {.repeat = Repeat::FromStart});
    Settle(Stand(page, "park/food_ramen_1", {375, 540}, {350, 305}), .2f);
    PutRibbon(page, Say("Food court open!", "美食街开张啦！", "美食街開張囉！"), {375, 202});
    PutText(page, Say("Nobody has to ski home for lunch now.", "饿了不用回家，拐个弯就有饭吃。", "肚子餓不用回家，轉個彎就有得吃。"), {375, 640}, 620,
            OnColour(25));
    Node& ticket = PutPlate(page, "toast", {205, 680}, {340, 76}).GetNode();
    PutText(ticket, Say("Ticket", "票价", "票價") + "  20  →  <color=#80f66c>26</color>", {170, 38}, 300,
            Plain(28, Tone::White));

    Node& grid = Put(page, {375, 780}, {606, 0});
    // The grid starts with no height. With the pivot on its upper edge it stays at 780 while rows
    // extend it downwards, clear of the ticket.
    grid.pivot.y = 1;
    Node& slots = AddGrid(grid, 3, {14, 12});
    const std::string News[][2] = {{"burger", Say("Burgers", "汉堡", "漢堡")}, {"ramen", Say("Noodles", "面条", "麵")},
                                   {"drink", Say("Tea", "茶", "茶")},
                                   {"dessert", Say("Ice cream", "冰淇淋", "冰淇淋")}};
    // The first text completes the picture's name, as "burger" does in "park/food_burger_1"; the
    // second is shown. The delay grows by 0.06 s with the slots in the grid, so they pop up one
    // after another.
    for (auto& [drawing, name] : News)
        Pop(AddSlot(slots, {.picture = "park/food_" + drawing + "_1", .text = name, .height = 200}).GetNode(),
            .3f + .06f * float(slots.GetChildren().size()));
    // Two tables after four foods fill two rows of three. Their delays are 0.56 s and 0.62 s,
    // later than the last food's, which is at most 0.54 s.
    for (int i = 1; i < 3; i++)
        Pop(AddSlot(slots, {.picture = "park/table_" + std::to_string(i), .text = Say("Table", "餐桌", "餐桌"),
                            .height = 200}).GetNode(), .5f + .06f * float(i));
    PutText(page, Say("Tap to go on", "点一下继续", "點一下繼續"), {375, 1262}, 0, OnColour(24));
    // The whole page takes the tap that the text above asks for. As no closing button is returned,
    // OpenStageWindow uses the buttons it finds from the page.
    page.Add<Button>(false);
    return {page};
}
