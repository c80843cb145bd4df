#pragma once

#include "engine/Component.h"
#include "kit/Parts.h"
#include "state/HuntRun.h"

// How the finds of a hunt look, on its page and in the windows at its end.

TileOptions TileOf(const AwardViewData& award);

// The tiles pop up one after the other, up to four in a row.
void AddAwardTiles(Node& column, const std::vector<AwardViewData>& awards, float delay = .3f);

// What was found so far: a place for each kind, in the order in which they came. A tap tells more.
class TreasureHuntAwardList final : public Component
{
public:
    explicit TreasureHuntAwardList(const HuntRun& run) : run(run) {}

    void Woken() override;

    Node& GetSlot(AwardType type);                      // where finds of this kind are counted; appears with the first one
    void Refresh(AwardType type);

private:
    void ShowMore(AwardType type, const Node& slot);

    struct Slot { AwardType type; Node* node; };

    const HuntRun& run;
    std::vector<Slot> slots;
};
