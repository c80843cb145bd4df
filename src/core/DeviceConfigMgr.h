#pragma once

#include "core/ConfigCells.h"
#include "core/ConfigTable.h"
#include "core/ItemData.h"

#include <map>

// The devices, a row for each level.

// "36000,6,1": a line of the upgrade window, its number, and its colour
struct DeviceUpgradeLine
{
    int descId = 0;
    float value = 0;
    int textColor = 1;

    void ReadJson(const JsonNode& node);
};

// Such a line, ready to be shown
struct UpdateDeviceDesc
{
    PropertyIdEnum id = {};
    std::string desc;                                   // a text key
    std::string valueDesc;                              // the finished text
    int textColor = 1;
};

struct DeviceConfig
{
    int id = 0;                                         // number of the row
    parkObjIdEnum deviceId = {};
    std::string name;
    int level = 0;
    std::vector<UnlockCondition> unlockCondition;
    std::vector<PropertyValue> baseProperty;
    std::vector<DeviceUpgradeLine> upgradeDesc;
    std::vector<BigNumItemData> upgradeSpend;           // coins first
    int getExp = 0;
    std::string desc;
    std::string img;
    std::vector<std::string> imgInScene;
    int tipsGuestWordConfigId = 0;
    std::string typeName;
    int expectExp = 0;                                  // experience at which a park is expected to have it

    bool IsDefaultUnlock() const { return ConditionValue(unlockCondition, ParkUnlockCondition::Nothing); }
    const double* GetPropertyValue(PropertyIdEnum propertyId) const { return ValueOf(baseProperty, propertyId); }
    std::vector<PropertyIdEnum> GetAllPropertyType() const;
    std::vector<UpdateDeviceDesc> GetUpgradeDesc() const;
    const BigNumItemData* GetUnlockCoinItemData() const { return upgradeSpend.empty() ? nullptr : &upgradeSpend[0]; }
    BigNumber GetUnlockCoin() const { return upgradeSpend.empty() ? BigNumber::ZERO : upgradeSpend[0].num; }
    BigNumber GetUnlockExp() const;                     // 0 without such a condition

    void Members(auto& record)
    {
        record("id", id);
        record("deviceId", deviceId);
        record("name", name);
        record("level", level);
        record("unlockCondition", unlockCondition);
        record("baseProperty", baseProperty);
        record("upgradeDesc", upgradeDesc);
        record("upgradeSpend", upgradeSpend);
        record("getExp", getExp);
        record("desc", desc);
        record("img", img);
        record("imgInScene", imgInScene);
        record("tipsGuestWordConfigId", tipsGuestWordConfigId);
        record("typeName", typeName);
        record("expectExp", expectExp);
    }
};

struct DeviceUpgradeDescConfig
{
    int id = 0;
    std::string desc;
    std::string valueDesc;                              // a key whose text holds {0}
    PropertyIdEnum propertyId = {};

    void Members(auto& record)
    {
        record("id", id);
        record("desc", desc);
        record("valueDesc", valueDesc);
        record("propertyId", propertyId);
    }
};

// The rows of a device are sorted by level. A level is the position of its row, so the highest is the number of rows.
class DeviceConfigMgr : public Singleton<DeviceConfigMgr>
{
public:
    using Group = std::vector<const DeviceConfig*>;

    void Init();

    const std::vector<DeviceConfig>& GetAllDeviceConfigs() const { return rows; }
    const std::map<parkObjIdEnum, Group>& GetAllDeviceMapAfterHandler() const { return groups; }
    const Group& GetDeviceGroupByDeviceId(parkObjIdEnum deviceId) const;       // empty when there is no such device

    int GetDeviceMaxLevel(parkObjIdEnum deviceId) const { return int(GetDeviceGroupByDeviceId(deviceId).size()); }
    const DeviceConfig* GetConfigByDeviceIdAndLevel(parkObjIdEnum deviceId, int level) const;  // above the top level: the top one
    const DeviceConfig* GetFirstLevelConfigById(parkObjIdEnum deviceId) const
    {
        return GetConfigByDeviceIdAndLevel(deviceId, 1);
    }
    const DeviceUpgradeDescConfig* GetDescUpgradeDescConfigById(int id) const;

private:
    std::vector<DeviceConfig> rows;
    std::map<parkObjIdEnum, Group> groups;
    std::vector<DeviceUpgradeDescConfig> descriptions;
};
