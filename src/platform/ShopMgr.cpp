/*
 * Does nothing for an unlocked shop; otherwise waits on the gate and tells the button only once
 * TryUnlockShop succeeds.
 */
#include "platform/ShopMgr.h"

#include "state/ShopDataHandler.h"
#include "ui/ShopSystemPageBtn.h"

void ShopMgr::Woken()
{
    if (ShopDataHandler::instance->IsShopUnlocked())
        return;
    gate.Watch(int(ShopConfigMgr::instance->GetShopUnlockExp()), [](Gate::Opening) {
        if (ShopDataHandler::instance->TryUnlockShop())
            ShopSystemPageBtn::instance->TryUnLock();
    });
}
