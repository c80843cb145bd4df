/*
 * Defines the rows of four building tables and the manager that keeps them. The tables are joined
 * by ids, not pointers: a building lists its properties, and a property with a level leads to an
 * upgrade row. Upgrade rows carry no building, so buildings that share a property id share its
 * levels too. Phases hang on the building id instead.
 */
#pragma once

#include "core/ConfigCells.h"
#include "core/ConfigTable.h"
#include "core/ItemData.h"

// The buildings, the levels of their properties, and their looks.

struct BuildingConfig
{
    parkObjIdEnum buildingId = {};
    std::string name;
    std::vector<UnlockCondition> unlockCondition;
    std::vector<PropertyValue> baseProperty;
    std::vector<PropertyIdEnum> displayProperty;
    std::vector<PropertyIdEnum> canUpgradeProperty;
    std::string desc;
    std::string img;
    int expectExp = 0;                                  // experience at which a park is expected to have it

    // True for a single "-1" cell. An empty list does not count as unlocked, and neither does a
    // cell that could not be read, since its kind stays Damaged.
    bool IsDefaultUnlock() const
    {
        return unlockCondition.size() == 1 && unlockCondition[0].kind == ParkUnlockCondition::Nothing;
    }
    double GetBasePropertyValue(PropertyIdEnum propertyId) const;

    // The strings are the keys of the JSON row. A field can be renamed freely, but its string has
    // to go on matching the table.
    void Members(auto& record)
    {
        record("buildingId", buildingId);
        record("name", name);
        record("unlockCondition", unlockCondition);
        record("baseProperty", baseProperty);
        record("displayProperty", displayProperty);
        record("canUpgradeProperty", canUpgradeProperty);
        record("desc", desc);
        record("img", img);
        record("expectExp", expectExp);
    }
};

// A level of a property: what reaching it costs, needs and gives
struct BuildingUpgradeConfig
{
    int id = 0;
    // Together with level this is the key of the look-up; id takes no part in it.
    PropertyIdEnum type = {};
    std::string name;
    int level = 0;
    std::vector<BigNumItemData> spend;                  // coins first
    std::string upgradeDesc;
    std::string upgradeDescValue;
    int getExp = 0;
    std::string icon;
    int needExp = 0;
    double value1 = 0;                                  // added to the building's base value
    int tipsGuestWordConfigId = 0;
    int expectExp = 0;

    // Relies on the order of spend, so a row that lists another item first would pass that off as
    // the coin price. The pointer leads into this row; nullptr means that nothing is to be paid.
    const BigNumItemData* GetUnlockCoinItemData() const { return spend.empty() ? nullptr : &spend[0]; }

    void Members(auto& record)
    {
        record("id", id);
        record("type", type);
        record("name", name);
        record("level", level);
        record("spend", spend);
        record("upgradeDesc", upgradeDesc);
        record("upgradeDescValue", upgradeDescValue);
        record("getExp", getExp);
        record("icon", icon);
        record("needExp", needExp);
        record("value1", value1);
        record("tipsGuestWordConfigId", tipsGuestWordConfigId);
        record("expectExp", expectExp);
    }
};

// One row for each property is enough, because the look-up takes the first with a matching id.
struct BuildingUpgradeDescConfig
{
    PropertyIdEnum id = {};
    std::string desc;
    std::string valueDesc;
    std::string quickUpgradeDesc;

    void Members(auto& record)
    {
        record("id", id);
        record("desc", desc);
        record("valueDesc", valueDesc);
        record("quickUpradeDesc", quickUpgradeDesc);    // the table spells it like this
    }
};

struct BuildingPhaseConfig
{
    parkObjIdEnum buildingId = {};
    int phase = 0;
    int needStar = 0;
    std::vector<std::string> img;

    void Members(auto& record)
    {
        record("buildingId", buildingId);
        record("phase", phase);
        record("needStar", needStar);
        record("img", img);
    }
};

// Owns all rows and hands out const access to them, so callers keep pointers or references instead
// of copies.
class BuildingConfigMgr : public Singleton<BuildingConfigMgr>
{
public:
    void Init();

    const std::vector<BuildingConfig>& GetBuildingConfigs() const { return buildings; }
    // Logs a message and returns nullptr for an unknown id.
    const BuildingConfig* GetBuildingConfig(parkObjIdEnum id) const;

    // Needs an exact level. Asking for the one after the highest logs an error and returns
    // nullptr, so compare with GetPropertyMaxLevel before looking ahead.
    const BuildingUpgradeConfig* GetBuildingUpgradeConfig(PropertyIdEnum id, int level) const;
    int GetPropertyMaxLevel(PropertyIdEnum propertyId) const;           // the number of its rows
    // Returns nullptr without logging when the property has no description.
    const BuildingUpgradeDescConfig* GetBuildingUpgradeDescConfig(PropertyIdEnum propertyId) const;

    // Beyond the last phase, the row of the last phase is returned.
    const BuildingPhaseConfig* GetBuildingPhaseConfig(parkObjIdEnum buildingId, int phase) const;

private:
    std::vector<BuildingConfig> buildings;
    std::vector<BuildingUpgradeConfig> upgrades;
    std::vector<BuildingUpgradeDescConfig> descriptions;
    // The order of the table matters here: the rows of a building must ascend by phase, as the
    // fallback takes the last one for the highest.
    std::vector<BuildingPhaseConfig> phases;
};
