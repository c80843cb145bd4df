#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

class Figure;
class ParkObject;

// Staff behind a counter, or out gathering something. It greets who is served, and wears the hat of the season once its
// theme is complete.
class Waiter final : public Component
{
public:
    explicit Waiter(Figure& figure) : figure(figure) {}

    void Started() override;

    void Welcome(bool handsOver);                       // begins anew when the next guest comes meanwhile

private:
    Routine PlayWelcome(bool handsOver);

    Figure& figure;
    Routine welcome;
};

// By who stands behind it, if anybody does.
void WelcomeAt(const ParkObject* counter, bool handsOver = false);
