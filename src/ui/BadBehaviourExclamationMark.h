#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

struct BubbleButton;

// Comes out at the side of the main page while somebody misbehaves, and leads there. Its plate empties with the time
// that the oldest misbehaviour has left. Newcomers get a finger on it.
class BadBehaviourExclamationMark final : public Component
{
public:
    static inline BadBehaviourExclamationMark* instance = nullptr;

    BadBehaviourExclamationMark();                      // a button of the DynamicBubbleVessel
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
