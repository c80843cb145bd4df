#pragma once

#include "engine/Component.h"

class OfferBubble;

// Offers to fill up the stars of a park that has few: the fewer, the sooner. Three adverts a day.
class GetPraiseByAdMgr final : public Component
{
public:
    void Woken() override;

private:
    void Step();                                        // once a second
    bool IsWanted() const;

    OfferBubble* bubble = nullptr;
    float waited = 0;
    bool isOffered = false;
};
