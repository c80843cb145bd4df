#include "core/ConfigCells.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Record.h"

std::vector<double> NumbersIn(std::string_view cell)
{
    std::vector<double> numbers;
    for (size_t start = 0; start <= cell.size();) {
        size_t end = std::min(cell.find(',', start), cell.size());
        std::optional<double> number = ParseNumber(cell.substr(start, end - start));
        if (!number)
            return {};
        numbers.push_back(*number);
        start = end + 1;
    }
    return numbers;
}

void UnlockCondition::ReadJson(const JsonNode& node)
{
    std::vector<double> numbers = NumbersIn(node.Text());
    if (numbers == std::vector{-1.0})
        kind = ParkUnlockCondition::Nothing;
    if (numbers.size() != 2)
        return;
    kind = ParkUnlockCondition(int(numbers[0]));
    value = numbers[1];
}

const BigNumber* ConditionValue(const std::vector<UnlockCondition>& conditions, ParkUnlockCondition kind)
{
    for (const UnlockCondition& condition : conditions)
        if (condition.kind == kind)
            return &condition.value;
    return nullptr;
}

void PropertyValue::ReadJson(const JsonNode& node)
{
    if (std::optional<JsonNode> member = node.Find("id")) {
        member->Get(id);
        node("value1", value);
        return;
    }
    std::vector<double> numbers = NumbersIn(node.Text());
    if (numbers.size() != 2)
        return;                                         // "-1": the device has no properties
    id = PropertyIdEnum(int(numbers[0]));
    value = numbers[1];
}

const double* ValueOf(const std::vector<PropertyValue>& properties, PropertyIdEnum id)
{
    for (const PropertyValue& property : properties)
        if (property.id == id)
            return &property.value;
    return nullptr;
}

void MaterialCount::ReadJson(const JsonNode& node)
{
    std::string text = node.Text();
    for (size_t start = 0; start <= text.size();) {
        size_t end = std::min(text.find('+', start), text.size());
        std::string part = text.substr(start, end - start);
        if (part == "PIT")
            perPit++;
        else if (std::optional<int64_t> number = ParseInteger(part))
            fixed += int(*number);
        else
            LogError("格式错误");
        start = end + 1;
    }
}
