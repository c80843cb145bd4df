/*
 * Turns amounts held as doubles into ints, digit counts and the short texts a player reads.
 * GetShowString leans on the rest: the digit count picks the suffix, Cut shortens the number and
 * ValidDigitNum chooses among the results. Unreadable text throws in the constructor, but becomes
 * 0 in ReadJson.
 */
#include "core/BigNumber.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Record.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <stdexcept>

namespace {

const BigNumber ShownInFullBelow = 10000;
// Four small letters, 26 single capitals and 26 double ones.
const int Suffixes = 56;

// "k", "m", "b", "t", "A" to "Z", "AA" to "ZZ": one for each further thousand.
std::string Suffix(int thousands)
{
    if (thousands <= 4)
        return std::string(1, "kmbt"[thousands - 1]);
    // 5 gives A, 30 gives Z, 31 gives AA and 56 gives ZZ.
    int letter = thousands - 5;
    return std::string(letter < 26 ? 1 : 2, char('A' + letter % 26));
}

double Cut(double value, int decimals)
{
    double unit = std::pow(10, decimals);
    return std::trunc(value * unit * (1 + 1e-14)) / unit;   // 1.23 is stored as a hair less, and must stay 1.23
}

}

BigNumber::BigNumber(std::string_view text)
{
    std::optional<double> number = ParseNumber(text);
    if (!number)
        throw std::invalid_argument("not a number: " + std::string(text));
    value = *number;
}

int BigNumber::GetIntValue() const
{
    using Limits = std::numeric_limits<int>;
    if (value > Limits::max()) {
        LogError("Excess int max value, real value=[" + NumberText(value, 15) + "]");
        return Limits::max();
    }
    if (value < Limits::min()) {
        LogError("Excess int min value, real value=[" + NumberText(value, 15) + "]");
        return Limits::min();
    }
    // NaN fails both comparisons above and arrives here; casting it to int would be undefined.
    return std::isnan(value) ? 0 : int(value);
}

int BigNumber::GetNumOfDigit() const
{
    if (value == 0 || std::isnan(value))
        return 0;
    // For 0.5 the logarithm is about -0.3, which is cut to 0 and gives one digit.
    return std::isinf(value) ? std::numeric_limits<double>::max_exponent10 + 1 : int(std::log10(std::abs(value))) + 1;
}

int BigNumber::CompareTo(BigNumber other) const
{
    // The exact test comes first because infinity minus infinity is NaN, which is never below the
    // tolerance.
    if (value == other.value || std::abs(value - other.value) < 1e-8)
        return 0;
    return value > other.value ? 1 : -1;
}

std::string BigNumber::GetShowString(int validDigit) const
{
    if (!std::isfinite(value))
        return NumberText(value);
    if (BigNumber(std::abs(value)) < ShownInFullBelow)
        return DecimalText(std::floor(value), 0);

    // 12345 has 5 digits, so thousands is 1 and 12.345 is shown with k.
    int digits = GetNumOfDigit(), thousands = (digits - 1) / 3;
    if (thousands > Suffixes) {
        LogError(
            "val:" + NumberText(value, 15) + ", numOfDigit:" + std::to_string(digits) + ", is more than UPPER:172");
        thousands = Suffixes;
    }
    double shown = value / std::pow(1000, thousands);
    if (validDigit <= 0)
        return DecimalText(shown) + Suffix(thousands);

    // With three valid digits, 12.345 becomes 12.3, as that text has exactly three. With one, even
    // the whole part 12 is too long, yet it is kept, since cutting it would change the amount.
    std::string whole = DecimalText(Cut(shown, 0), 0), text = DecimalText(Cut(shown, 2));
    for (int decimals : {1, 0})
        if (std::string shorter = DecimalText(Cut(shown, decimals), decimals); ValidDigitNum(shorter) == validDigit)
            text = shorter;
    return (ValidDigitNum(whole) > validDigit ? whole : text) + Suffix(thousands);
}

std::string BigNumber::ToString() const
{
    return "value:" + NumberText(value, 15);
}

int BigNumber::ValidDigitNum(std::string_view text)
{
    return int(std::ranges::count_if(text, [](char c) { return c >= '0' && c <= '9'; }));
}

BigNumber operator%(BigNumber a, BigNumber b)
{
    return std::fmod(a.value, b.value);
}

void BigNumber::ReadJson(const JsonNode& node)
{
    // Set first, so that any failure below leaves 0.
    value = 0;
    try {
        std::optional<JsonNode> found = node.Find("value");
        if (!found)
            throw std::runtime_error("no value");
        value = found->Number();
    } catch (const std::exception& error) {
        LogError(std::string("Deserialize fail, outer:") + error.what());
    }
}
