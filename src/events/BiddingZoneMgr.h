#pragma once

#include "engine/Component.h"
#include "engine/Prop.h"
#include "engine/Routine.h"
#include "state/Gate.h"

class Caption;
class Figure;
class ParkObject;
class SceneProgressBubble;

// The stall to let at the entrance. A merchant comes with three contracts; the one that is signed opens the stall for
// some hours. How the place and its button on the main page look follows from the contract and the clock.
class BiddingZoneMgr final : public Component
{
public:
    void Woken() override;

private:
    Routine Live(float soonest, float latest);
    void Refresh();                                     // once a second

    ParkObject *shop = nullptr, *desk = nullptr, *post = nullptr;
    Node *man = nullptr, *sign = nullptr;
    Caption* countdown = nullptr;
    SceneProgressBubble *offer = nullptr, *wait = nullptr, *reward = nullptr;
    Prop light;
    bool isManHere = false;
    Gate gate;
};
