#pragma once

#include <sstream>
#include <string>
#include <vector>

enum class PropertyIdEnum : int;
struct BuildingUpgradeConfig;

// What the tables promise each other, checked over the shipped data. A rule is one row: what holds, and what checks it.
class Faults
{
public:
    // Faults must(...): must(row.level > 0, "zone_config ", row.id, ": no level");
    void operator()(bool holds, const auto&... where)
    {
        if (holds)
            return;
        std::ostringstream text;
        (text << ... << where);
        list.push_back(text.str());
    }

    std::vector<std::string> list;
};

struct Rule
{
    const char* sentence;
    void (*check)(Faults& must);
};

extern const std::vector<Rule> TableRules, ParkRules, GuestRules, FeatureRules;

// The tables and texts of the game, read once.
void ReadGameData();

std::vector<const BuildingUpgradeConfig*> Levels(PropertyIdEnum id);
