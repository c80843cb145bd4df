/*
 * Turns a run of signs into lines that refer to it by index, and fits them into a room. BreakLines
 * fills lines greedily; FittedLines repeats that at smaller scales until the result fits, lets
 * EvenLines spread each paragraph over the same number of lines, and cuts with an ellipsis as a
 * last resort. Text being typed leaves early and keeps its end instead. Both ways of breaking sum
 * up StepAfter, so kerning counts in both.
 */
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

bool IsOpening(char32_t c)                              // may not end a line
{
    return std::u32string_view(U"（「『“‘(").find(c) != std::u32string_view::npos;
}

// Chinese quotes and stops leave half of their square empty: two in a row stand closer by half a square.
bool SharesSquare(char32_t sign, char32_t next)
{
    bool isQuote = std::u32string_view(U"）」』”’").find(sign) != std::u32string_view::npos;
    return sign != U'…' && next != U'…' && IsClosing(sign) && (IsOpening(next) || (isQuote && IsClosing(next)));
}

bool IsWord(const TextSign& sign)                       // Greek and Russian words are in the Chinese face, too
{
    return !sign.chinese || sign.letter < 0x800;
}

// Needs i > 0, since the sign before is read. A line may break after a space whatever follows;
// elsewhere 你好，ab can break before 好 and a, but not before ， or b.
bool MayBreakBefore(const std::vector<TextSign>& signs, size_t i)
{
    const TextSign &before = signs[i - 1], &sign = signs[i];
    return before.letter == U' '
        || (!(IsWord(sign) && IsWord(before)) && !IsClosing(sign.letter) && !IsOpening(before.letter) && sign.letter != U' ');
}

// How much it is worth to end a line after this sign, against lines that differ in length
float WorthOfPause(char32_t last)
{
    bool isLong = std::u32string_view(U"，。！？、：；….!?").find(last) != std::u32string_view::npos;
    return isLong ? .2f : IsClosing(last) ? .08f : 0;
}

// Of all ways to set a paragraph in `count` lines, the one whose lines are most alike in length or end where the sentence
// pauses. The best way to reach a place in n lines is built from the best ways to reach earlier places in n - 1.
std::vector<TextLine> EvenLines(const std::vector<TextSign>& signs, size_t from, size_t to, size_t count, float scale,
                                float width)
{
    struct Way { float cost = AnyWidth; size_t before = 0; TextLine line{}; };
    std::vector<size_t> starts{from};                   // where lines may start, and the end
    std::vector<float> x{0};
    for (size_t i = from; i < to; i++) {
        if (i > from && MayBreakBefore(signs, i))
            starts.push_back(i);
        x.push_back(x.back() + StepAfter(signs, i, scale, signs.size()));
    }
    starts.push_back(to);
    std::vector<std::vector<Way>> ways(count + 1, std::vector<Way>(starts.size()));
    ways[0][0].cost = 0;
    for (size_t lines = 1; lines <= count; lines++)
        for (size_t end = lines; end < starts.size(); end++)
            for (size_t start = end; start-- > 0;) {
                size_t first = starts[start], last = starts[end];
                while (last > first && signs[last - 1].letter == U' ')
                    last--;
                // Since start runs backwards, the line grows from try to try, and one that is too
                // wide ends the search.
                float wide = x[last - from] - x[first - from];
                if (wide > width + .1f)                 // sums have rounding errors
                    break;
                float pause = last > first && end + 1 < starts.size() ? WorthOfPause(signs[last - 1].letter) : 0;
                // Squares make unequal lines dearer: in a width of 10, lines of 5 and 5 cost .5,
                // those of 7 and 3 cost .58. A comma after the 7 takes off .2 and makes that the
                // cheaper choice. An unreachable start stays so, as a float of 1e9 is too coarse
                // for changes this small.
                float cost = ways[lines - 1][start].cost + wide * wide / (width * width) - pause;
                if (cost < ways[lines][end].cost)
                    ways[lines][end] = {cost, start, {first, last - first, wide}};
            }
    std::vector<TextLine> result(count);
    // Walks back from the paragraph's end: `before` is read from the row of the old count, then
    // count drops to the row above.
    for (size_t end = starts.size() - 1; count > 0; end = ways[count--][end].before)
        result[count - 1] = ways[count][end].line;
    return result;
}

}

