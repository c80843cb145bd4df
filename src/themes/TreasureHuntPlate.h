#pragma once

#include "engine/Component.h"
#include "engine/Node.h"
#include "engine/Routine.h"
#include "engine/Signal.h"
#include "state/HuntRun.h"

#include <vector>

class Text;

// The board on the page of a hunt. It shows the state of the run, and animates its changes.
class TreasureHuntPlate final : public Component
{
public:
    explicit TreasureHuntPlate(HuntRun& run) : run(run) {}

    // A new board comes in; everything can be seen for some seconds, then it freezes and is shifted.
    Routine Begin();
    // A player who was dug out may look at the tiles once more.
    Routine ShowAgain();
    Routine Muddle();                                   // shifts the tiles once more

    Signal<int> dig;                                    // the ice over a tile was tapped
    void SetTakesTaps(bool takes) { GetNode().takesTaps = takes; }

    Node& GetTile(int number) const { return *tiles[size_t(number)].node; }
    void Break(int number);                             // breaks the ice, and shows what lies under it
    void HidePicture(int number) const;                 // after it has flown away
    Routine Explode(int number);
    Routine Defuse(int number);                         // pliers disarm a bomb
    Routine SnipAtNothing(int number);                  // the pliers have found no bomb
    Routine Whirl(int number);                          // turns the piece that muddles the board

private:
    struct TileView { Node *node, *face, *ice; };

    Vec2 PlaceOf(int row, int col) const;
    TileView MakeTile(int number) const;
    void BuildBoard();
    Routine CountDown();
    void SetFrozen(bool freezes);
    Routine Shift();
    void MoveLine(const HuntRun::Shift& shift);
    void ShowArrow(const HuntRun::Shift& shift);

    HuntRun& run;
    Ref<Node> frame;
    Node* pit = nullptr;
    std::vector<TileView> tiles;
    bool isFrozen = false;                              // may be true again before the ice has melted
};
