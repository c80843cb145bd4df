#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"
#include "engine/Touchable.h"

#include <functional>
#include <optional>
#include <stdexcept>
#include <string>

// Takes newcomers by the hand. It says something and waits for a tap, or points at a control until that is pressed:
//
//     Routine Greet(Guide& guide)
//     {
//         co_await guide.Explain(GetText("hello"));
//         co_await guide.Press(&BottomButtonBar::instance->GetUpgradeBtnForTutorial(), GetText("upgrade"), 300);
//     }
//
// In between nothing can be touched, unless the guide steps back. All that it shows goes with it.
//
// Heights are those of the interface: 0 is the middle of the screen.
class Guide final : public Component
{
public:
    // Every lesson takes over the veil as dark as the one before has left it.
    static Node& AddVeil(Node& parent);
    Guide(Node& node, Node& veil);

    static constexpr float Dark = .7f, Clear = 0;       // veils

    // Until the next tap anywhere; with some patience, after so many seconds at the latest
    Routine Explain(std::string text, float height = 0, float darkness = Dark, float patience = 0, Ref<Node> about = nullptr);

    // The same about something that stands out of the dark. The words keep their distance to it, or to the place on it
    // where a finger lies.
    Routine Show(Ref<Node> thing, std::string text, float distance, std::optional<Vec2> tip = {}, float patience = 0);

    // Until the control is pressed, which does its own work. The words keep their distance to it. A control that is
    // missing or disappears ends the tutorial.
    Routine Press(Ref<Touchable> control, std::string text = "", float distance = 0, float darkness = Dark);

    // Until something is done in the park, by taps on a place there and nowhere else
    struct Place { Vec2 world; float size = 200; };     // on the screen
    Routine LetTap(Place place, std::function<void()> tap, Wait<> done, std::string text, float height);

    // Until a window is open, or something else has happened that must come by now
    Routine Expect(const char* window);
    Routine Expect(Wait<> event, std::string name = "an event");

    // The single parts, for steps of their own
    // Words stay on the screen, and beside what they are about, wherever they should stand and whatever becomes of the
    // window.
    void Say(const std::string& text, float height, Ref<Node> about = nullptr);
    void Invite();
    void Hush();
    void PointAt(Vec2 world);
    void PointAt(Node& button);                         // beside its words, wherever it moves
    void StopPointing();
    void Veil(float darkness, bool takesTaps = true);
    void StepBack();                                    // the player can do as he likes

    static float HeightOf(Vec2 world);                  // on the screen

    struct Missing : std::runtime_error
    {
        explicit Missing(const std::string& what = "what the tutorial is about") : std::runtime_error("missing: " + what) {}
    };

    void Tick(float seconds) override;

private:
    void PlaceWords();

    Node &veil, &front, &finger, &catcher;
    Ref<Node> words, subject;                           // the second is what they are about
    float distance = 0;                                 // to it, or to the middle of the screen
    Ref<Node> pointedAt;                                // a button, or else
    Vec2 tip;                                           // a place in the world
    Vec2 screen, fitted;                                // its size, and the one for which the words have their place
    bool isReading = false;                             // a page was there before
};
