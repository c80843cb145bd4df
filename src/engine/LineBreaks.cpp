#include "engine/LineBreaks.h"

#include "engine/Font.h"

#include <algorithm>
#include <string_view>

namespace {

constexpr float AnyWidth = 1e9f;

bool IsClosing(char32_t c)                              // may not begin a line
{
    return std::u32string_view(U"，。！？、：；）」』”’…,.!?:;)").find(c) != std::u32string_view::npos;
}

bool IsOpening(char32_t c)                              // may not end one
{
    return std::u32string_view(U"（「『“‘(").find(c) != std::u32string_view::npos;
}

// Chinese quotes and stops leave half of their square empty: two of them share it.
bool SharesSquare(char32_t sign, char32_t next)
{
    bool isQuote = std::u32string_view(U"）」』”’").find(sign) != std::u32string_view::npos;
    return sign != U'…' && next != U'…' && IsClosing(sign) && (IsOpening(next) || (isQuote && IsClosing(next)));
}

bool MayBreakBefore(const std::vector<TextSign>& signs, size_t i)
{
    const TextSign &before = signs[i - 1], &sign = signs[i];
    return before.letter == U' '
        || ((sign.chinese || before.chinese) && !IsClosing(sign.letter) && !IsOpening(before.letter) && sign.letter != U' ');
}

// How many lines end where the sentence takes a breath, and more than a number or a short word follows
size_t CountPauses(const std::vector<TextSign>& signs, const std::vector<TextLine>& lines)
{
    size_t pauses = 0;
    for (size_t i = 0; i + 1 < lines.size(); i++)
        pauses += lines[i].count > 0 && IsClosing(signs[lines[i].first + lines[i].count - 1].letter)
            && lines[i + 1].width > lines[i].width / 4;
    return pauses;
}

}

float StepAfter(const std::vector<TextSign>& signs, size_t i, float scale, size_t end)
{
    const TextSign& sign = signs[i];
    bool pair = i + 1 < end && signs[i + 1].chinese == sign.chinese && signs[i + 1].size == sign.size && signs[i + 1].letter != U'\n';
    float step = Font::instance->Advance(sign.letter, pair ? signs[i + 1].letter : 0, sign.size * scale, sign.chinese);
    return pair && sign.chinese && SharesSquare(sign.letter, signs[i + 1].letter) ? step - sign.size * scale / 2 : step;
}

std::vector<TextLine> BreakLines(const std::vector<TextSign>& signs, float scale, float width, float first)
{
    std::vector<TextLine> lines;
    size_t start = 0, breakAt = 0;
    float used = 0, atBreak = 0;
    auto finish = [&](size_t end, float lineWidth) {
        size_t last = end;
        for (; last > start && signs[last - 1].letter == U' '; last--)
            lineWidth -= StepAfter(signs, last - 1, scale, last);
        lines.push_back({start, last - start, lineWidth});
    };
    for (size_t i = 0; i < signs.size(); i++) {
        char32_t c = signs[i].letter;
        if (c == U'\n') {
            finish(i, used);
            start = breakAt = i + 1;
            used = atBreak = 0;
            continue;
        }
        if (i > start && MayBreakBefore(signs, i))
            breakAt = i, atBreak = used;
        float step = StepAfter(signs, i, scale, signs.size());
        if (c != U' ' && used + step > (lines.empty() ? std::min(first, width) : width) && breakAt > start) {
            finish(breakAt, atBreak);
            used -= atBreak;
            start = breakAt;
            atBreak = 0;
        }
        used += step;
    }
    finish(signs.size(), used);
    return lines;
}

float WidestOf(const std::vector<TextLine>& lines)
{
    float widest = 0;
    for (const TextLine& line : lines)
        widest = std::max(widest, line.width);
    return widest;
}

FittedLines::FittedLines(std::vector<TextSign>& signs, const TextRoom& room)
{
    float width = room.width > 0 ? room.width : AnyWidth, breakWidth = room.lines > 1 || room.typed ? width : AnyWidth;
    auto fits = [&] { return lines.size() <= room.lines && WidestOf(lines) <= width; };
    lines = BreakLines(signs, scale, breakWidth);
    if (room.typed && lines.size() > room.lines)
        lines.erase(lines.begin(), lines.end() - std::ptrdiff_t(room.lines));
    while (!room.typed && !fits() && scale > room.leastScale) {
        scale = std::max(room.leastScale, scale - room.step);
        lines = BreakLines(signs, scale, breakWidth);
    }
    if (!room.typed && lines.size() > 1 && room.width > 0)
        Even(signs, width);
    if (lines.size() > room.lines || WidestOf(lines) > width + .5f)
        Cut(signs, width, room.lines);
}

void FittedLines::Even(const std::vector<TextSign>& signs, float width)
{
    for (float narrow = width - 8; narrow > 60; narrow -= 8) {
        std::vector<TextLine> even = BreakLines(signs, scale, narrow);
        if (even.size() > lines.size() || WidestOf(even) > width)
            break;
        if (CountPauses(signs, even) >= CountPauses(signs, lines))
            lines = std::move(even);
    }
    for (float first = width; first > 60; first -= 8) {
        std::vector<TextLine> uneven = BreakLines(signs, scale, width, first);
        if (uneven.size() > lines.size() || uneven.front().width < WidestOf(uneven) / 3)
            break;
        size_t pauses = CountPauses(signs, uneven), before = CountPauses(signs, lines);
        if (pauses > before || (pauses == before && WidestOf(uneven) < WidestOf(lines)))
            lines = std::move(uneven);
    }
}

void FittedLines::Cut(std::vector<TextSign>& signs, float width, size_t allowed)
{
    bool tooMany = lines.size() > allowed;
    lines.resize(std::min(lines.size(), allowed));
    TextLine& last = lines.back();
    TextSign dots = signs[last.first + (last.count ? last.count - 1 : 0)];
    dots.letter = U'…';
    float dotsWidth = Font::instance->Advance(dots.letter, 0, dots.size * scale, dots.chinese);
    while (last.count > 1 && last.width + dotsWidth > width) {
        last.count--;
        last.width -= StepAfter(signs, last.first + last.count, scale, last.first + last.count + 1);
    }
    if (!tooMany && last.first + last.count == signs.size())
        return;
    signs.resize(last.first + last.count);
    signs.push_back(dots);
    last.count++;
    last.width += dotsWidth;
}
