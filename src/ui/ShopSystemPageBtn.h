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

    void TryUnLock();                                   // looks again, a moment later

    // Opens the shop at an area, or scrolls the open one there.
    void SetOrOpenStopWindowPos(AreaType type);
    AreaType wantedArea = AreaType::None;               // where a shop that opens begins
    Signal<AreaType> areaWanted;                        // for one that is open

    void OpenVipWindow();

private:
    void SetEffectByIsVip();                            // the entrance shines until the player is a VIP

    Button &shop, &vip;
    Node& shine;
};
