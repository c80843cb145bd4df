#pragma once

#include "engine/Component.h"
#include "engine/Node.h"
#include "engine/Routine.h"
#include "engine/Signal.h"

class ParkObject;
class SceneProgressBubble;

// The order office. It lies under snow until the first guests ask for something: then a tap digs it out. Its board
// opens with a tap, and couriers leave through its door with what was delivered.
class OrderSystemZone final : public Component
{
public:
    static inline OrderSystemZone* instance = nullptr;

    OrderSystemZone();
    ~OrderSystemZone() override { instance = nullptr; }
    void Woken() override;

    void OnClick();
    Signal<> onClick;                                   // when the board opens

    bool IsUnderSnow() const { return bool(lockedZoneObj); }
    Routine UnLockAndViewEffect();                      // digs the office out, unless it stands there already
    Routine CreateCourierAndZoneState();

    ParkObject& building;

private:
    void Refresh();

    Ref<Node> lockedZoneObj;
    SceneProgressBubble& canBuild;
    bool isBeingBuilt = false;
};

void ShowOrderSystem(int orderId = -1);                 // the board, with this order chosen
void ShowGuestUpgrade(int orderId);                     // an order is handed over
