#include "state/ShopDataHandler.h"

#include "core/ShopConfigMgr.h"

float ShopDataHandler::GetVipProfitTimes() const
{
    const ShopVipConfig* row =
        ShopConfigMgr::instance->GetShopVipConfigById(ShopVipItemIdEnum::PrivilegeDoubleCoinValue);
    return !IsVipPrivilege() ? 1 : row ? row->value : 2;
}

float ShopDataHandler::GetManagerProfitTimes() const
{
    float times = ShopConfigMgr::instance->GetResortManagerProfit();
    return !IsResortManager() ? 1 : times > 0 ? times : 2;
}
