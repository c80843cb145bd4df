/*
 * Plays like a careless person: it looks through the scene for what takes taps, picks something by
 * chance and sends presses, moves and releases there. A step notes what it is about to do, does
 * it, lets frames run and then checks the purse and the open windows. On the way back to the park
 * it follows the game's hints until nothing is in the way, and then checks top bar and camera as
 * well. Time moves through `pass`, so input between two calls of it falls within one frame. Notes
 * and faults pile up for the caller.
 */
#include "RandomPlayer.h"

#include "devtools/Newcomer.h"
#include "engine/Numbers.h"
#include "engine/Painter.h"
#include "engine/Touchable.h"
#include "state/GamePlayDataHandler.h"
#include "state/ItemDataHandler.h"
#include "ui/MainPageOccupyMgr.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <set>
#include <thread>

namespace {

// All that takes taps on the screen; some of it may lie behind something else.
struct Collector
{
    // Turns no box down; FindTarget itself leaves out what lies outside the canvas.
    bool Reaches(const Box&) const { return true; }

    bool operator()(Node& node, const Painter::State& state)
    {
        if (!state.takesTaps)
            return false;
        if (auto* widget = node.Get<Touchable>(); widget && widget->takes)
            widgets.push_back(widget);
        if (auto* area = node.Get<TapArea>(); area && area->takes)
            areas.push_back(area);
        return true;
    }

    // These pointers hold just as long as no frame runs, for a frame may remove nodes. That is why
    // a search collects them afresh and hands out a place and a name instead.
    std::vector<Touchable*> widgets;
    std::vector<TapArea*> areas;
};

// Names the node and up to four above it, outermost first, as a/b/c/d/e.
std::string PathOf(const Node& node)
{
    std::string path = node.name;
    const Node* above = node.GetParent();
    for (int i = 0; i < 4 && above; i++, above = above->GetParent())
        path = above->name + "/" + path;
    return path;
}

std::string Say(Vec2 place) { return NumberText(place.x, 3) + " " + NumberText(place.y, 3); }

// What lies over the whole screen, if anything does
Touchable* FindCover()
{
    // Probes four places spread over the canvas. One without a widget means that there is no
    // cover; otherwise the widget at the last place stands for it, even if the four differ.
    Touchable* cover = nullptr;
    for (Vec2 place : {Vec2{0, 0}, {-200, 150}, {150, -200}, {-170, -120}}) {
        Touchable* widget = Input::instance->FindWidget(place);
        if (!widget)
            return nullptr;
        cover = widget;
    }
    return cover;
}

bool IsParkFree()
{
    return !WindowMgr::instance->GetFront() && !MainPageOccupyMgr::instance->IsMainPageOccupy() && !FindCover();
}

std::string ListHolders()
{
    std::string holders;
    if (Touchable* widget = FindCover())
        holders += " " + PathOf(widget->GetNode());
    for (const std::string& holder : MainPageOccupyMgr::instance->GetOccupiers())
        holders += " " + holder;
    if (WindowBase* front = WindowMgr::instance->GetFront())
        holders += ", in front " + front->GetKey();
    return holders;
}

}

RandomPlayer::RandomPlayer(App& app, unsigned seed, std::function<void(double)> pass)
    : app(app)
    , random(seed)
    , pass(std::move(pass))
    , purse(CountPurse())
{
}

// The order of coins, diamonds and experience is relied on by position in CheckPurse and
// CheckTopBar, and by whoever compares two purses.
std::vector<double> RandomPlayer::CountPurse()
{
    ItemDataHandler& items = *ItemDataHandler::instance;
    return {items.GetOwnCoin().GetDoubleValue(), items.GetOwnDiamond().GetDoubleValue(),
        items.GetExpNum().GetDoubleValue()};
}

void RandomPlayer::Note(const std::string& what)
{
    done.push_back(NumberText(app.clock.Now()) + " " + what);
}

// Canvas places count from the middle: a width of 800 gives -400 to 400.
Vec2 RandomPlayer::Anywhere()
{
    Vec2 half = app.camera.GetCanvasSize() / 2;
    return {Draw(-half.x, half.x), Draw(-half.y, half.y)};
}

