#pragma once

#include "engine/Component.h"
#include "engine/Figure.h"
#include "engine/Touchable.h"

// The lucky deer: it crosses the park in half a minute, slows down when it is tickled, and drops coins each time.
class Airplane final : public Component
{
public:
    static Airplane& Create(Node& park);                // in the middle of the view
    explicit Airplane(Node& node);
    void Woken() override { Live(); }
    void Tick(float seconds) override;

    float GetRestTime() const { return restTime; }
    bool IsFinished() const;                            // takes no more taps
    void OnClick();

    // A tutorial sets this at airPlaneShow. After its jump, the deer then hovers in its place until it may continue.
    void SetIsTutorial(bool is) { isTutorial = is; }
    void ContinueForTutorial() { isTutorial = false; }
    Signal<> jumpCompleteEvent, finished;

private:
    Routine Live();
    bool IsThere() const;

    Figure& deer;
    TapArea& area;
    const Vec2 start, end;
    float restTime, slowTime = 0;                       // seconds
    int clickTimes;                                     // also those before a restart
    bool isTickled = false, isTutorial = false, isFlying = false;
};
