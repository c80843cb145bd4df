/*
 * Keeps the shop's offers and settings as plain rows, read by Init and handed out read-only. The
 * Members of a row type pair its fields with keys for whatever visitor is passed in. Getters give
 * references and pointers into the manager's vectors, so they find nothing before Init, and
 * pointers taken earlier are invalid once it runs again.
 */
#pragma once

#include "core/ConfigTable.h"
#include "engine/Enum.h"

NAMED_ENUM(ShopVipItemIdEnum,
    None, PrivilegeNoAd, PrivilegeDoubleCoinValue, PrivilegeDoubleOrderValue, PrivilegeDoubleMaterialSpeed,
    PrivilegeAutoHandlerBadBehaviour, GetCoinDirectly, GetDiamondDirectly, GetCoinEveryDay, GetDiamondEveryDay)

// What the shop offers. Prices are diamonds.

struct ShopDiamondConfig
{
    int level = 0;
    float num = 0;
    float adDiamondNum = 0;                             // for an advert
    float price = 0;                                    // 0 is the gift of the day
    int adTimes = 0;                                    // adverts a day
    std::string img;

    // The strings are the keys of the data, separate from the C++ names: a field can be renamed
    // here freely, a key only together with the data.
    void Members(auto& record)
    {
        record("level", level);
        record("num", num);
        record("adDiamondNum", adDiamondNum);
        record("price", price);
        record("adTimes", adTimes);
        record("img", img);
    }
};

struct ShopPackConfig
{
    int level = 0;
    int num = 0;
    float price = 0;
    int everyDayTime = 0;                               // sold out after this many
    std::string img;

    void Members(auto& record)
    {
        record("level", level);
        record("num", num);
        record("price", price);
        record("everyDayTime", everyDayTime);
        record("img", img);
    }
};

// Inherits Members unchanged. Being a type of its own keeps coin rows from being passed where card
// rows are wanted.
struct ShopCoinConfig : ShopPackConfig {};              // num: minutes of income

struct ShopNoAdCardConfig : ShopPackConfig
{
    float discountTag = 0;

    // Hides the base's Members, which is a template and so cannot be virtual. A visitor must be
    // given the derived type, or discountTag is left out.
    void Members(auto& record)
    {
        ShopPackConfig::Members(record);
        record("discountTag", discountTag);
    }
};

struct ShopVipConfig
{
    ShopVipItemIdEnum id = {};
    std::string name;
    std::string img;
    float value = 0;

    void Members(auto& record)
    {
        record("id", id);
        record("name", name);
        record("img", img);
        record("value", value);
    }
};

struct ShopKeyValuePairConfig
{
    std::string key;
    float value = 0;

    void Members(auto& record)
    {
        record("key", key);
        record("value", value);
    }
};

class ShopConfigMgr : public Singleton<ShopConfigMgr>
{
public:
    void Init();

    const std::vector<ShopDiamondConfig>& GetAllShopDiamondConfigs() const { return diamonds; }
    // Null when no row has this level; if several have it, the first one counts.
    const ShopDiamondConfig* GetShopDiamondConfigByLevel(int level) const
    {
        return First(diamonds, &ShopDiamondConfig::level, level);
    }
    const std::vector<ShopCoinConfig>& GetShopCoinConfigs() const { return coins; }
    const std::vector<ShopNoAdCardConfig>& GetAllShopNoAdCardConfigs() const { return cards; }
    const std::vector<ShopVipConfig>& GetShopVipConfigs() const { return vip; }
    const ShopVipConfig* GetShopVipConfigById(ShopVipItemIdEnum id) const { return First(vip, &ShopVipConfig::id, id); }

    // -1 when the table does not have them
    float GetShopUnlockExp() const { return GetValue("Shop_Unlock_Exp"); }
    float GetResortManagerProfit() const { return GetValue("ResortManager_Profit"); }
    float GetAdDiamondCd() const { return GetValue("AdDiamond_Cd"); }

private:
    // The result has to be compared with -1 before anything is calculated from it.
    float GetValue(const std::string& key) const;

    std::vector<ShopDiamondConfig> diamonds;
    std::vector<ShopCoinConfig> coins;
    std::vector<ShopNoAdCardConfig> cards;
    std::vector<ShopVipConfig> vip;
    std::vector<ShopKeyValuePairConfig> values;
};
