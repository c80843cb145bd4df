#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"

class ParkObject;

class Figure;

// Staff behind a counter. It greets who is served, and wears the hat of the season once its theme is complete.
class Waiter final : public Component
{
public:
    explicit Waiter(Figure& figure) : figure(figure) {}

    void Started() override;

    Routine PlayWelcome();

private:
    Figure& figure;
};

void WelcomeAt(const ParkObject* counter);              // by who stands behind it, if anybody does
