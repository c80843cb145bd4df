#include "engine/Text.h"

#include "engine/Font.h"
#include "engine/Node.h"

#include <algorithm>
#include <charconv>
#include <cmath>

namespace {

float ThicknessOf(float size) { return size >= 38 ? 4 : size >= 24 ? 3 : size >= 22 ? 2.5f : 2; }

Colour ReadColour(std::string_view hex)
{
    uint32_t value = 0;
    std::from_chars(hex.data(), hex.data() + hex.size(), value, 16);
    return hex.size() > 6 ? Colour::Hex(value >> 8, float(value & 255) / 255) : Colour::Hex(value);
}

}

std::string FillPattern(std::string pattern, const std::vector<std::string>& values)
{
    for (size_t i = 0; i < values.size(); i++) {
        std::string mark = "{" + std::to_string(i) + "}";
        for (size_t at = 0; (at = pattern.find(mark, at)) != std::string::npos; at += values[i].size())
            pattern.replace(at, mark.size(), values[i]);
    }
    return pattern;
}

Text::Text(std::string text, TextStyle style)
    : text(text), pattern(std::move(text)), style(style)
{
}

void Text::Set(std::string newText)
{
    if (newText == text)
        return;
    text = std::move(newText);
    arrangedFor = -1;
}

void Text::SetPattern(std::string newPattern)
{
    pattern = std::move(newPattern);
    Set(pattern);
}

void Text::Fill(const std::vector<std::string>& values)
{
    Set(FillPattern(pattern, values));
}

void Text::SetStyle(const TextStyle& newStyle)
{
    style = newStyle;
    arrangedFor = -1;
}

void Text::SetColour(const Colour& colour)
{
    style.colour = colour;
}

std::vector<Text::Sign> Text::Parse() const
{
    std::u32string letters = ToLetters(text);
    bool amongChinese = HasChinese(letters);
    std::vector<Sign> signs;
    std::vector<Colour> colours;
    std::vector<float> sizes{style.size};
    for (size_t i = 0; i < letters.size(); i++) {
        size_t end = letters[i] == U'<' ? letters.find(U'>', i) : std::u32string::npos;
        if (end != std::u32string::npos) {
            std::string tag(letters.begin() + i + 1, letters.begin() + end);
            bool known = true;
            if (tag.starts_with("color=#"))
                colours.push_back(ReadColour(std::string_view(tag).substr(7)));
            else if (tag.starts_with("size=") && tag.size() > 5)
                sizes.push_back(std::strtof(tag.c_str() + 5, nullptr));
            else if (tag == "/color" && !colours.empty())
                colours.pop_back();
            else if (tag == "/size" && sizes.size() > 1)
                sizes.pop_back();
            else
                known = false;
            if (known) {
                i = end;
                continue;
            }
        }
        signs.push_back({letters[i], sizes.back(), IsChinese(letters[i], amongChinese), colours.empty() ? Colour() : colours.back(), !colours.empty()});
    }
    return signs;
}

namespace {

bool IsClosing(char32_t c)                              // may not begin a line
{
    return std::u32string_view(U"，。！？、：；）」』”’…,.!?:;)").find(c) != std::u32string_view::npos;
}

bool IsOpening(char32_t c)                              // may not end one
{
    return std::u32string_view(U"（「『“‘(").find(c) != std::u32string_view::npos;
}

// Breaks signs into lines no wider than `width`, at spaces and between Chinese characters. The first may have less room.
struct Breaker
{
    struct Line { size_t first, count; float width; };

    template <class S>
    static float Step(const std::vector<S>& signs, size_t i, float scale, size_t end)
    {
        const S& sign = signs[i];
        bool pair = i + 1 < end && signs[i + 1].chinese == sign.chinese && signs[i + 1].size == sign.size && signs[i + 1].letter != U'\n';
        return Font::instance->Advance(sign.letter, pair ? signs[i + 1].letter : 0, sign.size * scale, sign.chinese);
    }

