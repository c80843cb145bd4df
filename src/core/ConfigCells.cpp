/*
 * Parses the short texts in table cells into conditions, property values and material counts.
 * NumbersIn splits at commas for the first two, and its callers check how many numbers came back,
 * because a damaged cell yields none. MaterialCount splits at plus signs itself and adds up the
 * parts.
 */
#include "core/ConfigCells.h"

#include "core/ConfigTable.h"
#include "engine/Log.h"
#include "engine/Numbers.h"

std::vector<double> NumbersIn(std::string_view cell)
{
    std::vector<double> numbers;
    // In "1001,30" the parts start at 0 and 5. The capped end of the last part is 7, which moves
    // start to 8, past the size, and ends the loop.
    for (size_t start = 0; start <= cell.size();) {
        size_t end = std::min(cell.find(',', start), cell.size());
        std::optional<double> number = ParseNumber(cell.substr(start, end - start));
        // One bad part discards the whole cell, so that later numbers can't slip into the wrong
        // position.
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
    // "-1" is a single number, so the size check below then returns and value keeps its default.
    if (numbers == std::vector{-1.0})
        kind = ParkUnlockCondition::Nothing;
    if (numbers.size() != 2)
        return;
    kind = ParkUnlockCondition(int(numbers[0]));
    value = numbers[1];
}

const BigNumber* ConditionValue(const std::vector<UnlockCondition>& conditions, ParkUnlockCondition kind)
{
    const UnlockCondition* found = First(conditions, &UnlockCondition::kind, kind);
    return found ? &found->value : nullptr;
}

void PropertyValue::ReadJson(const JsonNode& node)
{
    // Only the object form has an id member; plain text falls through to the comma form.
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
    const PropertyValue* found = First(properties, &PropertyValue::id, id);
    return found ? &found->value : nullptr;
}

void MaterialCount::ReadJson(const JsonNode& node)
{
    std::string text = node.Text();
    for (size_t start = 0; start <= text.size();) {
        size_t end = std::min(text.find('+', start), text.size());
        std::string part = text.substr(start, end - start);
        // Parts add up: "PIT+2" sets perPit to 1 and fixed to 2, so three pits ask for 5. A part
        // that is neither is logged and skipped while the others still count. Nothing is reset
        // first, so read into a fresh object.
        if (part == "PIT")
            perPit++;
        else if (std::optional<int64_t> number = ParseInteger(part))
            fixed += int(*number);
        else
            LogError("格式错误");
        start = end + 1;
    }
}