// With noVeils, park areas and widgets as wide as the canvas are left out, so that the choice
// falls on buttons rather than on what lies behind them.
RandomPlayer::Target RandomPlayer::FindTarget(bool noVeils)
{
    Collector all;
    Painter::Walk(app.scene.GetRoot(), {}, all);
    if (noVeils) {
        all.areas.clear();
        std::erase_if(all.widgets, [](Touchable* widget) { return widget->GetNode().GetSize().x >= Camera::CanvasWidth; });
    }
    Vec2 half = app.camera.GetCanvasSize() / 2;
    for (int tries = 0; tries < 20; tries++) {
        // With both kinds on hand, one try in three aims at the park; with one kind, that one is
        // taken.
        bool inPark = !all.areas.empty() && (all.widgets.empty() || Draw(3) == 0);
        if (!inPark && all.widgets.empty())
            break;
        Component& aim = inPark ? static_cast<Component&>(*all.areas[size_t(Draw(int(all.areas.size())))])
                                : *all.widgets[size_t(Draw(int(all.widgets.size())))];
        Box part = inPark ? Box{{-.3f, 0}, {.3f, .8f}} : aim.GetNode().GetRectangle();
        Vec2 inside{Draw(part.min.x, part.max.x), Draw(part.min.y, part.max.y)};
        Vec2 at = app.camera.WorldToCanvas(aim.GetNode().ToWorld(inside));
        if (std::abs(at.x) > half.x || std::abs(at.y) > half.y)
            continue;
        // Asks the input what a tap here would really hit. A widget in front takes it from the
        // park, so a park area counts just where no widget is found. A covered target costs one of
        // the 20 tries.
        Touchable* widget = app.input.FindWidget(at);
        if (inPark ? !widget && app.input.FindInPark(at) == &aim : widget == &aim)
            return {at, PathOf(aim.GetNode())};
    }
    return {Anywhere(), "somewhere"};
}

// The newest thing that can be tapped now
RandomPlayer::Target RandomPlayer::FindNewest()
{
    Collector all;
    Painter::Walk(app.scene.GetRoot(), {}, all);
    // Sorted by falling id, which takes the highest id for the newest node. Widgets whose middle
    // is covered are passed over.
    std::ranges::sort(all.widgets, std::greater(), [](Touchable* widget) { return widget->GetNode().id; });
    for (Touchable* widget : all.widgets) {
        Vec2 at = app.camera.WorldToCanvas(widget->GetNode().ToWorld(widget->GetNode().GetRectangle().Middle()));
        if (app.input.FindWidget(at) == widget)
            return {at, PathOf(widget->GetNode())};
    }
    return FindTarget();
}

void RandomPlayer::Tap(Vec2 at)
{
    Press(0, at);
    // Two taps in three are pressed and released without a frame between them; the others are held
    // for up to 0.6 s.
    pass(Draw(3) ? 0 : Draw(.02f, .6f));
    Release(0, at);
}

// With two fingers at the same moment, or with the second one while the first is still down
void RandomPlayer::TapTwo()
{
    Target first = FindTarget(), second = Draw(2) ? FindTarget() : first;
    Note("taps " + first.name + " and " + second.name);
    Press(0, first.at);
    Press(1, second.at);
    pass(Draw(2) ? 0 : .05);
    // One of the fingers, chosen by chance, is lifted here and once more below, so the game also
    // meets a release without a press.
    Release(Draw(2), first.at);
    Release(0, first.at);
    Release(1, second.at);
}

// Twice within one frame, again and again: shows, lessons and windows have no time to get ready.
void RandomPlayer::Pounce()
{
    for (int i = 3 + Draw(30); i > 0; i--) {
        // Searched for again in each round, because the last taps may have opened something newer.
        Target target = FindNewest();
        Note("pounces on " + target.name);
        for (int taps = 1 + Draw(2); taps > 0; taps--) {
            Press(0, target.at);
            Release(0, target.at);
        }
        pass(Draw(3) ? .02 : .25);
    }
}

void RandomPlayer::TurnPhone()
{
    Vec2 pixels = app.camera.GetPixels();
    // Width and height change places for a moment; the former size is put back below, so later
    // steps don't start from a turned window.
    app.camera.SetPixels(Display::PartOf({pixels.y, pixels.x}).Size());
    pass(Draw(2) ? .02 : 2);
    app.camera.SetPixels(pixels);
}

