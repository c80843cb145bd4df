#pragma once

#include "core/ParkIds.h"
#include "engine/Component.h"

class SceneProgressBubble;

// The slopes, the sculptures, food shops and vending machines keep the coins that guests pay there. Once their store is
// a tenth full a bubble shows over them, and a tap on it brings the coins into the player's purse.
class DeviceStoreCoinPropertyHandler final : public Component
{
public:
    static void AddAll();                               // one for each of these places in the park

    DeviceStoreCoinPropertyHandler(SceneProgressBubble& bubble, parkObjIdEnum id);

    void TryShowProgressBubble();
    void OnClick();

private:
    SceneProgressBubble& progressBubble;
    const parkObjIdEnum id;
};