float StepAfter(const std::vector<TextSign>& signs, size_t i, float scale, size_t end)
{
    const TextSign& sign = signs[i];
    bool pair = i + 1 < end && signs[i + 1].chinese == sign.chinese && signs[i + 1].size == sign.size && signs[i + 1].letter != U'\n';
    float step = Font::instance->Advance(sign.letter, pair ? signs[i + 1].letter : 0, sign.size * scale, sign.chinese);
    // With size 30 at scale 1, the comma in 」， stands 15 closer.
    return pair && sign.chinese && SharesSquare(sign.letter, signs[i + 1].letter) ? step - sign.size * scale / 2 : step;
}

// `used` is the width since start, `atBreak` the width up to the last place to break; what lies
// between moves on to the next line. With a width of 90 and steps of 20, "aa bb" overflows at its
// last b: the first line gets 60 less 20 for its space, and 20 are carried over. Even empty text
// gives one line.
std::vector<TextLine> BreakLines(const std::vector<TextSign>& signs, float scale, float width, bool breaksWords)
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
        // A space may hang over the edge, since finish drops it. The loop runs again when the
        // carried part is itself too wide, and stops at the latest when the sign stands first in
        // its line, however wide it is.
        while (c != U' ' && used + step > width && (breakAt > start || (breaksWords && i > start))) {
            if (breakAt == start)
                breakAt = i, atBreak = used;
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
    // With one line allowed, nothing is broken for its width: the line comes out too wide, which
    // leads to shrinking or, while typing, to a cut at the front.
    float width = room.width > 0 ? room.width : AnyWidth, breakWidth = room.lines > 1 ? width : AnyWidth;
    lines = BreakLines(signs, scale, breakWidth, room.typed);
    if (room.typed) {
        KeepEnd(signs, width, room.lines);
        return;
    }
    auto fits = [&] { return lines.size() <= room.lines && WidestOf(lines) <= width; };
    // The last try is exactly leastScale: from 1 in steps of .2 down to .7, the scales are .8 and
    // .7. The step must be above 0 for the loop to end.
    while (!fits() && scale > room.leastScale) {
        scale = std::max(room.leastScale, scale - room.step);
        lines = BreakLines(signs, scale, breakWidth);
    }
    if (lines.size() > 1 && fits())
        Even(signs, width);
    // The half unit spares lines that EvenLines let pass with its own tolerance of .1.
    if (lines.size() > room.lines || WidestOf(lines) > width + .5f)
        Cut(signs, width, room.lines);
}

// `allowed` must be at least 1, as the last line is still read after the others are gone. That
// line loses signs from its front: of ten signs of 20 in a width of 100, the last five stay.
void FittedLines::KeepEnd(const std::vector<TextSign>& signs, float width, size_t allowed)
{
    if (lines.size() > allowed)
        lines.erase(lines.begin(), lines.end() - std::ptrdiff_t(allowed));
    for (TextLine& last = lines.back(); last.width > width && last.count > 1; last.first++, last.count--)
        last.width -= StepAfter(signs, last.first, scale, signs.size());
}

void FittedLines::Even(const std::vector<TextSign>& signs, float width)
{
    for (size_t first = 0, next; first < lines.size(); first = next) {          // by paragraph
        size_t from = lines[first].first, to = from;
        while (to < signs.size() && signs[to].letter != U'\n')
            to++;
        // The paragraph's lines start no later than its line break at `to`; the next paragraph
        // starts at to + 1. EvenLines returns as many lines as it is asked for, so the copy
        // replaces just these.
        for (next = first + 1; next < lines.size() && lines[next].first <= to;)
            next++;
        std::ranges::copy(EvenLines(signs, from, to, next - first, scale, width), lines.begin() + std::ptrdiff_t(first));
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
    // This shortens the caller's signs. The lines before keep their indices, because only the tail
    // behind the last line changes.
    signs.resize(last.first + last.count);
    signs.push_back(dots);
    last.count++;
    last.width += dotsWidth;
}
