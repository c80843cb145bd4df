/*
 * Fills the shop's five tables from their named configs and looks up single settings by key.
 */
#include "core/ShopConfigMgr.h"

void ShopConfigMgr::Init()
{
    diamonds = ReadTable<ShopDiamondConfig>("shop_diamond_config");
    coins = ReadTable<ShopCoinConfig>("shop_coin_config");
    values = ReadTable<ShopKeyValuePairConfig>("shop_key_value_pair_config");
    vip = ReadTable<ShopVipConfig>("shop_vip_config");
    cards = ReadTable<ShopNoAdCardConfig>("shop_no_ad_card_config");
}

float ShopConfigMgr::GetValue(const std::string& key) const
{
    const ShopKeyValuePairConfig* found = First(values, &ShopKeyValuePairConfig::key, key);
    // A missing key gives -1, so a stored -1 cannot be told from it.
    return found ? found->value : -1;
}
