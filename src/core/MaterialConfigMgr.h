/*
 * Describes materials, pits and zones as table rows and gives access to them by id or by zone. The
 * three lists are tied together only by zoneId, which materials and pits carry and which matches
 * the id of a zone. Lookups hand out pointers into the manager's own vectors, so callers own
 * nothing and must not keep a row across another Init.
 */
#pragma once

#include "core/ConfigTable.h"
#include "core/ItemData.h"
#include "engine/Enum.h"

NAMED_ENUM(MaterialZoneIdEnum, None = -1, GlacierForest = 1, PolarIceFishing, SnowMountainMine)

// Materials, the pits that yield them, and the zones around these.

struct MaterialConfig
{
    int itemId = 0;
    // The default is 0, which is neither None, at -1, nor a zone, as these run from 1 to 3.
    MaterialZoneIdEnum zoneId = {};
    // An item with its amount; the cost getters return only the amount.
    BigNumItemData unlockNeedExp;
    int productSec = 0;                                 // to gather one
    std::string img;

    void Members(auto& record)
    {
        record("itemId", itemId);
        record("zoneId", zoneId);
        record("unlockNeedExp", unlockNeedExp);
        record("productSec", productSec);
        record("img", img);
    }
};

struct MaterialPitConfig
{
    // A numbering of its own, apart from the itemId of materials.
    int id = 0;
    MaterialZoneIdEnum zoneId = {};
    BigNumItemData unlockNeedExp;
    // A pit has a price in coins besides the exp, while materials and zones have the exp alone.
    BigNumItemData unlockNeedCoin;
    std::vector<std::string> img;

    void Members(auto& record)
    {
        record("id", id);
        record("zoneId", zoneId);
        record("unlockNeedExp", unlockNeedExp);
        record("unlockNeedCoin", unlockNeedCoin);
        record("img", img);
    }
};

struct MaterialZoneConfig
{
    MaterialZoneIdEnum id = {};
    std::string name;
    BigNumItemData unlockNeedExp;

    void Members(auto& record)
    {
        record("id", id);
        record("name", name);
        record("unlockNeedExp", unlockNeedExp);
    }
};

class MaterialConfigMgr : public Singleton<MaterialConfigMgr>
{
public:
    void Init();

    const std::vector<MaterialConfig>& GetAllMaterialConfigs() const { return materials; }
    // Null when no material has this id, so check before use; the cost getters below do so and
    // return 0 instead.
    const MaterialConfig* GetMaterialConfigsById(int id) const { return First(materials, &MaterialConfig::itemId, id); }
    std::vector<const MaterialConfig*> GetMaterialConfigsByZone(MaterialZoneIdEnum zoneId) const
    {
        return All(materials, &MaterialConfig::zoneId, zoneId);
    }

    const std::vector<MaterialPitConfig>& GetAllMaterialPitConfigs() const { return pits; }
    const MaterialPitConfig* GetMaterialPitConfigById(int pitId) const
    {
        return First(pits, &MaterialPitConfig::id, pitId);
    }
    std::vector<const MaterialPitConfig*> GetMaterialPitConfigsByZone(MaterialZoneIdEnum zoneId) const
    {
        return All(pits, &MaterialPitConfig::zoneId, zoneId);
    }

    const std::vector<MaterialZoneConfig>& GetAllMaterialZoneConfigs() const { return zones; }
    const MaterialZoneConfig* GetMaterialZoneConfigById(MaterialZoneIdEnum zoneId) const
    {
        return First(zones, &MaterialZoneConfig::id, zoneId);
    }

    // 0 when there is no such row
    BigNumber GetUnlockMaterialNeedExp(int id) const;
    BigNumber GetUnlockMaterialPitNeedExp(int id) const;
    BigNumber GetUnlockMaterialPitNeedCoin(int id) const;
    BigNumber GetUnlockMaterialZoneNeedExp(MaterialZoneIdEnum id) const;

private:
    std::vector<MaterialConfig> materials;
    std::vector<MaterialPitConfig> pits;
    std::vector<MaterialZoneConfig> zones;
};
