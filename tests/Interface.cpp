// Windows as fingers meet them: columns that make room, lists that scroll, buttons, texts that fit.

#include "Offscreen.h"
#include "engine/Art.h"
#include "engine/Font.h"
#include "engine/Image.h"
#include "engine/Input.h"
#include "engine/Layout.h"
#include "engine/LineBreaks.h"
#include "engine/PixelImage.h"
#include "engine/Scene.h"
#include "engine/TextField.h"
#include "kit/Beside.h"
#include "kit/EraseHandler.h"
#include "kit/Lists.h"
#include "kit/Motions.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <string>
#include <utility>
#include <vector>

namespace {

// Scenes run without a window: a test places widgets on the canvas, sends fingers through input,
// and lets frames pass before it looks. Layout, taps and motions need those frames, so a check
// right after a change may still see the old state.
class InterfaceTest : public testing::Test
{
protected:
    // A missing font is reported but doesn't end the test, since an ASSERT can't leave a
    // constructor. The two frames give the canvas its size.
    InterfaceTest()
    {
        std::string fonts = Offscreen().fonts;
        EXPECT_TRUE(font.Load(fonts + "/latin.ttf", fonts + "/chinese.ttc"));
        canvas = &scene.GetRoot().AddChild("canvas");
        camera.MakeCanvas(*canvas);
        Run(2);
    }

    void Run(int frames)
    {
        for (int i = 0; i < frames; i++)
            clock.Frame();
    }

    // Points count from the upper left corner of the screen.
    void Drag(Vec2 from, Vec2 to)
    {
        // The press gets a frame of its own, so the finger is known at its first place before it
        // moves.
        input.Press(0, from);
        Run(1);
        // Five even steps, one a frame: a drag of 100 moves 20 at a time, fast enough for a list
        // to run on afterwards.
        for (int i = 1; i <= 5; i++) {
            input.Move(0, Lerp(from, to, float(i) / 5));
            Run(1);
        }
        input.Release(0, to);
        Run(1);
    }

    // A drag without distance, so a tap takes seven frames. Whatever moves by itself goes on
    // moving meanwhile.
    void Tap(Vec2 at) { Drag(at, at); }

    Vec2 MiddleOf(const Node& node) const
    {
        // The canvas counts from its middle and upwards, fingers count from the upper left corner
        // and downwards. On 750 by 1334 the canvas point (100, 200) is the finger's (475, 467).
        Vec2 at = camera.WorldToCanvas(node.ToWorld(node.GetRectangle().Middle())), screen = camera.GetCanvasSize();
        return {at.x + screen.x / 2, screen.y / 2 - at.y};
    }

