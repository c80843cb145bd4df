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

// The distance from one sign to the next. Only a next sign before `end` counts for kerning.
float StepAfter(const std::vector<TextSign>& signs, size_t i, float scale, size_t end);

// Breaks text into lines no wider than `width`, at spaces and between Chinese characters. A word that is wider by itself
// is broken only with `breaksWords`; otherwise its line is too wide.
std::vector<TextLine> BreakLines(const std::vector<TextSign>& signs, float scale, float width, bool breaksWords = false);

float WidestOf(const std::vector<TextLine>& lines);

struct TextRoom
{
    float width;                                        // 0 for any
    size_t lines;
    float leastScale, step;                             // signs may shrink, step by step
    bool typed;                                         // for text being typed: fills line after line, and its end stays in sight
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
