/*
 * Shows the words, finger and veil of a tutorial and waits for the player's answer. The veil lies
 * beneath and swallows stray taps, while the front screen carries words, finger and tap catcher; a
 * Lift brings the explained thing out of the dark. Show builds on Explain, and the waiting
 * routines put their display together from Say, PointAt and Veil and take it down again when they
 * end. Tick keeps finger and words in place when the view or the window's size changes.
 */
#include "tutorials/Guide.h"

#include "core/LocalizationMgr.h"
#include "engine/Camera.h"
#include "engine/Image.h"
#include "engine/Moves.h"
#include "engine/ScrollView.h"
#include "kit/AudioMgr.h"
#include "kit/Beside.h"
#include "kit/Lift.h"
#include "kit/Motions.h"
#include "kit/Parts.h"
#include "kit/PointAt.h"
#include "kit/QuickFingers.h"
#include "ui/WindowBase.h"

#include <algorithm>
#include <utility>

namespace {

Node& AddScreen(Node& parent, const std::string& name, int order)
{
    Node& node = Cover(parent, name);
    node.sorting = On(Layer::UI, order);
    return node;
}

Node& AddFinger(Node& parent)
{
    Node& finger = parent.AddChild("finger");
    // The finger lies over the very control it points at, so it must let taps through.
    finger.takesTaps = false;
    PutFinger(finger, {});
    finger.SetOn(false);
    return finger;
}

// Takes the next tap.
Node& AddCatcher(Node& parent)
{
    Node& catcher = Cover(parent, "tapAnywhere");
    catcher.Add<Touchable>();
    catcher.SetOn(false);
    return catcher;
}

// Keeps the list around a control still. Otherwise a finger could drag the control out of sight for good.
class StillList
{
public:
    explicit StillList(Node& control)
    {
        // Starts at the control itself and climbs to the nearest ScrollView. Without one, list
        // stays null and nothing is held.
        for (Node* node = &control; node && !list; node = node->GetParent())
            list = node->Get<ScrollView>();
        if (list)
            list->draggable = false;
    }
    StillList(const StillList&) = delete;
    ~StillList()
    {
        // The list may have gone together with its window while the press was awaited.
        if (list)
            list->draggable = true;
    }

private:
    Ref<ScrollView> list;
};

}

Node& Guide::AddVeil(Node& parent)
{
    Node& veil = AddScreen(parent, "veil", UIOrder::Tutorial);
    veil.Add<Image>("", Tone::Veil.WithAlpha(1));
    veil.Add<Touchable>();
    veil.alpha = Clear;
    // Lets taps through until a Guide is constructed on it.
    veil.takesTaps = false;
    return veil;
}

// The finger and the catcher are children of front, so front must be declared before them in the
// class. Screen and fitted start out equal, so the first Tick has no words to move.
Guide::Guide(Node& node, Node& veil)
    : veil(veil)
    , front(AddScreen(node, "front", UIOrder::OverExplained))
    , finger(AddFinger(front))
    , catcher(AddCatcher(front))
    , screen(front.GetSize())
    , fitted(screen)
{
    veil.takesTaps = true;
    veil.Get<Touchable>()->click.Add(*this, [this] {    // a tap beside the target: the finger draws attention to it
        if (finger.IsOn())
            Swell(*finger.GetChildren().front());
    });
}

Routine Guide::Explain(std::string text, float height, float darkness, float patience, Ref<Node> about)
{
    Veil(darkness);
    Say(text, height, about);
    Invite();
    catcher.SetOn(true);
    catcher.MoveToFront();
    // The first words may appear under a finger that is still busy in the park.
    co_await QuickTapsOver(std::exchange(isReading, true) ? TapTime::NextWords : TapTime::FirstLook);
    // Created only now, so taps made during the pause above land on the catcher without ending the
    // explanation. Without a time limit, a wait of a billion seconds stands in; First gives 0 for
    // the tap, and only that makes a sound.
    Wait<> tap = Raised(catcher.Get<Touchable>()->click), over = Seconds(patience > 0 ? patience : 1e9f);
    if (co_await First(std::move(tap), std::move(over)) == 0)
        AudioMgr::instance->PlayCommonClickSound();
    catcher.SetOn(false);
    Hush();
    Veil(Clear);
}

