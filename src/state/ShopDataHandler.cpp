#include "state/ShopDataHandler.h"

#include "core/ShopConfigMgr.h"

float ShopDataHandler::GetVipTimes(ShopVipItemIdEnum privilege) const
{
    const ShopVipConfig* row = ShopConfigMgr::instance->GetShopVipConfigById(privilege);
    return !IsVipPrivilege() ? 1 : row ? row->value : 2;
}

float ShopDataHandler::GetManagerProfitTimes() const
{
    float times = ShopConfigMgr::instance->GetResortManagerProfit();
    return !IsResortManager() ? 1 : times > 0 ? times : 2;
}