    // The order matters: members are built from top to bottom, and scene and input take the clock,
    // input the camera as well.
    Clock clock;
    Camera camera{{750, 1334}};
    Scene scene{clock};
    Input input{clock, camera};
    Art art{"assets/art"};
    Font font;
    // Belongs to the scene, which also ends it.
    Node* canvas = nullptr;
};

TEST_F(InterfaceTest, NeighboursMakeRoomForWhatGrows)
{
    Node& plate = Put(*canvas, {100, 100}, {400, 60});
    Text& label = PutText(plate, "All of it together", {10, 30}, 0, {.align = Align::Left});
    Text& value = PutText(plate, "9%", {390, 30}, 0, {.align = Align::Right});
    Node& arrow = PutPicture(plate, "rose", {0, 30}, 30);
    // A chain from right to left: the value ends at 390 and grows to the left, the arrow stays 6
    // before it, and the label has to end 12 before the arrow, however little room that leaves.
    StandBeside(arrow, Side::Left, value.GetNode(), 6);
    EndBefore(label, arrow, 12);
    for (const char* text : {"9%", "960%", "96 000 000 000%"}) {
        value.Set(text);
        // Neighbours are moved with the next frame, not by Set.
        Run(1);
        EXPECT_NEAR(GetSeen(arrow).max.x, GetSeen(value.GetNode()).min.x - 6, .1) << text;
        EXPECT_LE(GetSeen(label.GetNode()).max.x, GetSeen(arrow).min.x - 11.9) << text;
    }
}

TEST_F(InterfaceTest, BlocksMakeRoomForEachOther)
{
    Frame frame = AddFrame(*canvas, {.title = "Shop"});
    Node &first = AddBlock(frame.column, 100), &second = AddBlock(frame.column, 50),
        &third = AddBlock(frame.column, 70);
    Run(2);
    // Taken between the first and the third block, so it spans the second one and both spaces
    // around it.
    float height = frame.column.size.y, gap = first.position.y - third.position.y;

    second.SetOn(false);
    Run(2);
    // A hidden block gives up its 50 and also one space of 18. If the space stayed, the column
    // would show a gap where nothing is.
    EXPECT_FLOAT_EQ(frame.column.size.y, height - 50 - 18);
    EXPECT_FLOAT_EQ(first.position.y - third.position.y, gap - 50 - 18);

    first.size.y += 40;
    Run(2);
    EXPECT_FLOAT_EQ(frame.column.size.y, height - 50 - 18 + 40);
    // Blocks are as wide as the column allows, though they were asked for with nothing but a
    // height.
    EXPECT_FLOAT_EQ(third.GetSize().x, SlimWindow - 72);
}

TEST_F(InterfaceTest, AWindowStaysBetweenTheTopBarAndTheEdgeOfAnyScreen)
{
    // Tall, usual and square screens, with windows from nearly empty to far too long for any of
    // them.
    for (Vec2 screen : {Vec2{750, 1334}, Vec2{750, 1624}, Vec2{768, 1024}, Vec2{1024, 1024}})
        for (int rows : {1, 4, 30})
            for (bool scrolls : {true, false}) {
                camera.SetPixels(screen);
                Frame frame = AddFrame(*canvas, {.title = "Shop"});
                // The same rows once inside a list and once in the bare column. Only the list can
                // give up height by scrolling; a column that is too long has to be made smaller as
                // a whole.
                Node& list = scrolls ? AddList(frame.column).content : frame.column;
                for (int i = 0; i < rows; i++)
                    AddRow(list, {.picture = "coin", .title = "Coins"});
                Run(4);
                std::string which = std::to_string(rows) + (scrolls ? " in a list, " : ", ") + std::to_string(screen.y);
                // Both ends are counted from the top, so the upper edge is the middle less half
                // the height, and it has to stay below the bar.
                float middle = MiddleOf(frame.body).y, half = frame.body.size.y / 2;
                EXPECT_GE(middle - half, 163) << which;
                EXPECT_LE(middle + half, camera.GetCanvasSize().y) << which;
                EXPECT_TRUE(!scrolls || frame.column.scale.x == 1) << which;        // a list shrinks before anything is scaled
                // Ends the window before the next one is measured, or they would pile up on the
                // canvas.
                frame.body.Destroy();
                Run(1);
            }
}

TEST_F(InterfaceTest, ListsScrollWhereverTheyAreDraggedAndTheirButtonsStillClick)
{
    Frame frame = AddFrame(*canvas, {.title = "Shop"});
    List list = AddList(frame.column, {.height = 500});
    int clicks = 0;
    Button* buy = nullptr;
    for (int i = 0; i < 10; i++) {
        Button* button = AddRow(list.content, {.picture = "coin", .title = "Coins", .action = Price("5")}).action;
        button->click.Add(*button, [&] { clicks++; });
        // Keeps the first button, which is in sight before any scrolling.
        buy = buy ? buy : button;
    }
    Run(4);
    Vec2 at = MiddleOf(buy->GetNode());
    Tap(at);
    EXPECT_EQ(clicks, 1);

    Drag(at, at - Vec2{0, 100});
    EXPECT_EQ(clicks, 1);                               // a drag is no click
    // A little of the 100 may go into telling a drag from a tap, but less than 10.
    EXPECT_GT(list.scroll.GetOffset(), 90);
    // The finger starts where the button was, though the list has moved since: any spot of the
    // list can be dragged.
    Drag(at, at + Vec2{0, 900});                        // it gives way past its end, and comes back
    EXPECT_LT(list.scroll.GetOffset(), 0);
    Run(90);
    EXPECT_FLOAT_EQ(list.scroll.GetOffset(), 0);

    // Two thumbs in turn: the one that came later leads, then the one that stays
    auto stroke = [&](int finger, int from, int to) {
        float before = list.scroll.GetOffset();
        // Stops one step short, so from 0 to 140 the finger ends at 120. That is where the later
        // stroke from 120 takes it up again, without a jump. The two ends must be a multiple of 20
        // apart, or the loop never meets its end.
        for (int way = from; way != to; way += to > from ? 20 : -20) {
            input.Move(finger, at - Vec2{0, float(way)});
            Run(1);
        }
        return list.scroll.GetOffset() - before;
    };
    // The first finger stays down while the second one presses, and the list has to follow the
    // second.
    for (int finger : {1, 2}) {
        input.Press(finger, at);
        EXPECT_GT(stroke(finger, 0, 140), 90) << finger;
    }
    input.Release(2, at);
    // The finger that stayed now leads back. Were its way counted from where the list was before
    // the other finger came, the list would jump here.
    EXPECT_LT(stroke(1, 120, 0), -90);
    input.Release(1, at);
    Run(90);
    // Buttons lay under all these fingers, and none of them may take a stroke for a click.
    EXPECT_EQ(clicks, 1);
    list.scroll.SetOffset(99999);
    // The furthest offset is the height of the content less the height of the part that shows.
    EXPECT_FLOAT_EQ(list.scroll.GetOffset(), list.content.GetSize().y - list.scroll.GetNode().GetSize().y);

    // Leaves one row, much shorter than the list. The old offset would then show nothing but empty
    // room.
    for (auto& row : list.content.GetChildren())
        row->SetOn(row.get() == list.content.GetChildren()[0].get());
    Run(90);
    EXPECT_FLOAT_EQ(list.scroll.GetOffset(), 0);        // what is left begins at the top
}

TEST_F(InterfaceTest, AFingerStopsAListThatRunsOnAndTapsWhatItHitsOnceThatOnlyCreeps)
{
    Frame frame = AddFrame(*canvas, {.title = "Shop"});
    List list = AddList(frame.column, {.height = 500});
    int clicks = 0;
    std::vector<Button*> buttons;
    // Long enough that a flick doesn't reach the end, which would stop the list before the taps
    // come.
    for (int i = 0; i < 40; i++) {
        buttons.push_back(AddRow(list.content, {.picture = "coin", .title = "Coins", .action = Price("5")}).action);
        buttons.back()->click.Add(*buttons.back(), [&] { clicks++; });
    }
    Run(4);
    const Vec2 at = MiddleOf(buttons[2]->GetNode());
    auto tapNear = [&] {                                // on the button that is closest to where the finger was
        // The list has run on since, so the button that was under the finger is elsewhere; the
        // nearest one is looked for at the moment of the tap.
        auto far = [&](Button* button) { return std::abs(MiddleOf(button->GetNode()).y - at.y); };
        Tap(MiddleOf((*std::ranges::min_element(buttons, {}, far))->GetNode()));
    };
    // After 20 frames the list still runs, and the tap just stops it. After 66 it creeps so slowly
    // that it looks still, and the tap is meant for the button. The count goes on from the first
    // case, which adds nothing.
    for (auto [frames, expected] : {std::pair(20, 0), std::pair(66, 1)}) {
        Drag(at, at - Vec2{0, 110});
        Run(frames);
        tapNear();
        EXPECT_EQ(clicks, expected) << frames << " frames after a flick";
        // Lets the list come to rest, so the second flick starts like the first.
        Run(120);
    }
}

TEST_F(InterfaceTest, ListsThatHaveJustAppearedScrollToTheirLastEntry)
{
    for (Vec2 screen : {Vec2{750, 1334}, Vec2{768, 1024}}) {
        camera.SetPixels(screen);
        Frame frame = AddFrame(*canvas, {.title = "Shop"});
        Tabs tabs = AddTabs(frame.column, {"Devices", "Areas"});
        // The second page is hidden until it is chosen, so its list has never been laid out when
        // the scrolling is asked for.
        for (int page : {0, 1}) {
            List list = AddList(*tabs.pages[size_t(page)], {.height = 764});
            for (int i = 0; i < 12; i++)
                AddRow(list.content, {.picture = "coin", .title = "Coins"});
            tabs.choose(page);
            // No frame has passed since the rows were added, so their places aren't known yet. The
            // wish has to be kept until they are, or the list would stay at its top.
            ScrollTo(list, *list.content.GetChildren().back());
            Run(4);
            float room = list.content.GetSize().y - list.scroll.GetNode().GetSize().y;
            EXPECT_NEAR(list.scroll.GetOffset(), room, 1) << page << " of " << screen.y;
        }
        frame.body.Destroy();
        Run(1);
    }
}

TEST_F(InterfaceTest, AButtonMayEndItsOwnWindow)
{
    Node& window = canvas->AddChild("window");
    Frame frame = AddFrame(window, {.title = "Shop"});
    std::string told;
    // The first listener ends the window, with the button and both listeners in it. The second one
    // must still be called, so what is destroyed may not vanish in the middle of a click.
    frame.close->click.Add(window, [&] { window.Destroy(); });
    frame.close->click.Add(window, [&] { told += "heard"; });
    Run(2);
    Vec2 at = MiddleOf(frame.close->GetNode());
    Tap(at);
    EXPECT_EQ(told, "heard");
    EXPECT_EQ(canvas->Find("window"), nullptr);
    // The same place again, to see that nothing of the window still listens.
    Tap(at);
    EXPECT_EQ(told, "heard");
}

TEST_F(InterfaceTest, TheFrontMostWidgetThatTakesTapsGetsThem)
{
    std::string told;
    // All buttons lie on the same spot, so what is told depends on nothing but which of them gets
    // the tap.
    auto add = [&](const char* name, Node& parent) -> Button& {
        Button& button = PutButton(parent, {.text = name}, {375, 600}, 200);
        button.click.Add(button, [&told, name] { told += name; });
        button.refused.Add(button, [&told] { told += "no"; });
        return button;
    };
    auto tap = [&] {
        Tap({375, 600});
        // Hands out what was told and empties it for the next tap.
        return std::exchange(told, "");
    };
    add("below", *canvas);
    // Added later than the button and therefore in front of it. The anchors stretch it over the
    // whole canvas, and the veil with it.
    Node& window = canvas->AddChild("window");
    window.anchorMin = {0, 0};
    window.anchorMax = {1, 1};
    AddVeil(window);
    Run(1);
    EXPECT_EQ(tap(), "");                               // the veil keeps taps from what lies below
    Button& above = add("above", window);
    EXPECT_EQ(tap(), "above");
    // A button that can't be clicked still takes the tap and answers with a refusal; it doesn't
    // let it through to what lies behind.
    above.clickable = false;
    EXPECT_EQ(tap(), "no");
    // This counts for everything inside the window, the veil included, so the tap falls through to
    // the button below.
    window.takesTaps = false;
    EXPECT_EQ(tap(), "below");
}

TEST_F(InterfaceTest, ATapCountsOnceAndOnlyWhereItIsStillTaken)
{
    int clicks = 0;
    Button& buy = PutButton(*canvas, {.text = "Buy"}, {375, 600}, 200);
    buy.click.Add(buy, [&] { clicks++; });
    Run(1);
    // No frame lies between these presses and releases. If input kept just the latest state of a
    // finger, both taps would be lost or become one.
    for (int i = 0; i < 2; i++) {                       // both taps come within one long frame
        input.Press(0, {375, 600});
        input.Release(0, {375, 600});
    }
    Run(5);
    EXPECT_EQ(clicks, 2);
    EXPECT_TRUE(input.GetTouches().empty());            // no finger stays behind

    input.Press(0, {375, 600});
    Run(1);
    // A click needs a taker at both ends: the press was accepted, but by the time of the release
    // the canvas takes nothing.
    canvas->takesTaps = false;                          // the window closes under the finger
    input.Release(0, {375, 600});
    Run(1);
    EXPECT_EQ(clicks, 2);

    canvas->takesTaps = true;
    for (int finger : {0, 1})
        input.Press(finger, {375, 600});
    Run(1);
    // Touches are dropped without counting as a release, although both fingers are on a button
    // that would take a click.
    input.Leave();                                      // a call comes in: nobody sees the fingers lift
    Run(2);
    EXPECT_EQ(clicks, 2);
    EXPECT_TRUE(input.GetTouches().empty());
}

TEST_F(InterfaceTest, AButtonIsBrightAgainAfterTwoFingers)
{
    Button& buy = PutButton(*canvas, {.text = "Buy"}, {375, 600}, 200);
    Image& plate = *buy.GetNode().GetBelow<Image>();
    float bright = plate.colour.r;
    // The second finger comes when the plate is dark already. If that were remembered as its
    // resting colour, the button would stay dark for good.
    for (int finger : {0, 1}) {
        input.Press(finger, {375, 600});
        Run(20);
    }
    EXPECT_LT(plate.colour.r, bright);
    for (int finger : {0, 1}) {
        input.Release(finger, {375, 600});
        Run(20);
    }
    // Compared exactly: the old colour is put back, not just approached.
    EXPECT_EQ(plate.colour.r, bright);
}

TEST_F(InterfaceTest, AStickerIsPartOfItsButton)
{
    int taps = 0;
    Button& button = PutButton(*canvas, {.text = "Double it", .sticker = "×2"}, {375, 600}, 280, 88);
    button.click.Add(button, [&taps] { taps++; });
    // The plate reaches from 235 to 515 across and from 556 to 644 down. The second point is above
    // it and the third to its right, so both are hit through the sticker alone.
    for (Vec2 at : {Vec2{375, 600}, {501, 540}, {530, 560}}) {          // in its middle, and on the sticker's outer half
        Run(20);                                        // until it stops bouncing
        Tap(at);
    }
    EXPECT_EQ(taps, 3);
}

TEST_F(InterfaceTest, OnlyTheChosenPageShows)
{
    Frame frame = AddFrame(*canvas, {.title = "Upgrade"});
    Tabs tabs = AddTabs(frame.column, {"Devices", "Buildings"});
    AddBlock(*tabs.pages[0], 100);
    AddBlock(*tabs.pages[1], 300);
    Run(3);
    float height = frame.column.size.y;
    Tap(MiddleOf(tabs.buttons[1]->GetNode()));
    Run(2);
    EXPECT_FALSE(tabs.pages[0]->IsOn());
    EXPECT_TRUE(tabs.pages[1]->IsOn());
    // The column follows the page that shows, 300 instead of 100, and doesn't reserve room for the
    // taller one.
    EXPECT_FLOAT_EQ(frame.column.size.y, height + 200);
}

TEST_F(InterfaceTest, TextsFitTheirRoom)
{
    // The room, how many lines are allowed and how many are expected, then the limits for the
    // width of the widest line. Limits rather than one number leave some play for the letters'
    // shapes.
    struct Case { const char* text; float width; int allowed, lines; float least, most; };
    // Chinese signs are 22 wide here, so 68 holds three. In the seventh row the fourth sign is a
    // comma, which takes the sign before it down with it and makes three lines of two. In the
    // eighth, breaking after the comma gives 3 and 5 signs, 110 wide, where even lines would be
    // 88. In the tenth, eight signs would take 176, and the shared square brings them to about
    // 165.
    const Case Cases[] = {
        {"Coins", 300, 1, 1, 40, 90},                   // as it is
        {"Open a second line", 170, 1, 1, 140, 170},    // smaller
        {"Open a second line at the ticket office", 100, 1, 1, 60, 100},       // cut
        {"Open a second line at the ticket office", 320, 2, 2, 180, 230},      // in even lines
        {"Open a\nsecond line", 400, 2, 2, 90, 140},
        {"雪场照常营业", 68, 3, 2, 60, 68},
        {"雪场照，营业", 68, 3, 3, 40, 68},             // no line begins with a comma
        {"雪场，照常营业中", 140, 2, 2, 108, 112},       // after the comma, though the lines are less even
        {"Help with mishaps: 1", 190, 2, 2, 90, 130},    // a number never stands alone on a line
        {"点“升级”，老板", 300, 1, 1, 160, 166},         // quote and comma share a square
        {"<color=#ff0000>Co</color>ins", 300, 1, 1, 40, 90},
    };
    for (const Case& each : Cases) {
        Text& text = PutText(*canvas, each.text, {375, 600}, each.width, {.size = 22, .lines = each.allowed});
        Vec2 size = text.GetTextSize();
        EXPECT_GE(size.x, each.least) << each.text << each.width;
        EXPECT_LE(size.x, each.most + .5f) << each.text << each.width;
        // A line is 1.32 times the letter size high, 29.04 here, so a height of 58.08 means two
        // lines.
        EXPECT_EQ(int(std::lround(size.y / (22 * 1.32f))), each.lines) << each.text << each.width;
    }
}

TEST_F(InterfaceTest, LinesAreAlikeOrEndWhereTheSentencePauses)
{
    auto set = [](const std::u32string& text, float width) {
        std::vector<TextSign> signs;
        for (char32_t letter : text)
            signs.push_back({letter, 24, letter > 0x2000, {}, false});
        // The plain breaking tells how few lines are possible. Making them even may move words
        // between lines but must not cost another one.
        size_t least = BreakLines(signs, 1, width).size();
        std::vector<TextLine> lines = FittedLines(signs, {width, 9, 1, .04f, false}).lines;
        EXPECT_EQ(lines.size(), least);
        EXPECT_LE(WidestOf(lines), width);
        return lines;
    };
    for (float width = 190; width < 500; width += 30) {
        std::vector<TextLine> lines = set(U"Snow fell all night and the whole village came to look at it", width);
        // With a widest line of 400, none may be 180 or shorter, so no single word is left over at
        // the end.
        for (const TextLine& line : lines)
            EXPECT_GT(line.width, WidestOf(lines) * .45f) << "on " << width;
    }
    // The first line ends with the sentence, after 11 of 38 signs, though the middle would be at
    // 19. A comma does the same for the Chinese line, after 4 of 14.
    EXPECT_EQ(set(U"Good throw. It comes down on Thursday.", 400).front().count, 11u);
    EXPECT_EQ(set(U"一打开，隔壁桌的雪镜都起雾。", 250).front().count, 4u);
    EXPECT_EQ(set(U"One\n\nA second one that needs more room than there is", 400).size(), 4u);
}

TEST_F(InterfaceTest, TheEndOfWhatIsTypedStaysInSight)
{
    for (std::u32string text : {U"SNOW-2026-MITTENSMITTENSMITTENSMITTENS-99", U"GIFT CODE OF SEVERAL WORDS THAT IS LONG"})
        for (size_t lines : {1, 4}) {
            std::vector<TextSign> signs;
            for (char32_t letter : text)
                signs.push_back({letter, 24, false, {}, false});
            std::vector<TextLine> shown = FittedLines(signs, {300, lines, 1, .04f, true}).lines;
            EXPECT_LE(WidestOf(shown), 300);
            EXPECT_GT(WidestOf(shown), 200);
            // The last line shown must reach the very end of the text; where the first one begins
            // is left open.
            EXPECT_EQ(shown.back().first + shown.back().count, text.size());
        }
}

TEST_F(InterfaceTest, FieldsTakeWhatIsTypedFromATapToTheNextPress)
{
    // The text that is there already becomes the hint of the field, which shows while nothing is
    // typed and isn't part of what Get returns.
    Text& text = PutText(*canvas, "Your idea", {375, 600}, 300);
    text.GetNode().size.y = 60;
    TextField& field = text.GetNode().Add<TextField>();
    Run(1);
    input.typed.Raise("too early");
    Tap({375, 600});
    // The backspace takes away the snow sign as a whole. It is three bytes long, and removing a
    // single byte would leave a broken letter.
    for (const char* letters : {"More ", "snow", "雪", Input::Backspace, "!"})
        input.typed.Raise(letters);
    Tap({375, 900});
    input.typed.Raise("too late");
    EXPECT_EQ(field.Get(), "More snow!");
    EXPECT_EQ(text.Get(), "More snow!");
    // An empty field shows its hint again, so the text and the field differ here.
    field.Set("");
    EXPECT_EQ(text.Get(), "Your idea");
    Tap({375, 600});
    // With a single line, a line break inside pasted text is left out, while Enter ends the
    // typing, so what follows it is lost.
    for (const char* letters : {"CODE\n", Input::Enter, "too late"})
        input.typed.Raise(letters);
    EXPECT_EQ(field.Get(), "CODE") << "pasted with the end of its line";

    text.SetStyle({.lines = 2, .typed = true});         // the first line is full before the next one begins
    Tap({375, 600});
    // With two lines, Enter no longer ends the typing but begins a new line behind the CODE from
    // before.
    input.typed.Raise(Input::Enter);
    input.typed.Raise("2");
    EXPECT_EQ(field.Get(), "CODE\n2");
    // Six bytes are there and each sign adds three: after 1331 of them there are 3999, and another
    // would make 4002. The limit counts bytes but may not cut a letter in two.
    for (int i = 0; i < 3000; i++)
        input.typed.Raise("雪");
    EXPECT_EQ(field.Get().size(), 3999u) << "only whole letters";
    field.Set("Somebody writes a letter about snow");
    EXPECT_GT(text.GetTextSize().x, 250);
    float twoLines = text.GetTextSize().y;
    field.Set("Somebody writes a letter about snow, and finds no end, as there is so much of it up here");
    // A text that needs more than two lines keeps the height of two instead of growing out of its
    // field.
    EXPECT_EQ(text.GetTextSize().y, twoLines);
}

TEST_F(InterfaceTest, PicturesCanBeRubbedAway)
{
    PixelImage& photo = canvas->AddChild("photo").Add<PixelImage>("ui/icon_coin");
    Pixels& pixels = photo.GetPixels();
    // The origin of the node is its middle, so this is the middle of the picture in its own
    // pixels.
    Vec2 middle = photo.ToPixel({0, 0});
    ASSERT_GT(pixels.width, middle.x);
    ASSERT_GT(pixels.height, middle.y);
    // The highest byte of a pixel is its opacity, and 255 is solid.
    EXPECT_EQ(pixels.At(int(middle.x), int(middle.y)) >> 24, 255u);
    pixels.At(int(middle.x), int(middle.y)) = 0;
    // Loaded again, the drawing is whole: each image rubs on a copy of its own, and the coins
    // elsewhere keep their middle.
    EXPECT_EQ(PixelImage("ui/icon_coin").GetPixels().At(int(middle.x), int(middle.y)) >> 24, 255u);
    EXPECT_TRUE(PixelImage("no such drawing").GetPixels().data.empty());

    // By two fingers at once
    Node& old = Put(*canvas, {375, 600}, {640, 500});
    PixelImage& surface = old.Add<PixelImage>("story/photo");
    old.Add<Touchable>();
    old.Add<EraseHandler>(surface, 9, .9f);
    Run(1);
    // Two straight ways downwards, one on each side of the photo, from 500 to 680.
    auto place = [](int finger, int step) { return Vec2{finger == 1 ? 200.f : 550.f, 500 + 20 * float(step)}; };
    for (int step = 0; step < 10; step++)
        for (int finger : {1, 2}) {
            // The fingers take turns, one frame each. If the handler knew a single last place, it
            // would rub across from one finger to the other.
            step ? input.Move(finger, place(finger, step)) : input.Press(finger, place(finger, step));
            Run(1);
        }
    for (int finger : {1, 2}) {
        // The same way a finger goes: from the screen to the canvas, to the world, into the node,
        // and from there to the pixel of the picture. The last place of each finger is checked.
        Vec2 pixel = surface.ToPixel(old.ToLocal(camera.CanvasToWorld(camera.PixelsToCanvas(place(finger, 9)))));
        EXPECT_EQ(surface.GetPixels().At(int(pixel.x), int(pixel.y)), 0u) << finger;
    }
}

TEST_F(InterfaceTest, WhatIsLongSwingsAsFarAsWhatIsShort)
{
    // The plus turns both lambdas into plain function pointers; otherwise they would have two
    // types and couldn't share a list.
    for (auto move : {+[](Node& node) { Swell(node); }, +[](Node& node) { Pop(node); }}) {
        Node &icon = Put(*canvas, {375, 300}, {100, 100}), &bar = Put(*canvas, {375, 600}, {500, 40});
        float iconGrew = 0, barGrew = 0;
        move(icon);
        move(bar);
        for (int i = 0; i < 60; i++) {
            Run(1);
            // Growth in units of the canvas, not as a factor. Grown to 1.1, the icon would gain 10
            // but the bar 50, so what is long needs a smaller factor.
            iconGrew = std::max(iconGrew, 100 * (icon.scale.x - 1));
            barGrew = std::max(barGrew, 500 * (bar.scale.x - 1));
        }
        EXPECT_GT(iconGrew, 5);
        EXPECT_GT(barGrew, 5);
        EXPECT_LT(barGrew, iconGrew * 2) << "out of its window, or over its neighbour";
        EXPECT_EQ(bar.scale.x, 1);
    }
}

TEST_F(InterfaceTest, WhatSwellsTwiceIsAsLargeAsBefore)
{
    Node& purse = Put(*canvas, {375, 600}, {100, 100});
    // Not 1, so that a swell which returns to 1 instead of the size it found is noticed.
    purse.scale = {.8f, .8f};
    float largest = 0;
    for (int i = 0; i < 60; i++) {
        // Five times, at frames 0 to 16, each before the last one is over. If a swell took the
        // size of that moment for the resting one, the purse would grow a little with each.
        if (i % 4 == 0 && i < 20)
            Swell(purse);
        Run(1);
        largest = std::max(largest, purse.scale.x);
    }
    EXPECT_GT(largest, 1);
    EXPECT_FLOAT_EQ(purse.scale.x, .8f);

    // Scaling the same thing meanwhile does not swallow a punch.
    ScaleTo(purse, 1, .5f);
    // The punch is added on top of the scaling. That one alone goes from .8 to 1, so 1.2 can't be
    // reached without the punch.
    PunchScale(purse, {1, 1}, .5f);
    Run(3);
    EXPECT_GT(purse.scale.x, 1.2f);
    Run(30);
    EXPECT_FLOAT_EQ(purse.scale.x, 1);
}

TEST_F(InterfaceTest, WhatAppearsAnewWhileItGrowsIsAsLargeAsBefore)
{
    Node& bubble = canvas->AddChild("bubble");
    bubble.scale = {1.5f, 1.5f};
    // Starts again at once, after one frame and after five, in the middle of the growth; the last
    // 60 frames let it end. The full size has to be remembered from the first time, not read from
    // a bubble that is still small.
    for (int frames : {0, 1, 5, 60}) {
        Pop(bubble);
        Run(frames);
    }
    EXPECT_EQ(bubble.scale, (Vec2{1.5f, 1.5f}));
}

// Often a shake is the only answer to a tap that comes too early.
TEST_F(InterfaceTest, WhatShakesInAColumnIsSeenToMove)
{
    Node& column = Put(*canvas, {375, 600}, {300, 300});
    // The layout decides where the block stands, so a shake that merely changes the block's
    // position could be undone before it is drawn.
    column.Add<Layout>(Layout::Options{});
    Node &block = AddBlock(column, 60), &inside = Put(block, {50, 30}, {20, 20});
    Run(2);
    // Measured on something inside the block and in the world, which shows what is seen, whichever
    // way the shake is done.
    float rest = inside.GetWorldPosition().x, farthest = 0;
    Shake(block);
    for (int i = 0; i < 60; i++) {
        Run(1);
        farthest = std::max(farthest, std::abs(inside.GetWorldPosition().x - rest));
    }
    EXPECT_GT(farthest, 0);
    EXPECT_NEAR(inside.GetWorldPosition().x, rest, 1e-4);
}

TEST_F(InterfaceTest, LettersOfAnotherLanguageLeaveTheirRoom)
{
    std::unique_ptr<Display> display = Display::Open("", 100, 100, true);
    ASSERT_TRUE(display);
    font.Show(display->GetAtlas(), 8);
    // Switches between the two ways of writing 40 times, with the same seven signs. If those of
    // the other one kept their places, the atlas would need page after page.
    for (int times = 0; times < 40; times++) {
        font.SetTraditional(times % 2);
        for (char32_t letter : std::u32string_view(U"滑雪場今天很冷"))
            font.Letter(letter, 40, true, 0);
    }
    EXPECT_EQ(display->GetAtlas().GetPages().size(), 2u) << "white, and theirs";
}

TEST_F(InterfaceTest, PicturesStayUntilTheyAreThereInAnotherSize)
{
    std::unique_ptr<Display> display = Display::Open("", 100, 100, true);
    ASSERT_TRUE(display);
    Atlas& atlas = display->GetAtlas();
    art.Show(atlas, 1);
    PictureRef coin = art.Get("ui/icon_coin");
    art.Finish();
    int page = coin->page;
    // Page 0 holds the plain white, so a picture that has really been loaded lies behind it.
    ASSERT_GT(page, 0);
    // Kept as a number, because the picture behind the reference changes in place when it comes
    // back in the new size.
    float width = coin->texels.Size().x;
    atlas.Renew();
    art.Show(atlas, 2);
    // Until the larger picture is ready, the old page is still used, so nothing blinks when the
    // window changes its size.
    EXPECT_EQ(coin->page, page);
    art.Finish();
    EXPECT_NEAR(coin->texels.Size().x / width, 2, .1f);
    // Once its last picture has moved, the old page is given up. Its slot stays empty, so the
    // numbers of the other pages hold.
    EXPECT_FALSE(atlas.GetPages()[page]) << "takes memory for nothing";
}

TEST_F(InterfaceTest, CapsulesHugWhatTheySay)
{
    Caption& pill = PutPill(*canvas, "0:09", {375, 600}, {.icon = "clock"});
    float width = pill.GetNode().size.x;
    pill.Set("00:00:09");
    // The capsule takes its new width with the next frame.
    Run(1);
    EXPECT_GT(pill.GetNode().size.x, width + 20);
    pill.SetIcon("", 0);
    pill.Set("0:09");
    Run(1);
    // The words are the first ones again, so the difference is what the icon took: 28 for itself
    // and 6 for the space beside it.
    EXPECT_FLOAT_EQ(pill.GetNode().size.x, width - 28 - 6);
}

}
