/*
 * Converts with from_chars and to_chars, which ignore the locale; parsing trims the text and then
 * insists that all of it was used. PlainNumbers covers other code by switching the calling thread
 * to the C locale for as long as it exists.
 */
#include "engine/Numbers.h"

#include <charconv>
#include <cmath>

namespace {

std::string_view Trimmed(std::string_view text)
{
    const char* const Blanks = " \t\r\n";
    size_t first = text.find_first_not_of(Blanks);
    if (first == text.npos)
        return {};
    text = text.substr(first, text.find_last_not_of(Blanks) - first + 1);
    // from_chars takes no leading plus, so one is dropped here, but not from "+-5", which must
    // stay invalid.
    if (text.size() > 1 && text[0] == '+' && text[1] != '-')
        text.remove_prefix(1);
    return text;
}

template <class T>
std::optional<T> Parse(std::string_view text)
{
    text = Trimmed(text);
    T value{};
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    if (error != std::errc() || end != text.data() + text.size())
        return std::nullopt;
    return value;
}

template <class... A>
std::string Printed(A... how)
{
    char buffer[400];                                   // the longest double has 309 digits before the point
    return {buffer, std::to_chars(buffer, buffer + sizeof buffer, how...).ptr};
}

template <class T>
std::string Exact(T value)
{
    if (value != 0 && (std::abs(value) >= T(1e15) || std::abs(value) < T(1e-5)))
        return Printed(value, std::chars_format::scientific);
    std::string text = Printed(value, std::chars_format::fixed);
    return text.find('.') == text.npos ? text + ".0" : text;
}

}

std::optional<double> ParseNumber(std::string_view text)
{
    std::optional<double> value = Parse<double>(text);
    // from_chars also accepts "inf" and "nan".
    return value && std::isfinite(*value) ? value : std::nullopt;
}

std::optional<int64_t> ParseInteger(std::string_view text)
{
    return Parse<int64_t>(text);
}

std::string NumberText(double value, int digits)
{
    std::string text = Printed(value, std::chars_format::general, digits);
    if (size_t e = text.find('e'); e != text.npos)
        text[e] = 'E';
    return text == "-0" ? "0" : text;
}

std::string DecimalText(double value, int decimals)
{
    // 10.045 is stored as a hair less, but must still become 10.05.
    double unit = std::pow(10, decimals), units = value * unit;
    // The nudge lifts 1004.4999999999999 to just over 1004.5, which rounds to 1005. Below 1e13
    // units it stays under a tenth of a unit; larger values are printed as they are.
    if (std::abs(units) < 1e13)
        value = std::round(units * (1 + 1e-14)) / unit;
    std::string text = Printed(value, std::chars_format::fixed, decimals);
    // Without a point the zeros belong to the number: 100 must not become 1.
    if (text.find('.') != text.npos)
        text.erase(text.find_last_not_of('0') + 1);
    if (text.ends_with('.'))
        text.pop_back();
    return text == "-0" ? "0" : text;
}

std::string ExactText(double value)
{
    return Exact(value);
}

std::string ExactText(float value)
{
    return Exact(value);
}

PlainNumbers::PlainNumbers()
{
    static const locale_t plain = newlocale(LC_ALL_MASK, "C", nullptr);
    before = uselocale(plain);
}

PlainNumbers::~PlainNumbers()
{
    // Objects that overlap must end in reverse order and on the thread that made them, since each
    // puts back what it found.
    uselocale(before);
}
