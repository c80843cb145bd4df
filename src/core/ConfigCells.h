#pragma once

#include "core/BigNumber.h"
#include "core/ParkIds.h"

#include <string_view>
#include <vector>

class JsonNode;

// Table cells with a small language of their own. They are parsed once, when their table is read.

// The numbers in "1001,30"; empty when a part is not a number.
std::vector<double> NumbersIn(std::string_view cell);

// "1000,10001" needs a zone, "1001,30" experience, "-1" nothing. Conditions on buildings and devices are never met.
NAMED_ENUM(ParkUnlockCondition, Nothing = -1, Damaged = 0, ZoneUnlock = 1000, ExpNum = 1001, RequirementBuilding = 1002,
    RequirementDevice = 1003)

struct UnlockCondition
{
    ParkUnlockCondition kind = ParkUnlockCondition::Damaged;
    BigNumber value;

    void ReadJson(const JsonNode& node);
};

// The value that the first condition of this kind asks for; none without such a condition.
const BigNumber* ConditionValue(const std::vector<UnlockCondition>& conditions, ParkUnlockCondition kind);

// A property and its value: "36000,6" for devices, {"id": 27000, "value1": "10"} for buildings
struct PropertyValue
{
    PropertyIdEnum id = PropertyIdEnum::None;
    double value = 0;

    void ReadJson(const JsonNode& node);
};

const double* ValueOf(const std::vector<PropertyValue>& properties, PropertyIdEnum id);

// How many of a material an order asks for: "PIT+2" grows with the pits that are open.
struct MaterialCount
{
    int fixed = 0, perPit = 0;

    int For(int pitNum) const { return fixed + perPit * pitNum; }
    void ReadJson(const JsonNode& node);
};