Routine Guide::Show(Ref<Node> thing, std::string text, float distance, std::optional<Vec2> tip, float patience)
{
    if (!thing || !thing->IsActive())
        throw Missing("what is shown with \"" + text + "\"");
    Lift lifted(*thing, UIOrder::Explained);
    if (tip)
        PointAt(*tip);
    // The words are placed from the tip if there is one, but Say stores their distance from the
    // thing. With the thing at 100, the tip at 150 and a distance of -300, they go to -150, which
    // is kept as -250 from the thing.
    float height = HeightOf(tip.value_or(thing->GetWorldPosition())) + distance;
    co_await Explain(std::move(text), height, Dark, patience, thing);
    StopPointing();
}

Routine Guide::LetTap(Place place, std::function<void()> tap, Wait<> done, std::string text, float height)
{
    Veil(Dark);
    Say(text, height);
    PointAt(place.world);
    // An invisible target above the veil: taps on it run the callback, those beside it reach the
    // veil. It stays until done is over, so any number of taps may be needed.
    Node& hole = front.AddChild("hole");
    hole.size = {place.size, place.size};
    hole.SetWorldPosition(place.world);
    hole.Add<Touchable>().click.Add(hole, [tap = std::move(tap)] {
        AudioMgr::instance->PlayCommonClickSound();
        tap();
    });
    co_await done;
    hole.Destroy();
    StopPointing();
    Hush();
    Veil(Clear);
}

Routine Guide::Expect(const char* window)
{
    // A window that is open already won't raise its opening again, so it is checked first; waiting
    // for it would run into the time limit.
    WindowBase* shown = WindowMgr::instance->Find(window);
    if (!shown || !shown->IsOpen())
        co_await Expect(Opened(window), window);
}

Routine Guide::Expect(Wait<> event, std::string name)
{
    constexpr float Enough = 20;
    Wait<> over = Seconds(Enough);
    int first = co_await First(std::move(event), std::move(over));
    if (first == 1)
        throw Missing(name);
}

// Follows the control, which may still be moving with its window.
Routine Guide::Press(Ref<Touchable> control, std::string text, float distance, float darkness)
{
    auto find = [&control, &text]() -> Node& {
        if (!control || !control->GetNode().IsActive())
            throw Missing("what is pressed with \"" + text + "\"");
        return control->GetNode();
    };
    Node& node = find();
    Lift lifted(node, UIOrder::Explained);
    StillList still(node);
    Veil(darkness);
    if (!text.empty())
        Say(text, HeightOf(node.GetWorldPosition()) + distance, &node);
    Wait<> pressed = Raised(control->click);
    // The press is checked before the control is looked up again. A press that closes the
    // control's own window therefore ends the loop normally, while a control that vanishes
    // unpressed throws Missing.
    for (PointAt(node); !pressed.IsOver(); co_await NextFrame())
        find();                                         // throws once the control has gone
    StopPointing();
    Hush();
    Veil(Clear);
}

void Guide::Say(const std::string& text, float height, Ref<Node> about)
{
    // The old words go first, so there is one set of words at most.
    Hush();
    Node& node = PutWords(front, text, {375, 0});
    node.anchorMin.y = node.anchorMax.y = .5f;
    node.takesTaps = false;
    words = &node;
    subject = about;
    // Kept relative to the subject, so that PlaceWords can work out the height anew after the
    // window was resized.
    distance = height - (about ? HeightOf(about->GetWorldPosition()) : 0);
    PlaceWords();
    Settle(node);
}

// Words are placed again only once the size has been the same for two ticks running. The tick that
// notices a change just records it.
void Guide::Tick(float)
{
    if (finger.IsOn())                                  // resizing the window moves the view, too
        pointedAt ? PointAt(*pointedAt) : PointAt(tip);
    bool isStill = screen == front.GetSize();           // otherwise the subject has yet to follow the window
    screen = front.GetSize();
    if (!isStill || fitted == screen)
        return;
    fitted = screen;
    if (words) {
        Clock::instance->StopTweens(*words);
        PlaceWords();
    }
}

