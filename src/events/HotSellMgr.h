#pragma once

#include "engine/Component.h"
#include "engine/Enum.h"
#include "engine/Routine.h"
#include "engine/Signal.h"

class HotSellAirBall;

// What the player says to a hot sell. NotYet keeps the balloon waiting.
NAMED_ENUM(HotSellAnswer, StartFree, Start, Refuse, NotYet)

// A balloon comes to a well-filled park and offers a hot sell: for a minute everything goes three times as fast. Then
// the result is paid, and after a while the next balloon comes, up to ten times a day.
class HotSellMgr final : public Component
{
public:
    static inline HotSellMgr* instance = nullptr;

    HotSellMgr() { instance = this; }
    ~HotSellMgr() override;
    void Woken() override;

    HotSellAirBall& ShowAirBallForTutorial();           // at once, whatever the clock and limits say, but not during a hot sell
    HotSellAirBall* GetAirBall() const { return airBall.Get(); }

    Signal<HotSellAnswer> answered;

private:
    Routine Live(bool isTutorial);
    Routine Run(bool isFree);

    Ref<HotSellAirBall> airBall;
    Routine life;
};
