#pragma once

#include <string>
#include <string_view>

class JsonNode;

// An amount of anything: coins, experience, prices, profits.
//
// Amounts that differ by less than 1e-8 are equal. Saved as {"value":12.0}.
class BigNumber
{
public:
    static const BigNumber ZERO;

    constexpr BigNumber() = default;
    constexpr BigNumber(double value) : value(value) {}
    explicit BigNumber(std::string_view text);          // throws when the text is not a number

    constexpr double GetDoubleValue() const { return value; }
    float GetFloatValue() const { return float(value); }
    int GetIntValue() const;                            // rounded towards zero, and kept within the limits of int
    int GetNumOfDigit() const;                          // of the integer part: one for 0.5, none for 0
    int CompareTo(BigNumber other) const;

    // What the player reads: 9999, 12.35k, 1.5m. With validDigit given, further digits are cut off, not rounded.
    std::string GetShowString(int validDigit = 0) const;

    std::string ToString() const;                       // for the log
    static int ValidDigitNum(std::string_view text);

    friend constexpr BigNumber operator+(BigNumber a, BigNumber b) { return a.value + b.value; }
    friend constexpr BigNumber operator-(BigNumber a, BigNumber b) { return a.value - b.value; }
    friend constexpr BigNumber operator*(BigNumber a, BigNumber b) { return a.value * b.value; }
    friend constexpr BigNumber operator/(BigNumber a, BigNumber b) { return a.value / b.value; }
    friend BigNumber operator%(BigNumber a, BigNumber b);
    BigNumber& operator+=(BigNumber b) { return *this = *this + b; }
    BigNumber& operator-=(BigNumber b) { return *this = *this - b; }
    BigNumber& operator*=(BigNumber b) { return *this = *this * b; }

    friend bool operator==(BigNumber a, BigNumber b) { return a.CompareTo(b) == 0; }
    friend bool operator<(BigNumber a, BigNumber b) { return a.CompareTo(b) < 0; }
    friend bool operator>(BigNumber a, BigNumber b) { return a.CompareTo(b) > 0; }
    friend bool operator<=(BigNumber a, BigNumber b) { return a.CompareTo(b) <= 0; }
    friend bool operator>=(BigNumber a, BigNumber b) { return a.CompareTo(b) >= 0; }

    void Members(auto& record) { record("value", value); }
    void ReadJson(const JsonNode& node);                // an unreadable amount is 0: the rest of the file must not be lost

private:
    double value = 0;
};

inline constexpr BigNumber BigNumber::ZERO;
