#pragma once

#include "engine/Component.h"
#include "engine/Routine.h"
#include "state/GameGuestGiveTipsUnlockData.h"

#include <optional>

// Every few minutes a guest comes with a wish: the cheapest thing that the player can buy just then, among those that
// the guests unlocked so far wish for. The next one is due some minutes after that guest was tapped on, or has gone.
class GuestGiveTipsUnlockMgr final : public Component
{
public:
    static inline GuestGiveTipsUnlockMgr* instance = nullptr;

    GuestGiveTipsUnlockMgr() { instance = this; }
    ~GuestGiveTipsUnlockMgr() override { instance = nullptr; }
    void Woken() override { BringWishes(); }

    using Wish = std::optional<GameGuestGiveTipsUnlockData>;
    Wish TryGetWaitToTipsUnlockDataForGen();            // for the guest that comes now, if one is due

    static Wish GetCanUpgradeDataForGuestTips();

private:
    Routine BringWishes();

    Wish waiting;                                       // to be told by the next guest
};
