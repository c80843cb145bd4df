#pragma once

#include "engine/Visual.h"

#include <optional>
#include <string>
#include <vector>

enum class Align { Left, Centre, Right };
struct TextSign;

struct TextStyle
{
    float size = 22;
    Colour colour = Colour::Hex(0x7d6851);
    std::optional<Colour> outline = {};                 // white text on colour needs one
    Align align = Align::Centre;
    int lines = 1;                                      // how many it may take at most
    float lead = 1.32f;                                 // distance between lines, as a multiple of the size
    float least = 18;                                   // it may shrink to this size, but by a fifth at most
    bool top = false;                                   // begins at the upper edge instead of standing in the middle
    bool typed = false;                                 // for text being typed: fills line after line, and its end stays in sight
};

// A text in the rectangle of its node; without a width it stands around the node's position. It wraps into the lines that
// it may take, then shrinks a little, then ends in an ellipsis. Several lines are made about equally long.
//
// Tags: <color=#rrggbb>, <color=#rrggbbaa>, <size=n>, each closed by </color> or </size>. Line feeds break lines.
// In the park it needs a node of scale 0.01, like everything made for the interface.
class Text final : public Visual
{
public:
    explicit Text(std::string text, TextStyle style = {});

    void Set(std::string text);
    const std::string& Get() const { return text; }

    void SetStyle(const TextStyle& style);
    const TextStyle& GetStyle() const { return style; }
    void SetColour(const Colour& colour);               // cheap: for fades and states

    Vec2 GetTextSize();                                 // of the text as it shows
    Box GetSeen() override;
    float HeightFor(float width) const;                 // unshrunk, with as many lines as it takes

    void Draw(DrawList& list, const Transform& world, float alpha) override;

private:
    struct Place { const Picture *letter, *outline; Vec2 at; Colour colour; bool tinted; };

    std::vector<TextSign> Parse() const;
    void Arrange();

    std::string text;
    TextStyle style;
    std::vector<Place> places;
    Vec2 seen;
    std::optional<Box> arrangedFor;                     // the rectangle of the node; none when anything else has changed
    int edition = 0;                                    // of the letters in use
};
