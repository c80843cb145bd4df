#pragma once

#include <sstream>
#include <string>
#include <vector>

enum class PropertyIdEnum : int;
struct BuildingUpgradeConfig;

// Collects what is wrong with the shipped tables. Each `Rule` is a sentence that must hold, and the function that checks it.
class Faults
{
public:
    // Used as `must(row.level > 0, "zone_config ", row.id, ": no level");`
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

// Reads the game's tables and texts, once.
void ReadGameData();

std::vector<const BuildingUpgradeConfig*> Levels(PropertyIdEnum id);