    template <class S>
    static std::vector<Line> Break(const std::vector<S>& signs, float scale, float width, float first = 1e9f)
    {
        std::vector<Line> lines;
        size_t start = 0, breakAt = 0;
        float used = 0, atBreak = 0;
        auto finish = [&](size_t end, float lineWidth) {
            size_t last = end;
            for (; last > start && signs[last - 1].letter == U' '; last--)
                lineWidth -= Step(signs, last - 1, scale, last);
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
            if (i > start && (signs[i - 1].letter == U' '
                    || ((signs[i].chinese || signs[i - 1].chinese) && !IsClosing(c) && !IsOpening(signs[i - 1].letter) && c != U' ')))
                breakAt = i, atBreak = used;
            float step = Step(signs, i, scale, signs.size());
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
};

float Widest(const std::vector<Breaker::Line>& lines)
{
    float widest = 0;
    for (auto& line : lines)
        widest = std::max(widest, line.width);
    return widest;
}

// How many lines end where the sentence takes a breath
template <class S>
size_t CountPauses(const std::vector<S>& signs, const std::vector<Breaker::Line>& lines)
{
    return size_t(std::ranges::count_if(lines, [&](const Breaker::Line& line) {
        return line.count > 0 && &line != &lines.back() && IsClosing(signs[line.first + line.count - 1].letter);
    }));
}

}

float Text::HeightFor(float width) const
{
    return float(Breaker::Break(Parse(), 1, width).size()) * style.size * style.lead;
}

Vec2 Text::GetTextSize()
{
    Arrange(GetNode().GetSize().x);
    return seen;
}

void Text::Arrange(float width)
{
    if (arrangedFor == width && edition == Font::instance->GetEdition())
        return;
    arrangedFor = width;
    edition = Font::instance->GetEdition();
    places.clear();
    std::vector<Sign> signs = Parse();
    float room = width > 0 ? width : 1e9f, scale = 1;
    float least = std::min(1.f, std::max(style.least / style.size, .8f));
    auto allowed = size_t(std::max(1, style.lines));

    std::vector<Breaker::Line> lines = Breaker::Break(signs, scale, allowed > 1 || style.typed ? room : 1e9f);
    if (style.typed && lines.size() > allowed)
        lines.erase(lines.begin(), lines.end() - std::ptrdiff_t(allowed));
    while (!style.typed && (lines.size() > allowed || Widest(lines) > room) && scale > least) {
        scale = std::max(least, scale - 1 / style.size);
        lines = Breaker::Break(signs, scale, allowed > 1 ? room : 1e9f);
    }
    if (lines.size() > 1 && width > 0 && !style.typed) { // about equally long, and broken where one pauses
        for (float narrow = room - 8; narrow > 60; narrow -= 8) {
            auto even = Breaker::Break(signs, scale, narrow);
            if (even.size() > lines.size() || Widest(even) > room)
                break;
            if (CountPauses(signs, even) >= CountPauses(signs, lines))
                lines = even;
        }
        for (float first = room; first > 60; first -= 8) {
            auto uneven = Breaker::Break(signs, scale, room, first);
            if (uneven.size() > lines.size() || uneven.front().width < Widest(uneven) / 2)
                break;
            size_t pauses = CountPauses(signs, uneven), before = CountPauses(signs, lines);
            if (pauses > before || (pauses == before && Widest(uneven) < Widest(lines)))
                lines = uneven;
        }
    }
    if (lines.size() > allowed || Widest(lines) > room + .5f) {
        // Cut: the last line that fits ends in an ellipsis.
        bool tooMany = lines.size() > allowed;
        lines.resize(std::min(lines.size(), allowed));
        Breaker::Line& last = lines.back();
        Sign dots = signs[last.first + (last.count ? last.count - 1 : 0)];
        dots.letter = U'…';
        float dotsWidth = Font::instance->Advance(dots.letter, 0, dots.size * scale, dots.chinese);
        while (last.count > 1 && last.width + dotsWidth > room) {
            last.count--;
            last.width -= Breaker::Step(signs, last.first + last.count, scale, last.first + last.count + 1);
        }
        if (tooMany || last.first + last.count < signs.size()) {
            signs.resize(last.first + last.count);
            signs.push_back(dots);
            last.count++;
            last.width += dotsWidth;
        }
    }

    float lead = style.size * scale * style.lead, height = lead * float(lines.size());
    Box box = GetNode().GetRectangle();
    seen = {Widest(lines), height};
    float y = style.top ? -box.max.y + lead / 2 : -box.Middle().y - height / 2 + lead / 2;
    for (auto& line : lines) {
        float x = style.align == Align::Left ? box.min.x : style.align == Align::Right ? box.max.x - line.width : box.Middle().x - line.width / 2;
        for (size_t i = line.first; i < line.first + line.count; i++) {
            const Sign& sign = signs[i];
            float size = sign.size * scale;
            if (sign.letter != U' ' && sign.letter != U'\u3000') {
                float fat = sign.chinese && size < 28 ? 0 : .5f;
                Place place{Font::instance->Letter(sign.letter, size, sign.chinese, 0, fat), nullptr, {x, y + size * .35f}, sign.colour, sign.tinted};
                if (style.outline)
                    place.outline = Font::instance->Letter(sign.letter, size, sign.chinese, ThicknessOf(size), fat);
                if (place.letter)
                    places.push_back(place);
            }
            x += Breaker::Step(signs, i, scale, line.first + line.count);
        }
        y += lead;
    }
}

void Text::Draw(DrawList& list, const Transform& world, float alpha)
{
    if (text.empty())
        return;
    Arrange(GetNode().GetSize().x);
    Transform place = world * Transform{1, 0, 0, -1, 0, 0};
    float reach = seen.x + GetNode().size.x + style.size;
    if (!list.IsInView(place, {{-reach, -seen.y - style.size}, {reach, seen.y + style.size}}))
        return;
    auto at = [&](Vec2 point) {
        Transform result = place;
        Vec2 moved = place * point;
        result.x = moved.x, result.y = moved.y;
        return result;
    };
    if (style.outline)
        for (const Place& each : places)
            if (each.outline)
                list.Add(*each.outline, at(each.at), style.outline->WithAlpha(style.outline->a * alpha * style.colour.a));
    for (const Place& each : places) {
        Colour colour = each.tinted ? each.colour.WithAlpha(each.colour.a * style.colour.a) : style.colour;
        list.Add(*each.letter, at(each.at), colour.WithAlpha(colour.a * alpha));
    }
}
