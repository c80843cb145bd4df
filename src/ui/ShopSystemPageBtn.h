#pragma once

#include "engine/Button.h"
#include "engine/Enum.h"
#include "engine/Signal.h"

// The areas of the shop; None is its top.
NAMED_ENUM(AreaType, Vip, Manager, WipeOffAd, CurrencyDiamond, CurrencyGold, VipEveryday, None);

// The shop and the VIP offer on the main page. Both, and the plus buttons of the top bar, are there once the shop is
// unlocked.
class ShopSystemPageBtn final : public Component
{
public:
    static inline ShopSystemPageBtn* instance = nullptr;

    explicit ShopSystemPageBtn(Node& area);
    ~ShopSystemPageBtn() override { instance = nullptr; }

    void TryUnLock();                                   // checks this in the next frame

    // Opens the shop at an area, or scrolls the open one there.
    void SetOrOpenStopWindowPos(AreaType type);
    AreaType wantedArea = AreaType::None;               // where the shop begins when it opens
    Signal<AreaType> areaWanted;                        // for a shop that is already open

    void OpenVipWindow();

private:
    void SetEffectByIsVip();                            // the VIP button shines until the player is one

    Button &shop, &vip;
    Node& shine;
};
