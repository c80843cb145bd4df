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
// In between, nothing can be touched unless the guide steps back. Whatever it shows disappears with it.
//
// Heights are in canvas units above the middle of the screen.
class Guide final : public Component
{
public:
    // All lessons share one veil: each finds it as dark as the last one left it.
    static Node& AddVeil(Node& parent);
    Guide(Node& node, Node& veil);

    static constexpr float Dark = .7f, Clear = 0;       // how dark the veil is

    // Waits for the next tap anywhere, for at most `patience` seconds; 0: no limit
    Routine Explain(std::string text, float height = 0, float darkness = Dark, float patience = 0, Ref<Node> about = nullptr);

    // Explains a thing that stands out from the dark. The words keep their distance from it, or from the finger's tip.
    Routine Show(Ref<Node> thing, std::string text, float distance, std::optional<Vec2> tip = {}, float patience = 0);

    // Waits until the control is pressed, which has its usual effect. The words keep their distance from it. A control
    // that is missing or disappears ends the tutorial.
    Routine Press(Ref<Touchable> control, std::string text = "", float distance = 0, float darkness = Dark);

    // Waits until something is done in the park. Only taps on the given place count.
    struct Place { Vec2 world; float size = 200; };     // size: in canvas units
    Routine LetTap(Place place, std::function<void()> tap, Wait<> done, std::string text, float height);

    // Waits until a window is open, or for an event that must come soon; ends the tutorial if it doesn't
    Routine Expect(const char* window);
    Routine Expect(Wait<> event, std::string name = "an event");

    // The single parts, for steps that need something else. Words stay on the screen, and beside their subject where there is
    // room, whatever height is asked for and however the window is resized.
    void Say(const std::string& text, float height, Ref<Node> about = nullptr);
    void Invite();
    void Hush();
    void PointAt(Vec2 world);
    void PointAt(Node& button);                         // beside the button's text, and follows the button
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
    Ref<Node> words, subject;                           // subject: what the words are about
    float distance = 0;                                 // from the words to the subject, or to the middle of the screen
    Ref<Node> pointedAt;                                // the button under the finger, if there is one
    Vec2 tip;                                           // otherwise the place in the park
    Vec2 screen, fitted;                                // size now, and the size for which the words were placed
    bool isReading = false;                             // some words have been shown already
};
