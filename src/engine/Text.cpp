/*
 * Turns a tagged string into placed pictures of letters and draws them. Parse resolves the tags
 * into one sign per letter, Arrange breaks and scales these into lines and stores the result in
 * places and seen, and Draw only adds those pictures to the list. The arrangement is kept until
 * the text, the style, the node's rectangle or the font's edition changes, so whatever reads
 * places or seen must call Arrange first. Places are stored with y down, while the node's
 * rectangle has y up.
 */
#include "engine/Text.h"

#include "engine/Font.h"
#include "engine/LineBreaks.h"
#include "engine/Node.h"

#include <algorithm>
#include <charconv>

namespace {

float ThicknessOf(float size) { return size >= 38 ? 4 : size >= 24 ? 3 : size >= 22 ? 2.5f : 2; }

Colour ReadColour(std::string_view hex)
{
    uint32_t value = 0;
    std::from_chars(hex.data(), hex.data() + hex.size(), value, 16);
    // Eight digits end in the alpha: ff000080 gives the colour ff0000 and 128 / 255, about .5.
    // Digits that can't be read leave 0, which is black.
    return hex.size() > 6 ? Colour::Hex(value >> 8, float(value & 255) / 255) : Colour::Hex(value);
}

// Where a line of that width begins
float LeftOf(float width, const Box& room, Align align)
{
    return align == Align::Left    ? room.min.x
           : align == Align::Right ? room.max.x - width
                                   : room.Middle().x - width / 2;
}

}

Text::Text(std::string text, TextStyle style)
    : text(std::move(text)), style(style)
{
}

void Text::Set(std::string newText)
{
    if (newText == text)
        return;
    text = std::move(newText);
    arrangedFor.reset();
}

void Text::SetStyle(const TextStyle& newStyle)
{
    style = newStyle;
    arrangedFor.reset();
}

void Text::SetColour(const Colour& colour)
{
    // Needs no new arrangement, because Draw reads this colour afresh; places keeps only the
    // colours of tags.
    style.colour = colour;
}

std::vector<TextSign> Text::Parse() const
{
    std::u32string letters = ToLetters(text);
    bool amongChinese = HasChinese(letters);
    std::vector<TextSign> signs;
    std::vector<Colour> colours;
    // The style's own size stays at the bottom and is never popped, so back() is always valid.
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
            // Anything else in angle brackets, also a closing tag with nothing to close, stays in
            // the text as ordinary letters.
            if (known) {
                i = end;
                continue;
            }
        }
        signs.push_back({letters[i], sizes.back(), IsChinese(letters[i], amongChinese),
                         colours.empty() ? Colour() : colours.back(), !colours.empty()});
    }
    return signs;
}

float Text::HeightFor(float width) const
{
    // Size tags can change where lines break but not the height of a line: three lines of size 22
    // with a lead of 1.32 give 87.12.
    return float(BreakLines(Parse(), 1, width).size()) * style.size * style.lead;
}

Vec2 Text::GetTextSize()
{
    Arrange();
    return seen;
}

Box Text::GetSeen()
{
    Box room = GetNode().GetRectangle();
    Vec2 size = text.empty() ? Vec2{} : GetTextSize();
    float x = LeftOf(size.x, room, style.align);
    float top = style.top ? room.max.y : room.Middle().y + size.y / 2;
    return {{x, top - size.y}, {x + size.x, top}};
}

void Text::Arrange()
{
    Box box = GetNode().GetRectangle();
    // The edition counts too, since places holds pointers to the font's pictures.
    if (arrangedFor == box && edition == Font::instance->GetEdition())
        return;
    arrangedFor = box;
    edition = Font::instance->GetEdition();
    places.clear();
    std::vector<TextSign> signs = Parse();
    // The smallest scale allowed: size 22 with least 18 gives .82, size 40 is held at .8, and size
    // 16 gives 1, so it doesn't shrink.
    float least = std::min(1.f, std::max(style.least / style.size, .8f));
    auto [scale, lines] = FittedLines(signs, {box.Size().x, size_t(std::max(1, style.lines)), least, 1 / style.size, style.typed});

    float lead = style.size * scale * style.lead, height = lead * float(lines.size());
    seen = {WidestOf(lines), height};
    // The middle of the first line. Two lines with a lead of 30 around a middle of 0 have a height
    // of 60 and stand at -15 and 15.
    float y = style.top ? -box.max.y + lead / 2 : -box.Middle().y - height / 2 + lead / 2;
    for (const TextLine& line : lines) {
        float x = LeftOf(line.width, box, style.align);
        for (size_t i = line.first; i < line.first + line.count; i++) {
            const TextSign& sign = signs[i];
            float size = sign.size * scale;
            if (sign.letter != U' ' && sign.letter != U'\u3000') {
                const Picture* letter = Font::instance->Letter(sign.letter, size, sign.chinese, 0);
                Place place{letter, nullptr, {x, y + size * .35f}, sign.colour, sign.tinted};
                if (style.outline)
                    place.outline = Font::instance->Letter(sign.letter, size, sign.chinese, ThicknessOf(size));
                // Draw follows this pointer unchecked, so a letter without a picture must not get
                // in; it still takes up its width below.
                if (place.letter)
                    places.push_back(place);
            }
            x += StepAfter(signs, i, scale, line.first + line.count);
        }
        y += lead;
    }
}

void Text::Draw(DrawList& list, const Transform& world, float alpha)
{
    if (text.empty())
        return;
    Arrange();
    Transform place = world * Transform{1, 0, 0, -1, 0, 0};
    float reach = seen.x + GetNode().size.x + style.size;
    if (!list.IsInView(place, {{-reach, -seen.y - style.size}, {reach, seen.y + style.size}}))
        return;
    // Moves only the origin to the letter's place; scale, turn and flip stay those of the whole
    // text.
    auto at = [&](Vec2 point) {
        Transform result = place;
        Vec2 moved = place * point;
        result.x = moved.x, result.y = moved.y;
        return result;
    };
    // All outlines go before all letters, or the outline of one letter would cover part of its
    // neighbour.
    if (style.outline)
        for (const Place& each : places)
            if (each.outline)
                list.Add(*each.outline, at(each.at), style.outline->WithAlpha(style.outline->a * alpha * style.colour.a));
    for (const Place& each : places) {
        // A tag's colour replaces the style's, but the alphas multiply, so fading through
        // SetColour reaches tinted letters as well: .5 in the tag and .5 in the style give .25.
        Colour colour = each.tinted ? each.colour.WithAlpha(each.colour.a * style.colour.a) : style.colour;
        list.Add(*each.letter, at(each.at), colour.WithAlpha(colour.a * alpha));
    }
}
