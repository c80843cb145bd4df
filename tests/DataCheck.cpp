/*
 * Reads the shipped tables and holds them against four lists of rules. Each rule collects its
 * faults, which are then reported together under its sentence.
 */
#include "DataCheck.h"

#include "core/BuildingConfigMgr.h"
#include "core/LocalizationMgr.h"
#include "core/MainConfigMgr.h"
#include "walkers/ParkMap.h"

#include <gtest/gtest.h>

void ReadGameData()
{
    MainConfigMgr::Init("assets/config");
    LocalizationMgr::instance->Init("assets/language.json");
    ParkMap::SetFolder("assets/park");
}

std::vector<const BuildingUpgradeConfig*> Levels(PropertyIdEnum id)
{
    std::vector<const BuildingUpgradeConfig*> levels;
    // A property without levels has 0 as its highest and gives an empty list.
    for (int level = 1; level <= BuildingConfigMgr::instance->GetPropertyMaxLevel(id); level++)
        levels.push_back(BuildingConfigMgr::instance->GetBuildingUpgradeConfig(id, level));
    return levels;
}

namespace {

TEST(GameData, KeepsItsPromises)
{
    ReadGameData();
    for (auto* rules : {&TableRules, &ParkRules, &GuestRules, &FeatureRules}) {
        for (const Rule& rule : *rules) {
            // Fresh for each rule, so faults are not blamed on the next one.
            Faults faults;
            rule.check(faults);
            std::string text;
            for (const std::string& fault : faults.list)
                text += "\n    " + fault;
            EXPECT_TRUE(faults.list.empty()) << rule.sentence << ":" << text;
        }
    }
}

}
