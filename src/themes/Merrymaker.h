#pragma once

#include "core/Seasons.h"
#include "engine/Enum.h"
#include "engine/Routine.h"
#include "walkers/Walker.h"

class GiftGiver;

NAMED_ENUM(PenguinType, ChristmasPenguin, Panda, Lantern)

// Comes with a stage of a season, and wears more with each of its levels. It wanders between places of the park and does
// its trick wherever it stops. A tap makes it do the trick at once; then it may also drop a gift.
class Merrymaker final : public Walker
{
public:
    // What it wears now, 1 to 4; 0 while it stays away.
    static int GetLook(PenguinType type, ThemeTypeEnum theme);

    static Merrymaker& Create(Node& container, PenguinType type, int look);

    Merrymaker(Node& node, PenguinType type, int look);
    void Started() override;

    int GetStage() const;                               // the stage of its season with which it came
    int GetLook() const { return look; }
    void StandStill();                                  // until it does its trick
    void Wear(int look);                                // changes clothes on the spot
    void DoTrick();                                     // at once, and then wanders on

private:
    Routine Live(bool isTrickFirst);
    static std::vector<Vec2> GetStandPoints(PenguinType type);      // more of them when zones beside the way are open

    const PenguinType type;
    int look;
    Routine life;
    GiftGiver& gifts;
    bool isHeld = false;                                // told to stand still, maybe before it began to wander
};
