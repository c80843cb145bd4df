/*
 * Shows the pages of a topic on one long strip behind a clipping view. Build() hangs the matching
 * pages side by side, adds arrows and dots if there are several, and lets MovePagePos() set the
 * first state. Taps and swipes end in MovePagePos(), too, which keeps the strip, the dots and the
 * arrows in step. A drag moves the strip directly until the finger lifts.
 */
#include "platform/RuleExplainWindow.h"

#include "engine/Layout.h"
#include "kit/Motions.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <cmath>
#include <optional>

namespace {

// Pages appear in this order. A topic needs at least one row, except ThemeSystem, which has none
// of its own and gathers the four season rows.
constexpr struct { RuleType topic; const char *picture, *text; } AllPages[] = {
    {RuleType::SnowSculpture, "park/53105", "UI_RuleExplain_SnowSculpture1"},
    {RuleType::SnowSculpture, "gift", "UI_RuleExplain_SnowSculpture2"},
    {RuleType::Guest, "guest/60004_front", "UI_RuleExplain_Guest1"},
    {RuleType::Christmas, "candy", "UI_RuleExplain_Theme1"},
    {RuleType::Christmas, "park/tree_1_christmas", "UI_RuleExplain_Theme2"},
    {RuleType::WinterOlympics, "medal", "UI_RuleExplain_Games1"},
    {RuleType::WinterOlympics, "theme/games_stage_3", "UI_RuleExplain_Games2"},
};

bool IsSeason(RuleType topic) { return topic == RuleType::Christmas || topic == RuleType::WinterOlympics; }

constexpr float Above = 12;                             // room for figures that reach out of the top of their picture

// Pages side by side: swiped, or turned by arrows and dots.
class RuleExplainWindow final : public WindowBase
{
public:
    explicit RuleExplainWindow(RuleType topic) : topic(topic) {}

private:
    void Build() override
    {
        Node& column = MakeFrame({.title = GetText("UI_RuleExplain_Title")});
        Node& view = AddBlock(column, 420 + Above, "view");
        view.clips = true;
        width = view.size.x;
        // The strip has no size of its own. Its x alone decides which page lies inside the view: 0
        // for the first, -width for the second.
        strip = &Put(view, {0, 0}, {}, "strip");
        for (auto& page : AllPages)
            if (page.topic == topic || (topic == RuleType::ThemeSystem && IsSeason(page.topic)))
                AddRule(page.picture, page.text);
        if (dots.size() > 1)
            AddTurning(AddBlock(column, 86, "turning"));
        Follow(view.Add<Touchable>());
        MovePagePos(0);
    }

    void AddRule(const char* picture, const char* text)
    {
        // dots.size() is the number of pages so far, so the first lands at 0 and the next at
        // width. The null pushed below counts this page and keeps a place for its dot.
        Node& page = Put(*strip, {width * float(dots.size()), Above}, {width, 420}, "page");
        page.pivot = {0, 1};
        page.Add<Layout>(Layout::Options{.space = {0, 22}, .fits = false, .widens = true});
        AddStage(page, 310, picture);
        AddPara(page, GetText(text), 25, Tone::Ink);
        dots.push_back(nullptr);
    }

    void AddTurning(Node& line)
    {
        float middle = width / 2;
        left = &PutRound(line, "right", {46, 43}, {.scale = .9f});
        right = &PutRound(line, "right", {width - 46, 43}, {.scale = .9f});
        // Both arrows use the same picture, and this one is mirrored.
        left->GetNode().Find("right")->scale.x *= -1;
        left->click.Add(*this, [this] { MovePagePos(current - 1); });
        right->click.Add(*this, [this] { MovePagePos(current + 1); });
        for (size_t i = 0; i < dots.size(); i++) {
            // Centres the row of dots, 50 apart: four pages give offsets of -75, -25, 25 and 75
            // from the middle.
            float x = middle + (float(i) - float(dots.size() - 1) / 2) * 50;
            dots[i] = &PutImage(line, "round_grey", {x, 43}, .3f);
            dots[i]->GetNode().size = {86, 86};
            Button& dot = dots[i]->GetNode().Add<Button>(false);
            dot.margin = 40;                            // takes taps as far as its neighbours
            dot.click.Add(*this, [this, i] { MovePagePos(int(i)); });
        }
    }

    // The strip follows the finger a little more slowly, from wherever it is. After a short swipe it moves back.
    void Follow(Touchable& view)
    {
        view.dragBegin.Add(*this, [this](Vec2) {
            // A running tween would pull the strip away from the finger.
            if (moving)
                moving->Stop();
            finger.reset();
            pulled = 0;
        });
        view.drag.Add(*this, [this](Vec2 at) {
            // The first report of a drag has no earlier place to compare with, so it moves
            // nothing. After that, 100 of finger movement gives 70 of strip.
            float way = finger ? (at.x - *finger) * .7f : 0;
            finger = at.x;
            pulled += way;
            strip->position.x += way;
        });
        view.dragEnd.Add(*this, [this](Vec2) {
            // Measured on the strip, not the finger: at a width of 640 it takes 80, which is about
            // 114 of finger. A pull to the left is negative and leads to the next page.
            MovePagePos(std::abs(pulled) < width / 8 ? current : current + (pulled < 0 ? 1 : -1));
        });
    }

    void MovePagePos(int page)
    {
        int last = int(dots.size()) - 1;
        // Clamping lets callers pass current - 1 or current + 1 freely: beyond either end, the
        // strip just returns to the page it was on. It needs at least one page, or the upper bound
        // would be -1.
        current = std::clamp(page, 0, last);
        moving = MoveXTo(*strip, -width * float(current), .5f, {.ease = Ease::OutQuint});
        // A single page has no arrows, and its dot is still null.
        if (last == 0)
            return;
        for (int i = 0; i <= last; i++)
            dots[size_t(i)]->Set(i == current ? "ui/round_blue" : "ui/round_grey");
        left->GetNode().SetOn(current > 0);
        right->GetNode().SetOn(current < last);
    }

    RuleType topic;
    Node* strip = nullptr;
    std::vector<Image*> dots;                           // one for each page
    Button *left = nullptr, *right = nullptr;
    float width = 0, pulled = 0;                        // pulled: how far the finger has moved the strip
    std::optional<float> finger;
    int current = 0;
    TweenPtr moving;
};

const WindowTemplate<RuleExplainWindow> Template("RuleExplainWindow", RuleType::ThemeSystem);

}

void ShowRules(RuleType topic) { WindowMgr::instance->Show<RuleExplainWindow>("RuleExplainWindow", topic); }

Button& PutHelp(Node& parent, Vec2 at)
{
    Node& button = Put(parent, at, {72, 72}, "helpBtn");
    // Keeps its given place in a column instead of being stacked as another row.
    button.ignoresLayout = true;
    PutImage(button, "round_blue", {36, 36}, .68f);
    PutText(button, "?", {36, 36}, 0, OnColour(44, "blue"));
    return button.Add<Button>();
}

void AddHelp(Node& column, RuleType topic)
{
    PutHelp(column, {34, 16}).click.Add(column, [topic] { ShowRules(topic); });
}
