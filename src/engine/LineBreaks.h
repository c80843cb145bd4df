#pragma once

#include "engine/Geometry.h"

#include <vector>

struct TextSign
{
    char32_t letter;
    float size;
    bool chinese;
    Colour colour;
    bool tinted;
};

struct TextLine
{
    size_t first, count;                                // of the signs
    float width;
};

// From one sign to the next, if that is before `end`
float StepAfter(const std::vector<TextSign>& signs, size_t i, float scale, size_t end);

// Lines no wider than `width`, broken at spaces and between Chinese characters; within a word only if it fills a line.
std::vector<TextLine> BreakLines(const std::vector<TextSign>& signs, float scale, float width, bool breaksWords = false);

float WidestOf(const std::vector<TextLine>& lines);

struct TextRoom
{
    float width;                                        // 0 for any
    size_t lines;
    float leastScale, step;                             // signs may shrink, step by step
    bool typed;                                         // line after line, and the end shows
};

// Lines about equally long that break where the sentence pauses. What doesn't fit shrinks, and ends in an ellipsis when
// that isn't enough.
struct FittedLines
{
    FittedLines(std::vector<TextSign>& signs, const TextRoom& room);

    float scale = 1;
    std::vector<TextLine> lines;

private:
    void KeepEnd(const std::vector<TextSign>& signs, float width, size_t allowed);
    void Even(const std::vector<TextSign>& signs, float width);
    void Cut(std::vector<TextSign>& signs, float width, size_t allowed);
};
