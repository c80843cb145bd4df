/*
 * Reads the chest rows and finds one by chest and level, with its condition and awards. Init must
 * run before the lookup can find a row.
 */
#pragma once

#include "core/ConfigTable.h"
#include "core/ItemData.h"
#include "engine/Enum.h"

#include <algorithm>

NAMED_ENUM(TreasureChestIdEnum, None, SnowSculptureTreasure)

struct TreasureChestConfig
{
    TreasureChestIdEnum id = {};
    int level = 0;
    int condition = 0;                                  // how many different sculptures open it
    std::vector<BigNumItemData> awards;

    void Members(auto& record)
    {
        record("id", id);
        record("level", level);
        record("condition", condition);
        record("awards", awards);
    }
};

class TreasureChestConfigMgr : public Singleton<TreasureChestConfigMgr>
{
public:
    void Init() { rows = ReadTable<TreasureChestConfig>("treasure_chest_config"); }

    // Null when the chest has no such level, which a caller counting levels upwards meets after
    // the last one.
    const TreasureChestConfig* GetTreasureChestConfigByIdAndLevel(TreasureChestIdEnum chestId, int level) const
    {
        return First(rows, &TreasureChestConfig::id, chestId, &TreasureChestConfig::level, level);
    }

private:
    std::vector<TreasureChestConfig> rows;
};
