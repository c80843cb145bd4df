#pragma once

#include "engine/Component.h"
#include "engine/Node.h"
#include "engine/Routine.h"
#include "engine/Signal.h"
#include "state/HuntRun.h"

#include <vector>

class Text;

// The board of a hunt, on its page. It shows what the run says, and how it comes about.
class TreasureHuntPlate final : public Component
{
public:
    explicit TreasureHuntPlate(HuntRun& run) : run(run) {}

    // A new board comes in; everything can be seen for some seconds, then it freezes and is shifted.
    Routine Begin();
    // Who was dug out may look once more.
    Routine ShowAgain();
    Routine Muddle();                                   // shifts once more

    Signal<int> dig;                                    // the ice over a tile was tapped
    void SetTakesTaps(bool takes) { GetNode().takesTaps = takes; }

    Node& GetTile(int number) const { return *tiles[size_t(number)].node; }
    void Break(int number);                             // the ice; what lies under it can be seen from now on
    void HidePicture(int number) const;                 // it has flown away
    Routine Explode(int number);
    Routine Defuse(int number);                         // the pliers come
    Routine SnipAtNothing(int number);                  // they have found no bomb
    Routine Whirl(int number);                          // what muddles the board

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
    bool isFrozen = false;                              // again, perhaps, before the ice has melted
};
