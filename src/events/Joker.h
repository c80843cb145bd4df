#pragma once

#include "engine/Touchable.h"
#include "walkers/Walker.h"

// He walks in from the street, juggles at his place, and can be talked to there.
class Joker final : public Walker
{
public:
    static Joker& Create(Node& park);
    explicit Joker(Node& node);
    void Woken() override { act = Come(); }

    Signal<>& click;
    void SetCanClick(bool can) { area.takes = can; }
    bool GetCanClick() const { return area.takes; }
    void Leave();

private:
    Routine Come();
    Routine Entertain();
    Routine GoAway();

    TapArea& area;
    Node& light;
    Routine act;
};
