#pragma once

#include <cstdint>
#include <locale.h>
#include <optional>
#include <string>
#include <string_view>

// Numbers from and to text, the same in every locale.

// The whole text must be a number ("12", "-0.5", "1E+20"); blanks around it do not matter.
std::optional<double> ParseNumber(std::string_view text);
std::optional<int64_t> ParseInteger(std::string_view text);

// At most `digits` significant digits, without trailing zeros: 2.5, 12, 1.5E+20. Seven suit a player, 15 a file.
std::string NumberText(double value, int digits = 7);

// Rounded to at most `decimals` decimals, without trailing zeros: 12.35, 1.5, 12.
std::string DecimalText(double value, int decimals = 2);

// The shortest text that reads back as the same number; whole numbers keep a decimal: 12.35, 12.0, 1.5e+20.
std::string ExactText(double value);
std::string ExactText(float value);

// While one exists, other libraries also read numbers with a point. What draws a window's frame may have set the player's
// locale for the whole program.
class PlainNumbers
{
public:
    PlainNumbers();
    ~PlainNumbers();
    PlainNumbers(const PlainNumbers&) = delete;

private:
    locale_t before;
};
