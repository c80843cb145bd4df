#pragma once

#include "core/PageHold.h"
#include "core/ParkIds.h"
#include "engine/Button.h"
#include "engine/Clock.h"
#include "engine/Routine.h"
#include "kit/Lift.h"

#include <optional>
#include <vector>

class Delivery;

// The camera goes to a building, and what can be upgraded about it springs out of it as a ring of buttons. What was
// bought is shown, and the ring comes back as long as the player can pay for more. A tap beside it closes it.
void FocusOnUpdateBuilding(parkObjIdEnum building, PropertyIdEnum bought = PropertyIdEnum::None);

void BuyProperty(parkObjIdEnum building, PropertyIdEnum property);      // then the windows close, and the park shows it

class QuickUpdateCanvas final : public Component
{
public:
    static inline QuickUpdateCanvas* instance = nullptr;            // the open one

    QuickUpdateCanvas(parkObjIdEnum building, PropertyIdEnum bought) : building(building), bought(bought) { instance = this; }
    ~QuickUpdateCanvas() override { instance = nullptr; }

    void Woken() override;
    void Tick(float seconds) override;

    Button* GetItem(PropertyIdEnum property) const;     // none at its highest level

private:
    Routine ShowBought(Delivery shields);
    std::vector<PropertyIdEnum> GetOffers() const;
    Routine ShowRing();
    void AddProperty(PropertyIdEnum property, Vec2 place);
    void Buy(PropertyIdEnum property);
    void LeaveLater();                                  // unless the player taps or buys
    void Leave();

    const parkObjIdEnum building;
    PropertyIdEnum bought;
    PageHold hold;
    DelayedCall leaving;
    std::vector<Lift> lifted;                           // holds the building above the veil
    Node *veil = nullptr, *ring = nullptr;
    bool isAnswered = false;
    std::optional<double> cameAt;                       // when the ring had come out; none until then
};
