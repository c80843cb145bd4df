#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

struct BubbleButton;

// A button that comes out at the side of the main page while a guest misbehaves, and leads to the place. Its plate
// empties as the oldest misbehaviour runs out of time. A finger shows it to new players.
class BadBehaviourExclamationMark final : public Component
{
public:
    static inline BadBehaviourExclamationMark* instance = nullptr;

    BadBehaviourExclamationMark();                      // takes its button from the DynamicBubbleVessel
    ~BadBehaviourExclamationMark() override { instance = nullptr; }
    void Woken() override;
    void Tick(float seconds) override;

    bool IsView() const { return isView; }

private:
    void Show();
    void Hide();
    Routine ShowFinger();

    BubbleButton& button;
    Routine finger;
    bool isView = false;
};
