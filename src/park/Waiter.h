#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

class Figure;
class ParkObject;

// Staff behind a counter, or out gathering something. It greets guests who are served, and wears the hat of the season
// once the season's theme is complete.
class Waiter final : public Component
{
public:
    explicit Waiter(Figure& figure) : figure(figure) {}

    void Started() override;

    void Welcome(bool handsOver);                       // starts again when the next guest comes meanwhile

private:
    Routine PlayWelcome(bool handsOver);

    Figure& figure;
    Routine welcome;
};

// The waiter behind the counter, if there is one, greets a guest.
void WelcomeAt(const ParkObject* counter, bool handsOver = false);