void RandomPlayer::Drag(Vec2 from, Vec2 to)
{
    int steps = 1 + Draw(12);
    Press(0, from);
    // A frame runs before each move, so the drag arrives in parts: with 4 steps at a quarter,
    // half, three quarters and the full way.
    for (int i = 1; i <= steps; i++) {
        pass(.017);
        Move(0, from + (to - from) * (float(i) / float(steps)));
    }
    Release(0, to);
}

void RandomPlayer::Pinch()
{
    Vec2 from[] = {Anywhere(), Anywhere()}, to[] = {Anywhere(), Anywhere()};
    Press(0, from[0]);
    Press(1, from[1]);
    for (float way = 0; way < 1; way += .1f) {
        pass(.017);
        for (int finger : {0, 1})
            Move(finger, from[finger] + (to[finger] - from[finger]) * way);
    }
    Release(0, to[0]);
    // Lifted together, or with the second finger still down for a moment, when a pinch turns into
    // a drag by one finger.
    pass(Draw(2) ? 0 : .1);
    Release(1, to[1]);
}

void RandomPlayer::Type()
{
    // Letters of several bytes, line breaks, markup, format signs and quotes: what text handling
    // may stumble over. Up to 30 of them arrive within one frame.
    static const std::string Keys[] = {"a", "雪", "\n", " ", "é", Input::Backspace, "<b>", "%s", "\""};
    for (int i = Draw(30); i >= 0; i--)
        app.input.typed.Raise(Keys[Draw(std::size(Keys))]);
}

void RandomPlayer::DoSomething()
{
    int what = Draw(100);
    if (what < 70) {
        Target target = FindTarget();
        Note("taps " + target.name);
        Tap(target.at);
        // Each further tap has a chance of one in five and goes to the same place, even if
        // something else has appeared there by now.
        for (; Draw(5) == 0; Tap(target.at))            // again, and faster than it answers
            pass(Draw(2) ? .02 : .2);
    } else if (what < 74) {
        TapTwo();
    } else if (what < 77) {
        Pounce();
    } else if (what < 84) {
        Vec2 from = Draw(2) ? FindTarget().at : Anywhere(), to = Anywhere();
        Note("drags from " + Say(from) + " to " + Say(to));
        Drag(from, to);
    } else if (what < 87) {
        Note("pinches");
        Pinch();
    } else if (what < 90) {
        Note("turns the wheel");
        app.input.Wheel(Draw(-9.f, 9.f), app.camera.CanvasToPixels(Anywhere()));
    } else if (what < 91) {
        Note("types");
        Type();
    } else if (what < 92) {
        Note("turns the phone");
        TurnPhone();
    } else if (what < 93) {
        Note("is called away");
        Press(Draw(2), FindTarget().at);
        pass(Draw(2) ? 0 : .1);
        // The finger is still down when the app is left, and no release follows here.
        app.input.Leave();
    } else if (std::optional<Vec2> place = FindWhatToTap(); place && what < 97) {
        Note("does as told");
        Tap(*place);
    } else {
        // Also reached by draws of 93 to 96 when there is no hint to follow.
        float seconds = Draw(1.f, 30.f);
        Note("waits " + NumberText(seconds, 3) + " s");
        pass(seconds);
    }
    pass(Draw(4) ? Draw(.02f, .6f) : Draw(.6f, 4.f));
    CheckPurse();
    CheckWindows();
}

// No step may bring more than two days of income, or heaps of diamonds or experience.
void RandomPlayer::CheckPurse()
{
    static const char* const Names[] = {"coins", "diamonds", "experience"};
    double income = GamePlayDataHandler::instance->GetEveryMinuteProfit().GetDoubleValue();
    // Coins are measured by the present income, taken as at least 100 a minute: 100 * 60 * 48
    // allows 288000 in one step. Spending has no limit, as long as nothing falls below zero.
    const double most[] = {std::max(income, 100.) * 60 * 48, 1000, 100};
    std::vector<double> before = std::exchange(purse, CountPurse());
    // The condition is written as a negation so that a value that is not a number fails too, since
    // comparisons with it are false.
    for (size_t i = 0; i < purse.size(); i++)
        if (!(purse[i] >= 0 && purse[i] - before[i] <= most[i]))
            faults.push_back(std::string(Names[i]) + ": " + std::to_string(purse[i]) + " after " + std::to_string(before[i]));
}

