/*
 * Reads the sculptures and their levels into two tables and finds rows in them. The fixed facts of
 * a sculpture are in one row, while what changes with its level is in the level rows, joined to it
 * by id. Init has to fill the tables before a lookup can find anything.
 */
#pragma once

#include "core/ConfigTable.h"
#include "core/ItemData.h"

struct SnowSculptureConfig
{
    int id = 0;
    std::string name;
    int star = 0;
    std::string img;
    std::string imgInScene;
    std::vector<BigNumItemData> getItemsAfterResolve;   // what a surplus one turns into

    void Members(auto& record)
    {
        record("id", id);
        record("name", name);
        record("star", star);
        record("img", img);
        record("imgInScene", imgInScene);
        record("getItemsAfterResolve", getItemsAfterResolve);
    }
};

// Rows of one sculpture share the id and differ in level, so only the two together name a row.
struct SnowSculptureLevelConfig
{
    int id = 0;
    int level = 0;
    int upToNextLevelNeedExp = 0;
    float profit = 0;

    void Members(auto& record)
    {
        record("id", id);
        record("level", level);
        record("upToNextLevelNeedExp", upToNextLevelNeedExp);
        record("profit", profit);
    }
};

class SnowSculptureConfigMgr : public Singleton<SnowSculptureConfigMgr>
{
public:
    void Init()
    {
        sculptures = ReadTable<SnowSculptureConfig>("snow_sculpture_config");
        levels = ReadTable<SnowSculptureLevelConfig>("snow_sculpture_level_config");
    }

    const std::vector<SnowSculptureConfig>& GetAllSnowSculptureConfigs() const { return sculptures; }
    const SnowSculptureConfig* GetSnowSculptureConfigById(int id) const
    {
        return First(sculptures, &SnowSculptureConfig::id, id);
    }
    // Null when the pair is missing, as for a level beyond the last in the table.
    const SnowSculptureLevelConfig* GetSnowSculptureLevelConfigByIdAndLevel(int id, int level) const
    {
        return First(levels, &SnowSculptureLevelConfig::id, id, &SnowSculptureLevelConfig::level, level);
    }

private:
    std::vector<SnowSculptureConfig> sculptures;
    std::vector<SnowSculptureLevelConfig> levels;
};
