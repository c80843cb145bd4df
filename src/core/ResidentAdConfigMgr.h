#pragma once

#include "core/ConfigTable.h"
#include "core/GameConfig.h"

// The park's income under the resident advert: each one watched raises the level and adds time.
struct ResidentAdConfig
{
    int level;
    float profit;                                       // multiplies the income
    float durationMin;
};

class ResidentAdConfigMgr : public Singleton<ResidentAdConfigMgr>
{
public:
    const std::vector<ResidentAdConfig>& GetConfigs() const { return rows; }
    const ResidentAdConfig* GetConfigByLevel(int level) const { return First(rows, &ResidentAdConfig::level, level); }
    int GetMaxLevel() const { return int(rows.size()); }

    int GetDurationByLevel(int level) const             // seconds; 0 for no such level
    {
        const ResidentAdConfig* row = GetConfigByLevel(level);
        return row ? int(row->durationMin * 60) : 0;
    }
    int GetUserFirstResidentDurationMin() const { return GameConfig::firstFreeResidentDurationMin; }
    int GetUserFirstResidentDurationSec() const { return GetUserFirstResidentDurationMin() * 60; }

private:
    const std::vector<ResidentAdConfig> rows = {{1, 2, 10}, {2, 2.5f, 9}, {3, 3, 8}, {4, 3.5f, 7}, {5, 4, 5}};
};