// However fast it is tapped, no window may be open twice.
void RandomPlayer::CheckWindows()
{
    std::set<std::string> open;
    // A closing window doesn't count, as its successor may open while it is still on its way out.
    for (WindowBase* window : app.scene.GetRoot().GetAllBelow<WindowBase>())
        if (!window->IsClosing() && !open.insert(window->GetKey()).second)
            faults.push_back("open twice: " + window->GetKey());
}

void RandomPlayer::GetBackToThePark()
{
    // In seconds of game time: the first limits the whole way, the second the time without
    // anything to tap.
    const double LongestWay = 400, LongestShow = 40;
    Note("wants back to the park");
    const double start = app.clock.Now();
    double lastAnswer = start;
    for (int i = 1; !IsParkFree(); i++) {
        double now = app.clock.Now();
        if (now > start + LongestWay || now > lastAnswer + LongestShow)
            return faults.push_back("the park is out of reach:" + ListHolders());
        // While it loads, the 40 s start anew with each round, but the 400 s run on, so services
        // that don't answer at all still end in a fault.
        if (app.scene.GetRoot().FindBelow("loadingMask")) {      // services answer in real time, however fast the game is played
            std::this_thread::sleep_for(std::chrono::milliseconds(50));
            lastAnswer = now;
        }
        std::optional<Vec2> place = FindWhatToTap();
        if (place)
            lastAnswer = now;
        // With 4, rounds 1 to 3 follow the hint and round 4 tries another target; with 2 they take
        // turns.
        int patience = WindowMgr::instance->Find("TreasureHuntWindow") ? 2 : 4;        // a hunt has to be played to its end
        if (place && i % patience) {
            Note("does as told");
            Tap(*place);
        } else if (i % patience == 0 && (place || FindCover())) {         // if that doesn't help, another button may
            // Big veils are left out if there is a hint and a window in front, so that one of the
            // window's buttons is likely to be hit.
            Target target = FindTarget(place && WindowMgr::instance->GetFront());
            Note("taps " + target.name);
            Tap(target.at);
        }
        pass(1);
    }
    Note("is back, among " + std::to_string(app.scene.CountNodes()) + " things");
    CheckPurse();
    CheckTopBar();
    CheckCamera();
}

// The top bar must show what there is once everything has landed. Not the coins: guests change them all the time.
void RandomPlayer::CheckTopBar()
{
    const auto isTrue = [this] {
        // The texts are found by their order below the top bar, 1 for experience and 2 for
        // diamonds, the reverse of their order in the purse. Another text added before them would
        // shift both.
        std::vector<Text*> seen = app.scene.GetRoot().FindBelow("topBar")->GetAllBelow<Text>();
        std::vector<double> owned = CountPurse();
        return seen.at(2)->Get() == BigNumber(owned[1]).GetShowString() && seen.at(1)->Get() == BigNumber(owned[2]).GetShowString();
    };
    // Gives counting numbers up to ten waits of half a second to arrive.
    for (int i = 0; i < 10 && !isTrue(); i++)
        pass(.5);
    if (!isTrue())
        faults.push_back("the top bar shows something else than there is");
}

void RandomPlayer::CheckCamera()
{
    if (!IsParkFree())                                  // a lesson began while the top bar was still counting
        return;
    Vec2 ground;
    // Looks for a place without a widget, where a drag reaches the park itself. The factor .6
    // keeps it away from the canvas's edges.
    for (int tries = 0; app.input.FindWidget(ground); ground = Anywhere() * .6f)
        if (tries++ > 200)
            return faults.push_back("no ground is free to be dragged");
    Vec2 before = app.camera.GetPosition();
    float moved = 0;
    for (float way : {150.f, -300.f}) {                 // one of them leads away from the edge
        Drag(ground, ground + Vec2{way, way});
        pass(.017);                                     // one more frame for the last part of the way
        // Measured from the place before both drags and kept as the largest distance, so it is
        // enough if one of them moved the view.
        moved = std::max(moved, Distance(app.camera.GetPosition(), before));
        pass(.5);
    }
    if (moved == 0 && IsParkFree())                     // otherwise something has come up meanwhile
        faults.push_back("the view is locked");
}
