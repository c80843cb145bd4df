#include "engine/Input.h"

#include "engine/Painter.h"
#include "engine/Scene.h"

#include <algorithm>

namespace {

// The front-most component of one kind under a point of the world.
template <class T>
struct Search
{
    bool Reaches(const Box& part) const { return part.Contains(point); }

    bool operator()(Node& node, const Painter::State& state)
    {
        if (!state.takesTaps || (state.isClipped && !state.clip.Contains(point)))
            return false;
        T* candidate = node.Get<T>();
        if (candidate && candidate->takes && !state.world.IsFlat() && candidate->Covers(state.world.Inverse() * point)) {
            Sorting place = state.GetSorting();
            if (!found || place >= best)                // in the same place, the later one in the tree is in front
                found = candidate, best = place;
        }
        return true;
    }

    Vec2 point;
    T* found = nullptr;
    Sorting best = {};
};

template <class T>
T* FindAt(Vec2 world)
{
    Search<T> search{world};
    Painter::Walk(Scene::instance->GetRoot(), {}, search);
    return search.found;
}

}

Input::Input(Clock& clock, Camera& camera)
    : camera(camera)
{
    instance = this;
    clock.arrivals.Add(keeper, [this](float) { Frame(); });
}

Input::~Input()
{
    instance = nullptr;
}

Touchable* Input::FindWidget(Vec2 canvas) const
{
    return FindAt<Touchable>(camera.CanvasToWorld(canvas));
}

TapArea* Input::FindInPark(Vec2 canvas) const
{
    return FindAt<TapArea>(camera.CanvasToWorld(canvas));
}

void Input::Frame()
{
    std::erase_if(touches, [](auto& touch) { return touch.phase == Phase::Ended; });
    for (Touch& touch : touches)
        touch.phase = Phase::Still;

    std::vector<Event> events;
    events.swap(waiting);
    for (size_t i = 0; i < events.size(); i++) {
        const Event& event = events[i];
        Vec2 at = camera.PixelsToCanvas(event.pixels);
        bool isOnGame = Box{{}, camera.GetPixels()}.Contains(event.pixels);     // a wide window has room beside the game
        auto touch = std::ranges::find_if(
            touches, [&](const Touch& each) { return each.finger == event.finger && each.phase != Phase::Ended; });
        if (event.kind == Event::Press) {
            if (touch != touches.end()) {               // its release got lost
                touch->phase = Phase::Ended;
                touch->isLost = true;
                LetGo(event.finger, touch->position);
            }
            if (!isOnGame)
                continue;
            anyPress.Raise(at);
            Touchable* widget = FindWidget(at);
            touches.push_back({event.finger, at, Phase::Began, widget != nullptr});
            if (widget)
                BeginOnWidget(*widget, event.finger, at);
        } else if (event.kind == Event::Leave) {
            for (Touch& each : touches) {
                each.phase = Phase::Ended;
                each.isLost = true;
                LetGo(each.finger, each.position);
            }
        } else if (event.kind == Event::Wheel) {
            if (isOnGame)
                TurnWheel(event.notches, at);
        } else if (touch != touches.end()) {
            // A tap that is quicker than a frame begins in this one and ends in the next.
            if (event.kind == Event::Release && touch->phase == Phase::Began) {
                waiting.insert(waiting.end(), events.begin() + long(i), events.end());
                return;
            }
            touch->position = at;
            if (touch->phase != Phase::Began)
                touch->phase = event.kind == Event::Release ? Phase::Ended : Phase::Moved;
            MoveOnWidget(event.finger, at);
            if (event.kind == Event::Release)
                EndOnWidget(event.finger, at);
        }
    }
}

// Over a list the wheel scrolls; over the rest of the interface it does nothing.
void Input::TurnWheel(float notches, Vec2 at)
{
    Touchable* widget = FindWidget(at);
    if (!widget)
        wheel.Raise(notches, at);
    for (Node* node = widget ? &widget->GetNode() : nullptr; node; node = node->GetParent())
        if (auto scrolled = node->Get<Touchable>(); scrolled && scrolled->wheel.HasListeners()) {
            scrolled->wheel.Raise(notches);
            return;
        }
}

void Input::BeginOnWidget(Touchable& widget, int finger, Vec2 at)
{
    Touchable* dragger = nullptr;
    for (Node* node = &widget.GetNode(); node && !dragger; node = node->GetParent())
        if (auto found = node->Get<Touchable>(); found && found->Drags())
            dragger = found;
    bool catches = dragger && dragger->IsGliding();
    gestures.push_back({finger, at, &widget, dragger, catches, !catches, catches});
    if (catches)
        dragger->dragBegin.Raise(at);
    else
        widget.down.Raise(at);
}

void Input::MoveOnWidget(int finger, Vec2 at)
{
    auto gesture = std::ranges::find(gestures, finger, &Gesture::finger);
    if (gesture == gestures.end())
        return;
    constexpr float Stroke = 100;                       // a rolling thumb still taps, but a stroke this long doesn't
    Vec2 way = at - gesture->start;
    bool begins = !gesture->drags
        && (way.Length() >= Stroke || (gesture->dragger && gesture->dragger->Measure(way) >= DragStart));
    gesture->drags |= begins;
    // Of several fingers on a widget, the latest drags it; when it lifts, another takes over. A widget that doesn't
    // listen to dragBegin is rubbed instead, by all fingers.
    if (gesture->drags && !gesture->leads && gesture->dragger) {
        bool isRubbed = !gesture->dragger->dragBegin.HasListeners();
        auto leader = std::ranges::find_if(gestures, [&](const Gesture& other) {
            return !isRubbed && other.leads && other.dragger == gesture->dragger;
        });
        if (begins && leader != gestures.end()) {
            leader->leads = false;
            gesture->dragger->dragEnd.Raise(at);
        }
        gesture->leads = begins || leader == gestures.end();
        if (gesture->leads)
            gesture->dragger->dragBegin.Raise(begins ? gesture->start : at);
    }
    if (gesture->widget && gesture->widget.Get() != gesture->dragger.Get()) {
        bool presses = !gesture->drags && FindWidget(at) == gesture->widget.Get();
        if (std::exchange(gesture->presses, presses) != presses)
            (presses ? gesture->widget->down : gesture->widget->up).Raise(at);
    }
    if (gesture->leads && gesture->dragger)
        gesture->dragger->drag.Raise(at);
}

Input::Gesture Input::LetGo(int finger, Vec2 at)
{
    auto gesture = std::ranges::find(gestures, finger, &Gesture::finger);
    if (gesture == gestures.end())
        return {};
    Gesture ended = std::move(*gesture);
    gestures.erase(gesture);
    if (ended.leads && ended.dragger)
        ended.dragger->dragEnd.Raise(at);
    if (ended.widget && ended.presses)
        ended.widget->up.Raise(at);
    return ended;
}

void Input::EndOnWidget(int finger, Vec2 at)
{
    Gesture ended = LetGo(finger, at);
    // A tap begins and ends on the same widget, which must still take taps: its window may be closing by now.
    if (!ended.drags && ended.widget && FindWidget(at) == ended.widget.Get())
        ended.widget->Tap();
}