void Guide::PlaceWords()
{
    constexpr float Head = 80, Above = 20, Below = 40, Gap = 20;        // mascot's head; distances to the edges and the subject
    float half = words->size.y / 2, edge = front.GetSize().y / 2;
    // Limits for the middle of the words. With a canvas 1200 high, words 100 high and no gaps from
    // outside, they are 450 and -510; the head on top takes its 80 from the upper one.
    float highest = edge - GetTopGap() - Above - Head - half, lowest = Below + GetBottomGap() + half - edge;
    float height = distance + (subject ? HeightOf(subject->GetWorldPosition()) : 0);
    height = std::clamp(height, lowest, highest);
    if (subject) {
        Box seen = GetSeen(*subject);
        // The nearest heights at which the words clear the subject. If it reaches from -100 to 100
        // and the words are 100 high, these are -250 and 170; a wanted height of 0 is between
        // them, both fit on the screen, and 170 is nearer, so the words go above.
        float under = HeightOf(subject->GetParent()->ToWorld(seen.min)) - half - Head - Gap;
        float over = HeightOf(subject->GetParent()->ToWorld(seen.max)) + half + Gap;
        if (height > under && height < over) {          // the words cover it: go where they cover less, or to the nearer side
            float lackUnder = std::max(lowest - under, 0.f), lackOver = std::max(over - highest, 0.f);
            bool goesUnder = lackUnder == lackOver ? height - under < over - height : lackUnder < lackOver;
            height = goesUnder ? under + lackUnder : over - lackOver;
        }
    }
    words->position.y = height;
}

// "Tap to go on" sits on the lower edge of the words, so that it covers nothing around them.
void Guide::Invite()
{
    Vec2 corner{words->size.x - 28, words->size.y + 2};
    Node& pill = PutPill(*words, LocalizationMgr::GetText("UI_Tutorial_TapToGoOn"), corner, {.align = Align::Right}).GetNode();
    Node& text = *pill.GetChildren().front();
    FadeTo(text, .75f, .8f, {.ease = Ease::InOutSine, .repeat = Repeat::BackAndForth});
}

void Guide::Hush()
{
    if (words)
        words->Destroy();
    words = nullptr;
}

void Guide::PointAt(Vec2 world)
{
    pointedAt = nullptr;
    tip = world;
    finger.SetOn(true);
    finger.MoveToFront();
    finger.SetWorldPosition(world);
    constexpr float Hand = 110;                         // how far it reaches right and down; mirrored at an edge
    Vec2 at = finger.GetLocalPosition(), edge = front.GetSize() / 2 - Vec2{Hand, Hand};
    // On a canvas 750 wide the edge is at 265, so a finger at 300 is flipped to reach left instead
    // of off the screen. Near the bottom it is flipped upwards in the same way.
    finger.scale = {at.x > edge.x ? -1.f : 1.f, at.y < -edge.y ? -1.f : 1.f};
}

void Guide::PointAt(Node& button)
{
    Box box = button.GetRectangle();
    Vec2 place = PlaceForFinger(button);
    PointAt(button.ToWorld({box.min.x + place.x, box.max.y - place.y}));
    // Must come after the call above, which clears pointedAt. From then on Tick follows the button
    // and not the fixed place.
    pointedAt = &button;
}

void Guide::StopPointing() { finger.SetOn(false); }

void Guide::Veil(float darkness, bool takesTaps)
{
    veil.takesTaps = takesTaps;
    if (WindowMgr::instance->GetFront())
        darkness = std::min(darkness, .45f);            // the open window has darkened the park already
    // Ends a fade that is still running or waiting. Clearing waits .2 seconds, so a step that
    // darkens the veil again within that time cancels it before any light shows.
    Clock::instance->StopTweens(veil);
    FadeTo(veil, darkness, .2f, {.delay = darkness == Clear ? .2f : 0});       // no flash of light if a window opens now
}

void Guide::StepBack()
{
    StopPointing();
    Hush();
    // With takesTaps false the park can be touched again, until the next Veil call, which takes
    // taps by default.
    Veil(Clear, false);
}

float Guide::HeightOf(Vec2 world) { return Camera::instance->WorldToCanvas(world).y; }
